import { sumBy, uniqBy } from 'es-toolkit'
import { FOUNDED, heldAt, perShare, sharePrices, trustCoins, trustDays } from '../market/fund'
import { between, seedOf } from '../market/noise'
import { neat, priceAt } from '../market/prices'
import { dateText, DAY, lastDays, midnight } from '../market/time'
import { Refusal } from '../params'
import type { CostRow, ShareMarket } from '../../app/core/api/fund'
import type { Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'

function trustOf(name: string, by: 'symbol' | 'code'): Coin {
  const coin = trustCoins().find(coin => coin[by] === name)
  if (!coin) throw new Refusal(404, '信托不存在')
  return coin
}

const heldValue = (coin: Coin, time: number) => Math.round(heldAt(coin, time) * priceAt(coin, time))

function position(coin: Coin, now: number) {
  const { grayscale, market } = sharePrices(coin, now)
  const added = (days: number) => neat(heldAt(coin, now) - heldAt(coin, now - days * DAY))
  // the shares of the smaller trusts aren't traded
  const isTraded = ['BTC', 'ETH', 'ETC', 'BCH', 'LTC', 'ZEC', 'ZEN', 'XLM'].includes(coin.symbol)
  return {
    coinsymbol: coin.symbol, coincode: coin.code, grayname: coin.symbol === 'LPT' ? '' : `${coin.name} Trust`,
    contractamount: heldAt(coin, now), contractvalue: heldValue(coin, now), lastvalue_30day: heldValue(coin, now - 30 * DAY), lastcost: trustDays(coin, now)[0]?.cost,
    price: grayscale, secprice: isTraded ? market : undefined, rate: isTraded ? market / grayscale - 1 : undefined,
    change_24h: added(1), change_week: added(7), change_30day: added(30),
  }
}

function priceFigures(coin: Coin, now: number, market: ShareMarket) {
  const price = sharePrices(coin, now)[market]
  const since = (time: number) => price / sharePrices(coin, time)[market] - 1
  const changes = {
    '': now - DAY, '_pre': now - DAY, '_month': now - 30 * DAY, '_3month': now - 91 * DAY, '_year': now - 365 * DAY,
    '_toyear': Date.parse(`${dateText(now).slice(0, 4)}-01-01T00:00+08:00`) / 1000, '_total': FOUNDED,
  }
  return { [`${market}_price`]: price, ...Object.fromEntries(Object.entries(changes).map(([span, time]) => [`${market}_price_change_percent${span}`, since(time)])) }
}

function monthsBegin(time: number, months: number) {
  const day = new Date(dateText(time))
  return midnight(Date.UTC(day.getUTCFullYear(), day.getUTCMonth() - day.getUTCMonth() % months) / 1000, 8)
}

/** When the day, week, month or quarter of a midnight began. */
const periodStarts = {
  1: (time: number) => time,
  2: (time: number) => time - (new Date(dateText(time)).getUTCDay() + 6) % 7 * DAY,
  3: (time: number) => monthsBegin(time, 1),
  4: (time: number) => monthsBegin(time, 3),
}

const shareholders = ['Northgate Capital', 'Harbor Lane Advisors', '远山资产管理', 'Bluepine Internet ETF', 'Kestrel Wealth', 'Oakmere Partners', '青禾家族办公室', 'Tidewater Macro Fund', 'Alder & Finch', 'Summit Row Trust']

export const fund: Endpoints = {
  grayposition: (_, { now }) => {
    const totalAt = (time: number) => sumBy(trustCoins(), coin => heldValue(coin, time))
    return { list: trustCoins().map(coin => position(coin, now)), total: totalAt(now), rate: (totalAt(now) / totalAt(now - DAY) - 1) * 100 }
  },
  gBtcInfo: (params, { now }) => {
    const coin = trustOf(params.required('coincode'), 'code')
    return {
      tickertime: now, established_time: FOUNDED, annual_fee: 0.02, per_share: perShare(coin), aum: heldValue(coin, now),
      shares_outstanding: Math.round(heldAt(coin, now) / perShare(coin)), ...priceFigures(coin, now, 'market'), ...priceFigures(coin, now, 'grayscale'),
    }
  },
  gBtcTrend: (params, { now }) => {
    const coin = trustOf(params.required('coincode'), 'code')
    return lastDays(730, now, coin.since).map((time) => {
      const { market, grayscale } = sharePrices(coin, time)
      return [time, market, grayscale] as const
    })
  },
  index_openinterest: (params, { now }) => ({
    index: trustDays(trustOf(params.required('symbol'), 'symbol'), now)
      .map(({ time, price, held, added }) => [time, price, held, Math.round(held * price), added, Math.round(added * price)] as const),
  }),
  grayScaletotalData: (params, { now }) => {
    const startOf = periodStarts[params.choice('type', [1, 2, 3, 4] as const)]
    const length = params.count('length')
    const days = trustDays(trustOf(params.required('symbol'), 'symbol'), now)
      .map(({ time, price, held, cost }): CostRow => [time, held, Math.round(held * price), cost, neat(cost / held)])
    const periods = uniqBy(days.map(([time, ...figures]): CostRow => [startOf(time), ...figures]), ([time]) => time)
    return { interestday: days.slice(0, length), interest: periods.slice(0, length) }
  },
  Index_Orgnization: (_, { now }) => ({
    time: midnight(now, 8),
    list: shareholders.map((name, place) => {
      const orgdate = midnight(now, 8) - (1 + place * 9) * DAY
      const price = sharePrices(trustOf('BTC', 'symbol'), orgdate).market
      const amount = Math.round(10 ** between(4, 7.3, seedOf(name), 1))
      const isnew = place % 4 === 1
      const amountchange = isnew ? amount : place === 6 ? 0 : Math.round(amount * between(-0.3, 0.4, seedOf(name), 2))
      return { orgdate, name, isnew, amount, value: neat(amount * price), amountchange, valuechange: neat(amountchange * price) }
    }),
  }),
}
