/*
 * Prepares an exchange's rank history for a line chart. ranksOf parses the text of the service
 * into rows of time and rank, drawRanks turns such rows into the chart's options, and beginOf
 * works out the start of a chosen range.
 */
import type { ChartOption } from '@/components/charts/kit'
import { faded, type ChartTheme } from '@/components/charts/theme'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import { formatDates, onBeijingClock } from '@/core/time'

type RankRow = readonly [time: number, rank: number]

export const ranges = ['7天', '30天', '1年', '所有'] as const
export type Range = typeof ranges[number]

/**
 * Months and days to go back. Seven days need only 6, because the last day counts too.
 */
const back = { '7天': [0, 6], '30天': [1, 0], '1年': [12, 0] } as const

/** Where a range that ends at `end` begins; the whole history has no beginning. */
export function beginOf(range: Range, end: number): number | undefined {
  if (range === '所有') return undefined
  const [months, days] = back[range]
  const begin = new Date(end)
  // Day 0 of a month is the last day of the one before. From 31 March, one month back, this gives
  // 29 for February 2024.
  const lastDay = new Date(begin.getFullYear(), begin.getMonth() - months + 1, 0).getDate()
  // Month and day are set in one call, since setting the month alone could overflow into the next.
  // A day below 1 rolls back: 3 March less 6 is day -3, which is 26 February in a leap year.
  return begin.setMonth(begin.getMonth() - months, Math.min(begin.getDate(), lastDay) - days)
}

/**
 * Comparing with 0 also turns away null and undefined.
 */
const isRow = (row: unknown): row is RankRow => Array.isArray(row) && row[0] > 0 && row[1] > 0

export function ranksOf(text: string): RankRow[] {
  // An empty text counts as an empty list, but malformed JSON still throws.
  const rows: unknown = JSON.parse(text || '[]')
  return Array.isArray(rows) ? rows.filter(isRow).map(([time, rank]) => [onBeijingClock(time), rank]) : []
}

/** The first rank stands at the top, and a step of room is left on both sides. */
export function drawRanks(rows: RankRow[], theme: ChartTheme) {
  const ranks = rows.map(([, rank]) => rank)
  const bare = { axisLine: { show: false }, axisTick: { show: false } }
  const lettering = { color: theme.text, fontFamily: theme.font, fontSize: 11 }

  // Takes the index of the point under the pointer, which matches the row's index because series
  // and axis are built from the same rows.
  function told(place = 0) {
    const [time = NaN, rank] = rows[place] ?? []
    return tooltipMarkup(formatDates(time, 'yyyy-M-d'), [{ name: '排名 :', value: String(rank), colour: theme.accent }])
  }

  // The rank axis is inverted and one step wider at either end: ranks 3 to 8 span 2 to 9, with the
  // labels of both ends hidden. A single row shows its symbol, as one point draws no line.
  return {
    grid: { top: 0, left: 26, right: 18, bottom: 30 },
    tooltip: tooltip(theme, { trigger: 'axis', formatter: points => told([points].flat()[0]?.dataIndex) }),
    xAxis: { ...bare, type: 'category', data: rows.map(([time]) => formatDates(time)), axisLabel: { ...lettering, showMinLabel: false } },
    yAxis: {
      ...bare, type: 'value', inverse: true, minInterval: 1, splitNumber: 3, min: Math.min(...ranks) - 1, max: Math.max(...ranks) + 1,
      axisLabel: { ...lettering, showMinLabel: false, showMaxLabel: false }, splitLine: { lineStyle: { color: faded(theme.muted, 0.16) } },
    },
    series: [{ type: 'line', name: '排名', data: ranks, showSymbol: rows.length === 1, color: theme.accent, lineStyle: { width: 1 } }],
  } satisfies ChartOption
}
