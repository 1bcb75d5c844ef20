/*
 * Lists futures contracts for the chart's menus and side lists: pairs asked for by id, popular
 * swaps, the exchanges that offer contracts, and the contracts of one exchange. The handlers
 * select pairs and leave the row to `marketRow`, so the lists share one shape. The kind of
 * contract goes out as its index in `kinds`, in the rows as well as in the menu, which lets a
 * client filter one by the other.
 */
import { uniq } from 'es-toolkit'
import { futureTypeMap } from '../../app/core/pairs'
import { contracts, findPair } from '../market/pairs'
import { pairFigures } from '../rows'
import { isFollowed } from '../watch-lists'
import type { Context, Endpoints } from '../endpoint'
import type { Pair } from '../market/pairs'

/** A kind's place is its value; 0 is that of a spot pair, and in a menu that of all kinds. */
const kinds = ['', 'swap', 'cw', 'nw', 'cq', 'nq'] as const

function marketRow(pair: Pair, context: Context) {
  const { symbol, market, code, platform_name, price, percent_change, changerate_utc8, changerate_utc } = pairFigures(pair, context)
  return {
    org_tickerid: pair.id, symbol, market: market.toLowerCase(), code, platform_name,
    title: (pair.contract && futureTypeMap[pair.contract]) ?? '', type: kinds.indexOf(pair.contract),
    price, changerate: percent_change, changerate_utc8, changerate_utc, isfocus: isFollowed(pair, context),
  }
}

export const klineLists: Endpoints = {
  // Ids that match no pair are skipped, so the answer may be shorter than the request.
  futureHistory: (params, context) => params.list('tickerids').flatMap(id => findPair(String(id)) ?? []).map(pair => marketRow(pair, context)),
  hotFuture: (_, context) => contracts().filter(pair => pair.share > 0.1 && pair.contract === 'swap').slice(0, 10).map(pair => marketRow(pair, context)),
  futureExchangeList: (params) => {
    params.choice('type', [1])
    // `uniq` compares objects by identity, so this relies on the pairs of an exchange sharing one
    // exchange object.
    return uniq(contracts().map(pair => pair.exchange)).map(({ code, name }) => ({ code: `${code}_futures`, name }))
  },
  exchangeFuturesList: (params, context) => {
    params.choice('tickertype', [-1])
    // An empty `exchangecode` equals the first entry and lets each contract through.
    const listed = contracts().filter(pair => ['', pair.exchange.code].includes(params.text('exchangecode')))
    if (!listed.length) return { futures_market: null, futures_type: null }
    // Only kinds that occur are offered; a swap gets the value 1, its place in `kinds`.
    const types = uniq(listed.map(pair => pair.contract)).map(kind => ({ value: kinds.indexOf(kind), title: futureTypeMap[kind] ?? kind }))
    return { futures_market: listed.map(pair => marketRow(pair, context)), futures_type: [{ value: 0, title: '所有类型' }, ...types] }
  },
}
