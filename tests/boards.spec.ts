/*
 * Walks the ranking boards, the hub that links to them, the sector pages and the listings in a
 * browser, and checks what their tables show. Answers of the service are replaced through routes
 * or the misbehave fixture, and a replacement has to stand before the step that asks for the data.
 * Where a request itself matters, the wait for it is created before the click that causes it, as a
 * request already sent would be missed. The tests share no state, only the locator of the rows,
 * which is looked up afresh at each use.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const rows = (page: Page) => page.locator('.PageLeftSide tbody tr')

test('a board follows its tab and the currency, and a tab whose list fails never shows that of another', async ({ page, misbehave }) => {
  await open(page, '/hot/position.html')
  await expect(rows(page)).toHaveCount(30)
  await expect(rows(page).first()).toContainText('+')

  // Just one answer fails, so the first click on the tab shows the error and the second click on
  // the same tab can load its list.
  await misbehave({ match: 'v3/discover/large_position', mode: 'code', value: 500, times: 1 })
  const fallen = page.getByRole('tab', { name: '大户减仓榜' })
  await fallen.click()
  await expect(page.getByText('加载失败，稍后将自动重试')).toBeVisible()
  const asked = page.waitForRequest(/large_position/)
  await fallen.click()
  // The repeated click must ask for the list of the tab that failed, not fall back on that of the
  // tab shown before.
  expect(new URL((await asked).url()).searchParams.get('type')).toBe('0')
  await expect(rows(page)).toHaveCount(30)

  const price = rows(page).first().locator('td').nth(2)
  // This is a fixed copy of the text in yuan, while the locator above reads the cell anew, so the
  // two can be compared after the currency has changed.
  const inYuan = await price.textContent()
  await page.getByLabel('货币').selectOption('美元')
  await expect(page.getByRole('columnheader', { name: '全球指数($)' })).toBeVisible()
  await expect(price).not.toHaveText(inYuan ?? '')
})

test('the hub leads to each ranking, with a list of its own for each tab', async ({ page }) => {
  await open(page, '/maxchange/')
  await expect(page).toHaveURL(/#\/hot\/max\.html$/)
  await expect(page.getByRole('heading', { name: '持币地址变化排行榜' })).toBeVisible()
  const box = page.locator('.ranking-box', { has: page.getByRole('heading', { name: '成交排行榜' }) })
  await expect(box.locator('tbody tr')).toHaveCount(10)
  // Set only after the ten rows have come, so the one empty answer goes to the request of the tab
  // clicked next.
  await page.route(/ranking\/coinvol/, route => route.fulfill({ json: { code: 200, data: { list: [] } } }), { times: 1 })
  await box.getByRole('tab', { name: '最近30天' }).click()
  await expect(box.getByText('暂无数据')).toBeVisible()
  // The header must follow the chosen tab even when its list is empty.
  await expect(box.getByRole('columnheader', { name: '30D额(¥)' })).toBeVisible()

  const listed = page.locator('.ranking-box', { has: page.getByRole('heading', { name: '币种上所榜' }) })
  const coin = { code: 'a', symbol: 'A', logo: '', platformcount: 90, platformcount_top10: 9 }
  await page.route(/ranking\/coinonexchange/, route => route.fulfill({ json: { code: 200, data: { list: [coin] } } }))
  await listed.getByRole('tab', { name: '前10平台' }).click()
  await expect(listed.locator('td')).toHaveText(['1', 'A', '--', '90'])

  await box.getByRole('link', { name: '查看更多' }).click()
  await expect(page).toHaveURL(/#\/hot\/currencies\.html$/)
  await expect(rows(page)).toHaveCount(30)
})

test('a board shows the change of the chosen basis, and marks what the service left out', async ({ page }) => {
  // The two changes differ in size and sign, so the cell tells which basis is in use: 1 gives
  // +1.00%, -2 gives -2.00%. Fields left out here must show as --, and 12.346 is rounded to
  // 12.35%.
  const coin = { code: 'a', symbol: 'A', logo: '', change_rate: 1, changerate_utc8: -2, turnover_percent: 12.346 }
  await page.route(/ranking\/turnover/, route => route.fulfill({ json: { code: 200, data: [coin] } }))
  await open(page, '/hot/turnoverrate.html')
  const cells = rows(page).locator('td')
  await expect(cells).toHaveText(['1', 'A', '--', '+1.00%', '--', '--', '--', '12.35%'])
  await page.getByLabel('涨幅', { exact: true }).selectOption('今日涨幅 (北京时间 UTC+8)')
  await expect(page.getByRole('columnheader', { name: '今日涨幅' })).toBeVisible()
  await expect(cells.nth(3)).toHaveText('-2.00%')
})

test('the menu of boards leads from one network to the next, and a row to its coin', async ({ page }) => {
  await open(page, '/hot/twitter/')
  const menu = page.locator('.maxchangeNav')
  await expect(menu.locator('.active')).toHaveText('Twitter')
  const asked = page.waitForRequest(/coin\/popularity\?type=1/)
  await menu.getByRole('link', { name: 'Reddit' }).click()
  await asked
  await expect(menu.locator('.active')).toHaveText('Reddit')
  // The click lands on the last cell, away from the coin's name, so the whole row has to lead to
  // the coin.
  await page.getByRole('row', { name: 'BTC-Bitcoin' }).getByRole('cell').last().click()
  await expect(page).toHaveURL(/#\/currencies\/bitcoin\/$/)
})

test('the volume of a sector, which comes in yuan, is right as soon as the rates are there', async ({ page }) => {
  let sendRates = () => {}
  // The promise runs its callback at once, so sendRates is the real resolver before any route can
  // wait for it.
  const held = new Promise<void>((resolve) => { sendRates = resolve })
  await page.route(/coin\/web-rate/, route => held.then(() => route.continue()))
  // 3e8 yuan is three times 1亿 (1e8), hence the 3亿 expected below. Converting with missing or
  // wrong rates would show another figure.
  await page.route(/web-conceptlist/, route => route.fulfill({ json: { code: 200, data: [{ id: '1', name: '公链', volum_24h: 3e8 }] } }))
  await open(page, '/concept')
  await page.reload()
  const volume = rows(page).getByRole('cell').nth(5)
  await expect(volume).toHaveText('--')
  sendRates()
  await expect(volume).toHaveText('3亿')
})

test('from the map to a sector: its coins by kind, kept through a failed refresh; one that is not there says so', async ({ page, misbehave }) => {
  // The clock has to be in place before the page starts its timers, or the five minutes below
  // could not be run through at once.
  await page.clock.install()
  await open(page, '/concept/')
  const chart = page.getByRole('img', { name: '24小时涨跌最多的概念板块' })
  // A click on the chart before it is drawn would find no sector. Which sector lies under its
  // middle depends on the data, so the address is checked for any number.
  await expect(chart).toHaveAttribute('aria-busy', 'false')
  await chart.click()
  await expect(page).toHaveURL(/#\/concept\/\d+\.html$/)
  await expect(page.locator('.conceptHeader')).toBeVisible()

  await open(page, '/concept/35.html')
  await expect(page.getByRole('heading', { name: 'DeFi', exact: true })).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  // count() does not wait, which is why a first row has to be visible before the number is taken.
  const all = await rows(page).count()
  await page.getByRole('tab', { name: '借贷' }).click()
  await expect.poll(() => rows(page).count()).toBeLessThan(all)

  await misbehave({ match: 'v2/concept/detail', mode: 'code', value: 500 })
  const refreshed = page.waitForResponse(/concept\/detail/)
  // Runs five minutes of page time (300,000 ms) and fires the timers due in them, among them the
  // refresh that now fails.
  await page.clock.runFor(300_000)
  await refreshed
  await expect(page.getByRole('heading', { name: 'DeFi', exact: true })).toBeVisible()

  // The failure was set without a limit of times. Sector 35 could keep its earlier answer, but
  // this one has none to show.
  await open(page, '/concept/36.html')
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
})

test('the listings keep their exchanges from page to page, and other exchanges begin at the first', async ({ page }) => {
  await page.route(/newcoinrank_list/, (route) => {
    const query = new URL(route.request().url()).searchParams
    // The row repeats the group and page of the request, so its text proves what the page asked
    // for.
    const list = [{ code: 'a', symbol: `group ${query.get('platformrank')} page ${query.get('page')}`, logo: '' }]
    // A total of 201 gives a third page for up to 100 entries a page: 100, 100 and 1.
    return route.fulfill({ json: { code: 200, data: { total_count: 201, list } } })
  })
  await open(page, '/hot/ieonewscoin.html')
  await page.getByLabel('交易所', { exact: true }).selectOption('前30交易所')
  await expect(rows(page)).toContainText('group 1 page 1')
  await page.locator('.pager').getByRole('link', { name: '3' }).click()
  await expect(rows(page)).toContainText('group 1 page 3')
  // The link back to the first page must carry the exchanges along, or that page would list
  // another group.
  await expect(page.locator('.pager').getByRole('link', { name: '1' })).toHaveAttribute('href', '#/hot/ieonewscoin.html?exchanges=1')
  await page.getByLabel('交易所', { exact: true }).selectOption('前10交易所')
  // The choice is made on page 3, so keeping the page number would show group 0 page 3.
  await expect(rows(page)).toContainText('group 0 page 1')
})

test('a sector without a name and without coins still has its page', async ({ page, misbehave }) => {
  await misbehave({ match: 'v2/concept/detail', mode: 'body', value: { code: 200, data: { content: '说明', subtypelist: null } } })
  await misbehave({ match: 'v2/concept/web-coins', mode: 'body', value: { code: 200, data: { list: null } } })
  await open(page, '/concept/35.html')
  await expect(page.getByText('概念定义')).toBeVisible()
  await expect(page.locator('.conceptHeader .change')).toHaveText('--')
  // Without a known change the header may take neither the colour of a rise nor that of a fall.
  await expect(page.locator('.conceptHeader .main')).not.toHaveClass(/risen|fallen/)
  await expect(page.locator('.coins').getByText('暂无数据')).toBeVisible()
})
