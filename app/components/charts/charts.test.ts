/*
 * Checks the charts from option to picture, without a browser. Most tests build an option with
 * `timeChart`, paint it on a chart that renders to an SVG string, and read back either the texts
 * in that string or the option that the chart now holds. Those about user choices dispatch actions
 * between two paints, so their order matters. The rest call single helpers for labels, joins,
 * currencies, colours and tooltips directly.
 */
import { use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import { range, uniq } from 'es-toolkit'
import { expect, expectTypeOf, test, vi } from 'vitest'
import { formatDates } from '@/core/time'
import { initialUnits } from '@/core/units'
import { dollars, type Write } from './axes'
import { rowsIn } from './by-name'
import { init, type ChartOption, type Series } from './kit'
import { labelAmong } from './marks'
import { painter } from './painter'
import { largestOf, sliceColour } from './ring'
import type { ChartTheme } from './theme'
import { timeChart, type TimeLook, type TimeRow } from './time-chart'
import { joinRows } from './time-rows'
import { tooltipMarkup } from './tooltip'

// `echarts/core` brings no renderer of its own; without this, `init` could not make an SVG chart.
use([SVGRenderer])

const theme: ChartTheme =
  { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }
/**
 * Midnight in the local time zone. Dates past 31 run on into February: `day(32)` is its first.
 */
const day = (date: number) => new Date(2024, 0, date).getTime()
/**
 * The first series has a gap on the 2nd, and the 4th to the 10th are missing. The span is ten
 * days, so the 6th lies at 50%.
 */
const rows: TimeRow[] = [[day(1), 1, 10], [day(2), null, 20], [day(3), 3, 30], [day(11), 4, 40]]
const two: TimeLook = { series: [{ name: 'BTC' }, { name: 'ETH', axis: 'right' }], legend: true, slider: 'wheel' }

function drawn(look: TimeLook, data = rows, width = 600) {
  // With no element to measure, the chart must be told its width and height.
  const chart = init(null, null, { renderer: 'svg', ssr: true, width, height: 300 })
  const paint = painter(chart)
  paint(timeChart(data, theme, look))
  // A function, not a list: it renders anew at each call and so sees what was dispatched or
  // painted since.
  const texts = () => [...chart.renderToSVGString().matchAll(/>([^<]+)<\/text>/g)].map(([, text]) => text)
  return { chart, paint, texts }
}

// These expectations do nothing when the test runs; only the type checker can make them fail.
test('only what the kit registers compiles', () => {
  expectTypeOf<{ type: 'bar' }>().toExtend<Series>()
  expectTypeOf<{ type: 'funnel' }>().not.toExtend<Series>()
  expectTypeOf<'graphic'>().not.toExtend<keyof ChartOption>()
})

test('a redraw keeps what the user did and nothing else, also after an empty while', () => {
  const { chart, paint } = drawn(two)
  // This upper end comes from an option, not from the user, so the next option without it must
  // remove it.
  paint({ ...timeChart(rows, theme, two), yAxis: [{ id: 'left', max: 99 }, { id: 'right' }] })
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 40 })
  chart.dispatchAction({ type: 'legendToggleSelect', name: 'BTC' })
  // Without an option the chart is emptied, as while data is missing; zoom and legend choices must
  // outlast this.
  paint()
  paint(timeChart(rows, theme, { ...two, series: [{ name: 'BTC' }] }))
  // Arrays must match in length here, so the ETH series and its right axis have to be gone as
  // well.
  expect(chart.getOption()).toMatchObject({
    dataZoom: [{ start: 10, end: 40 }, { start: 10, end: 40 }],
    legend: [{ selected: { BTC: false } }],
    yAxis: [expect.not.objectContaining({ max: 99 })],
    series: [{ name: 'BTC' }],
  })
})

test('another period drops the zoom, not the choices in the legend', () => {
  const { chart, paint } = drawn(two)
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  chart.dispatchAction({ type: 'legendToggleSelect', name: 'BTC' })
  // The second argument tells the period. The first paint had none, so this counts as another one
  // and the zoom returns to 0 to 100.
  paint(timeChart(rows, theme, two), '7d')
  expect(chart.getOption()).toMatchObject({ dataZoom: [{ start: 0, end: 100 }, {}], legend: [{ selected: { BTC: false } }] })
})

test('a new zoom or choice in the option wins over those of the user', () => {
  const { chart, paint } = drawn(two)
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  chart.dispatchAction({ type: 'legendToggleSelect', name: 'BTC' })
  // From the 6th to the 11th is the second half of the ten days, hence 50 to 100 below instead of
  // the user's 10 to 20.
  paint({ ...timeChart(rows, theme, { ...two, zoom: [day(6), day(11)] }), legend: { selected: { BTC: true } } })
  expect(chart.getOption()).toMatchObject({ dataZoom: [{ start: 50, end: 100 }, {}], legend: [{ selected: { BTC: true } }] })
})

