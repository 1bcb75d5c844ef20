import { onWatcherCleanup, shallowRef, watch, type Ref } from 'vue'

/** Whether something holds of an element as it is laid out; asked again whenever its size changes, and so when its tab returns. */
export function useMeasured(element: Readonly<Ref<HTMLElement | null>>, holds: (element: HTMLElement) => boolean) {
  const answer = shallowRef(false)
  watch(element, (measured) => {
    if (!measured) return
    const resizing = new ResizeObserver(() => { answer.value = holds(measured) })
    resizing.observe(measured)
    onWatcherCleanup(() => resizing.disconnect())
  })
  return answer
}

export const isCut = ({ scrollHeight, clientHeight }: HTMLElement) => scrollHeight > clientHeight + 1
