import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'

/**
 * Closes the frame's own windows as soon as the reader goes to another page. One that is opened while that page loads stays.
 * So does one over the K-line page when that goes on to another pair, which it names in its address only once the pair has come.
 */
export function closeOnLeave(close: () => void) {
  onScopeDispose(useRouter().beforeEach((to, from) => {
    const staysAtCharts = [to, from].every(({ meta }) => meta.layout === 'kline_layout')
    if (to.path !== from.path && !staysAtCharts) close()
  }))
}