test('a zoom under a resting pointer tells the day that came there', () => {
  const { chart } = drawn(two)
  const told = vi.fn()
  chart.on('showTip', told)
  // Goes straight to the drawing layer, as there is no element to receive pointer events. The
  // pointer then stays put while the zoom moves the days beneath it.
  chart.getZr().trigger('mousemove', { offsetX: 300, offsetY: 150 })
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ x: 300, y: 150 }))
})

test('what is no number is a gap, and a hidden series leaves the others their columns', () => {
  // Series `b` must read the third column although `a` is not drawn; a 9 in the result would mean
  // that the columns had slipped. A real 0 stays 0.
  const { series } = timeChart([[1, 9, '2.5'], [2, 9, ''], [3, 9, NaN], [4, 9], [5, 9, 0]], theme, { series: [{ name: 'a', hidden: true }, { name: 'b' }] })
  expect(series).toMatchObject([{ data: [[1, 2.5], [2, null], [3, null], [4, null], [5, 0]] }])
})

test('tiny values and few days get labels that differ', () => {
  const texts = drawn({ series: [{ name: 'a' }], axisTime: 'MM-dd' }, [[day(1), 3.1e-12], [day(3), 3.4e-12]]).texts()
  // The 2nd has no row but gets a label: two rows over three days still count as daily, and the
  // step is one day.
  expect(texts).toEqual(expect.arrayContaining(['0.0000000000031', '0.0000000000034', '01-02']))
  expect(texts).toEqual([...new Set(texts)])
})

test.each([
  ['over a month\'s first', 'yyyy-MM-dd', 900, []],
  ['of unlike widths', 'M-d', 1200, []],
  ['over missing days', 'MM-dd', 600, [4, 5, 16]],
  ['without a pattern', undefined, 600, [9]],
])('the labels of a month of days stand at even steps: %s', (_, axisTime, width, missing) => {
  // Offsets count from January 20, so offset 12 is February 1, where marks counted by month would
  // start anew.
  const days = range(30).filter(at => !missing.includes(at)).map((at): TimeRow => [day(20 + at), 1])
  const labelled = drawn({ series: [{ name: 'a' }], axisTime }, days, width).texts().filter(text => text?.includes('-'))
  // Turns each label back into its day's offset, so that even steps show as equal differences.
  const places = labelled.map(text => range(30).find(at => formatDates(day(20 + at), axisTime ?? 'MM-dd') === text) ?? NaN)
  const steps = places.slice(1).map((place, at) => place - (places[at] ?? NaN))
  // Two labels alone would have one step and pass trivially; at least four are asked for.
  expect(steps.length).toBeGreaterThan(2)
  expect(uniq(steps)).toHaveLength(1)
})

test('fewer days in sight have more of their labels, and some are always in sight', () => {
  const days = range(30).map((at): TimeRow => [day(1 + at), at])
  const { chart, texts } = drawn({ series: [{ name: 'a' }], axisTime: 'MM-dd', slider: 'wheel' }, days)
  const labels = () => texts().filter(text => text?.includes('-'))
  // Start and end are the same day, a range without width, and still some labels must show.
  chart.dispatchAction({ type: 'dataZoom', startValue: day(14), endValue: day(14) })
  expect(labels()).toEqual(['01-14', '01-15', '01-16'])
  chart.dispatchAction({ type: 'dataZoom', start: 0, end: 100 })
  // Thirty days at no more than eight marks give steps of 30 / 8, rounded up to 4.
  expect(labels()).toEqual(['01-01', '01-05', '01-09', '01-13', '01-17', '01-21', '01-25', '01-29'])
})

// Labels of one axis share as many decimals as they need to differ: 1.204 and 1.2045 both become
// four-digit. Zero stays bare, and texts that are empty or count their zeros are left as written.
test.each<[name: string, marks: number[], write: Write, labels: string[]]>([
  ['decimals', [0, 61.5, 123, 184.5], price => `$${price.toFixed(price > 100 ? 1 : 4)}`, ['$0', '$62', '$123', '$185']],
  ['units', [0, 5e11, 1e12, 1.5e12], dollars, ['$0', '$0.5万亿', '$1.0万亿', '$1.5万亿']],
  ['ends between the steps', [34347.54, 41322, 48296.46], dollars, ['$34348', '$41322', '$48296']],
  ['alike by themselves', [7.2234, 7.2334], price => price.toFixed(2), ['7.22', '7.23']],
  ['alike, but one like the next', [1.204e8, 1.2045e8, 1.205e8], dollars, ['$1.2040亿', '$1.2045亿', '$1.2050亿']],
  ['falls', [-0.5, 0, 0.5, 1], share => `${share}%`, ['-0.5%', '0%', '0.5%', '1.0%']],
  ['none in sight', [0, 1, 2], rank => rank > 0 ? `${rank}名` : '', ['', '1名', '2名']],
  ['counted zeros', [3e-10, 1.2e-9], price => price > 1e-9 ? '0.0₈1200' : '0.0₉3000', ['0.0₉3000', '0.0₈1200']],
])('the labels of an axis agree: %s', (_, marks, write, labels) => {
  expect(marks.map(mark => labelAmong(marks, mark, write))).toEqual(labels)
})

