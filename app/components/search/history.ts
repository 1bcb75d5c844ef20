// The words that the user searched for, newest first. They are kept as one text: word, "#" and time, joined by "/".
import { cookieStore } from '@/core/storage'

const KEPT_WORDS = 10
const KEPT_DAYS = 30

type Entry = [word: string, time: string]

/** A word may hold "/" and "#" too: only a time in milliseconds ends an entry. */
const ENTRY = /(.+?)#(\d{13,})(?:\/|$)/gs

/** Earlier versions kept words percent-encoded. */
function asTyped(kept: string): string {
  try {
    const word = decodeURIComponent(kept)
    return encodeURIComponent(word) === kept ? word : kept
  } catch {
    return kept
  }
}

/** The history that is kept under a name. */
export function searchHistory(name: string) {
  function readEntries(): Entry[] {
    return Array.from(String(cookieStore.get(name)).matchAll(ENTRY), ([, word = '', time = '']) => [asTyped(word), time])
  }

  function writeEntries(entries: Entry[]) {
    cookieStore.set(name, entries.map(entry => entry.join('#')).join('/'), { expires: KEPT_DAYS })
  }

  const without = (word: string) => readEntries().filter(([other]) => other !== word)

  return {
    searchedWords: () => readEntries().map(([word]) => word),
    /** Puts a word to the top of the history. */
    rememberWord(word: string) {
      const newest: Entry = [word, String(Date.now())]
      if (word) writeEntries([newest, ...without(word)].slice(0, KEPT_WORDS))
    },
    forgetWord: (word: string) => writeEntries(without(word)),
    forgetAllWords: () => cookieStore.set(name, ''),
  }
}

export type SearchHistory = ReturnType<typeof searchHistory>

/** That of the search through the whole site. */
export const siteHistory = searchHistory('sh')
export const { searchedWords, rememberWord, forgetWord, forgetAllWords } = siteHistory
