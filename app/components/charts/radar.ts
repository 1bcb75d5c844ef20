// Scores from 0 to 100 on several axes, set against an average.
import { rounded } from '@/core/format'
import type { ChartOption } from './kit'
import { faded, type ChartTheme } from './theme'
import { tooltip, tooltipMarkup } from './tooltip'

/** A name, and a score for each axis; or none at all. */
interface Scored { name: string, scores: readonly (number | undefined)[] }

export interface Comparison {
  axes: readonly string[]
  own: Scored
  average: Scored
  /** Without a rating only the average is drawn, and the legend can't change that. */
  isRated: boolean
}

const AVERAGE = '#E56651'

/** Where no score is known nothing is drawn: the library would put them all at 0. */
const known = (scores: Scored['scores']) => scores.some(score => score !== undefined) ? scores.map(Number) : []

export const radar = ({ axes, own, average, isRated }: Comparison, theme: ChartTheme): ChartOption => ({
  radar: {
    // the library puts a missing score at 0
    indicator: axes.map((name, place) => ({ name: isRated && own.scores[place] === undefined ? `${name}--` : name, min: 0, max: 100 })),
    center: ['50%', '47%'],
    radius: '65%',
    axisNameGap: 6,
    axisName: { color: theme.text, fontFamily: theme.font },
    axisLine: { show: false },
    splitLine: { lineStyle: { color: theme.line } },
    splitArea: { areaStyle: { color: ['transparent', faded(theme.muted, 0.07)] } },
  },
  legend: {
    data: [own.name, average.name], selected: { [own.name]: isRated }, selectedMode: isRated,
    bottom: 4, icon: 'roundRect', itemWidth: 16, itemHeight: 5, itemGap: 30, inactiveColor: theme.muted,
    textStyle: { color: theme.text, fontFamily: theme.font, width: 110, overflow: 'truncate' },
  },
  tooltip: tooltip(theme, {
    formatter: at => [at].flat().map(({ name }) => {
      const { scores } = name === average.name ? average : own
      return tooltipMarkup(name, axes.map((axis, place) => ({ name: axis, value: rounded(scores[place]) })))
    }).join(''),
  }),
  series: [{
    type: 'radar',
    symbolSize: 5,
    data: [
      { name: average.name, value: known(average.scores), symbol: 'none', itemStyle: { color: AVERAGE }, lineStyle: { type: 'dashed', width: 1.5 } },
      {
        name: own.name, value: known(own.scores), symbol: known(own.scores).length ? 'circle' : 'none',
        itemStyle: { color: theme.accent }, areaStyle: { color: 'rgba(0,155,244,0.3)', opacity: 0.9 },
      },
    ],
  }],
})
