import { formatDates } from './time'

/** Saves what lies at an address or in a data address; without a name, under the present time. */
export function $download(address: string, name = formatDates(new Date(), 'yyyy-MM-dd hh时mm分ss秒')) {
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}

/** Pictures are as sharp as the screen, and at least twofold. */
const sharpness = () => Math.max(2, devicePixelRatio)

interface Chart {
  /** Draws it in another scale than the screen's. */
  draw: (scale: number) => void
  /** Whether its slices or bars still move to their places. */
  isGrowing: () => boolean
}

/** The charts that stand on the page, each by its element. */
export const charts = new Map<HTMLElement, Chart>()

const chartsIn = (within: HTMLElement) => [...charts].flatMap(([element, chart]) => within.contains(element) ? [chart] : [])

const nextFrame = () => new Promise(requestAnimationFrame)

/** Has the charts in an element drawn in the scale of a picture. Gives what puts them back. */
async function drawCharts(within: HTMLElement, pictured: number) {
  const draw = (scale: number) => chartsIn(within).forEach(chart => chart.draw(scale))
  draw(pictured)
  // candles are drawn as finely as their canvas is large on the screen: it grows, and is shown in its old size
  const coarse = [...within.querySelectorAll('canvas')].filter(({ width, clientWidth }) => width < clientWidth * pictured)
  for (const { style, width, clientWidth } of coarse) {
    const times = clientWidth * pictured / width
    Object.assign(style, { zoom: times, scale: 1 / times, transformOrigin: '0 0' })
  }
  // they hear of it in the first frame, and draw in the second
  if (coarse.length) for (let frames = 0; frames < 3; frames++) await nextFrame()
  return () => {
    for (const { style } of coarse) Object.assign(style, { zoom: '', scale: '', transformOrigin: '' })
    draw(devicePixelRatio)
  }
}

/** Saves a chart as a picture. */
export function $exportChart(chart: { getDataURL(options: { pixelRatio: number, backgroundColor: string }): string }) {
  $download(chart.getDataURL({ pixelRatio: sharpness(), backgroundColor: '#fff' }))
}

/**
 * Draws an element as a PNG picture, without the parts whose class holds `excluded`, and saves it.
 * Resolves with the picture's data address; with `returnOnly` nothing is saved.
 */
export async function $exportDom(
  element: HTMLElement, excluded = 'noExport', returnOnly = false, backgroundColor = 'white',
): Promise<string> {
  const isShown = (node: Node) => !(node instanceof HTMLElement && node.className.includes(excluded))
  try {
    const { domToPng } = await import('modern-screenshot')
    const scale = sharpness()
    const putBack = await drawCharts(element, scale)
    const picture = await domToPng(element, { backgroundColor, filter: isShown, scale }).finally(putBack)
    if (!returnOnly) $download(picture)
    return picture
  } catch (reason) {
    console.error('oops, something went wrong!', reason)
    throw reason
  }
}
