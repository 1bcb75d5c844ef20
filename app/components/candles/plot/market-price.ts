import type { OverlayCreateFiguresCallbackParams, OverlayTemplate } from 'klinecharts'
import type { Bar } from '../feed/bars'

/** The market's last two bars. */
type LastBars = () => readonly Bar[]

function stateOf({ chart, overlay, yAxis }: OverlayCreateFiguresCallbackParams<LastBars>) {
  const { last } = chart.getStyles().candle.priceMark
  const [before, bar = before] = overlay.extendData()
  if (last.show || !before || !bar || !yAxis) return undefined
  const move = bar.close - (last.compareRule === 'current_open' ? bar.open : before.close)
  return { last, yAxis, price: bar.close, y: yAxis.convertToNicePixel(bar.close), color: move > 0 ? last.upColor : move < 0 ? last.downColor : last.noChangeColor }
}

/**
 * The last price, drawn as the library does it. Its own mark tells the close of the last candle,
 * which on an evened chart is a price that nobody paid: there it is off, and this one stands in its place.
 */
export const marketPrice: OverlayTemplate<LastBars> = {
  name: 'market_price',
  totalStep: 2,
  createPointFigures(params) {
    const state = stateOf(params)
    if (!state?.last.line.show) return []
    const { last, y, color } = state
    return { type: 'line', attrs: { coordinates: [{ x: 0, y }, { x: params.bounding.width, y }] }, styles: { ...last.line, color }, ignoreEvent: true }
  },
  createYAxisFigures(params) {
    const state = stateOf(params)
    if (!state) return []
    const { last, yAxis, price, y, color } = state
    const range = yAxis.getRange()
    const shown = yAxis.realValueToDisplayValue(yAxis.valueToRealValue(price, { range }), { range })
    const text = yAxis.displayValueToText(shown, params.chart.getSymbol()?.pricePrecision ?? 2)
    const place = yAxis.isFromZero() ? { x: 0, align: 'left' } : { x: params.bounding.width, align: 'right' }
    return { type: 'text', attrs: { ...place, y, text, baseline: 'middle' }, styles: { ...last.text, backgroundColor: color }, ignoreEvent: true }
  },
}
