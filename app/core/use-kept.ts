import { shallowRef, watch } from 'vue'
import { localStore } from './storage'

/** A choice that lies in local storage as plain text, under a key of its own. */
export function useKept<T extends string>(key: string, isValid: (text: unknown) => text is T, byDefault: NoInfer<T>) {
  const kept = localStore.getItem(key)
  const choice = shallowRef<T>(isValid(kept) ? kept : byDefault)
  watch(choice, value => localStore.setItem(key, value))
  return choice
}
