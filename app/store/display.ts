import { defineStore } from 'pinia'
import { computed, markRaw, ref, shallowRef } from 'vue'
import { changeBases, type ChangeBasis } from '@/core/change'
import { BrowserFullScreen_new, closeBrowserFullScreen_new } from '@/core/full-screen'
import { cookieStore, localStore } from '@/core/storage'
import { currencyOf, initialUnits, withRates, type RateRecords, type UnitCode, type UnitList } from '@/core/units'
import { withSetters } from './setters'

/** Ranking categories: key → [key, title]. */
export const titlesUnit = {
  all: ['all', '币种排行'],
  recorded: ['recorded', '已收录(无排名)'],
  norecorded: ['norecorded', '未收录(高风险)'],
  mining: ['mining', '矿币(所有模式)'],
  currencies: ['currencies', 'Coin'],
  assets: ['assets', 'Token'],
} as const

/** A choice that outlives the window: what was kept, else the default; and the setter that keeps it. */
function keptChoice<T extends string>(name: string, choices: Readonly<Record<T, unknown>>, byDefault: T) {
  const isChoice = (value: unknown): value is T => typeof value === 'string' && Object.hasOwn(choices, value)
  const kept = cookieStore.get(name)
  const choice = shallowRef(isChoice(kept) ? kept : byDefault)
  const choose = (value: T) => {
    choice.value = value
    cookieStore.set(name, value, { expires: 360 })
  }
  return [choice, choose] as const
}

/** How the user wants to see the market. Choices are restored when the store is made, before the first page. */
export const useDisplay = defineStore('display', () => {
  const [indexChoice, setIndexUnit] = keptChoice<UnitCode>('indexUnit', initialUnits, 'cny')
  const [pairChoice, setPairUnit] = keptChoice<UnitCode>('pairUnit', initialUnits, 'cny')
  const [indexUtc, setIndexUtc] = keptChoice<ChangeBasis>('indexUtc', changeBases, '24H')
  const [futureUnit, setFutureUnit] = keptChoice<UnitCode>('futureUnit', initialUnits, 'local')
  const [futureChangeRateType, setFutureChangeRateType] =
    keptChoice<ChangeBasis>('futureChangeRateType', changeBases, '24H')

  // the defaults are kept too, and each start renews the year
  setIndexUnit(indexChoice.value)
  setPairUnit(pairChoice.value)
  setIndexUtc(indexUtc.value)

  const dayMode = ref(cookieStore.get('dayMode') !== 'false')
  /** Changes between day and night. */
  function setdayMode() {
    dayMode.value = !dayMode.value
    cookieStore.set('dayMode', String(dayMode.value), { expires: 365 })
  }

  /** The K-line page's own theme. */
  const klineType = ref<'Dark' | 'Light'>(localStore.getItem('KlineType') === 'Light' ? 'Light' : 'Dark')

  const unitList = shallowRef<UnitList>(initialUnits)
  /** Takes the rates of a reply; without one the old rates stay. */
  function setUnitList(records?: RateRecords | null) {
    if (records) unitList.value = withRates(unitList.value, records)
  }

  const ifFullScreen = ref(false)
  /** Shows the ranking lists alone, and the window in full screen as soon as they are drawn. */
  function fullScreen_new(full: boolean) {
    ifFullScreen.value = full
    setTimeout(full ? BrowserFullScreen_new : closeBrowserFullScreen_new, 100)
  }

  return withSetters({
    dayMode, setdayMode,
    /** The currency of amounts, and that of market lists. The choice behind it may be 平台价格: menus show that, and lists that have such prices. */
    indexUnit: computed(() => currencyOf(indexChoice.value)), indexChoice, setIndexUnit,
    pairUnit: computed(() => currencyOf(pairChoice.value)), pairChoice, setPairUnit,
    indexUtc, setIndexUtc,
    futureUnit, setFutureUnit,
    futureChangeRateType, setFutureChangeRateType,
    unitList, setUnitList,
    utcList: markRaw(changeBases),
    titlesUnit: markRaw(titlesUnit),
    /** The ranking category that the user picked. */
    titleUnit: ref<keyof typeof titlesUnit>('all'),
    ifFullScreen, fullScreen_new,
    /** View of the ranking lists in full screen: 2 cards, 1 table. */
    showListType: ref<1 | 2>(2),
    klineType,
    hotword: shallowRef(['BTC', 'ETH', 'eos']),
  }, {
    steTitleUnit: 'titleUnit',
    fullScreen: 'ifFullScreen',
    changeShowListType: 'showListType',
    setKlineType: 'klineType',
    setHotword: 'hotword',
  })
})

/** A value in US dollars, in the currency that the user has chosen. */
export function $formatDollarPrice(value: number): number {
  const { unitList, indexUnit } = useDisplay()
  return value * unitList[indexUnit][1]
}
