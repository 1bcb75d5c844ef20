/*
 * Provides the decentralised exchange pages with a list, an index summary and trends for turnover
 * and pools. Two functions give the whole market's figure at a time, and trend turns either into a
 * handler that splits it among a fixed set of protocols. The pool version is exported for the
 * exchange history endpoint.
 */
import { once, sum, sumBy } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { gasAt } from '../market/ether'
import { graded, isDex, spotPairsAt } from '../market/exchange-facts'
import { formerly, poolOf } from '../market/exchange-past'
import { exchangesAt } from '../market/exchange-quotes'
import { between, pick, swell } from '../market/noise'
import { pairVolumeAt } from '../market/pairs'
import { change } from '../market/prices'
import { DAY, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Context, Endpoints, ParamsOf } from '../endpoint'

const protocols = { 'Uniswap V2': 9, 'Kyber': 1, 'SushiSwap': 4, 'Curve': 3, 'Balancer': 1.5 }
/**
 * Days and step. The 1093 days of 'all' are thinned to indexes 0, 7 and so on up to 1092, which
 * makes 157 points and still includes the newest.
 */
const periods = { '30day': [30, 1], '90day': [90, 1], '1year': [365, 1], 'all': [1093, 7] } as const

/**
 * Collected on the first call and reused for as long as the process runs.
 */
const dexPairs = once(() => graded().filter(isDex).flatMap(spotPairsAt))
/**
 * Times are cut to the full minute, so calls within one minute ask for the same volumes.
 */
const turnoverAt = (time: number) => sumBy(dexPairs(), pair => pairVolumeAt(pair, time - time % 60))
/**
 * The exchanges are those of now, even for past times; formerly carries their pools back.
 */
const poolAt = (time: number, now: number) => sumBy(exchangesAt(now).filter(isDex), house => formerly(poolOf(house), house.seed + 60, time, now))

type WholeAt = (time: number, now: number) => number

/** The whole market's figure, shared out among the protocols. */
const trend = (wholeAt: WholeAt) => (params: ParamsOf<'flowExchange'>, { now }: Context) => {
  const [days, step] = periods[params.choice('timetype', ['30day', '90day', '1year', 'all'])]
  const kline = lastDays(days, now, 0).filter((_, at) => at % step === 0).map((time) => {
    const weights = Object.values(protocols).map((weight, at) => weight * (1 + 0.3 * swell(at, time / DAY / 6)))
    // With the swells at 0 the weights sum to 18.5, so a whole of 1,850 makes a part 100 and the
    // protocols get 900, 100, 400, 300 and 150.
    const part = wholeAt(time, now) / sum(weights)
    return [time, ...weights.map(weight => Math.round(weight * part))] as const
  })
  return { exchanges: Object.keys(protocols), kline }
}

/** Shares its path with the pools of one exchange. */
export const allPools = trend(poolAt)

export const dex: Endpoints = {
  dexExchangeList: (_, context) => exchangesAt(context.now).filter(isDex).map(({ code, name, logo, volume, change, seed }) => {
    const ordercount = Math.round(volume / between(800, 4000, seed, 90))
    return {
      code, name, logo: exchangeLogo(context, logo), vol: volume, changerate: change,
      coins: pick([['ETH'], ['ETH'], ['BSC'], ['ETH', 'BSC'], ['EOS']], seed, 91),
      settlement_modes: pick([['储备池'], ['储备池', '订单簿'], ['储备池', '多资产'], ['储备池', 'P2P', '荷兰拍']], seed, 92),
      ordercount, usercount: Math.round(ordercount * between(0.1, 0.4, seed, 93)),
    }
  }),
  dexExchangeTrend: trend(turnoverAt),
  dexIndexData: (_, context) => {
    const { now } = context
    const ether = askedQuote('ethereum', context)
    const withChange = (at: WholeAt) => [at(now, now), change(at(now - DAY, now), at(now, now))] as const
    // Readers go by position: turnover and its change, pools and their change, gas, ether price
    // and its change, then a count that follows the same formula as the newest kline_bale point of
    // ethData.
    return { data: [...withChange(turnoverAt), ...withChange(poolAt), gasAt(now), ether.price, ether.change, Math.round(150000 + 40000 * swell(22, now / 600))] as const }
  },
}
