/*
 * Builds the facts of the price summary, with amounts in yuan whatever currency the reader has
 * chosen. Most come from a field of PriceSummary in dollars. The 7, 30 and 90-day extremes are
 * first compared with the coin's own high or low of the day, and the all-time ones come from the
 * coin's record. The fall from the record is counted from the live price, and falls back to the
 * rate that was sent when either price is missing.
 */
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import Percent from '@/components/cells/Percent.vue'
import type { Fact } from '@/components/facts/fact'
import { indexText, type Money } from '@/core/amount'
import type { PriceSummary } from '@/core/api/coin-history'
import type { Numeric } from '@/core/format'
import type { UnitList } from '@/core/units'
import { extremeOf, type LivePrice } from '../live-price'
import type { CoinRecord } from '../record'

/**
 * The fields of the reply lie beside coin, live and units, so a fact can read them by name.
 */
type Summary = PriceSummary & { coin: CoinRecord, live: LivePrice, units: UnitList }

/**
 * The unit is set after the spread, so money that comes in another currency is told in yuan too.
 */
const told = (money: Money, units: UnitList) => indexText({ ...money, unit: 'cny', type: 3 }, units)

/** An amount of US dollars, told in yuan. */
export const inYuan = (num: Numeric, units: UnitList) => told({ num }, units)

/**
 * The field is taken as dollars, since its number is passed on without a currency.
 */
const amount = (title: string, field: keyof PriceSummary): Fact<Summary> => ({ title, value: summary => inYuan(summary[field], summary.units) })

/** A price of some days up to now: the last 24 hours are among them. */
const extreme = (side: 'highest' | 'lowest', day: 'high' | 'low') => (title: string, field: keyof PriceSummary): Fact<Summary> => ({
  title, value: ({ coin, units, [field]: num }) => told(extremeOf(side, { num }, coin[day], units), units),
})
/**
 * At 8 yuan to the dollar, a week's high of 50 dollars and a day's high of 480 yuan give ¥480, as
 * the latter is 60 dollars.
 */
const highest = extreme('highest', 'high')
const lowest = extreme('lowest', 'low')

/** The coin's own one: that follows the live price. */
const record = (title: string, field: 'his_highest_usd' | 'his_lowest_usd', day: 'his_highprice_time' | 'his_lowprice_time'): Fact<Summary> => ({
  title, value: ({ coin, units }) => [inYuan(coin[field], units), coin[day] && h('small', `(${coin[day]})`)],
})

/**
 * Only a missing number gives the dashes; 0 goes to Percent like any other.
 */
const percent = (num?: number) => num == null ? '--' : h(Percent, { num })

/** From the record beside it to the price as it stands. */
const fall = ({ coin: { his_highest_usd: highest }, live: { price }, fallrate_ath }: Summary) =>
  price && highest ? (price / highest - 1) * 100 : fallrate_ath

/**
 * The sign is written in front of the currency, so the size is made from the absolute value: -2
 * dollars at 8 yuan read (-¥16). A change of 0 has its text written out here, gets a plus and no
 * colour. A missing change, or a size that reads as dashes, adds nothing after the percentage.
 */
function changeAmount({ change, units }: Summary) {
  const size = change === 0 ? '¥0' : inYuan(Math.abs(Number(change)), units)
  return change != null && size !== '--' && h('span', { class: change ? directionColour(change) : '' }, ` (${change < 0 ? '-' : '+'}${size})`)
}

/** Four in a row. */
export const summaryFacts: readonly Fact<Summary>[] = [
  amount('昨天开盘价', 'openprice'), amount('昨天收盘价', 'closedprice'), amount('昨天成交额', 'vol'),
  { title: '昨天涨跌幅', value: summary => [percent(summary.changerate), changeAmount(summary)] },

  amount('昨天最高', 'high'), amount('昨天最低', 'low'), highest('7D最高', 'high_week'), lowest('7D最低', 'low_week'),

  highest('30D最高', 'high_month'), lowest('30D最低', 'low_month'), highest('90D最高', 'high_3month'), lowest('90D最低', 'low_3month'),

  record('历史最高', 'his_highest_usd', 'his_highprice_time'), record('历史最低', 'his_lowest_usd', 'his_lowprice_time'),
  { title: 'ATH跌幅', value: summary => percent(fall(summary)) },
]
