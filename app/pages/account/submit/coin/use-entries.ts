import { onScopeDispose, reactive, ref, type Ref } from 'vue'
import type { Language } from '../language'
import { afterSwitch, blankEntries, type Entries } from './entries'
import { allFields, type Field } from './fields'
import { firstFault, type Fault } from './rules'

/** What stands in the coin form, and what is wrong with it. */
export function useEntries(language: Ref<Language>) {
  const entries = ref(blankEntries())
  const faults = reactive(new Map<Field['key'], Fault>())
  /** The newest check of each field: a slower, earlier one says nothing any more. */
  const newest = new Map<Field['key'], Promise<Fault>>()
  /** Counts the forms that were given up, by a reset or by leaving. */
  let round = 0

  async function check({ key, rules = [] }: Field): Promise<boolean> {
    const checking = firstFault(rules, String(entries.value[key] ?? ''), entries.value, language.value)
    newest.set(key, checking)
    const fault = await checking
    if (newest.get(key) === checking) faults.set(key, fault)
    return fault === undefined
  }

  /** Resolves with the entries as they were checked. What is changed while the service is asked is checked again. */
  async function checkAll(): Promise<Entries | 'faulty' | 'given up'> {
    const [checked, begun] = [{ ...entries.value }, round]
    const passed = await Promise.all(allFields.map(check))
    if (round !== begun) return 'given up'
    if (JSON.stringify(checked) !== JSON.stringify(entries.value)) return checkAll()
    return passed.every(Boolean) ? checked : 'faulty'
  }

  function reset() {
    round++
    newest.clear()
    faults.clear()
    entries.value = afterSwitch(entries.value)
  }

  onScopeDispose(() => round++)
  return { entries, faults, check, checkAll, reset }
}
