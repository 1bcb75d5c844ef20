import { expect, test } from 'vitest'
import { toldOf } from '@/components/facts/fact'
import type { Money } from '@/core/amount'
import type { PriceSummary } from '@/core/api/coin-history'
import { initialUnits, type UnitList } from '@/core/units'
import type { LivePrice } from '../live-price'
import { summaryFacts } from './summary'

const units: UnitList = { ...initialUnits, cny: ['¥', 8, ''] }
const yuan = (num?: number): Money => ({ num, from: 'cny' })
const coin = { code: 'abc', symbol: 'ABC', name: 'Abc', logo: '', marketcap: {}, vol: {}, plate: [], isRanked: true }

test.each<[what: string, week: PriceSummary, day: [high?: number, low?: number], pushed: Partial<LivePrice>, told: string[]]>([
  ['nothing newer', { high_week: 50, low_week: 20 }, [320, 240], { highest: 35, lowest: 30 }, ['¥400', '¥160']],
  ['a newer record', { high_week: 50, low_week: 20 }, [480, 80], { highest: 35, lowest: 30 }, ['¥480', '¥80']],
  ['a live price', { high_week: 50, low_week: 20 }, [480, 80], { highest: 100, lowest: 5 }, ['¥800', '¥40']],
  ['no prices of the day', { high_week: 50, low_week: 20 }, [0], {}, ['¥400', '¥160']],
  ['no prices of its own', {}, [480, 80], { highest: 100, lowest: 5 }, ['--', '--']],
])('the extremes of a week with %s', (_, week, [high, low], pushed, told) => {
  const facts = toldOf(summaryFacts, { ...week, coin: { ...coin, high: yuan(high), low: yuan(low) }, live: { move: 0, ...pushed }, units })
  expect(facts.filter(({ title }) => String(title).startsWith('7D')).map(({ content }) => content)).toEqual(told)
})
