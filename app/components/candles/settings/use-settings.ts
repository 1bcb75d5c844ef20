/*
 * Reads a chart's settings from storage, checks them, and joins them with the palette into one
 * computed `look`. Whatever is missing or not recognised falls back to a usual value, so `look` is
 * complete from the start. Changes go through refs and computed setters that write back to
 * storage, and `look` follows them. Colours are kept for each theme apart, the rest once for each
 * prefix.
 */
import { isPlainObject } from 'es-toolkit'
import { computed, reactive, shallowRef, watch } from 'vue'
import type { Choice } from '@/components/controls/choice'
import { readJson, stored, writeJson } from '@/core/storage'
import type { BarShape, Look, PriceAxis } from '../plot/look'
import { usePalette, type Palettes, type Theme } from '../plot/palette'
import { axisSides, axisTypes, candleShapes, timezones } from './choices'

const [USUAL_SHAPE, USUAL_ZONE] = ['candle_solid', 'Asia/Shanghai'] as const
const usualAxis: PriceAxis = { yAxisType: 'normal', yAxisPosition: 'right', yAxisInside: false }

const among = <T extends string>(choices: readonly Choice<T>[], wanted: unknown) => choices.find(({ value }) => value === wanted)

function keptChoice<T extends string>(key: string, choices: readonly Choice<T>[], usual: T) {
  // Only `key` is read back; the text is stored beside it. The watcher isn't immediate, so a
  // fallback is not written until the choice changes.
  const chosen = shallowRef(among(choices, readJson(key, isPlainObject)?.key)?.value ?? usual)
  watch(chosen, value => writeJson(key, { key: value, text: among(choices, value)?.text }))
  return chosen
}

/**
 * Each field is checked by itself, so one bad value doesn't cost the other two. Only a real `true`
 * puts the axis inside: 1 or 'true' gives false.
 */
const axisOf = (kept?: Record<PropertyKey, unknown>): PriceAxis => ({
  yAxisType: among(axisTypes, kept?.yAxisType)?.value ?? usualAxis.yAxisType,
  yAxisPosition: among(axisSides, kept?.yAxisPosition)?.value ?? usualAxis.yAxisPosition,
  yAxisInside: kept?.yAxisInside === true,
})

function keptAxis(key: string) {
  const [axis, change] = stored(() => axisOf(readJson(key, isPlainObject)), now => writeJson(key, now))
  const field = <Name extends keyof PriceAxis>(name: Name) => computed({
    get: () => axis.value[name],
    set: value => change(now => ({ ...now, [name]: value })),
  })
  // `reactive` unwraps the computed refs, so a plain `axis.yAxisType = 'log'` runs the setter and
  // is stored.
  return reactive({ yAxisType: field('yAxisType'), yAxisPosition: field('yAxisPosition'), yAxisInside: field('yAxisInside') })
}

/** A colour that the user picks for each theme apart. Set to the empty text, it is the palette's again. */
function keptColour(key: string, theme: () => Theme, usual: () => string) {
  const [kept, change] = stored(() => readJson(key, isPlainObject) ?? {}, now => writeJson(key, now))
  return computed({
    get() {
      // With nothing kept this becomes the text 'undefined', which fails the test below, as
      // '#12ab3' does with its five digits; both give the palette's colour.
      const hex = String(kept.value[theme()]?.hex)
      return /^#[\da-f]{6}$/i.test(hex) ? hex : usual()
    },
    set(hex) {
      change(now => ({ ...now, [theme()]: hex ? { hex } : undefined }))
    },
  })
}

interface SettingsOptions {
  palettes: Palettes
  /** What the dialog offers. */
  shapes?: readonly Choice<BarShape>[]
  /** Stands before the keys in storage: each engine has settings of its own. */
  prefix?: string
}

/** What the settings dialog sets, kept beyond the window, and the `look` of a chart that comes of it. */
export function useChartSettings(isDark: () => boolean, { palettes, shapes = candleShapes, prefix = '' }: SettingsOptions) {
  const theme = () => isDark() ? 'Dark' : 'Light'
  const palette = usePalette(palettes, theme)
  const shape = keptChoice(`${prefix}candleType`, shapes, USUAL_SHAPE)
  const timezone = keptChoice<string>(`${prefix}klineTimezone`, timezones, USUAL_ZONE)
  const axis = keptAxis(`${prefix}axisConfig`)
  const colours = reactive({
    up: keptColour(`${prefix}upColor`, theme, () => palette.value.up),
    down: keptColour(`${prefix}downColor`, theme, () => palette.value.down),
    unchanged: keptColour(`${prefix}noChangeColor`, theme, () => palette.value.unchanged),
  })

  // Spreading `colours` and `axis` reads every field, which makes `look` depend on each of them.
  // `colours` must come last to override the palette's own three.
  const look = computed((): Look => ({ palette: { ...palette.value, ...colours }, shape: shape.value, axis: { ...axis }, timezone: timezone.value }))

  /** Page of the dialog → what restores its defaults. */
  const resets: Partial<Record<string, () => void>> = {
    main() {
      shape.value = USUAL_SHAPE
      // The empty text clears these for the theme in force; colours picked under the other theme
      // stay.
      colours.up = colours.down = colours.unchanged = ''
    },
    axis: () => Object.assign(axis, usualAxis),
    timezone: () => { timezone.value = USUAL_ZONE },
  }

  return { look, shapes, shape, timezone, axis, colours, resets }
}

export type ChartSettings = ReturnType<typeof useChartSettings>
