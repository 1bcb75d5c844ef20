import type { WatchEntry } from '@/components/follow/entry'
import type { MarketPairRow, OptionFigures } from '@/core/api/markets'
import { now } from '@/core/clock'
import { fromNow } from '@/core/time'

/** The kinds of market, by the numbers that addresses give them. */
export const SPOT = 0
export const FUTURES = 1
export const OPTIONS = 2
export const ETF = 3
export type MarketKind = typeof SPOT | typeof FUTURES | typeof OPTIONS | typeof ETF

/** The kinds of market that the record of a coin or an exchange tells of. */
export function marketKinds(record?: Partial<Record<'supportfutures' | 'supportoptions' | 'supportetf', unknown>>, hasSpot = true): MarketKind[] {
  const has = [hasSpot, record?.supportfutures, record?.supportoptions, record?.supportetf]
  return ([SPOT, FUTURES, OPTIONS, ETF] as const).filter(kind => has[kind])
}

/** A spot pair, a contract or a fund in a market list. Amounts are in US dollars, changes and shares in per cent. */
export interface Pair {
  id: string
  /** The coin that is traded. */
  code?: string
  /** Its number in the whole list. */
  place?: number
  /** What tells it from the others of its list: in a coin's list the exchange, in an exchange's list the coin. */
  label: { to: string, logo: string, name: string, note: string }
  /** What it is priced in, in lower case, and its price in that. */
  quote?: string
  ownPrice?: number
  price?: number
  change?: number
  /** The day's trading: in coins or contracts, and as an amount. */
  quantity?: number
  turnover?: number
  openInterest?: number
  share?: number
  /** Of its exchange, from 0 to 10. */
  grade?: number
  /** When its figures were made and when an option is exercised, as they are shown: written anew as time goes by. */
  updated?: () => string
  exercised?: () => string
  mark?: 'futures' | 'mining'
  /** Its turnover is left out of the totals. */
  isExcluded?: boolean
  hasKline?: boolean
  /** It stands first because that was paid for. */
  promotion?: { url?: string, adId?: number }
  /** It is one of the three that lead the list below a promoted market. */
  leads?: boolean
  /** How the watch-list knows it, and whether it stood in a group when the list was made. */
  entry?: WatchEntry
  isFollowed?: boolean
}

export const klinePath = ({ id, hasKline }: Pick<Pair, 'id' | 'hasKline'>) => hasKline ? `/kline/${encodeURIComponent(id)}` : undefined

/** BTC/USDT */
export const pairName = (base?: string, quote?: string) => [base, quote].filter(Boolean).join('/').toUpperCase()

const marks: Readonly<Record<string, Pair['mark']>> = { '-1': 'futures', '1': 'mining' }

const MINUTE = 60_000
const DAY = 1440 * MINUTE
const lengths: Readonly<Record<string, number>> = { 刚刚: 0, 秒: 1000, 分: MINUTE, 小时: 60 * MINUTE, 天: DAY, 昨天: DAY }

/** An age that has just come as a text, such as 刚刚, 几秒前 or 3 分钟前, and goes on from there. Any other text stays as it came. */
export function ageingText(text: string): () => string {
  const came = Date.now()
  const [, count = 1, unit = ''] = /^(?:(\d+) ?|几)?(刚刚|秒|分|小时|昨?天)(?:钟?前)?$/.exec(text) ?? []
  const age = Number(count) * (lengths[unit] ?? NaN)
  return () => Number.isNaN(age) || now() - came < MINUTE ? text : fromNow(came - age)
}

/** What a spot pair is, in whichever list it stands. */
export const spotPair = (row: MarketPairRow, coincode: string, exchangecode: string) => ({
  code: coincode, quote: row.pair2?.toLowerCase(), ownPrice: row.price, price: row.price_usd,
  quantity: row.vol, turnover: row.volume, share: row.accounting, updated: ageingText(row.update_time),
  mark: marks[String(row.type)], isExcluded: row.exclude, isFollowed: row.is_focus,
  entry: { code: `${exchangecode}_${row.symbol_pair}`, endpoint: 'addCustom', names: { coincode, coinpair: row.symbol_pair, exchangecode } },
} satisfies Partial<Pair>)

export const ageText = (seconds: number | undefined, write: (time: number) => string) => seconds ? () => write(seconds * 1000) : undefined

/** The same for an option. */
export const optionPair = (row: OptionFigures) => ({
  quantity: row.turnover, turnover: row.volume, openInterest: row.open_interest, share: row.open_interest_ratio,
  exercised: ageText(row.exercisetime, fromNow), updated: ageText(row.refreshtime, fromNow),
} satisfies Partial<Pair>)

export const fundEntry = (id: string): WatchEntry => ({ code: id, endpoint: 'addCustomNew', names: { code: id.toLowerCase() } })
