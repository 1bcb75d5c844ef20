import { groupBy, sum, sumBy } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { contractsAt, graded, optionHouses } from '../market/exchange-facts'
import { between, seedOf, swell } from '../market/noise'
import { optionsAt } from '../market/options'
import { contracts, pairVolumeAt } from '../market/pairs'
import { change } from '../market/prices'
import { DAY, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'
import type { Pair } from '../market/pairs'

const futuresHouses = () => graded().filter(exchange => contractsAt(exchange).length)
const optionsHouses = () => graded().filter(({ code }) => optionHouses.includes(code))

const turnover = (pairs: Pair[], time: number) => sumBy(pairs, pair => pairVolumeAt(pair, time))
const openAt = (exchange: Exchange, time: number) => sumBy(
  contractsAt(exchange).filter(({ coin }) => coin.code === 'bitcoin'), pair => Math.round(pairVolumeAt(pair, time) * between(0.3, 1.2, seedOf(pair.id), 2)))

/** The options on some coins at each of the last days, the oldest first. */
function optionDays(codes: string[], days: number, context: Context) {
  const coins = codes.map(code => askedQuote(code, context))
  return lastDays(days, context.now, 0).map((time) => {
    const byHouse = groupBy(coins.flatMap(coin => optionsAt(coin, time)), ({ exchange }) => exchange.code)
    return { time, at: ({ code }: Exchange) => byHouse[code] ?? [] }
  })
}

const platformName = ({ name, nameZh }: Exchange) => ({ platform_name: nameZh || name })
const listed = (exchange: Exchange, week: number[], context: Context) => ({
  ...platformName(exchange), platform: exchange.code, logo: exchangeLogo(context, exchange.logo), rank: exchange.grade, volume: week.at(-1), kline_trend: week,
})

const lastTotal = (rows: (readonly number[])[], back = 1) => sum(rows.at(-back)?.slice(1) ?? [])
const lastChange = (rows: (readonly number[])[]) => change(lastTotal(rows, 2), lastTotal(rows))

export const derivatives: Endpoints = {
  futures_list: (_, context) => ({
    list: futuresHouses().map((exchange) => {
      const pairs = contractsAt(exchange)
      return {
        ...listed(exchange, lastDays(7, context.now, 0).map(time => turnover(pairs, time)), context),
        netinflow: Math.round(turnover(pairs, context.now) * 0.03 * swell(exchange.seed, context.now / DAY)),
        openInterest: openAt(exchange, context.now), futuresmarkets: pairs.length,
        futurestype: pairs.some(({ contract }) => contract !== 'swap') ? ['永续', '交割'] : ['永续'],
      }
    }),
  }),
  futuresStat: (params, { now }) => {
    params.choice('type', ['open_interest'])
    const houses = futuresHouses()
    return {
      stat_open_interest: houses.map(platformName),
      index_open_interest: lastDays(30, now, 0).map(time => [time, ...houses.map(exchange => openAt(exchange, time))] as const),
    }
  },
  longShortRatios: (params, { now }) => {
    const choice = seedOf([params.required('coincode'), params.required('pair2'), params.required('ratetype'), params.required('timetype')].join())
    return futuresHouses().filter(({ weight }) => weight > 40)
      .map(({ name, seed }) => ({ exchangename: name, rate_longshort: Number(Math.exp(0.5 * swell(seed ^ choice, now / 3600)).toFixed(4)) }))
  },
  liquidation: (params, { now }) => {
    params.choice('timetype', ['24H'])
    const named = ['BTC', 'ETH', 'EOS', 'LTC', 'BCH']
    const coins = [...named, ''].map((symbol) => {
      const pairs = contracts().filter(({ coin }) => symbol ? coin.symbol === symbol : !named.includes(coin.symbol))
      const volume = Math.round(turnover(pairs, now) * 0.004)
      return { symbol, volume, count: Math.round(volume / between(3000, 9000, seedOf(symbol), 1)) }
    })
    const long_ratio = Number((50 + 30 * swell(23, now / DAY)).toFixed(2))
    return [{ volume: sumBy(coins, ({ volume }) => volume), count: sumBy(coins, ({ count }) => count), long_ratio }, ...coins]
  },
  options_list: (_, context) => {
    const week = optionDays(['bitcoin', 'ethereum'], 7, context)
    return {
      list: optionsHouses().map((exchange) => {
        const today = week.at(-1)?.at(exchange) ?? []
        return {
          ...listed(exchange, week.map(day => sumBy(day.at(exchange), ({ volume }) => volume)), context),
          openinterest: sumBy(today, ({ open }) => open), optionsmarkets: today.length, optionstype: exchange.code === 'binance' ? ['欧式', '美式'] : ['欧式'],
        }
      }),
    }
  },
  optionsTrend: (_, context) => {
    const houses = optionsHouses()
    const days = optionDays(['bitcoin'], 30, context)
    const rows = (field: 'volume' | 'open') => days.map(({ time, at }) => [time, ...houses.map(house => sumBy(at(house), option => option[field])), 0] as const)
    const [volumes, open] = [rows('volume'), rows('open')]
    return {
      exchanges: [...houses.map(platformName), { platform_name: '其他' }], vol_chart: volumes, openinterest_trend: open,
      amount: lastTotal(volumes), changerate_vol: lastChange(volumes), openinterest: lastTotal(open), changerate_opi: lastChange(open),
    }
  },
}
