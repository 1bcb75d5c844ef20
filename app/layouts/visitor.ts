import type { Router } from 'vue-router'
import { pageSettings } from '@/core/settings'
import { cookieStore } from '@/core/storage'
import { useAccount } from '@/store'

const WEEK = { expires: 7 }
const phones = /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i
/** Pages that the mobile web site doesn't have. */
const desktopOnly = /eth|defi|futures|dcep|gray|data|dex|submit\/coin/

/** The account's own pages end with the login; any other stays as it is. */
export function leaveOwnPages({ currentRoute, push }: Router) {
  if (currentRoute.value.path.startsWith('/user/')) void push('/')
}

/** Takes up what another window has changed of the login. */
function followLogin(account: ReturnType<typeof useAccount>, router: Router) {
  const { token } = account
  account.restore()
  if (account.iflogin) account.hideLogin()
  if (token && token !== account.token) leaveOwnPages(router)
}

/** Gives the visitor an anonymous id, and sends phones to the mobile web site unless they chose this one. */
export async function greetVisitor(router: Router) {
  const uid = crypto.randomUUID()
  if (!cookieStore.get('uid')) cookieStore.set('uid', uid, WEEK)
  const account = useAccount()
  account.setUid(uid)
  addEventListener('storage', () => followLogin(account, router))

  await router.isReady()
  const { path, query } = router.currentRoute.value
  if (query.browsemode === 'mobile' || query.browsemode === 'pc') cookieStore.set('browsemode', query.browsemode, WEEK)
  const { mobileSite } = pageSettings.service
  if (mobileSite && phones.test(navigator.userAgent) && cookieStore.get('browsemode') !== 'pc' && !desktopOnly.test(path)) {
    location.href = mobileSite + path
  }
}
