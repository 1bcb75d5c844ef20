// Only one element scrolls: the container under the title bar. Its top edge is where pinned things stand.
import { debounce } from 'es-toolkit'
import { onScopeDispose, readonly, ref, toValue, type MaybeRefOrGetter } from 'vue'

const STILL_AFTER = 500

/** Missing on the K-line page, which doesn't scroll. */
export const scrollContainer = () => document.querySelector<HTMLElement>('.app_container')

/** Calls back at each step of anything that scrolls, for as long as the component lives. */
function onAnyScroll(follow: (scrolled: EventTarget | null) => void) {
  const listener = ({ target }: Event) => follow(target)
  // scroll events don't bubble
  window.addEventListener('scroll', listener, { capture: true, passive: true })
  onScopeDispose(() => window.removeEventListener('scroll', listener, { capture: true }))
}

/** Calls back with the container at each step of the page's scrolling. */
export function onPageScroll(follow: (container: HTMLElement) => void) {
  onAnyScroll((scrolled) => {
    const container = scrollContainer()
    if (container && scrolled === container) follow(container)
  })
}

/** Whether the page is scrolled down by `offset` px or more. */
export function usePinned(offset: MaybeRefOrGetter<number>) {
  const isPinned = ref(false)
  onPageScroll(({ scrollTop }) => { isPinned.value = scrollTop >= toValue(offset) })
  return readonly(isPinned)
}

/** Whether the page, or a list in it, has moved in the last half second. */
export function useScrolling() {
  const isScrolling = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined
  onAnyScroll(() => {
    isScrolling.value = true
    clearTimeout(timer)
    timer = setTimeout(() => { isScrolling.value = false }, STILL_AFTER)
  })
  onScopeDispose(() => clearTimeout(timer))
  return readonly(isScrolling)
}

/**
 * For an area with a scroll bar of its own, which passes its steps to `onScroll`: calls back at its end, once for a burst of steps.
 * It may keep the wheel only while it `isScrolled`: over a content too short to scroll, the wheel must still move the page.
 */
export function useAreaEnd(element: MaybeRefOrGetter<HTMLElement | null>, reached: () => void) {
  const isScrolled = ref(false)

  function tellIfAtEnd() {
    const area = toValue(element)
    isScrolled.value = Boolean(area?.scrollTop)
    // the scroll place has fractions, the two heights don't; a list that was emptied falls back to 0 unasked
    if (area?.scrollTop && area.scrollHeight - area.clientHeight - area.scrollTop < 1) reached()
  }

  // after the last step: a reader who stands at the end has no further one to ask with
  return { isScrolled: readonly(isScrolled), onScroll: debounce(tellIfAtEnd, 100) }
}

/** How far below the container's top edge an element stands now, in px; less than 0 once it has passed it. */
export const distanceFromTop = (element: Element) =>
  element.getBoundingClientRect().top - (scrollContainer()?.getBoundingClientRect().top ?? 0)

/** How far down from the container's top edge pinned bars cover an element's place, in px. What is pinned within the element is part of it. */
function pinnedHeight(element: Element, above = 0): number {
  const { left, width } = element.getBoundingClientRect()
  const edge = scrollContainer()?.getBoundingClientRect().top ?? 0
  const bar = document.elementsFromPoint(left + width / 2, edge + above)
    .find(part => getComputedStyle(part).position === 'sticky' && !part.contains(element) && !element.contains(part))
  const height = bar ? bar.getBoundingClientRect().bottom - edge : 0
  return height > above ? pinnedHeight(element, height) : above
}

/** Brings an element to `offset` px below the container's top edge, or as much lower as it takes to clear what is pinned there. */
export function scrollToElement(element: Element, offset = 0, behavior: ScrollBehavior = 'auto') {
  const container = scrollContainer()
  if (!container) return
  const from = container.scrollTop
  // only there it shows what is pinned; the way there and back is never painted
  container.scrollTop += distanceFromTop(element)
  const top = container.scrollTop + distanceFromTop(element) - Math.max(offset, pinnedHeight(element))
  container.scrollTop = from
  container.scrollTo({ top, behavior })
}
