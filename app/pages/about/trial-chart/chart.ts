// A trial of a chart that draws straight onto canvases: areas with a border, and horizontal axes.
import { isUndefined, omitBy, pick } from 'es-toolkit'
import { axisShapes, borderLines, type Border, type Line, type Size } from './geometry'

/**
 * The fields an option may set on a grid. Width and height are among them, so a grid can differ in
 * size from the chart; `canvas` isn't, as only drawing sets it.
 */
const GRID_FIELDS = ['width', 'height', 'top', 'left', 'border', 'borderColor'] as const
type GridOption = Partial<Pick<testChartGrid, typeof GRID_FIELDS[number]>>

interface AxisOption {
  /**
   * Missing, it becomes 0, 10, 20, 30. An empty list is kept and gives a bare axis line.
   */
  data?: (string | number)[]
  /** "bottom", or anything else for the top. */
  position?: string
  axisLineColor?: string
  /**
   * Place in the list of grids, 0 if missing. An axis whose grid doesn't exist isn't drawn.
   */
  gridIndex?: number
}

interface ChartOption {
  grid?: GridOption[]
  xAxis?: AxisOption[]
}

/**
 * Each line gets a path of its own; without `beginPath` every stroke would draw the earlier lines
 * again, in the newer width.
 */
function stroke(context: CanvasRenderingContext2D, lines: Line[], colour: string) {
  context.strokeStyle = colour
  for (const { from, to, width } of lines) {
    context.lineWidth = width
    context.beginPath()
    context.moveTo(...from)
    context.lineTo(...to)
    context.stroke()
  }
}

/** A drawing area with a canvas of its own. */
class testChartGrid {
  width: number
  height: number
  top = 0
  left = 0
  border: Border = [0, 0, 0, 0]
  borderColor = '#333'
  canvas?: HTMLCanvasElement

  constructor({ width, height }: Size) {
    this.width = width
    this.height = height
  }

  /**
   * Undefined values are dropped first, or they would overwrite the defaults. Returns the grid
   * itself, so the call can be chained to the constructor.
   */
  setOption(option: GridOption) {
    return Object.assign(this, omitBy(pick(option, GRID_FIELDS), isUndefined))
  }

  draw(container: HTMLElement) {
    const canvas = this.canvas = Object.assign(document.createElement('canvas'), { width: this.width, height: this.height })
    Object.assign(canvas.style, { position: 'absolute', left: `${this.left}px`, top: `${this.top}px` })
    const context = canvas.getContext('2d')
    // With the default border of four zeros there are no lines, and the canvas stays empty until
    // an axis draws on it.
    if (context) stroke(context, borderLines(this, this.border), this.borderColor)
    container.append(canvas)
  }
}

class testChartXAxis {
  constructor(private readonly option: AxisOption) {}

  /**
   * Draws on the canvas that the grid made for itself, so the grid must have been drawn before;
   * otherwise this returns without a word.
   */
  draw(grids: testChartGrid[]) {
    const { data, position, axisLineColor, gridIndex } = this.option
    const grid = grids[gridIndex || 0]
    const context = grid?.canvas?.getContext('2d')
    if (!grid || !context) return
    const { lines, labels } = axisShapes(grid, data || [0, 10, 20, 30], position || 'bottom')
    stroke(context, lines, axisLineColor || 'red')
    for (const { text, at, align } of labels) {
      context.textAlign = align
      context.fillText(text, ...at)
    }
  }
}

/** The chart on one host element, as large as that is at first. */
class testChart {
  private readonly container = document.createElement('div')
  private readonly size: Size
  private grids: testChartGrid[] = []
  private xAxes: testChartXAxis[] = []

  constructor(host: HTMLElement) {
    // Measured once. A host that isn't laid out yet gives 0 by 0, and later resizing isn't
    // followed.
    this.size = { width: host.clientWidth, height: host.clientHeight }
    this.container.className = 'zvk_chart'
    Object.assign(this.container.style, { position: 'relative', width: `${this.size.width}px`, height: `${this.size.height}px` })
    host.append(this.container)
  }

  /**
   * Builds everything anew, so nothing of an earlier option survives. A missing list stands for
   * one grid or axis with defaults, an empty one for none. Grids come before axes, which need
   * their canvases.
   */
  setOption({ grid = [{}], xAxis = [{}] }: ChartOption) {
    this.grids = grid.map(option => new testChartGrid(this.size).setOption(option))
    this.xAxes = xAxis.map(option => new testChartXAxis(option))
    this.container.replaceChildren()
    for (const area of this.grids) area.draw(this.container)
    for (const axis of this.xAxes) axis.draw(this.grids)
  }
}

export class testChartHolder {
  chart?: testChart

  init(host: HTMLElement | null, option: ChartOption) {
    if (!host) return console.error('can not find chart container')
    this.chart = new testChart(host)
    this.chart.setOption(option)
  }
}
