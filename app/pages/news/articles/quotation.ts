/*
 * Loads the price box beside an article or an author: the tabs of coins, the points of a line and
 * a few markets. Both sources go through `useQuotation`, which asks again for the coin of a
 * pressed tab and brings the replies into one shape. `drawPrices` turns the points into a chart
 * without axes.
 */
import { computed, shallowRef } from 'vue'
import type { ChartOption } from '@/components/charts/kit'
import { faded } from '@/components/charts/theme'
import type { ChosenCoin, CoinQuote, PricePoint } from '@/core/api/article-pages'
import { rowsOf, type ApiReply } from '@/core/api/envelope'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'

/** A row of the box: a coin, or one of its pairs. */
type Market = Partial<CoinQuote> & { name?: string, note?: string }

export interface Quotation {
  code: string
  coins: { code: string, symbol: string }[]
  points: PricePoint[]
  markets: Market[]
}

const MOST_MARKETS = 6

/** When another coin doesn't come, the former one stays, and so does the mark on its tab. */
function useQuotation<Data extends ChosenCoin>(
  ask: (call: Call, code?: string) => Promise<ApiReply<Data> | undefined>, marketsOf: (data: Data) => Market[],
) {
  // An object rather than a bare code: choosing the same coin again makes a new object, which
  // still counts as a change.
  const asked = shallowRef<{ code?: string }>({})
  const quotation = shallowRef<Quotation>()
  const { load } = useReply(call => ask(call, asked.value.code), {
    read(data: Data) {
      // Kept in a ref of its own, which only a reply that is read can replace.
      quotation.value = { code: data.code, coins: rowsOf(data.coins), points: rowsOf(data.kline_data), markets: marketsOf(data).slice(0, MOST_MARKETS) }
    },
  })
  const chosen = computed({
    // The pressed tab is marked while its coin loads. Afterwards the mark follows what is shown:
    // if A is shown and B fails, it goes back to A.
    get: () => load.loading ? asked.value.code : quotation.value?.code,
    set: code => asked.value = { code },
  })
  return { quotation, chosen, load }
}

/**
 * The box of an article has one market at most, the coin itself; a reply without a code gives
 * none.
 */
export const useArticleQuotation = (id: string) => useQuotation(
  (call, code = '') => call('newsDetailMarket', { id, code }),
  coin => coin.code ? [{ ...coin, name: coin.symbol, note: coin.native_name, logo: coin.logo ?? '' }] : [],
)

/**
 * The empty `logo` comes after the spread, so it overrides one that the pair may carry.
 */
export const useAuthorQuotation = (userid?: string) => useQuotation(
  (call, code) => call('user_relevance', { page: 1, per_page: MOST_MARKETS, userid, code }),
  ({ markets }) => rowsOf(markets).map(pair => ({ ...pair, name: [pair.symbol, pair.market].filter(Boolean).join('/'), note: pair.platform_name || pair.platform, logo: undefined })),
)

const LINE = '#009BF4'

/**
 * The value axis leaves 0.3% of room at each end: prices from 100 to 200 are drawn between 99.7
 * and 200.6.
 */
export const drawPrices = (points: PricePoint[]): ChartOption => ({
  animation: false,
  grid: { top: 5, right: 5, bottom: 5, left: 5 },
  xAxis: { type: 'category', show: false, boundaryGap: false, data: points.map(([label]) => label) },
  yAxis: { type: 'value', show: false, min: ({ min }) => 0.997 * min, max: ({ max }) => 1.003 * max },
  series: [{
    type: 'line', data: points.map(([, price]) => price), color: LINE, symbol: 'none', silent: true, lineStyle: { width: 1.5 },
    areaStyle: { opacity: 1, color: { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: [{ offset: 0, color: faded(LINE, 0.2) }, { offset: 1, color: faded(LINE, 0) }] } },
  }],
})
