import { FIVE_MINUTES } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'
import { useDisplay } from '@/store'

/** Keeps the currency rates; until they are here, amounts show in US dollars only. */
export function useRates() {
  useReply(call => call('getExchangeRates'), { interval: FIVE_MINUTES, read: useDisplay().setUnitList })
}
