/*
 * Checks how balancesOf ranks and cuts balances, and what it does with texts that can't be read.
 */
import { expect, test } from 'vitest'
import { balancesOf } from './balances'

/**
 * Writes balances in the form that the service sends: JSON as text, with a Time that isn't 0, as
 * balancesOf refuses that.
 */
const text = (balances: object) => JSON.stringify({ Time: 1, data: Object.entries(balances).map(([Exchange, Balance]) => ({ Exchange, Balance })) })
const lastVal = text({ dust: 0.7, still: 50, out: '1234.9', fresh: 9, in: 3000, odd: 'n/a' })

// dust is cut to 0 and odd is NaN, so neither is held. out moves by 1234.9 - 1735 = -500.1, cut to
// -500, and comes first by size. fresh has no former balance and gone no latest one, so neither
// counts as moved.
test('balances are whole coins, and are compared with those of the same exchange', () => {
  const { held, moved } = balancesOf({ lastVal, dayBeforeVal: text({ in: 2800, gone: 7, out: 1735, still: 50, dust: 0.1 }) })
  expect(held.map(Object.values)).toEqual([['in', 3000], ['out', 1234], ['still', 50], ['fresh', 9]])
  expect(moved.map(Object.values)).toEqual([['out', -500], ['in', 200]])
})

// Without the former balances each difference is NaN and drops out. The text null is valid JSON,
// but taking fields from it throws, so it counts as broken too.
test('a broken text costs only what rests on it', () => {
  expect(balancesOf({ lastVal, dayBeforeVal: '{"Time":' })).toMatchObject({ held: { length: 4 }, moved: [] })
  expect(() => balancesOf({ lastVal: 'null', dayBeforeVal: lastVal })).toThrow('no balances')
})
