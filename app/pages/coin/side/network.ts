import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import type { Fact } from '@/components/facts/fact'
import type { NetworkInfo } from '@/core/api/coin-side'
import { toPlainDecimal } from '@/core/format'
import { formatDates } from '@/core/time'

export type Network = Partial<NetworkInfo>

/** As it comes, but never with an exponent: a day's income is less than a millionth. */
const plain = (figure?: number, unit = '') => figure == null ? '' : (figure ? toPlainDecimal(figure) : 0) + unit
const inUnits = (figure: number | undefined, size: number, unit: string) => figure ? (figure / size).toFixed(2) + unit : ''
const date = (seconds?: number, pattern?: string) => seconds ? formatDates(seconds * 1000, pattern) : ''

function nextDifficulty({ difficulty, nextdifficultyestimated: next }: Network) {
  const text = inUnits(next, 1e12, 'T')
  const rate = difficulty && next ? Number(((next / difficulty - 1) * 100).toFixed(2)) : 0
  return rate ? [text, h('span', { class: directionColour(rate) }, `(${rate.toFixed(2)}%)`)] : text
}

/** Mining, halving, transactions. */
export const statusGroups: Fact<Network>[][] = [
  [
    { title: '全网算力', value: info => inUnits(info.computing_power, 1e18, 'EH/S') },
    { title: '全网难度', value: info => inUnits(info.difficulty, 1e12, 'T') },
    { title: '预测下次难度', value: nextDifficulty },
    { title: '下次难度调整时间', value: info => date(info.nextdifficultydate) },
    { title: '算力收益(1T*24H)', value: info => plain(info.computing_power_income, 'BTC') },
  ],
  [
    { title: '创世区块挖出时间', value: info => date(info.genesisblocktime) },
    { title: '当前区块奖励数量', value: info => plain(info.current_block_reward_count, 'BTC') },
    { title: '预测减半时间', value: info => date(info.time, '≈yyyy-MM-dd') },
    { title: '减半区块高度', value: info => info.reducehalf_block_count },
    { title: '减半剩余块数', value: info => (info.reducehalf_block_count ?? NaN) - (info.blocks_count ?? NaN) },
  ],
  [
    { title: '未确认交易数', value: info => info.unconfirmed_txns24hcount },
    { title: '总交易数', value: info => info.txnscount },
    { title: '24H交易速率', value: info => plain(info.txrate24h, '交易/S') },
    { title: '近2周区块体积中位数', value: info => plain(info.volume_median, 'Bytes') },
    { title: '当前最佳手续费', value: info => plain(info.besttransactionfees, 'BTC/kvB') },
  ],
]

export const blockFacts: Fact<Network>[] = [
  { title: '区块高度', value: info => info.blocks_count },
  { title: '大小', value: info => info.block_size },
  { title: '确认数', value: info => info.new_confirmed_txns24hcount },
  { title: '交易笔数', value: info => info.new_txns24hcount },
  { title: '播报方', value: info => info.new_announcer },
  { title: '时间', value: info => date(info.new_broadcast_time, 'yyyy-MM-dd hh:mm:ss') },
  { title: '哈希地址', value: ({ new_broadcast_hashaddr: hash }) => hash && h('p', { class: 'hash' }, hash) },
]
