/*
 * Checks how lists of pairs are made up and written: prices in the chosen unit, the standing of a
 * promoted market, ages that grow, and quote currencies split between buttons and a menu. The
 * price and promotion tests go through coinSpotPairs by way of two helpers, while the others call
 * their functions directly.
 */
import { expect, test, vi } from 'vitest'
import type { CoinPairRow } from '@/core/api/markets'
import { initialUnits, withRates } from '@/core/units'
import { coinSpotPairs } from './coin-pairs'
import { ageingText } from './pair'
import { priceText } from './price'
import { splitQuotes } from './quotes'

/**
 * One dollar is 7 cny or 0.00002 btc, so the usual price_usd of 1000 shows as 7000 or 0.02. A pair
 * quoted in CNYT or btc keeps its own price in that unit.
 */
const units = withRates(initialUnits, [{ cny: 7, btc: 0.00002 }])

const row = (exchange: string, more?: Partial<CoinPairRow>): CoinPairRow => ({
  tickerid: `${exchange}_eth_usdt`, exchange_code: exchange, coin_code: 'ethereum', name: exchange, logo: '',
  pair1: 'eth', pair2: 'usdt', symbol_pair: 'eth_usdt', price: 1, price_usd: 1000, vol: 1, volume: 1, update_time: '', ...more,
})
const listed = (markets: CoinPairRow[], top_markets: CoinPairRow[] | null = null) =>
  coinSpotPairs({ markets, top_markets, pairs: null, total_pages: 2 }, 101)

test.each([
  ['cny', 'CNYT', 7100, '7100'],
  ['cny', 'usdt', 1001, '7000'],
  ['btc', 'btc', 0.0201, '0.0201'],
  ['btc', 'eth', 1, '0.02'],
  ['usd', 'qc', 7100, '1000'],
  ['local', 'usdt', 1.234567, '1.234567'],
  ['local', 'btc', 1.5e-7, '0.00000015'],
  ['local', 'usdt', 0, '--'],
] as const)('in %s a pair quoted in %s at %d shows %s', (unit, pair2, price, text) => {
  expect(listed([row('a', { pair2, price })]).map(pair => priceText(pair, { unit, units }))).toEqual([text])
})

test('a promoted market stands first and once, and takes no number', () => {
  // b is also among the markets and must not come twice; z, the second promoted row, must not show
  // at all.
  const pairs = listed(['a', 'b', 'c', 'd', 'e'].map(code => row(code)), [row('b', { url: 'https://b.example/', ads: [7, 8] }), row('z')])
  expect(pairs.map(({ label, place, leads }) => [label.name, place, leads])).toEqual([
    ['b', undefined, undefined], ['a', 101, true], ['c', 102, true], ['d', 103, true], ['e', 104, false],
  ])
  expect(pairs[0]).toMatchObject({ label: { to: 'https://b.example/' }, promotion: { adId: 8 } })
})

test.each([
  ['刚刚', 0.5, '刚刚'],
  ['刚刚', 40, '40分钟前'],
  ['几秒前', 40, '40分钟前'],
  ['3分钟前', 40, '43分钟前'],
  ['3 分钟前', 40, '43分钟前'],
  ['1小时前', 0, '1小时前'],
  ['30秒前', 180, '3小时前'],
  ['2天前', 1500, '3天前'],
  ['昨天', 1500, '2天前'],
  ['2021-11-10 08:30', 40, '2021-11-10 08:30'],
  ['', 40, ''],
])('an age that came as "%s" is %d minutes later "%s"', (text, minutes, shown) => {
  // ageingText notes the time as soon as it is called, so the clock has to be faked before that.
  vi.useFakeTimers()
  const age = ageingText(text)
  vi.advanceTimersByTime(minutes * 60_000)
  expect(age()).toBe(shown)
  vi.useRealTimers()
})

// Nine still fit as buttons. With ten, only eight keep one, and the menu starts with two.
test.each([[9, 9, 0], [10, 8, 2]])('of %d quote currencies %d get a button and %d go into the menu', (count, ...lengths) => {
  const { buttons, others } = splitQuotes(Array.from({ length: count }, (_, at) => `q${at}`))
  expect([buttons.length, others.length]).toEqual(lengths)
})
