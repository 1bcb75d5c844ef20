import type { CandleType, DeepPartial, IndicatorStyle, SmoothLineStyle, Styles, TooltipLegend } from 'klinecharts'
import { $fixedNum } from '@/core/format'
import type { Bar } from '../feed/bars'
import { readable, type Palette } from './palette'

/** How bars are drawn. */
export type BarShape = CandleType | 'line' | 'heikin_ashi'

export interface PriceAxis {
  yAxisType: 'normal' | 'percentage' | 'log'
  yAxisPosition: 'left' | 'right'
  yAxisInside: boolean
}

/** All that the settings of a chart decide. */
export interface Look {
  palette: Palette
  shape: BarShape
  axis: PriceAxis
  timezone: string
  /** A bar has risen when it closes above the close before it, not above its own open. */
  isAgainstPrevious?: boolean
  /** Stands before what is written about a bar. */
  title?: string
}

/** An indicator on a chart. */
export interface Study {
  /** Tells it from the others on the chart, which may have the same name. */
  id: string
  /** MA, VOL, MACD … */
  name: string
  /** On the candles, or in a pane of its own. */
  pane: 'main' | 'sub'
  params: number[]
  /** In place of the chart's own colours; see `linesOf`. */
  styles?: DeepPartial<IndicatorStyle>
}

/** The lines of an indicator, in their order. */
export const linesOf = (colours: readonly string[], size = 1) =>
  colours.map((color): SmoothLineStyle => ({ color, size, style: 'solid', smooth: false, dashedValue: [2, 2] }))

const lineColours = [
  'rgba(255, 152, 0,1)', 'rgba(152, 39, 219,1)', 'rgba(23, 136, 252,1)', '#26AE60', '#E5D354', '#8085E9', '#91E8E2', '#9157DB', '#2B908F', '#FFAB35',
]

/** What is written above the candles about the one under the pointer. */
export function readOut({ open, high, low, close }: Omit<Bar, 'volume'>, precision: number, { palette: { up, down }, title: name }: Look): TooltipLegend[] {
  const price = (value: number) => value.toFixed(precision)
  const share = (value: number) => `${$fixedNum(value / open * 100)}%`
  const texts = { '开:': price(open), '高:': price(high), '低:': price(low), '收:': price(close), '涨幅:': share(close - open), '波幅:': share(high - low) }
  const figures = Object.entries(texts).map(([title, text]) => ({ title, value: { text, color: close > open ? up : down } }))
  return name ? [{ title: name, value: '' }, ...figures] : figures
}

const typeOf = (shape: BarShape): CandleType => shape === 'line' ? 'area' : shape === 'heikin_ashi' ? 'candle_solid' : shape

/** Where the read-outs begin: beside the labels of a price axis that stands in the chart's left edge. */
const readOutLeft = ({ yAxisPosition, yAxisInside }: PriceAxis) => yAxisInside && yAxisPosition === 'left' ? 72 : 4

function candleStyles({ palette, shape, axis, isAgainstPrevious }: Look, family: string): DeepPartial<Styles['candle']> {
  const { isDark, up, down, unchanged, text, line, areaTop, areaBottom } = palette
  const extreme = { color: text, textOffset: 5, textSize: 10, textFamily: family }
  const compareRule = isAgainstPrevious ? 'previous_close' : 'current_open'
  const fill = shape === 'line' ? ['transparent', 'transparent'] : [areaBottom, areaTop]
  return {
    type: typeOf(shape),
    bar: {
      upColor: up, upBorderColor: up, upWickColor: up, downColor: down, downBorderColor: down, downWickColor: down,
      noChangeColor: unchanged, noChangeBorderColor: unchanged, noChangeWickColor: unchanged, compareRule,
    },
    // the point at the area's end would ripple for ever
    area: { lineSize: 1, lineColor: line, backgroundColor: fill.map((color, offset) => ({ color, offset })), point: { show: false, animation: false } },
    priceMark: {
      high: extreme, low: extreme,
      last: {
        show: shape !== 'heikin_ashi', upColor: up, downColor: down, noChangeColor: unchanged, compareRule, text: { family, color: isDark ? 'black' : 'white' },
      },
    },
    tooltip: { offsetLeft: readOutLeft(axis), title: { show: false }, legend: { color: text, family, marginLeft: 8, marginTop: 6, marginRight: 8, marginBottom: 0 } },
  }
}

/** A look in the library's terms. */
export function stylesOf(look: Look, family: string): DeepPartial<Styles> {
  const { up, down, unchanged, text, grid, border, separatorActive, cross, crossLabel } = look.palette
  const changes = { upColor: up, downColor: down, noChangeColor: unchanged }
  const writing = { color: text, family }
  const gridLine = { style: 'solid', color: grid } as const
  const axis = { axisLine: { color: border }, tickLine: { color: border }, tickText: writing }
  const hair = { line: { color: cross, dashedValue: [4, 2] }, text: { family, color: 'white', borderColor: 'transparent', backgroundColor: crossLabel } }
  return {
    grid: { horizontal: gridLine, vertical: gridLine },
    candle: candleStyles(look, family),
    indicator: {
      ohlc: changes, bars: [changes], circles: [changes], lines: linesOf(lineColours.map(colour => readable(colour, look.palette))),
      tooltip: { offsetLeft: readOutLeft(look.axis), title: writing, legend: { ...writing, defaultValue: '--' } },
    },
    xAxis: axis,
    yAxis: axis,
    separator: { size: 2, color: border, activeBackgroundColor: separatorActive },
    crosshair: { horizontal: hair, vertical: hair },
    overlay: { text: { family } },
  }
}
