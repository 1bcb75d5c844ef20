import { $jumpUrl } from '@/core/address'
import { isLoginExpired, isSuccess, type ApiReply } from '@/core/request'
import { toast, toastFailure } from '@/core/toast'
import { useAccount } from './account'

/** Where a user logs in: in the dialog, at once, or on the login page, after a second to read why; or nowhere unasked. */
export type LoginWay = 'dialog' | 'page' | 'none'

/** Ends a login that the service knows no longer, says so, and offers a new one. */
export function endExpiredLogin(way: LoginWay = 'dialog', reason = '登录超时') {
  const account = useAccount()
  account.end()
  void toast('error', reason)
  if (way === 'dialog') account.showLogin()
  else if (way === 'page') setTimeout($jumpUrl, 1000, '/user/login/')
}

/** Whether the service did what a user who is logged in asked for. If not, the user hears why. */
export function isAgreed<Reply extends ApiReply<unknown>>(reply: Reply | undefined, way?: LoginWay): reply is Reply {
  if (isSuccess(reply)) return true
  if (isLoginExpired(reply)) endExpiredLogin(way)
  else void toastFailure(reply)
  return false
}
