import type { ChartOption } from '@/components/charts/kit'
import { faded, type ChartTheme } from '@/components/charts/theme'
import { changeText } from '@/core/change'

/** A bar for each month of a year, rises to the right and falls to the left, with its figure on the other side. */
export function monthlyChanges(changes: readonly number[], theme: ChartTheme): ChartOption {
  const lettering = { color: theme.text, fontFamily: theme.font, fontSize: 12 }
  const dashes = { lineStyle: { type: 'dashed', color: faded(theme.muted, 0.25) } } as const
  // both sides keep room for the figures
  const room = Math.max(...changes.map(Math.abs)) * 0.4
  return {
    animation: false,
    grid: { top: 2, right: 2, bottom: 2, left: 2, outerBoundsMode: 'same', outerBoundsContain: 'all' },
    xAxis: {
      type: 'value', splitNumber: 4, splitLine: dashes, min: Math.min(-room, ...changes), max: Math.max(room, ...changes),
      axisLabel: { ...lettering, formatter: '{value}%', showMinLabel: false, showMaxLabel: false, hideOverlap: true },
    },
    yAxis: {
      type: 'category', inverse: true, data: changes.map((_, month) => `${month + 1} 月`),
      axisLabel: { ...lettering, interval: 0 }, axisTick: { show: false }, axisLine: { lineStyle: { color: theme.line } },
    },
    series: [{
      type: 'bar', name: '每月的涨幅变化率', barWidth: 16, silent: true,
      data: changes.map((value) => {
        const color = value > 0 ? theme.rise : theme.fall
        return {
          value,
          itemStyle: { color, borderRadius: 2 },
          label: { ...lettering, color, show: value !== 0, position: value > 0 ? 'left' : 'right', fontWeight: 500, formatter: changeText(value) },
        }
      }),
    }],
  }
}