// The right values begin at 1.1, less than a third of their greatest, 10, so `footInStep` sets
// that axis to begin at 0.
test('an axis that takes the steps of another stays above 0 with its values', () => {
  const look: TimeLook = { series: [{ name: 'a' }, { name: 'b', axis: 'right', write: dollars }], axes: { right: { write: dollars } } }
  const texts = drawn(look, [[day(1), 0.2, 1.1], [day(2), 6.1, 10]]).texts()
  expect(texts).toContain('$0')
  expect(texts.filter(text => text?.includes('-') && text.includes('$'))).toEqual([])
})

// The highest stack is 300 + 200 on the 2nd; 100 above it is 600, in four steps of 150. The index
// is on the other axis and adds nothing. Without values there are no labels.
test.each<[stacks: TimeRow[], labels: string[]]>([
  [[[day(1), 5, 200, 100], [day(2), 6, 300, 200], [day(3), 7, 350, null]], ['0 ETH', '150 ETH', '300 ETH', '450 ETH', '600 ETH']],
  [[[day(1), 5, null, null], [day(2), 6, null, null]], []],
])('an axis with headroom ends that far above the highest stack', (stacks, labels) => {
  const bar = { kind: 'bar', axis: 'right', stacked: true } as const
  const axes = { right: { downTo: 0, headroom: 100, write: (value: number) => `${value} ETH` } }
  const { texts } = drawn({ series: [{ name: 'index' }, { name: 'a', ...bar }, { name: 'b', ...bar }], axes }, stacks)
  expect(texts().filter(text => text?.endsWith('ETH'))).toEqual(labels)
})

test('a page of the legend ends with a whole name', () => {
  const names = ['火币全球站', '欧易', '比特湾', '币安', '币湾']
  const { chart, texts } = drawn({ series: names.map(name => ({ name })), legend: true }, rows, 260)
  // A name counts as shown if it is in the SVG at all, so names of other pages must be absent, not
  // just clipped.
  const shown = () => names.filter(name => texts().includes(name))
  expect(shown()).toEqual(names.slice(0, 2))
  chart.dispatchAction({ type: 'legendScroll', scrollDataIndex: 2 })
  expect(shown()).toContain('比特湾')
})

test('lists with times of their own are joined by time', () => {
  // Each list keeps its own column, in the order given, and has undefined where it lacks a time.
  expect(joinRows([[[2, 20], [10, 30]], [[1, 5], [2, 6]]])).toEqual([[1, undefined, 5], [2, 20, 6], [10, 30, undefined]])
})

test('amounts change their currency, and what is unknown stays so', () => {
  // At a rate of 7, 2 becomes 14 and 0 stays 0, while null turns into NaN. With no rate, as in the
  // next line, even known amounts are NaN.
  expect(rowsIn('cny', { ...initialUnits, cny: ['¥', 7, '人民币'] }, [[1, 2, 0, null]])).toEqual([[1, 14, 0, NaN]])
  expect(rowsIn('cny', initialUnits, [[1, 2]])).toEqual([[1, NaN]])
})

test('however many parts a whole has, each has a colour of its own', () => {
  expect(uniq(range(40).map(place => sliceColour({ name: '', value: 1 }, place)))).toHaveLength(40)
})

test('all of the largest shares are found', () => {
  // Both places with 40 are told, not just the first, and NaN neither wins nor spoils the
  // comparison.
  expect(largestOf([40, NaN, 40, 20].map(value => ({ name: '', value })))).toEqual([0, 2])
})

test('a tooltip shows markup in a name as text', () => {
  const markup = tooltipMarkup('<script>', [{ name: '<img src=x onerror="a()">', value: '1 & 2', colour: '"><b>' }])
  // Takes away the few tags that a tooltip may hold; any bracket left over came from a name, a
  // value or a colour.
  expect(markup.replaceAll(/<(br|\/?b|\/?i( style="[^"<>]*")?)>/g, '')).not.toMatch(/[<>]/)
  expect(markup).toContain('&lt;img src=x onerror=&quot;a()&quot;&gt;')
})

test('the darkest colour of a series gives way on a dark ground', () => {
  const look = { series: [{ name: 'BTC', colour: '#214F94' }, { name: 'ETH', colour: '#4A90E2' }] }
  expect(timeChart(rows, theme, look).series).toMatchObject([{ color: '#214F94' }, { color: '#4A90E2' }])
  // Only the dark blue is exchanged, and only when the theme says `isDark`; the lighter blue stays
  // in both.
  expect(timeChart(rows, { ...theme, isDark: true }, look).series).toMatchObject([{ color: '#B57EDC' }, { color: '#4A90E2' }])
})
