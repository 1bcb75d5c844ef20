import { computed, onScopeDispose, watch } from 'vue'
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

  /** Id of the sign-in that somebody waits for here. */
  const awaited = computed(() => account.confirmLogin || route.name === 'user-login' ? account.appUUID : '')

  async function ask() {
    clearTimeout(timer)
    const id = awaited.value
    const reply = await callApi('accountSignIn', { web_token: id })
    if (id !== awaited.value) return
    if (reply?.code !== 200) {
      timer = setTimeout(ask, ASK_EVERY)
      return
    }
    account.setAppUUID('')
    beginSession(reply.data)
  }

  watch(awaited, (id) => {
    clearTimeout(timer)
    if (id) timer = setTimeout(ask, ASK_EVERY)
  }, { immediate: true })

  // back from the browser: the answer is there, and the timers of a hidden window were slow
  const askAtOnce = () => {
    if (!document.hidden && awaited.value) void ask()
  }
  document.addEventListener('visibilitychange', askAtOnce)
  window.addEventListener('focus', askAtOnce)
  onScopeDispose(() => {
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', askAtOnce)
    window.removeEventListener('focus', askAtOnce)
  })
}
