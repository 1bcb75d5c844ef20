// The technical verdict on a pair, worked out from its prices.
import { mean, meanBy, range, round, sumBy } from 'es-toolkit'
import { ownPriceAt } from './pairs'
import { neat } from './prices'
import type { Pair } from './pairs'

/**
 * `countsOf` tells signals apart by equality alone, so each code has to stay distinct.
 */
const [OVERSOLD, SELL, NEUTRAL, BUY, OVERBOUGHT, USUAL_SWING, WIDE_SWING, LOW_SWING] = [-3, -2, 0, 2, 3, 7, 8, 9]

const sma = (closes: number[], bars: number) => mean(closes.slice(-bars))
/**
 * No starting value is given, so the oldest close opens the average and every later one pulls it:
 * `bars` sets only the weight (12 bars give 2/13), not how many closes count. An empty list would
 * throw.
 */
const ema = (closes: number[], bars: number) => closes.reduce((average, close) => average + (close - average) * 2 / (bars + 1))
/** The share of the rises in all moves, smoothed bar by bar as in the charts. */
function rsiOf(closes: number[], bars: number) {
  const moves = movesOf(closes, closes.length - 1)
  // The plain mean of the first `bars` moves opens the smoothing; after that each move weighs 1/14
  // for 14 bars.
  const smoothed = (sizes: number[]) => sizes.slice(bars).reduce((average, size) => (average * (bars - 1) + size) / bars, mean(sizes.slice(0, bars)))
  const [rise, fall] = [smoothed(moves.map(move => Math.max(move, 0))), smoothed(moves.map(move => Math.max(-move, 0)))]
  return 100 * rise / (rise + fall) || 50
}

/**
 * The index counts from the end: for 14 bars the first move is measured from `closes.at(-15)`. A
 * close with none before it counts as a move of 0.
 */
const movesOf = (closes: number[], bars: number) => closes.slice(-bars).map((close, at) => close - (closes.at(at - bars - 1) ?? close))
/**
 * A lead of exactly the slack is still neutral, so in `swingOf` 55 is neutral and 56 a buy.
 */
const sideOf = (lead: number, slack = 0) => Math.abs(lead) <= slack ? NEUTRAL : lead > 0 ? BUY : SELL

/** The signal of a figure from 0 to 100. */
const swingOf = (value: number) => value > 80 ? OVERBOUGHT : value < 20 ? OVERSOLD : sideOf(value - 50, 5)

function indicators(closes: number[], price: number) {
  const placeIn = (bars: number[]) => 100 * (price - Math.min(...bars)) / (Math.max(...bars) - Math.min(...bars)) || 0
  const moves = movesOf(closes, 14)
  const atr = meanBy(moves, Math.abs)
  // Recent moves against the usual ones. Without any moves this is NaN, which fails both
  // comparisons below and ends as the usual swing.
  const unrest = atr / meanBy(movesOf(closes, 100), Math.abs)
  const rsi = rsiOf(closes, 14)
  // Both stay within 0 to 100 because `closes` ends with `price`. Williams is judged on that scale
  // and shown 100 lower: 85 becomes -15.
  const [stoch, williams] = [placeIn(closes.slice(-9)), placeIn(closes.slice(-14))]
  const macd = ema(closes, 12) - ema(closes, 26)
  const cci = (price - sma(closes, 14)) / (0.015 * meanBy(closes.slice(-14), close => Math.abs(close - sma(closes, 14)))) || 0
  const roc = 100 * (price / (closes.at(-13) ?? price) - 1)
  const power = 2 * (price - ema(closes, 13))
  const fine = (value: number) => Number(value.toPrecision(5))
  return [
    { name: 'RSI(14)', value: round(rsi, 3), operate: swingOf(rsi) },
    { name: 'STOCH(9,6)', value: round(stoch, 3), operate: swingOf(stoch) },
    { name: 'MACD(12,26)', value: fine(macd), operate: sideOf(macd) },
    { name: 'Williams %R', value: round(williams - 100, 3), operate: swingOf(williams) },
    { name: 'CCI(14)', value: round(cci, 3), operate: sideOf(cci, 50) },
    { name: 'ATR(14)', value: fine(atr), operate: unrest > 1.2 ? WIDE_SWING : unrest < 0.8 ? LOW_SWING : USUAL_SWING },
    { name: 'ROC', value: round(roc, 3), operate: sideOf(roc) },
    { name: 'Bull/Bear Power(13)', value: fine(power), operate: sideOf(power, atr) },
  ]
}

