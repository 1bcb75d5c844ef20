/*
 * Covers the over-the-counter page with its calculator and the pages about NFT platforms. Prices
 * and merchants are supplied by the test, so the expected texts can be worked out exactly, while
 * the NFT tests mostly compare the recorded queries with the steps taken. Those recorders start
 * before the page opens, because the first request belongs to the expected sequence. Failures are
 * switched on midway to see what of the earlier data stays and what must go.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const rows = (page: Page) => page.locator('.PageLeftSide tr[data-key]')
const menu = (page: Page, name: string) => page.getByRole('combobox', { name })

test('OTC prices are yuan on the cards and in the calculator', async ({ page, misbehave }) => {
  // The premium may be left out, which has to read differently from a premium of 0.
  const coin = (native_name: string, price: number, premium_rate?: number, isdisplay = true) =>
    ({ code: native_name, native_name, platform_name: '火币', price, premium_rate, isdisplay })
  // The tail on the BTC price must be dropped before formatting, since eight decimals of the raw
  // value would read 350000.00000040. EOS is not displayed, so it gets no card, yet the calculator
  // still offers it.
  const coins = [coin('USDT', 6, 0), coin('BTC', 350000.0000004, 1.5), coin('ETH', 20000), coin('EOS', 4, 1, false)]
  const exchanges = [{ platform: 'okex', platform_name: 'OKEx', otc_count: 0, market_buyer_count: 0, market_seller_count: 12, payment_methods: null }]
  await misbehave({ mode: 'body', match: 'v2/otc/detail', value: { code: '200', data: { coins, exchanges } } })
  await open(page, '/exchange/otc/')
  // Three patterns demand exactly three cards. A premium of 0 reads 0%, 1.5 reads +1.50% and a
  // missing one reads --.
  await expect(page.locator('.otc-card')).toHaveText([/溢价 0%\s*¥7\.24/, /\+1\.50%¥350000/, /溢价 --\s*¥20000/])
  // From the sixth column on, a count of 0 and absent payment methods are both shown as --, while
  // the 12 sellers remain.
  await expect(rows(page).locator('td:nth-child(n+6)')).toHaveText(['--', '--/12', '--'])

  const [amount, worth] = [page.getByPlaceholder('请输入数量'), page.getByPlaceholder('请输入价格')]
  await expect(worth).toHaveValue('350000.00000000')
  // 700000 divided by 350000 gives an amount of 2. The coin changed next keeps that amount, so EOS
  // at 4 is worth 8.
  await worth.fill('700000')
  await expect(amount).toHaveValue('2.00000000')
  await menu(page, '币种').selectOption('EOS')
  await expect(worth).toHaveValue('8.00000000')

  await rows(page).locator('td').last().click()
  await expect(page).toHaveURL(/#\/exchange\/okex\/$/)
})

test('a filter of the NFT platforms asks once, for its first page', async ({ page }) => {
  const asked = queriesTo(page, '/nft/plat')
  await open(page, '/exchange/nft')
  await page.getByRole('button', { name: '3', exact: true }).click()
  // The third page begins at 21, so a page holds ten platforms and the list ends at 23.
  await expect(rows(page).locator('td:first-child')).toHaveText(['21', '22', '23'])
  await menu(page, '公链').selectOption('ethereum')
  await expect(rows(page).locator('td').first()).toHaveText('1')
  await menu(page, '公链').selectOption({ label: '全部' })
  await page.getByRole('tab', { name: '游戏' }).click()
  await expect(rows(page).filter({ hasNotText: '游戏' })).toHaveCount(0)
  await expect(page.locator('.category-totals')).not.toContainText(/100\.00%|--/)
  // Each query is reduced to page, category and chain. A filter that kept the old page would show
  // up as 3,-1,ethereum, and one that asked twice would lengthen the list.
  expect(asked.map(({ page, categoryid, publicchain }) => [page, categoryid, publicchain].join())).toEqual(['1,-1,', '3,-1,', '1,-1,ethereum', '1,-1,', '1,3,'])
})

test('the history window follows the last period, keeps it, and shows nothing of the platform before', async ({ page, misbehave }) => {
  const asked = queriesTo(page, /nft\/index$/)
  await open(page, '/exchange/nft')
  const dialog = page.getByRole('dialog')
  await page.getByRole('button', { name: '历史数据' }).first().click()
  // The second period is chosen without waiting for the first, so the answers may overlap.
  await dialog.getByRole('tab', { name: '90天' }).click()
  await dialog.getByRole('tab', { name: '1年' }).click()
  await expect(dialog.locator('.watermark')).toBeVisible()
  await page.keyboard.press('Escape')

  // From here on the history fails, so a chart still visible in the second window could only be
  // left over from the first platform.
  await misbehave({ mode: 'code', match: 'v1/nft/index' })
  await page.getByRole('button', { name: '历史数据' }).nth(1).click()
  await expect(dialog).toContainText('加载失败')
  // The second window starts with 1Y and not with 30D, which shows that the chosen period was
  // kept.
  expect(asked.map(({ bar }) => bar)).toEqual(['30D', '90D', '1Y', '1Y'])
  expect(asked.at(-1)).toMatchObject({ type: '0', platform: await rows(page).nth(1).getAttribute('data-key') })
  expect(page.context().pages()).toHaveLength(1)
})

test('the rules of the platforms keep their headings when these fail on a later page', async ({ page, misbehave }) => {
  await open(page, '/exchange/nft')
  await page.getByRole('link', { name: 'NFT平台规则介绍' }).click()
  const lines = page.locator('.nftIntroTable tbody tr')
  // The eighth platform has no rules, so each of its cells after the name must read --.
  await expect(lines.nth(7).locator('td:not(:first-child)')).toHaveText(Array(7).fill('--'))
  // Set after the first page has come, so the eight headings must outlast the failure while the
  // three rows of the last page still appear.
  await misbehave({ mode: 'code', match: 'v1/nft/plat/info/fileds' })
  await page.getByRole('button', { name: '3', exact: true }).click()
  await expect(lines).toHaveCount(3)
  await expect(page.locator('.nftIntroTable th')).toHaveCount(8)
  await page.getByRole('link', { name: 'NFT交易', exact: true }).click()
  await expect(page).toHaveURL(/#\/exchange\/nft$/)
})
