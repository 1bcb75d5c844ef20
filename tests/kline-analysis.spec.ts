/*
 * Checks the analysis of a contract in its two places, the page under `/analyse` and the panel
 * beside the chart. The tests pick a time, wait for the request that it causes and then read the
 * tables. Where the service has to fail, `misbehave` is called between two such choices, so that
 * figures of the earlier time would be seen if they stayed.
 */
import type { Locator } from '@playwright/test'
import { expect, open, test } from './fixtures'

const CONTRACT = 'huobipro_btc_cq_usd'

/** The counts under a table are those of the signals in it. */
async function expectCounted(section: Locator) {
  const signals = await section.locator('td .signal').allTextContents()
  // Without this, a table that has no signals would pass with three zeros.
  expect(signals.length).toBeGreaterThan(5)
  // The order of the sides counts: with 7 buys, 3 neutrals and 2 sells the list must read 买入：7,
  // 中立：3, 卖出：2.
  await expect(section.getByRole('listitem')).toHaveText(['买入', '中立', '卖出'].map(side => `${side}：${signals.filter(text => text === side).length}`))
}

test('the page shows the analysis of the chosen time, and nothing of it under another that fails', async ({ page, misbehave }) => {
  await open(page, `/analyse/${CONTRACT}`)
  const longest = page.getByRole('row', { name: 'MA200' })
  const byMinute = await longest.innerText()
  // The wait begins before the click, or a quick request could be missed. The page asks with
  // tiny=0, the panel further down with tiny=1.
  const asked = page.waitForRequest(/klineindex.*timetype=4h.*tiny=0/)
  await page.getByRole('tab', { name: '4小时' }).click()
  await asked
  await expect(longest).not.toHaveText(byMinute, { useInnerText: true })
  for (const section of await page.locator('.study-tables > section:not(.pivots)').all()) await expectCounted(section)
  await expect(page.getByRole('link', { name: 'BTC/当季USD' })).toHaveAttribute('href', `#/kline/${CONTRACT}`)

  await misbehave({ mode: 'dead' })
  await page.getByRole('tab', { name: '1周' }).click()
  // Three failure notes, and no badge in the summary, show that the figures of 4小时 don't stay
  // under the tab 1周.
  await expect(page.locator('.study-tables').getByText('加载失败')).toHaveCount(3)
  await expect(page.locator('.summary-bar .badge')).toBeHidden()
})

test('a spot pair has no page, and an unknown contract leads back', async ({ page }) => {
  await open(page, '/analyse/binance_btc_usdt')
  await expect(page.locator('.errorPage')).toContainText('你访问的页面不存在')
  await open(page, '/analyse/nobody_btc_cq_usd')
  await page.locator('.errorPage', { hasText: '不存在，返回' }).getByRole('button').click()
  await expect(page).toHaveURL(/binance_btc_usdt/)
})

test('the panel keeps its time for the next pair, and links only contracts to their page', async ({ page }) => {
  await open(page, `/kline/${CONTRACT}`)
  await page.getByRole('button', { name: '行情分析' }).click()
  const panel = page.locator('.analysis-panel')
  await expect(panel.locator('.force-gauge')).toContainText(/\d%(多方|空方|弱势)/)
  await expect(panel.getByRole('row', { name: '大单' })).toContainText(/\d/)
  await expect(page.getByRole('link', { name: '详细数据' })).toHaveAttribute('href', `#/analyse/${CONTRACT}`)
  await panel.getByRole('tab', { name: '1天' }).click()

  // Set up before the pair changes: timetype=1d in the request for the new pair proves that the
  // panel kept its time.
  const asked = page.waitForRequest(/klineindex.*binance_eth_usdt.*timetype=1d.*tiny=1/)
  await open(page, '/kline/binance_eth_usdt')
  await asked
  await expect(panel.locator('.badge')).toBeVisible()
  await expect(page.getByRole('link', { name: '详细数据' })).toBeHidden()
})
