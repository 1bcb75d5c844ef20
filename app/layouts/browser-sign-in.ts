import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { beginSession } from '@/components/account/session'
import { callApi } from '@/core/request'
import { usePolling } from '@/core/retry'
import { useAccount } from '@/store'

const ASK_EVERY = 2000

/** Completes a sign-in that the user began here and goes through in the system's browser. */
export function useBrowserSignIn() {
  const account = useAccount()
  const route = useRoute()
  /** Id of the sign-in that somebody waits for here. */
  const awaited = computed(() => account.confirmLogin || route.name === 'user-login' ? account.appUUID : '')

  async function ask() {
    const id = awaited.value
    const reply = await callApi('accountSignIn', { web_token: id })
    if (id === awaited.value) beginSession(reply)
    return reply !== undefined
  }

  usePolling(ask, () => awaited.value ? ASK_EVERY : 0, ASK_EVERY)
}
