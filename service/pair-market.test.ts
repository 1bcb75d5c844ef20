/*
 * Checks that what the service tells of a pair agrees with itself: last price, bars, trades, order
 * book, header, list figures and stream pushes. The clock is frozen, so `now` is one moment of one
 * made market, and the same checks run for six pairs. Requests go straight to `answer` and
 * `payloadOf`, without HTTP. Longer bars are compared with shorter ones, and minutes with the
 * trades in them.
 */
import { describe, expect, it, vi } from 'vitest'
import { payloadOf } from './channels'
import { firstDayOf } from './market/candles'
import { countsContracts } from './market/orders'
import { findPair, funds, ownPriceAt, pairs } from './market/pairs'
import { DAY, midnight, secondNow } from './market/time'
import { pairFigures } from './rows'
import { answer } from './server'
import type { PairHeader } from '../app/core/api/kline'

// each day has a market of its own; this one shows every rule
vi.hoisted(() => vi.setSystemTime('2026-06-17T09:47:33Z'))

type Rows = number[][]
type Book = Record<'sells' | 'buys', Rows>

const now = secondNow()
const column = (rows: Rows, place: number) => rows.map(row => Number(row[place]))
const pushed = (...asked: Parameters<typeof payloadOf>) => (payloadOf(...asked) as Rows).map(row => row.map(Number))
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/**
 * The last three are found by a trait. A search without a result gives undefined, which the
 * default below turns into an empty id.
 */
const ids = [
  'binance_btc_usdt', 'binance_eth_swap_usdt', 'huobipro_btc_cq_usd', funds().at(-1)?.id, pairs().find(pair => pair.market === 'KRW')?.id,
  pairs().find(pair => pair.market === 'BTC' && pair.coin.basePrice < 0.001)?.id,
]

