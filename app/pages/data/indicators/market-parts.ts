// The market of this day in parts: who rose and who fell, and the largest coins.
import type { ChartOption } from '@/components/charts/kit'
import type { ChartTheme } from '@/components/charts/theme'
import { tooltip, tooltipMarkup } from '@/components/charts/tooltip'
import type { Tile } from '@/components/charts/treemap'
import type { Moves } from '@/core/api/overview'
import type { TopCoinRow } from '@/core/api/whole-market'
import { dollarText, percentText } from '@/core/format'

/**
 * The two counts go in as they are, and the chart works out the per cents that the labels ({d})
 * and the tooltip (percent) show.
 */
export const movesRing = ({ rise_count, fall_count }: Moves, theme: ChartTheme): ChartOption => ({
  tooltip: tooltip(theme, {
    // The chart may hand over one item or a list; wrapping and flattening lets both pass through
    // the same map.
    formatter: at => [at].flat().map(({ name, value, percent }) => tooltipMarkup(`${name}：${value}个`, [{ name: '', value: `${percent}%` }])).join(''),
  }),
  series: [{
    type: 'pie',
    radius: ['50%', '75%'],
    itemStyle: { borderColor: theme.ground, borderWidth: 2 },
    label: { formatter: '{b}{c}个，{d}%', color: theme.text, fontFamily: theme.font, fontSize: 13 },
    data: [
      { name: '下跌', value: fall_count, itemStyle: { color: theme.fall } },
      { name: '上涨', value: rise_count, itemStyle: { color: theme.rise } },
    ],
  }],
})

const TILES = 20
const DARK = '#0b1721'
/** Each with the colour of its letters, where white ones couldn't be read. */
const colours: readonly Pick<Tile, 'colour' | 'ink'>[] = [
  { colour: '#A9CDF0', ink: DARK }, { colour: '#7BDB9D', ink: DARK }, { colour: '#BA8BCC', ink: DARK },
  { colour: '#555555' }, { colour: '#BA8BCC', ink: DARK }, { colour: '#687685' },
  { colour: '#F18478', ink: DARK }, { colour: '#F5D66C', ink: DARK }, { colour: '#E1895D', ink: DARK },
]

/**
 * Rows are filtered by type before the cut, so rows of other types don't use up places. They
 * aren't sorted here: the order of the reply decides which ones stay. Colours repeat after nine,
 * so the tile at place 9 looks like the one at place 0. The spread comes last because it must
 * replace the empty colour.
 */
export const topTiles = (rows: readonly TopCoinRow[], type: number): Tile[] =>
  rows.filter(row => row.type === type).slice(0, TILES).map(({ symbol, totalvlue, percentage }, place) => ({
    name: symbol,
    size: totalvlue,
    tip: `${symbol}:${dollarText(totalvlue)}(${percentText(percentage)})`,
    colour: '',
    ...colours[place % colours.length],
  }))
