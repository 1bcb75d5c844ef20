/*
 * Checks the stablecoin page: what its two main tabs remember, how its tables are paged and
 * filtered, and how a period reloads the charts. No test opens the page itself; the address is
 * handed to the fixtures once for all of them. Sections are found by their headings, and the tests
 * compare a section before and after a choice, so the order of the steps matters.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

test.use({ startsAt: '/data/stable.html' })

/**
 * An outer box that contains another one has the same heading inside it and matches too. The inner
 * box comes later in the document, so last picks it.
 */
const box = (page: Page, name: string) => page.locator('.data-box', { has: page.getByRole('heading', { name, exact: true }) }).last()
const tab = (within: Pick<Page, 'getByRole'>, name: string) => within.getByRole('tab', { name, exact: true })

test('the overview keeps its choices, also through a failure, while the USDT tab begins anew', async ({ page, misbehave }) => {
  // Leaves the default period, so that its return to 24H further down can be noticed.
  await tab(box(page, 'USDT相关指数走势'), '30天').click()
  await tab(page, '稳定币概况').click()
  await expect(box(page, '稳定币流通量占比').locator('.middle')).toContainText('USDT')

  const records = box(page, '链上发行记录')
  await records.scrollIntoViewIfNeeded()
  await expect(records.locator('tbody tr')).toHaveCount(30)
  // Only one request fails, so the next coin loads normally while the choice made during the
  // failure is replaced.
  await misbehave({ match: 'v1/coin/chain/adddes', mode: 'code', value: 500, times: 1 })
  await tab(records, 'USDC').click()
  await expect(records.getByText('加载失败，稍后将自动重试')).toBeVisible()
  await tab(records, 'DAI').click()
  await expect(records.locator('tbody tr').first()).toContainText('DAI_ERC20')

  await tab(page, 'USDT专项数据').click()
  await expect(tab(box(page, 'USDT相关指数走势'), '24H')).toHaveAttribute('aria-selected', 'true')
  await tab(page, '稳定币概况').click()
  // The overview was left and entered again, yet DAI is still chosen, unlike the period on the
  // USDT tab.
  await expect(tab(records, 'DAI')).toHaveAttribute('aria-selected', 'true')
})

test('another chain opens on its first page, and transfers follow direction and exchange', async ({ page }) => {
  const issues = box(page, 'USDT链上发行记录')
  await issues.scrollIntoViewIfNeeded()
  await expect(issues.locator('tbody tr')).toHaveCount(20)
  // Going to page 3 first gives the page=1 of the next request its meaning: the page number must
  // be reset with the chain.
  await issues.getByRole('button', { name: '3', exact: true }).click()
  const asked = page.waitForRequest(/coin_chain_issues\?code=omni/)
  await tab(issues, 'Omni').click()
  expect(new URL((await asked).url()).searchParams.get('page')).toBe('1')
  await expect(issues.getByRole('cell', { name: 'USDT_Omni' })).toHaveCount(20)

  const transfers = box(page, '交易所USDT转账数据')
  await tab(transfers, '转入').click()
  await tab(transfers, '币安网').click()
  await expect(transfers.getByRole('row', { name: /转入 币安$/ })).toHaveCount(15)
})

test('the monitor\'s sums follow the exchange, and its period, picked anew or again, reloads both charts', async ({ page }) => {
  const monitor = box(page, '交易所USDT链上监控')
  const inflow = monitor.locator('.sums b').nth(1)
  // The sum must hold a digit before it is read, or a placeholder would be remembered as the
  // figure for all exchanges.
  await expect(inflow).toHaveText(/\d/)
  const ofAll = await inflow.innerText()
  await tab(monitor, '币安网').click()
  // The digit is awaited here too, because an empty sum would also differ from the earlier one.
  await expect(inflow).toHaveText(/\d/)
  await expect(inflow).not.toHaveText(ofAll)

  async function pickWeek() {
    // Both replies are awaited from before the click, so neither can slip by. If one chart didn't
    // reload, the call would time out.
    const replies = [/monitor\/trend\/usdt\/7day\?excode=binance/, /piechart\/usdt\/7\?/].map(address => page.waitForResponse(address))
    await monitor.getByLabel('时间范围').click()
    await monitor.getByRole('option', { name: '7天' }).click()
    await Promise.all(replies)
  }
  await pickWeek()
  // The same period is chosen a second time, and both replies must come again although nothing has
  // changed.
  await pickWeek()
  await expect(monitor.getByRole('heading', { name: '7天交易所充提占比' })).toBeVisible()
})
