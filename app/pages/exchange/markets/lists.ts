/*
 * Loads an exchange's spot, futures, options and fund markets, each with its own request and its
 * own page. askingFor ties each request to the kinds that are wanted, and the replies are turned
 * into rows for the tables. The endpoints differ in their parameters and replies, which is settled
 * here, so callers see `rows` and `pages` for every kind.
 */
import { toValue, type MaybeRefOrGetter, type Ref } from 'vue'
import type { ExchangeRecord } from '@/components/exchanges/record'
import { ETF, FUTURES, marketKinds, OPTIONS, SPOT, type MarketKind } from '@/components/pairs/pair'
import { askingFor, lastingQuotes } from '@/components/pairs/wanted'
import { rowsOf } from '@/core/api/envelope'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useAccount } from '@/store'
import { contractGroup, exchangeFundPair, exchangeOptionPair, exchangeSpotPair } from './pairs'

export const kindsOf = (exchange: ExchangeRecord) => marketKinds(exchange, exchange.labels.includes('spot'))

/** The list that shows first. Funds never do; an exchange without any other shows its empty spot list. */
export const firstKindOf = (exchange: ExchangeRecord): MarketKind => kindsOf(exchange).find(kind => kind !== ETF) ?? SPOT

export type Pages = Record<MarketKind, number>
/**
 * An array can serve as the record because the kinds are its indexes. Each call makes a new one,
 * so two users of it never turn each other's pages.
 */
export const firstPages = (): Pages => [1, 1, 1, 1]

interface Asked {
  code: string
  /** The page of each list. */
  pages: MaybeRefOrGetter<Pages>
  /** Rows on a page; of futures, groups. */
  size: number
  /**
   * Narrows the spot list alone, where it is sent as pair2.
   */
  quote: Ref<string>
  /** The lists to load. */
  wanted: MaybeRefOrGetter<readonly MarketKind[]>
}

/** A page of each of an exchange's four lists, by kind. Those with stars are asked again when another user comes. */
export function useMarketLists({ code, pages, size, quote, wanted }: Asked) {
  const account = useAccount()
  const whileWanted = askingFor(wanted)
  // Reads the pages at each call and not once at setup, so a ref or getter gives the page of the
  // moment.
  const page = (kind: MarketKind) => toValue(pages)[kind]
  // Numbers run on across the pages: with 20 rows a page, the first row of page 3 is (3 - 1) * 20
  // + 0 + 1 = 41.
  const place = (kind: MarketKind, at: number) => (page(kind) - 1) * size + at + 1

  // The page size is called pagesize here, pageSize for futures and per_page for the other two, so
  // the parameters cannot be shared.
  const askSpot = (call: Call) =>
    call('exchangePairMarket', { page: page(SPOT), code, pagesize: size, token: account.token, pair2: quote.value, tickertype: SPOT })
  // No token goes along with futures or options, unlike with spot and funds.
  const askFutures = (call: Call) => call('exchangeFuturesMarket', { exchangecode: code, page: page(FUTURES), pageSize: size })
  const askOptions = (call: Call) => call('exchangeOptionsMarket', { exchangecode: code, page: page(OPTIONS), per_page: size })
  const askFunds = (call: Call) =>
    call('exchangeEtflist', { page: page(ETF), per_page: size }, { ...account.authorized, tail: [4, 'exchange', code, 'page'] })

  const spot = useReply(whileWanted(SPOT, askSpot), {
    read: data => ({
      rows: rowsOf(data.markets).map((row, at) => exchangeSpotPair(row, code, place(SPOT, at))), pages: data.total_pages, quotes: rowsOf(data.pairs),
    }),
  })
  const futures = useReply(whileWanted(FUTURES, askFutures), {
    read: data => ({ rows: rowsOf(data.list).map(contractGroup), pages: data.total_pages }),
  })
  const options = useReply(whileWanted(OPTIONS, askOptions), {
    read: data => ({ rows: rowsOf(data.list).map(exchangeOptionPair), pages: data.total_pages }),
  })
  // Rows without a `market` field are dropped before the map, so the places of those left have no
  // gaps.
  const funds = useReply(whileWanted(ETF, askFunds), {
    read: data => ({
      rows: rowsOf(data.list).filter(row => 'market' in row).map((row, at) => exchangeFundPair(row, code, place(ETF, at))), pages: data.total_pages,
    }),
  })

  // The order of the tuple has to match the kinds, as in firstPages. The quotes come with the spot
  // reply only, so they depend on that list having been asked for.
  return { lists: [spot, futures, options, funds] as const, quotes: lastingQuotes(spot.data) }
}
