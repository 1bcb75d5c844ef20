import type { Page } from '@playwright/test'

/** Times are in microseconds. */
export interface TraceEvent {
  name: string
  pid: number
  tid: number
  ts: number
  /** Moment and length on the processor, which other programs don't lengthen. */
  tts?: number
  tdur?: number
  args?: { name?: string, data?: { message?: string } }
}

/** What the browser records of a category during an action. */
export async function traceOf(page: Page, category: string, action: () => Promise<unknown>): Promise<TraceEvent[]> {
  const browser = page.context().browser()
  if (!browser) throw new Error('The page has no browser to trace')
  await browser.startTracing(page, { categories: ['__metadata', category] })
  await action()
  return JSON.parse((await browser.stopTracing()).toString()).traceEvents
}
