import { settings, standInAddresses, type PageSettings } from '../../settings'

/** What the page server wrote into the document. Other programs that read this, the tests among them, have the stand-in on its usual port. */
export const pageSettings: PageSettings = readPageSettings()

/** Origin of the mobile web site; where none is set, that of the web site with "m" for "www". */
export const mobileSite = pageSettings.service.mobileSite || pageSettings.service.website.replace('www', 'm')

function readPageSettings(): PageSettings {
  const text = globalThis.document?.getElementById('settings')?.textContent
  return text || import.meta.env.PROD ? JSON.parse(text ?? '') : { ...settings, service: standInAddresses(4100) }
}
