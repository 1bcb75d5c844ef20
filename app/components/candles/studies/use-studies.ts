import { isEqual, isPlainObject, partition } from 'es-toolkit'
import { computed, reactive, ref, watch } from 'vue'
import { localStore, readJson, stored, writeJson } from '@/core/storage'
import type { Study } from '../plot/look'
import { calcParams, mainIndicators, subIndicators, type Indicator } from './indicators'

const PREFIX = 'klineIndicatorsSettings_'
const KEY = `${PREFIX}0.91`
export const LARGEST_PARAM = 1000

/** A value of an indicator, and whether its line is switched off. */
interface Param {
  value: number
  isOff: boolean
}

/** An indicator with the user's choices. */
export interface Entry extends Omit<Indicator, 'params'> {
  type: Study['pane']
  choosed: boolean
  /** The dialog shows its parameters. */
  active: boolean
  /** Those in force, and those that the dialog shows until they are confirmed. */
  params: Param[]
  typed: Param[]
}

const activeOf = (entries: Entry[]) => entries.findLast(({ active }) => active) ?? entries[0]
const keyOf = ({ type, id }: Entry) => `${type}_${id}`
const defaultsOf = (entry: Entry) => (entry.type === 'main' ? mainIndicators : subIndicators).find(({ id }) => id === entry.id)?.params ?? []
const copyOf = (params: readonly Param[]) => params.map(param => ({ ...param }))
const paramsOf = (values: readonly number[], off: readonly number[] = []): Param[] => values.map((value, place) => ({ value, isOff: off.includes(place) }))
const valuesOf = (params: readonly Param[]) => params.map(({ value }) => value)
const isValues = (list: unknown): list is number[] =>
  Array.isArray(list) && list.every(value => Number.isInteger(value) && value >= 0 && value <= LARGEST_PARAM)

/** The first of a list is chosen until the user says otherwise. */
function entriesOf(indicators: readonly Indicator[], type: Entry['type'], stored: unknown): Entry[] {
  const records = Array.isArray(stored) ? stored.filter(isPlainObject) : []
  return indicators.map((indicator, place) => {
    const kept = records.find(({ id }) => id === indicator.id) ?? { choosed: place === 0 }
    const valuesOr = (values: unknown, others: readonly number[]) => [...isValues(values) && values.length === others.length ? values : others]
    const values = valuesOr(kept.params, indicator.params)
    const off = isValues(kept.disableArr) ? kept.disableArr : []
    return {
      ...indicator, type, choosed: kept.choosed === true, active: kept.active === true,
      params: paramsOf(values, off), typed: paramsOf(kept.choosed ? values : valuesOr(kept.tempParams, values), off),
    }
  })
}

const storedForm = ({ params, typed, ...entry }: Entry) =>
  ({ ...entry, params: valuesOf(params), disableArr: params.flatMap(({ isOff }, place) => isOff ? place : []), tempParams: valuesOf(typed) })

const isMain = ({ type }: Entry) => type === 'main'

function readEntries(): Entry[] {
  const kept = readJson(KEY, isPlainObject)
  return [...entriesOf(mainIndicators, 'main', kept?.showStudies), ...entriesOf(subIndicators, 'sub', kept?.showSubStudies)]
}

function writeEntries(entries: Entry[]) {
  const [showStudies, showSubStudies] = partition(entries, isMain).map(list => list.map(storedForm))
  writeJson(KEY, { showStudies, showSubStudies, showType: activeOf(entries)?.type === 'sub' ? 'subStudies' : 'studies' })
}

/** The base chart's indicators: which are shown, with which parameters. It outlives the window. */
export function useStudies(isLine: () => boolean) {
  for (const key of localStore.keys()) if (key.includes(PREFIX) && key !== KEY) localStore.removeItem(key)
  const [kept, change] = stored(readEntries, writeEntries)
  const entries = reactive([...kept.value])
  const [main, sub] = partition(entries, isMain)
  const active = computed(() => activeOf(entries))

  /** The line of minutes begins with the volume alone. What is shown or hidden there changes nothing for the candles. */
  const onLine = ref(new Set<string>())
  watch(isLine, () => { onLine.value = new Set(['sub_VOL']) }, { immediate: true })
  const isShown = (entry: Entry) => isLine() ? onLine.value.has(keyOf(entry)) : entry.choosed

  const shown = computed(() => entries.filter(isShown).map((entry): Study => (
    { id: keyOf(entry), name: entry.id, pane: entry.type, params: calcParams(entry.id, defaultsOf(entry), entry.params.map(({ value, isOff }) => isOff ? 0 : value)) }
  )))

  const adopt = (entry: Entry) => { entry.params = copyOf(entry.typed) }

  function show(entry: Entry, isWanted: boolean) {
    if (isLine()) onLine.value[isWanted ? 'add' : 'delete'](keyOf(entry))
    else entry.choosed = isWanted
    if (isWanted) adopt(entry)
  }

  let saved = entries.map(storedForm)
  /** An action, after which all that was changed here is stored. The others stay as another window may have left them. */
  const saving = <Args extends unknown[]>(act: (...args: Args) => void) => (...args: Args) => {
    act(...args)
    const forms = entries.map(storedForm)
    change(latest => entries.map((entry, place) => isEqual(forms[place], saved[place]) ? latest[place] ?? entry : entry))
    saved = forms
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
      const isOff = !entry.typed[place]?.isOff
      for (const params of [entry.typed, entry.params]) Object.assign(params[place] ?? {}, { isOff })
    }),
    confirm: saving(() => entries.filter(entry => entry.choosed || isShown(entry)).forEach(adopt)),
    reset(entry: Entry) {
      entry.typed = paramsOf(defaultsOf(entry))
    },
    /** Forgets what was typed and not confirmed for the indicators on the chart. */
    discard() {
      for (const entry of entries.filter(isShown)) entry.typed = copyOf(entry.params)
    },
  }
}

export type Studies = ReturnType<typeof useStudies>
