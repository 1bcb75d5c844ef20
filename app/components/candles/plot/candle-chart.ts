// The one place that runs the chart library. It cannot be loaded without a document: everything else imports only its types.
import { isEqual, sumBy } from 'es-toolkit'
import { dispose, init, registerOverlay, registerXAxis, registerYAxis, utils, type Chart, type FormatDate, type KLineData, type Overlay, type OverlayCreate } from 'klinecharts'
import { shareWheel } from '@/components/charts/wheel'
import type { BarSupply } from './bar-supply'
import { keepMarksOffAxes, tellClicksApart } from './clicks'
import { marketPrice } from './market-price'
import { readOut, stylesOf, type Look, type PriceAxis, type Study } from './look'

const CANDLE_PANE = 'candle_pane'
/** What all sub-panes together may take of the height. */
const SUB_PANES_SHARE = 0.55
/** Px that sub-panes leave to the candles, however high the reader has made them. */
const LEAST_FOR_CANDLES = 100
/** Px that a candle has at least and at most, and the part of that by which a turn of the wheel changes it. */
const [NARROWEST, WIDEST, STEP] = [1, 50, 0.1]
/** Room above the curves, in px, for what is written there: each study on the candles has a row. */
const headroom = {
  main: (rows: number) => ({ top: 50 + 36 * rows, bottom: 0.08 }),
  sub: { top: 36, bottom: 0.05 },
}

// the library's own logarithmic axis turns prices below 1 into negative ones
const toLog = (value: number) => Math.log10(Math.max(value, 1e-18))
const fromLog = (value: number) => 10 ** value
registerYAxis({
  name: 'log',
  minSpan: () => 1e-6,
  valueToRealValue: toLog,
  displayValueToRealValue: toLog,
  realValueToValue: fromLog,
  realValueToDisplayValue: fromLog,
  createRange({ defaultRange }) {
    const { from, to } = defaultRange
    // a band may dip below zero
    const [realFrom, realTo] = [toLog(from > 0 ? from : to / 1000), toLog(to)]
    return { ...defaultRange, realFrom, realTo, realRange: realTo - realFrom }
  },
})

// the library cuts a label that reaches over an edge
registerXAxis({
  name: 'normal',
  createTicks: ({ defaultTicks, bounding }) => defaultTicks.map((tick) => {
    const half = utils.calcTextWidth(tick.text) / 2
    return tick.coord > half && tick.coord + half < bounding.width ? tick : { ...tick, text: '' }
  }),
})

/** The days of the service. Bars of days keep theirs, whatever zone the user has chosen for the times of a day. */
const serviceDays = new Intl.DateTimeFormat('en', { year: 'numeric', month: '2-digit', day: '2-digit', timeZone: 'Asia/Shanghai' })

/** Bars of minutes need their day, which the library leaves out; a mark on bars of days needs no time, which it adds. */
const dateWriter = (supply: BarSupply): FormatDate => ({ dateTimeFormat, timestamp, template }) => supply.minutes < 1440
  ? utils.formatDate(dateTimeFormat, timestamp, template === 'HH:mm' ? 'MM-DD HH:mm' : template)
  : utils.formatDate(serviceDays, timestamp, template.replace(' HH:mm', ''))

// the library's own annotation can be neither moved nor removed
registerOverlay<string | undefined>({
  name: 'note',
  totalStep: 2,
  needDefaultPointFigure: true,
  createPointFigures: ({ overlay, coordinates }) =>
    coordinates.map(({ x, y }) => ({ type: 'text', attrs: { x, y: y - 8, text: overlay.extendData ?? '…', align: 'center', baseline: 'bottom' } })),
})

registerOverlay(marketPrice)

/** Indicators that are prices, and those that are differences of prices; the others have two decimals. */
const inPrices = new Set(['MA', 'EMA', 'BOLL', 'SAR', 'BBI'])
const inDifferences = new Set(['MACD', 'DMA', 'MTM', 'AO'])
/** From so many decimals on, the moves of a price are smaller than its last one. */
const TINY = 5
const inVolumes = new Set(['VOL', 'OBV'])

const compact = new Intl.NumberFormat('zh-CN', { notation: 'compact', maximumFractionDigits: 2, useGrouping: false })
const formatBigNumber = (value: string | number) => Math.abs(Number(value)) >= 10_000 ? compact.format(Number(value)) : String(value)

