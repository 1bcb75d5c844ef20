/** One currency: its symbol, how many of it one US dollar is worth, its label. */
type UnitEntry = readonly [symbol: string, rate: number, label: string]

/** Every currency that an amount can be shown in, in the order of the menus. A rate is 0 until the service has sent it. */
export const initialUnits = {
  cny: ['¥', 0, '人民币'],
  usd: ['$', 1, '美元'],
  btc: ['฿', 0, '比特币'],
  eth: ['Eth', 0, '以太坊'],
  jpy: ['円', 0, '日元'],
  krw: ['₩', 0, '韩币'],
  hkd: ['HK$', 0, '港币'],
  rub: ['₽', 0, '卢布'],
  inr: ['₹', 0, '卢比'],
  aud: ['A$', 0, '澳元'],
  eur: ['€', 0, '欧元'],
  chf: ['₣', 0, '法郎'],
  gbp: ['£', 0, '英镑'],
  twd: ['NT$', 0, '新台币'],
  cad: ['C$', 0, '加元'],
  idr: ['Rp', 0, '印尼盾'],
  brl: ['R$', 0, '巴西雷亚尔'],
  mxn: ['Mex$', 0, '墨西哥比索'],
  // an exchange's own quote currency: never converted
  local: ['', 1, '平台价格'],
} satisfies Record<string, UnitEntry>

export type UnitCode = keyof typeof initialUnits
export type UnitList = Readonly<Record<UnitCode, UnitEntry>>

/** What dollars are shown in under a choice: an exchange's own prices are no currency of theirs. */
export const currencyOf = (choice: UnitCode): UnitCode => choice === 'local' ? 'usd' : choice

/** Coins that are currencies too. */
const coinUnits = new Map<unknown, UnitCode>([['bitcoin', 'btc'], ['ethereum', 'eth']])

/** What tells of a coin, with its price in US dollars. */
export interface OfCoin {
  code?: unknown
  price?: unknown
}

export const isCurrency = ({ code }: OfCoin) => coinUnits.has(code)

/** The units in which a coin's own amounts are told: one of a currency is one, though its rate is some minutes older than its price. */
export function unitsFor({ code, price }: OfCoin, units: UnitList): UnitList {
  const unit = coinUnits.get(code)
  return unit && Number(price) > 0 ? { ...units, [unit]: [units[unit][0], 1 / Number(price), units[unit][2]] } : units
}

/** What the service sends: records (or a table of them) that may each carry rates under currency codes. */
export type RateRecords = Readonly<Record<string, object | null>> | readonly (object | null)[]

export function isUnitCode(code: unknown): code is UnitCode {
  return typeof code === 'string' && Object.hasOwn(initialUnits, code)
}

/** The units with the rates that the records bring: of several the last one holds, an empty one counts for nothing. */
export function withRates(units: UnitList, records: RateRecords): UnitList {
  const next: Record<UnitCode, UnitEntry> = { ...units }
  for (const record of Object.values(records)) {
    for (const [code, value] of Object.entries(record ?? {})) {
      const rate = Number(value)
      if (isUnitCode(code) && rate > 0 && Number.isFinite(rate)) next[code] = [next[code][0], rate, next[code][2]]
    }
  }
  return next
}
