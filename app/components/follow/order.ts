import { computed, shallowRef, type Ref } from 'vue'
import type { ApiReply } from '@/core/request'
import { isAgreed } from '@/store'

/**
 * Leaves what the user drags in its place while the service is asked: until it has answered the newest change,
 * no older answer shows. Whatever that answer was, `catchUp` then asks for the list itself.
 */
export function useOrder<List>(stored: Ref<List | undefined>, catchUp: () => unknown, isChosen: (list: List) => boolean = () => true) {
  const ahead = shallowRef<List>()
  const shown = computed(() => ahead.value !== undefined && isChosen(ahead.value) ? ahead.value : stored.value)
  let newest = 0

  async function change(next: List, request: Promise<ApiReply<null> | undefined>) {
    const place = ++newest
    ahead.value = next
    const agreed = isAgreed(await request)
    if (place !== newest) return
    if (agreed) stored.value = shown.value
    ahead.value = undefined
    catchUp()
  }

  /** For a change that shows once the service has agreed. */
  function amend(edit: (list: List) => List) {
    for (const list of [stored, ahead]) if (list.value !== undefined) list.value = edit(list.value)
  }

  return { shown, change, amend }
}
