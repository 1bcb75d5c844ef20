import { computed, toValue, type MaybeRefOrGetter, type Ref } from 'vue'
import type { Call } from '@/core/request'
import type { MarketKind } from './pair'

/** Makes the request of a list wait until its kind is among the wanted ones; a change of the others doesn't repeat it. */
export const askingFor = (wanted: MaybeRefOrGetter<readonly MarketKind[]>) => <Answer>(kind: MarketKind, ask: (call: Call) => Answer) => {
  const isWanted = computed(() => toValue(wanted).includes(kind))
  return (call: Call) => isWanted.value ? ask(call) : undefined
}

/** The quote currencies of a spot list. They outlast a failure: else there would be no way to another one. */
export const lastingQuotes = (spot: Readonly<Ref<{ quotes: readonly string[] } | undefined>>) =>
  computed<readonly string[]>((before = []) => spot.value?.quotes ?? before)
