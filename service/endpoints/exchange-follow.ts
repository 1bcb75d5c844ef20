/*
 * Adds an exchange to the list followed by the token's account for type 1 and removes it for type
 * 2, after refusing an unknown exchange code with a 404.
 */
import { accountOf } from '../accounts'
import { findExchange } from '../market/exchanges'
import { Refusal } from '../params'
import { followedExchanges } from '../watch-lists'
import type { Endpoints } from '../endpoint'

export const exchangeFollow: Endpoints = {
  addExchange: (params) => {
    const followed = followedExchanges(accountOf(params.text('token')))
    const code = params.required('code')
    if (!findExchange(code)) throw new Refusal(404, '交易所不存在')
    if (params.choice('type', [1, 2]) === 1) followed.add(code)
    else followed.delete(code)
    return null
  },
}
