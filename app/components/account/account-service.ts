import type { LoginReply } from '@/core/api/account'
import type { ApiReply } from '@/core/api/envelope'
import { passCaptcha } from '@/core/captcha'
import { callApi, isSuccess } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useAccount, useDisplay } from '@/store'

/** Whether the account service did what it was asked. If not, the user hears why, in its own words. */
export function accepted<T>(reply: ApiReply<T> | undefined): reply is ApiReply<T> {
  if (isSuccess(reply)) return true
  void toastFailure(reply)
  return false
}

/** Begins the session that a login, a registration or a sign-in in the browser has answered with. Without a token there is none. */
export function beginSession(reply: ApiReply<LoginReply> | undefined): boolean {
  const { nickname = '', sign, userface = '', mid = '' } = isSuccess(reply) && reply?.data || {}
  if (!sign) return false
  useAccount().save({ user_name: nickname, user_token: sign, head_image: userface, user_id: mid })
  return true
}

/** The token of a captcha that the user has just passed, if so. */
export const askCaptcha = () => passCaptcha(useDisplay().dayMode ? 'light' : 'dark')

/** What a mailed code is for. */
type MailScene = 9 | 11

/** Mails a code, once the captcha is passed. The answer's `data` goes back to the service together with the code. */
export async function mailCode(email: string, scene: MailScene): Promise<ApiReply<string> | undefined> {
  const captcha_token = await askCaptcha()
  if (!captcha_token) return undefined
  const reply = await callApi('accountRequestCode', { email, scene, captcha_token })
  return accepted(reply) ? reply : undefined
}
