/*
 * Handles signing in, registering, recovering a password and changing an account's details. Each
 * handler checks its parameters and leaves accounts, codes and sessions to the accounts module,
 * whose refusals end the request. Recovery by phone takes three calls in order: a code is sent,
 * the right code is exchanged for a token kept in `proven`, and that token allows a new password.
 * Handlers for someone logged in find the account through the token of the context.
 */
import { randomUUID } from 'node:crypto'
import {
  accountAt, accountOf, beginSession, checkCaptcha, checkCode, checkPassword, endSession, enter, faceOf, findAccount, register, sendCode,
  setPassword, takeSignIn,
} from '../accounts'
import { Refusal } from '../params'
import type { Account } from '../accounts'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Params } from '../params'

/** What a code is asked for. */
const RECOVERY = 9
const REGISTRATION = 11
const BINDING = 20
const CHANGE = 21

/**
 * Each call begins a new session, so it belongs at the end, after all checks have passed.
 */
function loginReply(account: Account, { origin }: Context) {
  return { nickname: account.nickname, sign: beginSession(account), userface: faceOf(account, origin), mid: account.id }
}

/**
 * Area code and number are joined by one space, 44 and 123 to `44 123`. This is the form in which
 * accounts are looked up, and `accountInfo` splits at that space to show the number alone.
 */
const phoneOf = <Name extends string>(params: Params<Name>, code: NoInfer<Name>, number: NoInfer<Name>) => `${params.required(code)} ${params.required(number)}`

/**
 * `scenes` limits what the code may have been asked for, so a handler for registration does not
 * accept the scene of a recovery.
 */
function checkMailedCode(params: ParamsOf<'accountVerifyCode'>, scenes: number[]) {
  checkCode(params.text('code_token'), params.required('email'), params.choice('scene', scenes), params.required('code'))
}

/** Phones whose code was right: token → account. */
const proven = new Map<string, Account>()

export const account: Endpoints = {
  accountLogin: (params, context) => {
    const byPhone = params.choice('scene', [4, 5]) === 5
    const address = byPhone ? phoneOf(params, 'area_code', 'phone') : params.required('email')
    checkCaptcha(params.text('captcha_token'))
    return loginReply(enter(address, params.required('password')), context)
  },
  accountRequestCode: (params) => {
    const scene = params.choice('scene', [RECOVERY, REGISTRATION])
    const email = params.required('email')
    checkCaptcha(params.text('captcha_token'))
    // Called only for its check that the account exists; the result is dropped. Registration skips
    // it, as the address is still new there.
    if (scene === RECOVERY) accountAt(email)
    return sendCode(email, scene)
  },
  accountVerifyCode: (params) => {
    checkMailedCode(params, [REGISTRATION])
    if (findAccount(params.text('email'))) throw new Refusal(403, '该邮箱已被注册')
    return null
  },
  accountRegister: (params, context) => {
    checkMailedCode(params, [REGISTRATION])
    return loginReply(register(params.text('email'), params.required('password')), context)
  },
  accountResetPassword: (params) => {
    checkMailedCode(params, [RECOVERY])
    setPassword(accountAt(params.text('email')), params.required('password'))
    return null
  },
  getPhoneCode: (params) => {
    const phone = phoneOf(params, 'areacode', 'mobile')
    params.choice('type', [2])
    checkCaptcha(params.text('hcaptcha_token'))
    accountAt(phone)
    // The phone itself serves as the token of the code, since this answer returns none to the
    // client. `vertifyPhoneCode` therefore passes the phone twice.
    sendCode(phone, RECOVERY, phone)
    return null
  },
  vertifyPhoneCode: (params) => {
    const phone = phoneOf(params, 'areacode', 'mobile')
    params.choice('type', [2])
    checkCode(phone, phone, RECOVERY, params.required('sms_code'))
    const token = randomUUID()
    // Kept in memory only: after a restart the phone has to be verified again.
    proven.set(token, accountAt(phone))
    return { token }
  },
  setPwd: (params) => {
    const account = proven.get(params.required('token'))
    if (!account) throw new Refusal(400, '请先验证手机号')
    if (params.required('password') !== params.text('confirm_password')) throw new Refusal(400, '两次密码不一致')
    setPassword(account, params.text('password'))
    return null
  },
  accountSignIn: (params, context) => loginReply(takeSignIn(params.required('web_token')), context),
  zvkLogOut: (_params, { token }) => {
    endSession(token)
    return null
  },
  accountInfo: (_params, { token }) => {
    const { phone, email } = accountOf(token)
    return { phone: phone.split(' ')[1] ?? '', email, password_status: 1 }
  },
  accountUpdatePassword: (params, { token }) => {
    const account = accountOf(token)
    checkPassword(account, params.required('password_old'), '旧密码错误')
    setPassword(account, params.required('password_new'))
    return null
  },
  accountUpdateEmailCode: (params, { token }) => {
    const account = accountOf(token)
    // The account decides the one scene allowed: `CHANGE` when it has an email, `BINDING` when it
    // has none. Only a change asks for the password.
    const scene = params.choice('scene', [account.email ? CHANGE : BINDING])
    checkCaptcha(params.text('captcha_token'))
    if (scene === CHANGE) checkPassword(account, params.required('password'))
    return sendCode(params.required('email'), scene)
  },
  accountUpdateEmail: (params, { token }) => {
    const account = accountOf(token)
    checkMailedCode(params, [BINDING, CHANGE])
    if (findAccount(params.text('email'))) throw new Refusal(403, '该邮箱已被使用')
    // An account without an email sets its password along with the first one. This must run before
    // the next line, which fills the field being tested.
    if (!account.email) setPassword(account, params.required('password'), token)
    account.email = params.text('email')
    return null
  },
  feedback: (params) => {
    params.choice('type', [1, 2, 3])
    params.required('intro')
    return null
  },
}
