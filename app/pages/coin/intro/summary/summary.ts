// The facts of the first section. Its amounts are in US dollars, whichever currency the header shows.
import { h } from 'vue'
import Convert from '@/components/cells/Convert.vue'
import { changeFigure } from '@/components/cells/figures'
import type { Fact } from '@/components/facts/fact'
import { formatPercent, grouped, percentText } from '@/core/format'
import type { CoinRecord } from '../../record'
import { circulation, coinCount, figureIn, UNLIMITED } from '../texts'

/** A coin, and its gain in per cent since its beginning. */
export type Summary = CoinRecord & { gain?: number }

/**
 * A first day with this date counts as unknown in hasFirstDay, just like a missing one.
 */
const UNKNOWN_DAY = '1990-01-01'
/**
 * Completes three tips right after their "×", so it has to begin with the price as the second
 * factor.
 */
const FOLLOWS_PRICE = '当前币种价格，该数据将跟随币种当前价格波动而变化'
const PIZZA = '2010年5月22日，加密社区成员用10000枚BTC买了两个披萨。这被认为是比特币首次在现实世界中发生的交易，在这笔交易中，两个披萨的总价格约是25美元，相当于1BTC=0.0025美元'

const dollars = (num?: number) => h(Convert, { num, unit: 'usd', type: 3 })
/**
 * Unlimited supply comes as -1, which would give a negative worth; it is raised to 0, so -1 at a
 * price of 5 makes 0 instead of -5. A missing count or price makes 0 too.
 */
const worth = (count = 0, price = 0) => dollars(Math.max(count, 0) * price)
/**
 * The day is added only beside a price other than 0, as a date without a record would say nothing.
 */
const record = (price?: number, day?: string) => [dollars(price), price && day ? h('span', { class: 'aside' }, `(${day})`) : '']
/**
 * Goes by the record's own flag, not by a maximum of -1, so the note can also stand beside a
 * finite figure.
 */
const endless = ({ is_infinity_supply }: Summary) => is_infinity_supply ? h('span', { class: 'aside' }, '(无限供应)') : ''
const hasFirstDay = ({ online_time }: Summary) => online_time && online_time !== UNKNOWN_DAY

export const summaryFacts: readonly Fact<Summary>[] = [
  { title: '首次发行时间', value: coin => coin.online_time, when: hasFirstDay },
  {
    title: '首日开盘价',
    // A tip may be a function of the coin, which lets one coin have a text of its own.
    tip: ({ code }) => code === 'bitcoin' ? PIZZA : '指该币种初次上线交易所的开盘价格或者该币种在Marlitovex上的历史开盘价格',
    value: coin => dollars(coin.openprice),
    when: hasFirstDay,
  },
  {
    title: '众筹价格',
    tip: '指该币种首次进行私募或公募时官方披露的众筹价格',
    // The status is an index: 0, also the default, shows the price, 1 reads "未众筹" and 2 "未公开".
    // Without a price the result is false, whatever the status.
    value: ({ icoprice_usd, icoprice_status = 0 }) => icoprice_usd != null && [dollars(icoprice_usd), '未众筹', '未公开'][icoprice_status],
  },
  {
    title: '投资回报',
    tip: '投资回报率=（当前币价-首日开盘价）/首日开盘价*100%,如该币种有众筹价格时，优先计算：投资回报率=（当前币价-众筹价格）/众筹价格*100%',
    // Compares with null, so that a gain of 0 is still shown.
    value: ({ gain }) => gain != null && changeFigure(formatPercent(gain)),
  },
  { title: '历史最高', value: coin => record(coin.his_highest_usd, coin.his_highprice_time) },
  { title: '历史最低', value: coin => record(coin.his_lowest_usd, coin.his_lowprice_time) },
  { title: '首次发行方式', value: coin => coin.issuemode },
  { title: '所属公链', value: coin => coin.publicchain },
  {
    title: '最大供应量',
    tip: '指该代币在其生命周期内可能存在的最大数量(包括被销毁的)',
    // Unlimited is caught first, because coinCount would print -1 as an amount. A maximum of 0 or
    // none gives an empty text there, and so "--".
    value: coin => [coin.maxsupply === UNLIMITED ? '无上限' : coinCount(coin.maxsupply, coin.symbol.toUpperCase()) || '--', endless(coin)],
  },
  { title: '最大供应市值', tip: `最大供应市值=最大供应量×${FOLLOWS_PRICE}`, value: coin => [worth(coin.maxsupply, coin.price), endless(coin)] },
  { title: '当前供应量', tip: '指该代币目前存在的所有代币数量(包括被锁定的)', value: coin => coinCount(coin.totalSupply, coin.symbol) },
  { title: '当前供应市值', tip: `当前供应市值=当前供应量×${FOLLOWS_PRICE}`, value: coin => worth(coin.totalSupply, coin.price) },
  { title: '流通量', tip: '流通总量：指该代币目前在市场上实际流通的代币总量。', value: coin => coinCount(coin.supply, coin.symbol) },
  { title: '流通市值', tip: `流通市值=当前流通量×${FOLLOWS_PRICE}`, value: coin => h(Convert, { ...coin.marketcap, unit: 'usd', type: 3 }) },
  { title: '流通率', tip: '流通率=（流通总量/最大供应量 ）*100%', value: circulation },
  {
    title: '流通占全球总市值',
    tip: '全球总市值占比=（该币种的流通市值/已收录到Marlitovex上的所有币种市值）*100%',
    value: coin => percentText(coin.marketcappercent),
  },
  { title: '上架交易所', value: coin => figureIn(coin.exchange_listcount?.toString(), '家') },
  {
    title: '持币地址数',
    tip: '指已记录在该币种的区块链浏览器上的非零地址数(持币地址里的币种数量不为0),同一用户可有多个持币地址',
    // A count of 0 is taken as not collected yet, the same as a missing one.
    value: ({ holders }) => holders ? grouped(holders) : '数据待采集',
  },
]
