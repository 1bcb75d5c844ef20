// What the account's own pages share.
import { toast } from '@/core/toast'
import { useAccount } from '@/store'

/** A phone number without its 4th to 7th digits. */
export const maskedPhone = (phone = '') => phone.replace(/(?<=^.{3,6})./g, '*')

/** Whether somebody is logged in. If not, the user is asked to. */
export function hasLogin(request = '请先登录'): boolean {
  const account = useAccount()
  if (account.iflogin) return true
  account.end()
  void toast('error', request)
  return false
}
