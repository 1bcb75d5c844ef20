import { computed, type ComputedRef } from 'vue'
import { exchangePath } from '@/components/exchanges/exchange'
import { useExchangeRecord } from '@/components/exchanges/record'
import { useHeadTexts } from '@/core/head-texts'
import { useReply } from '@/core/use-reply'

/** Whose notices or tutorials a page lists. The name is empty until the record has come. */
type Publisher = ComputedRef<{ name: string, to: string, logo?: string }>

export function useWallet(id: string): Publisher {
  const { data: wallet } = useReply(call => call('newWalletDetail', {}, { tail: [id] }))
  useHeadTexts('walletdetail', id)
  return computed(() => ({ name: wallet.value?.name ?? '', to: `/wallet/${encodeURIComponent(id)}/`, logo: wallet.value?.logo }))
}

export function useExchange(code: string): Publisher {
  const { data: exchange } = useExchangeRecord(code)
  useHeadTexts('exchangedynamic', code)
  return computed(() => ({ name: exchange.value?.platform_name ?? '', to: exchangePath(code), logo: exchange.value?.logo }))
}
