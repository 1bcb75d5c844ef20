import { h } from 'vue'
import RemoveButton from '@/components/controls/RemoveButton.vue'
import type { Column } from '@/components/table/column'
import type { WalletRow } from '@/core/api/wallets'
import { callApi } from '@/core/request'
import { isAgreed, useAccount } from '@/store'

/** The column that takes wallets off the user's list. A refusal is told; either way the list is loaded again and shows how things stand. */
export function unfollowColumn(reload: () => Promise<void>): Column<WalletRow> {
  const account = useAccount()
  const leaving = new Set<WalletRow['id']>()

  async function unfollow({ id }: WalletRow) {
    if (!id || leaving.has(id)) return
    leaving.add(id)
    isAgreed(await callApi('newWalletFocus', { id, type: 2 }, account.authorized))
    await reload()
    leaving.delete(id)
  }

  return {
    title: '编辑', width: 70, align: 'right', kind: 'own',
    value: wallet => h(RemoveButton, { 'class': 'table-icon', 'aria-label': '取消关注', 'onRemove': () => unfollow(wallet) }),
  }
}
