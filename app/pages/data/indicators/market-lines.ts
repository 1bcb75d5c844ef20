// The three charts of the whole market over time.
import { sum } from 'es-toolkit'
import { dollars } from '@/components/charts/axes'
import type { TimeLook, TimeRow, TimeSeries } from '@/components/charts/time-chart'
import { joinRows, valueAt } from '@/components/charts/time-rows'
import type { Choice } from '@/components/controls/choice'
import type { MarketLineRow, MarketPeriod } from '@/core/api/whole-market'
import { softColours } from '@/core/chart-colours'
import { percentText } from '@/core/format'
import { timeOfDayNumber } from '@/core/time'

export const periods: readonly Choice<MarketPeriod>[] = [
  { value: '7d', text: '7天' },
  { value: '1m', text: '1个月' },
  { value: '3m', text: '3个月' },
  { value: '6m', text: '6个月' },
  { value: '1y', text: '1年' },
  { value: 'all', text: '全部' },
]

const TOTAL = 'ALL'
const INDEX = 'btc全球指数'

const common = { legend: true, wheelDownTo: 30 * 86_400_000, axisTime: 'yyyy/MM/dd', tipTime: 'yyyy/MM/dd' }

interface Drawing {
  rows: TimeRow[]
  look: TimeLook
}

/** The reader's midnight of a day that comes as 20211110, or as a moment in milliseconds. */
function midnightOf(day: string): number {
  if (day.length === 8) return timeOfDayNumber(day)
  return day ? new Date(Number(day)).setHours(0, 0, 0, 0) : NaN
}

const pointsOf = ({ line_data = '' }: MarketLineRow) => line_data.split(',').flatMap((point): TimeRow[] => {
  const [day = '', value = ''] = point.split('#')
  const time = midnightOf(day.trim())
  return Number.isNaN(time) ? [] : [[time, Number.parseFloat(value)]]
})

/** A line for each row: that of all coins first, each in the colour of its place in the reply. */
function amounts(lines: readonly MarketLineRow[], title: string, kind: TimeSeries['kind']): Drawing {
  const ordered = lines.map((line, place) => ({ ...line, colour: softColours[place] }))
    .sort((one, other) => Number(other.symbol === TOTAL) - Number(one.symbol === TOTAL))
  return {
    rows: joinRows(ordered.map(pointsOf)),
    look: {
      ...common,
      series: ordered.map(({ symbol, colour }) => ({ name: symbol === TOTAL ? '全部' : symbol, colour, kind, axis: 'right', dense: true })),
      axes: { right: { title, write: dollars } },
    },
  }
}

/** A coin's share in per cent; none without its value or the total. */
const shareOf = (value: number | null, total: number | null) => value && total ? 100 * value / total : null

/** From a day's index, total and coins: the index, the coins' shares, and what they leave. A rest below nothing or near the whole tells of missing figures. */
function sharesOn(row: TimeRow, coins: readonly unknown[]): TimeRow {
  const shares = coins.map((_, place) => shareOf(valueAt(row, place + 2), valueAt(row, 1)))
  const rest = 100 - sum(shares.map(share => share ?? 0))
  return [row[0], row[1], ...shares.map(share => share && share > 100 ? 99 : share), rest >= 0 && rest <= 97 ? rest : null]
}

function shares(lines: readonly MarketLineRow[]): Drawing {
  const index = lines.findLast(({ symbol }) => symbol === INDEX)
  const total = lines.findLast(({ symbol }) => symbol === TOTAL)
  const coins = lines.filter(({ symbol }) => symbol !== INDEX && symbol !== TOTAL)
  const shareSeries = (name: string, place: number): TimeSeries =>
    ({ name, colour: softColours[place], kind: 'area', axis: 'right', dense: true, write: percentText })
  return {
    rows: index && total ? joinRows([index, total, ...coins].map(pointsOf)).map(row => sharesOn(row, coins)) : [],
    look: {
      ...common,
      series: [{ name: 'BTC全球指数', colour: '#43484D', dense: true, onTop: true }, ...[...coins.map(({ symbol }) => symbol), '其他'].map(shareSeries)],
      axes: {
        left: { title: 'BTC全球指数($)', write: dollars },
        right: { title: '占比(%)', write: share => `${share}%`, fromZero: true, upTo: 100, steps: 5 },
      },
    },
  }
}

export interface MarketChart {
  title: string
  endpoint: 'gobalMarketcapChar' | 'gobalVolChar'
  draw: (lines: readonly MarketLineRow[]) => Drawing
}

export const marketCharts = {
  shares: { title: '市值占比走势', endpoint: 'gobalMarketcapChar', draw: shares },
  values: { title: '总市值走势', endpoint: 'gobalMarketcapChar', draw: lines => amounts(lines.filter(({ symbol }) => symbol !== INDEX), '市值($)', 'area') },
  volumes: { title: '总成交额走势', endpoint: 'gobalVolChar', draw: lines => amounts(lines, '成交额($)', 'line') },
} satisfies Record<string, MarketChart>
