/*
 * Tests the tabbed history box of an exchange: volume, pools, risk reserve and asset disclosure,
 * with the full disclosure list behind it. Routes set in the browser supply exact figures or
 * failures, and recorded queries show what was asked and how often. Both are set up before the
 * action that causes the requests, since a later start would miss them. The lead figure above the
 * tabs is the main thing compared.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const box = (page: Page) => page.locator('.history-tabs')
const tab = (page: Page, name: string) => box(page).getByRole('tab', { name })
const lead = (page: Page) => box(page).locator('.lead-figure b')
/**
 * Fulfils in the browser any request whose path contains the given part. The header is needed
 * because the browser withholds a cross-origin answer that lacks it. A later route for the same
 * path takes precedence over an earlier one.
 */
const answer = (page: Page, path: string, data: unknown) =>
  page.route(url => url.pathname.includes(path), route => route.fulfill({ json: { code: 200, data }, headers: { 'access-control-allow-origin': '*' } }))

test('the volume of the day is that of the latest row, and an exchange without any loses the title', async ({ page }) => {
  // The days come as 2, 3, 1, so neither the first nor the last row is the latest. Day 3 carries
  // 3e8, which is $3亿.
  await answer(page, 'futuresmarket/exchangehischarts', [2, 3, 1].map(day => ({ timestamp: 1.7e9 + day * 86400, volume: day * 1e8 })))
  await open(page, '/exchange/binance/')
  await expect(lead(page)).toHaveText('$3亿')

  await answer(page, 'futuresmarket/exchangehischarts', null)
  await tab(page, '所有').click()
  await expect(lead(page)).toHaveText('--')
  await expect(tab(page, '成交额')).toBeHidden()
  // Going back to 30天 restores the tab, although new requests are still answered with null.
  await tab(page, '30天').click()
  await expect(tab(page, '成交额')).toBeVisible()
})

test('only an exchange that keeps pools shows them', async ({ page }) => {
  const pools = queriesTo(page, 'flowcell')
  await answer(page, 'flowcell', { kline: [[1.7e9, 1e8], [1.8e9, 2e8]] })
  await open(page, '/exchange/binance/')
  await expect(tab(page, '风险准备金')).toBeVisible()
  await expect(tab(page, '流动池')).toBeHidden()

  // These labels turn the exchange into one with pools. The tab row must then hold volume and pool
  // alone, even though assetshow is true.
  await answer(page, 'exchangeinfo', { platform: 'okex', labels_id: 'dex,settlement_mode_reserve_pool', assetshow: true })
  await open(page, '/exchange/okex/')
  await tab(page, '流动池').click()
  await expect(lead(page)).toHaveText('$2亿')
  await expect(box(page).locator('.tabs button')).toHaveText(['成交额', '流动池'])
  await tab(page, '30天').click()
  // The request may start a little after the press, so the last recorded query is polled.
  await expect.poll(() => pools.at(-1)).toMatchObject({ code: 'okex', timetype: '30day' })
})

test('the risk reserve is chosen by coin and contract, and keeps its tab where there is none', async ({ page }) => {
  const reserves = queriesTo(page, 'riskreverse')
  await open(page, '/exchange/binance/')
  await tab(page, '风险准备金').click()
  // Kept as the figure for all coins, to be compared after the choice has been undone.
  const whole = await lead(page).innerText()
  await page.getByLabel('准备金币种').selectOption('EOS')
  await page.getByLabel('合约类型').selectOption('USD')
  // Unlike the volume, a reserve without data keeps its tab; otherwise the visitor would lose the
  // menus needed to choose again.
  await expect(box(page).getByText('暂无数据')).toBeVisible()
  await expect(tab(page, '风险准备金')).toBeVisible()
  expect(reserves.at(-1)).toMatchObject({ symbol: 'EOS', market: 'USD' })

  await page.getByLabel('准备金币种').selectOption('all')
  await expect(lead(page)).toHaveText(whole)
  await expect(page.getByLabel('合约类型')).toBeHidden()
})

test('the disclosure asks for its summary once, keeps its shares after a failure, and leads to the whole list', async ({ page }) => {
  const summaries = queriesTo(page, 'asset_info')
  const wallets = queriesTo(page, 'assetlist_wallet')
  await open(page, '/exchange/binance/')
  await tab(page, '资产披露').click()
  await expect(page.locator('.disclosure-tab .share-ring').first()).toContainText('其他')
  await tab(page, '成交额').click()
  await tab(page, '资产披露').click()
  // Opening the tab twice asks for the wallets twice. Waiting for that second request gives a
  // repeated summary request time to show up before the count below.
  await expect.poll(() => wallets.length).toBe(2)
  expect(summaries).toHaveLength(1)

  // With the summary failing, the new period has no figure, but the shares drawn earlier must
  // remain.
  await page.route(/asset_info/, route => route.abort())
  await tab(page, '1年').click()
  await expect(lead(page)).toHaveText('--')
  await expect(page.locator('.disclosure-tab .share-ring').first()).toContainText('其他')

  await tab(page, '钱包列表').click()
  await page.getByRole('link', { name: '查看完整列表' }).click()
  await expect(page.getByRole('heading', { name: '资产披露-钱包列表' })).toBeVisible()
  await expect(page.locator('.wallet-address')).toHaveCount(100)
  const first = await page.locator('.wallet-address').first().innerText()
  await page.getByLabel('下一页').click()
  await expect(page.locator('.wallet-address').first()).not.toHaveText(first)
  // Turning the page must also bring the top of the list back into view.
  await expect(page.locator('.wallet-address').first()).toBeInViewport()
})

test('changes of a holding are whole coins, and what is unknown is not 0', async ({ page }) => {
  // The second coin leaves out several fields, while its percent is a true 0, so that missing and
  // zero can be told apart.
  await answer(page, 'assetlist_coin', { total_pages: 1, list: [
    { code: 'bitcoin', symbol: 'BTC', volume: 5, amount: 2e8, percent: 0.1234, delta_1d: 12.4, delta_7d: -12.6, delta_30d: 0 },
    { code: 'eos', symbol: 'EOS', percent: 0, delta_1d: 0.4 },
  ] })
  await open(page, '/exchange/binance/assets_disclosure')
  // The cells of both rows are read as one list, eight to a row. Changes are rounded to whole
  // coins: 12.4 gives +12 and -12.6 gives -13. A plain 0 has no sign, but 0.4 rounds to +0, and
  // absent values give --.
  await expect(page.locator('.asset-table tbody td')).toHaveText([
    '1', 'BTC', '5', '2亿', '12.34%', '+12', '-13', '0',
    '2', 'EOS', '--', '--', '0%', '+0', '--', '--',
  ])
})
