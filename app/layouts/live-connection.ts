import { onScopeDispose, watchEffect } from 'vue'
import { useRoute } from 'vue-router'
import { pageSettings } from '@/core/settings'
import { wsClient } from '@/core/stream'
import { useSettledVisibility } from './visibility'

/** Routes with live prices: home, futures, watch-list, coin. */
const liveRoutes = ['index', 'futures', 'userticker', 'currencies-coinCode']

/** Keeps the stream connected just while a page with live prices can be seen. */
export function useLiveConnection() {
  const route = useRoute()
  const shown = useSettledVisibility()
  watchEffect(() => {
    if (shown.value && liveRoutes.includes(String(route.name))) wsClient.open(pageSettings.service.stream)
    else wsClient.close()
  })

  const renew = () => wsClient.renew()
  window.addEventListener('online', renew)
  onScopeDispose(() => {
    window.removeEventListener('online', renew)
    wsClient.close()
  })
}
