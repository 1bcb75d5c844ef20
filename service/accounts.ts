/**
 * The accounts of the stand-in; they live as long as it runs. What it accepts:
 *
 *   account  demo@example.com, or +86 138 0013 8000, with the password Demo-1234
 *            +86 139 0013 9000 with the same password, which has no e-mail address yet
 *   codes    123456, once one was asked for (by e-mail or SMS); nothing is ever sent
 *   captcha  the token `stand-in`
 */
import { randomUUID, scryptSync } from 'node:crypto'
import { anchor, DAY, secondNow } from './market/time'
import { Refusal } from './params'

const CODE = '123456'
const CAPTCHA = 'stand-in'

export interface Account {
  id: number
  nickname: string
  email: string
  /** Calling code and number, `86 13800138000`; empty for none. */
  phone: string
  password: Buffer
  /** When it was registered, in seconds. */
  since: number
  /** Address of the avatar that its owner has chosen. */
  face?: string
  /** Where its give-aways go. */
  wallet?: string
}

const seal = (password: string) => scryptSync(password, 'stand-in', 32, { N: 1024 })

function sealNew(password: string): Buffer {
  if (password.length < 6) throw new Refusal(400, '密码长度需要大于6')
  return seal(password)
}

const accounts: Account[] = [
  { id: 1, nickname: '演示用户', email: 'demo@example.com', phone: '86 13800138000', password: seal('Demo-1234'), since: anchor - 811.37 * DAY },
  { id: 2, nickname: '手机用户', email: '', phone: '86 13900139000', password: seal('Demo-1234'), since: anchor - 96.71 * DAY },
]

export const faceOf = ({ id, face }: Account, origin: string) => face ?? `${origin}/static/avatar/${id}.svg`

const sessions = new Map<string, Account>()

export function beginSession(account: Account): string {
  const token = randomUUID()
  sessions.set(token, account)
  return token
}

export function endSession(token: string) {
  sessions.delete(token)
}

export function findSession(token: string): Account | undefined {
  return sessions.get(token)
}

/** The account behind a login token, which must be valid. */
export function accountOf(token: string): Account {
  const account = findSession(token)
  if (!account) throw new Refusal(401, '登录已过期，请重新登录')
  return account
}

export function findAccount(address: string): Account | undefined {
  return accounts.find(account => account.email.toLowerCase() === address.toLowerCase() || account.phone === address)
}

/** The account of an address, which must have one. */
export function accountAt(address: string): Account {
  const account = findAccount(address)
  if (!account) throw new Refusal(404, '该账号尚未注册')
  return account
}

/** The account of an address, if the password is the right one. */
export function enter(address: string, password: string): Account {
  const account = accountAt(address)
  checkPassword(account, password, '账号或密码错误')
  return account
}

export function checkPassword(account: Account, password: string, refusal = '密码错误') {
  if (!account.password.equals(seal(password))) throw new Refusal(400, refusal)
}

export function register(email: string, password: string): Account {
  if (findAccount(email)) throw new Refusal(403, '该邮箱已被注册')
  const account = { id: accounts.length + 1, nickname: email.split('@')[0] ?? email, email, phone: '', password: sealNew(password), since: secondNow() }
  accounts.push(account)
  return account
}

export function rename(account: Account, nickname: string) {
  if (nickname.length > 15) throw new Refusal(400, '昵称过长')
  if (accounts.some(other => other !== account && other.nickname === nickname)) throw new Refusal(403, '该昵称已被使用')
  account.nickname = nickname
}

/** A new password ends the account's logins, all but the one that is `kept`. */
export function setPassword(account: Account, password: string, kept?: string) {
  account.password = sealNew(password)
  for (const [token, owner] of sessions) if (owner === account && token !== kept) sessions.delete(token)
}

export function checkCaptcha(token: string) {
  if (token !== CAPTCHA) throw new Refusal(400, '人机验证未通过，请重试')
}

/** Codes on their way: the token that must come back with a code → whom and what it is for. */
const codes = new Map<string, string>()

/** "Sends" a code to an address, and returns the token that must come back with it. */
export function sendCode(address: string, purpose: number, token: string = randomUUID()): string {
  codes.set(token, `${purpose} ${address}`)
  return token
}

export function checkCode(token: string, address: string, purpose: number, code: string) {
  if (codes.get(token) !== `${purpose} ${address}`) throw new Refusal(400, '请先获取验证码')
  if (code !== CODE) throw new Refusal(400, '验证码错误')
}

/** Sign-ins that were completed in a browser, by the token that the client waits with. */
const signIns = new Map<string, Account>()

export function completeSignIn(webToken: string) {
  const [demo] = accounts
  if (demo) signIns.set(webToken, demo)
}

export function takeSignIn(webToken: string): Account {
  const account = signIns.get(webToken)
  if (!account) throw new Refusal(100, '等待浏览器完成登录')
  signIns.delete(webToken)
  return account
}
