import { mobileSite, pageSettings } from '@/core/settings'

/** Where others can read a page: the mobile web site has each under the same path. */
export const sharedAddress = (path: string) => mobileSite + path

/** The microblog's page that offers a post about a page of ours. */
export function microblogAddress(path: string, title: string, pic: string): string {
  const { shareAddress, appKey } = pageSettings.microblog
  const values = { appkey: appKey, title: `${title}（@Marlitovex的微博）`, url: sharedAddress(path), pic, style: 'simple' }
  const query = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
  return `${shareAddress}${shareAddress.includes('?') ? '&' : '?'}${query}`
}
