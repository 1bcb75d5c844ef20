import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'

/** Closes the frame's own windows as soon as the reader goes to another page. One that is opened while that page loads stays. */
export function closeOnLeave(close: () => void) {
  onScopeDispose(useRouter().beforeEach((to, from) => {
    if (to.path !== from.path) close()
  }))
}