/** Levels from the prices of the last whole bar. One method knows only the nearest. */
function pivots(prices: number[], close: number) {
  const [high, low] = [Math.max(...prices), Math.min(...prices)]
  const [pivot, span] = [(high + low + close) / 3, high - low]
  const around = (name: string, p: number, steps: number[]) => {
    // With a high of 110, a low of 100 and a close of 108, the pivot is 106 and a step of 0.5
    // gives 101 and 111. A method with a single step leaves the farther levels undefined.
    const [[s1, s2, s3] = [], [r1, r2, r3] = []] = [-1, 1].map(side => steps.map(step => neat(p + side * step * span)))
    return { name, s3, s2, s1, p: neat(p), r1, r2, r3 }
  }
  return [
    around('经典', pivot, [0.5, 1, 1.5]),
    around('斐波那契', pivot, [0.382, 0.618, 1]),
    around('卡玛利拉', close, [1.1 / 12, 1.1 / 6, 1.1 / 4]),
    around('伍迪', (high + low + 2 * close) / 4, [0.5, 1, 1.5]),
    around('德马克', (2 * high + low + close) / 4, [0.5]),
  ]
}

/** Signals that only tell a state count for no side. */
function countsOf(signals: number[]) {
  const count = (wanted: number) => sumBy(signals, signal => Number(signal === wanted))
  return [count(BUY), count(NEUTRAL), count(SELL)] as const
}

function verdictOf(signals: number[]) {
  const [buy, neutral, sell] = countsOf(signals)
  // Runs from -2 to 2: 8 buys, 2 neutrals and 2 sells give 2 * 6 / 12 = 1. The fallback also turns
  // -0 into 0.
  return Math.round(2 * (buy - sell) / (buy + neutral + sell)) || 0
}

export function studyOf(pair: Pair, seconds: number, now: number) {
  const start = now - now % seconds
  const price = ownPriceAt(pair, now)
  // 200 bar starts and the running price make 201 entries, enough for 200 moves and the longest
  // average. Bars before the coin's first day repeat its first price.
  const closes = [...range(-199, 1).map(bar => ownPriceAt(pair, Math.max(start + bar * seconds, pair.coin.since))), price]
  const tilist = indicators(closes, price)
  const malist = [5, 10, 20, 50, 100, 200].map((bars) => {
    const [standard, move] = [neat(sma(closes, bars)), neat(ema(closes, bars))]
    return { name: `MA${bars}`, standard, sdesc: sideOf(price - standard), move, mdesc: sideOf(price - move) }
  })
  // Thirteen looks, a twelfth of a bar apart and with both ends, stand for the last whole bar; the
  // running one has no part in it.
  const ppilist = pivots(range(13).map(step => ownPriceAt(pair, start - seconds * step / 12)), ownPriceAt(pair, start))
  const [ma, ti] = [malist.flatMap(({ sdesc, mdesc }) => [sdesc, mdesc]), tilist.map(({ operate }) => operate)]
  // `sum` weighs all 20 signals alike, 12 from averages and 8 from indicators, so it is not the
  // mean of the other two verdicts.
  return {
    verdicts: { sum: verdictOf([...ma, ...ti]), ma: countsOf(ma), masum: verdictOf(ma), ti: countsOf(ti), tisum: verdictOf(ti) },
    details: { time: now, ppilist, tilist, malist },
  }
}
