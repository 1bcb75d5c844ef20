/*
 * Turns the service's record of a project into what its page shows: paths, logo, related projects,
 * social links and the gas line. The functions keep no state, and they cope with missing fields,
 * so `EMPTY_RECORD` can stand in for a record.
 */
import { uniqBy } from 'es-toolkit'
import { coinPath } from '@/components/coins/coin'
import { exchangePath } from '@/components/exchanges/exchange'
import type { LockupListReply } from '@/core/api/defi'
import type { LockupNetwork, LockupRecord } from '@/core/api/defi-project'
import { rowsOf } from '@/core/api/envelope'
import { asSent } from '@/core/format'
import { addressesIn } from '@/core/text'

/**
 * The values of a record's `type`.
 */
const [EXCHANGE, COIN] = [1, 2]

export const EMPTY_RECORD: LockupRecord = { type: EXCHANGE }

/** The page of the exchange or the coin that a project is. */
export const ownPath = ({ type }: LockupRecord, code?: string) => type === EXCHANGE ? exchangePath(code) : coinPath(code)

/**
 * `ownPath` takes whatever is no exchange for a coin; this tells whether the type is really one of
 * the two.
 */
export const isNamed = ({ type }: LockupRecord) => type === EXCHANGE || type === COIN

/** The service names the copy of 36 px, and keeps one of 72 beside it. */
export const largeLogo = ({ logo, logosmall }: LockupRecord) => (logo || logosmall || '').replace('_36', '_72')

/** The other projects of a category. */
export function relatedIn({ list }: LockupListReply, code: string | undefined, dropsRepeats: boolean) {
  // Only the first group of the reply is read.
  const all = rowsOf(rowsOf(list)[0]?.lockupitem)
  // Repeats go before the project itself does. The other way round, a twin of the same name would
  // be the first left and would stay.
  return (dropsRepeats ? uniqBy(all, ({ name }) => name) : all).filter(project => project.code !== code)
}

/**
 * The links show in this order.
 */
const networks: readonly [field: LockupNetwork, title: string, icon: string][] = [
  ['facebook_url', 'facebook', 'ic_platform_facebook'],
  ['twitter_url', 'twitter', 'ic_platform_twitter'],
  ['weibo_url', 'weibo', 'ic_platform_weibo'],
  ['telegramlink', 'telegram', 'ic_platform_telegram'],
  ['redditlink', 'reddit', 'ic_platform_reddit'],
  ['mediumlink', 'mediumlink', 'ic_platform_medium'],
]

export const socialLinks = (record: LockupRecord) =>
  networks.flatMap(([field, title, icon]) => addressesIn(record[field]).map(to => ({ to, title, icon })))

/**
 * Either half falls back to '--' by itself, for a 0 as for a missing figure.
 */
export function gasText({ gas }: LockupRecord): string {
  return `ETH GAS PRICE:${gas?.gas ? `${asSent(gas.gas)} Gwei` : '--'} (${gas?.gasvalue ? `$${gas.gasvalue.toFixed(2)}` : '--'})`
}
