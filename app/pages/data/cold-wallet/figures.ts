/*
 * Turns the cold wallet figures of one coin into cards, facts and table columns. Each builder
 * takes the coin first, for its symbol in the titles or its code in the explorer links. The small
 * text helpers above them settle how unknown, zero and tiny amounts read, so that the same figure
 * looks alike wherever a helper is shared.
 */
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import type { Fact } from '@/components/facts/fact'
import { rowLink } from '@/components/table/cells'
import type { Column } from '@/components/table/column'
import type { ColdAddress, ColdTransfer, ColdWallets } from '@/core/api/large-holdings'
import { explorerLink } from '@/core/explorers'
import { dollarText, format } from '@/core/format'
import { stampText } from '@/core/time'
import type { WatchedCoin } from './coins'

/**
 * Partial, because the cards are also drawn before a reply is there.
 */
type Wallets = Partial<ColdWallets>

/** NaN while one of the two is unknown. */
const difference = (from?: number, less?: number) => (from ?? NaN) - (less ?? NaN)
/**
 * A missing amount becomes NaN and loses its unit as well, so it reads "--" and not "-- BTC".
 */
const twoDecimals = (amount = NaN, unit = '') => Number.isFinite(amount) ? amount.toFixed(2) + unit : '--'
/** Cut and not rounded, as in the table below, where the same transfer stands. */
const transferText = (amount?: number) => amount == null ? '--' : amount.toFixed(3).slice(0, -1)
const timeText = (seconds?: number) => stampText(seconds, 'yyyy-MM-dd hh:mm')
/** An emptied address holds 0, which isn't unknown. */
const coinsText = (amount?: number) => amount === 0 ? '0' : format(amount)

/**
 * The coin's code picks the explorer, so an address must go with the coin it belongs to.
 */
const addressLink = ({ code }: WatchedCoin, address?: string) => address ? rowLink(explorerLink(code, address), { class: 'address' }, [address]) : '--'
/**
 * A function and not a constant, since Vue needs a fresh vnode for each place in the tree.
 */
const sent = () => h('span', { class: 'textRed' }, '转出')

/**
 * `colour` stays undefined for a change that is zero or unknown; `worth` and `tip` are missing on
 * the card of the change.
 */
interface CardItem {
  title: string
  tip?: string
  amount: string
  colour?: string
  worth?: string
}

/**
 * The change is rounded before its colour is chosen. A difference of -0.004 becomes "-0.00" and
 * then -0, which is falsy: the card reads 0.00 without a colour. With either amount unknown the
 * NaN goes through the same steps and ends as "--".
 */
export function cardItems({ symbol, origin }: WatchedCoin, { total, totalprice, remain, remainprice }: Wallets = {}): CardItem[] {
  // what rounds to 0.00 is no change
  const change = Number(difference(remain, total).toFixed(2))
  const unit = ` ${symbol}`
  return [
    { title: `原持有${symbol}总量`, tip: origin, amount: twoDecimals(total, unit), worth: `原价值 ${dollarText(totalprice)}` },
    {
      title: `现剩余${symbol}总量`, amount: twoDecimals(remain, unit), worth: `现价值 ${dollarText(remainprice)}`,
      tip: `现价值：MTGox剩余${symbol}资产的当前市值，也是即将赔偿给债权人的资产总和。计算方式：[现剩余${symbol}数量]*[${symbol}的现价]`,
    },
    { title: `持有${symbol}变化量`, amount: twoDecimals(change, unit), colour: change ? directionColour(change) : undefined },
  ]
}

/** Row by row: the counts stand at the left, the latest transfer at the right. */
export const summaryFacts = (coin: WatchedCoin): Fact<Wallets>[] => [
  { title: `共计${coin.symbol}冷钱包地址数：`, value: ({ addrnum }) => addrnum },
  { title: '最近一笔转账时间：', value: ({ lastest }) => timeText(lastest?.tickerTime) },
  { title: `现持有${coin.symbol}的地址数：`, value: ({ remainnum }) => remainnum },
  { title: '转账数量：', value: ({ lastest }) => transferText(lastest?.variation) },
  { title: `持有${coin.symbol}量已为0的地址数：`, value: ({ addrnum, remainnum }) => difference(addrnum, remainnum) },
  { title: '转出钱包地址：', value: ({ lastest }) => addressLink(coin, lastest?.address) },
]

/**
 * Columns whose cells may be vnodes are of kind 'own'; those of kind 'text' return plain text.
 */
export const addressColumns = (coin: WatchedCoin): Column<ColdAddress>[] => [
  { title: '冷钱包地址', width: 350, kind: 'own', value: row => addressLink(coin, row.address) },
  { title: `原持有${coin.symbol}数量`, width: 130, align: 'right', kind: 'text', value: row => format(row.totalAmount) },
  { title: `现剩余${coin.symbol}数量`, width: 140, align: 'right', kind: 'text', value: row => coinsText(row.remainAmount) },
  { title: '状态', width: 100, align: 'right', kind: 'own', value: row => row.status ? sent() : '未转出' },
  {
    title: `持有${coin.symbol}变化量`, width: 150, align: 'right', kind: 'own',
    // Red follows the status, not the sign of the amount, so it agrees with the status column
    // beside it.
    value: row => h('span', { class: { textRed: row.status } }, coinsText(row.variation)),
  },
  { title: '最近一次交易时间', width: 180, align: 'right', kind: 'text', value: row => timeText(row.latestTime) },
]

/**
 * Every row here is marked as sent, without a look at the row itself. A transfer without a
 * variation is treated as 0, for its colour as well as for its text.
 */
export const transferColumns = (coin: WatchedCoin): Column<ColdTransfer>[] => [
  { title: '交易时间', width: 240, kind: 'text', value: row => timeText(row.tickerTime) },
  { title: '冷钱包地址', width: 450, kind: 'own', value: row => addressLink(coin, row.address) },
  { title: '状态', width: 160, kind: 'own', value: sent },
  { title: '转账数量', width: 200, align: 'right', kind: 'own', value: ({ variation = 0 }) => h('span', { class: directionColour(variation) }, format(variation)) },
]
