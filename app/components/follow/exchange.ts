import { reactive, watch } from 'vue'
import type { StarValue } from '@/components/table/column'
import { callApi } from '@/core/request'
import { isAgreed, useAccount, type LoginWay } from '@/store'

/** Follows exchanges and ends that. `loginAgain` is where a user goes whose login the service knows no longer. */
export function useExchangeFollow(loginAgain?: LoginWay) {
  const account = useAccount()
  /** What the service has agreed to since the page opened, by the exchange's code. */
  const agreed = reactive(new Map<string, boolean>())
  const busy = reactive(new Set<string>())
  watch(() => account.token, () => agreed.clear())

  /** Whether the service has made the change. A user without a login is asked for one. */
  async function setFollowed(code: string, isOn: boolean): Promise<boolean> {
    const { token, authorized: { isAwaited } } = account
    if (!token) account.showLogin()
    if (!token || busy.has(code)) return false
    busy.add(code)
    const reply = await callApi('addExchange', { code, type: isOn ? 1 : 2, token }, { isAwaited })
    busy.delete(code)
    if (!isAgreed(reply, loginAgain)) return false
    agreed.set(code, isOn)
    return true
  }

  /** The star of an exchange that the page's reply gave as followed, or as not. */
  function starOf(code: string, cameFollowed: boolean): StarValue {
    const isOn = account.iflogin && (agreed.get(code) ?? cameFollowed)
    return { isOn, isBusy: busy.has(code), title: isOn ? '取消关注' : '关注', press: () => void setFollowed(code, !isOn) }
  }

  return { setFollowed, starOf }
}
