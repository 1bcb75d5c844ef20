import type { DataLoader, KLineData } from 'klinecharts'
import { expect, test, vi } from 'vitest'
import type { Bar } from '../feed/bars'
import { BarSupply, type Plot } from './bar-supply'

const barsOf = (...times: number[]) => times.map((timestamp): Bar => ({ timestamp, open: 1, high: 2, low: 1, close: 2, volume: 0 }))

/** As much of the library as the supply uses: it shows all that it is handed, and tells of each change at once. */
function fakeChart() {
  const period = { type: 'minute', span: 1 } as const
  const symbol = { ticker: '', pricePrecision: 2, volumePrecision: 2 }
  let data: KLineData[] = []
  let loader: DataLoader | undefined
  let tell = () => {}
  const ask = (type: 'init' | 'forward') => loader?.getBars({ type, timestamp: null, symbol, period, callback(bars) {
    data = type === 'init' ? bars : [...bars, ...data]
    if (type === 'init') ask('forward')
    else tell()
  } })
  function take(bar: KLineData) {
    data = [...data.filter(({ timestamp }) => timestamp < bar.timestamp), bar]
    tell()
  }
  const resetData = () => void ask('init')
  const chart: Plot = {
    resetData,
    setPeriod: resetData,
    setDataLoader(wanted) {
      loader = wanted
      resetData()
      loader.subscribeBar?.({ symbol, period, callback: take })
    },
    subscribeAction: (_, callback) => { tell = () => callback() },
    getDataList: () => data,
    getVisibleRange: () => ({ from: 0, to: data.length, realFrom: 0, realTo: data.length }),
    convertToPixel: () => ({ x: 0 }),
    scrollByDistance: () => {},
  }
  return { chart, times: () => data.map(({ timestamp }) => timestamp) }
}

test('bars stay ascending whatever comes between: each older page is wished for once, and no bar stands twice or goes', () => {
  const frames: (() => void)[] = []
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => frames.push(draw))
  vi.stubGlobal('cancelAnimationFrame', () => {})
  const supply = new BarSupply()
  const { chart, times } = fakeChart()
  const wishes = new Set<unknown>()
  supply.attach(chart, () => wishes.add(supply.bars[0]?.timestamp))

  supply.show(barsOf(7, 8), 1)
  for (const bar of barsOf(8, 9)) supply.update({ ...bar, close: 1.5 })
  wishes.clear()
  supply.prepend(barsOf(5, 6, 7))
  expect(times()).toEqual([5, 6, 7, 8])
  for (const draw of frames.splice(0)) draw()
  expect(times()).toEqual([5, 6, 7, 8, 9])
  expect([...wishes]).toEqual([5])

  // a still market draws nothing, but the wish that a newest page has ended is there again
  wishes.clear()
  const drawn = chart.getDataList()
  supply.renew(supply.bars.slice(-3))
  expect(chart.getDataList()).toBe(drawn)
  expect([...wishes]).toEqual([5])

  supply.renew(barsOf(6, 7, 8))
  supply.prepend(barsOf(5, 6))
  expect(times()).toEqual([5, 6, 7, 8, 9])

  // a late word on an older bar; then the newest one turns out to be from the future
  for (const bar of barsOf(8)) supply.update({ ...bar, close: 1.2 })
  for (const draw of frames.splice(0)) draw()
  expect(chart.getDataList().map(({ close }) => close)).toEqual([2, 2, 2, 1.2, 1.5])
  supply.renew(barsOf(7, 8), 8)
  expect(times()).toEqual([5, 6, 7, 8])

  // all that has begun in the meantime, in one frame
  supply.renew(barsOf(8, 9, 10, 11))
  for (const draw of frames.splice(0)) draw()
  expect(times()).toEqual([5, 6, 7, 8, 9, 10, 11])
  vi.unstubAllGlobals()
})
