import { onScopeDispose, readonly, ref, watch, type MaybeRefOrGetter } from 'vue'
import { callUntil, isSuccess, type ApiReply, type Call } from './request'
import { usePolling } from './retry'

interface CountOptions {
  /** The time of the newest item that a list shows. While there is none, nothing is asked. */
  newest: () => number | undefined
  /** Milliseconds between the checks that it makes by itself; none unless told. */
  interval?: MaybeRefOrGetter<number>
  /** What was announced stays announced until `reset`: a later count of 0 takes nothing back. */
  keepsCount?: boolean
}

/** How many items a feed has that are newer than those shown. A failed check changes nothing; a new head of the list begins at 0. */
export function useNewerCount(
  ask: (call: Call, timestamp: number) => Promise<ApiReply<{ count: number } | null> | undefined>, { newest, interval = 0, keepsCount }: CountOptions,
) {
  const count = ref(0)
  const checking = ref(false)
  let running: AbortController | undefined

  function stop() {
    running?.abort()
    checking.value = false
  }

  function reset() {
    stop()
    count.value = 0
  }

  /** Tells whether it has brought a count; nothing where there is none to be had. */
  async function check(): Promise<boolean | undefined> {
    const timestamp = newest()
    if (timestamp === undefined) return undefined
    stop()
    const { signal } = running = new AbortController()
    checking.value = true
    const reply = await ask(callUntil(signal), timestamp)
    if (signal.aborted) return undefined
    checking.value = false
    if (!isSuccess(reply)) return false
    if (!reply?.data) return undefined
    const newer = Number(reply.data.count) || 0
    if (newer || !keepsCount) count.value = newer
    return true
  }

  watch(newest, reset)
  usePolling(check, interval)
  onScopeDispose(stop)
  return { count: readonly(count), checking: readonly(checking), check, reset }
}
