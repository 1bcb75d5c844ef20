import { computed } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import { isSuccess, type Call } from '@/core/request'
import { useEntryChoice } from '@/core/use-kept'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'
import { coinOfConcept, minedCoin } from './sector'

/** Names of sectors whose coins can all be mined. */
const MINED = /矿币|减半/
const ALL = { value: '0', text: '全部' }

/** A sector and its coins, all or of one kind. Asked again every `interval` ms, if one is given. */
export function useSector(id: string, interval?: number) {
  const frame = useFrame()
  const kind = useEntryChoice(`sector-${id}`, ALL.value)

  /** A sector that isn't there has no page. One that was shown stays through any failure. */
  async function ask(call: Call) {
    const reply = await call('newConceptDetal', { id })
    if (reply && !isSuccess(reply) && !sector.value) frame.setPageError({ statusCode: Number(reply.code), message: reply.msg ?? '' })
    return reply
  }

  const { data: sector } = useReply(ask, { interval })
  const { data: received, load } = useReply(
    call => call('conceptCoin', { per_page: 150, page: 1, id, conceptsubtype: kind.value }),
    { interval, read: ({ list }) => rowsOf(list).map(coinOfConcept) },
  )

  const coins = computed(() => MINED.test(sector.value?.name ?? '') ? received.value?.map(minedCoin) : received.value)
  const kinds = computed(() => {
    const own = sector.value?.subtypelist?.map(({ subtypeid, subtypename }) => ({ value: subtypeid, text: subtypename }))
    return own?.length ? [ALL, ...own] : []
  })
  return { sector, kinds, kind, coins, load }
}
