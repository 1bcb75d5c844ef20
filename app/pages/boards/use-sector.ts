import { computed, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { coinOfConcept } from '@/components/coins/coin'
import { isSuccess, type callApi } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'

const REFRESH = { interval: 300_000 }
const ALL = { value: '0', text: '全部' }

/** The sector that the window's address names, and its coins, all or of one kind. */
export function useSector() {
  const frame = useFrame()
  const route = useRoute()
  /** Empty as soon as the window shows something else. */
  const id = computed(() => route.name === 'concept-id' ? String(route.params.id).replace('.html', '') : '')
  const kind = ref(ALL.value)
  watch(id, () => { kind.value = ALL.value }, { flush: 'sync' })

  /** The last sector that the service told of, or refused. */
  let answered = ''
  /** A sector that isn't there has no page. One that is shown stays through any failure. */
  async function ask(call: typeof callApi, id: string) {
    const reply = await call('newConceptDetal', { id })
    if (reply && !isSuccess(reply) && answered !== id) frame.pageError = { statusCode: Number(reply.code), message: reply.msg ?? '' }
    if (reply) answered = id
    return reply
  }

  const { data: sector } = useReply(call => id.value ? ask(call, id.value) : undefined, REFRESH)
  const { data: coins, loading, reload } = useReply(
    call => id.value ? call('conceptCoin', { per_page: 150, page: 1, id: id.value, conceptsubtype: kind.value }) : undefined,
    { ...REFRESH, read: ({ list }) => list.map(coinOfConcept) },
  )

  const kinds = computed(() => {
    const own = sector.value?.subtypelist?.map(({ subtypeid, subtypename }) => ({ value: subtypeid, text: subtypename }))
    return own?.length ? [ALL, ...own] : []
  })
  return { id, sector, kinds, kind, coins, loading, reload }
}
