import { computed, reactive } from 'vue'
import { needingLogin } from '@/components/account/needing-login'
import { rowsOf } from '@/core/api/envelope'
import type { WatchGroup } from '@/core/api/watch-list'
import { callApi, isLoginExpired, isSuccess, type Call } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { endExpiredLogin, isAgreed, useAccount } from '@/store'
import { useOrder } from './order'

export type Groups = ReturnType<typeof useGroups>

/**
 * The groups of a user's watch-list in their order; the first is the default one, which never changes.
 * They belong to one login: give the component that holds them the token as its key.
 */
export function useGroups() {
  const account = useAccount()
  const { authorized } = account
  const login = needingLogin()
  let hasTold = false

  async function ask(call: Call) {
    const reply = await call('customGroups', {}, login)
    if (!reply) return undefined
    // a refusal is asked again and again, and told once
    if (!isSuccess(reply) && !hasTold) void toastFailure(reply)
    hasTold = !isSuccess(reply)
    return reply.data?.list?.length ? { ...reply, code: 200 } : reply
  }
  const { data, load, reload } = useReply(ask, { read: ({ list }) => rowsOf(list) })
  const catchUp = () => void (account.iflogin && reload())
  const order = useOrder(data, catchUp)
  const list = computed(() => order.shown.value ?? [])

  /** Whether there is a new group of that name, though the answer was lost. */
  async function hasCome(name: string): Promise<boolean> {
    const known = new Set(list.value.map(({ groupid }) => groupid))
    await reload()
    return list.value.some(({ groupid, groupname }) => groupname === name && !known.has(groupid))
  }

  /** Resolves with the reason, if there is no new group. */
  async function add(groupName: string): Promise<string | undefined> {
    const reply = await callApi('addGroup', { groupName }, authorized)
    if (!reply) return await hasCome(groupName) ? undefined : '网络错误'
    if (isLoginExpired(reply)) endExpiredLogin()
    if (!isSuccess(reply)) return reply.msg || '操作失败，请重试'
    // among groups that never came it would pass for the default one
    if (list.value.length) order.amend(groups => [...groups, { groupid: reply.data, groupname: groupName, focuscount: 0 }])
    // a list that is on its way may lack it
    if (load.loading || !list.value.length) await reload()
    return undefined
  }

  /** Resolves with whether the group has its new name. */
  async function rename(groupid: number, groupname: string): Promise<boolean> {
    const isRenamed = isAgreed(await callApi('updateGroup', { items: [{ groupname, groupid }] }, authorized))
    if (isRenamed) order.amend(groups => groups.map(group => group.groupid === groupid ? { ...group, groupname } : group))
    catchUp()
    return isRenamed
  }

  /** Takes the groups behind the default one. */
  function reorder(others: readonly WatchGroup[]) {
    const next = [...list.value.slice(0, 1), ...others]
    return order.change(next, callApi('sortGroup', { items: next.map(group => group.groupid) }, authorized))
  }

  async function remove(groupid: number) {
    const reply = await callApi('delGroup', { items: [groupid] }, authorized).catch(() => undefined)
    const isGone = isAgreed(reply)
    if (isGone) order.amend(groups => groups.filter(group => group.groupid !== groupid))
    if (!isGone || load.loading) catchUp()
  }

  /** The id of that group while it exists, else that of the default one. */
  const idOr = (wanted?: number) => (list.value.find(group => group.groupid === wanted) ?? list.value[0])?.groupid

  return reactive({ list, load, reload, idOr, add, rename, reorder, remove })
}
