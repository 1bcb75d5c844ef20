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

/** The history that is kept under a name. */
export function searchHistory(name: string) {
  function readEntries(): Entry[] {
    const kept = String(cookieStore.get(name)).matchAll(/([^/#]+)#(\d+)/g)
    return Array.from(kept, ([, word = '', time = '']) => [decode(word), time])
  }

  function writeEntries(entries: Entry[]) {
    const kept = entries.map(([word, time]) => `${encodeURIComponent(word)}#${time}`).join('/')
    cookieStore.set(name, kept, { expires: KEPT_DAYS })
  }

  const without = (word: string) => readEntries().filter(([other]) => other !== word)

  return {
    searchedWords: () => readEntries().map(([word]) => word),
    /** Puts a word to the top of the history. */
    rememberWord(word: string) {
      if (word) writeEntries([[word, String(Date.now())] as Entry, ...without(word)].slice(0, KEPT_WORDS))
    },
    forgetWord: (word: string) => writeEntries(without(word)),
    forgetAllWords: () => cookieStore.set(name, ''),
  }
}

export type SearchHistory = ReturnType<typeof searchHistory>

/** That of the search through the whole site. */
export const siteHistory = searchHistory('sh')
export const { searchedWords, rememberWord, forgetWord, forgetAllWords } = siteHistory
