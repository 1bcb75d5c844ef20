/*
 * Holds the choices and the chart look for the trends of decentralised exchanges. The trend picks
 * an endpoint and its texts, the period picks the span, and `trendLook` turns the named rows into
 * series, axes and tips.
 */
import { dollars } from '@/components/charts/axes'
import { seriesByName, type NamedRows } from '@/components/charts/by-name'
import type { TimeLook } from '@/components/charts/time-chart'
import type { Choice } from '@/components/controls/choice'
import type { DexPeriod } from '@/core/api/dex'

export const trends = {
  volume: { endpoint: 'dexExchangeTrend', title: '成交额', tip: '', present: '24H成交额' },
  pool: {
    endpoint: 'flowExchange', title: '流动池', present: '当前流动池',
    tip: '质押到去中心化交易所内作为成交深度的资金，一般能收到手续费奖励和流动性挖矿奖励。',
  },
} as const

export const periods: Choice<DexPeriod>[] = [
  { value: '30day', text: '30天' }, { value: '90day', text: '90天' }, { value: '1year', text: '1年' }, { value: 'all', text: '所有' },
]

const colours = ['#368CF0', '#23D1DD', '#D88C49', '#0FB69C']
export const isDrawn = (name: string) => ['Balancer', 'Curve', 'SushiSwap', 'Uniswap V2'].includes(name)

/**
 * The tip compares written texts, so `line.value` has to be written by `dollars` too. The last row
 * is found by identity: a copy of it would keep its 0, as earlier rows do.
 */
export const trendLook = ({ names, rows }: NamedRows): TimeLook => ({
  series: seriesByName(names, { colours, isDrawn, write: dollars }),
  axes: { left: { title: '单位($)', steps: 3 } },
  axisTime: 'yyyy-MM-dd',
  legend: true,
  // on the last day a 0 is a figure that hasn't come in yet
  tip: (told, row) => told.map(line => row === rows.at(-1) && line.value === dollars(0) ? { ...line, value: '--' } : line),
})
