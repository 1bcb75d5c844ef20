import { delay } from 'es-toolkit'
import type { Context } from 'modern-screenshot'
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

/** Milliseconds. What takes longer to come is saved as it stands. */
const PATIENCE = 5000

/** Waits until something is over, or the patience. */
async function outlast(lasts: () => boolean) {
  for (const end = Date.now() + PATIENCE; lasts() && Date.now() < end;) await delay(50)
}

const LOADING = '[aria-busy=true], [data-awaited]'
const isLoading = (within: HTMLElement) =>
  [within, ...within.querySelectorAll(LOADING)].some(part => part.matches(LOADING) && part.checkVisibility())

/** A hidden window has no frames: it isn't waited for. */
const nextFrame = () => Promise.race([new Promise(requestAnimationFrame), delay(500)])

/** Has the charts in an element drawn in the scale of a picture. Gives what puts them back. */
async function drawCharts(within: HTMLElement, pictured: number) {
  const draw = (scale: number) => chartsIn(within).forEach(chart => chart.draw(scale))
  const places = [...charts.keys()]
  // candles are drawn as finely as their canvas is large on the screen: it grows, and is shown in its old size
  const coarse = [...within.querySelectorAll('canvas')].filter(canvas =>
    canvas.width < canvas.clientWidth * pictured && !places.some(place => place.contains(canvas)))
  for (const { style, width, clientWidth } of coarse) {
    const times = clientWidth * pictured / width
    Object.assign(style, { zoom: times, scale: 1 / times, transformOrigin: '0 0' })
  }
  // they hear of it in the first frame, and draw in the second, as they do when their prices have just come
  for (let frames = 0; frames < 3; frames++) await nextFrame()
  // the others are put back before the next frame: nobody sees their lines change
  draw(pictured)
  return () => {
    for (const { style } of coarse) Object.assign(style, { zoom: '', scale: '', transformOrigin: '' })
    draw(devicePixelRatio)
  }
}

/** Gives what has a picture hold all of what scrolls: in the copy of the page that it is drawn from, never on the page. */
function unroller(picture: Context<HTMLElement>) {
  const { node, filter: isShown } = picture
  /** What is copied, in the order of the page, which is that of the copies. */
  const originals: Element[] = [node]
  picture.filter = (part) => {
    const isCopied = !isShown || isShown(part)
    if (isCopied && part instanceof Element) originals.push(part)
    return isCopied
  }
  return (copy: Node) => {
    if (!(copy instanceof HTMLElement)) return
    const copies = [copy, ...copy.querySelectorAll<HTMLElement>('*')]
    for (const [place, { scrollWidth, clientWidth, scrollHeight, clientHeight }] of originals.entries()) {
      const area = copies[place]
      if (area && /auto|scroll/.test(area.style.overflow)) enlarge(picture, area, scrollWidth - clientWidth, scrollHeight - clientHeight)
    }
  }
}

/** Makes a copied area larger, and with it all that it stands in. */
function enlarge(picture: Context, area: HTMLElement, width: number, height: number) {
  if (!width && !height) return
  area.style.overflow = 'hidden'
  for (let part: HTMLElement | null = area; part; part = part.parentElement) {
    const { style } = part
    Object.assign(style, {
      width: `${parseFloat(style.width) + width}px`, height: `${parseFloat(style.height) + height}px`, maxHeight: 'none', gridTemplateRows: 'none',
    })
  }
  picture.width += width
  picture.height += height
}

/** Saves a chart as a picture. */
export function $exportChart(chart: { getDataURL(options: { pixelRatio: number, backgroundColor: string }): string }) {
  $download(chart.getDataURL({ pixelRatio: sharpness(), backgroundColor: '#fff' }))
}

/**
 * Draws an element as a PNG picture, without the parts whose class holds `excluded`, and saves it. What loads in it is waited for.
 * Resolves with the picture's data address; with `returnOnly` nothing is saved.
 */
export async function $exportDom(
  element: HTMLElement, excluded = 'noExport', returnOnly = false, backgroundColor = 'white',
): Promise<string> {
  const isShown = (node: Node) => !(node instanceof HTMLElement && node.className.includes(excluded))
  try {
    const { createContext, destroyContext, domToPng } = await import('modern-screenshot')
    await outlast(() => isLoading(element))
    await outlast(() => chartsIn(element).some(chart => chart.isGrowing()))
    const scale = sharpness()
    // a logo is waited for, and then asked for once more; the drawing itself is never given up
    const drawing = await createContext(element, { backgroundColor, filter: isShown, scale, timeout: PATIENCE / 2 })
    drawing.onEmbedNode = () => { drawing.timeout = 0 }
    const unroll = unroller(drawing)
    const putBack = await drawCharts(element, scale)
    drawing.onCloneNode = (copy) => {
      putBack()
      // from here on the picture needs nothing of the page
      if (!element.checkVisibility()) throw new Error('the page was left')
      unroll(copy)
    }
    const picture = await domToPng(drawing).finally(() => {
      putBack()
      destroyContext(drawing)
    })
    if (!returnOnly) $download(picture)
    return picture
  } catch (reason) {
    console.error('oops, something went wrong!', reason)
    throw reason
  }
}
