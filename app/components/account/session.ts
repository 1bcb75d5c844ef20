import type { LoginReply } from '@/core/api/account'
import type { ApiReply } from '@/core/api/envelope'
import { isSuccess } from '@/core/request'
import { useAccount } from '@/store'

/** Begins the session that a login, a registration or a sign-in in the browser has answered with. Without a token there is none. */
export function beginSession(reply: ApiReply<LoginReply> | undefined): boolean {
  const { nickname = '', sign, userface = '', mid = '' } = isSuccess(reply) && reply?.data || {}
  if (!sign) return false
  useAccount().save({ user_name: nickname, user_token: sign, head_image: userface, user_id: String(mid) })
  return true
}
