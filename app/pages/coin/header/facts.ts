/*
 * Builds the list of facts beside a coin's price. Each value is a function of one Shown, which
 * brings the coin together with the currency and the rates to show it in. Money goes through price
 * or amount and follows the chosen currency; the swing and the gain are percentages and have
 * functions of their own. The title of the first price, the tip on the gain and the gain itself
 * all turn on whether icoprice_usd is set, so they have to change together.
 */
import { h } from 'vue'
import { amountFigure, changeFigure, directionColour } from '@/components/cells/figures'
import type { Fact } from '@/components/facts/fact'
import { amountText, converted, indexText, type Money } from '@/core/amount'
import { changeText } from '@/core/change'
import { asSent, format, formatPercent } from '@/core/format'
import type { UnitCode, UnitList } from '@/core/units'
import type { LivePrice } from '../live-price'
import { knownGain, type CoinRecord } from '../record'

/** A coin, and the currency that it is shown in. */
interface Shown {
  coin: CoinRecord
  live: LivePrice
  /**
   * The currency that price and amount write in.
   */
  unit: UnitCode
  /**
   * Needed for each conversion, also by swing, which doesn't look at the chosen unit.
   */
  units: UnitList
}

/**
 * Takes the writer first, then the choice of money, then what is shown. The unit comes after the
 * spread, so it wins over one that the picked money might bring.
 */
const written = (write: typeof indexText) => (pick: (shown: Shown) => Money) =>
  (shown: Shown) => amountFigure(write({ ...pick(shown), unit: shown.unit, type: 3 }, shown.units))
const price = written(indexText)
const amount = written(amountText)

/**
 * High and low are brought into one currency first, since each may come in its own. A high of 110
 * and a low of 100 give 10 / 100 * 100 = 10. If either is 0 or missing there is no figure, which
 * also keeps the division from a low of 0.
 */
function swing({ coin, units }: Shown) {
  const [high, low] = [coin.high, coin.low].map(money => converted(money, 'cny', units))
  return high && low ? changeFigure(changeText((high - low) / low * 100)) : undefined
}

/**
 * Picks the percentage that belongs to the price named by firstPrice. Only null or undefined
 * leaves the fact empty; a gain of 0 is still written.
 */
function gain({ coin }: Shown) {
  const percent = knownGain(coin.icoprice_usd ? coin.change_percent_ico : coin.openprice_percent, coin.icoprice_usd, coin.openprice)
  return percent == null ? undefined : h('span', { class: directionColour(percent) }, formatPercent(percent))
}

/** The price that gains are counted from. */
const firstPrice = ({ coin }: Shown) => coin.icoprice_usd ? '众筹价格' : '首日开盘价'

/** The service sends 0 for what it doesn't know. */
const known = (figure?: number) => figure ? asSent(figure) : undefined

/** The figures beside the price, two to a row. */
export const headerFacts: Fact<Shown>[] = [
  { title: '24H最高', value: price(({ coin }) => coin.high) },
  { title: '24H量', value: ({ coin }) => format(coin.amount_day) },
  { title: '24H最低', value: price(({ coin }) => coin.low) },
  { title: '24H额', value: amount(({ coin }) => coin.vol) },
  { title: '24H波幅', tip: '（24H最高-24H最低）/24H最低*100【5分钟更新一次】', value: swing },
  { title: '量比', tip: '近1日平均每分钟现货成交量 / 近7日平均每分钟现货成交量', value: ({ coin }) => known(coin.ratio) },
  { title: '总市值', tip: '使用当前供应量*币种价格', value: amount(({ coin }) => ({ num: coin.marketcap_total_usd })) },
  {
    title: 'BTC相关性', value: ({ coin }) => known(coin.btccorrelation),
    tip: '使用近七日的币种收盘价格，计算与BTC的相关性，越接近1正相关度越强，越接近-1负相关度越强，0表示没有相关度',
  },
  { title: '历史最高', tip: '该币种收录到Marlitovex以来的历史最高价', value: price(({ coin }) => ({ num: coin.his_highest_usd })) },
  { title: firstPrice, value: price(({ coin }) => ({ num: coin.icoprice_usd || coin.openprice })) },
  { title: '历史最低', tip: '该币种收录到Marlitovex以来的历史最低价', value: price(({ coin }) => ({ num: coin.his_lowest_usd })) },
  { title: '投资回报', tip: shown => `投资回报率=（当前币价-${firstPrice(shown)}）/${firstPrice(shown)}*100%`, value: gain },
]
