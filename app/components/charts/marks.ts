// The labels of an axis agree with each other, but the library asks for them one by one.
import type { XAXisComponentOption, YAXisComponentOption } from 'echarts'
import { range, uniq } from 'es-toolkit'
import type { Write } from './axes'
import type { ChartOption } from './kit'

/** A sign, the digits, and a unit. */
const FIGURE = /^(\D*)(\d+(?:\.\d+)?)(\D*)$/
/** So far from its mark, in steps, a rounded label may stand: nobody sees it. */
const UNSEEN = 0.03

/** What follows the whole number, whatever its digits: .00万亿. */
const shapeOf = (text: string) => text.replace(/^\D*\d+/, '').replace(/\d/g, '0')

/** The fewest decimals that tell where the marks stand, in a unit of this size. */
function decimalsFor(marks: readonly number[], size: number) {
  const step = Math.max(...marks.map((mark, at) => mark - (marks[at - 1] ?? mark)))
  return range(100).find(decimals => marks.every(mark => Math.abs(mark - Number((mark / size).toFixed(decimals)) * size) <= step * UNSEEN))
}

/**
 * A label in the unit of the greatest mark, with as many decimals as the others: 0.5万亿, 1.0万亿, 1.5万亿.
 * Where `write` makes them agree by itself and tells them apart, and where it writes more than a figure, its text stays.
 */
export function labelAmong(marks: readonly number[], value: number, write: Write): string {
  const text = write(value)
  const greatest = Math.max(...marks.map(Math.abs))
  const [, , digits, unit] = FIGURE.exec(write(greatest)) ?? []
  const [, sign, , ownUnit] = FIGURE.exec(text) ?? []
  const texts = marks.filter(Boolean).map(write)
  const agree = uniq(texts.map(shapeOf)).length === 1 && uniq(texts).length === texts.length
  if (agree || !Number(digits) || sign === undefined) return text
  if (!value) return `${sign}0${ownUnit}`
  const size = 10 ** Math.round(Math.log10(greatest / Number(digits)))
  return sign + (Math.abs(value) / size).toFixed(decimalsFor(marks, size)) + unit
}

type AxisKind = 'xAxis' | 'yAxis'

/** Where the library keeps the marks that it has chosen for an axis. Its types hide this. */
interface Inner {
  getModel: () => { getComponent: (kind: AxisKind, place: number) => { axis: { scale: { getTicks: () => { value: number }[] } } } }
}
const hasInner = (chart: object): chart is Inner => 'getModel' in chart

const marksOf = (chart: object, kind: AxisKind, place: number) =>
  hasInner(chart) ? chart.getModel().getComponent(kind, place).axis.scale.getTicks().map(({ value }) => value) : []

function agreeingAxis<Axis extends XAXisComponentOption | YAXisComponentOption>(axis: Axis, marks: () => number[]): Axis {
  const write = axis.type === 'value' && axis.axisLabel?.formatter
  if (typeof write !== 'function') return axis
  return { ...axis, axisLabel: { ...axis.axisLabel, formatter: (value: number) => labelAmong(marks(), value, value => write(value, 0, {})) } }
}

/** The axes of an option, each with labels of one unit and the same decimals. */
export const agreeing = (chart: object, { xAxis, yAxis }: ChartOption) => ({
  xAxis: xAxis && [xAxis].flat().map((axis, place) => agreeingAxis(axis, () => marksOf(chart, 'xAxis', place))),
  yAxis: yAxis && [yAxis].flat().map((axis, place) => agreeingAxis(axis, () => marksOf(chart, 'yAxis', place))),
})
