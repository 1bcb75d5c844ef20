/*
 * Serves the tether pages: over-the-counter price, transfers, circulation by network, issues and
 * the flows in and out of some exchanges. Charts get their times from the period helpers shared
 * with the other pegged coins and send rows whose values are known by position. The flow figures
 * are calculated, not stored: the same exchange, direction, time and step give the same number,
 * which lets the separate flow requests agree. The direction constants serve both as seeds for
 * those figures and as the transfer types that the client sees.
 */
import { range, sumBy } from 'es-toolkit'
import { coinLogo, exchangeLogo, type Endpoints } from '../endpoint'
import { exchanges, type Exchange } from '../market/exchanges'
import { between, chance } from '../market/noise'
import { change, priceAt } from '../market/prices'
import { dollarIndexAt, issueRecords, issuesOn, networksOf, otcAt, stepsOf, supplyAt, supplyChange, tether, transfersIn } from '../market/stable-coins'
import { dateText, DAY, HOUR } from '../market/time'
import { askedQuote } from '../rows'
import { askedSteps, askedTail } from './stable-coins'

const OUT = 1
const IN = 2
/**
 * Translates the day counts in the path of the shares request into the period names that stepsOf
 * takes.
 */
const periodOfDays = { 1: '24h', 7: '7day', 30: '30day' } as const

/** The exchanges whose addresses are known, or the one of them that has a code. */
const watched = (code = '') => exchanges().slice(0, 6).filter(exchange => !code || exchange.code === code)
/**
 * The empty code stands for the whole group. Offering only these codes keeps out exchanges beyond
 * the first six, for which watched would return nothing.
 */
const watchedCodes = () => ['', ...watched().map(({ code }) => code)]
const platform = ({ name, nameZh }: Exchange) => ({ platform_name: nameZh || name })
/**
 * A tab's code is the network's name in lower case, and the issue list compares in the same form.
 * Changing one side alone would leave the tabs empty.
 */
const networkTabs = () => [{ code: 'all', native_name: '全部' }, ...networksOf(tether()).map(([name]) => ({ code: name.toLowerCase(), native_name: name }))]

/**
 * The amount grows with the exchange's weight and the length of the step. With weight 1 and a step
 * of one hour it lies between 80,000 and 320,000. Adding the direction to the seed gives inflow
 * and outflow separate draws.
 */
const flow = ({ weight, seed }: Exchange, way: number, time: number, step: number) =>
  Math.round(weight * 2e5 * step / HOUR * between(0.4, 1.6, seed + way, time / HOUR))

