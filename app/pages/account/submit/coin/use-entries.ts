import { isEqual } from 'es-toolkit'
import { computed, onScopeDispose, reactive, watch, type Ref } from 'vue'
import { keepDrafts } from '@/components/account/drafts'
import type { Language } from '../language'
import { blankEntries, type Entries } from './entries'
import { allFields, type Field } from './fields'
import { firstFault, type Fault } from './rules'

const blankDraft = (): { entries: Entries, stage: 'open' | 'sending' | 'accepted' } => ({ entries: blankEntries(), stage: 'open' })
const useDraft = keepDrafts(() => reactive(blankDraft()))

/** What stands in the coin form, and what is wrong with it. */
export function useEntries(language: Ref<Language>) {
  const draft = useDraft()
  const entries = computed(() => draft.value.entries)
  const faults = reactive(new Map<Field['key'], Fault>())
  /** The newest check of each field: a slower, earlier one says nothing any more. */
  const newest = new Map<Field['key'], Promise<Fault>>()
  let isLeft = false
  onScopeDispose(() => {
    isLeft = true
    // who has seen that it was accepted may begin another
    if (draft.value.stage === 'accepted') Object.assign(draft.value, blankDraft())
  })

  async function check({ key, rules = [] }: Field): Promise<boolean> {
    const checking = firstFault(rules, String(entries.value[key] ?? ''), entries.value, language.value)
    newest.set(key, checking)
    const fault = await checking
    if (newest.get(key) === checking) faults.set(key, fault)
    return fault === undefined
  }

  /**
   * Resolves with the entries as they were checked. What is changed while the service is asked is checked again,
   * what has `passed` before is not.
   */
  async function checkAll(passed?: Entries): Promise<Entries | 'faulty' | 'given up'> {
    if (isLeft) return 'given up'
    const [checked, spoken] = [{ ...entries.value }, language.value]
    const areFine = isEqual(checked, passed) || (await Promise.all(allFields.map(check))).every(Boolean)
    if (isLeft || spoken !== language.value || !isEqual(checked, entries.value)) return checkAll()
    return areFine ? checked : 'faulty'
  }

  /** The messages are in one language; what was typed is in any. */
  function clearFaults() {
    newest.clear()
    faults.clear()
  }
  watch(draft, clearFaults)

  return { draft, faults, check, checkAll, clearFaults }
}
