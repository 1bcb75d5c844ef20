/*
 * These tests cover the page of the Grayscale funds: the table of holdings, the cost charts and
 * the parts that unfold. `box` finds a section by its exact heading, and further searches stay
 * inside it, because buttons such as '查看更多' occur in more than one section. The chart test changes
 * coin and period, checks the request and then the tooltip.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const box = (page: Page, title: string) => page.locator('.data-box', { has: page.getByRole('heading', { name: title, exact: true }) })

test('the holdings bear the time of their data, open as charts and lead to their coins', async ({ page, misbehave }) => {
  // The service counts in seconds, while `Date.parse` gives milliseconds. The offset fixes the
  // moment whatever zone the test itself runs in.
  await misbehave({ match: 'v2/grayscale/info', mode: 'body', value: { code: 200, data: { tickertime: Date.parse('2021-03-05T16:30+08:00') / 1000 } } })
  await open(page, '/data/gray.html')
  const holdings = box(page, '灰度基金总持仓量')
  await expect(holdings.locator('tbody tr')).toHaveCount(15)
  await expect(holdings).toContainText('更新时间: 2021-03-05 16:30')
  // The text only has to be in the document; it need not be visible.
  await expect(page.getByText('截止2021-03-05收盘')).toBeAttached()

  await page.getByRole('button', { name: '数据图表' }).click()
  const dialog = page.getByRole('dialog')
  await expect(dialog).toContainText('(截止2021年3月5日收盘)')
  await expect(dialog.locator('canvas')).toHaveCount(2)
  await dialog.getByLabel('关闭').click()

  await holdings.locator('.warning').hover()
  await expect(page.getByRole('tooltip').getByRole('link', { name: '详情' })).toBeVisible()
  await holdings.getByRole('link', { name: 'ETH Ethereum Trust' }).click()
  await expect(page).toHaveURL(/#\/currencies\/ethereum/)
})

test('the charts follow coin and period, and a coin that fails never shows the rows of another', async ({ page, misbehave }) => {
  await open(page, '/data/gray.html')
  const costs = box(page, '灰度基金持仓价值与预估持仓成本')
  await costs.scrollIntoViewIfNeeded()
  await expect(costs.locator('canvas')).toHaveCount(2)
  // The pattern names both choices, so the request sent after the coin alone, with another period,
  // doesn't satisfy it.
  const asked = page.waitForRequest(/Index_trend.*symbol=ETH&type=4&length=200/)
  await costs.getByLabel('币种').selectOption('ETH')
  // Exact, because the chart's label '各周期' contains the same word.
  await costs.getByLabel('周期', { exact: true }).selectOption('季')
  await asked
  // The chart may still be redrawing at the first hover, so hover and check are repeated together.
  // The short inner limit ends a vain attempt quickly. Quarters begin in months 01, 04, 07 and 10.
  await expect(async () => {
    await costs.getByRole('img', { name: '各周期' }).hover()
    await expect(costs).toContainText(/-(01|04|07|10)-01ETH持仓价值/, { timeout: 500 })
  }).toPass()

  await misbehave({ match: 'v2/grayscale/Index_trend', mode: 'code' })
  await costs.getByLabel('币种').selectOption('LTC')
  // Both charts must show the failure; ETH rows left standing would pass for those of LTC.
  await expect(costs.getByText('加载失败，稍后将自动重试')).toHaveCount(2)
})

test('long tabs, reports and answers unfold', async ({ page }) => {
  await open(page, '/data/gray.html')
  const sheet = box(page, '灰度基金详细介绍')
  const more = sheet.getByRole('button', { name: '查看更多' })
  await sheet.getByRole('tab', { name: '产品信息' }).click()
  await more.click()
  await expect(more).toBeHidden()
  await sheet.getByRole('tab', { name: '产品信息' }).click()
  // Pressing the tab that is already open folds its text again, so the button can be used once
  // more.
  await expect(sheet.locator('dl')).toHaveCSS('height', '767px')
  await more.click()
  await sheet.getByRole('tab', { name: '关于DCG集团' }).click()
  // The other tab takes its own height and doesn't keep that of the unfolded one.
  await expect(sheet.locator('dl')).toHaveCSS('height', '738px')

  const reports = box(page, '灰度基金报告')
  await expect(reports.getByRole('link')).toHaveCount(4)
  await reports.getByRole('button', { name: '查看更多' }).click()
  await expect(reports.getByRole('link')).toHaveCount(15)

  for (const place of [0, 13, 0]) await page.locator('.question-list summary').nth(place).click()
  // Each question opens and closes on its own: the first is opened and closed again, so only the
  // one at index 13, number 14, remains open.
  await expect(page.locator('.question-list [open] h3')).toHaveText([/^14\. /])
})
