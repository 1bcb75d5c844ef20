import { dollars, type Write } from '@/components/charts/axes'
import { seriesByName, stackedBars, totalOf, type NamedRows } from '@/components/charts/by-name'
import type { TimeLook } from '@/components/charts/time-chart'
import { changeBetween } from '@/core/change'

const small = (write: Write) => ({ axes: { right: { fromZero: true, steps: 2, write } }, axisTime: 'MM-dd', legend: true, sideRoom: 16 })

/** The axis stays in US dollars, whatever the tooltip writes. */
export const futuresLook = (names: string[], write: Write): TimeLook =>
  ({ ...small(dollars), series: seriesByName(names, { axis: 'right', write }) })

const optionsLook = (shape: Partial<typeof stackedBars>, leftOut: string[]) => (names: string[], write: Write): TimeLook => ({
  ...small(write),
  series: seriesByName(names, { ...shape, axis: 'right', isDrawn: name => !leftOut.includes(name) }),
  legendOrder: [...names.slice(0, 2).reverse(), ...names.slice(2)],
})

export const optionsVolumeLook = optionsLook(stackedBars, ['其他'])
export const optionsInterestLook = optionsLook({}, ['其他', 'JEX'])

/** With the sum of the last day, and its change against the day before in per cent. */
export function withLastDay(trend: NamedRows) {
  const [total, before] = [totalOf(trend.rows.at(-1)), totalOf(trend.rows.at(-2))]
  return { ...trend, total, change: changeBetween(before, total) }
}
