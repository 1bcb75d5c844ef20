import { ref } from 'vue'
import { checkLine, chooseLine, chosenLine, storedLines, type LineHealth, type NodeRow } from '@/core/lines'
import { retryAnew, usePolling } from '@/core/retry'
import { cookieStore } from '@/core/storage'

const CHECK_EVERY = 30_000

const isDismissed = () => cookieStore.get('pollnodeShow') !== ''

/** The line in use, watched while the title bar lives. */
export function useLines() {
  const rows = ref(storedLines())
  const health = ref<LineHealth | null>(null)
  /** The user has seen the warning and wants no more of it today. */
  const dismissed = ref(isDismissed())

  async function check() {
    const line = chosenLine()
    const result = await checkLine(line)
    if (line === chosenLine()) health.value = result
    return result === 200
  }
  void check()
  usePolling(async () => {
    dismissed.value = isDismissed()
    return dismissed.value ? undefined : check()
  }, CHECK_EVERY)

  function dismiss() {
    cookieStore.set('pollnodeShow', 'ture', { expires: 1 })
    dismissed.value = true
  }

  /** Every later request takes this line; its last test stands until the next check, and without one it is checked at once. */
  function use(row: NodeRow) {
    chooseLine(row)
    retryAnew()
    health.value = row[4] ?? null
    if (!health.value) void check()
  }

  return { rows, health, dismissed, dismiss, use }
}

export type Lines = ReturnType<typeof useLines>
