/*
 * Checks the lists of decentralised exchanges, futures and options. Exact figures are tested with
 * answers made up by `answer`, which wraps data in the envelope with code 200; failures are
 * ordered through `misbehave` and hit just the endpoint that is named. Both are in place before
 * the request they are meant for, while patterns stand in for figures that the test doesn't set.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const rows = (page: Page) => page.locator('.PageLeftSide tbody tr')
const answer = (data: unknown) => ({ json: { code: 200, data } })

test('the DEX list tells the cost of a transfer, changes one period at a time, and keeps its rows when a refresh fails', async ({ page, misbehave }) => {
  // The clock has to be replaced before the page sets its timers, or `fastForward` below couldn't
  // reach the one that refreshes the list.
  await page.clock.install()
  await page.route(/dex\/statistics/, route => route.fulfill(answer({ data: [0, 1.5, 2e8, -2, 30, 2000, 0, 151234] })))
  await open(page, '/exchange/dex/')
  // "$20000%" is the price $2000 followed by its change of 0%. A plain transfer takes 21,000 gas:
  // 21,000 × 30 Gwei is 0.00063 ETH, which at $2000 costs $1.26.
  await expect(page.locator('.ether-bar')).toContainText('ETH价格:$20000%ETH Gas Price:30Gwei ($1.26000)链上待打包笔数 (Txn):151234')
  await expect(page.locator('.history-chart .figures')).toContainText(['--24H涨幅+1.50%', '$2亿24H涨幅-2.00%'])
  await expect(rows(page).first()).toContainText('储备池')

  const trends: string[] = []
  // Listens only from here on, so what the charts asked for while loading isn't counted. `match`
  // gives null for other addresses, hence the empty list.
  page.on('request', request => trends.push(...request.url().match(/\w+\/trend\?timetype=\w+/) ?? []))
  const all = page.getByRole('tab', { name: '所有' }).last()
  await all.click()
  await all.click()
  await expect.poll(() => trends).toEqual(['flowcell/trend?timetype=all', 'flowcell/trend?timetype=all'])

  const count = await rows(page).count()
  await misbehave({ match: 'v1/dex/exchange/list', mode: 'code', value: 500 })
  const refreshed = page.waitForResponse(/dex\/exchange\/list/)
  // Five minutes pass at once, which makes the refresh due. The response is awaited from before
  // this line.
  await page.clock.fastForward(300_000)
  expect((await refreshed).request().headers().lan).toBe('en-US')
  await expect(rows(page)).toHaveCount(count)
  await expect(page.locator('.PageLeftSide .table-frame')).toHaveAttribute('aria-busy', 'false')
})

test('each box of the futures list fails on its own, and a row leads to its exchange', async ({ page, misbehave }) => {
  await misbehave({ match: 'v3/futures/stat/liquidation', mode: 'code', value: 500 })
  await open(page, '/exchange/futures/')
  await expect(page.locator('.long-short').first()).toHaveText(/多 [\d.]+%全网[\d.]+% 空/)
  await expect(page.getByRole('region', { name: 'BTC期货持仓量' })).toContainText(/总持仓量¥[\d.]+亿\s*24H涨幅\s*-?\d+\.\d{4}%/)
  await expect(page.getByRole('region', { name: '24H爆仓统计' })).toContainText(/总爆仓额--.*加载失败/)
  await rows(page).filter({ hasText: '欧易' }).getByText('交割').click()
  await expect(page).toHaveURL(/#\/exchange\/okex\/$/)
})

test('the options list explains its kinds, and shows no open interest below 0', async ({ page }) => {
  // An open interest of -1 has to appear as "--". Of the two kinds, only the first is expected to
  // be marked as one with an explanation.
  const row = { platform: 'okex', platform_name: 'OKEx', rank: 9, volume: 1e6, openinterest: -1, optionstype: ['美式', '亚式'] }
  await page.route(/options\/list/, route => route.fulfill(answer({ list: [row] })))
  await open(page, '/exchange/options/')
  await expect(rows(page).locator('td').nth(4)).toHaveText('--')
  await expect(rows(page).locator('.kind')).toHaveText(['美式'])
  await rows(page).getByText('美式').hover()
  await expect(page.getByRole('tooltip')).toContainText('任何一天')
})
