import { onBeforeUnmount, shallowRef, watch } from 'vue'
import { cookieStore, localStore } from './storage'

/** A choice that lies in local storage as plain text, under a key of its own. */
export function useKept<T extends string>(key: string, isValid: (text: unknown) => text is T, byDefault: NoInfer<T>) {
  const kept = localStore.getItem(key)
  const choice = shallowRef<T>(isValid(kept) ? kept : byDefault)
  watch(choice, value => localStore.setItem(key, value))
  return choice
}

/** The id of who is logged in, empty for a visitor. */
const presentUser = () => String(cookieStore.get('user_id'))

/** The choices that the page's entry in the history holds: a visitor's, or the present user's own. */
function ownChoices() {
  const { choices, chooser } = history.state ?? {}
  return !chooser || chooser === presentUser() ? choices : undefined
}

/**
 * A choice that makes another list. It lies in the window's history, with the entry of its page: back, forward and a reload
 * bring it again, and a new visit begins with the default, as does the next user. The name is the choice's own among all
 * that one page can show.
 */
export function useEntryChoice<T>(name: string, byDefault: T) {
  const choice = shallowRef<T>(ownChoices()?.[name] ?? byDefault)
  // at once: the next step may leave the entry
  watch(choice, (value) => {
    history.replaceState({ ...history.state, choices: { ...ownChoices(), [name]: value }, chooser: presentUser() }, '')
  }, { flush: 'sync' })
  return choice
}

/** The same for a choice that goes with its component: one that takes its place, while the page stays, begins with the default. */
export function useOwnChoice<T>(name: string, byDefault: T) {
  const choice = useEntryChoice(name, byDefault)
  const entry = history.state?.position
  onBeforeUnmount(() => {
    if (history.state?.position === entry) choice.value = byDefault
  })
  return choice
}
