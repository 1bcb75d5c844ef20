import type { ECharts } from 'echarts/core'
import { computed, onBeforeUnmount, onMounted, shallowRef, watch, type Ref } from 'vue'
import type { ChartOption } from './kit'
import { painter } from './painter'
import { keepSharp } from './sharpness'
import { canZoom, shareWheel } from './wheel'

/** Resizing draws all anew: not for a size that the chart has, nor while its tab is put away. */
function fit(chart: ECharts) {
  const { clientWidth, clientHeight } = chart.getDom()
  if (clientWidth && (clientWidth !== chart.getWidth() || clientHeight !== chart.getHeight())) chart.resize()
}

/** Keeps a chart in an element for as long as its component lives: as large as the element, showing the option, which may be that of a period. */
export function useChart(element: Ref<HTMLElement | null>, option: Ref<ChartOption | undefined>, period?: () => unknown) {
  const chart = shallowRef<ECharts>()
  const paint = computed(() => chart.value && painter(chart.value))
  const size = new ResizeObserver(() => chart.value && fit(chart.value))
  let stopSharpening = () => {}

  onMounted(async () => {
    const { init } = await import('./kit')
    if (!element.value) return
    const made = chart.value = init(element.value, null, { devicePixelRatio })
    shareWheel(element.value, isOut => canZoom(made, isOut))
    size.observe(element.value)
    stopSharpening = keepSharp(made)
  })
  watch([paint, option], ([paint, option]) => paint?.(option, period?.()), { flush: 'post' })
  onBeforeUnmount(() => {
    size.disconnect()
    stopSharpening()
    chart.value?.dispose()
  })
  return chart
}
