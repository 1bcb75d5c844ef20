import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'

/**
 * Closes the frame's own windows as soon as the reader goes to another page. One that is opened while that page loads stays.
 * The K-line page names another pair in its address only once that has come; its frame ends with it, and its windows too.
 */
export function closeOnLeave(close: () => void) {
  onScopeDispose(useRouter().beforeEach((to, from) => {
    if (to.path !== from.path && to.meta.layout !== 'kline_layout') close()
  }))
}
