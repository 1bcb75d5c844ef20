import { MARKET_PERIOD } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'
import { useDisplay } from '@/store'

/** Keeps the currency rates; until they are here, amounts show in US dollars only. */
export function useRates() {
  useReply(call => call('getExchangeRates'), { interval: MARKET_PERIOD, read: useDisplay().setUnitList })
}
