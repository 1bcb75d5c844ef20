import { pageSettings } from './settings'

/** Base address of the static server, ending in "/". */
export const $logoUrl = pageSettings.service.static

const logoHost = /\/\/([^/]+)/.exec($logoUrl)?.[1] ?? ''
/** Asks the static server for a small copy. */
const smallCopy = `${logoHost}/cdn-cgi/image/width=80,quality=75`

/** The address of a picture's small copy, for logos and list pictures. */
export function $transImg(address?: string | null): string {
  // a logo that isn't an address would else take the whole row with it
  if (typeof address !== 'string') return ''
  if (!logoHost || address.includes('cdn-cgi/image/')) return address
  return (address.split('?')[0] ?? '').replace(logoHost, smallCopy)
}

export { $transImg as $transWalletImg, $transImg as $transNewsImg }

/** The same for pictures of which some still name the old picture host. */
export function $transCommonImg(address?: string | null): string {
  const old = pageSettings.legacyImageHost
  return old && address?.includes(old) ? address.replace(old, smallCopy) : $transImg(address)
}
