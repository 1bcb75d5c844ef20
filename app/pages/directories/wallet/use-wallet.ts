import { shallowRef, watch } from 'vue'
import type { WalletInfo } from '@/core/api/wallet'
import { callApi, type Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { isAgreed, useAccount } from '@/store'

/** The record of a wallet as the present user sees it. It is empty until the service has sent one. */
export function useWallet(id: string) {
  const account = useAccount()
  const wallet = shallowRef<WalletInfo>({})
  /** The service has answered, if only with a refusal: it is worth asking for the wallet's lists. */
  const isAnswered = shallowRef(false)
  const isSending = shallowRef(false)

  async function ask(call: Call) {
    const reply = await call('newWalletDetail', {}, { ...account.authorized, tail: [id] })
    isAnswered.value ||= Boolean(reply)
    return reply
  }

  const { data, load } = useReply(ask)
  // all but the follow is the same for every user, so the record outlasts a failed load after a login
  watch(data, (record) => { wallet.value = record ?? wallet.value })
  watch(() => account.token, () => { wallet.value = { ...wallet.value, isfocus: false } })

  async function toggleFocus() {
    if (!account.iflogin) return account.showLogin()
    if (isSending.value || load.loading) return
    const { isfocus, focuscount } = wallet.value
    isSending.value = true
    const reply = await callApi('newWalletFocus', { id, type: isfocus ? 2 : 1 }, account.authorized)
    isSending.value = false
    if (!isAgreed(reply)) return
    wallet.value = { ...wallet.value, isfocus: !isfocus, focuscount: focuscount === undefined ? undefined : Math.max(0, focuscount + (isfocus ? -1 : 1)) }
  }

  return { wallet, load, isAnswered, isSending, toggleFocus }
}
