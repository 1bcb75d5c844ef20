import { mapValues } from 'es-toolkit'

export type Language = 'zh' | 'en'

/** A text in both languages. */
export type Bilingual = readonly [zh: string, en: string]

export const say = ([zh, en]: Bilingual, language: Language) => language === 'zh' ? zh : en

/** Makes a table of texts one that is read by language: `texts.en.title`. No text can be missing in either. */
export function textTable<Name extends string>(table: Record<Name, Bilingual>): Record<Language, Record<Name, string>> {
  return { zh: mapValues(table, text => say(text, 'zh')), en: mapValues(table, text => say(text, 'en')) }
}
