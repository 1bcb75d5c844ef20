import { computed, reactive, ref, shallowRef } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { HotTerm } from '@/core/api/wiki'
import { useReply } from '@/core/use-reply'

const STEP = 10
const HOT_TERMS = 10

/** Whether more categories are offered, by how many came first and how many were asked for last. */
type Offer = (first: number, asked: number) => boolean

/** The hot terms and the categories, which come in one answer. Asking for more categories leaves the terms as they came first. */
export function useHotWords(offersMore: Offer = first => first >= STEP) {
  const first = shallowRef<{ terms: HotTerm[], tagCount: number }>()
  let tapnumber = STEP
  const answered = ref(STEP)

  const { data: tags, load, reload } = useReply(call => call('encyHotWordsList', { tapnumber }), {
    read(data) {
      const categories = rowsOf(data.tags)
      first.value ??= { terms: rowsOf(data.unon).slice(0, HOT_TERMS), tagCount: categories.length }
      answered.value = tapnumber
      return categories
    },
  })

  function addTags() {
    tapnumber += STEP
    return reload()
  }

  return reactive({
    terms: computed(() => first.value?.terms ?? []),
    hasMoreTags: computed(() => offersMore(first.value?.tagCount ?? 0, answered.value)),
    tags, load, addTags,
  })
}

export type HotWords = ReturnType<typeof useHotWords>
