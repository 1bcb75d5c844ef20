import { debounce } from 'es-toolkit'
import { computed, onScopeDispose, ref, watch } from 'vue'
import { onBeforeRouteLeave, onBeforeRouteUpdate, useRoute, useRouter } from 'vue-router'
import { rememberWord } from '@/components/search/history'
import { searchAddress } from '@/components/search/searches'

const DEFAULT_WORD = 'LZM'
const PAUSE = 500

/** What is typed, the word that is searched for and the open tab. The word lives in the address: a search is a change of it. */
export function useQuery() {
  const route = useRoute()
  const router = useRouter()
  const parameter = (name: string) => [route.query[name]].flat()[0] ?? ''

  const word = computed(() => parameter('word').trim() || DEFAULT_WORD)
  const text = ref('')
  const tab = ref(0)

  function search() {
    searchSoon.cancel()
    if (!text.value) return
    rememberWord(text.value)
    // the same word makes no further step in the history, or going back would lead here again and again
    void router[text.value === word.value ? 'replace' : 'push'](searchAddress(text.value, tab.value))
  }

  const searchSoon = debounce(search, PAUSE)
  watch(text, () => searchSoon())
  // already when the user sets out: the next page may take longer to load than the pause lasts
  onBeforeRouteLeave(() => searchSoon.cancel())
  onBeforeRouteUpdate(() => searchSoon.cancel())
  onScopeDispose(searchSoon.cancel)

  watch(() => route.fullPath, () => {
    text.value = word.value
    tab.value = Number.parseInt(parameter('tabs')) || 0
  }, { immediate: true })
  watch(tab, () => {
    text.value ||= word.value
    // the address follows at once; a word that is still being typed takes the tab along
    if (text.value === word.value) search()
  })

  return { text, word, tab, search }
}
