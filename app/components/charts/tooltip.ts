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
