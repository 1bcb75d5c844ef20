import { union } from 'es-toolkit'
import { computed, shallowRef } from 'vue'
import { needingLogin } from '@/components/account/needing-login'
import { rowsOf } from '@/core/api/envelope'
import { callApi } from '@/core/request'
import { toast } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { isAgreed, useAccount } from '@/store'
import { optional, type Field } from './columns'

/** So many of the optional columns fit the table. */
export const CHOSEN = 5

const isField = (name: string): name is Field => Object.hasOwn(optional, name)
export const fields = Object.keys(optional).filter(isField)
const usual: readonly Field[] = ['last', 'volume', 'high', 'low', 'changerate']

/** The optional columns that the user has chosen, as the service keeps them. */
export function useColumnChoice() {
  const { authorized } = useAccount()
  const login = needingLogin()
  const { data } = useReply(call => call('getTableHead', {}, login), {
    read: template => ({
      order: rowsOf(template).map(({ field }) => field).filter(isField),
      on: rowsOf(template).filter(column => !column.isdisabled).map(({ field }) => field),
    }),
  })
  /** It holds whatever the first answer says, should that come late or once more. */
  const saved = shallowRef<readonly string[]>()
  const chosen = computed(() => {
    const on = saved.value ?? data.value?.on ?? usual
    return union(data.value?.order ?? [], fields).filter(field => on.includes(field))
  })

  /** Resolves with whether the choice is in force now. */
  async function save(on: readonly Field[]) {
    if (on.length !== CHOSEN) {
      void toast('error', '选择的数量不正确')
      return false
    }
    const items = fields.map(field => ({ field, isdisabled: !on.includes(field) }))
    if (!isAgreed(await callApi('custcomTableHead', { items }, authorized))) return false
    saved.value = on
    return true
  }

  return { chosen, save }
}
