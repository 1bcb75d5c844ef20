/** The wheel zooms a chart in an element as far as that goes, and scrolls the page from there on: the chart libraries would hold it fast. */
export function shareWheel(element: HTMLElement, canZoom: (isOut: boolean) => boolean) {
  element.addEventListener('wheel', (turn) => {
    if (!canZoom(turn.deltaY > 0)) turn.stopPropagation()
  }, { capture: true, passive: true })
}

/** A zoom by the wheel, as the library keeps it; spans are in per cent of the whole. Its types hide this. */
interface Zoom {
  getPercentRange: () => [from: number, to: number]
  findRepresentativeAxisProxy: () => { getMinMaxSpan: () => { minSpan?: number } } | undefined
}
interface Inner {
  getModel: () => { eachComponent: (kind: { mainType: 'dataZoom', subType: 'inside' }, see: (zoom: Zoom) => void) => void } | undefined
}
const hasInner = (chart: object): chart is Inner => 'getModel' in chart

/** Whether a turn of the wheel changes what a chart shows. */
export function canZoom(chart: object, isOut: boolean): boolean {
  let isMoving = false
  if (hasInner(chart)) chart.getModel()?.eachComponent({ mainType: 'dataZoom', subType: 'inside' }, (zoom) => {
    const [from, to] = zoom.getPercentRange()
    const { minSpan = 0 } = zoom.findRepresentativeAxisProxy()?.getMinMaxSpan() ?? {}
    // a span that was reached step by step is a hair off
    isMoving ||= isOut ? from > 0 || to < 100 : to - from > minSpan + 1e-6
  })
  return isMoving
}
