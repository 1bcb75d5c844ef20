/*
 * Checks two tools: the comparison of a coin's price between two moments, and the calculator that
 * back-tests regular purchases. Much of it concerns what outlasts a reload, another route or
 * leaving the page, so the tests seed browser storage, go away and come back, and read the saved
 * files line by line. Failures are switched on between two choices to show that results of one
 * coin aren't mixed with prices of another.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'

const rows = (page: Page) => page.locator('tbody tr[data-key]')
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * An init script runs before the page's own scripts at each load, so the guide counts as finished
 * from the start and can't cover the page.
 */
const skipGuide = (page: Page) => page.addInitScript(() => localStorage.setItem('coin-trend:guideStatus', 'true'))

async function saved(page: Page, action: string) {
  // The download is awaited together with the click, as it may begin before the click has
  // returned.
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, action).click()])
  // Splitting at CRLF means that a line break at the end of the file would show up as an extra
  // empty entry.
  return { name: file.suggestedFilename(), lines: (await readFile(await file.path(), 'utf8')).split('\r\n') }
}

async function markPeriod(page: Page) {
  const chart = page.locator('.themed-chart[aria-busy=false] canvas').first()
  // Two clicks at different places mark the two ends of a period; the first lies further left and
  // so earlier. A busy chart isn't clicked.
  for (const x of [300, 800]) await chart.click({ position: { x, y: 150 } })
}

test('the guide fits the window, frees the page when it is left, and shows until it is finished on either route', async ({ page }) => {
  const guide = page.getByRole('dialog', { name: '使用指引' })
  await open(page, '/data/coin-trend.html')
  await expect(guide).toContainText('第一步')
  await open(page, '/data/calc.html')
  // The guide was left unfinished, so the container must not stay inert on the next page, where
  // nothing could be pressed.
  await expect(page.locator('.app_container')).not.toHaveAttribute('inert')

  await open(page, '/data/stable/coin-trend.html')
  // Four steps onward and one to finish; at each the bubble has to lie wholly inside the window.
  for (const name of ['下一步', '下一步', '下一步', '下一步', '完成']) {
    await expect(guide.locator('.bubble')).toBeInViewport({ ratio: 1 })
    await button(page, name).click()
  }
  await open(page, '/data/coin-trend.html')
  await page.reload()
  // Waiting for the button shows that the page has been built; the missing guide would otherwise
  // pass on a blank page.
  await expect(button(page, '加入对比')).toBeDisabled()
  await expect(guide).toHaveCount(0)
})

test('a marked period joins the list of both routes, is exported, and never takes the prices of the coin before', async ({ page, misbehave }) => {
  await skipGuide(page)
  await open(page, '/data/coin-trend.html')
  await markPeriod(page)
  await button(page, '加入对比').click()
  // The same period is added twice on purpose: the list takes duplicates, and one row is left
  // after the deletion below.
  await button(page, '加入对比').click()
  const start = await page.getByRole('group', { name: '起止时间' }).locator('input').first().inputValue()
  await expect(rows(page).first()).toContainText(`BTC${start}`)

  await misbehave({ match: 'v2/coin/charts', mode: 'code', value: 500 })
  await page.getByLabel('搜索币种').fill('eth')
  await page.getByLabel('搜索结果').getByRole('button').first().click()
  await expect(page.getByRole('img', { name: 'ETH行情走势' })).toContainText('加载失败')
  // The BTC period was marked before, but without prices for ETH there is nothing valid to add, so
  // the button must be off.
  await expect(button(page, '加入对比')).toBeDisabled()

  // The reload on the other route proves that the list is read from storage and not from memory.
  await open(page, '/data/stable/coin-trend.html')
  await page.reload()
  await button(page, '删除').first().click()
  await expect(rows(page)).toHaveCount(1)
  expect(await saved(page, 'CSV表格')).toEqual({
    name: '币种阶段涨跌幅对比.csv',
    lines: ['\uFEFF"币种","起始时间","起始价格($)","截止时间","截止价格($)","涨幅"', expect.stringMatching(`^"BTC","${start}",.*\\d\\.\\d\\d%"$`)],
  })
  await page.getByLabel('搜索币种').click()
  await expect(page.getByLabel('搜索历史')).toContainText('ETH')
  await button(page, '清除历史').click()
  // With the history cleared its heading goes too, and only the popular searches remain.
  await expect(page.locator('.drop-down h3')).toHaveText(['热门搜索'])
})

test('a full list takes no more', async ({ page }) => {
  await skipGuide(page)
  // The entries share one object, but writing them as JSON makes 20 separate ones, exactly the
  // limit. A period marked afterwards would be the 21st.
  await page.addInitScript(() => localStorage.setItem('coin-trend:compareList', JSON.stringify(Array(20).fill({ code: 'a', startTime: 0, endTime: 0 }))))
  await open(page, '/data/coin-trend.html')
  await markPeriod(page)
  await button(page, '加入对比').click()
  await expect(page.getByText('最多支持同时对比20条数据')).toBeVisible()
  await expect(rows(page)).toHaveCount(20)
})

