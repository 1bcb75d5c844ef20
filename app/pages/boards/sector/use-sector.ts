import { computed, ref } from 'vue'
import { coinOfConcept } from '@/components/coins/coin'
import { rowsOf } from '@/core/api/envelope'
import { isSuccess, type Call } from '@/core/request'
import { FIVE_MINUTES } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'

const REFRESH = { interval: FIVE_MINUTES }
const ALL = { value: '0', text: '全部' }

/** A sector and its coins, all or of one kind. */
export function useSector(id: string) {
  const frame = useFrame()
  const kind = ref(ALL.value)

  /** A sector that isn't there has no page. One that was shown stays through any failure. */
  async function ask(call: Call) {
    const reply = await call('newConceptDetal', { id })
    if (reply && !isSuccess(reply) && !sector.value) frame.pageError = { statusCode: Number(reply.code), message: reply.msg ?? '' }
    return reply
  }

  const { data: sector } = useReply(ask, REFRESH)
  const { data: coins, loading } = useReply(
    call => call('conceptCoin', { per_page: 150, page: 1, id, conceptsubtype: kind.value }),
    { ...REFRESH, read: ({ list }) => rowsOf(list).map(coinOfConcept) },
  )

  const kinds = computed(() => {
    const own = sector.value?.subtypelist?.map(({ subtypeid, subtypename }) => ({ value: subtypeid, text: subtypename }))
    return own?.length ? [ALL, ...own] : []
  })
  return { sector, kinds, kind, coins, loading }
}
