import { onScopeDispose } from 'vue'
import type { ApiReply } from '@/core/api/envelope'
import { passCaptcha } from '@/core/captcha'
import { callApi, isSuccess } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useShown } from '@/core/use-interval'
import { useDisplay } from '@/store'

/** Whether the account service did what it was asked. If not, the user hears why, in its own words. */
export function accepted<T>(reply: ApiReply<T> | undefined): reply is ApiReply<T> {
  if (isSuccess(reply)) return true
  void toastFailure(reply)
  return false
}

/** Whether the reader still has the form: who has closed it, or turned to another one, wants nothing done. */
export function useStay() {
  const isShown = useShown()
  let isLeft = false
  onScopeDispose(() => { isLeft = true })
  return () => !isLeft && isShown()
}

/** Asks for a captcha: gives the token of a passed one, unless the reader has left the form meanwhile, or it is no longer `isOpen`. */
export function useCaptcha(isOpen = () => true) {
  const isStaying = useStay()
  return () => passCaptcha(useDisplay().dayMode ? 'light' : 'dark', () => isStaying() && isOpen())
}

/** What a mailed code is for: a new password, or a new account, which the login dialog asks for with a text. */
export type MailScene = 9 | 11 | '11'

/** Mails a code, once the captcha is passed. The answer's `data` goes back to the service together with the code. */
export function useMailedCode() {
  const askCaptcha = useCaptcha()
  return async (email: string, scene: MailScene): Promise<ApiReply<string> | undefined> => {
    const captcha_token = await askCaptcha()
    if (!captcha_token) return undefined
    const reply = await callApi('accountRequestCode', { email, scene, captcha_token })
    return accepted(reply) ? reply : undefined
  }
}