test('a day that is only passed in the calendar of a field isn’t filled in', async ({ page }) => {
  await open(page, '/data/calc.html')
  const field = page.getByPlaceholder('开始时间')
  const calendar = page.locator('.el-date-picker:visible')
  await field.click()
  await calendar.locator('.el-date-picker__header-label').first().click()
  await calendar.getByText('2024', { exact: true }).click()
  await calendar.getByText('五月', { exact: true }).click()
  await expect(calendar.locator('.el-date-table')).toBeVisible()
  // The year and the month are chosen, but without a day the field has to stay empty.
  await expect(field).toHaveValue('')
  // Exact matching keeps 19 and 29 from being taken for the 9th.
  await calendar.getByText('9', { exact: true }).click()
  await expect(field).toHaveValue('2024-05-09')
})

test('a back-test is reckoned, paged, left and saved, and keeps its coin while the next one has no prices', async ({ page, misbehave }) => {
  const coin = page.getByLabel('定投币种')
  const run = () => button(page, '回测定投结果').click()
  // until the list of coins has come, every word is wiped
  const pick = (word: string) => expect(async () => {
    await coin.fill(word)
    // The short timeout ends an attempt early when no choice appears, so the word is typed again
    // instead of being waited for.
    await page.locator('.coin-choice').first().click({ timeout: 1000 })
  }).toPass()

  await open(page, '/data/calc.html')
  // Typing alone is no choice: the unfinished word is wiped at the run and the coin is asked for.
  await coin.fill('bt')
  await run()
  await expect(coin).toHaveValue('')
  await expect(page.getByText('请选择定投币种')).toBeVisible()

  // The prices must have been fetched before the run, so the end of their request is awaited
  // together with the pick.
  await Promise.all([page.waitForEvent('requestfinished', request => request.url().includes('all_d_kline')), pick('btc')])
  for (const [field, text] of Object.entries({ 开始时间: '2021-01-01', 结束时间: '2021-03-31', 定投金额: '100' })) await page.getByPlaceholder(field).fill(text)
  await page.locator('.el-select').click()
  await page.getByRole('option', { name: '每7天' }).click()
  await run()
  // From 1 January a purchase falls on day 0, 7 and so on up to 84, which is 26 March. That makes
  // 13 purchases, and 13 times 100 is 1300.
  await expect(page.locator('main dl')).toContainText(/定投总次数13.*投入总本金 \(USDT\)1300/)
  await button(page, '下一页').click()
  // Ten purchases fill the first page, so the second holds numbers 11 to 13, on days 70, 77 and
  // 84.
  const lastPage = [/^2021-03-12/, /^2021-03-19/, /^2021-03-26/]
  await expect(rows(page)).toHaveText(lastPage)
  // a change that wasn't run yet is no part of the result
  await page.getByRole('checkbox', { name: /^限高币价/ }).click()
  await leaveAndReturn(page)
  await expect(rows(page)).toHaveText(lastPage)
  await expect(coin).toHaveValue('BTC')
  // One line of headings and 13 purchases make 14, so the file holds all pages and not just the
  // one on show.
  expect((await saved(page, '下载记录')).lines).toHaveLength(14)

  await misbehave({ match: 'coin/web-charts', mode: 'code', value: 500 })
  await pick('eth')
  await run()
  await expect(page.getByRole('dialog')).toContainText('请稍后再试')
  await button(page, '好的').click()
  // The column still names BTC: a run that failed for ETH must not relabel the earlier result.
  await expect(page.getByText('买入数量 (BTC)')).toBeVisible()
  await expect(rows(page)).toHaveCount(0)
  // nor does the coin of the result hold up the chosen one
  await Promise.all([page.waitForRequest(/code=ethereum&type=all_d_kline/), leaveAndReturn(page)])
  await misbehave({ mode: 'normal' })
  await leaveAndReturn(page)
  await expect(coin).toHaveValue('ETH')
  await expect(page.getByText('买入数量 (BTC)')).toBeVisible()

  await button(page, '一键重置').click()
  await expect(coin).toHaveValue('')
  await expect(page.getByText('回测结果')).toHaveCount(0)
  // Leaving after the reset checks that the cleared result isn't brought back from what was kept.
  await leaveAndReturn(page)
  await Promise.all([page.waitForEvent('requestfinished', request => request.url().includes('all_d_kline')), pick('btc')])
  // a result would show a moment later
  await page.waitForTimeout(300)
  await expect(page.getByText('回测结果')).toHaveCount(0)
})
