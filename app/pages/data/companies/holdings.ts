// What is unknown is NaN here, so that whatever follows from it reads "--" too.
import { sumBy } from 'es-toolkit'
import { h } from 'vue'
import { amountFigure, directionColour } from '@/components/cells/figures'
import SvgIcon from '@/components/SvgIcon.vue'
import { rowLink } from '@/components/table/cells'
import type { Column } from '@/components/table/column'
import { rowsOf } from '@/core/api/envelope'
import type { CompanyHoldings, HoldingCompany } from '@/core/api/large-holdings'
import { $formatPrice, format, fractionText, grouped } from '@/core/format'

/**
 * Adds to a company what follows from its holdings and the current price. Without last week's
 * amount the change is NaN, not the whole holding.
 */
function companyOf(row: HoldingCompany, price: number) {
  const { amount, amount_7d = NaN } = row
  // A cost of 0 counts as unknown; taken as a number it would make the whole value a profit.
  const cost = row.cost || NaN
  const value = amount * price
  return { ...row, change: amount - amount_7d, averageCost: Math.floor(cost / amount), value, profit: value - cost }
}

type Company = ReturnType<typeof companyOf>

/**
 * Works out the companies first and then sums them, so one company with an unknown change makes
 * the total change unknown too. No companies at all give sums of 0.
 */
export function readHoldings({ corplist, last_usd, marketcap_usd, updatetime }: CompanyHoldings) {
  const price = last_usd || NaN
  const companies = rowsOf(corplist).map(row => companyOf(row, price))
  const amount = sumBy(companies, company => company.amount)
  const change = sumBy(companies, company => company.change)
  // The change in value is the change in coins at today's price: 50 BTC at 20,000 are a million,
  // whatever the price did in that week. Last week's share is summed from the companies' own
  // shares, as the market cap here is today's. An unknown market cap gives NaN, where a division
  // by 0 would give Infinity.
  const totals = {
    count: companies.length, amount, change, value: amount * price, valueChange: change * price,
    share: amount * price / (marketcap_usd || NaN), shareBefore: sumBy(companies, company => company.marketcapproportion_7d),
  }
  // Seconds become ms; a missing time stays missing.
  return { companies, totals, time: updatetime && updatetime * 1000 }
}

export type Totals = ReturnType<typeof readHoldings>['totals']

/**
 * Zero, NaN and undefined are all falsy and get no colour.
 */
const colourOf = (change?: number) => change ? directionColour(change) : undefined
/**
 * Above 1 a figure is grouped, as 4,000 is; small and unknown ones are left to `format`.
 */
const inFull = (figure: number) => figure > 1 && Number.isFinite(figure) ? grouped(figure) : format(figure)
/**
 * A fall brings its own minus, which therefore stands after the dollar sign: "$-100万".
 */
const plus = (change: number) => change > 0 ? '+' : ''

interface TotalCard {
  title: string
  /** Missing where it isn't known. */
  figure?: string
  line?: { title: string, text: string, colour?: string }
}

/**
 * Called without totals it gives the same cards with nothing known. A count of 0 is still shown,
 * as it is compared with undefined, whereas amount, value and share count 0 as unknown.
 */
export const totalCards = ({ count, amount, change, value, valueChange, share, shareBefore }: Partial<Totals> = {}): TotalCard[] => [
  { title: 'BTC持仓公司', figure: count === undefined ? undefined : `${count} 家` },
  {
    title: '公司总持仓', figure: amount ? `${inFull(amount)} BTC` : undefined,
    line: { title: '近7日变化:', text: change ? `${plus(change)}${format(change)} BTC` : '--', colour: colourOf(change) },
  },
  {
    title: '持仓总价值', figure: value ? `$${format(value)}` : undefined,
    line: { title: '近7日变化:', text: valueChange ? `${plus(valueChange)}$${format(valueChange)}` : '--', colour: colourOf(valueChange) },
  },
  { title: '持仓占BTC总市值', figure: share ? fractionText(share) : undefined, line: { title: '7日前占比:', text: fractionText(shareBefore) } },
]

/** A missing figure is as pale as in the columns beside it. */
const figureCell = (text: string, change?: number) => text === '--' ? amountFigure(text) : h('span', { class: colourOf(change) }, text)

/**
 * Without a link there is neither an icon nor a label for screen readers.
 */
const proof = (link?: string) => rowLink(link ?? '', { 'class': 'proof', 'aria-label': link ? '持仓来源' : undefined }, [link && h(SvgIcon, { iconClass: 'ic_url' })])

/**
 * Costs and values come from `companyOf`, so NaN must be expected in these cells.
 */
export const columns: Column<Company>[] = [
  { title: '公司名称', width: 200, kind: 'own', value: ({ name }) => h('span', { title: name }, name || '--') },
  { title: '交易代码', width: 100, kind: 'text', value: row => row.code },
  { title: '国家/地区', width: 90, kind: 'text', value: row => row.country },
  {
    title: '持仓BTC数量', tip: '友情提示：此列表里的部分链接国内网络可能无法正常访问。', width: 140, align: 'right', kind: 'own',
    value: ({ amount, link }) => [$formatPrice(amount) || '--', proof(link)],
  },
  { title: '近7日持仓变化', width: 125, align: 'right', kind: 'own', value: ({ change }) => figureCell($formatPrice(change) || '--', change) },
  { title: '总持仓成本($)', width: 120, align: 'right', kind: 'amount', value: row => row.cost },
  { title: '平均成本($)', tip: '平均成本=总持仓成本/持仓BTC数量', width: 120, align: 'right', kind: 'own', value: row => figureCell(inFull(row.averageCost)) },
  { title: '持仓价值($)', tip: '按当前BTC的价格，计算出该机构当前持有BTC的总价值', width: 120, align: 'right', kind: 'amount', value: row => row.value },
  {
    title: '当前盈亏($)', tip: '当前盈亏=持仓价值-总持仓成本', width: 120, align: 'right', kind: 'own',
    // The profit is passed twice, as text and for the colour of its sign; the average cost passes
    // no second value and stays uncoloured.
    value: ({ profit }) => figureCell(format(profit), profit),
  },
  { title: '占BTC总市值', width: 105, align: 'right', kind: 'text', value: ({ marketcapproportion: share }) => share === undefined ? '' : `${(100 * share).toFixed(5)}%` },
]
