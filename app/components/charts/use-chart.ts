import type { EChartsOption } from 'echarts'
import type { ECharts } from 'echarts/core'
import { omit } from 'es-toolkit'
import { onBeforeUnmount, onMounted, shallowRef, watch, type Ref } from 'vue'

export type ChartOption = EChartsOption

/** The library takes one component as well as a list of them. */
const listOf = <T>(components: T | T[] = []): T[] => Array.isArray(components) ? components : [components]

/** The option without the zoom and the legend's choice that it begins with: those have become the user's. */
function withoutView({ dataZoom, legend, ...option }: ChartOption): ChartOption {
  if (dataZoom) option.dataZoom = listOf(dataZoom).map(zoom => omit(zoom, ['start', 'end', 'startValue', 'endValue']))
  if (legend) option.legend = listOf(legend).map(legend => omit(legend, ['selected']))
  return option
}

/** Draws an option over the one before. What the user zoomed and switched off stays so; series that are gone leave. */
export function draw(chart: Pick<ECharts, 'setOption'>, option: ChartOption, isFirst: boolean) {
  const series = listOf(option.series).map((one, place) => ({ id: String(place), ...one }))
  chart.setOption({ ...isFirst ? option : withoutView(option), series }, { replaceMerge: ['series'] })
}

/** Keeps a chart in an element for as long as its component lives: as large as the element, showing the option. */
export function useChart(element: Ref<HTMLElement | null>, option: () => ChartOption | undefined) {
  const chart = shallowRef<ECharts>()
  const size = new ResizeObserver(() => chart.value?.resize())

  onMounted(async () => {
    const { init } = await import('./kit')
    if (!element.value) return
    chart.value = init(element.value)
    size.observe(element.value)
  })
  watch(() => chart.value && option(), (now, before) => {
    if (chart.value && now) draw(chart.value, now, !before)
    else chart.value?.clear()
  }, { flush: 'post' })
  onBeforeUnmount(() => {
    size.disconnect()
    chart.value?.dispose()
  })
  return chart
}