describe.each(ids)('%s', (tickerid = '') => {
  const pair = findPair(tickerid)
  if (!pair) throw new Error(`no pair ${tickerid}`)
  // A refusal doesn't throw here: `answer` gives `data: null`, and reading a field of that fails
  // the test.
  const ask = <Data>(path: string, params = {}, at = now) =>
    (answer(`api/v1/kline/${path}`, { tickerid, ...params }, { now: at, origin: '', token: '', method: 'GET', tail: '' }) as { data: Data }).data
  // An empty list arrives as null; the paging loop at the end needs it as [] to stop.
  const bars = (period: number, reach = now) => ask<{ kline: Rows | null }>('market', { period, reach }).kline ?? []
  const trades = ask<{ data: Rows }>('trades', { per_page: 100 }).data

  /** A bar is what its parts are together. */
  function expectMadeOf(bar: number[] = [], parts: Rows) {
    // Places 1 to 4 of a bar are high, open, low and close. Parts must run from old to new, since
    // the first gives the open and the last the close.
    expect(bar.slice(1, 5)).toEqual([Math.max(...column(parts, 1)), parts[0]?.[2], Math.min(...column(parts, 3)), parts.at(-1)?.[4]])
    // One digit allows a difference below 0.05, so the summed amounts may be almost 5 per cent
    // off.
    expect(sum(column(parts, 6)) / Number(bar[6])).toBeCloseTo(1, 1)
  }

  it('has one last price, in its own currency', () => {
    const { price = 0 } = ask<PairHeader>('market_top')
    expect(price / ownPriceAt(pair, now)).toBeCloseTo(1, 2)
    expect([trades[0]?.[1], ...[1, 60, 1440, 10080, 43200].map(period => bars(period).at(-1)?.[4])]).toEqual(Array(6).fill(price))
  })

  it.each([[5, 1], [15, 5], [30, 15], [60, 30], [240, 60], [1440, 240], [10080, 1440], [43200, 1440]])('makes bars of %i minutes of those of %i', (long, short) => {
    // The last bar is still running; the one before it is complete and ends where the last begins.
    const [before = [], open = []] = bars(long).slice(-2)
    const [start = 0, end = 0] = [before[0], open[0]]
    const parts = bars(short)
    expectMadeOf(open, parts.filter(([time = 0]) => time >= end))
    expectMadeOf(before, parts.filter(([time = 0]) => time >= start && time < end))
  })

  it('makes its minutes of its trades, and pushes both without a gap', () => {
    const minutes = bars(1).slice(-2)
    for (const minute of minutes) {
      const [start = 0, , open = 0] = minute
      // Trades carry milliseconds, bars seconds: 09:47:33 falls to 09:47:00. Trades come newest
      // first, hence the reverse.
      const own = trades.filter(([time = 0]) => Math.floor(time / 60000) * 60 === start).reverse()
      // The leading part has the open as its price and no coins, so a minute without trades still
      // has a part, and the open counts for high and low.
      expectMadeOf(minute, [[0, open, open, open, open, 0, 0], ...own.map(([, price = 0, , coins = 0]) => [0, price, price, price, price, 0, coins])])
    }
    // Forty seconds before 09:47:33 is 09:46:53, so the push must bring the finished minute as
    // well as the running one.
    expect(pushed(`kline_1min:${tickerid}`, now + 0.5, now - 40)).toEqual(minutes.map(bar => [0, 6, 2, 4, 1, 3, 5].map(place => bar[place])))
    expect(pushed(`trade:${tickerid}`, now, now - 6)).toEqual(trades.slice(0, 3).reverse().map(([time = 0, ...rest]) => [time / 1000, ...rest]))
  })

  it.each([8, 0])('counts its day from midnight in zone %i', (area) => {
    const { high, open, low } = ask<PairHeader>('market_top', { area })
    const hours = bars(60).filter(([time = 0]) => time >= midnight(now, area))
    expect(open).toBe(hours[0]?.[2])
    expect(high).toBeGreaterThanOrEqual(Math.max(...column(hours, 1)))
    expect(low).toBeLessThanOrEqual(Math.min(...column(hours, 3)))
  })

  it('tells its day alike in its header, in the lists and on the stream', () => {
    const { price, amount = 0, changerate } = ask<PairHeader>('market_top')
    // At 09:47 the last 24 hours hold the 24 newest bars and 13 minutes of the one before, so the
    // amount lies between the sums without and with that bar.
    const hours = column(bars(60).slice(-25), countsContracts(pair) ? 5 : 6)
    expect(amount).toBeGreaterThanOrEqual(sum(hours.slice(1)))
    expect(amount).toBeLessThanOrEqual(1.001 * sum(hours))
    const { last, percent_change, changerate_utc8, changerate_utc } = pairFigures(pair, { now, origin: '', token: '', method: 'GET', tail: '' })
    const changes = [changerate, ...[8, 0].map(area => ask<PairHeader>('market_top', { area }).changerate)]
    expect([last, percent_change, changerate_utc8, changerate_utc]).toEqual([price, ...changes])
    const pushes = ['', ':utc8', ':utc0'].map(basis => (payloadOf(`marketticker:${tickerid}${basis}`, now) as unknown[]).map(Number))
    expect(pushes.map(([, last, , change]) => [last, change])).toEqual(changes.map(change => [price, change]))
  })

  it('has a book that never crosses, around its last price', () => {
    for (let time = now; time < now + 40; time++) {
      const { sells, buys } = ask<Book>('depths', { per_page: 100 }, time)
      const prices = [...column(buys, 0).reverse(), ...column(sells, 0)]
      expect(prices.every((price, place) => price > (prices[place - 1] ?? 0))).toBe(true)
      // With 100 buys reversed in front, place 99 is the best buy and place 100 the best sell.
      expect(prices.slice(99, 101)).toContain(ask<{ data: Rows }>('trades', { per_page: 1 }, time).data[0]?.[1])
    }
  })

  it('has real weeks and months, in pages back to its first day', () => {
    expect(new Set(column(bars(10080), 0).map(time => new Date(time * 1000).getUTCDay()))).toEqual(new Set([1]))
    let months = bars(43200)
    expect(bars(43200, months[0]?.[0]).at(-1)).toEqual(months[0])
    // Asks for what ends a second before the oldest month known, until a page is empty.
    for (let older; (older = bars(43200, Number(months[0]?.[0]) - 1)).length;) months = [...older, ...months]
    expect(months.every(([time = 0, , open], place) => new Date(time * 1000).getUTCDate() === 1 && (!place || open === months[place - 1]?.[4]))).toBe(true)
    expect(firstDayOf(pair) - Number(months[0]?.[0])).toSatisfy((lead: number) => lead >= 0 && lead < 31 * DAY)
  })
})
