// The chart library with the parts that our charts use. It is large, so it loads with the first chart that is shown.
// A part that isn't registered draws nothing and says nothing: whatever joins the list joins `ChartOption` too.
import type { XAXisComponentOption, YAXisComponentOption, AxisPointerComponentOption } from 'echarts'
import {
  BarChart, GaugeChart, LineChart, PieChart, RadarChart, SankeyChart, ScatterChart, TreemapChart,
  type BarSeriesOption, type GaugeSeriesOption, type LineSeriesOption, type PieSeriesOption, type TreemapSeriesOption,
  type RadarSeriesOption, type SankeySeriesOption, type ScatterSeriesOption,
} from 'echarts/charts'
import {
  DataZoomComponent, GridComponent, LegendComponent, MarkAreaComponent, MarkLineComponent, MarkPointComponent, TooltipComponent,
  type DataZoomComponentOption, type GridComponentOption, type LegendComponentOption, type RadarComponentOption, type TooltipComponentOption,
} from 'echarts/components'
import { use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'
import type { DayMarks } from './axes'
import { leaveOutCutName } from './legend-page'

use([
  CanvasRenderer, BarChart, GaugeChart, LineChart, PieChart, RadarChart, SankeyChart, ScatterChart, TreemapChart,
  DataZoomComponent, GridComponent, LegendComponent, MarkAreaComponent, MarkLineComponent, MarkPointComponent, TooltipComponent,
  ({ registerUpdateLifecycle }) => registerUpdateLifecycle('series:afterupdate', (model, api) =>
    model.eachComponent('legend', legend => leaveOutCutName(api.getViewOfComponentModel(legend).group))),
])

export type Series = (BarSeriesOption | GaugeSeriesOption | LineSeriesOption | PieSeriesOption | ScatterSeriesOption | TreemapSeriesOption)
  & { coordinateSystem?: 'cartesian2d' } | RadarSeriesOption | SankeySeriesOption

/** Written out, since the library's own composed type lets every key pass. */
export type ChartOption = {
  series: Series[]
  grid?: GridComponentOption | GridComponentOption[]
  xAxis?: XAXisComponentOption | XAXisComponentOption[]
  yAxis?: YAXisComponentOption | YAXisComponentOption[]
  radar?: RadarComponentOption
  axisPointer?: AxisPointerComponentOption
  dataZoom?: DataZoomComponentOption[]
  legend?: LegendComponentOption
  tooltip?: TooltipComponentOption
  animation?: boolean
  /** Ours: the name of a series that the legend can't switch off. */
  alwaysShown?: string
  /** Ours: its lines are drawn with fewer points while the plot is dragged. */
  sketchedInDrag?: boolean
  /** Ours: where the labels of its days stand, which a zoom changes. */
  dayMarks?: DayMarks
}

export { init } from 'echarts/core'
