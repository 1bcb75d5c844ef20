/*
 * Checks that the 7-day extremes take in the high and low of the last 24 hours, whichever currency
 * those come in.
 */
import { expect, test } from 'vitest'
import { toldOf } from '@/components/facts/fact'
import type { Money } from '@/core/amount'
import type { PriceSummary } from '@/core/api/coin-history'
import { initialUnits, type UnitList } from '@/core/units'
import { recordOf } from '../record'
import { summaryFacts } from './summary'

/**
 * One dollar is 8 yuan here, so the 50 and 20 of a week read ¥400 and ¥160.
 */
const units: UnitList = { ...initialUnits, cny: ['¥', 8, ''] }
const record = recordOf({ code: 'abc', symbol: 'ABC', name: 'Abc', logo: '' })

// A day's high of 320 yuan is 40 dollars and stays under the week's 50; 480 yuan is 60 dollars and
// replaces it. Without a figure for the week, the day's prices alone don't make one.
test.each<[what: string, week: PriceSummary, day: [high: Money, low: Money], told: string[]]>([
  ['nothing newer', { high_week: 50, low_week: 20 }, [{ num: 320, from: 'cny' }, { num: 240, from: 'cny' }], ['¥400', '¥160']],
  ['a newer record', { high_week: 50, low_week: 20 }, [{ num: 480, from: 'cny' }, { num: 80, from: 'cny' }], ['¥480', '¥80']],
  ['a live price', { high_week: 50, low_week: 20 }, [{ num: 100 }, { num: 5 }], ['¥800', '¥40']],
  ['no prices of the day', { high_week: 50, low_week: 20 }, [{ num: 0 }, {}], ['¥400', '¥160']],
  ['no prices of its own', {}, [{ num: 100 }, { num: 5 }], ['--', '--']],
])('the extremes of a week with %s', (_, week, [high, low], told) => {
  // All facts are told, then those with a 7D title are kept: the highest comes before the lowest,
  // as in summaryFacts.
  const facts = toldOf(summaryFacts, { ...week, coin: { ...record, high, low }, live: { move: 0 }, units })
  expect(facts.filter(({ title }) => String(title).startsWith('7D')).map(({ content }) => content)).toEqual(told)
})
