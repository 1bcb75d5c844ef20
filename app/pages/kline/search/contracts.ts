/*
 * Keeps the state behind a search for contracts: exchange, kind, coin and text. The chosen
 * exchange decides what is asked of the service; kind, coin and text then narrow the loaded
 * listing without another request. The kinds come with the listing, and the coins are taken from
 * the rows of the chosen kind.
 */
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { LivePair } from '@/components/candles/live-pair'
import { rowsOf } from '@/core/api/envelope'
import type { Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useAccount, useCompare } from '@/store'
import { marketPair } from '../pair-list/listed-pair'
import { ALL_COINS, ALL_TYPES, coinsOf, matching, ofType } from './filter'

export type ContractSearch = ReturnType<typeof useContractSearch>

/** The exchanges to choose from. The choice begins as that of the page's pair, and follows it. */
function useExchangeChoice(pair: () => LivePair) {
  const exchange = ref('')
  // Runs at once, so the first request already names the pair's exchange instead of the empty
  // code.
  watch(() => pair().name.exchange, code => exchange.value = code, { immediate: true })
  const { data: exchanges } = useReply(call => call('futureExchangeList', { type: 1 }), {
    read: rows => [{ value: '', text: '全部平台' }, ...rowsOf(rows).map(({ code, name }) => ({ value: code?.split('_')[0] ?? '', text: name }))],
  })
  /** The pair's own exchange is in no menu when it trades no contracts. */
  const exchangeName = computed(() => exchanges.value?.find(({ value }) => value === exchange.value)?.text ?? pair().header.exchangename ?? '--')
  return { exchange, exchanges, exchangeName }
}

/** The contracts of an exchange, narrowed by kind, coin and a text. */
export function useContractSearch(pair: () => LivePair) {
  const account = useAccount()
  const compare = useCompare()
  const { exchange, exchanges, exchangeName } = useExchangeChoice(pair)

  // The reply carries the code it was asked with, so that `rows` can tell whose listing it holds.
  async function ask(call: Call, exchangecode: string) {
    const reply = await call('exchangeFuturesList', { exchangecode, tickertype: -1 }, account.authorized)
    return reply && { ...reply, exchangecode }
  }
  const { data, load, reload } = useReply(call => ask(call, exchange.value), {
    read: ({ futures_market, futures_type }, { exchangecode }) => ({
      exchangecode, rows: rowsOf(futures_market), types: rowsOf(futures_type).map(({ value, title }) => ({ value, text: title })),
    }),
  })
  watch(data, listing => compare.noteFollowed(listing?.rows.map(row => [row.org_tickerid, Boolean(row.isfocus)]) ?? []))

  const types = computed(() => data.value?.types ?? [])
  const chosenType = ref<number>()
  // A kind belongs to the listing of its exchange. Without a choice, `type` falls back to the
  // first kind listed, or to `ALL_TYPES` while there is none.
  watch(exchange, () => chosenType.value = undefined)
  const type = computed({ get: () => chosenType.value ?? types.value[0]?.value ?? ALL_TYPES, set: value => chosenType.value = value })
  // After a change of exchange, the former listing may still be in `data`; its rows are held back
  // until the codes agree.
  const rows = computed(() => data.value?.exchangecode === exchange.value ? ofType(data.value.rows, type.value) : [])

  const coin = shallowRef(ALL_COINS)
  // Taken before coin and text apply, so choosing one coin doesn't empty the menu of the others.
  const coins = computed(() => coinsOf(rows.value))
  const text = ref('')
  const pairs = computed(() => matching(rows.value, coin.value, text.value).map(row => marketPair(row, ' ')))

  return reactive({ exchange, exchanges, exchangeName, type, types, coin, coins, text, pairs, load, reload })
}
