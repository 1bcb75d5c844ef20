import type { ECharts } from 'echarts/core'

/** How the library paints: on layers, each with the scale of the screen that it was made on. Its types hide this. */
interface Layer {
  dpr: number
  ctx: { dpr: number }
  resize: (width: number, height: number) => void
}
interface Inner {
  painter: { dpr: number, eachLayer: (see: (layer: Layer) => void) => void, refresh: (all: { paintAll: boolean }) => void }
}
const hasInner = (renderer: object): renderer is Inner => 'painter' in renderer

/** Draws a chart in the scale that the screen has by now. */
function sharpen(chart: ECharts) {
  const renderer: object = chart.getZr()
  if (!hasInner(renderer)) return
  const { painter } = renderer
  painter.dpr = devicePixelRatio
  painter.eachLayer((layer) => {
    layer.dpr = layer.ctx.dpr = devicePixelRatio
    layer.resize(chart.getWidth(), chart.getHeight())
  })
  painter.refresh({ paintAll: true })
}

/** Keeps a chart as sharp as the screen, also when the window moves to another one. Gives what ends that. */
export function keepSharp(chart: ECharts) {
  let scale: MediaQueryList
  function follow() {
    scale = matchMedia(`(resolution: ${devicePixelRatio}dppx)`)
    scale.addEventListener('change', adapt, { once: true })
  }
  function adapt() {
    sharpen(chart)
    follow()
  }
  follow()
  return () => scale.removeEventListener('change', adapt)
}
