import { use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import { expect, test } from 'vitest'
import { legend, timeAxis, valueAxis } from './axes'
import { init } from './kit'
import type { ChartTheme } from './theme'
import { tooltipMarkup } from './tooltip'
import { draw, type ChartOption } from './use-chart'

use([SVGRenderer])

const theme = (text: string): ChartTheme =>
  ({ text, muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' })

const lines = (names: string[], theme: ChartTheme): ChartOption => ({
  xAxis: timeAxis(theme),
  yAxis: valueAxis(theme),
  legend: { ...legend(theme), selected: { BTC: true } },
  dataZoom: [{ type: 'inside', start: 50, end: 100 }],
  series: names.map((name, at) => ({ type: 'line', name, data: [[0, at], [1000, at + 1]] })),
})

test('other colours and other lines leave the zoom and the legend as the user has set them', () => {
  const chart = init(null, null, { renderer: 'svg', ssr: true, width: 600, height: 300 })
  draw(chart, lines(['BTC', 'ETH', 'SOL'], theme('#111111')), true)
  chart.dispatchAction({ type: 'dataZoom', start: 10, end: 20 })
  chart.dispatchAction({ type: 'legendUnSelect', name: 'BTC' })

  draw(chart, lines(['BTC', 'ETH'], theme('#eeeeee')), false)
  expect(chart.getOption()).toMatchObject({
    dataZoom: [{ start: 10, end: 20 }],
    legend: [{ selected: { BTC: false }, textStyle: { color: '#eeeeee' } }],
    series: [{ name: 'BTC' }, { name: 'ETH' }],
  })
  expect(chart.renderToSVGString()).toContain('#eeeeee')
  expect(chart.renderToSVGString()).not.toContain('#111111')
})

test('a tooltip shows markup in a name as text', () => {
  const markup = tooltipMarkup('<script>', [{ name: '<img src=x onerror="a()">', value: '1 & 2', colour: '"><b>' }])
  expect(markup.replaceAll(/<(br|\/?b|\/?i( style="[^"<>]*")?)>/g, '')).not.toMatch(/[<>]/)
  expect(markup).toContain('&lt;img src=x onerror=&quot;a()&quot;&gt;')
})
