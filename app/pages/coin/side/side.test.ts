import { expect, test } from 'vitest'
import { toldOf } from '@/components/facts/fact'
import { blockFacts, statusGroups, type Network } from './network'
import { showsTweets } from './tweets'

test.each([
  [{ isrank: true, rank: 999998, isactive: true, ishighrisk: true }, true],
  [{ isrank: true, rank: 5, isactive: false }, false],
  [{ isrank: true, rank: 999999, isactive: true }, false],
  [{ isrank: true, rank: 1000000 }, true],
  [{ isrank: false, rank: 999999 }, true],
  [{ isrank: false, isactive: true, ishighrisk: true }, false],
])('posts of a coin with %o: %s', (coin, isShown) => expect(showsTweets(coin)).toBe(isShown))

const told = (info: Network) => Object.fromEntries(toldOf([...statusGroups.flat(), ...blockFacts], info).map(({ title, content }) => [title, content]))

test('what the service leaves out of the network reads "--"', () => {
  const figures = Object.values(told({ reducehalf_block_count: 1050000 }))
  expect(figures.filter(figure => figure !== '--')).toEqual([1050000])
})

test.each<[Network, string, unknown]>([
  [{ computing_power_income: 5.7e-7 }, '算力收益(1T*24H)', '0.00000057BTC'],
  [{ difficulty: 2e14, nextdifficultyestimated: 2e14 }, '预测下次难度', '200.00T'],
  [{ nextdifficultyestimated: 2e14 }, '预测下次难度', '200.00T'],
  [{ difficulty: 2e14, nextdifficultyestimated: 1.97e14 }, '预测下次难度', ['197.00T', { children: '(-1.50%)', props: { class: 'textRed' } }]],
])('%o reads', (info, title, content) => expect(told(info)).toMatchObject({ [title]: content }))
