import { onPageScroll } from '@/core/scroll'

/** Calls back each time that the reader reaches the page's end: also in one jump, after the end has moved on. */
export function onPageEnd(reached: () => void) {
  /** The height of the page whose end was told last; 0 once the reader has left it. */
  let told = 0
  onPageScroll(({ scrollTop, clientHeight, scrollHeight }) => {
    // the scroll place has fractions, the two heights don't
    const isAtEnd = scrollHeight - clientHeight - scrollTop < 1
    if (isAtEnd && scrollHeight !== told) reached()
    told = isAtEnd ? scrollHeight : 0
  })
}
