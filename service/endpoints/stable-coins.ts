/*
 * Serves the figures of the coins that are pegged to a currency: supply, value, prices, transfers
 * and issues. The charts take a period, mostly from the last segment of the path, turn it into a
 * series of times and compute one row for each time. Values in a row are known only by their
 * position, so the order of peggedCoins is what ties them to the names in `pairs`. The two period
 * helpers are also used by the tether endpoints.
 */
import { coinLogo, type Context, type Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'
import { priceAt } from '../market/prices'
import { issueRecords, otcAt, peggedCoins, stepsOf, supplyAt, supplyChange, transfersIn, type Period } from '../market/stable-coins'
import { Params } from '../params'

/** The last segment of the path, which must be one of some. */
export const askedTail = <T extends string>({ tail }: Context, choices: readonly T[]) => new Params<'path'>({ path: tail }).choice('path', choices)

/**
 * A caller can narrow the periods; a handler that passes none accepts the day, the week and the
 * month.
 */
export const askedSteps = (context: Context, periods: readonly Period[] = ['24h', '7day', '30day']) => stepsOf(askedTail(context, periods), context.now)

const pairs = () => peggedCoins().map(({ symbol }) => symbol)
/**
 * A row is the time followed by one value for each coin, so three coins give four elements in the
 * order of `pairs`.
 */
const byCoin = (times: number[], value: (coin: Coin, time: number) => number) =>
  times.map(time => [time, ...peggedCoins().map(coin => value(coin, time))] as const)
/**
 * Uses the market price, not the over-the-counter price that the lists show beside it.
 */
const worth = (coin: Coin, time: number) => Math.round(supplyAt(coin, time) * priceAt(coin, time))

export const stableCoins: Endpoints = {
  'stableRelated': () => ({ list: null }),

  'stableList': (_, context) => ({
    list: peggedCoins().map((coin) => {
      const { now } = context
      const { price, premium } = otcAt(coin, now, now)
      const moved = (days: number) => supplyChange(coin, now, days)
      // The client reads `data` by index, so the order is fixed: time, price, premium, supply,
      // value, then the net supply change over 1, 7 and 30 days.
      return { symbol: coin.symbol, logo: coinLogo(context, coin.logo), data: [now, price, premium, supplyAt(coin, now), worth(coin, now), moved(1), moved(7), moved(30)] }
    }),
  }),

  'stableSupplies/*': (_, context) => {
    const { times } = askedSteps(context, ['30day', '1year'])
    return { pairs: pairs(), csupply: byCoin(times, supplyAt), marketcap: byCoin(times, worth) }
  },

  'stablePrices/*': (_, context) => {
    const { times } = askedSteps(context)
    // The second column is the exchange rate, taken from the first coin's quote, and the coins
    // follow it. The last coin in the list gets 0 at places 5, 16, 27 and so on, so a reader of
    // the chart must treat 0 as a gap and not as a price.
    const rows = (figure: 'price' | 'premium') => times.map((time, at) => {
      const quotes = peggedCoins().map(coin => otcAt(coin, time, context.now))
      // the smallest coin now and then has no offer
      return [time, quotes[0]?.rate ?? 0, ...quotes.map((quote, place) => place === quotes.length - 1 && at % 11 === 5 ? 0 : quote[figure])] as const
    })
    return { pairs: pairs(), prices: rows('price'), preminums: rows('premium') }
  },

  'stableTransfers/*': (_, context) => {
    // The step goes along with the time because a transfer count belongs to a span, not to a
    // moment.
    const { times, step } = askedSteps(context)
    return { pairs: pairs(), kline: byCoin(times, (coin, time) => transfersIn(coin, time, step)) }
  },

  'stableNetIssuance': (params, { now }) => ({
    pairs: pairs(), kline: byCoin(stepsOf(params.choice('timeType', ['30day', '1year']), now).times, (coin, day) => supplyChange(coin, day, 1)),
  }),

  'stableIssues': (params, { now }) => {
    const code = params.choice('code', ['', ...peggedCoins().map(({ code }) => code)])
    const records = issueRecords(peggedCoins().filter(coin => !code || coin.code === code), now)
    // Burns are type 3 and issues type 2 here, unlike the numbers in the tether list. `isBurn` is
    // taken out of the record so that it is not sent. The total counts the records before paging.
    return {
      tabs: [{ code: 'all', native_name: '全部' }, ...peggedCoins().map(({ code, symbol }) => ({ code, native_name: symbol }))],
      list: params.page(records).rows.map(({ isBurn, ...record }) => ({ ...record, type: isBurn ? 3 : 2 })),
      total_count: records.length,
    }
  },
}
