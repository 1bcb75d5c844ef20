import { mapValues } from 'es-toolkit'
import { isRef, type Ref } from 'vue'

type Setters<Members, Names extends Record<string, keyof Members>> = {
  [Setter in keyof Names]: (value: Members[Names[Setter]] extends Ref<infer Value> ? Value : never) => void
}

/**
 * The members of a store, and the setters of its plain state: `{ setNavType: 'navType' }` makes one.
 * Nothing else changes the state from outside, where it is read-only.
 */
export function withSetters<Members extends object, const Names extends Record<string, keyof Members>>(
  members: Members, names: Names,
): Readonly<Members & Setters<Members, Names>>
export function withSetters(members: Record<string, unknown>, names: Record<string, string>): object {
  const setters = mapValues(names, name => (value: unknown) => {
    const state = members[name]
    if (isRef(state)) state.value = value
  })
  return { ...members, ...setters }
}
