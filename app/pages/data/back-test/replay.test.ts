/*
 * Replays plans over a small made-up month of prices, then checks the form's rules. Most cases
 * change one part of a shared plan, so the expected purchases can be reckoned by hand from the
 * prices.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { emptyForm, faultsOf, precedes } from './form'
import { readPast, replay, type Plan } from './replay'

/**
 * The padding matters, as days are compared as texts.
 */
const march = (day: number) => `2021-03-${String(day).padStart(2, '0')}`
/** Day of the month → price, at noon in China, with figures that the service wrote as texts. */
const pastOf = (prices: Record<number, number>) =>
  readPast(Object.entries(prices).map(([day, price]) => `["${Date.UTC(2021, 2, Number(day), 4)}","${price}",1,2,3]`).join())
/**
 * The 8th has no price and must take 20 from the 7th, not 99 from the 9th. The 40 of the 31st is
 * the latest price.
 */
const prices = { 1: 10, 7: 20, 9: 99, 15: 50, 22: 25, 29: 100, 31: 40 }
/**
 * Buys on the 1st, 8th, 15th, 22nd and 29th.
 */
const plan: Plan = { amount: 100, start: march(1), end: march(30), every: 7 }

// Puts the time zone back, so that it can't leak into later tests.
afterEach(() => vi.unstubAllEnvs())

// New York's clocks change on the 14th
test.each(['Asia/Shanghai', 'America/New_York'])('a month of weekly purchases in %s', (zone) => {
  vi.stubEnv('TZ', zone)
  const outcome = replay(pastOf(prices), plan)
  expect(outcome?.records.map(({ date, buyPrice, buynum, dindex, totalNum }) => [date, buyPrice, buynum, dindex, totalNum])).toEqual([
    [march(1), 10, 10, 100, 10], [march(8), 20, 5, 200, 15], [march(15), 50, 2, 300, 17], [march(22), 25, 4, 400, 21], [march(29), 100, 1, 500, 22],
  ])
  // 500 spent on 22 coins.
  expect(outcome?.total.fixaverage).toBeCloseTo(22.7273, 4)
  // 22 coins at 40 are worth 880, less the 500 put in.
  expect(outcome).toMatchObject({ value: 880, profit: 380 })
})

test.each<[string, Partial<Plan>, number[] | undefined]>([
  ['one day', { end: march(1) }, [10]],
  ['one day without a price', { start: march(3), end: march(3) }, [10]],
  ['the end day buys too', { end: march(16), every: 15 }, [10, 50]],
  ['an end after the last price', { start: march(22), end: '2021-06-01' }, [25, 100]],
  ['a start after the last price', { start: '2021-04-01', end: '2021-06-01' }, undefined],
  ['a day at the limit buys nothing', { limit: 25 }, [10, 20]],
  ['a limit of 0', { limit: 0 }, undefined],
])('%s', (_, change, bought) => {
  // Where nothing is bought there is no outcome, hence undefined rather than an empty list.
  expect(replay(pastOf(prices), { ...plan, ...change })?.records.map(({ buyPrice }) => buyPrice)).toEqual(bought)
})

test('a price of 0 buys nothing, and has no average', () => {
  // Prices end on the 2nd, so only the 1st is due: 100 is spent and nothing is held.
  expect(replay(pastOf({ 1: 0, 2: 0 }), plan)).toMatchObject({ total: { totalNum: 0, fixaverage: null }, value: 0, profit: -100 })
})

test('a start must not begin before the first row', () => {
  // The first row is at noon in China on the 1st, after that day has begun.
  expect([1, 2].map(day => precedes(march(day), pastOf(prices)))).toEqual([true, false])
})

test.each([
  ['num', '100', true], ['num', '0', false], ['num', '01', false], ['num', '1.5', false],
  ['fixprice', '0.5', true], ['fixprice', '', false], ['fixprice', '1.', false], ['fixprice', '0.12345678901', false],
] as const)('%s %j is valid: %s', (field, text, isValid) => {
  // The limit is switched on because `fixprice` isn't checked without it; only the changed field's
  // fault is read, as the others are still empty.
  expect(!faultsOf({ ...emptyForm(), isLimited: true, [field]: text })[field]).toBe(isValid)
})
