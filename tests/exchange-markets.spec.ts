/*
 * Exercises the market lists of an exchange, both as a section of its page and as a full page, and
 * then its news, members, investors and introduction. Lists already opened can stay in the
 * document while hidden, so the helpers look at visible rows. The tests follow what has to survive
 * a change of tab, a reload or a failure: the page reached, the chosen tab and the followed star.
 * Followed rows are tracked by their key and not by their position.
 */
import type { Page } from '@playwright/test'
import { remember } from '../scripts/staging'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const lists = (page: Page) => page.locator('.market-lists')
/**
 * Restricted to visible rows, because the rows of a hidden list would otherwise be counted too.
 */
const rows = (page: Page) => lists(page).locator('tbody tr:visible')
const firstPlace = (page: Page) => rows(page).first().locator('td').first()
/**
 * An exact name keeps a short tab name from matching a longer one that contains it.
 */
const tab = (page: Page, name: string) => lists(page).getByRole('tab', { name, exact: true })
const heading = (page: Page) => page.getByRole('heading', { level: 1 })

test('the section keeps its lists, and leads to the full list of its tab', async ({ page }) => {
  const asked = queriesTo(page, 'exchange/options/market')
  await open(page, '/exchange/okex/')
  // Options are opened twice, with the spot list in between; the single recorded request
  // afterwards proves that the first result was kept.
  for (const [name, title] of [['期权', '距离行权还剩'], ['现货', '平台价'], ['期权', '距离行权还剩']] as const) {
    await tab(page, name).click()
    await expect(lists(page).locator('thead:visible')).toContainText(title)
    await expect(rows(page)).toHaveCount(10)
  }
  expect(asked).toHaveLength(1)
  await lists(page).getByRole('link', { name: '查看完整列表' }).click()
  await expect(heading(page)).toHaveText('交易行情')
  await expect(tab(page, '期权')).toHaveAttribute('aria-selected', 'true')
})

test('each list has its own pages, and a quote begins at the first', async ({ page }) => {
  await open(page, '/exchange/binance/market.html')
  // Exact, so that buttons such as 12 or 20 do not match.
  const second = lists(page).getByRole('button', { name: '2', exact: true })
  await second.click()
  // With 100 rows to a page, the second page starts at place 101.
  await expect(firstPlace(page)).toHaveText('101')
  await tab(page, 'BTC').click()
  await expect(firstPlace(page)).toHaveText('1')
  // No row without /BTC may remain. An empty list would pass this too, but the line above has
  // already found a first row.
  await expect(rows(page).filter({ hasNotText: '/BTC' })).toHaveCount(0)

  await tab(page, 'ETF').click()
  await expect(rows(page).first()).toContainText(/\d[LS]\/USDT/)
  await second.click()
  await expect(firstPlace(page)).toHaveText('101')
  await tab(page, '期货').click()
  await expect(lists(page)).toContainText('BTC指数 ¥')
  // The futures list has no second page, and visiting it must not reset the ETF list, which is
  // still at place 101 on return.
  await expect(second).toHaveCount(0)
  await tab(page, 'ETF').click()
  await expect(firstPlace(page)).toHaveText('101')
})

test('under 平台价格, chosen with a coin, its own prices stand there once and its dollars bear their sign', async ({ page }) => {
  // The unit is put in place before the page opens, so the list is drawn with it from the start.
  await remember(page, { pairUnit: 'local' })
  await open(page, '/exchange/binance/market.html')
  await expect(rows(page)).toHaveCount(100)
  // The whole header row is compared, so a second 平台价 column or a missing dollar sign would fail.
  await expect(lists(page).locator('th')).toHaveText(['#', '交易对', '最新价($)', '平台价', '24H成交量', '24H成交额($)', '占比', '更新时间', ''])
})

test('an exchange without spot markets opens its futures, or what the address asks for', async ({ page }) => {
  // Type 0 asks for the spot list, which this exchange lacks, so futures open instead. The address
  // with type 3 is followed as it stands.
  await open(page, '/exchange/bitmex/market.html?marketType=0')
  await expect(tab(page, '期货')).toHaveAttribute('aria-selected', 'true')
  await expect(tab(page, '现货')).toHaveCount(0)
  await open(page, '/exchange/bitmex/market.html?marketType=3')
  await expect(tab(page, 'ETF')).toHaveAttribute('aria-selected', 'true')
})

test('a list that failed says so, and is asked again when it is chosen', async ({ page }) => {
  await page.route('**/coinpair_list*', route => route.abort())
  await open(page, '/exchange/binance/')
  await expect(lists(page)).toContainText('加载失败')
  // Lifting the route does not reload anything; pressing the tab is what asks again.
  await page.unrouteAll()
  await tab(page, '现货').click()
  await expect(rows(page)).toHaveCount(10)
})

// Registers one test for each kind, with the number going into marketType.
for (const [name, type] of [['spot pair', 0], ['fund', 3]] as const) {
  test(`a followed ${name} keeps its star`, async ({ page, logIn }) => {
    await logIn()
    await open(page, `/exchange/binance/market.html?marketType=${type}`)
    // a new account follows the largest pair already
    const key = await rows(page).filter({ hasNotText: 'BTC/USDT' }).nth(2).getAttribute('data-key')
    // Looked up by key, so the same row is found again after the reload even if the order has
    // changed.
    const row = lists(page).locator(`[data-key="${key}"]`)
    await row.getByRole('button', { name: '关注' }).click()
    await page.getByRole('dialog').getByRole('checkbox').check()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(row.getByRole('button', { pressed: true })).toHaveCount(1)
    await page.reload()
    await expect(row.getByRole('button', { pressed: true })).toHaveCount(1)
  })
}

test('news, members, investors and introduction stand under the name of their exchange', async ({ page }) => {
  await open(page, '/exchange/binance/news')
  await expect(heading(page)).toHaveText('币安相关资讯')
  const more = page.getByRole('button', { name: '查看更多' })
  // The last press adds the remaining 7 of 27, after which the button is gone.
  for (const count of [20, 27]) {
    await more.click()
    await expect(page.locator('.art_list')).toHaveCount(count)
  }
  await expect(more).toHaveCount(0)

  await open(page, '/exchange/binance/member/')
  await expect(page.locator('.member-card')).toHaveCount(8)
  await open(page, '/exchange/binance/investor/')
  await expect(page.locator('.investors li')).toHaveCount(7)
  await open(page, '/exchange/binance/details.html')
  await expect(heading(page)).toHaveText('Binance 简介')
  await expect(page.locator('.description')).toContainText('2017')
})

test('an introduction shows no way back without the exchange’s name, and a summary opens its article', async ({ page, misbehave }) => {
  // An empty list stands where the exchange's record belongs, so there is no name for the heading
  // or for the way back.
  await misbehave({ mode: 'body', match: 'exchange/web-exchangeinfo', value: { code: 200, data: [] } })
  await open(page, '/exchange/binance/details.html')
  await expect(heading(page)).toHaveText('简介')
  await expect(page.locator('.breadnav')).toBeHidden()
  await open(page, '/exchange/binance/news')
  await expect(page.locator('.art_list .preview a').first()).toHaveAttribute('href', /^#\/news\/\d+\.html$/)
})
