// The charts with one series for each stable coin.
import type { TimeLook, TimeRow, TimeSeries } from '@/components/charts/time-chart'
import { fromSeconds, valueAt } from '@/components/charts/time-rows'
import type { DataOf } from '@/core/api'
import type { List } from '@/core/api/envelope'
import type { ByCoin, StablePeriod } from '@/core/api/stable-coins'
import { softColours } from '@/core/chart-colours'
import { asSent, dollarText, format, percentText, withSign } from '@/core/format'
import { defineTrend, shortPeriods, timePatterns, TO_THE_MINUTE, type Plotted } from '../trend'

/** More layers than these can't be told apart. */
const MOST_LAYERS = 8
/**
 * Shared by supplies and transfers, which are cut to the same number of layers.
 */
const LAYER = { kind: 'area', stacked: true } as const

/**
 * The passed series options are spread last, so they win over the defaults here. Colours start
 * again when there are more coins than colours.
 */
const coinLook = (names: string[], period: StablePeriod, series: Partial<TimeSeries>): TimeLook => ({
  ...timePatterns(period),
  legend: true,
  series: names.map((name, place) => ({ name, colour: softColours[place % softColours.length], write: format, ...series })),
})

/** One for each column: a missing name mustn't move the figures of the others. */
const namesOf = (pairs: List<string>) => (pairs ?? []).map(name => name || '--')

/**
 * Places count from behind the time. The prices pass 1 as first, because place 0 of their rows
 * holds the dollar's rate.
 */
const valuesOf = (row: TimeRow | undefined, names: string[], first = 0) => names.map((_, place) => valueAt(row, first + place))

/** Rows that belong together by their place, made into one. */
const zipRows = (rows: List<TimeRow>, others: List<TimeRow>, values: (row: TimeRow, other?: TimeRow) => (number | null)[]) =>
  fromSeconds(rows?.map((row, at): TimeRow => [row?.[0], ...values(row, others?.[at])]))

/** A row has the supplies, and behind them the market values. */
export function plotSupplies({ pairs, csupply, marketcap }: DataOf<'stableSupplies'>, period: StablePeriod): Plotted {
  // The cut also settles the layout of the joined rows: only as many supplies and market values
  // are taken as there are names left, so a ninth coin's figures are never read.
  const names = namesOf(pairs).slice(0, MOST_LAYERS)
  // With eight names, the one at place 7 has its supply at 7 and its market value at 8 + 7 = 15.
  const worth = (row: TimeRow, name: string) => dollarText(valueAt(row, names.length + names.indexOf(name)))
  return {
    rows: zipRows(csupply, marketcap, (supplies, values) => [...valuesOf(supplies, names), ...valuesOf(values, names)]),
    look: {
      ...coinLook(names, period, LAYER),
      axes: { left: { title: '流通量', whole: true } },
      tipTime: TO_THE_MINUTE,
      // The lines are matched by name, not by place, since the tooltip may be given only some of
      // the series.
      tip: (told, row) => told.map(line => ({ ...line, value: `${line.value} (${worth(row, line.name)})` })),
    },
  }
}

/** A row has the prices, behind them the premiums, and last the dollar's rate. A price of 0 is none. */
export function plotPrices({ pairs, prices, preminums }: DataOf<'stablePrices'>, period: StablePeriod): Plotted {
  const names = namesOf(pairs)
  // A price of 0 or none ends the expression early, so its premium isn't told, even if the service
  // sent one such as -100. A premium of 0 beside a real price does come through.
  const premium = (row: TimeRow, place: number) => valueAt(row, place) && valueAt(row, names.length + place)
  return {
    rows: zipRows(prices, preminums, (row, premiums) =>
      [...valuesOf(row, names, 1).map(price => price || null), ...valuesOf(premiums, names, 1), valueAt(row, 0)]),
    look: {
      ...coinLook(names, period, {}),
      axes: { left: { title: '单位(¥)' } },
      tipTime: TO_THE_MINUTE,
      // With three coins the prices fill places 0 to 2 and the premiums 3 to 5, so the rate is at
      // 6, twice the number of names.
      tip: (told, row) => [
        { name: 'USD汇率', value: withSign('¥', asSent(valueAt(row, 2 * names.length))) },
        ...told.map(line => ({ ...line, value: `${withSign('¥', line.value)} 溢价率:${percentText(premium(row, names.indexOf(line.name)))}` })),
      ],
    },
  }
}

/**
 * Takes the series options first and gives back the plot function that a trend needs. Without a
 * limit, slice keeps all names; with one, the further columns stay in the rows but get no series.
 */
const plotCounts = (series: Partial<TimeSeries>, most?: number) => ({ pairs, kline }: ByCoin, period: StablePeriod): Plotted => ({
  rows: fromSeconds(kline),
  look: { ...coinLook(namesOf(pairs).slice(0, most), period, series), axes: { left: { title: '数量', whole: true } } },
})

export const supplies = defineTrend({
  title: '稳定币流通量', dated: 'reply', periods: [{ value: '30day', text: '1月' }, { value: '1year', text: '近1年' }],
  ask: (call, period) => call('stableSupplies', {}, { tail: [period] }),
  plot: plotSupplies,
})

export const prices = defineTrend({
  title: '稳定币二级市场溢价', dated: 'reply', periods: shortPeriods('7天'), height: 420,
  ask: (call, period) => call('stablePrices', {}, { tail: [period] }),
  plot: plotPrices,
})

export const transfers = defineTrend({
  title: '链上转账数量', periods: shortPeriods('7日'), height: 370,
  ask: (call, period) => call('stableTransfers', {}, { tail: [period] }),
  plot: plotCounts(LAYER, MOST_LAYERS),
})

export const netIssuance = defineTrend({
  title: '稳定币净增发数据', periods: [{ value: '30day', text: '30天' }], height: 370,
  // Here the period goes as the parameter timeType; the other three trends add it to the tail of
  // the call.
  ask: (call, timeType) => call('stableNetIssuance', { timeType }),
  plot: plotCounts({ kind: 'bar', stacked: true }),
})
