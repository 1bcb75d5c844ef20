// USDT on its way into the exchanges and out of them.
import type { Write } from '@/components/charts/axes'
import type { TimeRow, TimeSeries } from '@/components/charts/time-chart'
import { valueAt } from '@/components/charts/time-rows'
import type { StablePeriod } from '@/core/api/stable-coins'
import { timePatterns, type Plotted } from '../trend'
import { GREEN } from './trends'

const RED = '#E56651'

export const exchangeList = [
  { value: '', text: '所有' },
  { value: 'huobipro', text: '火币全球站' },
  { value: 'binance', text: '币安网' },
  { value: 'okex', text: 'OKEX' },
]

type Bars = [up: number | null, down: number | null]

/** Each view has green bars above the zero line and red ones below it. */
const views = {
  net: {
    up: '净流入', down: '净流入',
    bars(row: TimeRow): Bars {
      const net = valueAt(row, 0)
      return net !== null && net < 0 ? [null, net] : [net, null]
    },
  },
  both: {
    up: '充币量', down: '提币量',
    bars(row: TimeRow): Bars {
      const outflow = valueAt(row, 2)
      return [valueAt(row, 1), outflow && -outflow]
    },
  },
}
export type FlowView = keyof typeof views

/** `write` makes the tooltip's text of an amount. */
export function plotFlows(flows: readonly TimeRow[], view: FlowView, period: StablePeriod, write: Write): Plotted {
  const { up, down, bars } = views[view]
  const most = Math.max(0, ...flows.flatMap(bars).map(value => Math.abs(value ?? 0)))
  const bar = (name: string, colour: string): TimeSeries => ({ name, colour, write, kind: 'bar', stacked: true })
  return {
    rows: flows.map(row => [row[0], ...bars(row)]),
    look: {
      ...timePatterns(period),
      series: [bar(up, GREEN), bar(down, RED)],
      axes: { left: { title: '充提量', ends: most ? [-2 * most, 2 * most] : undefined } },
      // a net flow is one bar, whichever its colour
      tip: view === 'net' ? (told, row) => told.filter((_, place) => place === (valueAt(row, 1) === null ? 0 : 1)) : undefined,
    },
  }
}
