/*
 * Keeps the choices of the ranking in the query of its address, so that a link or a reload brings
 * the same list back. The getters read the route and the setters navigate; no copy is held in
 * between. The countries for the area filter come from an endpoint of their own.
 */
import { computed } from 'vue'
import { useRoute, useRouter, type LocationQueryRaw } from 'vue-router'
import type { Choice } from '@/components/controls/choice'
import { useListAddress } from '@/components/controls/list-address'
import type { Exchange } from '@/components/exchanges/row'
import { rowsOf } from '@/core/api/envelope'
import type { ExchangeOrder, TradingType } from '@/core/api/exchange-lists'
import type { Numeric } from '@/core/format'
import { useReply } from '@/core/use-reply'

/** The orders besides that of the index, each with its figure. */
export const orders: readonly (Choice<ExchangeOrder> & { figure: (exchange: Exchange) => Numeric })[] = [
  { value: 'volume', text: '24H成交额排行', figure: row => row.volume },
  { value: 'change', text: '24H成交额涨幅排行', figure: row => row.change },
  { value: 'assets', text: '持有资产排行', figure: row => row.assets },
  { value: 'pairs', text: '交易对数量排行', figure: row => row.pairs },
  { value: 'hot', text: '人气指数排行', figure: row => row.popularity },
]

/**
 * `as const` keeps 'all' a literal, so it can serve both as a TradingType and as the fallback of
 * the getters below.
 */
export const ALL = { value: 'all', text: '所有' } as const

export const tradingTypes: readonly Choice<TradingType>[] = [
  ALL, { value: 'spot', text: '现货' }, { value: 'futures', text: '期货' }, { value: 'fiat', text: '法币' }, { value: 'otc', text: '场外' },
]

/** What is asked of the ranking, which stands in its address. */
export function useRankingAddress() {
  const route = useRoute()
  const router = useRouter()
  const { page, pagePattern, addressWith, replaceList } = useListAddress()
  // Another filter gives another list, so the page goes back to 1 with it. The push leaves an
  // entry in the browser's history for each filter.
  const filterBy = (filter: LocationQueryRaw) => router.push(addressWith({ ...filter, page: 1 }))

  return {
    page,
    pagePattern,
    area: computed({ get: () => String(route.query.area || ALL.value), set: area => filterBy({ area }) }),
    type: computed({ get: () => (tradingTypes.find(({ value }) => value === route.query.type) ?? ALL).value, set: type => filterBy({ type }) }),
    order: computed<ExchangeOrder>({
      // The order of the index is not among `orders`, so an address without an order, or with an
      // unknown one, falls back to it here. `type` is checked against its list in the same way;
      // `area` is taken as it stands.
      get: () => orders.find(({ value }) => value === route.query.order)?.value ?? 'tarvolin',
      set: order => replaceList({ order }),
    }),
  }
}

/** The countries that have exchanges, with their numbers. */
export function useCountries(isinnovation: 0 | 1) {
  // A country whose count is 0 or missing shows its bare name, without brackets.
  const { data } = useReply(call => call('exchangeCountryList', { isinnovation }), {
    read: countries => rowsOf(countries).map(({ id, name, count }) => ({ value: id, name, text: count ? `${name}(${count})` : name })),
  })
  // An empty array until there is data, so users of the list need no check of their own.
  return computed(() => data.value ?? [])
}
