import { ref } from 'vue'
import { useNotice } from '@/components/controls/notice'
import { $exitFullscreen } from '@/core/full-screen'
import { isSuccess, type ApiReply } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useAccount } from '@/store'

/** Sends what only a user who is logged in can give, one thing at a time, and thanks for it once the service has taken it. */
export function useParticipation(thanks: string) {
  const account = useAccount()
  const sending = ref(false)
  const { notice, tell } = useNotice(2000)

  function askLogin() {
    void $exitFullscreen()
    account.showLogin()
  }

  /** Tells whether it was taken. */
  async function send(request: (login: typeof account.authorized) => Promise<Omit<ApiReply<unknown>, 'data'> | undefined>): Promise<boolean> {
    if (!account.iflogin) askLogin()
    if (!account.iflogin || sending.value) return false
    sending.value = true
    const reply = await request(account.authorized)
    sending.value = false
    if (isSuccess(reply)) tell(thanks)
    else void toastFailure(reply)
    return isSuccess(reply)
  }

  return { sending, notice, askLogin, send }
}
