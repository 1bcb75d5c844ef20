/*
 * Serves an account's watch list: its groups, the entries in them and the columns of its table.
 * The handlers get the list through `mine` and write changes straight into that object, which
 * later requests read again. An entry's code stands for a coin or a trading pair, and rows are
 * tried in that order. The first group is the default one: it can be neither deleted nor moved,
 * and it serves when a request for entries names no group.
 */
import { futureTypeMap } from '../../app/core/pairs'
import { accountOf } from '../accounts'
import { coinLogo } from '../endpoint'
import { quoteAt } from '../market/coin-quotes'
import { findPair, symbolOf } from '../market/pairs'
import { Refusal } from '../params'
import { changes, pairFigures } from '../rows'
import { checkName, entryCode, findGroup, follow, watchListOf } from '../watch-lists'
import type { Context, Endpoints } from '../endpoint'
import type { Params } from '../params'

const mine = ({ token }: Context) => watchListOf(accountOf(token))

/** The records that a request carries under `items`. */
function items(params: Params<'items'>): Record<string, unknown>[] {
  // Elements that are not objects, such as null or a bare string, are skipped without an error.
  // The rest are copied, so their fields can be read as unknown values.
  return params.list('items').filter(item => typeof item === 'object' && item !== null).map(item => ({ ...item }))
}

function coinRow(code: string, context: Context) {
  const quote = quoteAt(code, context.now)
  // Undefined when no coin has this code, which lets the caller try a pair. `volume` is in money
  // and is divided by the price to get the amount: 1000 at a price of 4 is 250.
  return quote && {
    code, coincode: code, symbol: quote.symbol, market: '', platform: '', platform_name: '', logo: coinLogo(context, quote.logo), title: quote.name,
    price: quote.price, last: quote.price, volume: quote.volume, amount: quote.volume / quote.price, high: quote.high, low: quote.low,
    turnover_rate: quote.turnover, ...changes(quote), show_kline: false, is_refresh: true,
  }
}

function pairRow(id: string, context: Context) {
  const pair = findPair(id)
  if (!pair) return undefined
  // Takes `percent_change` out of the figures so that it is sent only under the name `changerate`.
  const { percent_change: changerate, ...row } = pairFigures(pair, context)
  return {
    ...row, code: pair.id, coincode: pair.coin.code, platform: pair.exchange.code, changerate,
    // with its market the symbol names the entry, so that of a contract holds its kind, and that of a fund is the fund's own
    symbol: [symbolOf(pair), pair.contract].filter(Boolean).join('_').toUpperCase(), title: pair.contract && futureTypeMap[pair.contract] || '',
    turnover_rate: quoteAt(pair.coin.code, context.now)?.turnover, is_refresh: pair.exchange.grade > 2,
  }
}

function changeEntries(params: Params<'items'>, context: Context) {
  const list = mine(context)
  for (const item of items(params)) {
    // Compares without conversion, so the text '1' is refused. Type 1 follows the entry and type 2
    // drops it.
    if (item.type !== 1 && item.type !== 2) throw new Refusal(400, '参数错误：type')
    follow(findGroup(list, Number(item.groupid)), entryCode(item), item.type === 1)
  }
  return null
}

/** What the order doesn't name stays behind the rest. */
function inOrder<Item, Key>(all: Item[], order: Key[], keyOf: (item: Item) => Key) {
  // A missing key would get -1 from `indexOf` and come first; `order.length` puts it last instead.
  // The sort is stable, so such items keep their order among themselves: 1, 2, 3, 4 ordered by 1,
  // 4 get the places 0, 2, 2, 1 and become 1, 4, 2, 3.
  const placeOf = (item: Item) => order.includes(keyOf(item)) ? order.indexOf(keyOf(item)) : order.length
  return all.toSorted((one, other) => placeOf(one) - placeOf(other))
}

export const watchList: Endpoints = {
  // `exists` is sent only when the request has a code. The code is lowered before the comparison,
  // so it finds only entries kept in lower case.
  customGroups: (params, context) => ({
    list: mine(context).groups.map(({ id, name, entries }) => ({
      groupid: id, groupname: name, focuscount: entries.length,
      ...params.has('code') ? { exists: entries.includes(params.text('code').toLowerCase()) } : {},
    })),
  }),
  newUserCoin: (params, context) => {
    const list = mine(context)
    const group = findGroup(list, params.count('groupid', list.groups[0]?.id))
    const codes = params.has('page') ? params.page(group.entries).rows : group.entries
    // A code that is neither a coin nor a pair yields an empty array, which `flatMap` removes. A
    // page can thus have fewer rows than entries.
    return { list: codes.flatMap(code => coinRow(code, context) ?? pairRow(code, context) ?? []) }
  },
  addCustom: changeEntries,
  addCustomNew: changeEntries,
  addGroup: (params, context) => {
    const list = mine(context)
    // One above the highest id in use: groups 1 and 4 are followed by 5. This needs at least one
    // group, which holds as long as the default one can't be deleted.
    const id = Math.max(...list.groups.map(group => group.id)) + 1
    list.groups.push({ id, name: checkName(list, params.text('groupName')), entries: [] })
    return id
  },
  updateGroup: (params, context) => {
    const list = mine(context)
    for (const { groupid, groupname } of items(params)) findGroup(list, Number(groupid)).name = checkName(list, String(groupname))
    return null
  },
  delGroup: (params, context) => {
    const list = mine(context)
    const ids = params.list('items').map(Number)
    // Checked before the filter, so a request that includes the default group deletes none of the
    // others either. Ids that match no group have no effect.
    if (ids.includes(list.groups[0]?.id ?? 0)) throw new Refusal(400, '默认分组不能删除')
    list.groups = list.groups.filter(group => !ids.includes(group.id))
    return null
  },
  sortGroup: (params, context) => {
    const list = mine(context)
    const order = params.list('items').map(Number)
    // The order has to begin with the default group, so an empty one is refused too. Groups that
    // it leaves out go to the end.
    if (order[0] !== list.groups[0]?.id) throw new Refusal(400, '默认分组不能移动')
    list.groups = inOrder(list.groups, order, group => group.id)
    return null
  },
  customSort: (params, context) => {
    const group = findGroup(mine(context), params.count('groupid'))
    const order = params.list('items').map(String)
    // One foreign code refuses the whole order, before the entries are touched.
    if (order.some(code => !group.entries.includes(code))) throw new Refusal(400, '自选不在该分组中')
    group.entries = inOrder(group.entries, order, code => code)
    return null
  },
  custcomTableHead: (params, context) => {
    const list = mine(context)
    const known = list.columns.map(column => column.field)
    const chosen = items(params).map(({ field, isdisabled }) => ({ field: String(field), isdisabled: Boolean(isdisabled) })).filter(({ field }) => known.includes(field))
    // Only a POST stores the columns; other methods just read them. Fields that are not among the
    // present columns have been dropped by now. `price` is put in front for the answer alone and
    // is not written to the list.
    if (context.method === 'POST') list.columns = chosen
    return [{ field: 'price', isdisabled: false }, ...list.columns]
  },
}
