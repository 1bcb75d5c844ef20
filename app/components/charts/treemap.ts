import { tooltip, tooltipMarkup } from './tooltip'
import type { ChartTheme } from './theme'
import type { ChartOption } from './kit'

export interface Tile {
  name: string
  /** Under the name. */
  note?: string
  /** The text of its tooltip, in place of name and note. */
  tip?: string
  /** Its share of the area. */
  size: number
  colour: string
  /** Of its letters; white, unless told. */
  ink?: string
  /** Where a click leads. */
  to?: string
}

/** Tiles whose areas tell their sizes. */
export const treemap = (tiles: readonly Tile[], theme: ChartTheme): ChartOption => ({
  tooltip: tooltip(theme, { formatter: at => [at].flat().map(({ dataIndex }) => tipOf(tiles[dataIndex - 1])).join('') }),
  series: [{
    type: 'treemap',
    width: '100%', height: '100%', left: 0, top: 0,
    roam: false, nodeClick: false, breadcrumb: { show: false },
    itemStyle: { borderColor: theme.ground, borderWidth: 0, gapWidth: 1 },
    // the library would lighten a tile under the pointer: it can't read every colour, and white letters need theirs
    emphasis: { disabled: true },
    // without a padding the narrow tiles still have room for their whole figure
    label: { color: '#fff', fontFamily: theme.font, fontSize: 14, fontWeight: 500, lineHeight: 24, padding: 0, align: 'center', position: 'inside' },
    data: tiles.map(({ name, note, size, colour, ink, to }) => ({
      name: note ? `${name}\n${note}` : name, value: size, itemStyle: { color: colour }, label: { color: ink }, to,
    })),
  }],
})

function tipOf(tile?: Tile) {
  if (!tile) return ''
  return tile.tip ? tooltipMarkup(tile.tip, []) : tooltipMarkup(tile.name, [{ name: '', value: tile.note ?? '' }])
}