const sideOf = ({ yAxisPosition, yAxisInside }: PriceAxis) => ({ position: yAxisPosition, inside: yAxisInside })
const paneOf = ({ id, pane }: Study) => pane === 'main' ? CANDLE_PANE : `pane_${id}`
const countOnCandles = (studies: Study[]) => studies.filter(({ pane }) => pane === 'main').length
const subPanesOf = (studies: Study[]) => studies.filter(({ pane }) => pane === 'sub').map(paneOf)

/** What was drawn, without the state of the tools that drew it. */
export type Mark = Pick<Overlay, 'name' | 'paneId' | 'points' | 'extendData'>

interface ChartOptions {
  /** Height of a sub-pane in px, while there is room. */
  paneHeight: number
  wantOlder(): void
  /** A bar is read out above the candles. */
  onReadOut?(bar: KLineData): void
}

/** A candle chart in an element. Each setter takes the whole of what is wanted, and changes only what differs. */
export class CandleChart {
  private readonly chart: Chart
  private readonly sizes = new ResizeObserver(() => this.fitPanes())
  private studies: Study[] = []
  /** What all sub-panes have that the reader hasn't dragged. */
  private fittedHeight = 0
  /** Heights of those that he has, as shares of the chart's. */
  private readonly draggedHeights = new Map<string, number>()
  private axis?: PriceAxis
  private precision = 2

  constructor(private readonly element: HTMLElement, private readonly supply: BarSupply, private readonly options: ChartOptions) {
    const chart = init(element, {
      locale: 'zh-CN', hotkey: { enabled: false }, decimalFold: { threshold: 99 }, thousandsSeparator: { sign: '' },
      formatter: { formatBigNumber, formatDate: dateWriter(supply) },
    })
    if (!chart) throw new Error('The chart could not be made')
    this.chart = chart
    tellClicksApart(element, chart)
    keepMarksOffAxes(element, chart)
    shareWheel(element, (isOut) => {
      const { bar } = chart.getBarSpace()
      return isOut ? bar * (1 - STEP) >= NARROWEST : bar * (1 + STEP) <= WIDEST
    })
    supply.attach(chart, options.wantOlder)
    chart.createOverlay({ name: marketPrice.name, points: [{ value: 0 }], extendData: () => supply.bars.slice(-2) })
    chart.subscribeAction('onVisibleRangeChange', () => this.placeLastPrice())
    chart.subscribeAction('onPaneDrag', () => this.noteHeights())
    this.sizes.observe(element)
  }

  setPrecision(precision: number) {
    this.precision = precision
    this.supply.redraw(() => this.chart.setSymbol({ ticker: 'pair', pricePrecision: precision, volumePrecision: precision }))
    for (const study of this.studies) this.chart.overrideIndicator(this.indicatorOf(study))
  }

  setLook(look: Look) {
    const template = ({ current }: { current: KLineData | null }) => {
      if (current) this.options.onReadOut?.(current)
      return current ? readOut(current, this.precision, look) : []
    }
    this.chart.setStyles({ candle: { tooltip: { legend: { template } } } })
    this.chart.setStyles(stylesOf(look, getComputedStyle(this.element).fontFamily))
    this.chart.setTimezone(look.timezone)
    this.supply.even(look.shape === 'heikin_ashi')
    if (isEqual(look.axis, this.axis)) return
    this.axis = { ...look.axis }
    this.chart.overrideYAxis({ paneId: CANDLE_PANE, name: look.axis.yAxisType, gap: headroom.main(countOnCandles(this.studies)), ...sideOf(look.axis) })
    this.alignAxes(this.studies)
  }

