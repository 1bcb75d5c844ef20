import { computed } from 'vue'
import { useRoute } from 'vue-router'
import type { WikiTag } from '@/core/api/wiki'

/** The page of a category's terms, or that of its articles. */
export const categoryPath = ({ tagId, tagname }: WikiTag, tab: 'noun' | 'media' = 'noun') =>
  `/wiki/${tab}/${encodeURIComponent(tagId)}.html?name=${encodeURIComponent(tagname)}`

/** The number in an address such as "/wiki/12.html". */
export const useWikiId = () => Number.parseInt(String(useRoute().params.id), 10)

/** The category that the address names. */
export function useCategory() {
  const route = useRoute()
  return { tagId: useWikiId(), tagname: computed(() => [route.query.name].flat()[0] ?? '') }
}
