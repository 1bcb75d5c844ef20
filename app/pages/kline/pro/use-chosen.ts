import { computed } from 'vue'
import { localStore, stored } from '@/core/storage'
import { priceStudies, savedStudies, subStudies, type Offer } from './studies'

/** Those of a list that are on. The usual ones count only while nothing was ever saved: an empty choice is a choice. */
const keptStudies = (key: string, offers: readonly Offer[], usual: string[]) => stored(() => {
  const saved = localStore.getItem(key)
  return saved === null ? offers.filter(({ text }) => usual.includes(text)) : savedStudies(saved, offers)
}, now => localStore.setItem(key, now.map(({ id }) => id).join()))

/** The studies that are on: any on the candles, and at most one below them. */
export function useChosenStudies() {
  const [onPrice, changeOnPrice] = keptStudies('studiesSetting', priceStudies, ['MA5', 'MA10'])
  const [below, changeBelow] = keptStudies('subStudiesSetting', subStudies, ['RSI'])
  const sub = computed(() => below.value.at(-1))

  return {
    chosen: computed(() => sub.value ? [...onPrice.value, sub.value] : onPrice.value),
    changeStudy(changed: Offer) {
      const isWanted = !onPrice.value.includes(changed)
      changeOnPrice(now => priceStudies.filter(study => study === changed ? isWanted : now.includes(study)))
    },
    changeSubStudy(id: string) {
      const before = sub.value
      changeBelow(() => subStudies.filter(study => study.id === id && study !== before))
    },
  }
}
