import { onScopeDispose, shallowRef, watch, type Ref } from 'vue'

/** Keys of the rows on screen, of a list whose rows carry theirs as `data-key`, and its other lines none. The others are marked as away. */
export function useRowsInView(body: Ref<HTMLElement | null>, keys: () => string) {
  const inView = shallowRef<ReadonlySet<string>>(new Set())
  const seen = new Set<string>()

  const observer = new IntersectionObserver((reports) => {
    for (const { target, isIntersecting } of reports) {
      const key = target.getAttribute('data-key') ?? ''
      target.toggleAttribute('data-away', !isIntersecting)
      if (isIntersecting) seen.add(key)
      else seen.delete(key)
    }
    inView.value = new Set(seen)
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
export function withUnseenAsBefore<Row>(rows: readonly Row[], before: readonly Row[], inView: ReadonlySet<string>, keyOf: (row: Row) => string) {
  const drawn = new Map(before.map(row => [keyOf(row), row]))
  return rows.map(row => inView.has(keyOf(row)) ? row : drawn.get(keyOf(row)) ?? row)
}
