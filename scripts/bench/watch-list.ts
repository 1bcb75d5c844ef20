/*
 * Compares the script time of one repaint between a full watch-list group and the home page, in
 * the same window and at the same push rate. The login comes first, since filling the list needs
 * its result.
 */
import type { Page } from '@playwright/test'
import { fillWatchList, logIn, misbehave } from '../staging'
import { compare, report } from './compare'
import { scriptOfRepaint } from './rankings'

/** What a full group costs, whose hundred rows are all live. The page is logged in from here on. */
export async function benchWatchList(page: Page, service: string, rate: number) {
  await fillWatchList(service, await logIn(page, service))
  await page.reload()
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  await misbehave(service, { mode: 'rate', value: rate })

  // Returns a function and measures nothing yet. Each run opens its own address, so compare may
  // call the two in any order.
  const repaintOf = (path: string, table: string) => async () => {
    await page.evaluate((address) => { location.hash = address }, path)
    // Counted from zero, 99 is the hundredth row: with fewer rows in either table this wait times
    // out.
    await page.locator(`${table} tbody tr`).nth(99).waitFor()
    await page.waitForTimeout(1000)
    return scriptOfRepaint(page, session)
  }
  const repaint = await compare(repaintOf('/userticker/', '.watch-table'), repaintOf('/', '.coinTable'))
  report(`script of one repaint of a full watch-list group at ${rate} pushes a second`, repaint, 'ms', 'that of the home page')
  await misbehave(service, { mode: 'rate', value: 0 })
}
