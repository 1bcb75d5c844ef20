import type { Chart } from 'klinecharts'

/** Where the library makes clicks out of presses, and waits for the second half of a double click. Its types hide this. */
interface Inner {
  _chartEvent: { _event: { _resetClickTimeout: () => void, _cancelClick: boolean } }
}
const hasInner = (chart: object): chart is Inner => '_chartEvent' in chart

/** A double click stays within so many px. */
const NEAR = 5

/** Two quick clicks at two places are two clicks. The library would drop the second, and with it the end of a line. */
export function tellClicksApart(element: HTMLElement, chart: Chart) {
  let last = { clientX: 0, clientY: 0 }
  element.addEventListener('mousedown', (press) => {
    const distance = Math.abs(press.clientX - last.clientX) + Math.abs(press.clientY - last.clientY)
    if (distance >= NEAR && hasInner(chart)) chart._chartEvent._event._resetClickTimeout()
    last = press
  }, { capture: true })
}

function isOnAxis(chart: Chart, { clientX, clientY }: MouseEvent): boolean {
  const { left = 0, top = 0 } = chart.getDom()?.getBoundingClientRect() ?? {}
  const [plot, timeAxis] = [chart.getSize('candle_pane', 'main'), chart.getSize('x_axis_pane')]
  if (!plot || !timeAxis) return false
  return clientX < left + plot.left || clientX > left + plot.left + plot.width || clientY > top + timeAxis.top
}

/** An axis has half a point, a time or a price: a mark that is being drawn takes none there, and waits for the next click. */
export function keepMarksOffAxes(element: HTMLElement, chart: Chart) {
  const isRefused = (event: MouseEvent) => chart.getOverlays().some(({ currentStep }) => currentStep > 0) && isOnAxis(chart, event)
  element.addEventListener('mouseup', (release) => {
    if (hasInner(chart) && isRefused(release)) chart._chartEvent._event._cancelClick = true
  }, { capture: true })
  element.addEventListener('mousemove', (move) => {
    if (!move.buttons && isRefused(move)) move.stopPropagation()
  }, { capture: true })
}
