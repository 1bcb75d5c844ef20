import { computed, reactive } from 'vue'
import { useRoute } from 'vue-router'
import { useListAddress } from '@/components/controls/list-address'

export const PAGE_SIZE = 100

/** The list that the route names, of a directory's lists. */
export function useShownList<List>(lists: Readonly<Record<string, List>>): List {
  const { name } = useRoute()
  const list = lists[String(name)]
  if (!list) throw new Error(`The directory has no list for the route ${String(name)}`)
  return list
}

/** What is asked of a list: the page and the chain, empty for all. */
export function useListChoices() {
  const route = useRoute()
  const { page, pagePattern, replaceList } = useListAddress()
  const chain = computed({ get: () => String(route.query.chain ?? ''), set: code => replaceList({ chain: code || undefined }) })
  return reactive({ page, pagePattern, chain })
}
