import { computed, reactive, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { pageOf } from '@/components/controls/pages'

export const PAGE_SIZE = 100

/** The list that the route names, of a directory's lists. */
export function useShownList<List>(lists: Readonly<Record<string, List>>): List {
  const { name } = useRoute()
  const list = lists[String(name)]
  if (!list) throw new Error(`The directory has no list for the route ${String(name)}`)
  return list
}

/** What is asked of a list: the page, which stands in the address, and the chain (empty for all), which lasts as long as the list is shown. */
export function useListChoices() {
  const route = useRoute()
  const router = useRouter()
  const chain = ref('')
  const page = ref(1)
  watch(() => route.fullPath, (address) => { page.value = pageOf(address) }, { immediate: true })

  function choose(code: string) {
    // both change at once, ahead of the address, so that the list loads once
    chain.value = code
    page.value = 1
    if (route.query.page) void router.replace(`${route.path}?page=1`)
  }

  return reactive({ page, chain: computed({ get: () => chain.value, set: choose }) })
}
