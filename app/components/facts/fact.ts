import type { VNodeChild } from 'vue'

/** One thing that can be said of a subject: a coin, a network, an exchange. */
export interface Fact<Subject> {
  title: string | ((subject: Subject) => string)
  /** Explains the title. */
  tip?: string | ((subject: Subject) => string)
  /** A text or elements. Nothing, the empty text and NaN read "--". */
  value: (subject: Subject) => VNodeChild
  /** The fact is told only where this holds. */
  when?: (subject: Subject) => unknown
  /** Takes a whole row. */
  wide?: boolean
}

const textOf = <Subject>(text: Fact<Subject>['tip'], subject: Subject) => typeof text === 'function' ? text(subject) : text

const isMissing = (value: VNodeChild) => value == null || value === '' || value === false || Number.isNaN(value)

/** The facts that hold of a subject, as they read. */
export const toldOf = <Subject>(facts: readonly Fact<Subject>[], subject: Subject) =>
  facts.filter(({ when }) => !when || when(subject)).map(({ title, tip, value, wide }) => {
    const content = value(subject)
    return { title: textOf(title, subject), tip: textOf(tip, subject), content: isMissing(content) ? '--' : content, wide }
  })
