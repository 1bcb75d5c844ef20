/*
 * Answers the two calls of the form that proposes a coin, both reading one list in memory. The
 * first looks for a known site or announcement; the second tests the captcha, then the fields,
 * then repeats, and appends to the list last, so a refused form leaves no trace there.
 */
import { ExactNumber } from '../../app/core/exact-json'
import { checkCaptcha } from '../accounts'
import { Refusal } from '../params'
import type { Endpoints, ParamsOf } from '../endpoint'

/** What was submitted while the stand-in runs. The first one lets anybody try a repeat. */
const submittedCoins: Record<string, unknown>[] = [
  { symbol: 'TAKEN', sitelink: 'https://taken.example.com', officialpost: 'https://social.example.com/taken/status/1' },
]

function isRepeat(params: ParamsOf<'sumitCoinCheck'>): boolean {
  return submittedCoins.some(coin => coin.sitelink === params.text('sitelink') || coin.officialpost === params.text('officialpost'))
}

function checkForm(params: ParamsOf<'sumitCoinAdd'>) {
  for (const name of ['officialpost', 'symbol', 'name', 'sitelink', 'submitteremail'] as const) params.required(name)
  params.choice('appid', [1])
  params.choice('isinfinitysupply', [0, 1])
  // Numeric text such as "1000" fails; a large figure may arrive as an ExactNumber, which passes.
  const isNumber = (value: unknown) => typeof value === 'number' || value instanceof ExactNumber
  // The search stops at the first failing field in the order written, so a bad icon hides a bad
  // totalsupply.
  const wrong = Object.entries({
    icon: /^data:image\/(png|jpe?g);base64,/.test(params.text('icon')),
    onlinetime: Number.isFinite(Date.parse(params.text('onlinetime'))),
    totalsupply: isNumber(params.all().totalsupply),
    circulatingsupply: isNumber(params.all().circulatingsupply),
  }).find(([, isFine]) => !isFine)
  if (wrong) throw new Refusal(400, `参数错误：${wrong[0]}`)
}

export const coinSubmission: Endpoints = {
  sumitCoinCheck: (params) => {
    // One of the two fields suffices, so the post is demanded only when the site is absent.
    if (!params.has('sitelink')) params.required('officialpost')
    return { success: !isRepeat(params) }
  },
  sumitCoinAdd: (params) => {
    checkCaptcha(params.text('hcaptcha_token'))
    checkForm(params)
    if (isRepeat(params)) return { success: false, message: '该项目已提交，请勿重复提交' }
    submittedCoins.push(params.all())
    return { success: true, message: '提交成功' }
  },
}
