/*
 * Tests the market lists, both on their own page and in short form on the coin page: filters,
 * paging, currencies, following a pair and where a click on a row leads. The locators look within
 * the lists and count visible rows and headings only, so hidden ones don’t disturb the figures.
 * Because rows are replaced some time after a click, their contents are checked with assertions
 * that retry or by polling. The tests about following need logIn before the page is opened.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const lists = (page: Page) => page.locator('.market-lists')
const rows = (page: Page) => lists(page).locator('tbody tr:visible')
const titles = (page: Page) => lists(page).locator('thead:visible')
const tab = (page: Page, name: string) => lists(page).getByRole('tab', { name, exact: true })
const unitMenu = (page: Page) => lists(page).getByRole('combobox', { name: '货币' })
/**
 * Cuts the quote out of each name, BTC/USDT giving USDT, and the set drops repeats, so a filtered
 * list comes down to a single entry.
 */
const quotesShown = async (page: Page) => [...new Set((await rows(page).locator('small').allTextContents()).map(name => name.split('/')[1]))]

test('the quote filter, the rows and the pager agree', async ({ page }) => {
  await open(page, '/coinmarket/bitcoin')
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('BTC-比特币 行情')
  await expect(rows(page)).toHaveCount(100)
  await lists(page).getByRole('link', { name: '2', exact: true }).click()
  await expect(rows(page).nth(1).locator('td').first()).toHaveText('101')

  await tab(page, 'USD').click()
  // The filter was chosen on page two and leads back to page one, with the quote in lower case;
  // area=USDT in capitals is understood too, as the next step shows.
  await expect(page).toHaveURL(/list_1\.html\?area=usd$/)
  await expect.poll(() => quotesShown(page)).toEqual(['USD'])

  await open(page, '/coinmarket/bitcoin/?area=USDT')
  await expect(tab(page, 'USDT')).toHaveAttribute('aria-selected', 'true')
  const more = lists(page).getByRole('combobox', { name: '更多' })
  // selectOption returns the values it chose, so the test needn’t know which quote comes first in
  // the menu.
  const [rare = ''] = await more.selectOption({ index: 0 })
  await expect.poll(() => quotesShown(page)).toEqual([rare.toUpperCase()])

  await tab(page, '期货').click()
  await expect(titles(page)).toContainText('持仓额')
  await tab(page, '市场行情').click()
  await expect(tab(page, '全部')).toHaveAttribute('aria-selected', 'true')
  await expect(rows(page)).toHaveCount(100)
})

test('options keep a currency of their own', async ({ page }) => {
  await open(page, '/coinmarket/bitcoin')
  await unitMenu(page).selectOption('local')
  await expect(titles(page)).toContainText('平台价格')
  await tab(page, '期权').click()
  await expect(titles(page)).toContainText('成交额($)')
  // Options have no local currency and show the dollar instead. The euro chosen next stays with
  // them: the futures still show 平台价格.
  await expect(unitMenu(page).locator('option[value=local]')).toHaveCount(0)
  await unitMenu(page).selectOption('eur')
  await tab(page, '期货').click()
  await expect(titles(page)).toContainText('平台价格')
  await tab(page, '期权').click()
  await expect(titles(page)).toContainText('成交额(€)')
})

for (const [path, field] of [['/coinmarket/bitcoin', 'coinpair'], ['/coinmarket/bitcoin/list_2.html?feature=3', 'code']] as const) {
  test(`a pair on ${path} is followed by its ${field}`, async ({ page, logIn }) => {
    await logIn()
    await open(page, path)
    const star = rows(page).nth(4).getByRole('button', { name: '关注' })
    await star.click()
    await page.getByRole('dialog').getByRole('checkbox').check()
    await expect(star).toHaveAttribute('aria-pressed', 'false')
    // Other requests may pass by meanwhile, hence the look for groupid; postData is null where
    // there is no body.
    const sent = page.waitForRequest(request => Boolean(request.postData()?.includes('groupid')))
    await page.getByRole('button', { name: '确定' }).click()
    expect((await sent).postDataJSON().items[0]).toHaveProperty(field)
    await expect(star).toHaveAttribute('aria-pressed', 'true')
    await page.reload()
    // A reload throws away what the page held in memory, so the star has to be lit from what was
    // stored.
    await expect(star).toHaveAttribute('aria-pressed', 'true')
  })
}

