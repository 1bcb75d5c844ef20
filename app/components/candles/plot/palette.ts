import { shallowRef, computed, watch } from 'vue'
import { dimmed, lit } from '@/core/chart-colours'
import { useDisplay } from '@/store'

/** The colours of a candle chart. `up`, `down` and `unchanged` are in hex, as a colour picker wants them. */
export interface Palette {
  /** Whether its ground is dark. */
  isDark: boolean
  up: string
  down: string
  unchanged: string
  text: string
  grid: string
  /** Axes, and the lines between panes. */
  border: string
  separatorActive: string
  cross: string
  /** Ground of the crosshair's labels. */
  crossLabel: string
  /** The line through the closes, and the area under it. */
  line: string
  areaTop: string
  areaBottom: string
}

export type Theme = 'Light' | 'Dark'
export type Palettes = Readonly<Record<Theme, Palette>>

export const basePalettes: Palettes = {
  Light: {
    isDark: false,
    up: '#007A4E', down: '#CF0E28', unchanged: '#007A4E', text: 'rgb(100,100,100)', grid: '#edf1f6', border: '#edf1f6',
    separatorActive: 'rgba(230, 230, 230, .15)', cross: 'rgb(220,220,220)', crossLabel: 'rgb(100,100,100)',
    line: '#0B69EF', areaTop: 'rgba(11, 105, 239,0.1)', areaBottom: 'rgba(11, 105, 239,0)',
  },
  Dark: {
    isDark: true,
    up: '#10B479', down: '#F0556A', unchanged: '#10B479', text: '#E7E8E9', grid: '#29323d', border: '#29323d',
    separatorActive: '#29323d', cross: '#959AA1', crossLabel: 'rgb(100,100,100)',
    line: '#0069FF', areaTop: 'rgba(35, 107, 210,0.1)', areaBottom: 'rgba(35, 107, 210,0)',
  },
}

/** The colour of a line, whose name and value are written in it. */
export const readable = (colour: string, { isDark }: Palette) => isDark ? lit(colour) : dimmed(colour)

/** By night the light theme stands on the client's dark ground, and takes these of its colours. */
function nightColours(): Partial<Palette> {
  const style = getComputedStyle(document.documentElement)
  const of = (variable: string) => style.getPropertyValue(variable).trim()
  return {
    isDark: true,
    up: of('--green'), down: of('--red'), unchanged: of('--green'), text: of('--mainText'), grid: of('--td-btbox'),
    border: of('--td-btbox'), cross: of('--gray'), crossLabel: of('--ivu-border'), line: of('--blue'),
  }
}

/** The palette in force, by the chart's own theme and the client's day or night. */
export function usePalette(palettes: Palettes, theme: () => Theme) {
  const display = useDisplay()
  const ofClient = shallowRef<Partial<Palette>>()
  watch(() => display.dayMode, (isDay) => { ofClient.value = isDay ? undefined : nightColours() }, { immediate: true, flush: 'post' })
  return computed(() => theme() === 'Dark' ? palettes.Dark : { ...palettes.Light, ...ofClient.value })
}
