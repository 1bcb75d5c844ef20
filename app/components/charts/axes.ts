// Axes and legend of charts over time, in the colours of the theme.
import type { LegendComponentOption, XAXisComponentOption, YAXisComponentOption } from 'echarts'
import type { ChartTheme } from './theme'

const look = ({ text, line, font }: ChartTheme) => ({
  axisLabel: { color: text, fontFamily: font },
  axisLine: { lineStyle: { color: line } },
  splitLine: { lineStyle: { color: line } },
})

export const timeAxis = (theme: ChartTheme): XAXisComponentOption => ({ type: 'time', ...look(theme), splitLine: { show: false } })

/** `write` makes the texts beside the axis. */
export function valueAxis(theme: ChartTheme, write?: (value: number) => string): YAXisComponentOption {
  const { axisLabel, ...rest } = look(theme)
  return { type: 'value', scale: true, ...rest, axisLabel: { ...axisLabel, formatter: write } }
}

export const legend = ({ text, muted, font }: ChartTheme): LegendComponentOption => ({
  icon: 'circle', itemWidth: 12, itemHeight: 12, itemGap: 20, textStyle: { color: text, fontFamily: font }, inactiveColor: muted,
})
