import { callApi } from '@/core/request'

/** Tells the service that the user followed an advertisement (its id) or a trading link. */
export function reportClick(url: string, adid = 0) {
  void callApi('adanaly', { data: { adid, url }, type: 1, appid: 1, ostype: 'pc', appver: 0, model: 0 })
}
