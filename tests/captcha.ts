import type { Page } from '@playwright/test'

/** Puts an operator's site key in place before the page's code reads the settings. Holds from the page's next start. */
export const demandCaptcha = (page: Page) => page.addInitScript(() => document.addEventListener('readystatechange', () => {
  const settings = document.getElementById('settings')
  if (settings) settings.textContent = JSON.stringify({ ...JSON.parse(settings.textContent), captchaSiteKey: 'key' })
}, { once: true }))

/** Takes the place of the captcha service's script. The challenge is the text of a function whose outcome is the token. */
export const serveCaptcha = (page: Page, challenge: string) => page.route('https://js.hcaptcha.com/**', route => route.fulfill({
  contentType: 'text/javascript',
  body: `const challenge = ${challenge}
    window.hcaptcha = { render: () => 'id', remove() {}, execute: async () => ({ response: await challenge() }) }
    captchaLoaded()`,
}))
