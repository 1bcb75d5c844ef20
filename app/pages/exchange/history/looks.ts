// How the histories of an exchange are drawn.
import { sumBy } from 'es-toolkit'
import { dollars, figure, type Write } from '@/components/charts/axes'
import type { TimeLook } from '@/components/charts/time-chart'
import { valueAt } from '@/components/charts/time-rows'
import type { Choice } from '@/components/controls/choice'
import { dollarText } from '@/core/format'

/** The four range buttons, with the codes by which an endpoint knows them. */
export const rangesOf = <Code extends string>(week: Code, month: Code, year: Code, all: Code): Choice<Code>[] =>
  [{ value: week, text: '7天' }, { value: month, text: '30天' }, { value: year, text: '1年' }, { value: all, text: '所有' }]

/** The colour of a total: near that of the text. */
const INK = '#43484D'
const UNIT = '单位($)'
const zoomable = { slider: 'wheel', sliderTime: 'yyyy\nMM-dd' } as const

/** `write` tells a volume in the reader's currency. */
export const volumeLook = (write: Write): TimeLook => ({
  series: Object.entries({ 全部: INK, 现货: '#4A90E2', 期货: '#7DC855', 期权: '#F5A622' }).map(([name, colour]) => ({ name, colour, write, bridged: true })),
  axes: { left: { title: UNIT, fromZero: true } },
  legend: true, ...zoomable, axisTime: 'MM-dd',
})

export const poolLook: TimeLook = {
  series: [{ name: '流动池', colour: '#0B69EF' }],
  axes: { left: { title: UNIT, fromZero: true, write: dollars } },
  legend: true, ...zoomable, axisTime: 'yyyy-MM-dd', tipTime: 'yyyy-M-d',
}

/** One line on an axis that is fitted to it. */
export const totalLook = (name: string): TimeLook => ({
  series: [{ name, colour: INK, write: dollars }],
  axes: { left: { title: UNIT } },
  ...zoomable, axisTime: 'yyyy-MM-dd',
})

/** For rows that hold the coins' values, and then their counts. */
export function assetsLook(coins: readonly string[]): TimeLook {
  const colours = [INK, '#4A90E2', '#F5A622', '#7DC855', '#8085E9']
  return {
    series: coins.map((name, at) => ({ name, colour: colours[at % colours.length], kind: 'bar', stacked: true, write: dollars })),
    axes: { left: { title: UNIT } },
    legend: true, axisTime: 'MM-dd',
    tip: (shown, row) => [
      { name: '汇总', value: dollarText(sumBy(shown, ({ name }) => valueAt(row, coins.indexOf(name)) ?? 0)) },
      ...shown.map((line) => {
        const count = valueAt(row, coins.length + coins.indexOf(line.name))
        return count === null ? line : { ...line, value: `${line.value}(${figure(count)}枚)` }
      }),
    ],
  }
}
