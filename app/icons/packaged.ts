/** An icon whose shape an installed package has. */
export interface PackagedIcon {
  file: string
  /** Side of the icon's view box; the package's shapes are 24 wide. */
  side: number
  paint: string
}

/** A line glyph. Small icons keep the default width; those shown at 24 px and more take a thinner one. */
const line = (glyph: string, side: number, colour = 'currentColor', width = 2): PackagedIcon => ({
  file: `lucide-static/icons/${glyph}.svg`,
  side,
  paint: `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`,
})

const steel = '#858a90'

export const packagedIcons: Record<string, PackagedIcon> = {
  ic_check_update: line('arrow-down-to-line', 14, steel),
  ic_home: line('house', 14),
  ic_kline_day: line('sun', 24, 'var(--title3)'),
  ic_nav_search: line('search', 18),
  ic_refresh: line('refresh-cw', 14),
  ic_search: line('search', 18),
}