export const usdt: Endpoints = {
  'usdtprice/USDT': (_, context) => {
    const { price, rate, premium } = otcAt(tether(), context.now, context.now)
    return {
      data: [context.now, price, rate, premium],
      list: watched().slice(0, 4).map((exchange, place) => {
        // Offsets are in hundredths of the price's unit, and each exchange is shifted by 0, 1 or
        // -1 of them. At a price of 7.20 the second exchange shows 7.20, 7.22 and 7.21. The
        // fallback to 0 only satisfies the index type, since the remainder is always 0 to 2.
        const off = (fen: number) => Number((price + (fen + ([0, 1, -1][place % 3] ?? 0)) / 100).toFixed(2))
        return { ...platform(exchange), logo: exchangeLogo(context, exchange.logo), data: [off(-1), off(1), off(0), change(rate, off(0))] }
      }),
    }
  },

  'usdttend/*': (_, context) => {
    const { now } = context
    const bitcoin = askedQuote('bitcoin', context)
    // The present moment is added after the regular steps, so the chart ends with the current
    // price.
    const kline = [...askedSteps(context).times, now].map((time) => {
      const { price, rate, premium } = otcAt(tether(), time, now)
      return [time, price, rate, premium, dollarIndexAt(time, now), priceAt(bitcoin, time)] as const
    })
    // the service sends some rows twice
    return { kline: kline.flatMap((row, at) => at === 3 ? [row, row] : [row]), data: [now] }
  },

  'usdttransfer/USDT/*': (_, context) => {
    const { times, step } = askedSteps(context)
    return times.map((time) => {
      const count = transfersIn(tether(), time, step)
      // The amount is the count times an average size between 9,000 and 16,000, so both columns
      // rise and fall together.
      return [time, count * between(9000, 16000, 73, time / HOUR), count]
    })
  },

  'usdtissuance/USDT': (_, { now }) => ({
    list: networksOf(tether()).map(([network, part]) => {
      // `part` is a fraction of the whole: 0.5 gives half of the circulating and total supply, and
      // 50 in the percentage column.
      const circulation = Math.round(part * supplyAt(tether(), now))
      return { network, data: [now, circulation, Math.round(part * tether().totalSupply), 0, Number((part * 100).toFixed(2)), 0] }
    }),
  }),

  'usdtadd_des/USDT': (params, { now }) => {
    const net = (days: number) => supplyChange(tether(), now, days)
    // Date.parse of a bare year gives 1 January, 00:00 UTC, in milliseconds, hence the division.
    // Started days count in full: 10 days and 5 hours into the year give 11.
    const daysOfYear = Math.ceil((now - Date.parse(dateText(now).slice(0, 4)) / 1000) / DAY)
    return {
      data: [now, net(7), net(30), net(daysOfYear)],
      kline: stepsOf(params.choice('timeType', ['30day', '1year']), now).times.map((time) => {
        const issues = issuesOn(tether(), time)
        // The sum over the networks goes first under the name 'all', ahead of the single networks.
        const total = { network: 'all', burned: sumBy(issues, ({ burned }) => burned), added: sumBy(issues, ({ added }) => added) }
        return { time, list: [total, ...issues].map(({ network, burned, added }) => ({ name: network, data: [burned, added] })) }
      }),
    }
  },

  'usdtNetworks': () => ({ tabs: networkTabs() }),

  'usdtIssues': (params, { now }) => {
    const code = params.choice('code', networkTabs().map(({ code }) => code))
    const records = issueRecords([tether()], now).filter(({ network }) => code === 'all' || network.toLowerCase() === code)
    // Here a burn is type 2 and an issue type 1; the list for the pegged coins uses 3 and 2.
    return {
      list: params.page(records).rows.map(({ time, network, isBurn, amount, hash }) => ({ time, network, type: isBurn ? 2 : 1, amount, hash })),
      total_count: records.length,
    }
  },

  'usdtExchangeFlows/*': (params, context) => {
    const { times, step } = askedSteps(context)
    const houses = watched(params.choice('excode', watchedCodes()))
    const kline = times.map((time) => {
      // A row holds the time, net inflow, inflow and outflow. The net figure is positive when more
      // came in than went out, and `data` below sums the same three columns.
      const moved = (way: number) => sumBy(houses, house => flow(house, way, time, step))
      return [time, moved(IN) - moved(OUT), moved(IN), moved(OUT)] as const
    })
    return { kline, data: [context.now, sumBy(kline, row => row[1]), sumBy(kline, row => row[2]), sumBy(kline, row => row[3])] }
  },

  'usdtExchangeShares/*': (_, context) => {
    const { times, step } = stepsOf(periodOfDays[askedTail(context, ['1', '7', '30'])], context.now)
    const shares = (way: number) => watched().map(house => ({ ...platform(house), count: sumBy(times, time => flow(house, way, time, step)) }))
    return { inflows: shares(IN), outflows: shares(OUT) }
  },

  'usdtExchangeTransfers/*': (params, context) => {
    // 0 asks for both directions and, being falsy, switches off the filter below; 1 and 2 match
    // OUT and IN.
    const way = Number(askedTail(context, ['0', '1', '2']))
    const hours = range(60).map(age => Math.floor(context.now / HOUR) - age)
    // Each exchange has one transfer in each of the last 60 hours. Its minute, direction and
    // amount are drawn from the seed and the hour number, so it looks the same in later requests.
    const records = watched(params.choice('exchangeCode', watchedCodes())).flatMap(house => hours.map(hour => ({
      ...platform(house), platform_logo: exchangeLogo(context, house.logo), logo: coinLogo(context, tether().logo),
      time: Math.floor((hour + chance(house.seed + 5, hour)) * HOUR), transfer_type: chance(house.seed + 6, hour) < 0.5 ? OUT : IN,
      count: Number((house.weight * between(8000, 70000, house.seed + 7, hour)).toFixed(2)),
    })))
    // The transfer of the current hour may be drawn for a moment still to come; it is held back
    // until that time is reached.
    const asked = records.filter(({ time, transfer_type }) => time <= context.now && (!way || transfer_type === way))
    // Records arrive grouped by exchange, so they must be sorted by time before the newest 15 are
    // cut off.
    return { list: asked.sort((one, other) => other.time - one.time).slice(0, 15) }
  },
}
