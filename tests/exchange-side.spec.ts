/*
 * Drives the boxes at the side of an exchange page and its sub-pages for new listings, sales and
 * mining through a browser. The small functions at the top give locators, which look the elements
 * up again whenever they are used and so stay valid after a page turn. A test that needs a certain
 * answer or a failure sets a route before the request it concerns; what isn't routed goes on to
 * the servers of the fixtures. Waiting for a request starts before the click that sends it, as it
 * could otherwise be over too soon.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const box = (page: Page, title: string) => page.locator('.side-box').filter({ has: page.getByRole('heading', { name: title }) })
const titles = (page: Page) => page.locator('.PageRightSide h2')
const rows = (page: Page) => page.locator('.sub-page tr[data-key]')
const pager = (page: Page) => page.getByRole('navigation', { name: '分页' })

test('a large exchange has all ten boxes, and the rank is asked for by range', async ({ page }) => {
  // the boxes come one by one, in idle moments
  test.slow()
  await open(page, '/exchange/binance/')
  // This heading is the last in the list below. Waiting for it uses the long time of the test,
  // while the expectation after it has a timeout of its own, which boxes that come one by one
  // could exceed.
  await titles(page).getByText('重要提醒').waitFor()
  await expect(titles(page)).toHaveText(['交易所公告', '平台币', '相关资讯', '最新上架', 'IEO信息', '挖矿信息', '智能合约地址', '排名走势', '团队信息', '投资机构', '重要提醒'])
  await expect(box(page, '最新上架').locator('tr[data-key]')).toHaveCount(5)
  await expect(box(page, '平台币').getByRole('link')).toHaveAttribute('href', '#/currencies/binance-coin/')

  // the second chain has no explorer
  const contracts = box(page, '智能合约地址')
  await expect(contracts.getByText(/^0x/)).toHaveCount(2)
  await expect(contracts.locator('a[href]')).toHaveCount(1)
  await contracts.getByLabel('审计报告').hover()
  await expect(contracts.getByRole('tooltip').getByRole('link')).toHaveCount(2)

  async function askedBy(range: string) {
    // The pattern asks for `endtime`, so a request to the same address without a range doesn't
    // count as the answer to this click.
    const request = page.waitForRequest(/exchangehischarts.*endtime/)
    await box(page, '排名走势').getByRole('tab', { name: range }).click()
    return new URL((await request).url()).searchParams
  }
  const week = await askedBy('7天')
  // 86,400,000 is a day in milliseconds. With 0 digits `toBeCloseTo` accepts less than half a day
  // of difference, so a span between 5.5 and 6.5 days passes as the seven days of the tab, first
  // and last included.
  expect((Number(week.get('endtime')) - Number(week.get('begintime'))) / 86_400_000).toBeCloseTo(6, 0)
  expect((await askedBy('所有')).has('begintime')).toBe(false)
  await expect(box(page, '排名走势').locator('canvas')).toBeVisible()
})

test('boxes without an answer are left out, but for the rank', async ({ page }) => {
  // The exchange itself must still be answered, because the page is built around it; the other
  // requests to the API are cut off.
  await page.route('**/api/**', route => route.request().url().includes('web-exchangeinfo') ? route.continue() : route.abort())
  await open(page, '/exchange/bitmex/')
  await expect(titles(page)).toHaveText(['排名走势', '重要提醒'])
  await expect(box(page, '排名走势')).toContainText('加载失败')
})

test('a tiny price stays in its column of a box', async ({ page }) => {
  // JavaScript would write this number as 1.2345678e-8. The box has to show it as 0.0000000123,
  // with three digits after the zeros, and keep all its digits in the title.
  const added_list = [{ symbol_pair: '1000shib_usdt', coincode: 'a', price: 0.000000012345678, tickertype: 1 }]
  await page.route('**/exchange_coinpair_add_remove*', route => route.fulfill({ json: { code: 200, data: { added_list } } }))
  await open(page, '/exchange/bitmex/')
  await expect(box(page, '最新上架').getByTitle('0.000000012345678')).toHaveText('0.0000000123', { timeout: 30_000 })
})

test('new listings are paged without a request', async ({ page }) => {
  await open(page, '/exchange/binance/newcoin/')
  await expect(rows(page)).toHaveCount(100)
  await expect(rows(page).first()).toContainText(/[A-Z]\/[A-Z]/)
  const first = await rows(page).first().innerText()
  // Set only after the first page has come, so the second one can be made of nothing but the rows
  // that the page already holds.
  await page.route('**/api/**', route => route.abort())
  await pager(page).getByRole('button', { name: '2', exact: true }).click()
  // `first` was read as inner text, which separates cells differently from the plain text content.
  // Without `useInnerText` the two could differ for the same row, and the check would pass before
  // the page has turned.
  await expect(rows(page).first()).not.toHaveText(first, { useInnerText: true })
})

test('a sale has its prices in the chosen currency, and its quantities as they are', async ({ page }) => {
  // One row with a total of 11 makes the pager offer a second page, although the list itself is
  // short.
  const list = [{ code: 'a', symbol: 'A', last_usd: 10, issueprice: 10, hardcapamount: 10, totalsupply: 10, publicoffering: 10, progress: 3 }]
  await page.route('**/newcoinrank_ieo_list*', route => route.fulfill({ json: { code: 200, data: { list, total_count: 11 } } }))
  await open(page, '/exchange/binance/ieo/')
  await expect(page.locator('.sub-page th')).toContainText(['全球指数(¥)', '发售价格(¥)', /发行总量$/, '硬顶金额(¥)'])
  // 10 dollars become 60 to 79 yuan, so the test holds for rates from 6 up to 8. Quantities of 10
  // must still begin with 10 in the row below.
  const yuan = /^[67]\d/
  await expect(rows(page).locator('td')).toHaveText(['A', yuan, '--', yuan, /^10/, /^10/, '--', yuan, '--', '--'])
  const second = page.waitForRequest(/ieo_list.*[?&]page=2/)
  await pager(page).getByRole('button', { name: '下一页' }).click()
  await second
})

test('a page of mining that fails says so, and a short last one keeps the pager', async ({ page }) => {
  await open(page, '/exchange/binance/mining/')
  await expect(rows(page)).toHaveCount(100)
  const next = pager(page).getByRole('button', { name: '下一页' })
  const current = pager(page).locator('[aria-current]')
  // Fails a single request, the one for page 2. The second visit to that page, further down, gets
  // a real answer.
  await page.route('**/exchange/mining*', route => route.abort(), { times: 1 })
  await Promise.all([page.waitForEvent('requestfailed', request => request.url().includes('/mining')), next.click()])
  await expect(page.locator('.sub-page')).toContainText('加载失败')
  // The pager has moved on although the rows didn't come, so the way back to page 1 is still open.
  await expect(current).toHaveText('2')
  await pager(page).getByRole('button', { name: '上一页' }).click()
  await expect(rows(page)).toHaveCount(100)
  await next.click()
  await expect(current).toHaveText('2')
  await expect(rows(page)).not.toHaveCount(100)
})
