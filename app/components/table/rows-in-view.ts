import { onScopeDispose, shallowRef, watch, type Ref } from 'vue'
import type { Keyed } from './lines'

/** Keys of the rows on screen, of a list whose rows carry theirs as `data-key`, and its other lines none. The others are marked as away. */
export function useRowsInView(body: Ref<HTMLElement | null>, keys: () => string) {
  const inView = shallowRef<ReadonlySet<string>>(new Set())
  const seen = new Set<Element>()

  const observer = new IntersectionObserver((reports) => {
    for (const { target, isIntersecting } of reports) {
      target.toggleAttribute('data-away', !isIntersecting)
      if (isIntersecting) seen.add(target)
      else seen.delete(target)
    }
    inView.value = new Set([...seen].map(row => row.getAttribute('data-key') ?? ''))
  })

  watch([body, keys], () => {
    observer.disconnect()
    seen.clear()
    for (const row of body.value?.querySelectorAll(':scope > [data-key]') ?? []) observer.observe(row)
  }, { flush: 'post', immediate: true })
  onScopeDispose(() => observer.disconnect())

  return inView
}

/** The rows in their order, those off the screen in the state that was drawn last. */
export function withUnseenAsBefore<Row>({ rows, keys }: Keyed<Row>, before: Keyed<Row>, isInView: (row: Row) => boolean): Row[] {
  const drawn = new Map(before.keys.map((key, at) => [key, before.rows[at]]))
  return rows.map((row, at) => isInView(row) ? row : drawn.get(keys[at] ?? '') ?? row)
}
