import { onScopeDispose, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { eventBus } from '@/core/event-bus'
import { pageSettings } from '@/core/settings'
import { wsClient } from '@/core/stream'
import { useSettledVisibility } from './visibility'

/** Seconds that the window may stay hidden before the chart is too old to go on with. */
const IDLE_LIMIT = 300

/**
 * Keeps the stream connected while the K-line page is open, also behind other windows for a while.
 * Gives whether the window was hidden for too long, so that only a reload helps.
 */
export function useKlineConnection() {
  const route = useRoute()
  const shown = useSettledVisibility()
  const idle = ref(false)

  let hiddenSince = 0
  /** Tens of seconds hidden so far. */
  let tens = 0
  let ticking: ReturnType<typeof setInterval> | undefined

  // the timers of a hidden page run late, so the time is read from the clock
  function countHidden() {
    const seconds = Math.floor((Date.now() - hiddenSince) / 1000)
    const before = tens
    tens = Math.floor(seconds / 10)
    if (seconds <= (route.query.shortTimeMode ? 1 : IDLE_LIMIT)) return
    idle.value = true
    wsClient.wsClose()
    if (tens > before) eventBus.emit('updateMarketTop')
  }

  watch(shown, (isShown) => {
    clearInterval(ticking)
    if (isShown) return
    hiddenSince = Date.now()
    tens = 0
    ticking = setInterval(countHidden, 1000)
  })

  wsClient.wsConnection(pageSettings.service.wsUrl)
  const drop = () => wsClient.wsClear()
  const renew = () => wsClient.renew()
  window.addEventListener('offline', drop)
  window.addEventListener('online', renew)
  onScopeDispose(() => {
    window.removeEventListener('offline', drop)
    window.removeEventListener('online', renew)
    clearInterval(ticking)
    wsClient.wsClose()
  })

  return idle
}
