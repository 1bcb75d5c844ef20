import type { Call } from '@/core/request'
import { FIVE_MINUTES } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'
import { useDisplay } from '@/store'

/** Asks what one dollar is worth in each currency. */
const setUnit = (call: Call) => call('getExchangeRates')

/** Keeps the currency rates; until they are here, amounts show in US dollars only. */
export function useRates() {
  useReply(setUnit, { interval: FIVE_MINUTES, read: useDisplay().setUnitList })
}
