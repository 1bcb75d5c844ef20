/*
 * Checks which coins have their posts shown, and that network facts appear only for the fields
 * that came.
 */
import { expect, test } from 'vitest'
import { toldOf } from '@/components/facts/fact'
import { blockFacts, statusGroups, type Network } from './network'
import { showsTweets } from './tweets'

// 999999 is the rank where neither branch lets a coin with `isrank` through; one above it is
// treated as unranked.
test.each([
  [{ isrank: true, rank: 999998, isactive: true, ishighrisk: true }, true],
  [{ isrank: true, rank: 5, isactive: false }, false],
  [{ isrank: true, rank: 999999, isactive: true }, false],
  [{ isrank: true, rank: 1000000 }, true],
  [{ isrank: false, rank: 999999 }, true],
  [{ isrank: false, isactive: true, ishighrisk: true }, false],
])('posts of a coin with %o: %s', (coin, isShown) => expect(showsTweets(coin)).toBe(isShown))

/**
 * Facts are keyed by title, so two rows with the same title would hide one another here.
 */
const told = (info: Network) => Object.fromEntries(toldOf([...statusGroups.flat(), ...blockFacts], info).map(({ title, content }) => [title, content]))

// `toEqual` also fails on extra rows, which proves that the absent fields stay untold.
test.each<[Network, object]>([
  [{ reducehalf_block_count: 1050000 }, { 减半区块高度: '1050000' }],
  [{ computing_power_income: 5.7e-7, unconfirmed_txns24hcount: 0 }, { '算力收益(1T*24H)': '0.00000057BTC', '未确认交易数': '0' }],
  [{ nextdifficultyestimated: 2e14 }, { 预测下次难度: '200.00T' }],
  [{ difficulty: 2e14, nextdifficultyestimated: 1.97e14 }, { 全网难度: '200.00T', 预测下次难度: ['197.00T', expect.objectContaining({ children: '(-1.50%)' })] }],
])('of the network only what came is told: %o', (info, facts) => expect(told(info)).toEqual(facts))
