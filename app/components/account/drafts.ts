import { once } from 'es-toolkit'
import { effectScope, shallowRef, watch, type ShallowRef } from 'vue'
import { useAccount } from '@/store'

/**
 * Gives the draft of an id: what is written into a form, and what is on its way of it. Both outlive the form, but not the
 * login: when it ends, blank drafts take the place of all there are, and nobody hears what became of the old ones.
 * What a visitor has written stays when he logs in.
 */
export function makeDrafts<Draft>(blank: () => Draft) {
  const drafts = new Map<string, ShallowRef<Draft>>()

  const followLogin = once(() => {
    const account = useAccount()
    effectScope(true).run(() => watch(() => account.token, (_, before) => {
      if (before) for (const draft of drafts.values()) draft.value = blank()
    }))
  })

  return function draftOf(id: string) {
    followLogin()
    const draft = drafts.get(id) ?? shallowRef(blank())
    drafts.set(id, draft)
    return draft
  }
}

/**
 * Keeps a form's drafts with the page's entry in the window's history: back and forward bring them again, and a new visit
 * begins with a blank one. The history holds an id alone, for there may be pictures in a draft.
 */
export function keepDrafts<Draft>(blank: () => Draft) {
  const draftOf = makeDrafts(blank)

  return function useDraft() {
    const { id = crypto.randomUUID() } = history.state ?? {}
    history.replaceState({ ...history.state, id }, '')
    return draftOf(id)
  }
}
