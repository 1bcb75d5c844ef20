import type { FormItemRule } from 'element-plus'
import { parsePhoneNumberFromString } from 'libphonenumber-js/max'
import { meantText } from './input'

/** Where people have their mail; the address field offers these. */
export const mailDomains = ['gmail.com', 'qq.com', 'outlook.com', 'icloud.com']

/** Whether a code can be sent there. */
export function isMailAddress(text: string): boolean {
  return /^[\w.+-]+@[\w-]+(\.[\w-]+)+$/.test(text)
}

/** A phone number as it is dialled behind its calling code, however it is written: +86 138-0013-8000 is 13800138000. */
export const phoneDigits = (areaCode: string | number, typed: string) =>
  meantText(typed).replace(/[^\p{L}\d+]/gu, '').replace(new RegExp(`^(\\+|00)${areaCode}`), '')

/** Whether the number exists in the numbering plan of its calling code. */
export function isPhoneNumber(areaCode: string | number, phone: string): boolean {
  return parsePhoneNumberFromString(`+${areaCode}${phone}`)?.isValid() ?? false
}

const required = (message: string): FormItemRule => ({ required: true, message, trigger: 'blur' })

function holds(test: (text: string) => boolean, message: string, trigger: FormItemRule['trigger'] = 'blur'): FormItemRule {
  return { trigger, validator: (_rule, text, done) => done(test(text) ? undefined : message) }
}

/** What the fields of the account forms ask for. The texts are those of the forms that use them. */
export const accountRules = {
  mail: (wrong = '邮箱地址无效') => [required('请填写邮箱'), { type: 'email', message: wrong, trigger: 'blur' } satisfies FormItemRule],
  // also on leaving the field: there the other rule alone would pass, and wipe the message of a wrong number
  phone: (areaCode: () => string | number, wrong = '手机号码格式不正确') =>
    [required('请填写手机号'), holds(phone => !phone || isPhoneNumber(areaCode(), phone), wrong, ['change', 'blur'])],
  code: (missing = '请填写验证码') => [required(missing)],
  password: (missing = '请填写密码') => [required(missing), { min: 6, message: '密码长度需要大于6', trigger: 'blur' } satisfies FormItemRule],
  repetition: (password: () => string, missing = '请再次填写密码') =>
    [required(missing), holds(text => !text || text === password(), '两次密码不一致')],
}
