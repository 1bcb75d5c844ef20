// The labels of an axis agree with each other, but the library asks for them one by one.
import type { XAXisComponentOption, YAXisComponentOption } from 'echarts'
import { labelAmong } from './axes'
import type { ChartOption } from './kit'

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
