import { computed } from 'vue'
import type { LivePair } from '@/components/candles/live-pair'
import type { Look } from '@/components/candles/plot/look'
import { basePalettes, type Palettes } from '@/components/candles/plot/palette'
import { candleShapes } from '@/components/candles/settings/choices'
import { useChartSettings } from '@/components/candles/settings/use-settings'

const palettes: Palettes = {
  Light: {
    ...basePalettes.Light, text: '#0B1721', grid: '#f7f8fa', cross: '#858A90', border: '#B5B9BC',
    line: '#858A90', areaTop: 'rgba(71, 78, 112, 0.1)', areaBottom: 'rgba(71, 78, 112, 0.02)',
  },
  Dark: {
    ...basePalettes.Dark, grid: '#000', border: '#404853',
    line: '#959AA1', areaTop: 'rgba(122, 152, 247, .1)', areaBottom: 'rgba(122, 152, 247, .02)',
  },
}

const shapes = [...candleShapes, { value: 'line', text: '线形图' }, { value: 'heikin_ashi', text: '平均K线' }] as const

/** The pro chart's settings, kept apart from the base chart's, and the look that comes of them. */
export function useProLook(pair: LivePair, isDark: () => boolean) {
  const settings = useChartSettings(isDark, { palettes, shapes, prefix: 'pro_' })
  // apart from the look, which would be made anew with each price
  const title = computed(() => [pair.name.title, pair.header.exchangename].filter(Boolean).join(' · '))
  const look = computed((): Look => ({ ...settings.look.value, isAgainstPrevious: settings.shape.value === 'candle_solid', title: title.value }))
  return { settings, look }
}
