import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useReply } from '@/core/use-reply'
import { articleList, type ArticleList } from './article-list'
import { FIRST_TOPIC, HEADLINES, tabs, TUTORIALS } from './channels'

/** The channel tabs with their lists. */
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

  /** Each choice is an object of its own, so that the shown tab loads anew when it is chosen again. */
  const chosen = shallowRef({ list: listOf(tabInAddress()) })
  const shown = computed(() => chosen.value.list)
  const { load } = useReply(call => chosen.value.list?.ask(call), { read: ({ list }) => shown.value?.takeFirstPage(list) })

  function choose(tab: number) {
    chosen.value = { list: listOf(tab) }
  }

  function changeTab(tab: number) {
    choose(tab)
    if (tab !== tabInAddress()) write({ tab })
  }

  function selectLevel(label: number) {
    topic.value = label
    choose(TUTORIALS)
    write({ tab: TUTORIALS, label })
  }

  // the navigation bar leads to the tabs too
  const { name } = route
  watch(tabInAddress, (tab) => {
    if (route.name === name && tab !== shown.value?.tab) choose(tab)
  })

  const hasTopics = computed(() => shown.value?.tab === TUTORIALS)
  return { shown, topic, hasTopics, load, changeTab, selectLevel }
}
