import { callApi } from '@/core/request'

/** The number of all links to where a coin is traded. */
export const TRADE_AD = 63

/** Tells the service that the user followed an advertisement (its id) or a trading link. Settles on every outcome. */
export const logClick = (url: string, adid: number) =>
  callApi('adanaly', { data: { adid, url }, type: 1, appid: 1, ostype: 'pc', appver: 0, model: 0 })

/** The same for a link that doesn't wait for it. */
export function reportClick(url: string, adid = 0) {
  void logClick(url, adid)
}
