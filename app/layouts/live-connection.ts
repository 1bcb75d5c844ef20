import { onScopeDispose, onWatcherCleanup, watch } from 'vue'
import { pageSettings } from '@/core/settings'
import { wsClient } from '@/core/stream'
import { useSettledVisibility } from './visibility'

/** The next page names its channels only when its rows have come: the connection waits so long for it. */
const LINGER = 3000

/** Keeps the stream connected just while somebody holds a channel, and the window can be seen. */
export function useLiveConnection() {
  const close = () => wsClient.wsClose()
  watch([useSettledVisibility(), wsClient.isHeld], ([isShown, isHeld]) => {
    if (!isShown) return close()
    if (isHeld) return wsClient.wsConnection(pageSettings.service.wsUrl)
    const timer = setTimeout(close, LINGER)
    onWatcherCleanup(() => clearTimeout(timer))
  }, { immediate: true })

  const renew = () => wsClient.renew()
  window.addEventListener('online', renew)
  onScopeDispose(() => {
    window.removeEventListener('online', renew)
    close()
  })
}
