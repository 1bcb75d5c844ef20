/*
 * Serves the signed-in user's profile, picture, settings and wallet, and checks whether a contact
 * is an official one. The profile handlers go through memberOf, which refuses an unknown session
 * with code 13, while the wallet handlers use accountOf. Changes are written straight to the
 * account object, so later requests that find the same object see them.
 */
import { accountOf, faceOf, findSession, rename } from '../accounts'
import { momentText } from '../market/time'
import { Refusal } from '../params'
import { keepUpload } from '../uploads'
import { contacts } from './site'
import type { Endpoints } from '../endpoint'

/** The member service has a code of its own for a login that it doesn't know. */
function memberOf(token: string) {
  const account = findSession(token)
  if (!account) throw new Refusal(13, '用户未登录')
  return account
}

export const member: Endpoints = {
  getUserInfo: (_params, { token, origin }) => {
    const account = memberOf(token)
    return { userface: faceOf(account, origin), nickname: account.nickname, mobile: account.phone.split(' ')[1], createdate: momentText(account.since) }
  },
  uploadPic: (params, { token, origin }) => {
    // Both tokens must lead to the very same account object; an unknown one already fails in
    // memberOf with 13.
    if (memberOf(token) !== memberOf(params.required('access_token'))) throw new Refusal(400, '参数错误：access_token')
    return `${origin}/${keepUpload(params.all().file)}`
  },
  userSetting: (params, { token, origin }) => {
    const account = memberOf(token)
    const value = params.required('value')
    // A new face must lie under this service's own static path; otherwise the old one stays.
    if (params.choice('field', ['avatar', 'name']) === 'name') rename(account, value)
    else if (value.startsWith(`${origin}/static/`)) account.face = value
    else throw new Refusal(400, '头像地址无效')
    return null
  },
  getCandyAddress: (params) => {
    const { wallet } = accountOf(params.text('token'))
    return wallet ? [{ coinaddr: wallet }] : []
  },
  editCandy: (params) => {
    const account = accountOf(params.text('token'))
    // Called only for its check; the result isn't needed.
    params.choice('code', ['ethereum'])
    // Tested before the assignment, so a malformed address leaves the stored wallet as it was.
    if (!/^0x[\da-fA-F]{40}$/.test(params.required('tokenaddr'))) throw new Refusal(400, '不是有效的ETH地址')
    account.wallet = params.text('tokenaddr')
    return null
  },
  checkContact: (params) => {
    if (!Object.values(contacts).includes(params.required('q'))) throw new Refusal(404, '非官方渠道')
    return null
  },
}
