import { sumBy } from 'es-toolkit'
import { computed, watch } from 'vue'
import { useRoute } from 'vue-router'
import type { Choice } from '@/components/controls/choice'
import type { LockupListReply } from '@/core/api/defi'
import { rowsOf } from '@/core/api/envelope'
import { FIVE_MINUTES, useShown } from '@/core/use-interval'
import { useEntryChoice } from '@/core/use-kept'
import { useReply } from '@/core/use-reply'
import { ethereum, type Chain } from '../chains'

/** The category that holds every project. */
export const ALL = 1

/** The category that the address asks of this zone. */
export function useAskedCategory({ tab }: Chain): number | undefined {
  const { query } = useRoute()
  const category = Number(query.exchangeType || NaN)
  return query.tab === String(tab) && Number.isInteger(category) ? category : undefined
}

function readList({ list }: LockupListReply) {
  const rows = rowsOf(list?.[0]?.lockupitem)
  return {
    rows,
    categories: rowsOf(list?.[0]?.lockuptype).map(({ typeid, typename }) => ({ value: typeid, text: typename })),
    locked: sumBy(rows, row => row.volume ?? 0),
    traded: sumBy(rows, row => row.dealvolume ?? 0),
    highestShare: Math.max(0, ...rows.map(row => row.percentage ?? 0)),
  }
}

/** A zone's categories, and the projects of the chosen one. */
export function useZone(chain: Chain, first = ALL) {
  const category = useEntryChoice(`defi-category-${chain.tab}`, first)
  const { data: list, load, reload } = useReply(call => chain.askZone(call, category.value), {
    interval: FIVE_MINUTES,
    read: reply => ({ ...readList(reply), category: category.value }),
  })
  if (chain !== ethereum) watch(useShown(), isShown => isShown && reload())

  // the reply for an empty category names no others, and the reader needs a way out of it
  const categories = computed<Choice<number>[]>((known = []) => {
    if (list.value?.categories.length) return list.value.categories
    return !known.length && list.value && category.value !== ALL ? [{ value: ALL, text: '全部' }] : known
  })

  return { category, categories, list, load }
}
