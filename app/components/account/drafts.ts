import { once } from 'es-toolkit'
import { effectScope, onScopeDispose, shallowRef, watch, type ShallowRef } from 'vue'
import { cookieStore } from '@/core/storage'
import { useAccount } from '@/store'

interface Place<Draft> {
  draft: ShallowRef<Draft>
  /** What those who aren't here now have written, by their ids. A visitor's is empty. */
  others: Map<string, Draft>
}

/**
 * Gives the draft of an id: what is written into a form, and what is on its way of it. Both outlive the form. Each user has
 * drafts of his own: when his login ends they are gone, and nobody hears what becomes of them; with his next one they are back.
 * What a visitor has written stays when he logs in, unless the user had left something there himself.
 */
export function makeDrafts<Draft extends object>(blank: () => Draft) {
  const places = new Map<string, Place<Draft>>()
  /** How each draft began: some hold the time, so that no two blank ones are alike. */
  const beginnings = new WeakMap<Draft, string>()

  function begin() {
    const draft = blank()
    beginnings.set(draft, JSON.stringify(draft))
    return draft
  }
  const isBlank = (draft: Draft) => JSON.stringify(draft) === beginnings.get(draft)

  function change(user: string, before: string) {
    for (const { draft, others } of places.values()) {
      const own = others.get(user)
      if (!before && !own) continue
      if (!isBlank(draft.value)) others.set(before, draft.value)
      others.delete(user)
      draft.value = own ?? begin()
    }
  }

  const followLogin = once(() => {
    const account = useAccount()
    effectScope(true).run(() => watch(() => account.token && String(cookieStore.get('user_id')), change))
  })

  function draftOf(id: string) {
    followLogin()
    const place = places.get(id) ?? { draft: shallowRef(begin()), others: new Map() }
    places.set(id, place)
    return place.draft
  }

  /** For an id whose form has gone: a blank draft needn't wait for its return. */
  function tidy(id: string) {
    const place = places.get(id)
    if (place && !place.others.size && isBlank(place.draft.value)) places.delete(id)
  }

  return { draftOf, tidy }
}

/**
 * Keeps a form's drafts with the page's entry in the window's history: back and forward bring them again, and a new visit
 * begins with a blank one. The history holds an id alone, for there may be pictures in a draft.
 */
export function keepDrafts<Draft extends object>(blank: () => Draft) {
  const { draftOf, tidy } = makeDrafts(blank)

  return function useDraft() {
    const { id = crypto.randomUUID() } = history.state ?? {}
    history.replaceState({ ...history.state, id }, '')
    const draft = draftOf(id)
    onScopeDispose(() => tidy(id))
    return draft
  }
}
