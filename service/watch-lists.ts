import { findSession } from './accounts'
import { findCoin } from './market/coins'
import { findPair } from './market/pairs'
import { Refusal } from './params'
import type { Account } from './accounts'
import type { Context } from './endpoint'
import type { Pair } from './market/pairs'

interface Group {
  id: number
  name: string
  /** Codes of coins and ids of pairs, in the user's order. */
  entries: string[]
}

/** A user's groups (the first is the default one) and the columns of their table. */
interface WatchList {
  groups: Group[]
  columns: { field: string, isdisabled: boolean }[]
}

const hidden = ['amount', 'turnover_rate']
const columns = ['last', 'volume', 'amount', 'turnover_rate', 'high', 'low', 'changerate'].map(field => ({ field, isdisabled: hidden.includes(field) }))

const lists = new Map<Account, WatchList>()

export function watchListOf(account: Account): WatchList {
  const list = lists.get(account) ?? { groups: [{ id: 1, name: '默认分组', entries: ['bitcoin', 'ethereum', 'binance_btc_usdt', 'okex_eth_swap_usdt'] }], columns }
  lists.set(account, list)
  return list
}

const followed = new Map<Account, Set<string>>()

/** Codes of the exchanges that a user follows. */
export function followedExchanges(account: Account): Set<string> {
  const codes = followed.get(account) ?? new Set()
  followed.set(account, codes)
  return codes
}

export function isFollowed(pair: Pair, { token }: Context): boolean {
  const account = findSession(token)
  return Boolean(account && watchListOf(account).groups.some(group => group.entries.includes(pair.id)))
}

export function findGroup(list: WatchList, id: number): Group {
  const group = list.groups.find(group => group.id === id)
  if (!group) throw new Refusal(404, '分组不存在')
  return group
}

/** The code under which a group keeps a coin or a pair, whichever way it is named. */
export function entryCode(item: Record<string, unknown>): string {
  const code = String(item.code ?? (item.exchangecode ? `${item.exchangecode}_${item.coinpair}` : item.coincode)).toLowerCase()
  if (!findCoin(code) && !findPair(code)) throw new Refusal(404, '币种或交易对不存在')
  return code
}

/** Puts an entry into a group, or takes it out. */
export function follow(group: Group, code: string, on: boolean) {
  group.entries = group.entries.filter(entry => entry !== code)
  if (on) group.entries.push(code)
}

const LONGEST = 12

/** Refuses names that are empty or too long; Chinese characters count twice. */
export function checkName(list: WatchList, name: string): string {
  const weight = Array.from(name).reduce((sum, letter) => sum + (letter > 'ÿ' ? 2 : 1), 0)
  if (!weight || weight > LONGEST) throw new Refusal(400, '分组名称长度应为1到12个字符')
  if (list.groups.some(group => group.name === name)) throw new Refusal(400, '分组名称已存在')
  return name
}
