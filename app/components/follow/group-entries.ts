import { computed, reactive, toValue, type MaybeRefOrGetter } from 'vue'
import { labelAmong } from '@/components/coins/label'
import { rowsOf } from '@/core/api/envelope'
import type { WatchRow } from '@/core/api/watch-list'
import { callApi, type Call } from '@/core/request'
import { firstOf, joined, useReply } from '@/core/use-reply'
import { endExpiredLogin, isAgreed, useAccount, type LoginWay } from '@/store'
import { REMOVE } from './entry'
import type { Groups } from './groups'
import { useOrder } from './order'

const MOST = 100

export type GroupEntries = ReturnType<typeof useGroupEntries>

interface EntryOptions {
  /** Hears when one was moved or removed, for a page that has a second list of them. */
  onChanged?: () => void
  /** All of them, not only the first hundred. */
  isWhole?: boolean
  /** The first load names no group: the service takes it for the default one. */
  startsUnnamed?: boolean
  /** Milliseconds between quiet refreshes. */
  interval?: MaybeRefOrGetter<number>
}

/** The entries of the chosen group; of the default one while none is chosen, or when that one is gone. */
export function useGroupEntries(groups: Groups, chosen: MaybeRefOrGetter<number | undefined>, { onChanged, isWhole, startsUnnamed, interval }: EntryOptions = {}) {
  const account = useAccount()
  const { authorized } = account
  const groupId = computed(() => groups.idOr(toValue(chosen)))
  /** Prices are worth showing even when the groups have failed to come. */
  const mayAsk = computed<boolean>(before => before || !groups.load.loading)
  let isNamed = !startsUnnamed

  const login = { ...authorized, onExpired: () => endExpiredLogin('none', '请先登录') }

  async function ask(call: Call, groupid?: number) {
    const params = { page: 1, per_page: MOST, groupid: isNamed ? groupid : undefined }
    isNamed = true
    const reply = await (isWhole ? call('getFocus', { groupid }, login) : call('newUserCoin', params, login))
    return reply && { ...reply, groupid }
  }
  const { data, load, reload } = useReply(
    call => mayAsk.value ? ask(call, groupId.value) : undefined,
    { read: ({ list }, { groupid }) => ({ groupid, rows: rowsOf(list) }), interval },
  )
  const { shown, change, amend } = useOrder(data, catchUp, ({ groupid }) => groupid === groupId.value)
  const areHere = computed(() => shown.value !== undefined && shown.value.groupid === groupId.value)

  /** Whatever the answer was, the service knows best what the group holds now. */
  function catchUp() {
    if (!account.iflogin) return
    void reload()
    void groups.reload()
    onChanged?.()
  }

  async function reorder(rows: WatchRow[]) {
    const groupid = shown.value?.groupid
    if (groupid === undefined) return
    await change({ groupid, rows }, callApi('customSort', { items: rows.map(row => row.code), groupid }, authorized))
  }

  async function remove({ code, coincode, platform }: WatchRow, coinpair: string, loginAgain?: LoginWay) {
    const groupid = shown.value?.groupid
    // while the groups are missing nobody knows from which one
    const reply = groupid === undefined
      ? undefined
      : await callApi('addCustom', { items: [{ type: REMOVE, exchangecode: platform, coincode, coinpair, groupid }] }, authorized)
    if (isAgreed(reply, loginAgain)) {
      amend(list => list.groupid === groupid ? { groupid, rows: list.rows.filter(row => row.code !== code) } : list)
    }
    catchUp()
  }

  return reactive({
    groupId,
    /** What came last. It is another group's until `areHere`. */
    latest: computed(() => shown.value?.rows),
    areHere,
    rows: computed(() => areHere.value && shown.value?.rows || []),
    load: firstOf(joined(load, groups.load), () => areHere.value),
    reload, reorder, remove,
  })
}

/** "BTC" for a coin, "BTC/USDT" for a pair. */
export const entryName = (entry: WatchRow, group: readonly WatchRow[]) =>
  entry.platform ? `${entry.symbol}/${entry.market?.toUpperCase()}` : labelAmong(group.filter(({ platform }) => !platform), entry)
