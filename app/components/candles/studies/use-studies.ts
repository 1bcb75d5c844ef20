import { isPlainObject } from 'es-toolkit'
import { computed, reactive, ref, watch } from 'vue'
import { localStore, readJson, writeJson } from '@/core/storage'
import type { Study } from '../plot/look'
import { calcParams, mainIndicators, subIndicators, type Indicator } from './indicators'

const PREFIX = 'klineIndicatorsSettings_'
const KEY = `${PREFIX}0.91`
export const LARGEST_PARAM = 1000

/** An indicator with the user's choices, as it is stored. */
export interface Entry extends Indicator {
  type: Study['pane']
  choosed: boolean
  /** The dialog shows its parameters. */
  active: boolean
  /** The values in force, and the places among them that are switched off. */
  params: number[]
  disableArr: number[]
  /** The same as the dialog shows them, until they are confirmed. */
  tempParams: number[]
  tempDisableArr: number[]
}

const keyOf = ({ type, id }: Entry) => `${type}_${id}`
const defaultsOf = (entry: Entry) => (entry.type === 'main' ? mainIndicators : subIndicators).find(({ id }) => id === entry.id) ?? entry
const isValues = (list: unknown): list is number[] =>
  Array.isArray(list) && list.every(value => Number.isInteger(value) && value >= 0 && value <= LARGEST_PARAM)

/** The first of a list is chosen until the user says otherwise. */
function entriesOf(indicators: readonly Indicator[], type: Entry['type'], stored: unknown): Entry[] {
  const records = Array.isArray(stored) ? stored.filter(isPlainObject) : []
  return indicators.map((indicator, place) => {
    const kept = records.find(({ id }) => id === indicator.id) ?? { choosed: place === 0 }
    const valuesOr = (values: unknown, others: readonly number[]) => [...isValues(values) && values.length === others.length ? values : others]
    const params = valuesOr(kept.params, indicator.params)
    const disableArr = isValues(kept.disableArr) ? kept.disableArr : []
    return {
      ...indicator, type, choosed: kept.choosed === true, active: kept.active === true,
      params, disableArr, tempParams: valuesOr(kept.choosed ? params : kept.tempParams, params), tempDisableArr: [...disableArr],
    }
  })
}

function adopt(entry: Entry) {
  entry.params = [...entry.tempParams]
  entry.disableArr = [...entry.tempDisableArr]
}

/** The base chart's indicators: which are shown, with which parameters. It outlives the window. */
export function useStudies(isLine: () => boolean) {
  for (const key of localStore.keys()) if (key.includes(PREFIX) && key !== KEY) localStore.removeItem(key)
  const stored = readJson(KEY, isPlainObject)
  const main = reactive(entriesOf(mainIndicators, 'main', stored?.showStudies))
  const sub = reactive(entriesOf(subIndicators, 'sub', stored?.showSubStudies))
  const entries = [...main, ...sub]
  const active = computed(() => entries.findLast(entry => entry.active) ?? main[0])

  /** The line of minutes begins with the volume alone. What is shown or hidden there changes nothing for the candles. */
  const onLine = ref(new Set<string>())
  watch(isLine, () => { onLine.value = new Set(['sub_VOL']) }, { immediate: true })
  const isShown = (entry: Entry) => isLine() ? onLine.value.has(keyOf(entry)) : entry.choosed

  const shown = computed(() => entries.filter(isShown).map((entry): Study => (
    { id: keyOf(entry), name: entry.id, pane: entry.type, params: calcParams(defaultsOf(entry), entry.params, entry.disableArr) }
  )))

  function show(entry: Entry, isWanted: boolean) {
    if (isLine()) onLine.value[isWanted ? 'add' : 'delete'](keyOf(entry))
    else entry.choosed = isWanted
    if (isWanted) adopt(entry)
  }

  /** An action, after which all is stored. */
  const saving = <Args extends unknown[]>(act: (...args: Args) => void) => (...args: Args) => {
    act(...args)
    writeJson(KEY, { showStudies: main, showSubStudies: sub, showType: active.value?.type === 'sub' ? 'subStudies' : 'studies' })
  }

  return {
    main, sub, active, shown, isShown,
    select: saving((chosen: Entry) => entries.forEach((entry) => { entry.active = entry === chosen })),
    toggle: saving((entry: Entry) => show(entry, !isShown(entry))),
    /** The study bar: one that is shown goes, any other replaces all sub-panes. */
    pick: saving((id: string) => {
      const picked = sub.find(entry => entry.id === id)
      if (picked && isShown(picked)) show(picked, false)
      else sub.forEach(entry => show(entry, entry === picked))
    }),
    togglePlace: saving((entry: Entry, place: number) => {
      const off = entry.tempDisableArr
      entry.tempDisableArr = off.includes(place) ? off.filter(other => other !== place) : [...off, place]
      entry.disableArr = [...entry.tempDisableArr]
    }),
    confirm: saving(() => entries.filter(entry => entry.choosed || isShown(entry)).forEach(adopt)),
    reset(entry: Entry) {
      entry.tempParams = [...defaultsOf(entry).params]
      entry.tempDisableArr = []
    },
    /** Forgets what was typed and not confirmed for the indicators on the chart. */
    discard() {
      for (const entry of entries.filter(isShown)) Object.assign(entry, { tempParams: [...entry.params], tempDisableArr: [...entry.disableArr] })
    },
  }
}

export type Studies = ReturnType<typeof useStudies>
