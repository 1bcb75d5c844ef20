import { settings, standInAddresses, type PageSettings } from '../../settings'

/** What the page server wrote into the document; without it, the stand-in service on its usual port. */
export const pageSettings: PageSettings = readPageSettings()

function readPageSettings(): PageSettings {
  const text = globalThis.document?.getElementById('settings')?.textContent
  return text ? JSON.parse(text) : { ...settings, service: standInAddresses(4100) }
}
