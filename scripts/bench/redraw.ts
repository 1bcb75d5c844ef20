import type { Page } from '@playwright/test'
import { median, report } from './compare'
import { traceOf } from './trace'

/** The first rounds only warm the script up. */
const WARMING = 10
const ROUNDS = 60

/**
 * What the table adds to the least that a redraw can cost. Both are timed on the processor and take turns;
 * the ratio is that of neighbours in time, which found the machine equally busy.
 */
export async function benchRedraw(page: Page) {
  const events = await traceOf(page, 'devtools.timeline', () => redrawInTurns(page))
  const stamps = (name: string) => events.flatMap(({ args, tts = NaN }) => args?.data?.message === name ? tts / 1000 : []).slice(WARMING)
  const times = (name: string) => {
    const begun = stamps(`${name} begins`)
    return stamps(`${name} ends`).map((ended, round) => ended - (begun[round] ?? NaN))
  }
  const bare = times('bare')
  const ratio = median(times('table').map((time, round) => time / (bare[round] ?? NaN)))
  report('redraw of the hundred rows', { value: median(bare) * ratio, reference: median(bare) }, 'ms', 'bare rows of the same cells')
}

/** Another currency changes every amount of the table; then the same texts are written straight into a copy of it. */
const redrawInTurns = (page: Page) => page.evaluate(async (rounds) => {
  const menu = document.querySelector<HTMLSelectElement>('select[aria-label="货币"]')
  const table = document.querySelector('.data-table')
  if (!menu || !table) throw new Error('The ranking is not there')
  const copy = table.cloneNode(true)
  table.after(copy)

  const textsOf = (root: Node) => {
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
    const texts: Node[] = []
    while (walker.nextNode()) texts.push(walker.currentNode)
    return texts
  }
  const timed = async (name: string, redraw: () => void) => {
    await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
    table.getBoundingClientRect()
    console.timeStamp(`${name} begins`)
    redraw()
    await Promise.resolve()
    table.getBoundingClientRect()
    console.timeStamp(`${name} ends`)
  }

  for (let round = 0; round < rounds; round++) {
    // the browser has taken the choice before it tells the page
    menu.value = menu.value === 'usd' ? 'eur' : 'usd'
    await timed('table', () => menu.dispatchEvent(new Event('change', { bubbles: true })))
    const wanted = textsOf(table).map(text => text.nodeValue)
    const changes = textsOf(copy).flatMap((text, place) => text.nodeValue === wanted[place] ? [] : { text, value: wanted[place] ?? '' })
    if (changes.length < 100) throw new Error('The currency has not changed the amounts')
    await timed('bare', () => changes.forEach(({ text, value }) => { text.nodeValue = value }))
  }
  table.parentNode?.removeChild(copy)
}, WARMING + ROUNDS)
