import type { ECharts } from 'echarts/core'
import { charts } from '@/core/page-export'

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

function drawIn(scale: number, chart: ECharts) {
  const renderer: object = chart.getZr()
  if (!hasInner(renderer) || renderer.painter.dpr === scale) return
  const { painter } = renderer
  painter.dpr = scale
  painter.eachLayer((layer) => {
    layer.dpr = layer.ctx.dpr = scale
    layer.resize(chart.getWidth(), chart.getHeight())
  })
  painter.refresh({ paintAll: true })
}

/** Keeps a chart as sharp as the screen, also when the window moves to another one, and as the pictures that it is in. Gives what ends that. */
export function keepSharp(chart: ECharts) {
  const element = chart.getDom()
  let scale: MediaQueryList
  function follow() {
    scale = matchMedia(`(resolution: ${devicePixelRatio}dppx)`)
    scale.addEventListener('change', adapt, { once: true })
  }
  function adapt() {
    drawIn(devicePixelRatio, chart)
    follow()
  }
  follow()
  charts.set(element, { draw: scale => drawIn(scale, chart), isGrowing: () => !chart.getZr().animation.isFinished() })
  return () => {
    scale.removeEventListener('change', adapt)
    charts.delete(element)
  }
}
