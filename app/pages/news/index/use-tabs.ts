import { computed, ref, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useReply } from '@/core/use-reply'
import { articleList, type ArticleList } from './article-list'
import { FIRST_TOPIC, HEADLINES, tabs, topics, TUTORIALS } from './channels'

/** The channel tabs with their lists. */
export function useTabs() {
  const route = useRoute()
  const router = useRouter()
  const tabInAddress = () => Number(route.query.tab ?? HEADLINES)
  const topicInAddress = () => topics.find(({ value }) => value === Number(route.query.label))?.value ?? FIRST_TOPIC

  // without its path the address would lose a closing "/", and the page would be made anew
  const write = (query: Record<string, number>) => void router.replace({ path: route.path, query })

  const topic = ref(topicInAddress())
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
    if (tab !== tabInAddress()) write(tab === TUTORIALS ? { tab, label: topic.value } : { tab })
  }

  function selectLevel(label: number) {
    topic.value = label
    choose(TUTORIALS)
    write({ tab: TUTORIALS, label })
  }

  // links lead to the tabs too, and so do back and forward
  const { name } = route
  watch([tabInAddress, topicInAddress], ([tab, label]) => {
    const isShown = tab === shown.value?.tab && (tab !== TUTORIALS || label === topic.value)
    if (route.name !== name || isShown) return
    topic.value = label
    choose(tab)
  })

  const hasTopics = computed(() => shown.value?.tab === TUTORIALS)
  return { shown, topic, hasTopics, load, changeTab, selectLevel }
}
