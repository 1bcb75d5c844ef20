import { pageSettings } from './settings'
import { toast } from './toast'

const SCRIPT = 'https://js.hcaptcha.com/1/api.js?render=explicit&onload=captchaLoaded'
const PATIENCE = 15_000

/** What the captcha service's script offers. */
interface Captcha {
  render(place: HTMLElement, options: { sitekey: string, size: 'invisible', theme: 'light' | 'dark' }): string
  execute(widget: string, options: { async: true }): Promise<{ response: string }>
  remove(widget: string): void
}

declare global {
  interface Window {
    hcaptcha?: Captcha
    captchaLoaded?: () => void
  }
}

/**
 * Lets the captcha service make sure that a person is there. Resolves with the token for the request that follows,
 * or with nothing: the user closed the challenge, or it failed and the user has been told.
 * Who `isHere` no longer sees no challenge and hears nothing.
 */
export async function passCaptcha(theme: 'light' | 'dark', isHere: () => boolean): Promise<string | undefined> {
  const sitekey = pageSettings.captchaSiteKey
  // without a key there is no such service: the stand-in takes everybody for a person
  if (!sitekey) return 'stand-in'
  try {
    const captcha = await loadCaptcha()
    const token = isHere() && await runChallenge(captcha, sitekey, theme)
    if (!isHere()) return undefined
    if (!token) toast('error', '请完成验证')
    return token || undefined
  } catch (reason) {
    console.error('hCaptcha error:', reason)
    if (isHere() && reason !== 'challenge-closed' && reason !== 'challenge-expired') toast('error', '网络错误')
    return undefined
  }
}

async function runChallenge(captcha: Captcha, sitekey: string, theme: 'light' | 'dark'): Promise<string> {
  const place = document.body.appendChild(document.createElement('div'))
  const widget = captcha.render(place, { sitekey, size: 'invisible', theme })
  try {
    return (await captcha.execute(widget, { async: true })).response
  } finally {
    captcha.remove(widget)
    place.remove()
  }
}

/** Fetches the script with the first challenge; one that failed is fetched again with the next. */
function loadCaptcha(): Promise<Captcha> {
  if (window.hcaptcha) return Promise.resolve(window.hcaptcha)
  return new Promise((resolve, reject) => {
    window.captchaLoaded = () => window.hcaptcha && resolve(window.hcaptcha)
    setTimeout(reject, PATIENCE, new Error('The captcha service did not load'))
    document.head.append(Object.assign(document.createElement('script'), { src: SCRIPT, onerror: reject }))
  })
}
