// The words that the user searched for, newest first. They are kept as one text: word, "#" and time, joined by "/".
import { cookieStore } from '@/core/storage'

const KEPT_WORDS = 10
const KEPT_DAYS = 30

type Entry = [word: string, time: string]

function decode(word: string) {
  try {
    return decodeURIComponent(word)
  } catch {
    return word // kept before words were encoded
  }
}

function readEntries(): Entry[] {
  const kept = String(cookieStore.get('sh')).matchAll(/([^/#]+)#(\d+)/g)
  return Array.from(kept, ([, word = '', time = '']) => [decode(word), time])
}

function writeEntries(entries: Entry[]) {
  const kept = entries.map(([word, time]) => `${encodeURIComponent(word)}#${time}`).join('/')
  cookieStore.set('sh', kept, { expires: KEPT_DAYS })
}

const without = (word: string) => readEntries().filter(([other]) => other !== word)

export const searchedWords = () => readEntries().map(([word]) => word)

/** Puts a word to the top of the history. */
export function rememberWord(word: string) {
  if (word) writeEntries([[word, String(Date.now())] as Entry, ...without(word)].slice(0, KEPT_WORDS))
}

export const forgetWord = (word: string) => writeEntries(without(word))

export const forgetAllWords = () => cookieStore.set('sh', '')
