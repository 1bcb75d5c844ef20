import type { TooltipComponentOption } from 'echarts'
import { $escape } from '@/core/text'
import type { ChartTheme } from './theme'

/** A tooltip in the colours of the theme. */
export const tooltip = ({ tip, line, text, font }: ChartTheme, more: TooltipComponentOption = {}): TooltipComponentOption => ({
  backgroundColor: tip,
  borderColor: line,
  textStyle: { color: text, fontFamily: font, fontSize: 12 },
  confine: true,
  ...more,
})

/** The place of a tooltip in the upper corner of the half that the pointer is not in. */
export const awayFromPointer: TooltipComponentOption['position'] = ([x], _points, _box, _area, { viewSize: [width] }) =>
  x < width / 2 ? { top: 10, right: 5 } : { top: 10, left: 5 }

/** One line of a tooltip: a name, its value, and the colour that stands for it in the chart. */
export interface Told {
  name: string
  value: string
  colour?: string
}

const dot = (colour: string) =>
  `<i style="display:inline-block;width:8px;height:8px;margin-right:6px;border-radius:50%;background:${$escape(colour)}"></i>`

/** The markup of a tooltip. What comes from the service stays text in it. */
export const tooltipMarkup = (title: string, told: readonly Told[]) => [
  $escape(title),
  ...told.map(({ name, value, colour }) => `${colour ? dot(colour) : ''}${$escape(name)} <b>${$escape(value)}</b>`),
].join('<br>')
