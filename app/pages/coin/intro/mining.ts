/*
 * Holds the mining facts as a table of titles and value functions, and picks those whose value is
 * truthy for a given coin. The kept facts carry their functions along, not the computed texts.
 */
import type { Fact } from '@/components/facts/fact'
import type { CoinRecord } from '../record'
import { dayOf, figureIn } from './texts'
import { percentText } from '@/core/format'

/**
 * A count of 0 or "0" gives no text. Words become NaN in the comparison and go on to figureIn,
 * which adds no symbol to them.
 */
const coins = (count: number | string | undefined, { symbol }: CoinRecord) => Number(count) === 0 ? '' : figureIn(count, symbol)

const facts: readonly Fact<CoinRecord>[] = [
  { title: '创世区块时间', value: coin => dayOf(coin.firstblocktime) },
  { title: '挖矿状态', tip: '指该币种是否还能通过挖矿获得，如无法挖矿可能是由于已经挖完或发行时就并不支持挖矿获得币种', value: coin => coin.miningstate },
  { title: '区块奖励', value: coin => coins(coin.blockreward, coin) },
  { title: '出块速度', value: coin => coin.blockspleed },
  { title: '年产币数', value: coin => coins(coin.yearcoinnum, coin) },
  { title: '年通胀率', value: coin => coin.yearinflation ? percentText(coin.yearinflation) : '' },
  { title: '激励机制', value: coin => coin.prooftype },
  { title: '核心算法', value: coin => coin.algorithm },
  { title: '减半时间', value: coin => coin.halvetime },
  { title: '减半后奖励', value: coin => coins(coin.halvereward, coin) },
]

/** What is known of how a coin is mined; nothing for most. */
export const miningFacts = (coin: CoinRecord) => facts.filter(({ value }) => value(coin))
