import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import type { DataOf } from '@/core/api'
import type { CompareCoin } from '@/core/api/comparison'
import { isAnswer, rowsOf } from '@/core/api/envelope'
import { callUntil } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useCompare } from '@/store'
import { codesOf, MOST_COINS } from './codes'

const coinsOf = (data?: DataOf<'compareCoins'>) => rowsOf(data?.coinlist).filter(({ coincode }) => coincode)

/** The compared coins in the order of their columns. The address follows each change of the list. */
export function useComparedCoins() {
  const { listed, keep } = useKeptList()
  /** Those that have come. A coin without one stays in the list, and is asked for again. */
  const records = shallowRef<ReadonlyMap<string, CompareCoin>>(new Map())
  const take = (coins: readonly CompareCoin[]) => { records.value = new Map([...records.value, ...coins.map(coin => [coin.coincode, coin] as const)]) }
  const selectCoins = computed(() => listed.value.flatMap(code => records.value.get(code) ?? []))
  const codes = computed(() => selectCoins.value.map(({ coincode }) => coincode))

  const missing = computed(() => listed.value.filter(code => !records.value.has(code)).join())
  const entry = useReply(call => missing.value ? call('compareCoins', { coincode: missing.value }) : undefined, { read: coinsOf })
  watch(entry.data, (coins) => {
    if (!coins?.length) return
    take(coins)
    // what this answer lacks is gone from the service
    keep(codes.value)
  })
  const { isFetching, fetchCoin } = useCoinFetch()

  /** Adds a coin, or puts it in the place of another; tells whether its record came. */
  async function join(code: string, replaced?: string) {
    const coin = await fetchCoin(code)
    if (!coin) return false
    take([coin])
    keep(replaced ? listed.value.map(old => old === replaced ? coin.coincode : old) : [...listed.value, coin.coincode])
    return true
  }

  function move(place: number, step: 1 | -1) {
    const [code, neighbour] = [codes.value[place], codes.value[place + step]]
    if (code && neighbour) keep(listed.value.map(old => old === code ? neighbour : old === neighbour ? code : old))
  }

  const remove = (code: string) => keep(listed.value.filter(old => old !== code))

  return {
    selectCoins, codes, isFull: computed(() => listed.value.length >= MOST_COINS),
    load: entry.load, isBusy: computed(() => entry.load.loading || isFetching.value), join, move, remove,
  }
}

/** The list as address and storage have it. */
function useKeptList() {
  const compare = useCompare()
  const route = useRoute()
  const router = useRouter()
  const query = () => String(route.query.coins ?? '')

  function takeUp() {
    if (query()) compare.replaceCompareCoinList(codesOf(query()).join())
    else compare.setCompareCoinList({ type: 2 })
  }

  function keep(codes: readonly string[]) {
    const coins = codesOf(codes.join()).join()
    compare.replaceCompareCoinList(coins)
    if (query() !== coins) void router.replace({ name: 'compare', query: { coins } })
  }

  takeUp()
  // the way back may lead from one comparison to another
  watch(query, coins => route.name === 'compare' && coins !== compare.compareCoinList && takeUp())
  return { listed: computed(() => codesOf(compare.compareCoinList)), keep }
}

/** Fetches the record of one coin. What answers after the page was left must not lead back to it. */
function useCoinFetch() {
  const visit = new AbortController()
  onScopeDispose(() => visit.abort())
  const isFetching = ref(false)

  async function fetchCoin(coincode: string) {
    isFetching.value = true
    const reply = await callUntil(visit.signal)('compareCoins', { coincode })
    isFetching.value = false
    return isAnswer(reply) ? coinsOf(reply?.data)[0] : undefined
  }
  return { isFetching, fetchCoin }
}
