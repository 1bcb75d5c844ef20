import { useEntryChoice } from './use-kept'

/**
 * Keeps what is written into a form with the page's entry in the window's history: back and forward bring it again,
 * and a new visit begins with a blank one. The history holds a draft's id alone, for there may be pictures in it.
 */
export function keepDrafts<Draft>(name: string, blank: () => Draft) {
  const drafts = new Map<string, Draft>()

  return function useDraft() {
    const id = useEntryChoice(name, '')
    id.value ||= crypto.randomUUID()
    const draft = drafts.get(id.value) ?? blank()
    drafts.set(id.value, draft)
    /** For a draft that was sent. */
    const forget = () => drafts.delete(id.value)
    return { draft, forget }
  }
}