  setStudies(studies: Study[]) {
    const before = new Map(this.studies.map(study => [study.id, study]))
    const gone = this.studies.filter(({ id }) => !studies.some(study => study.id === id))
    const added = studies.filter(({ id }) => !before.has(id))
    const changed = studies.filter(study => before.has(study.id) && !isEqual(study, before.get(study.id)))
    this.studies = studies
    for (const { id } of gone) this.chart.removeIndicator({ id })
    for (const study of added) this.chart.createIndicator(this.indicatorOf(study), true)
    for (const study of changed) this.chart.overrideIndicator(this.indicatorOf(study))
    this.alignAxes(added)
    if (countOnCandles(gone) !== countOnCandles(added)) this.chart.overrideYAxis({ paneId: CANDLE_PANE, gap: headroom.main(countOnCandles(studies)) })
    if (subPanesOf([...gone, ...added]).length) {
      this.passHeights(subPanesOf(gone), subPanesOf(added))
      this.fitPanes()
    }
    this.supply.setLookBack(Math.max(0, ...studies.flatMap(({ params }) => params)))
  }

  /** The library hears the keys of the whole document. */
  hearKeys(enabled: boolean) {
    this.chart.setHotkey({ enabled })
  }

  /** Lets the user place a mark, in place of one that was begun and not finished. Marks with their points are there at once. */
  draw(mark: string | OverlayCreate | Mark[]) {
    for (const { id, currentStep } of this.drawn) if (currentStep > 0) this.chart.removeOverlay({ id })
    this.chart.createOverlay(mark)
  }

  /** What the user has drawn, or is about to. */
  private get drawn() {
    return this.chart.getOverlays().filter(({ name }) => name !== marketPrice.name)
  }

  /** All finished marks. */
  get marks(): Mark[] {
    return this.drawn.filter(({ currentStep }) => currentStep < 0)
      .map(({ name, paneId, points, extendData }) => ({ name, paneId, points, extendData }))
  }

  /** Changes one mark by its `id`, or all of them. */
  changeMarks(change: Partial<OverlayCreate>) {
    this.chart.overrideOverlay(change)
  }

  /** Removes one mark, or all of them. */
  clearMarks(id?: string) {
    for (const mark of id ? [{ id }] : this.drawn) this.chart.removeOverlay({ id: mark.id })
  }

  dispose() {
    this.sizes.disconnect()
    this.supply.detach()
    dispose(this.chart)
  }

  /** The line of a last price above all bars in view would strike through what is written there. */
  private placeLastPrice() {
    const { from, to } = this.chart.getVisibleRange()
    const bars = this.chart.getDataList()
    const close = this.supply.bars.at(-1)?.close ?? 0
    // not by `setStyles`: that lays out the chart, which is what it is doing now
    this.chart.getStyles().candle.priceMark.last.line.show = bars.slice(from, to).some(({ high }) => high >= close)
  }

  private indicatorOf(study: Study) {
    const { id, name, params, styles } = study
    const precision = inPrices.has(name) ? this.precision : inDifferences.has(name) ? this.precision + (this.precision < TINY ? 0 : 3) : 2
    return { id, name, paneId: paneOf(study), calcParams: [...params], styles, precision, shouldFormatBigNumber: inVolumes.has(name) }
  }

  private alignAxes(studies: Study[]) {
    const { axis } = this
    if (!axis) return
    for (const paneId of subPanesOf(studies)) this.chart.overrideYAxis({ paneId, gap: headroom.sub, ...sideOf(axis) })
  }

  private noteHeights() {
    for (const id of subPanesOf(this.studies)) {
      const height = this.chart.getSize(id)?.height ?? this.fittedHeight
      if (height !== this.fittedHeight) this.draggedHeights.set(id, height / this.element.clientHeight)
    }
  }

  /** A study that takes another's place takes its height, too. */
  private passHeights(gone: string[], added: string[]) {
    for (const [place, id] of gone.entries()) {
      const [height, heir] = [this.draggedHeights.get(id), added[place]]
      if (height && heir) this.draggedHeights.set(heir, height)
      this.draggedHeights.delete(id)
    }
  }

  private fitPanes() {
    const panes = subPanesOf(this.studies)
    const { clientHeight } = this.element
    this.fittedHeight = Math.min(this.options.paneHeight, Math.floor(clientHeight * SUB_PANES_SHARE / panes.length))
    const heightOf = (id: string) => Math.round(clientHeight * (this.draggedHeights.get(id) ?? 0)) || this.fittedHeight
    if (sumBy(panes, heightOf) > clientHeight - LEAST_FOR_CANDLES) this.draggedHeights.clear()
    for (const id of panes) this.chart.setPaneOptions({ id, height: heightOf(id), minHeight: Math.min(heightOf(id), 30) })
  }
}
