/*
 * Builds the chart options for the two sides of a book. Buys and sells are laid out as one row of
 * places from the lowest price to the highest, and the axis, both lines and the tooltip find their
 * level by its place in that row. The order of levels must therefore stay the same for all of
 * them.
 */
import type { ChartOption, Series } from '@/components/charts/kit'
import { faded, type ChartTheme } from '@/components/charts/theme'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import { $formatting, toPlainDecimal } from '@/core/format'
import { withTotals, type Book } from './orders'

/** How much is offered up to each price, counted outward from the best offers. */
export function depthChart({ book, precision }: { book: Book, precision: number }, theme: ChartTheme): ChartOption {
  // Totals are summed from the best offer outward, so turning the list round has to come after.
  // Buys of 1 at 3 and 2 at 2 give totals 1 and 3, drawn as 3, then 1. The list is a new one, so
  // the book keeps its order.
  const buys = withTotals(book.buys).reverse()
  const levels = [...buys, ...withTotals(book.sells)]
  const totals = levels.map(({ total }, place) => [place, total])
  const priceAt = (place: number) => levels[place]?.price.toFixed(precision) ?? ''
  const axisLabel = { color: theme.text, fontFamily: theme.font, fontSize: 10 }

  const slope = (name: string, color: string, data: number[][]): Series =>
    ({ type: 'line', name, data, color, symbol: 'none', lineStyle: { width: 1.5 }, areaStyle: { color: faded(color, 0.24), opacity: 1 }, emphasis: { disabled: true } })

  function tell(place = -1) {
    const total = levels[place]?.total
    return total ? tooltipMarkup(`价格：${priceAt(place)}`, []) + '<br>' + tooltipMarkup(`深度：${toPlainDecimal(total)}`, []) : ''
  }

  return {
    animation: false,
    grid: { top: 10, left: 16, right: 10, bottom: 24 },
    xAxis: {
      type: 'category', data: levels.map((_, place) => priceAt(place)), boundaryGap: false, axisLine: { show: false },
      axisTick: { show: true, lineStyle: { color: theme.line } }, axisLabel: { ...axisLabel, showMinLabel: false, alignMaxLabel: 'right' },
    },
    yAxis: {
      type: 'value', position: 'right', splitNumber: 3, splitLine: { show: false },
      axisLabel: { ...axisLabel, showMinLabel: false, formatter: (total: number) => total < 1e6 ? String(total) : $formatting(total) },
    },
    tooltip: tooltip(theme, {
      trigger: 'axis', position: ['35%', '5%'], transitionDuration: 0,
      // A point may come alone or in a list, and its value is a pair of place and total, of which
      // the place is taken. Without a point this is NaN, which finds no level and gives an empty
      // tooltip.
      formatter: points => tell(Number([[points].flat()[0]?.value].flat()[0])),
    }),
    series: [
      slope('买盘', theme.rise, [...totals.slice(0, buys.length), [buys.length - 1, 0]]),
      slope('卖盘', theme.fall, [[buys.length, 0], ...totals.slice(buys.length)]),
    ],
  }
}
