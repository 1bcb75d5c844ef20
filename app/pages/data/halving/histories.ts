// Six histories of bitcoin, one line each.
import { round } from 'es-toolkit'
import { figure, type Write } from '@/components/charts/axes'
import type { TimeLook } from '@/components/charts/time-chart'
import { fromSeconds, parseRows, valueAt, type TimeRow } from '@/components/charts/time-rows'
import { converted } from '@/core/amount'
import { rowsOf } from '@/core/api/envelope'
import type { Readings } from '@/core/api/halving'
import { percentText } from '@/core/format'
import type { ApiReply, Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useDisplay } from '@/store'

const EXA = 1e18
const bitcoin = { coincode: 'bitcoin' } as const

/**
 * The axis writes like the tooltip unless it gets a writer of its own.
 */
const line = (name: string, write: Write = figure, onAxis = write): TimeLook =>
  ({ series: [{ name: `${name}：`, colour: '#009BF4', write }], axes: { left: { write: onAxis } } })

/**
 * The tooltip has fixed decimals, while the axis rounds and so drops idle zeros: 0.65 is "65.00%"
 * in the one and "65%" in the other.
 */
export const shareLook = line('BTC市值占比', share => percentText(share * 100), share => `${round(share * 100, 2)}%`)
export const powerLook = line('BTC算力', hashes => `${(hashes / EXA).toFixed(2)}EH/S`, hashes => `${round(hashes / EXA, 6)}EH/S`)

export const priceLook = (inYuan: (dollars: number) => number): TimeLook => ({
  ...line('美元价格', price => `$${price.toFixed(2)}`, price => `$${price}`),
  // `tip` is set after the spread of `line` and puts the yuan line ahead of the dollars. The other
  // lines keep just name and value.
  tip(told, row) {
    // A missing price becomes NaN, and a rate that isn't known may give 0; both are falsy and end
    // as "--".
    const yuan = inYuan(valueAt(row, 0) ?? NaN)
    return [{ name: '人民币价格：', value: yuan ? `¥${yuan.toFixed(2)}` : '--' }, ...told.map(({ name, value }) => ({ name, value }))]
  },
})

/**
 * These replies give [value, time] with the time in seconds, so each pair is turned round before
 * `fromSeconds` gets it.
 */
const useReadings = (ask: (call: Call) => Promise<ApiReply<Readings> | undefined>) =>
  useReply(ask, { read: rows => fromSeconds(rowsOf(rows).map(([value, time]): TimeRow => [time, value])) })

interface History extends Pick<ReturnType<typeof useReadings>, 'data' | 'load'> {
  title: string
  note?: string
  look: TimeLook
}

/**
 * Each entry starts a `useReply` of its own, so the histories load apart from one another. The
 * price differs from the rest: its reply is a text for `parseRows`. Its tooltip reads
 * `display.unitList` whenever it is asked, so it uses the rates of that moment and not those from
 * when the list was made.
 */
export function useHistories(): History[] {
  const display = useDisplay()
  return [
    {
      title: 'BTC币价走势', look: priceLook(num => converted({ num }, 'cny', display.unitList)),
      ...useReply(call => call('coinCharData', { code: 'bitcoin', type: 'all' }), { read: ({ value }) => parseRows(value ?? '') }),
    },
    { title: 'BTC市值占比', look: shareLook, ...useReadings(call => call('reducehalfmarketvalue', bitcoin)) },
    { title: 'BTC算力', look: powerLook, ...useReadings(call => call('computingpower')) },
    { title: 'BTC活跃地址数', look: line('BTC活跃地址数'), ...useReadings(call => call('reducehalfaddresstrend', bitcoin)) },
    {
      title: 'BTC币天销毁', note: '(币天=持币数量*持币天数，该数据反应真实交易活跃度和沉睡货币被唤醒量)',
      look: line('BTC币天销毁'), ...useReadings(call => call('coindaysdestroyed')),
    },
    {
      title: 'BTC链上交易量', note: '(链上钱包之间的转账数量，可以说明转账活跃度)',
      look: line('BTC链上交易量'), ...useReadings(call => call('tradingvolume')),
    },
  ]
}