test('who logs in again after a login that ran out finds the groups ticked, and follows the pair', async ({ page, logIn, misbehave }) => {
  const { email, password } = await logIn()
  // The first request to this path is answered with 401, as if the login had run out, and the one
  // after the new login goes through.
  await misbehave({ match: 'v3/coin/focus_multiple', mode: 'code', value: 401, times: 1 })
  await open(page, '/coinmarket/bitcoin')
  const star = rows(page).nth(4).getByRole('button', { name: '关注' })
  await star.click()
  await page.getByRole('checkbox', { name: '默认分组' }).check()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('登录超时')).toBeVisible()
  await page.getByPlaceholder(/邮箱/).fill(email)
  await page.getByPlaceholder(/密码/).fill(password)
  await page.keyboard.press('Enter')
  await expect(page.getByPlaceholder(/密码/)).toHaveCount(0)
  await expect(page.getByRole('checkbox', { name: '默认分组' })).toBeChecked()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(star).toHaveAttribute('aria-pressed', 'true')
})

test('a promoted row reports its clicks; other rows open their exchange', async ({ page }) => {
  // Runs before the page’s own scripts, so a click on the promoted row opens no window and the
  // test stays where it is.
  await page.addInitScript(() => { window.open = () => null })
  await open(page, '/coinmarket/bitcoin')
  // A promoted row reports from its name as well as from a plain cell. The wait begins ahead of
  // each click.
  for (const target of [rows(page).first().locator('.table-name'), rows(page).first().locator('td').nth(3)]) {
    const report = page.waitForRequest(request => /"adid":9\d\d/.test(request.postData() ?? ''))
    await target.click()
    await report
  }
  await expect(page).toHaveURL(/coinmarket/)

  await tab(page, 'ETF').click()
  await expect(rows(page).first()).toContainText(/BTC\d[LS]\/USDT/)
  // Read before the click, because the list is gone once the exchange opens.
  const link = await rows(page).first().locator('.table-name').getAttribute('href')
  await rows(page).first().locator('td').nth(3).click()
  await expect.poll(() => new URL(page.url()).hash).toBe(link)
})

test('the list does without the record, but not without the coin', async ({ page, misbehave }) => {
  await open(page, '/coinmarket/no-such-coin')
  await expect(page.getByText('404').first()).toBeVisible()
  await misbehave({ match: 'coin/web-coininfo', mode: 'code' })
  // The address asks for feature 1, but with the record refused a full list of 100 rows still
  // comes up, without the tab for futures.
  await open(page, '/coinmarket/bitcoin?feature=1')
  await expect(rows(page)).toHaveCount(100)
  await expect(tab(page, '期货')).toHaveCount(0)
})

test('the coin page shows the first ten of each kind, and leads to the rest', async ({ page, misbehave }) => {
  await open(page, '/currencies/bitcoin/')
  await expect(rows(page)).toHaveCount(10)
  await misbehave({ match: 'v2/Coin/market_ticker', mode: 'code' })
  await tab(page, 'USD').click()
  await expect(lists(page).getByText('加载失败，稍后将自动重试')).toBeVisible()
  await expect(tab(page, 'USDT')).toBeVisible()
  await tab(page, '期权').click()
  await expect(rows(page)).toHaveCount(10)
  await lists(page).getByRole('link', { name: '查看完整列表' }).click()
  await expect(tab(page, '期权')).toHaveAttribute('aria-selected', 'true')
  await expect(rows(page)).toHaveCount(100)
})
