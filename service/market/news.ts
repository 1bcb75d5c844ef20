import { coins } from './coins'
import { defiBasics, defiCourses } from './defi-texts'
import { gasAt } from './ether'
import { exchanges } from './exchanges'
import { nftBasics, nftCourses, nftFlashes } from './nft-texts'
import { between, chance, pick, seedOf } from './noise'
import { change, priceAt } from './prices'
import { MARKDOWN_AUTHOR } from './standing-articles'
import { suits, type Subject } from './story'
import { DAY, HOUR } from './time'
import { tutorials, walletNotices, walletQuestions } from './wallet-texts'
import { wallets } from './wallets'
import { articles, coinArticles, exchangeArticles, exchangeNotices, flashes, intelligence, notices, warnings, weeklies } from './news-texts'
import type { Coin } from './coins'
import type { Exchange } from './exchanges'
import type { Story } from './news-texts'
import type { Wallet } from './wallets'

/** A part of the news: how often (in seconds) it brings an item, and what about. */
interface Channel {
  every: number
  stories: readonly [Story, ...Story[]]
  /** The one coin that it tells of. */
  about?: Coin
  /** The one exchange that speaks in it. */
  by?: Exchange
  /** The one exchange that others write of. */
  at?: Exchange
  /** The one wallet that speaks in it. */
  wallet?: Wallet
}

const articleChannel = { every: 3 * HOUR, stories: articles }

/** The top news: the articles that everybody reads. */
export const HOT = 1
export const WEEKLY = 2
export const FLASH = 24
export const MICROBLOG = 26
export const EVENTS = 28
export const NOTICE = 35
export const EXCHANGE_NOTICE = 90
export const EXCHANGE_DYNAMICS = 91

const channels: Record<number, Channel> = {
  [HOT]: { every: HOUR, stories: articles },
  [WEEKLY]: { every: 7 * DAY, stories: weeklies },
  [FLASH]: { every: 170, stories: [...flashes, ...nftFlashes] },
  [MICROBLOG]: { every: HOUR / 2, stories: flashes },
  [NOTICE]: { every: 14 * HOUR, stories: notices },
  [EXCHANGE_DYNAMICS]: { every: 5 * HOUR, stories: [...exchangeNotices, ...flashes.filter(([title]) => title.startsWith('{exchange}'))] },
  41: { every: 9 * DAY, stories: warnings },
  [EXCHANGE_NOTICE]: { every: 2 * HOUR, stories: exchangeNotices },
  60: { every: 3 * DAY, stories: defiBasics },
  61: { every: 4 * DAY, stories: defiCourses },
  103: { every: 2 * DAY, stories: nftBasics },
  104: { every: 5 * DAY, stories: nftCourses },
  59: { every: 6 * DAY, stories: walletQuestions },
  23: articleChannel, 28: articleChannel, 30: articleChannel, 32: articleChannel, 33: articleChannel, 34: articleChannel,
  39: articleChannel, 47: articleChannel, 48: articleChannel, 49: articleChannel, 51: articleChannel, 52: articleChannel, 9999: articleChannel,
}

export const channelIds = Object.keys(channels).map(Number)

/** Each coin has two channels of its own, numbered from these on by its place among the coins. */
export const COIN_ARTICLES = 10_000
export const INTELLIGENCE = 20_000

export const coinChannel = (first: number, { code }: Coin) => first + coins().findIndex(coin => coin.code === code)

const EXCHANGES_OWN = 30_000
export const EXCHANGE_ARTICLES = 40_000

/** Each exchange has a channel for what it announces, and one for what is written about it. */
export const exchangeChannel = ({ code }: Exchange, first = EXCHANGES_OWN) => first + exchanges().findIndex(exchange => exchange.code === code)

/** Each wallet has two channels, numbered from these on by its id. */
export const WALLET_NOTICES = 50_000
export const TUTORIALS = 60_000

const walletWith = (id: number) => wallets().find(wallet => wallet.id === id)

function channelOf(id: number): Channel {
  if (id >= TUTORIALS) return { every: 12 * DAY, stories: tutorials, wallet: walletWith(id - TUTORIALS) }
  if (id >= WALLET_NOTICES) return { every: 5 * DAY, stories: walletNotices, wallet: walletWith(id - WALLET_NOTICES) }
  if (id >= EXCHANGE_ARTICLES) return { every: 11 * HOUR, stories: exchangeArticles, at: exchanges()[id - EXCHANGE_ARTICLES] }
  if (id >= EXCHANGES_OWN) return { every: 19 * HOUR, stories: exchangeNotices, by: exchanges()[id - EXCHANGES_OWN] }
  if (id >= INTELLIGENCE) return { every: 9 * HOUR, stories: intelligence, about: coins()[id - INTELLIGENCE] }
  if (id >= COIN_ARTICLES) return { every: 7 * HOUR, stories: coinArticles, about: coins()[id - COIN_ARTICLES] }
  return channels[id] ?? articleChannel
}

