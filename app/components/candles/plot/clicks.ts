import type { Chart } from 'klinecharts'

/** Where the library waits for the second half of a double click. Its types hide this. */
interface Inner {
  _chartEvent: { _event: { _resetClickTimeout: () => void } }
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
