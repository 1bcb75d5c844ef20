/*
 * These tests cover the zones of the DeFi page: their tabs and categories, their refresh and the
 * history of locked value. They check the address and the requests as well as the panel, because a
 * zone takes its first state from the link and keeps its own afterwards. The history test works
 * both ways, from an event in the list to the chart and back.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const zone = (page: Page) => page.getByRole('tabpanel')

test('a link opens a zone at its category, and the tabs keep the page and their state', async ({ page }) => {
  await open(page, '/data/defi/?tab=1&exchangeType=3')
  // The main bar has a tab of the same name, so `and` narrows the match to the category within the
  // panel.
  await expect(tab(page, '借贷').and(zone(page).getByRole('tab'))).toHaveAttribute('aria-selected', 'true')
  await expect(zone(page).locator('tbody tr')).toContainText(['借贷', '借贷'])
  await expect(zone(page).locator('.categories')).toBeInViewport()

  await tab(page, 'OEC专区').click()
  // Choosing a tab keeps the path and drops the category from the address.
  await expect(page).toHaveURL(/#\/data\/defi\/\?tab=3$/)
  await tab(page, '衍生品').click()
  await expect(zone(page)).toContainText(/总锁仓--.*全部.*暂无数据/)

  // The zone starts at the link's category 3, lending, and not at the one just picked in the OEC
  // zone. The wait begins before the click, so that the request can't slip by.
  const asked = page.waitForRequest(/v3\/defi\/newlockup.*defiType=2&typeid=3/)
  await tab(page, 'Bsc专区').click()
  await asked
  await zone(page).getByRole('cell', { name: '借贷' }).first().click()
  await expect(page).toHaveURL(/#\/data\/defi\/bsc\/[\w-]+\/$/)
})

test('only the open tab refreshes, another catches up, and a failure keeps the totals', async ({ page, misbehave }) => {
  const asked = queriesTo(page, '/worth/history')
  await page.clock.install()
  await open(page, '/data/defi')
  // The history has to be there before the tab changes, so that its first request is already
  // counted.
  await expect(page.locator('.history-list')).toContainText('DAI上线')
  await tab(page, 'Heco专区').click()
  const totals = zone(page).locator('.figure-line')
  await expect(totals).toContainText(/总锁仓¥\d.*24H交易额¥\d/)

  await misbehave({ match: 'v3/defi/newlockup', mode: 'code' })
  await Promise.all([page.waitForResponse(/defiType=1/), page.clock.fastForward('05:01')])
  await expect(totals).toContainText(/总锁仓¥\d.*24H交易额¥\d/)
  // Five minutes have passed, but the history belongs to a closed tab and was not asked for again.
  // Returning to that tab brings the second request.
  expect(asked).toHaveLength(1)
  await tab(page, '以太坊专区').click()
  await expect.poll(() => asked.length).toBe(2)
})

test('an event and its pin lead to each other', async ({ page }) => {
  await open(page, '/data/defi')
  const chart = page.getByRole('img', { name: '锁仓价值' })
  const event = page.getByRole('button', { name: 'Uniswap发行UNI' })
  await page.locator('.lock-history').scrollIntoViewIfNeeded()
  await expect(chart).toHaveAttribute('aria-busy', 'false')
  await event.click()
  await expect(chart).toContainText(/2020-09-1.*锁仓价值.*事件: Uniswap发行UNI/)

  // the pin stands on the upright line 20 px left of the tooltip, at a height that the day's prices decide
  const [plot, tip] = [await chart.boundingBox(), await chart.locator('div', { hasText: '事件' }).last().boundingBox()]
  // `boundingBox` gives null for an element that isn't visible; the error also lets the compiler
  // treat both boxes as present below.
  if (!plot || !tip) throw new Error('The chart shows no tooltip')
  // Tries 33 heights, from 10 to 394 px below the chart's top edge, in steps of 12 px.
  for (let down = 10; down < 400; down += 12) await page.mouse.click(tip.x - 20, plot.y + down)
  await expect(page.locator('.history-list .active')).toContainText('Uniswap发行UNI')

  await page.getByRole('combobox', { name: '年份' }).selectOption('2019')
  await expect(page.locator('.history-list time')).toContainText(['2019', '2019'])
  // The event is from 2020, so the choice of 2019 must remove it.
  await expect(event).toHaveCount(0)
})
