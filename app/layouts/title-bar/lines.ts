import { onScopeDispose, ref } from 'vue'
import { checkLine, chooseLine, chosenLine, storedLines, type LineHealth } from '@/core/lines'
import { cookieStore } from '@/core/storage'
import type { NodeRow } from '../../../settings'

const CHECK_EVERY = 30_000
const DAY = 86_400_000

/** The line in use, watched while the title bar lives. */
export function useLines() {
  const rows = ref(storedLines())
  const health = ref<LineHealth | null>(null)
  /** The user has seen the warning and wants no more of it today. */
  const dismissed = ref(cookieStore.get('pollnodeShow') !== '')

  let timer: ReturnType<typeof setTimeout> | undefined
  let ended = false

  async function check() {
    const line = chosenLine()
    const result = await checkLine(line)
    if (line === chosenLine()) health.value = result
  }

  async function watch() {
    clearTimeout(timer)
    await check()
    if (!ended && !dismissed.value) timer = setTimeout(watch, CHECK_EVERY)
  }

  function dismiss() {
    dismissed.value = true
    cookieStore.set('pollnodeShow', 'ture', { expires: 1 })
    clearTimeout(timer)
    timer = setTimeout(() => {
      dismissed.value = false
      void watch()
    }, DAY)
  }

  /** Every later request takes this line; its last test stands until the next check. */
  function use(row: NodeRow) {
    chooseLine(row)
    health.value = isHealth(row[4]) ? row[4] : null
  }

  void watch()
  onScopeDispose(() => {
    ended = true
    clearTimeout(timer)
  })

  return { rows, health, dismissed, dismiss, use }
}

export type Lines = ReturnType<typeof useLines>

function isHealth(status: unknown): status is LineHealth {
  return status === 200 || status === 500 || status === 'unknown'
}
