import { computed, onScopeDispose, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { usePair, type LivePair } from '@/components/candles/live-pair'
import { readPairId } from '@/components/candles/pair-id'
import { eventBus } from '@/core/event-bus'
import { useHeadTexts } from '@/core/head-texts'
import { toastFailure } from '@/core/toast'
import { useDisplay } from '@/store'
import { headerWait } from './header-wait'

const MOST_DECIMALS = 7

/** The pair of the page. Another one takes its place, on the page and in the address, once its header has come. */
export function useShownPair(firstId: string) {
  const route = useRoute()
  const router = useRouter()
  const display = useDisplay()

  const wanted = ref(firstId)
  const { pair: loaded, answer, isMissing, load, reload } = usePair(wanted, {
    basis: () => display.futureChangeRateType, cap: MOST_DECIMALS, interval: () => headerWait(display.futureChangeRateType), isLive: true,
  })
  /** Without a header the pair has only its name, which is enough to look for another one. */
  const pair = computed<LivePair | undefined>(() => {
    const name = readPairId(wanted.value)
    return loaded.value ?? (name && { name, header: {}, precision: 2, isSpecialVol: !name.contract })
  })

  function switchFuture(id: unknown) {
    if (typeof id === 'string' && readPairId(id)) wanted.value = id
  }

  function follow(id: string, replace = false) {
    if (route.name === 'kline-kline' && route.params.kline !== id) void router.push({ params: { kline: id }, query: route.query, replace })
  }

  watch(() => route.params.kline, switchFuture)
  watch(loaded, shown => shown && follow(shown.name.id))
  watch(() => load.loading, (isLoading) => {
    const id = loaded.value?.name.id
    if (isLoading || !(load.failed || isMissing.value) || !id || id === wanted.value) return
    void toastFailure(answer.value)
    wanted.value = id
    follow(id, true)
  })

  useHeadTexts('kline', () => loaded.value?.name.id ?? firstId)
  onScopeDispose(eventBus.on('updateMarketTop', reload))

  return {
    pair, isMissing, load, switchFuture,
    hasHeader: computed(() => loaded.value !== undefined),
    /** Another pair was chosen, and hasn't come yet. */
    isLeaving: computed(() => loaded.value !== undefined && loaded.value.name.id !== wanted.value),
  }
}
