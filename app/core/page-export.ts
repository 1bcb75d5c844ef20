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
    const picture = await domToPng(element, { backgroundColor, filter: isShown, scale: sharpness() })
    if (!returnOnly) $download(picture)
    return picture
  } catch (reason) {
    console.error('oops, something went wrong!', reason)
    throw reason
  }
}
