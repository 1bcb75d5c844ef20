// Sets the stage for a journey or a picture: who the visitor is, and how the stand-in service behaves.
import { randomUUID } from 'node:crypto'
import type { Page } from '@playwright/test'

/** How the stand-in service shall misbehave; `service/server.ts` tells the modes. */
export interface Order {
  match?: string
  mode: string
  value?: unknown
  times?: number
}

export interface Login {
  email: string
  password: string
  token: string
}

async function post<Data>(address: string, values: object, token = ''): Promise<Data> {
  // on a busy machine a connection that is kept may be closed just as it is used again
  const response = await fetch(address, { method: 'POST', body: JSON.stringify(values), headers: { Connection: 'close', Authorization: token } })
  const { code, msg, data } = await response.json()
  if (Number(code) !== 200) throw new Error(msg)
  return data
}

export const misbehave = (service: string, order: Order) => post<void>(`${service}/stand-in/control`, order)

/** Puts values where the page keeps those that outlive it, at its next start. What the page makes of them stays over a reload. */
export const remember = (page: Page, values: Record<string, unknown>) => page.addInitScript(({ values, mark }) => {
  if (location.protocol !== 'http:' || localStorage.getItem(mark)) return
  localStorage.setItem(mark, 'done')
  for (const [name, data] of Object.entries(values)) {
    localStorage.setItem(`cookie:${name}`, JSON.stringify({ data, expiration_date: Number.MAX_SAFE_INTEGER }))
  }
}, { values, mark: randomUUID() })

/** Registers a new account, as which the page is logged in from its next start. */
export async function logIn(page: Page, service: string): Promise<Login> {
  const form = { scene: 11, email: `user${randomUUID().slice(0, 8)}@example.com`, password: 'Demo-1234', captcha_token: 'stand-in' }
  const code_token = await post<string>(`${service}/api/v2/account/request_code`, form)
  const { nickname, sign, userface, mid } = await post<{ nickname: string, sign: string, userface: string, mid: number }>(
    `${service}/api/v2/account/reg`, { ...form, code_token, code: '123456' },
  )
  await remember(page, { user_name: nickname, user_token: sign, head_image: userface, user_id: mid })
  return { email: form.email, password: form.password, token: sign }
}

/** Fills the default group of an account's watch-list with the hundred biggest coins, behind what it holds. */
export async function fillWatchList(service: string, { token }: Login) {
  const { data }: { data: { code: string }[] } = await (await fetch(`${service}/api/coin/web-coinrank?page=1&type=-1&pagesize=100`)).json()
  await post(`${service}/api/v3/coin/focus_multiple`, { items: data.map(({ code }) => ({ type: 1, groupid: 1, code })) }, token)
}
