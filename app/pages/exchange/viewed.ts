// The exchanges that the user opened last, the newest in front.
import { localStore } from '@/core/storage'

const KEY = 'exchangeHistory'
const MOST = 5

/** Their codes joined by "#", as the service takes them; empty for none. */
export const viewedExchanges = () => localStore.getItem(KEY) ?? ''

/** One that is there already keeps its place. */
export function rememberExchange(code: string) {
  const codes = viewedExchanges().split('#').filter(Boolean)
  if (!codes.includes(code)) localStore.setItem(KEY, [code, ...codes].slice(0, MOST).join('#'))
}
