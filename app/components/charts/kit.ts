// The chart library with the parts that our charts use. It is large, so it loads with the first chart that is shown.
import { LineChart, PieChart, TreemapChart } from 'echarts/charts'
import { DataZoomComponent, GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import { use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

use([CanvasRenderer, LineChart, PieChart, TreemapChart, DataZoomComponent, GridComponent, LegendComponent, TooltipComponent])

export { init } from 'echarts/core'
