// The bars of a pair, made of its trades. Days, weeks and months are those of Greenwich.
import { clamp, range } from 'es-toolkit'
import { chance, seedOf } from './noise'
import { BEAT, counted, countsContracts, inLots, lastBeat, lastPrice, MARK, marks, onTick } from './orders'
import { coinsBetween } from './pairs'
import { neat } from './prices'
import { anchor, DAY, midnight } from './time'
import type { Pair } from './pairs'

interface Candle {
  /** Seconds. */
  time: number
  open: number
  high: number
  low: number
  close: number
  /** What changed hands: in contracts where the pair counts them, else its worth. */
  volume: number
  coins: number
}

const WEEK = 7 * DAY
const MONTH = 30 * DAY
const FIRST_MONDAY = 4 * DAY

export const firstDayOf = (pair: Pair) => midnight(Math.max(pair.coin.since, pair.leverage ? anchor - 400 * DAY : 0), 0)

const QUARTER = 15 * 60
const finishedQuarters = new Map<string, number[]>()

function extremesOfQuarter(pair: Pair, start: number): number[] {
  const key = `${pair.id} ${start}`
  const prices = finishedQuarters.get(key) ?? marks(pair, start, start + QUARTER)
  const extremes = [Math.min(...prices), Math.max(...prices)]
  if (finishedQuarters.size > 50000) finishedQuarters.clear()
  finishedQuarters.set(key, extremes)
  return extremes
}

/** Prices among which are the highest and the lowest from a whole minute up to `end`. */
function telling(pair: Pair, from: number, end: number): number[] {
  const lastMinute = Math.floor(end / 60) * 60
  const prices = range(lastMinute, end, BEAT).map(time => lastPrice(pair, time))
  for (let time = from, next; time < lastMinute; time = next) {
    next = Math.min(lastMinute, (Math.floor(time / QUARTER) + 1) * QUARTER)
    prices.push(...next - time === QUARTER ? extremesOfQuarter(pair, time) : marks(pair, time, next))
  }
  return prices
}

/** A guess at the lowest and the highest price between marks that lie a long step apart. */
function wicks(pair: Pair, prices: number[], from: number, step: number): number[] {
  if (prices.length < 2) return []
  const seed = seedOf(pair.id)
  const reach = 0.02 * pair.coin.swing * Math.sqrt(step / DAY)
  const beyond = (side: number) => prices.slice(1).map((price, place) =>
    side * Math.max(side * price, side * (prices[place] ?? price)) * (1 + side * reach * chance(seed + side, from / step + place) ** 2))
  return [Math.min(...beyond(-1)), Math.max(...beyond(1))].map(price => onTick(price))
}

/** What happened from a whole minute up to `to`, as far as it has come. Before yesterday, only every `step` is looked at. */
export function candleOver(pair: Pair, from: number, to: number, now: number, step = MARK): Candle {
  const end = Math.min(to, lastBeat(now) + BEAT)
  const exactFrom = step > MARK ? clamp(anchor - DAY, from, Math.floor(end / step) * step) : from
  const early = marks(pair, from, exactFrom, step)
  const prices = [...early, ...wicks(pair, early, from, step), ...telling(pair, exactFrom, end)]
  const close = exactFrom === end ? early.at(-1) ?? 0 : lastPrice(pair, end - BEAT)
  const coins = coinsBetween(pair, from, end)
  return {
    time: from, open: early[0] ?? close, high: Math.max(...prices), low: Math.min(...prices), close,
    volume: countsContracts(pair) ? counted(pair, coins) : neat(coins * close), coins: inLots(pair, coins),
  }
}

/** Start of the bar that holds a time, or of one some bars later. */
function barStart(seconds: number, time: number, later: number): number {
  const date = new Date(time * 1000)
  if (seconds === MONTH) return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + later) / 1000
  const offset = seconds === WEEK ? FIRST_MONDAY : 0
  return (Math.floor((time - offset) / seconds) + later) * seconds + offset
}

const pageSizes: Record<number, number> = { [WEEK]: 200, [MONTH]: 60 }

/** A page of bars, the oldest first, up to the one that holds `reach`. Thirty days stand for a month. */
export function history(pair: Pair, seconds: number, reach: number, now: number): Candle[] {
  const first = firstDayOf(pair)
  // every mark of a year would take seconds; weeks and months look at the same ones as their days
  const step = seconds <= 300 ? MARK : Math.min(seconds, DAY) / 6
  return range(1 - (pageSizes[seconds] ?? 300), 1).flatMap((place) => {
    const [time = 0, to = 0] = [place, place + 1].map(later => barStart(seconds, Math.min(reach, now), later))
    return to > first && now >= first ? { ...candleOver(pair, Math.max(time, first), to, now, step), time } : []
  })
}
