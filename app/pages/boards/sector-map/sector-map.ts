import type { Slice } from '@/components/charts/ring'
import { palette, type ChartTheme } from '@/components/charts/theme'
import type { Tile } from '@/components/charts/treemap'
import { sectorPath } from '@/components/rankings/sectors'
import type { SectorShare, SizedSector } from '@/core/api/concepts'
import { changeText } from '@/core/change'
import { dimmed } from '@/core/chart-colours'

type Sector = Pick<SizedSector, 'id' | 'name' | 'change_percent'>

const TILES = 20

/** From which change on (in per cent, either way) a tile has its luminance: the more has moved, the deeper its colour. */
const depths: readonly [from: number, luminance: number][] = [[50, 0.05], [30, 0.065], [10, 0.085], [5, 0.11], [0, 0.14]]

function colourOf(change: number, { rise, fall, muted }: ChartTheme): string {
  const [, luminance] = depths.find(([from]) => Math.abs(change) >= from) ?? []
  return dimmed(change ? change > 0 ? rise : fall : muted, luminance)
}

const moved = ({ change_percent }: Sector) => Math.abs(change_percent || 0)

/** The sectors that moved most, the most first. Of equals the first ones are a hair larger, so that each tile keeps its place. */
export function tilesOf(sectors: readonly Sector[], theme: ChartTheme): Tile[] {
  const sorted = sectors.toSorted((one, other) => moved(other) - moved(one))
  return sorted.slice(0, TILES).map((sector, at) => {
    const { id, name, change_percent: change } = sector
    const next = sorted[at + 1]
    return {
      name,
      note: changeText(change),
      size: moved(sector) + (next && moved(next) === moved(sector) ? 0.01 : 0),
      colour: colourOf(change, theme),
      to: sectorPath(id),
    }
  })
}

/** The largest shares by name, and what is left of the whole; beside one that nobody knows, nobody knows that either. */
export function slicesOf(shares: readonly SectorShare[]): Slice[] {
  if (!shares.length) return []
  const largest = shares.slice(0, palette.length - 1)
  const rest = 100 - largest.reduce((sum, { percent }) => sum + (percent ?? NaN), 0)
  return [...largest, { name: '其他', percent: Math.max(rest, 0) }].map(({ name, percent }, at) => ({
    name: name === 'Dapp去中心化' ? 'DAPP' : name, value: Number((percent ?? NaN).toFixed(2)), colour: palette[at],
  }))
}
