import { app, session, type Session } from 'electron'
import type { AppUpdater } from 'electron-updater'
import type { ProxySettings } from '../bridge'
import { proxyRule } from '../proxy'

/** Without arguments it gives the request up; one that is never answered waits for ever. */
type Answer = (...login: string[]) => void

/** Keeps the user's proxy on the page's session, and on the one that the updater has for itself. */
export class ElectronProxy {
  private proxy: ProxySettings | undefined
  private updaterSession: Session | undefined

  constructor() {
    app.on('login', (event, _contents, { firstAuthAttempt }, { isProxy }, answer) => {
      if (!isProxy || !firstAuthAttempt || !this.proxy?.username) return
      event.preventDefault()
      answer(this.proxy.username, this.proxy.password)
    })
  }

  async set(proxy?: ProxySettings) {
    this.proxy = proxy
    await Promise.all([this.apply(session.defaultSession), this.updaterSession && this.apply(this.updaterSession)])
  }

  /** The updater's requests don't reach the program's `login` event either. */
  async cover(updater: AppUpdater) {
    let isAnswered = false
    updater.on('checking-for-update', () => { isAnswered = false })
    updater.on('login', ({ isProxy }, answer: Answer) => {
      // the session remembers a good login: asked again, it was refused
      if (!isProxy || isAnswered || !this.proxy?.username) return answer()
      isAnswered = true
      answer(this.proxy.username, this.proxy.password)
    })
    this.updaterSession = updater.netSession
    if (this.proxy) await this.apply(this.updaterSession)
  }

  private async apply(to: Session) {
    await to.setProxy(this.proxy ? { proxyRules: proxyRule(this.proxy) } : { mode: 'direct' })
    await to.clearAuthCache()
    await to.closeAllConnections()
  }
}
