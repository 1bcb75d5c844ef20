/*
 * Brings wallets and exchanges into one shape, so a page of notices or tutorials can head its list
 * without knowing which it has. Each function loads the record, sets the head texts and returns a
 * computed publisher that fills in when the record comes.
 */
import { computed, type ComputedRef } from 'vue'
import { exchangePath } from '@/components/exchanges/exchange'
import { useExchangeRecord } from '@/components/exchanges/record'
import { useHeadTexts } from '@/core/head-texts'
import { useReply } from '@/core/use-reply'

/** Whose notices or tutorials a page lists. */
interface Publisher {
  name: string
  to: string
  logo?: string
  /**
   * Tells a name that is still loading from one that is missing; both read as an empty text.
   */
  isAwaited: boolean
}

export function useWallet(id: string): ComputedRef<Publisher> {
  const { data: wallet, load } = useReply(call => call('newWalletDetail', {}, { tail: [id] }))
  useHeadTexts('walletdetail', id)
  return computed(() => ({ name: wallet.value?.name ?? '', to: `/wallet/${encodeURIComponent(id)}/`, logo: wallet.value?.logo, isAwaited: load.loading }))
}

export function useExchange(code: string): ComputedRef<Publisher> {
  const { data: exchange, load } = useExchangeRecord(code)
  useHeadTexts('exchangedynamic', code)
  return computed(() => ({ name: exchange.value?.platform_name ?? '', to: exchangePath(code), logo: exchange.value?.logo, isAwaited: load.loading }))
}
