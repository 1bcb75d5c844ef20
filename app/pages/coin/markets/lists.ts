/*
 * Loads a coin's spot, futures, options and fund markets through four separate replies. Each
 * request is wrapped with its kind, and each reply is read into the same shape of pairs and pages,
 * to which spot adds its quotes. The result joins every list with its table columns in a fixed
 * order.
 */
import type { MaybeRefOrGetter, Ref } from 'vue'
import { coinFundPair, coinFuturesPair, coinOptionPair, coinSpotPairs } from '@/components/pairs/coin-pairs'
import { coinTables } from '@/components/pairs/columns'
import { ETF, FUTURES, marketKinds, OPTIONS, SPOT, type MarketKind } from '@/components/pairs/pair'
import { askingFor, lastingQuotes } from '@/components/pairs/wanted'
import { rowsOf } from '@/core/api/envelope'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useAccount } from '@/store'
import type { CoinRecord } from '../record'

/** The kinds of market that a coin has; without its record only the spot market is sure. */
export const kindsOf = (coin?: CoinRecord) => marketKinds(coin)

interface Asked {
  code: string
  page: number
  /** Rows on a page. */
  size: number
  /**
   * A ref, so that each spot request reads the quote as it stands when it is made.
   */
  quote: Ref<string>
  /** The lists to load. */
  wanted: MaybeRefOrGetter<readonly MarketKind[]>
}

/** A page of each of a coin's four lists, by kind. Those with stars are asked again when another user comes. */
export function useMarketLists({ code, page, size, quote, wanted }: Asked) {
  const account = useAccount()
  // Pages count from 1: with 20 rows a page, page 3 begins at 41.
  const first = (page - 1) * size + 1

  const whileWanted = askingFor(wanted)
  // The kinds SPOT and FUTURES are passed as the tickertype itself, so their values have to stay
  // within 0 and 1.
  const askPairs = (call: Call, tickertype: 0 | 1, pair2: string) =>
    call('coinMarketList1', { page, pagesize: size, code, token: account.token, tickertype, pair2 })

  const spot = useReply(whileWanted(SPOT, call => askPairs(call, SPOT, quote.value)), {
    read: data => ({ pairs: coinSpotPairs(data, first), pages: data.total_pages, quotes: rowsOf(data.pairs) }),
  })
  // Futures ask with an empty pair2, so the chosen quote narrows the spot list alone.
  const futures = useReply(whileWanted(FUTURES, call => askPairs(call, FUTURES, '')), {
    read: data => ({ pairs: rowsOf(data.markets).map(coinFuturesPair), pages: data.total_pages }),
  })
  const options = useReply(whileWanted(OPTIONS, call => call('coinOptionsMarket', { code, page, pageSize: size })), {
    read: data => ({ pairs: rowsOf(data.list).map(coinOptionPair), pages: data.total_pages }),
  })
  const askFunds = (call: Call) => call('exchangeEtflist', { page, per_page: size }, { ...account.authorized, tail: [4, 'coin', code, 'page'] })
  // Rows without a platform are dropped before the numbering, so they leave no gap: of three rows
  // from 21 on, losing the second gives 21 and 22.
  const funds = useReply(whileWanted(ETF, askFunds), {
    read: data => ({ pairs: rowsOf(data.list).filter(row => 'platform' in row).map((row, at) => coinFundPair(row, first + at)), pages: data.total_pages }),
  })

  // The tuple keeps the type of each list apart, so its pairs stay matched to their own table.
  return {
    lists: [
      { ...spot, table: coinTables.spot }, { ...futures, table: coinTables.futures },
      { ...options, table: coinTables.options }, { ...funds, table: coinTables.funds },
    ] as const,
    quotes: lastingQuotes(spot.data),
  }
}
