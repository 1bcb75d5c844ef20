import { computed, shallowRef, watch, type Ref } from 'vue'
import type { Column, View } from './column'
import { ordered, type Direction } from './order'

/** The order that the reader chose, for a table that is made anew: its column is told by its place among the titles. */
export interface KeptOrder {
  titles: string
  place: number
  direction: Direction
}

interface Sorted<Row> {
  kept: Ref<KeptOrder | undefined>
  rows: () => readonly Row[]
  /** What live rows were loaded with. */
  loaded?: () => unknown
  /** Changes when other rows come. */
  keys: Ref<string>
  columns: () => readonly Column<Row>[]
  view: View
  /** Direction of a column's first click. */
  first: () => Direction
}

/** The order that the reader chose for the rows. It is made by a click, by a new list and by another basis: never by a live price. */
export function useSorting<Row>({ kept, rows, loaded = () => undefined, keys, columns, view, first }: Sorted<Row>) {
  /** The same in every currency and on every basis. */
  const titles = () => columns().map(({ title }) => {
    const written = typeof title === 'string' ? title : title({ ...view, unit: 'usd', basis: '24H' })
    return typeof written === 'string' ? written : ''
  }).join('\n')

  function orderThatWasLeft() {
    const { titles: ofTable, place = -1, direction = first() } = kept.value ?? {}
    const column = ofTable === titles() ? columns()[place] : undefined
    return column && { column, direction }
  }

  const chosen = shallowRef(orderThatWasLeft())
  const sorting = computed(() => chosen.value && columns().includes(chosen.value.column) ? chosen.value : undefined)
  function keep() {
    const now = sorting.value
    kept.value = now && { titles: titles(), place: columns().indexOf(now.column), direction: now.direction }
  }
  watch(sorting, keep)
  // a reader's own columns come later than the table, and may change under its order
  watch(columns, () => {
    if (sorting.value) keep()
    else chosen.value ??= orderThatWasLeft()
  })

  /** One way, the other, and back to the order in which the rows came. */
  function sortBy(column: Column<Row>) {
    const before = sorting.value?.column === column ? sorting.value.direction : undefined
    if (!before) chosen.value = { column, direction: first() }
    else chosen.value = before === first() ? { column, direction: before === 'ascending' ? 'descending' : 'ascending' } : undefined
  }

  /** A new list has no row of the one before. Live rows may all change at once: what they were loaded with tells of a new list. */
  const list = shallowRef<unknown>()
  watch([loaded, rows], ([loadedNow, now], [, before]) => {
    if (loadedNow) list.value = loadedNow
    else if (now.every((row, place) => row !== before[place])) list.value = now
  })

  /** Where the rows stand in their list, from the top of the table down; missing while they stand as they came. */
  const order = shallowRef<readonly number[]>()
  watch([sorting, keys, list, () => view.basis], () => {
    const value = sorting.value?.column.sort
    order.value = value && sorting.value
      && ordered([...rows().entries()], ([, row]) => value(row, view), sorting.value.direction).map(([place]) => place)
  }, { immediate: true })

  /** The rows, or what goes with each of them, from the top of the table down. */
  const inOrder = <Item>(items: readonly Item[]) => order.value?.map(place => items[place]).filter(item => item !== undefined) ?? items
  return { sorting, sortBy, inOrder }
}
