import { computed, shallowRef, watch } from 'vue'
import { localStore } from '@/core/storage'
import { priceStudies, savedStudies, subStudies, type Offer } from './studies'

/** Those of a list that are on. The usual ones count only while nothing was ever saved: an empty choice is a choice. */
function keptStudies(key: string, offers: readonly Offer[], usual: string[]) {
  const saved = localStore.getItem(key)
  const chosen = shallowRef(saved === null ? offers.filter(({ text }) => usual.includes(text)) : savedStudies(saved, offers))
  watch(chosen, now => localStore.setItem(key, now.map(({ id }) => id).join()))
  return chosen
}

/** The studies that are on: any on the candles, and at most one below them. */
export function useChosenStudies() {
  const onPrice = keptStudies('studiesSetting', priceStudies, ['MA5', 'MA10'])
  const below = keptStudies('subStudiesSetting', subStudies, ['RSI'])
  const sub = computed(() => below.value.at(-1))

  return {
    chosen: computed(() => sub.value ? [...onPrice.value, sub.value] : onPrice.value),
    changeStudy(changed: Offer) {
      onPrice.value = priceStudies.filter(study => onPrice.value.includes(study) !== (study === changed))
    },
    changeSubStudy(id: string) {
      below.value = subStudies.filter(study => study.id === id && study !== sub.value)
    },
  }
}
