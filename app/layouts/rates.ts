import { callApi } from '@/core/request'
import { useDisplay } from '@/store'

/** Fetches the currency rates; until they are here, amounts show in US dollars only. */
export async function useRates() {
  const display = useDisplay()
  const reply = await callApi('getExchangeRates')
  display.setUnitList(reply?.data)
}
