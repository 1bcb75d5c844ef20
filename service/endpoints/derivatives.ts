/*
 * Answers the futures and options pages: exchange lists, open interest, long-short ratios,
 * liquidations and option trends. Contracts or options are collected per exchange, then summed at
 * a series of times that runs from oldest to newest. The newest entry doubles as the current
 * figure, so list volumes and trend ends agree. Chart rows start with a time followed by one
 * number per exchange, in the same order as the names sent with them.
 */
import { groupBy, sum, sumBy } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { contractsAt, graded, optionHouses } from '../market/exchange-facts'
import { futuresHouses, liquidated, namedSymbols, openInterest, turnover } from '../market/futures'
import { seedOf, swell } from '../market/noise'
import { optionsAt } from '../market/options'
import { contracts } from '../market/pairs'
import { change, percent } from '../market/prices'
import { DAY, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'

const optionsHouses = () => graded().filter(({ code }) => optionHouses.includes(code))

/**
 * Open interest covers Bitcoin contracts alone, though the turnover in the same list covers all of
 * an exchange's contracts.
 */
const openAt = (exchange: Exchange, time: number) => openInterest(contractsAt(exchange).filter(({ coin }) => coin.code === 'bitcoin'), time)

/** The options on some coins at each of the last days, the oldest first. */
function optionDays(codes: string[], days: number, context: Context) {
  const coins = codes.map(code => askedQuote(code, context))
  return lastDays(days, context.now, 0).map((time) => {
    // Each day's options are computed once and grouped by exchange, so reading another house costs
    // a lookup. A house with none that day gets an empty array, and its sums come to 0.
    const byHouse = groupBy(coins.flatMap(coin => optionsAt(coin, time)), ({ exchange }) => exchange.code)
    return { time, at: ({ code }: Exchange) => byHouse[code] ?? [] }
  })
}

const platformName = ({ name, nameZh }: Exchange) => ({ platform_name: nameZh || name })
const listed = (exchange: Exchange, week: number[], context: Context) => ({
  ...platformName(exchange), platform: exchange.code, logo: exchangeLogo(context, exchange.logo), rank: exchange.grade, volume: week.at(-1), kline_trend: week,
})

/**
 * Drops the leading time and sums the rest of a row counted from the end. With last rows [t1, 10,
 * 20, 0] and [t2, 15, 30, 0], back = 2 gives 30 and back = 1 gives 45. A missing row counts as 0.
 */
const lastTotal = (rows: (readonly number[])[], back = 1) => sum(rows.at(-back)?.slice(1) ?? [])
const lastChange = (rows: (readonly number[])[]) => change(lastTotal(rows, 2), lastTotal(rows))

export const derivatives: Endpoints = {
  futures_list: (_, context) => ({
    list: futuresHouses().map((exchange) => {
      const pairs = contractsAt(exchange)
      // The inflow is at most a small part of turnover, 3 per cent times a swell that may turn it
      // negative. Delivery is added to futurestype as soon as one contract is not a swap.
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
    // Names and columns both come from this one array, which keeps column n + 1 of each row with
    // name n.
    const houses = futuresHouses()
    return {
      stat_open_interest: houses.map(platformName),
      index_open_interest: lastDays(30, now, 0).map(time => [time, ...houses.map(exchange => openAt(exchange, time))] as const),
    }
  },
  longShortRatios: (params, context) => {
    // The choices are hashed together and mixed into each house's seed by XOR, so another coin,
    // pair or period gives another curve.
    const choice = seedOf([
      askedQuote(params.required('coincode'), context).code, params.choice('pair2', ['usdt', 'usd']),
      params.choice('ratetype', ['2', '3']), params.choice('timetype', ['5m', '1h', '4h', '1d']),
    ].join())
    // The exponential keeps the ratio above zero and centred on 1: a swell of 1 gives 1.6487 and a
    // swell of -1 gives 0.6065.
    return futuresHouses().filter(({ weight }) => weight > 40).map(({ name, nameZh, logo, seed }) => ({
      exchangename: nameZh || name, exchangelogo: exchangeLogo(context, logo), rate_longshort: Number(Math.exp(0.5 * swell(seed ^ choice, context.now / 3600)).toFixed(4)),
    }))
  },
  liquidation: (params, { now }) => {
    params.choice('timetype', ['24H'])
    // The added last entry is falsy, so its filter takes the coins outside namedSymbols. The named
    // rows and this one thus cover the contracts behind the total row, which comes first in the
    // answer.
    const coins = [...namedSymbols, ''].map((symbol) => {
      const { amount, orders } = liquidated(contracts().filter(({ coin }) => symbol ? coin.symbol === symbol : !namedSymbols.includes(coin.symbol)), now)
      return { symbol, volume: amount, count: orders }
    })
    const { amount, orders, long } = liquidated(contracts(), now)
    return [{ volume: amount, count: orders, long_ratio: percent(long / amount) }, ...coins]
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
    // The closing 0 is the column of the last name in exchanges, '其他'. Without it the rows would
    // be one number short of the names.
    const rows = (field: 'volume' | 'open') => days.map(({ time, at }) => [time, ...houses.map(house => sumBy(at(house), option => option[field])), 0] as const)
    const [volumes, open] = [rows('volume'), rows('open')]
    return {
      exchanges: [...houses.map(platformName), { platform_name: '其他' }], vol_chart: volumes, openinterest_trend: open,
      amount: lastTotal(volumes), changerate_vol: lastChange(volumes), openinterest: lastTotal(open), changerate_opi: lastChange(open),
    }
  },
}
