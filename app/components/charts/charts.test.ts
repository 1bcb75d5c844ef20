import { use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import { expect, expectTypeOf, test } from 'vitest'
import { initialUnits } from '@/core/units'
import { rowsIn } from './by-name'
import { init, type ChartOption, type Series } from './kit'
import { painter } from './painter'
import { largestOf } from './ring'
import type { ChartTheme } from './theme'
import { timeChart, type TimeLook, type TimeRow } from './time-chart'
import { joinRows } from './time-rows'
import { tooltipMarkup } from './tooltip'

use([SVGRenderer])

const theme: ChartTheme =
  { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }
const day = (date: number) => new Date(2024, 0, date).getTime()
const rows: TimeRow[] = [[day(1), 1, 10], [day(2), null, 20], [day(3), 3, 30], [day(11), 4, 40]]
const two: TimeLook = { series: [{ name: 'BTC' }, { name: 'ETH', axis: 'right' }], legend: true, slider: 'wheel' }

function drawn(look: TimeLook, data = rows, width = 600) {
  const chart = init(null, null, { renderer: 'svg', ssr: true, width, height: 300 })
  const paint = painter(chart)
  paint(timeChart(data, theme, look))
  const texts = () => [...chart.renderToSVGString().matchAll(/>([^<]+)<\/text>/g)].map(([, text]) => text)
  return { chart, paint, texts }
}

test('only what the kit registers compiles', () => {
  expectTypeOf<{ type: 'bar' }>().toExtend<Series>()
  expectTypeOf<{ type: 'funnel' }>().not.toExtend<Series>()
  expectTypeOf<'graphic'>().not.toExtend<keyof ChartOption>()
})

test('a redraw keeps what the user did and nothing else, also after an empty while', () => {
  const { chart, paint } = drawn(two)
  paint({ ...timeChart(rows, theme, two), yAxis: [{ id: 'left', max: 99 }, { id: 'right' }] })
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  chart.dispatchAction({ type: 'legendToggleSelect', name: 'BTC' })
  paint()
  paint(timeChart(rows, theme, { ...two, series: [{ name: 'BTC' }] }))
  expect(chart.getOption()).toMatchObject({
    dataZoom: [{ start: 10, end: 20 }, { start: 10, end: 20 }],
    legend: [{ selected: { BTC: false } }],
    yAxis: [expect.not.objectContaining({ max: 99 })],
    series: [{ name: 'BTC' }],
  })
})

test('a new zoom or choice in the option wins over those of the user', () => {
  const { chart, paint } = drawn(two)
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  chart.dispatchAction({ type: 'legendToggleSelect', name: 'BTC' })
  paint({ ...timeChart(rows, theme, { ...two, zoom: [day(6), day(11)] }), legend: { selected: { BTC: true } } })
  expect(chart.getOption()).toMatchObject({ dataZoom: [{ start: 50, end: 100 }, {}], legend: [{ selected: { BTC: true } }] })
})

test('what is no number is a gap, and a hidden series leaves the others their columns', () => {
  const { series } = timeChart([[1, 9, '2.5'], [2, 9, ''], [3, 9, NaN], [4, 9], [5, 9, 0]], theme, { series: [{ name: 'a', hidden: true }, { name: 'b' }] })
  expect(series).toMatchObject([{ data: [[1, 2.5], [2, null], [3, null], [4, null], [5, 0]] }])
})

test('tiny values and few days get labels that differ', () => {
  const texts = drawn({ series: [{ name: 'a' }], axisTime: 'MM-dd' }, [[day(1), 3.1e-12], [day(3), 3.4e-12]]).texts()
  expect(texts).toEqual(expect.arrayContaining(['0.0000000000031', '0.0000000000034', '01-02']))
  expect(texts).toEqual([...new Set(texts)])
})

test('the labels of a month of days keep their step over its first', () => {
  const days = Array.from({ length: 30 }, (_, at): TimeRow => [day(20 + at), 1])
  const labelled = drawn({ series: [{ name: 'a' }], axisTime: 'yyyy-MM-dd' }, days).texts().filter(text => text?.startsWith('2024')).map(text => Date.parse(text ?? ''))
  const steps = labelled.slice(1).map((time, at) => (time - (labelled[at] ?? 0)) / 86_400_000)
  expect(steps.length).toBeGreaterThan(3)
  // where labels only just fit, the library's second layout may move one by a day
  expect(Math.max(...steps) - Math.min(...steps)).toBeLessThanOrEqual(1)
})

test('labels of unlike widths stand at even steps', () => {
  const days = Array.from({ length: 30 }, (_, at): TimeRow => [day(at + 1), 1])
  const labels = drawn({ series: [{ name: 'a' }], axisTime: 'M-d' }, days, 1200).texts().filter(text => text?.startsWith('1-'))
  expect(labels).toEqual(Array.from({ length: 15 }, (_, at) => `1-${2 * at + 1}`))
})

test('lists with times of their own are joined by time', () => {
  expect(joinRows([[[2, 20], [10, 30]], [[1, 5], [2, 6]]])).toEqual([[1, undefined, 5], [2, 20, 6], [10, 30, undefined]])
})

test('amounts change their currency, and what is unknown stays so', () => {
  expect(rowsIn('cny', { ...initialUnits, cny: ['¥', 7, '人民币'] }, [[1, 2, 0, null]])).toEqual([[1, 14, 0, NaN]])
  expect(rowsIn('cny', initialUnits, [[1, 2]])).toEqual([[1, NaN]])
})

test('all of the largest shares are found', () => {
  expect(largestOf([40, NaN, 40, 20].map(value => ({ name: '', value })))).toEqual([0, 2])
})

test('a tooltip shows markup in a name as text', () => {
  const markup = tooltipMarkup('<script>', [{ name: '<img src=x onerror="a()">', value: '1 & 2', colour: '"><b>' }])
  expect(markup.replaceAll(/<(br|\/?b|\/?i( style="[^"<>]*")?)>/g, '')).not.toMatch(/[<>]/)
  expect(markup).toContain('&lt;img src=x onerror=&quot;a()&quot;&gt;')
})

test('the darkest colour of a series gives way on a dark ground', () => {
  const look = { series: [{ name: 'BTC', colour: '#214F94' }, { name: 'ETH', colour: '#4A90E2' }] }
  expect(timeChart(rows, theme, look).series).toMatchObject([{ color: '#214F94' }, { color: '#4A90E2' }])
  expect(timeChart(rows, { ...theme, isDark: true }, look).series).toMatchObject([{ color: '#B57EDC' }, { color: '#4A90E2' }])
})
