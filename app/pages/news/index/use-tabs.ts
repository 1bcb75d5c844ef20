import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useReply } from '@/core/use-reply'
import { articleList, type ArticleList } from './article-list'
import { FIRST_TOPIC, HEADLINES, tabs, TUTORIALS } from './channels'

/** The channel tabs with their lists. A chosen tab takes the place of the shown one once its articles have come. */
export function useTabs() {
  const route = useRoute()
  const router = useRouter()
  const tabInAddress = () => Number(route.query.tab ?? HEADLINES)
  // without its path the address would lose a closing "/", and the page would be made anew
  const write = (query: Record<string, number>) => void router.replace({ path: route.path, query })

  const topic = ref(FIRST_TOPIC)
  const lists = tabs.map(({ channel }, tab) => articleList(tab, channel))
  /** The tutorials begin anew at each choice; a number that is no tab's has no list. */
  const listOf = (tab: number): ArticleList | undefined => tab === TUTORIALS ? articleList(tab, topic.value) : lists[tab]

  const chosen = shallowRef({ list: listOf(tabInAddress()) })
  const shown = shallowRef(chosen.value.list)

  const { loading, failed } = useReply(call => chosen.value.list?.ask(call), {
    read({ list }) {
      chosen.value.list?.takeFirstPage(list)
      shown.value = chosen.value.list
    },
  })

  function load(tab: number) {
    const list = listOf(tab)
    chosen.value = { list }
    if (!list || (tab === TUTORIALS && shown.value?.tab === TUTORIALS)) shown.value = list
  }

  function changeTab(tab: number) {
    load(tab)
    if (tab !== tabInAddress()) write({ tab })
  }

  function selectLevel(label: number) {
    topic.value = label
    load(TUTORIALS)
    write({ tab: TUTORIALS, label })
  }

  // the navigation bar leads to the tabs too
  const { name } = route
  watch(tabInAddress, (tab) => {
    if (route.name === name && tab !== chosen.value.list?.tab) load(tab)
  })

  const hasTopics = computed(() => [chosen.value.list, shown.value].some(list => list?.tab === TUTORIALS))
  return { shown, topic, hasTopics, loading, failed, changeTab, selectLevel }
}
