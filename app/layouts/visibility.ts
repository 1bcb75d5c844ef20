import { onScopeDispose, ref } from 'vue'

/** Whether the window is shown, a second after it last changed: a quick switch to and fro counts for nothing. */
export function useSettledVisibility() {
  const shown = ref(!document.hidden)
  let timer: ReturnType<typeof setTimeout> | undefined
  const settle = () => {
    clearTimeout(timer)
    timer = setTimeout(() => shown.value = !document.hidden, 1000)
  }
  document.addEventListener('visibilitychange', settle)
  onScopeDispose(() => {
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', settle)
  })
  return shown
}
