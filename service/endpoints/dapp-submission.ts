/*
 * Takes in a DApp form and remembers the site under its code once the form is complete. The same
 * code with another site is then refused, while the same pair may be sent again.
 */
import { Whole } from '../endpoint'
import type { Endpoints, ParamsOf } from '../endpoint'

/** Code of a submitted DApp → its web site. */
const submitted = new Map<string, string>()

const required = ['Name', 'Description', 'Content', 'WebSite', 'PlatformCode', 'CategoryCode', 'TeamEmail'] as const

function isComplete(params: ParamsOf<'dappsubmit'>): boolean {
  const pictures = [params.text('LogoBase64'), ...params.list('ScreenshotsBase64')]
  // Status must be the number 0, 1 or 2; the text "1" fails.
  return required.every(name => params.has(name)) && params.list('Contracts').length > 0 && [0, 1, 2].some(stage => stage === params.all().Status)
    && pictures.length === 4 && pictures.every(picture => picture && !/[^\w+/=]/.test(String(picture)))
}

export const dappSubmission: Endpoints = {
  dappsubmit: (params) => {
    const code = params.text('Code')
    const site = params.text('WebSite')
    // An unknown code falls back on the site just sent, so it never counts as taken.
    const isTaken = (submitted.get(code) ?? site) !== site
    if (isTaken || !isComplete(params)) return new Whole({ Error: -1 })
    if (code) submitted.set(code, site)
    return new Whole({ Error: 0 })
  },
}
