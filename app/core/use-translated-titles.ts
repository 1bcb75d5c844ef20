import { chunk, uniq } from 'es-toolkit'
import { ref, shallowReactive, watch } from 'vue'
import { $trans } from './translation'

/** A request carries its titles in its address, which can't be of any length. */
const TITLES_AT_ONCE = 50

type Title = string | null | undefined

/** The translator answers line by line and skips empty ones: so each title is made one line. */
const lineOf = (title: Title) => title?.replace(/\s+/g, ' ').trim() ?? ''

interface Options {
  /** A title that an answer leaves out stands for itself. */
  orOwn?: boolean
  /** Each switching on asks for all titles again. */
  anew?: boolean
}

/**
 * The titles of a list in Chinese. While `isOn` is set, each title that the list has or gets is translated, once;
 * one that failed is asked for again at the next switching on.
 */
export function useTranslatedTitles(titles: () => readonly Title[], { orOwn, anew }: Options = {}) {
  const isOn = ref(false)
  const known = shallowReactive(new Map<string, string>())
  const asked = new Set<string>()

  async function translate(lines: string[]) {
    for (const line of lines) asked.add(line)
    const answers = await $trans(lines.join('\n'), true).catch(() => [])
    for (const [place, line] of lines.entries()) {
      // once a line is left out, places tell nothing
      const answer = answers.length === lines.length ? answers[place] : answers.find(({ src }) => src === line)
      if (answer?.dst) known.set(line, answer.dst)
      else if (orOwn && answers.length) known.set(line, line)
      else asked.delete(line)
    }
  }

  watch(() => isOn.value ? titles().map(lineOf) : [], (lines) => {
    if (anew && !isOn.value) asked.clear()
    const missing = uniq(lines).filter(line => line && !asked.has(line))
    for (const some of chunk(missing, TITLES_AT_ONCE)) void translate(some)
  })

  /** Empty while it hasn't come; nothing while the translation is off, or without a title. */
  function translationOf(title: Title): string | undefined {
    const line = lineOf(title)
    return isOn.value && line ? known.get(line) ?? '' : undefined
  }

  return { isOn, translationOf }
}
