/*
 * Drives the pages of newly listed coins and of new issues in a browser, partly on the service's
 * own answers and partly on doctored ones. Small locators find the visible rows and the place
 * number of the first row, which tells the page of a list: with 100 rows to a page, 101 means page
 * 2. Recorded queries to the list service show what a press asked for, or that it asked for
 * nothing. Recording starts just before the presses under test, so that earlier loading doesn't
 * count.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { queriesTo } from './requests'

test.use({ startsAt: '/' })

const rows = (page: Page) => page.locator('.PageLeftSide tbody tr:visible')
const firstPlace = (page: Page) => rows(page).first().locator('.tableNum').first()
const choose = (page: Page, tab: string) => page.getByRole('tab', { name: tab }).click()

test('a list of new coins keeps its page while others are looked at', async ({ page }) => {
  await page.getByRole('link', { name: '新币动态' }).click()
  await choose(page, '交易所上币')
  const second = page.getByRole('navigation', { name: '分页' }).getByRole('button', { name: '2', exact: true })
  // The titles get pinned once the page is scrolled this far. Waiting for that before the press
  // makes sure the change of page starts from a scrolled list.
  await second.scrollIntoViewIfNeeded()
  await page.locator('.market-list.pinned').waitFor()
  await second.click()
  await expect(firstPlace(page)).toHaveText('101')
  // below the titles, which are pinned
  const tops = () => Promise.all([rows(page).first(), page.locator('.listings th').first()].map(part => part.evaluate(element => element.getBoundingClientRect().top)))
  // The first row has to begin 40 pixels below the top of the pinned titles. It is polled because
  // scrolling may still be under way when the new rows are in.
  await expect.poll(async () => tops().then(([row = 0, titles = 0]) => row - titles)).toBe(40)

  const queries = queriesTo(page, 'newcoinrank_list')
  await choose(page, 'IEO首发')
  await expect(firstPlace(page)).toHaveText('1')
  await choose(page, '交易所上币')
  await expect(firstPlace(page)).toHaveText('101')
  expect(queries).toEqual([])
})

test('issues are sorted by heat and time together, and each opens its own shares', async ({ page, misbehave }) => {
  const issue = (symbol: string, starttime: number, hot: number) => ({
    symbol, starttime, hot, name: symbol, exchanges: null,
    proportioning: ['挖矿', '社区', '基金', '团队', '顾问', `${symbol}的早期投资者`].map(name => ({ name, percent: 10 })),
  })
  // A and B tie in heat, B and C in time, so ties show too. C has a range and a word where prices
  // are expected, and D has no shares at all.
  const list = [issue('A', 200, 1), issue('B', 100, 1), { ...issue('C', 100, 3), publish_price: '0.05-0.08', publish_price_cny: '未定' }, { ...issue('D', 300, 2), proportioning: null }]
  await misbehave({ match: 'v2/coin/publish', mode: 'body', value: { code: 200, data: { list } } })
  await page.getByRole('link', { name: '新币动态' }).click()
  await choose(page, '新发行币种')

  const cards = page.locator('article')
  const symbols = async () => (await cards.locator('.name b').allTextContents()).join('')
  // Each press works on the state that the one before left. Heat alone gives C3, D2, then A and B
  // as they were sent; adding time gives C and B at 100, A at 200, D at 300, with the hotter C
  // first. C stays before B when heat is pressed again, and with the last press the order of the
  // answer is back.
  const presses = [['热度降序', 'CDAB'], ['发行时间升序', 'CBAD'], ['热度降序', 'CBAD'], ['发行时间降序', 'DACB'], ['发行时间降序', 'ABCD']] as const
  for (const [name, order] of presses) {
    await page.getByRole('button', { name }).click()
    await expect.poll(symbols).toBe(order)
  }

  await page.getByRole('button', { name: '热度降序' }).click()
  await expect(cards.first()).toContainText('$0.05-0.08未定')
  // C has six shares of 10%, three of which are summed up here. The sixth name is then looked for
  // in the dialog.
  await expect(cards.first()).toContainText('其他30%')
  await cards.first().getByRole('button', { name: '查看发行分配' }).click()
  await expect(page.getByRole('dialog')).toContainText('C的早期投资者')
})

test('the board of listings: by exchanges, by page and by the stage of a sale', async ({ page, misbehave }) => {
  await page.locator('a[href="#/hot/ieonewscoin.html"]').click()
  await expect(page.getByText('初始价格')).toBeVisible()
  await expect(rows(page)).toHaveCount(100)
  const queries = queriesTo(page, 'newcoinrank_list')
  await page.getByLabel('交易所', { exact: true }).selectOption('前10交易所')
  // The comparison is exact, so a doubled request or a stray parameter fails the test as well.
  await expect.poll(() => queries).toEqual([{ platformrank: '0', page: '1', per_page: '100', webp: '1' }])

  // the exchanges go along to another page
  await page.getByRole('navigation', { name: '分页' }).getByRole('link', { name: '2', exact: true }).click()
  await expect(firstPlace(page)).toHaveText('101')
  expect(queries.slice(1)).toEqual([{ platformrank: '0', page: '2', per_page: '100', webp: '1' }])

  await choose(page, 'IEO首发')
  await expect(page.getByRole('columnheader', { name: '公募数量' })).toBeVisible()
  await page.getByLabel('进展').selectOption('进行中')
  // No row without the stage may be left. An empty table would pass that too, hence the next check
  // for a row.
  await expect(rows(page).filter({ hasNotText: '进行中' })).toHaveCount(0)
  await expect(rows(page).first()).toBeVisible()

  await misbehave({ match: 'v3/coin/newcoinrank_list', mode: 'status', value: 502 })
  await choose(page, '全部')
  await expect(page.getByText('加载失败，稍后将自动重试')).toBeVisible()
})
