import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

const open = (page: Page, path: string) => page.evaluate(address => { location.hash = address }, path)
const pageArea = (page: Page) => page.locator('.app_container')
const scrolled = (page: Page) => pageArea(page).evaluate(area => Math.round(area.scrollTop))

test('an unknown address says so, and leads home after ten seconds', async ({ page }) => {
  await page.clock.install()
  await open(page, '/xyz')
  await expect(page.getByText('你访问的页面不存在')).toBeVisible()
  await expect(page).toHaveURL(/#\/xyz$/)
  await page.clock.runFor(10_000)
  await expect(page).toHaveURL(/#\/$/)
  await expect(page.getByText('你访问的页面不存在')).toBeHidden()
})

test('the address of a coin gets its closing "/", and the way back skips the one without', async ({ page }) => {
  await open(page, '/currencies/bitcoin?from=home')
  await expect(page).toHaveURL(/#\/currencies\/bitcoin\/\?from=home$/)
  await page.goBack()
  await expect(page).toHaveURL(/#\/$/)
})

test('a new page begins at its top, and back leads to the place where the old one was left', async ({ page }) => {
  await page.setViewportSize({ width: 1366, height: 400 })
  await pageArea(page).evaluate(area => { area.scrollTop = 50 })
  await expect.poll(() => scrolled(page)).toBe(50)
  await page.locator('a[href="#/calendar/"]').first().evaluate((link: HTMLElement) => link.click())
  await expect.poll(() => scrolled(page)).toBe(0)
  await page.goBack()
  await expect.poll(() => scrolled(page)).toBe(50)
})

test('a page whose code is missing reloads the window once, then says that something is wrong', async ({ page }) => {
  let loads = 0
  page.on('load', () => loads++)
  await page.route(/\/Home-[^/]*\.js/, route => route.abort())
  await page.reload()
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
  expect(loads).toBe(2)

  await page.unrouteAll()
  await page.getByRole('button', { name: '刷新页面' }).click()
  await expect(page.locator('.pageMain')).toBeAttached()
})
