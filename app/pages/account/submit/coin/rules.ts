import { isMailAddress } from '@/core/account-rules'
import { callApi, isSuccess } from '@/core/request'
import { toast, toastFailure } from '@/core/toast'
import { say, type Bilingual, type Language } from '../language'
import { texts, type Texts } from '../texts'
import type { Entries } from './entries'

/** What is wrong with a value, or nothing. An empty text is a fault without words. */
export type Fault = string | undefined

export type Rule = (value: string, entries: Entries, language: Language) => Fault | Promise<Fault>

/** An empty value passes. */
function matches(test: (value: string) => boolean, fault: keyof Texts): Rule {
  return (value, _entries, language) => !value || test(value) ? undefined : texts[language][fault]
}

export const filled: Rule = (value, _entries, language) => value ? undefined : texts[language].empty

export function atMost(length: number, fault: Bilingual = [`最多为${length}个字`, `Up to ${length} words`]): Rule {
  return (value, _entries, language) => value.length > length ? say(fault, language) : undefined
}

/** Anywhere in the text. */
export const address = matches(value => /https?:\/\/[\w-]+\.[\w-]/.test(value), 'noAddress')

export const decimal = matches(value => /^\d+(\.\d+)?$/.test(value), 'noNumber')

export const mailAddress = matches(isMailAddress, 'noMail')

export const symbolFirst: Rule = (_value, { symbol }, language) => {
  if (symbol) return undefined
  void toast('error', texts[language].noSymbol)
  return texts[language].noSymbol
}

/** Nobody has submitted the web site or the post before. */
export const noRepeat: Rule = async (_value, { sitelink, officialpost }, language) => {
  const reply = await callApi('sumitCoinCheck', { sitelink, officialpost })
  if (!reply) void toastFailure(reply)
  if (!isSuccess(reply) || !reply?.data) return ''
  return reply.data.success ? undefined : texts[language].repeat
}

/** Rules behind a broken one are not run. */
export async function firstFault(rules: readonly Rule[], ...given: Parameters<Rule>): Promise<Fault> {
  for (const rule of rules) {
    const fault = await rule(...given)
    if (fault !== undefined) return fault
  }
  return undefined
}
