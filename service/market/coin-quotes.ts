import { range } from 'es-toolkit'
import { coins, findCoin } from './coins'
import { coinChange, percent, priceAt, volumeAt } from './prices'
import { pushedBetween } from './pushed'
import { DAY, HOUR, midnight } from './time'
import type { Coin } from './coins'

/** What a quote remembers of the past; it stays the same for an hour. */
interface Past {
  utc8: number
  utc0: number
  high: number
  low: number
  days: number[]
}

function pastOf(coin: Coin, hour: number): Past {
  const day = range(12).map(back => priceAt(coin, hour - 2 * back * HOUR))
  return {
    utc8: priceAt(coin, midnight(hour, 8)),
    utc0: priceAt(coin, midnight(hour, 0)),
    high: Math.max(...day),
    low: Math.min(...day),
    days: range(6, 0, -1).map(back => priceAt(coin, hour - back * DAY)),
  }
}

const pasts = { hour: 0, of: new Map<Coin, Past>() }

function past(coin: Coin, time: number): Past {
  const hour = Math.floor(time / HOUR) * HOUR
  if (pasts.hour !== hour) Object.assign(pasts, { hour, of: new Map() })
  const known = pasts.of.get(coin) ?? pastOf(coin, hour)
  pasts.of.set(coin, known)
  return known
}

/** A coin with its figures at one moment, in US dollars and percent. */
export interface Quote extends Coin {
  /** 1 for the largest market value; unranked coins share 999999. */
  rank: number
  price: number
  change: number
  changeUtc8: number
  changeUtc0: number
  high: number
  low: number
  value: number
  volume: number
  turnover: number
  /** One price a day over the last seven days; the last one is the price now. */
  week: number[]
}

const UNRANKED = 999999

/** A coin as it stands at a time. Its rank is known in the whole list only. */
function quote(coin: Coin, time: number): Quote {
  const price = priceAt(coin, time)
  const { utc8, utc0, high, low, days } = past(coin, time)
  const open = priceAt(coin, time - DAY)
  const day = [open, utc8, utc0, price, ...pushedBetween(coin.code, time - DAY, time)]
  const value = Math.round(price * coin.supply)
  const volume = volumeAt(coin, time, price)
  return {
    ...coin,
    rank: UNRANKED,
    price,
    change: coinChange(coin, open, price),
    changeUtc8: coinChange(coin, utc8, price),
    changeUtc0: coinChange(coin, utc0, price),
    high: Math.max(high, ...day),
    low: Math.min(low, ...day),
    value,
    volume,
    turnover: percent(volume / value),
    week: [...days, price],
  }
}

/** Order of the big list: ranked coins by market value, then the recorded ones, then the unexamined. */
const standings = ['ranked', 'recorded', 'unrecorded']

let latest: { time: number, quotes: Quote[] } | undefined

/** All coins as they stand at a time, largest market value first. */
export function quotesAt(time: number): Quote[] {
  if (latest?.time === time) return latest.quotes
  const quotes = coins().filter(coin => coin.since <= time).map(coin => quote(coin, time))
    .sort((one, other) => standings.indexOf(one.standing) - standings.indexOf(other.standing) || other.value - one.value)
  quotes.forEach((quote, place) => {
    if (quote.standing === 'ranked') quote.rank = place + 1
  })
  latest = { time, quotes }
  return quotes
}

/** How many of some coins rose in 24 hours, and how many fell. */
export function moves(quotes: Quote[]): { risen: number, fallen: number } {
  return { risen: quotes.filter(quote => quote.change > 0).length, fallen: quotes.filter(quote => quote.change < 0).length }
}

export function quoteAt(code: string, time: number): Quote | undefined {
  return quotesAt(time).find(quote => quote.code === code)
}

/** A coin that will be traded later has a page already, and on it its first price. */
export function quoteBefore(code: string, time: number): Quote | undefined {
  const coin = findCoin(code)
  return coin && { ...quote(coin, time), volume: 0, turnover: 0 }
}

/** Coins that moved most over a time, upwards or downwards. */
export function movers(now: number, since: number, up: boolean): { quote: Quote, moved: number }[] {
  return quotesAt(now).map(quote => ({ quote, moved: coinChange(quote, priceAt(quote, since), quote.price) }))
    .filter(({ moved }) => up ? moved > 0 : moved < 0)
    .sort((one, other) => up ? other.moved - one.moved : one.moved - other.moved)
}
