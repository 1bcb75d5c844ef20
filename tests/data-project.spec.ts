/*
 * Checks the pages of single DeFi projects and the page of wealth products. The tests record or
 * await requests next to what is shown, so they can tell data that was fetched again from data
 * that was kept. Replies are replaced before the action or reload that asks for them, since a page
 * that already has its answer wouldn't notice.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

/** Path and query of the requests that match, as they go out. */
function watchRequests(page: Page, pattern: RegExp) {
  const asked: string[] = []
  // The conditions are chained, so only a GET that fits reaches push. The whole address is stored,
  // and the tests look for parts of it.
  page.on('request', request => request.method() === 'GET' && pattern.test(request.url()) && asked.push(request.url()))
  return asked
}

test('a project shows its history, and a range without rows clears the line', async ({ page, misbehave }) => {
  await open(page, '/data/defi/eth/maker/')
  await expect(page.locator('.breadnav')).toHaveText(/总锁仓量Etherscan.+锁仓量/)
  await expect(page.locator('.gas')).toHaveText(/ETH GAS PRICE:[\d.]+ Gwei \(\$\d+\.\d\d\)/)
  await expect(page.locator('.plot canvas')).toBeVisible()

  // The first range has drawn its line by now, so the empty reply must clear something that was
  // really there.
  await misbehave({ match: 'v2/defi/lockuphis', mode: 'empty' })
  await Promise.all([page.waitForRequest(/lockuphis\?code=maker&datetype=all/), page.getByRole('tab', { name: '所有' }).click()])
  await expect(page.locator('.plot')).toContainText('暂无数据')
  await page.getByRole('link', { name: '查看更多' }).click()
  await expect(page).toHaveURL(/#\/currencies\/maker\/$/)
})

test('a project of another chain stays on that chain, and has no history', async ({ page }) => {
  const asked = watchRequests(page, /lockup/)
  await open(page, '/data/defi/bsc/sushi/')
  await expect(page.locator('.project-facts')).toContainText('主网BSC')
  await page.locator('.related a[href$="/bsc/1inchtoken/"]').click()
  // The link back to sushi appears only among the related projects of another one, so it tells
  // that the new page has come before the absences are checked.
  await expect(page.locator('.related a[href$="/bsc/sushi/"]')).toBeVisible()
  await expect(page.locator('.related a[href*="1inchtoken"], .gas, .time-tag')).toHaveCount(0)
  expect(asked.filter(url => !url.includes('defitype=2'))).toEqual([])
  await page.locator('.chip').click()
  // The number 2 matches the defitype of the requests above, so the chip leads back to the list of
  // the same chain.
  await expect(page).toHaveURL(/#\/data\/defi\/\?tab=1&exchangeType=2$/)
})

test('the wealth ranking waits for no cards, keeps its order through a filter, and drops it with the tab', async ({ page, misbehave }) => {
  await misbehave({ match: 'v1/funds/manage/newest', mode: 'silent' })
  await open(page, '/data/financing.html')
  await expect(page.locator('.table-name', { hasText: 'BNB' })).toBeVisible()
  await page.getByRole('button', { name: '参考年化收益率' }).click()
  await page.getByPlaceholder('请输入币种简称').fill('t')
  // Matching by text ignores case, so a name with either t or T counts as fitting the filter.
  await expect(page.locator('.table-name', { hasNotText: 'T' })).toHaveCount(0)
  // A range like 1.50%~5.00% is cut to 5.00% and read as 5. A single rate has no tilde and is read
  // whole.
  const highs = (await page.locator('.wealth-coins .rate').allTextContents()).map(text => parseFloat(text.replace(/.*~/, '')))
  // With three rates or fewer, a right order could be chance.
  expect(highs.length).toBeGreaterThan(3)
  // toSorted gives a copy, so the order on the page is compared with a sorted one and isn't
  // changed by the comparison.
  expect(highs).toEqual(highs.toSorted((one, other) => other - one))

  // The typed t goes along to the other tab's request, while the sorting is dropped.
  await Promise.all([page.waitForRequest(/manage\/list\?type=3&exchangecode=&symbol=t/), page.getByRole('tab', { name: '定期理财' }).click()])
  await expect(page.locator('th[aria-sort]')).toHaveCount(0)
  await page.getByPlaceholder('请输入币种简称').fill('nothing')
  await expect(page.locator('.wealth-coins')).toContainText('暂无筛选结果')
})

test('the newest products fill up their rows, and a rate of nothing has two decimals', async ({ page, misbehave }) => {
  const product = { code: 'bitcoin', type: 1, symbol: 'BTC', productname: '宝', return_rate: [0, 5], platform_name: '甲' }
  await open(page, '/data/financing.html')
  // Two products get one blank and so fill 3 places; three get three and four get two, both making
  // 6; seven need none.
  for (const [count, blanks] of [[2, 1], [3, 3], [4, 2], [7, 0]] as const) {
    await misbehave({ match: 'v1/funds/manage/newest', mode: 'body', value: { code: 200, data: Array(count).fill(product) } })
    await page.reload()
    // A lower rate of 0 must be written as 0.00% and not be left out as if it were missing.
    await expect(page.locator('.product-card .rate b')).toHaveText(Array(count).fill('0.00%~5.00%'))
    await expect(page.locator('.placehold_block')).toHaveCount(blanks)
  }
})

test('a coin asks for its products until it has them, and again for another platform', async ({ page, misbehave }) => {
  const asked = watchRequests(page, /manage\/detail/)
  const toggle = page.getByRole('button', { name: '详情' }).first()
  const products = page.locator('.wealth-products')
  await misbehave({ match: 'v1/funds/manage/detail', mode: 'code', times: 1 })
  await open(page, '/data/financing.html')
  // The first opening meets the single failure, the second asks again and succeeds, and the third
  // shows what is kept. That makes two requests for three openings.
  for (const shown of ['加载失败', '直达', '直达']) {
    await toggle.click()
    await expect(products).toContainText(shown)
    await toggle.click()
  }
  expect(asked).toHaveLength(2)

  await page.locator('.filters .el-select').click()
  // The list for the new platform must have arrived before the row is opened, or the old row would
  // be pressed.
  await Promise.all([page.waitForResponse(/list.*exchangecode=okex/), page.getByRole('option', { name: '欧易' }).click()])
  await toggle.click()
  await expect(products).toContainText('欧易')
  // The third request shows that products kept for all platforms aren't reused for a single one.
  expect(asked[2]).toContain('exchangecode=okex')
})
