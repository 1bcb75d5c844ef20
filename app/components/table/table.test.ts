import { createPinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { computed, createSSRApp, h, nextTick, shallowRef } from 'vue'
import { renderToString } from 'vue/server-renderer'
import { emptyStorage } from '@/core/storage.fake'
import { initialUnits } from '@/core/units'
import { shownPlace, starColumn, type Column, type View } from './column'
import DataTable from './DataTable.vue'
import { useSorting } from './sorting'

interface Row { key: string, size: number }
const rowsOf = (...sizes: number[]) => sizes.map((size, at) => ({ key: 'abcd'.charAt(at), size }))
const size: Column<Row> = { title: () => h('b', 'size'), width: 50, kind: 'count', value: row => row.size, sort: row => row.size }

test('bands and details stand between the rows and count as none', async () => {
  emptyStorage()
  vi.stubGlobal('history', {})
  vi.stubGlobal('IntersectionObserver', class { observe() {} disconnect() {} })
  const band = (least: number) => ({ opens: (row: Row) => row.size >= least, content: () => `from${least}` })
  const table = () => h(DataTable<Row>, {
    rows: rowsOf(10, 20, 30), rowKey: (row: Row) => row.key, opened: new Set(['a']), bands: [10, 20, 30, 40].map(band),
    columns: [shownPlace(101), size, starColumn<Row>(row => ({ isOn: row.key === 'b', press() {} }))],
  }, { detail: ({ row }: { row: Row }) => `about-${row.key}` })

  const markup = await renderToString(createSSRApp(table).use(createPinia()))
  expect(markup.replace(/(<[^>]*>)+/g, ' ').trim()).toBe('# size 101 10 about-a from20 102 20 from30 103 30')
  expect(markup.match(/(?<=data-key=")\w|(?<=aria-pressed=")\w+/g)).toEqual(['a', 'false', 'b', 'true', 'c', 'false'])
})

test('the chosen order is made anew for a new list, not for a changed row', async () => {
  const rows = shallowRef(rowsOf(2, 3, 1))
  const view: View = { unit: 'usd', units: initialUnits, basis: '24H' }
  const kept = shallowRef()
  const options = { kept, rows: () => rows.value, keys: computed(() => 'abc'), columns: () => [size], view, first: () => 'ascending' as const }
  const { sortBy, inOrder } = useSorting(options)
  const orders: string[] = []
  for (const step of [
    () => sortBy(size),
    () => { rows.value = rows.value.with(2, { key: 'c', size: 9 }) },
    () => { rows.value = rowsOf(2, 3, 9) },
    () => sortBy(size),
    () => sortBy(size),
  ]) {
    step()
    await nextTick()
    orders.push(inOrder(rows.value).map(row => row.key).join(''))
  }
  expect(orders).toEqual(['cab', 'cab', 'abc', 'cba', 'abc'])

  kept.value = { titles: '', place: 0, direction: 'descending' }
  expect(useSorting(options).inOrder(rows.value).map(row => row.key), 'a table that the reader comes back to').toEqual(['c', 'b', 'a'])
})
