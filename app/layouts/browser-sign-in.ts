import { onScopeDispose, watch } from 'vue'
import { useRoute } from 'vue-router'
import { beginSession } from '@/components/account/account-service'
import { callApi } from '@/core/request'
import { useAccount } from '@/store'

const ASK_EVERY = 2000

/** Completes a sign-in that the user began here and goes through in the system's browser. */
export function useBrowserSignIn() {
  const account = useAccount()
  const route = useRoute()
  let timer: ReturnType<typeof setTimeout> | undefined

  const isAwaited = () => account.appUUID !== '' && (account.confirmLogin || route.name === 'user-login')

  async function ask() {
    clearTimeout(timer)
    const id = account.appUUID
    const reply = await callApi('accountSignIn', { web_token: id })
    if (id !== account.appUUID || !isAwaited()) return
    if (reply?.code !== 200) {
      timer = setTimeout(ask, ASK_EVERY)
      return
    }
    account.setAppUUID('')
    beginSession(reply.data)
  }

  watch(isAwaited, (awaited) => {
    clearTimeout(timer)
    if (awaited) timer = setTimeout(ask, ASK_EVERY)
  }, { immediate: true })

  // back from the browser: the answer is there, and the timers of a hidden window were slow
  const askAtOnce = () => {
    if (!document.hidden && isAwaited()) void ask()
  }
  document.addEventListener('visibilitychange', askAtOnce)
  window.addEventListener('focus', askAtOnce)
  onScopeDispose(() => {
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', askAtOnce)
    window.removeEventListener('focus', askAtOnce)
  })
}
