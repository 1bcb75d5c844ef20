import { uniqBy } from 'es-toolkit'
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

/** The compared coins in the order of their columns. The stored list and the page's address follow each change. */
export function useComparedCoins() {
  const selectCoins = shallowRef<readonly CompareCoin[]>([])
  const codes = computed(() => selectCoins.value.map(({ coincode }) => coincode))
  const { wanted, keep } = useKeptList()

  function show(coins: readonly CompareCoin[]) {
    selectCoins.value = uniqBy(coins, ({ coincode }) => coincode).slice(0, MOST_COINS)
    keep(codes.value.join())
  }

  const entry = useReply(call => wanted.value ? call('compareCoins', { coincode: wanted.value }) : undefined, { read: coinsOf })
  watch(entry.data, coins => coins && show(coins))
  const { isFetching, fetchCoin } = useCoinFetch()

  /** Adds a coin, or puts it in the place of another; tells whether its record came. */
  async function join(code: string, replaced?: string) {
    const coin = await fetchCoin(code)
    if (coin) show(replaced ? selectCoins.value.map(old => old.coincode === replaced ? coin : old) : [...selectCoins.value, coin])
    return Boolean(coin)
  }

  function move(place: number, step: 1 | -1) {
    const [coin, neighbour] = [selectCoins.value[place], selectCoins.value[place + step]]
    if (coin && neighbour) show(selectCoins.value.with(place, neighbour).with(place + step, coin))
  }

  const remove = (code: string) => show(selectCoins.value.filter(({ coincode }) => coincode !== code))

  return { selectCoins, codes, loading: computed(() => entry.loading.value || isFetching.value), failed: entry.failed, join, move, remove }
}

/** The list as address and storage have it. `wanted` is the one whose records are still to come. */
function useKeptList() {
  const compare = useCompare()
  const route = useRoute()
  const router = useRouter()
  const query = () => String(route.query.coins ?? '')
  const wanted = ref('')

  function takeUp() {
    if (query()) compare.replaceCompareCoinList(codesOf(query()).join())
    else compare.setCompareCoinList({ type: 2 })
    wanted.value = codesOf(compare.compareCoinList).join()
  }

  function keep(coins: string) {
    wanted.value = ''
    compare.replaceCompareCoinList(coins)
    if (query() !== coins) void router.replace({ name: 'compare', query: { coins } })
  }

  takeUp()
  // the way back may lead from one comparison to another
  watch(query, coins => route.name === 'compare' && coins !== compare.compareCoinList && takeUp())
  return { wanted, keep }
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
