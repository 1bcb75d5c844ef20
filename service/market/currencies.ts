import { seedOf, wander } from './noise'
import { change, neat, priceAt } from './prices'
import { pushedBetween } from './pushed'
import { anchor, DAY } from './time'
import { findCoin } from './coins'

/** Units of each currency for one US dollar. */
export const perDollar = {
  cny: 7.23, usd: 1, jpy: 156.4, krw: 1368.5, hkd: 7.81, rub: 91.2, inr: 83.4, aud: 1.51, eur: 0.923,
  chf: 0.908, gbp: 0.788, twd: 32.3, cad: 1.367, idr: 16050, brl: 5.13, mxn: 16.7,
}

export const yuanPerDollar = perDollar.cny

/** What one tether costs in yuan between people. */
export const tetherInYuan = 7.24

/** The rates as the service sends them: one record for money, one for coins. */
export function ratesAt(time: number): Record<string, number>[] {
  const perCoin = (code: string) => {
    const coin = findCoin(code)
    return coin ? 1 / priceAt(coin, time) : 0
  }
  return [perDollar, { btc: perCoin('bitcoin'), eth: perCoin('ethereum') }]
}

interface Outside {
  code: string
  name: string
  price: number
  /** Against the last close, as an amount and in percent. */
  moved: number
  change: number
  open: number
  close: number
  high: number
  low: number
  amount: number
}

const outsideTable: Record<string, [name: string, price: number, amount: number]> = {
  INX: ['标普500', 5303.27, 2.31e9], IXIC: ['纳斯达克', 16685.97, 5.12e9], DJI: ['道琼斯', 40003.59, 3.4e8],
  XAU: ['现货黄金', 2341.5, 182000], BRENT: ['布伦特原油', 83.98, 291000], WTI: ['WTI原油', 80.06, 318000],
  SH000001: ['上证指数', 3154.03, 3.62e10], SH000300: ['沪深300', 3677.97, 1.41e10], HKHSI: ['恒生指数', 19553.61, 1.62e11], N225: ['日经225', 38787.38, 1.1e9],
}

export const outsideCodes = Object.keys(outsideTable)

/** Markets outside of the coins' world: share indices, gold and oil. */
export function outsideAt(code: string, time: number): Outside | undefined {
  const row = outsideTable[code]
  if (!row) return undefined
  const [name, base, amount] = row
  const seed = code === 'XAU' ? seedOf('gold') : seedOf(code)
  const at = (moment: number) => neat(base * Math.exp(0.25 * (wander(seed, moment) - wander(seed, anchor))))
  const day = Math.floor(time / DAY) * DAY
  const hours = Array.from({ length: Math.ceil((time - day) / 3600) }, (_, hour) => at(day + hour * 3600))
  const price = at(time)
  const prices = [price, ...hours, ...pushedBetween(code, day, time)]
  const close = at(time - DAY)
  return {
    code, name, price, close,
    amount: Math.round(amount * (0.2 + 0.8 * (time - day) / DAY)),
    open: at(day), high: Math.max(...prices), low: Math.min(...prices),
    moved: neat(price - close), change: change(close, price),
  }
}
