import type { Page } from '@playwright/test'
import { compare, report } from './compare'
import { metric } from './metric'

const titles = ['市值占比走势', '总市值走势', '总成交额走势']
const STEPS = 60

/** What a step of a drag costs in the charts of the whole market; a frame has 16 ms. */
export async function benchMarketLines(page: Page) {
  await page.evaluate(() => { location.hash = '/charts' })
  for (const title of titles) {
    const step = await compare(() => dragStep(page, title, '全部'), () => dragStep(page, title, '1年'))
    report(`a step of dragging ${title} at 全部`, step, 'ms', 'the same at 1年')
  }
}

/** Milliseconds of the main thread on the processor, with nearly the whole period in sight. */
async function dragStep(page: Page, title: string, period: string) {
  const box = page.locator('.data-box', { hasText: title })
  await box.getByRole('tab', { name: period }).click()
  await page.waitForLoadState('networkidle')
  await box.scrollIntoViewIfNeeded()
  const plot = box.locator('[aria-busy=false] .canvas')
  await plot.hover()
  const { x = 0, y = 0, width = 0, height = 0 } = await plot.boundingBox() ?? {}
  await page.mouse.wheel(0, -120)
  await page.waitForTimeout(300)

  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  const spent = () => metric(session, 'TaskDuration')
  await page.mouse.down()
  const before = await spent()
  // a move is answered with the frame that takes it up: one step a frame, as under a hand
  for (let step = 1; step <= STEPS; step++) await page.mouse.move(x + width / 2 + step % 2 * 20, y + height / 2)
  const after = await spent()
  await page.mouse.up()
  await session.detach()
  return (after - before) * 1000 / STEPS
}