export interface NewsItem {
  id: number
  /** Seconds. */
  time: number
  title: string
  content: string
  author: string
  /** Items of the flash news that everybody should see. */
  isImportant: boolean
  /** How many found it good or bad for prices. */
  good: number
  bad: number
}

/** An item's id holds its channel and its place in it. */
const PLACES = 1e8

const authors = ['Marli研究院', '链上笔记', '行情观察员', '老矿工阿泽', '', '区块先生'] as const

/** The authors who have a page. */
export const writers: string[] = authors.filter(Boolean)

/** The account of an author; 0 for who has none. */
export const accountIdOf = (name: string) => name === MARKDOWN_AUTHOR.name ? MARKDOWN_AUTHOR.id : writers.includes(name) ? 5200 + writers.indexOf(name) : 0

/** A large number the Chinese way. */
function large(amount: number): string {
  if (amount >= 1e8) return `${(amount / 1e8).toFixed(1)}亿`
  return amount >= 1e4 ? `${Math.round(amount / 1e4)}万` : String(Math.ceil(amount))
}

const exchangeFor = (seed: number) => exchanges()[Math.floor(12 * chance(seed, 2))]

/** One of the large coins that a story can be told of. */
const coinFor = (seed: number, subject?: Subject) =>
  coins().filter(coin => coin.swing === 1 && suits(coin, subject))[Math.floor(40 * chance(seed, 1) ** 2)]

function fill(text: string, seed: number, time: number, coin?: Coin, exchange = exchangeFor(seed)): string {
  if (!coin || !exchange) return text
  const price = priceAt(coin, time)
  const moved = change(priceAt(coin, time - DAY), price)
  const sum = Math.round(between(1, 90, seed, 3)) * 1e6
  const values: Record<string, string> = {
    coin: coin.nameZh || coin.name, symbol: coin.symbol, exchange: exchange.nameZh || exchange.name,
    price: price.toLocaleString('en-US', { maximumSignificantDigits: 6 }),
    change: `${Math.abs(moved)}%`, moves: moved < 0 ? '下跌' : '上涨',
    amount: large(sum), coins: large(sum / price), gas: String(gasAt(time)),
    n: String(Math.round(between(3, 40, seed, 4))), tenths: String(Math.round(between(1, 9, seed, 4))),
  }
  return text.replace(/{(\w+)}/g, (_braces, name: string) => values[name] ?? '')
}

const timeOf = (place: number, every: number, channel: number) => Math.floor((place + 0.8 * chance(channel, place)) * every)

function itemAt(channel: number, place: number): NewsItem {
  const { every, stories, about, by, at = by, wallet } = channelOf(channel)
  const seed = seedOf(`${channel} ${place}`)
  const time = timeOf(place, every, channel)
  const told = about ? stories.filter(([, , subject]) => suits(about, subject)) : stories
  const [title, content, subject] = told[(place + (at ? channel : 0)) % told.length] ?? stories[0]
  const coin = about ?? coinFor(seed, subject)
  const sender = channel === EXCHANGE_NOTICE ? exchangeFor(seed) : by
  return {
    id: channel * PLACES + place, time,
    title: fill(title, seed, time, coin, at), content: fill(content, seed, time, coin, at),
    author: sender ? sender.nameZh || sender.name : wallet?.name ?? pick(authors, seed, 6),
    isImportant: chance(seed, 7) < 0.12,
    good: Math.floor(between(0, 260, seed, 8)), bad: Math.floor(between(0, 120, seed, 9)),
  }
}

/** Items of a channel that were out at a time and are older than it, newest first. */
export function newsBefore(channel: number, time: number, count: number): NewsItem[] {
  const { every } = channelOf(channel)
  const newest = Math.floor(time / every)
  const first = timeOf(newest, every, channel) < time ? newest : newest - 1
  return Array.from({ length: count }, (_, back) => itemAt(channel, first - back))
}

/** The item of an id, if it is out. */
export function findNews(id: number, now: number): NewsItem | undefined {
  const channel = Math.floor(id / PLACES)
  const { about, by, at, wallet } = channelOf(channel)
  const item = Number.isInteger(id) && (channel in channels || about || by || at || wallet) ? itemAt(channel, id % PLACES) : undefined
  return item && item.time <= now ? item : undefined
}

const MOST = 500

/** Items that came out after one time and until another, newest first. */
export function newsBetween(channel: number, after: number, until: number): NewsItem[] {
  const { every } = channelOf(channel)
  const count = Math.min(MOST, Math.ceil((until - after) / every) + 2)
  return newsBefore(channel, until + 1, count).filter(item => item.time > after)
}
