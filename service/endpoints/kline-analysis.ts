/*
 * Computes the analysis panels beside a price chart: the balance of buyers and sellers, the money
 * flow of the last day, and the verdicts of the technical study. The first two rest on `leadAt`,
 * which reads the lead of the buyers from the price change, so they always point the same way as
 * the price.
 */
import { clamp, range, round } from 'es-toolkit'
import { between, seedOf } from '../market/noise'
import { pairPriceAt, pairVolumeAt } from '../market/pairs'
import { DAY, HOUR } from '../market/time'
import { studyOf } from '../market/study'
import { askedPair } from './kline'
import type { Endpoints } from '../endpoint'
import type { Pair } from '../market/pairs'

const timeTypes = ['1min', '5min', '15min', '30min', '1h', '4h', '1d', '1w'] as const
const seconds = { '1min': 60, '5min': 300, '15min': 900, '30min': 1800, '1h': HOUR, '4h': 4 * HOUR, '1d': DAY, '1w': 7 * DAY }
/**
 * In seconds: a quarter of an hour, which makes 96 points a day.
 */
const STEP = 900

/** How far buyers have led since a day ago, from -1 to 1: it goes with the price. */
const leadAt = (pair: Pair, time: number, now: number) => clamp(15 * Math.log(pairPriceAt(pair, time) / pairPriceAt(pair, now - DAY)), -1, 1)

export const klineAnalysis: Endpoints = {
  long_short_compare: (params, { now }) => round(100 * leadAt(askedPair(params.required('tickerid')), now, now), 2),
  moneyflow_chart: (params, { now }) => {
    const pair = askedPair(params.required('org_tickerid'))
    const volume = pairVolumeAt(pair, now)
    // The lead is at most 1 either way, so the net flow never exceeds a tenth of the volume.
    const netAt = (time: number) => round(0.1 * volume * leadAt(pair, time, now), 2)
    const big = between(0.35, 0.55, seedOf(pair.id), 70)
    // The shares add up to 1 (`big`, 0.82 less `big`, 0.18), so inflows less outflows give the net
    // flow. A volume of 1,000 with a net of 100 splits into 550 in and 450 out.
    const flow = (share: number, side: number) => round(share * (volume + side * netAt(now)) / 2, 2)
    // The end of `range` is exclusive, and `now + 1` keeps the point at `now`.
    return {
      flowkline: range(now - DAY + STEP, now + 1, STEP).map(time => [time, netAt(time)] as const),
      inflow_big: flow(big, 1), inflow_middle: flow(0.82 - big, 1), inflow_small: flow(0.18, 1),
      outflow_big: flow(big, -1), outflow_middle: flow(0.82 - big, -1), outflow_small: flow(0.18, -1),
    }
  },
  klineStudy: (params, { now }) => {
    const { verdicts, details } = studyOf(askedPair(params.required('tickerid')), seconds[params.choice('timetype', timeTypes)], now)
    return params.choice('tiny', [0, 1]) ? verdicts : { ...verdicts, ...details }
  },
}
