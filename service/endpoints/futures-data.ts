import { exchangeLogo } from '../endpoint'
import { coins } from '../market/coins'
import { futuresHouses, liquidated, namedSymbols, openInterest, turnover } from '../market/futures'
import { swell } from '../market/noise'
import { contracts } from '../market/pairs'
import { change, percent, priceAt } from '../market/prices'
import { DAY, lastDays, midnight } from '../market/time'
import { Refusal } from '../params'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'
import type { Pair } from '../market/pairs'

function askedCoin(symbol: string) {
  const coin = namedSymbols.includes(symbol) && coins().find(coin => coin.symbol === symbol)
  if (!coin) throw new Refusal(400, '参数错误：symbol')
  return { coin, pairs: contracts().filter(pair => pair.coin.code === coin.code) }
}

const byHouse = (pairs: Pair[]) => futuresHouses()
  .map(exchange => ({ exchange, pairs: pairs.filter(pair => pair.exchange.code === exchange.code) }))
  .filter(({ pairs }) => pairs.length)

const nameOf = ({ name, nameZh }: Exchange) => nameZh || name
const named = (exchange: Exchange, context: Context) => ({ platform_name: nameOf(exchange), logo: exchangeLogo(context, exchange.logo) })

/** A row bears the midnight with which its day begins. */
const month = (now: number) => lastDays(30, now, 0).map(time => ({ time, day: midnight(time, 8) }))

function exchangeDays(pairs: Pair[], now: number, measure: (pairs: Pair[], time: number) => number) {
  const houses = byHouse(pairs)
  return {
    exchanges: houses.map(({ exchange }) => nameOf(exchange)),
    kline: month(now).map(({ time, day }) => [day, ...houses.map(house => measure(house.pairs, time))] as const),
  }
}

const sides = (longShare: number) => [percent(longShare), percent(1 - longShare)] as const

const coinRows = (now: number, hours: number) => [...namedSymbols, '_'].map((symbol) => {
  const pairs = contracts().filter(({ coin }) => (namedSymbols.includes(coin.symbol) ? coin.symbol : '_') === symbol)
  const { amount, orders, long } = liquidated(pairs, now, hours)
  return { symbol, data: [amount, orders, ...sides(long / amount)] as const }
})

export const futuresData: Endpoints = {
  liquidationDays: (params, { now }) => {
    const pairs = params.has('symbol') ? askedCoin(params.text('symbol')).pairs : contracts()
    return {
      jd30: month(now).map(({ time, day }) => {
        const { long, short } = liquidated(pairs, time)
        return [day, long, short] as const
      }),
      jd30e: exchangeDays(pairs, now, (pairs, time) => liquidated(pairs, time).amount),
    }
  },
  liquidationByCoin: (_, { now }) => ({ h1: coinRows(now, 1), h4: coinRows(now, 4), h24: coinRows(now, 24) }),
  liquidationByExchange: (params, context) => {
    const hours = Number.parseInt(params.choice('timetype', ['1h', '4h', '24h']))
    const all = liquidated(contracts(), context.now, hours)
    const figures = ({ amount, long, short, orders }: typeof all) => [amount, ...sides(long / amount), percent(amount / all.amount), long, short, orders] as const
    return [
      { platform: '', platform_name: '全部', data: figures(all) },
      ...byHouse(contracts()).map(({ exchange, pairs }) => ({ ...named(exchange, context), platform: exchange.code, data: figures(liquidated(pairs, context.now, hours)) })),
    ]
  },
  liquidationBySize: (params, { now }) => {
    params.choice('type', ['30day'])
    const { coin, pairs } = askedCoin(params.required('symbol'))
    return {
      funds: month(now).map(({ time, day }) => {
        const { amount, long } = liquidated(pairs, time)
        const shift = 0.08 * swell(coin.seed + 1, time / DAY)
        // the leanings of the sizes cancel out, so that together they have the day's long share
        const lean = 0.004 * swell(coin.seed + 2, time / DAY)
        const part = (share: number, leaning: number) => [Math.round(amount * share), ...sides(long / amount + leaning / share)] as const
        return { time: day, price: priceAt(coin, time), b: part(0.6 + shift, -3 * lean), m: part(0.3 - shift, 2 * lean), s: part(0.1, lean) }
      }),
    }
  },
  futuresHolding: (params, context) => {
    const { pairs } = askedCoin(params.required('symbol'))
    return {
      list: byHouse(pairs).map(house => ({ ...named(house.exchange, context), vol: openInterest(house.pairs, context.now) })),
      jd30: exchangeDays(pairs, context.now, openInterest),
    }
  },
  futuresDeal: (params, context) => {
    const { now } = context
    const { coin, pairs } = askedCoin(params.required('symbol'))
    const figures = (pairs: Pair[]) => {
      const amount = turnover(pairs, now)
      return [Math.round(amount / priceAt(coin, now)), amount, change(turnover(pairs, now - DAY), amount)] as const
    }
    return {
      list: [{ platform_name: '', logo: '', data: figures(pairs) }, ...byHouse(pairs).map(house => ({ ...named(house.exchange, context), data: figures(house.pairs) }))],
      jd30: exchangeDays(pairs, now, turnover),
    }
  },
}
