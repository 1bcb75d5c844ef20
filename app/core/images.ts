import { pageSettings } from './settings'

/** Base address of the static server, ending in "/". */
export const $logoUrl = pageSettings.service.staticBaseUrl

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

/** Stands for a logo that is missing. It lets the ground through, so it suits day and night. */
export const NEUTRAL_DISC = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><circle cx="1" cy="1" r="1" fill="#8d99a6" fill-opacity=".3"/></svg>',
)}`

const isLogo = (target: EventTarget | null): target is HTMLImageElement => target instanceof HTMLImageElement && target.matches('.coinLogo')

/** From now on every picture of the class `coinLogo` is marked once it has loaded, or shows the disc: two listeners, however many there are. */
export function tendLogos() {
  // a picture's events don't bubble
  document.addEventListener('load', ({ target }) => {
    if (isLogo(target)) target.toggleAttribute('data-loaded', target.src !== NEUTRAL_DISC)
  }, { capture: true })
  document.addEventListener('error', ({ target }) => {
    if (isLogo(target) && target.src !== NEUTRAL_DISC) target.src = NEUTRAL_DISC
  }, { capture: true })
}
