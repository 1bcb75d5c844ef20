// What staking brings in a year, against how much is staked.
import { range, round } from 'es-toolkit'
import { timeAxis, valueAxis } from '@/components/charts/axes'
import type { ChartOption } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import { $formatting, grouped } from '@/core/format'
import type { Yields } from './figures'

/** The stake with which the chain could start. */
const LEAST = 524_288
const STEP = 50_000
const SPAN = 10_000_000
const ORANGE = '#FF9512'

const coin = '<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 32 32"><circle cx="16" cy="16" r="16" fill="#627eea"/>'
  + '<path d="M16 5l7 11.2-7 4.1-7-4.1zM9 17.6l7 4.1 7-4.1-7 9.7z" fill="#fff"/></svg>'

/** The axis ends at the first whole ten million beyond the stake. */
const endOf = (staked = 0) => (Math.floor(staked / SPAN) + 1) * SPAN

/** Pairs of a stake and its yearly rate in per cent. */
export const ratesUpTo = (end: number) => [LEAST, ...range(550_000, end + 1, STEP)].map((staked): [number, number] => [staked, round(15_653 / Math.sqrt(staked), 1)])

export function yieldCurve({ staked, stakingRate }: Yields, theme: ChartTheme): ChartOption {
  // a stake beyond all ether there is would only make the curve endless
  const end = Math.min(endOf(staked), 20 * SPAN)
  const rates = ratesUpTo(end)
  const { axisLine, axisLabel } = timeAxis(theme)
  return {
    animation: false,
    grid: { top: 2, right: 2, bottom: 2, left: 2, outerBoundsMode: 'same', outerBoundsContain: 'all' },
    xAxis: {
      type: 'value', min: 0, max: end, interval: end / 10, splitLine: { show: false },
      axisLine, axisLabel: { ...axisLabel, formatter: (value: number) => $formatting(value) },
    },
    yAxis: valueAxis(theme, 'left', { write: rate => `${rate}%`, ends: [0, 26], steps: 13 }),
    tooltip: tooltip(theme, {
      trigger: 'axis',
      transitionDuration: 0,
      axisPointer: { type: 'cross', snap: true, label: { show: false }, crossStyle: { color: theme.muted } },
      formatter(at) {
        const [amount, rate] = rates[[at].flat()[0]?.dataIndex ?? -1] ?? []
        return amount ? tooltipMarkup('ETH2.0 Pos', [{ name: '锁仓量', value: `${grouped(amount)} ETH` }, { name: '年利率', value: `${rate}%` }]) : ''
      },
    }),
    series: [
      { type: 'line', name: '锁仓量', data: rates, color: ORANGE, smooth: true, showSymbol: false, symbol: 'circle', lineStyle: { width: 2 } },
      {
        type: 'scatter', data: staked && stakingRate ? [[staked, stakingRate]] : [], z: 5, silent: true, tooltip: { show: false },
        symbol: `image://data:image/svg+xml,${encodeURIComponent(coin)}`, symbolSize: 25, itemStyle: { opacity: 1 },
      },
    ],
  }
}
