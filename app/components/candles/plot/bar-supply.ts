import { isEqual } from 'es-toolkit'
import type { Chart, DataLoaderGetBarsParams, Period } from 'klinecharts'
import { heikinAshi, type Bar } from '../feed/bars'
import type { BarSink } from '../feed/use-feed'

const longPeriods: Partial<Record<number, Period['type']>> = { 1440: 'day', 10080: 'week', 43200: 'month' }

function periodOf(minutes: number): Period {
  const type = longPeriods[minutes]
  return type ? { type, span: 1 } : { type: 'minute', span: minutes }
}

/** What the supply needs of the library. */
export type Plot = Pick<Chart,
  'setPeriod' | 'setDataLoader' | 'resetData' | 'getDataList' | 'getVisibleRange' | 'convertToPixel' | 'scrollByDistance' | 'subscribeAction'>

/** Those that are older than one of them. */
const before = (bar: Bar | undefined, bars: readonly Bar[]) => bars.filter(({ timestamp }) => timestamp < (bar?.timestamp ?? Infinity))

/**
 * Holds a chart's bars and hands them to the library. That asks for them anew at many occasions and would take any late answer:
 * so it is answered at once, from here, and never waits for the service but for an older page.
 */
export class BarSupply implements BarSink {
  bars: Bar[] = []
  /** What one bar spans. */
  minutes = 1
  private chart?: Plot
  private isEvened = false
  private hasOlder = false
  /** How many bars before the first one in view the longest study is worked out from. */
  private lookBack = 0
  private wantOlder?: () => void
  private handOlder?: DataLoaderGetBarsParams['callback']
  private handOver?: (bar: Bar) => void
  /** From this bar on the library is behind, until the next frame. */
  private changedFrom = Infinity
  private frame = 0

  /** `wantOlder` is called when the view, or a study on it, reaches beyond the oldest bar. */
  attach(chart: Plot, wantOlder: () => void) {
    this.chart = chart
    this.wantOlder = wantOlder
    chart.setPeriod(periodOf(this.minutes))
    chart.subscribeAction('onVisibleRangeChange', () => this.reachBack())
    chart.setDataLoader({
      // The library takes older bars only as an answer, but that at any time, and asks too late for the studies:
      // so it begins without bars, which makes it ask at once, and all bars are its answer.
      getBars: ({ type, callback }) => {
        if (type === 'init') return callback([], { forward: true })
        this.handOlder = callback
        this.changedFrom = Infinity
        callback(this.drawnBars())
      },
      subscribeBar: ({ callback }) => { this.handOver = callback },
    })
  }

  detach() {
    cancelAnimationFrame(this.frame)
    this.chart = this.handOlder = this.handOver = undefined
  }

  show(bars: Bar[], minutes: number) {
    this.bars = [...bars]
    this.minutes = minutes
    this.hasOlder = bars.length > 0
    this.chart?.setPeriod(periodOf(minutes))
  }

  renew(bars: Bar[], latest = Infinity) {
    const [first, last, shownLast] = [bars[0], bars.at(-1), this.bars.at(-1)]
    if (!first || !last) return
    if (!shownLast || first.timestamp > shownLast.timestamp) return this.show(bars, this.minutes)
    // a page is some moments old: a bar that has opened since stays
    const renewed = [...before(first, this.bars), ...bars, ...this.bars.filter(({ timestamp }) => timestamp > last.timestamp && timestamp <= latest)]
    const isContinued = this.bars.every(({ timestamp }, place) => timestamp === renewed[place]?.timestamp)
    if (!isContinued) {
      this.bars = renewed
      return this.redraw()
    }
    // a redraw would take the crosshair from under a still pointer
    renewed.forEach((bar, place) => this.put(bar, place))
    this.reachBack()
  }

  prepend(bars: Bar[]) {
    const older = before(this.bars[0], bars)
    // before anything reaches the library: it tells a new range at once, and the wish for more begins with the first bar
    this.bars = [...older, ...this.bars]
    this.changedFrom += older.length
    this.hasOlder = older.length > 0
    const drawn = this.drawnBars()
    // an evened bar hangs on all before it; a redraw would take the chart out of a hand that drags it
    if (this.isEvened) this.chart?.getDataList().forEach((bar, place) => Object.assign(bar, drawn[older.length + place]))
    this.handOlder?.(drawn.slice(0, older.length))
  }

  setLookBack(bars: number) {
    this.lookBack = bars
    this.reachBack()
  }

  private reachBack() {
    const { chart } = this
    if (this.hasOlder && chart?.getDataList().length && chart.getVisibleRange().from <= this.lookBack) this.wantOlder?.()
  }

  /** Every hand-over has all indicators worked out anew: there is one a frame. */
  update(bar: Bar) {
    this.put(bar, this.bars.findLastIndex(({ timestamp }) => timestamp < bar.timestamp) + 1)
  }

  private put(bar: Bar, place: number) {
    if (isEqual(bar, this.bars[place])) return
    this.bars[place] = bar
    this.changedFrom = Math.min(this.changedFrom, place)
    this.frame ||= requestAnimationFrame(() => this.flush())
  }

  /** Draws the bars as Heikin-Ashi, or as they are. */
  even(isEvened: boolean) {
    if (isEvened === this.isEvened) return
    this.isEvened = isEvened
    this.redraw()
  }

  /** Does what gives the library other bars, mostly by having it ask for all of them again, and puts the view back: on the same bars, or at the live end. */
  redraw(reset = () => this.chart?.resetData()) {
    const { chart } = this
    if (!chart) return
    const xOf = (timestamp?: number) => [chart.convertToPixel({ timestamp })].flat()[0]?.x ?? 0
    const anchor = chart.getDataList().at(-1)?.timestamp
    const isAtEnd = chart.getVisibleRange().to >= chart.getDataList().length
    const before = xOf(anchor)
    reset()
    if (anchor) chart.scrollByDistance(before - xOf(isAtEnd ? this.bars.at(-1)?.timestamp : anchor))
  }

  private drawnBars(): Bar[] {
    let before: Bar | undefined
    return this.isEvened ? this.bars.map(bar => before = heikinAshi(bar, before)) : [...this.bars]
  }

  private flush() {
    cancelAnimationFrame(this.frame)
    const from = this.changedFrom
    this.frame = 0
    this.changedFrom = Infinity
    const hand = () => this.handFrom(from)
    // the library keeps the view where it is for one new bar alone
    if (this.bars.length > (this.chart?.getDataList().length ?? 0) + 1) this.redraw(hand)
    else hand()
  }

  /** The library takes none but the last bar and the next: all before it are mended or put in their places, and drawn with the last. */
  private handFrom(from: number) {
    const drawn = this.chart?.getDataList() ?? []
    this.bars.slice(from).forEach((bar, n) => {
      const place = from + n
      const next = this.isEvened ? heikinAshi(bar, drawn[place - 1]) : bar
      if (place === this.bars.length - 1) this.handOver?.(next)
      else if (drawn[place]) Object.assign(drawn[place], next)
      else drawn.push(next)
    })
  }
}
