import { md5 } from 'js-md5'
import { pageSettings } from './settings'

const TIMEOUT = 30_000
const { translation } = pageSettings.service

/** One line of a translated text. */
export interface TranslatedLine {
  src: string
  dst: string
}

/** Translates English into Chinese; with `all`, line by line. It rejects when the service can't be reached. */
export async function $trans(text: string): Promise<string>
export async function $trans(text: string, all: true): Promise<TranslatedLine[]>
export async function $trans(text: string, all = false): Promise<string | TranslatedLine[]> {
  const lines = text && translation ? await translate(text) : []
  return all ? lines : lines[0]?.dst ?? ''
}

async function translate(text: string): Promise<TranslatedLine[]> {
  try {
    const response = await fetch(`${translation}?${signed(text)}`, { signal: AbortSignal.timeout(TIMEOUT) })
    if (!response.ok) throw new Error(`HTTP status ${response.status}`)
    const reply: { trans_result?: TranslatedLine[] } = await response.json()
    return reply.trans_result ?? []
  } catch (reason) {
    console.error('The translation service did not answer:', reason)
    throw reason
  }
}

/** The parameters, signed for one of the accounts, taken at random. */
function signed(text: string): URLSearchParams {
  const accounts = pageSettings.translationAccounts
  const { id, key } = accounts[Math.floor(Math.random() * accounts.length)] ?? { id: '', key: '' }
  const salt = String(Date.now())
  return new URLSearchParams({ q: text, from: 'en', to: 'zh', appid: id, salt, sign: md5(id + text + salt + key) })
}
