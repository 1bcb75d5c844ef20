/*
 * Checks the holdings' totals and profits with two companies, one that bought and one that sold.
 * The totals are compared as the texts of the cards, joined with bars, which covers signs, units
 * and the "--" for unknowns at once.
 */
import { expect, test } from 'vitest'
import type { HoldingCompany } from '@/core/api/large-holdings'
import { readHoldings, totalCards } from './holdings'

const buyer = { name: 'A', amount: 3000, amount_7d: 2900, cost: 100_000_000, marketcapproportion: 0.003, marketcapproportion_7d: 0.0029 }
/**
 * A cost of 0 stands for an unknown one.
 */
const seller = { name: 'B', amount: 1000, amount_7d: 1050, cost: 0, marketcapproportion: 0.001, marketcapproportion_7d: 0.0011 }
/**
 * At 20,000 a coin, 4,000 BTC are worth 80 million, or 0.4% of 2e10.
 */
const read = (corplist: HoldingCompany[] | null) => readHoldings({ corplist, last_usd: 20_000, marketcap_usd: 2e10, updatetime: 1 })

test.each([
  ['a rise', [buyer, seller], '2 家|4,000 BTC|+50 BTC|$8000万|+$100万|0.40%|0.40%'],
  ['a fall', [seller], '1 家|1,000 BTC|-50 BTC|$2000万|$-100万|0.10%|0.11%'],
  ['an unknown week before', [buyer, { ...seller, amount_7d: undefined }], '2 家|4,000 BTC|--|$8000万|--|0.40%|0.40%'],
  ['no companies', null, '0 家|--|--|--|--|--|0%'],
])('the totals with %s', (_, companies, texts) => {
  expect(totalCards(read(companies).totals).flatMap(({ figure = '--', line }) => line ? [figure, line.text] : figure).join('|')).toBe(texts)
})

test('a company without a cost has a value, but no profit', () => {
  // 100,000,000 / 3,000 is cut to 33,333; 60 million less the cost leaves -40 million.
  expect(read([buyer, seller]).companies).toMatchObject([
    { averageCost: 33_333, value: 60_000_000, profit: -40_000_000 },
    { averageCost: NaN, value: 20_000_000, profit: NaN },
  ])
})
