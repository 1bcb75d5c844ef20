import { debounce } from 'es-toolkit'
import { onScopeDispose, readonly, ref } from 'vue'

/** The text of a `SlidingNotice`, which goes `duration` ms after it was last told, and with the component. */
export function useNotice(duration: number) {
  const notice = ref('')
  const takeAway = debounce(() => { notice.value = '' }, duration)
  onScopeDispose(takeAway.flush, true)

  function tell(text: string) {
    notice.value = text
    takeAway()
  }
  return { notice: readonly(notice), tell }
}
