/*
 * Drives the start page in a browser, mostly while chosen replies of the service are swapped for a
 * fixed body, a 502 or silence. A test's own steps begin once 20 flash news are drawn, so its
 * misbehave calls meet later requests and not that first load. What was read before the change is
 * then the yardstick for what is shown after it.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

const flashes = (page: Page) => page.locator('.flash_news_list li')
const refresh = (page: Page) => page.locator('.side_flash_news').getByRole('button', { name: '刷新' }).click()

test.beforeEach(({ page }) => expect(flashes(page)).toHaveCount(20))

test('flash news: each refresh puts what is new in front, once', async ({ page, misbehave }) => {
  const first = await flashes(page).first().locator('.title').textContent() ?? ''
  const item = { id: 1, issuetime: Date.now() / 1000, source: '', title: '刚刚发生', content: '一条新的快讯' }
  await misbehave({ match: 'api/v4/news/news', mode: 'body', value: { code: 200, data: { list: [item] } } })
  await misbehave({ match: 'api/v3/news/count', mode: 'body', value: { code: 200, data: { count: 1 } } })

  // The same notice twice on purpose: both replies carry the item with id 1, which must stay
  // single, with the old first headline right behind it.
  for (const notice of ['已刷新1条快讯', '已刷新1条快讯']) {
    await refresh(page)
    await expect(page.getByText(notice)).toBeVisible()
    await expect(flashes(page).locator('.title').filter({ hasText: '刚刚发生' })).toHaveCount(1)
    await expect(flashes(page).nth(1)).toContainText(first)
    // Otherwise the second round could take the first one's notice for its own.
    await expect(page.getByText(notice)).toBeHidden()
  }

  await misbehave({ match: 'api/v4/news/news', mode: 'status', value: 502 })
  await refresh(page)
  await expect(page.locator('.turning')).toBeHidden()
  // 20 from the start plus the one new item; the failed refresh neither adds nor removes any.
  await expect(flashes(page)).toHaveCount(21)
})

test('prices go on while flash news never come, and after the page was left meanwhile', async ({ page, misbehave }) => {
  const pricesMove = async () => {
    const prices = () => page.locator('.data-table .text_tick').allTextContents()
    const before = await prices()
    await expect.poll(prices).not.toEqual(before)
  }
  // on the first visits prices are drawn less often
  await page.evaluate(() => localStorage.setItem('hadFeedback', '1'))
  await page.reload()
  // The reloaded page needs its news before they fall silent.
  await expect(flashes(page)).toHaveCount(20)

  await misbehave({ match: 'api/v4/news/news', mode: 'silent' })
  await refresh(page)
  await expect(page.locator('.turning')).toBeVisible()
  await pricesMove()

  await refresh(page)
  await open(page, '/futures/')
  await expect(page.getByRole('tab', { name: 'OKEx' })).toBeVisible()
  await pricesMove()
})

test('the pages of a list are there before the list itself', async ({ page, misbehave }) => {
  const pager = page.getByRole('navigation', { name: '分页' })
  await open(page, '/currencies/list_2.html')
  // Page 2 starting at 101 means 100 rows a page, and shows that the list is drawn before its
  // pager is read.
  await expect(page.locator('.data-table .tableNum').first()).toHaveText('101')
  const pages = await pager.innerText()

  await misbehave({ match: 'api/coin/web-coinrank', mode: 'silent' })
  await open(page, '/assets/list_2.html')
  await expect(pager).toBeHidden()
  await open(page, '/currencies/list_2.html')
  // The expected text came from innerText, so textContent, which treats spacing differently, would
  // not compare.
  await expect(pager).toHaveText(pages, { useInnerText: true })
  // Without exact, 2 would also match a link such as 12.
  await expect(pager.getByRole('link', { name: '2', exact: true })).toHaveAttribute('aria-current', 'page')
})

test('an advertisement opens outside, and the service hears of it', async ({ page }) => {
  const banner = page.locator('.side-column .Banner a')
  const url = await banner.getAttribute('href')
  // Both waits are set up before the click, so neither event can slip by.
  const [popup, report] = await Promise.all([page.context().waitForEvent('page'), page.waitForRequest(/log\/userlog/), banner.click()])
  await expect(popup).toHaveURL(url ?? '')
  expect(report.postDataJSON()).toMatchObject({ data: { adid: 1, url }, type: 1, ostype: 'pc' })
})
