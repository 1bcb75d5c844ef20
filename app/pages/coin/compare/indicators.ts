// What is compared, section by section and row by row.
import { h, type VNodeChild } from 'vue'
import AppLink from '@/components/AppLink.vue'
import Convert from '@/components/cells/Convert.vue'
import Percent from '@/components/cells/Percent.vue'
import RingChart from '@/components/charts/RingChart.vue'
import type { Fact } from '@/components/facts/fact'
import HoverTip from '@/components/HoverTip.vue'
import { sectorPath } from '@/components/rankings/sectors'
import type { CompareIndicators } from '@/core/api/comparison'
import { rowsOf } from '@/core/api/envelope'
import { asSent, percentText, type Numeric } from '@/core/format'
import { stampText } from '@/core/time'
import { knownGain } from '../record'

export type Indicator = Fact<CompareIndicators> & { title: string }

/**
 * Ties a title to one field of the record. Field is inferred from the name, so show must accept
 * the very type of that field, and a formatter that doesn't fit fails the type check. A value that
 * needs several fields can't be told this way and is written out as an object, as the return on
 * investment is.
 */
const row = <Field extends keyof CompareIndicators>(title: string, field: Field, show: (value: CompareIndicators[Field]) => VNodeChild): Indicator =>
  ({ title, value: record => show(record[field]) })

/** Shows a figure that may be 0. */
const figure = (show: (value: number) => VNodeChild) => (value?: number) => value != null && show(value)
/** Shows a figure of which 0 says that it isn't known. */
const known = (show: (value: number) => VNodeChild) => figure(value => value !== 0 && show(value))

/**
 * Passes a text on as it came; a missing one stays undefined.
 */
const text = (value?: string) => value
/** A figure, or what is told in its place. */
const told = (value: Numeric) => Number(value) !== 0 && asSent(value)
/**
 * Neither a missing value nor 0 reaches Convert: both end as false.
 */
const dollars = known(num => h(Convert, { num, unit: 'usd', prefix: '$' }))
/**
 * Like dollars, but with inFull set. The barePrice rows go without the prefix because their titles
 * already have ($).
 */
const price = known(num => h(Convert, { num, unit: 'usd', prefix: '$', inFull: true }))
/** Under a title that tells the currency. */
const barePrice = (num: Numeric) => Number(num) ? h(Convert, { num, unit: 'usd', inFull: true }) : told(num)
// a supply without a limit comes as -1
const amount = known(num => num > 0 && h(Convert, { num, unit: 'usd' }))
/**
 * A change of exactly 0 counts as unknown here. The 24-hour amplitude is built on figure instead,
 * so its 0 is shown.
 */
const change = known(num => h(Percent, { num }))
const share = known(percentText)

/** One line, and the whole of it under the pointer. */
const line = (whole?: string, shown: VNodeChild = whole) => whole && h(HoverTip, { text: whole, class: 'dot' }, () => shown)

/**
 * Sectors without a name are dropped before either form is made, so the text under the pointer and
 * the links list the same ones. With none left the joined text is empty, and line returns it
 * without making a tip.
 */
function sectors(list: CompareIndicators['plate']) {
  const named = rowsOf(list).filter(({ concert_name }) => concert_name)
  return line(
    named.map(({ concert_name }) => concert_name).join(', '),
    named.map(({ concert_id, concert_name }) => h(AppLink, { to: sectorPath(concert_id) }, () => concert_name)),
  )
}

/**
 * A slice without a value counts as 0, so the chart gets a number for each. An empty list puts a
 * short notice into the same box in place of the chart.
 */
function allocation(list: CompareIndicators['coinallot']) {
  const slices = rowsOf(list).map(({ name, value }) => ({ name, value: value ?? 0 }))
  return h('div', { class: 'allocation' }, slices.length ? h(RingChart, { slices, title: '代币分配占比', tells: 'picked', legend: false }) : '暂无数据')
}

/**
 * Sections and rows stand in the order of these lists. Units differ by field: the 24-hour
 * amplitude comes as a fraction and is multiplied by 100, so 0.05 is shown as 5%, while the other
 * changes go to Percent as they are. Rows with told may hold words: Number('n/a') is NaN, not 0,
 * so the words pass, while 0 and '0' are left out. A maximum supply of -1 passes known but fails
 * the test in amount, so no figure is made of it.
 */
export const indicatorSections: readonly { title: string, rows: readonly Indicator[] }[] = [
  {
    title: '基本信息',
    rows: [
      row('所属板块', 'plate', sectors),
      row('应用场景', 'scene', line),
      row('流通市值', 'marketcap', dollars),
      row('流通市值占全球总市值', 'marketcap_rate', known(percentText)),
      row('首次发行时间', 'online_date', text),
      row('首次发行方式', 'issue_method', text),
      row('首日开盘价($)', 'issue_price', barePrice),
      row('众筹价格($)', 'crowd_price', barePrice),
      { title: '投资回报率', value: coin => figure(percentText)(knownGain(coin.ico_investment, coin.crowd_price, coin.issue_price)) },
      row('历史最高', 'highest', price),
      row('历史最低', 'minimum', price),
      row('最大供应量', 'max_supply', amount),
      row('当前供应量', 'current_supply', amount),
      row('流通量', 'circulation', amount),
      row('流通率', 'supply_rate', change),
      row('上架交易所', 'exchange_platnum', asSent),
      row('所属公链', 'publicchain', text),
    ],
  },
  {
    title: '行情变动',
    rows: [
      row('24H波幅', 'amplitude_day', figure(fraction => h(Percent, { num: fraction * 100 }))),
      row('24H成交量', 'volume_day', amount),
      row('24H成交额', 'turnover_day', dollars),
      row('24H涨幅', 'up_day', change),
      row('7天涨幅', 'change_week', change),
      row('30天涨幅', 'change_month', change),
      row('3月涨幅', 'change_threemonth', change),
      row('近1年涨幅', 'change_year', change),
      row('今年来涨幅', 'change_thisyear', change),
    ],
  },
  {
    title: '持币信息',
    rows: [
      row('持币地址数', 'holders', told),
      row('前10持币占比', 'holders_10', share),
      row('前20持币占比', 'holders_20', share),
      row('前50持币占比', 'holders_50', share),
      row('前100持币占比', 'holders_100', share),
    ],
  },
  { title: '代币分配', rows: [row('分配占比', 'coinallot', allocation)] },
  {
    title: '挖矿信息',
    rows: [
      row('创世区块时间', 'genesis_block', known(stampText)),
      row('挖矿状态', 'mining_status', text),
      row('区块奖励', 'block_award', told),
      row('出块速度', 'block_speed', text),
      row('年产币数', 'yearcoin', told),
      row('年通胀率', 'yearinflation', change),
      row('激励机制', 'excitation_mechanism', text),
      row('核心算法', 'core_algorithm', text),
      row('减半时间', 'half_time', text),
      row('减半后奖励', 'having_reward', told),
    ],
  },
]
