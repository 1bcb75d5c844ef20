import { computed, reactive, type Ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { WatchGroup } from '@/core/api/watch-list'
import { callApi, isLoginExpired, isSuccess, type ApiReply, type Call } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { endExpiredLogin, isAgreed, useAccount } from '@/store'

export type Groups = ReturnType<typeof useGroups>

/**
 * The groups of a user's watch-list in their order; the first is the default one, which never changes.
 * They belong to one login: give the component that holds them the token as its key.
 */
export function useGroups() {
  const { authorized } = useAccount()
  let hasTold = false

  async function ask(call: Call) {
    const reply = await call('customGroups', {}, authorized)
    if (!reply) return undefined
    // a refusal is asked again and again, and told once
    if (isLoginExpired(reply)) endExpiredLogin('page')
    else if (!isSuccess(reply) && !hasTold) void toastFailure(reply)
    hasTold = !isSuccess(reply)
    return reply.data?.list?.length ? { ...reply, code: 200 } : reply
  }
  const { data, loading, failed, reload } = useReply(ask, { read: ({ list }) => rowsOf(list) })
  const list = computed(() => data.value ?? [])

  /** Resolves with the reason, if there is no new group. */
  async function add(groupName: string): Promise<string | undefined> {
    const reply = await callApi('addGroup', { groupName }, authorized)
    if (isLoginExpired(reply)) endExpiredLogin()
    if (!reply || !isSuccess(reply)) return reply ? reply.msg || '操作失败，请重试' : '网络错误'
    // a list that is on its way may lack it, and among groups that never came it would pass for the default one
    if (list.value.length && !loading.value) data.value = [...list.value, { groupid: reply.data, groupname: groupName, focuscount: 0 }]
    else await reload()
    return undefined
  }

  async function change(next: WatchGroup[], request: Promise<ApiReply<null> | undefined>) {
    await showAhead(data, next, request)
    await reload()
  }

  const rename = (groupid: number, groupname: string) => change(
    list.value.map(group => group.groupid === groupid ? { ...group, groupname } : group),
    callApi('updateGroup', { items: [{ groupname, groupid }] }, authorized),
  )

  /** Takes the groups behind the default one. */
  function reorder(others: readonly WatchGroup[]) {
    const next = [...list.value.slice(0, 1), ...others]
    return change(next, callApi('sortGroup', { items: next.map(group => group.groupid) }, authorized))
  }

  async function remove(groupid: number) {
    const reply = await callApi('delGroup', { items: [groupid] }, authorized).catch(() => undefined)
    const isGone = isAgreed(reply)
    if (isGone) data.value = list.value.filter(group => group.groupid !== groupid)
    if (!isGone || loading.value) void reload()
  }

  /** The id of that group while it exists, else that of the default one. */
  const idOr = (wanted?: number) => (list.value.find(group => group.groupid === wanted) ?? list.value[0])?.groupid

  return reactive({ list, loading, failed, reload, idOr, add, rename, reorder, remove })
}

/** Leaves what the user dragged or typed in its place while the service is asked, and takes it back unless that agrees. */
export async function showAhead<T>(shown: Ref<T>, next: T, request: Promise<ApiReply<null> | undefined>) {
  const before = shown.value
  shown.value = next
  if (!isAgreed(await request) && shown.value === next) shown.value = before
}
