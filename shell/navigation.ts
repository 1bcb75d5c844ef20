/** The address under which the page application shows a local address; nothing for any other origin. */
export function localTarget(address: string, origin: string): string | undefined {
  if (!URL.canParse(address)) return undefined
  const url = new URL(address)
  if (url.origin !== origin) return undefined
  const rest = url.href.slice(origin.length)
  if (/^\/index\.html(\W|$)/.test(rest)) return url.href
  return `${origin}/index.html${rest.startsWith('/#') ? '' : '/#'}${rest}`
}

/** Only these may leave the client: other schemes start programs. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && URL.canParse(address) && /^https?:$/.test(new URL(address).protocol)
