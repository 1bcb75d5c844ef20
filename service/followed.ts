import { findSession } from './accounts'
import { findCoin } from './market/coins'
import { findPair } from './market/pairs'
import { watchListOf } from './watch-lists'
import type { Account } from './accounts'
import type { Context } from './endpoint'
import type { Coin } from './market/coins'

/** The coins in a user's groups, by themselves or in a pair. */
export function followedCoins(account: Account): Coin[] {
  return watchListOf(account).groups.flatMap(group => group.entries).flatMap(code => findCoin(code) ?? findPair(code)?.coin ?? [])
}

/** Which coins a list is about: all, or with `isfocus` the followed ones. A visitor follows none. */
export function coinFilter(isfocus: number, { token }: Context): (coin: Coin) => boolean {
  const account = findSession(token)
  const followed = new Set(account && followedCoins(account))
  return coin => !isfocus || followed.has(coin)
}
