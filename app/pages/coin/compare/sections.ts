import { debounce } from 'es-toolkit'
import { onScopeDispose, reactive, ref } from 'vue'
import { onPageScroll, scrollContainer, scrollToElement } from '@/core/scroll'

const NEAR_TOP = 100
/** Over the chart, which names its coins itself, the columns' heads would only be in the way. */
const PAST_CHART = 555
const SHORT_PAGE = 800
const GLIDE = 1000

/** Which sections are open, which tab is chosen, and whether the heads of the columns are pinned. */
export function useSections(pinnedHeight: number) {
  const closed = reactive(new Set<number>())
  const tabChoosed = ref(0)
  const fixed = ref(false)
  let scrolling = false

  function follow(container = scrollContainer()) {
    if (scrolling || !container || (container.querySelector('main')?.offsetHeight ?? 0) < SHORT_PAGE) return
    if (container.scrollTop < NEAR_TOP) tabChoosed.value = 0
    fixed.value = container.scrollTop > (closed.has(0) ? NEAR_TOP : PAST_CHART)
  }
  onPageScroll(follow)

  const arrive = debounce(() => {
    scrolling = false
    follow()
  }, GLIDE)
  onScopeDispose(arrive.cancel)

  function chooseTab(section = 0) {
    const box = document.getElementById(`box_${section}`)
    tabChoosed.value = section
    scrolling = true
    if (box) scrollToElement(box, pinnedHeight, 'smooth')
    arrive()
  }

  const toggle = (section: number) => closed.delete(section) || closed.add(section)

  return { closed, toggle, tabChoosed, chooseTab, fixed }
}
