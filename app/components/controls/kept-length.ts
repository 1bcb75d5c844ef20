import { watch } from 'vue'
import { useOwnChoice } from '@/core/use-kept'

/** Who comes back to a page finds its growing list as long as it was left. */
export function useKeptLength(rows: () => readonly unknown[], hasMore: () => boolean, more: () => unknown) {
  const length = useOwnChoice('length', 0)
  let missing = length.value
  watch(rows, ({ length: present }) => {
    if (present < missing && hasMore()) return void more()
    if (!present) return
    missing = 0
    length.value = present
  })
}
