/*
 * Turns a coin's network figures into titled facts. Each row pairs a title with a function that
 * writes its value from the same info, and an empty result hides the row. The small writers at the
 * top decide what counts as empty, so they also decide which rows show.
 */
import { h, type VNodeChild } from 'vue'
import { directionColour } from '@/components/cells/figures'
import type { Fact } from '@/components/facts/fact'
import type { NetworkInfo } from '@/core/api/coin-side'
import { asSent } from '@/core/format'
import { formatDates } from '@/core/time'

export type Network = Partial<NetworkInfo>

/**
 * Only null and undefined are empty here: a count of 0 is still told as "0".
 */
const plain = (figure?: number, unit = '') => figure == null ? '' : asSent(figure) + unit
/**
 * Unlike `plain`, a 0 gives an empty text and so hides its row. With size 1e12, 2e14 becomes
 * "200.00T".
 */
const inUnits = (figure: number | undefined, size: number, unit: string) => figure ? (figure / size).toFixed(2) + unit : ''
/**
 * Seconds are made milliseconds; 0 counts as no date.
 */
const date = (seconds?: number, pattern?: string) => seconds ? formatDates(seconds * 1000, pattern) : ''

function nextDifficulty({ difficulty, nextdifficultyestimated: next }: Network) {
  const text = inUnits(next, 1e12, 'T')
  // Rounded before it is tested, so a change that rounds to 0.00 adds no bracket. From 2e14 to
  // 1.97e14 gives -1.5, shown as (-1.50%).
  const rate = difficulty && next ? Number(((next / difficulty - 1) * 100).toFixed(2)) : 0
  return rate ? [text, h('span', { class: directionColour(rate) }, `(${rate.toFixed(2)}%)`)] : text
}

/**
 * Both heights are needed: 1050000 less 1049000 leaves "1000".
 */
const blocksLeft = ({ reducehalf_block_count: halving, blocks_count: height }: Network) => halving && height ? plain(halving - height) : ''

/** Nothing has come yet. */
export const awaited: Network = {}

/** What the service leaves out isn't told. Until it answers, each row holds its place. */
const rows = (values: Record<string, (info: Network) => VNodeChild>): Fact<Network>[] =>
  Object.entries(values).map(([title, value]) => ({ title, value, when: info => info === awaited || value(info) }))

/** Mining, halving, transactions. */
export const statusGroups = [
  rows({
    '全网算力': info => inUnits(info.computing_power, 1e18, 'EH/S'),
    '全网难度': info => inUnits(info.difficulty, 1e12, 'T'),
    '预测下次难度': nextDifficulty,
    '下次难度调整时间': info => date(info.nextdifficultydate),
    '算力收益(1T*24H)': info => plain(info.computing_power_income, 'BTC'),
  }),
  rows({
    创世区块挖出时间: info => date(info.genesisblocktime),
    当前区块奖励数量: info => plain(info.current_block_reward_count, 'BTC'),
    预测减半时间: info => date(info.time, '≈yyyy-MM-dd'),
    减半区块高度: info => plain(info.reducehalf_block_count),
    减半剩余块数: blocksLeft,
  }),
  rows({
    '未确认交易数': info => plain(info.unconfirmed_txns24hcount),
    '总交易数': info => plain(info.txnscount),
    '24H交易速率': info => plain(info.txrate24h, '交易/S'),
    '近2周区块体积中位数': info => plain(info.volume_median, 'Bytes'),
    '当前最佳手续费': info => plain(info.besttransactionfees, 'BTC/kvB'),
  }),
]

export const blockFacts = rows({
  区块高度: info => plain(info.blocks_count),
  大小: info => plain(info.block_size),
  确认数: info => plain(info.new_confirmed_txns24hcount),
  交易笔数: info => plain(info.new_txns24hcount),
  播报方: info => info.new_announcer,
  时间: info => date(info.new_broadcast_time, 'yyyy-MM-dd hh:mm:ss'),
  // Without a hash no element is made, since an empty paragraph would still count as a value and
  // keep the row.
  哈希地址: ({ new_broadcast_hashaddr: hash }) => hash && h('p', { class: 'hash' }, hash),
})
