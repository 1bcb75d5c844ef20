/*
 * Checks the head of an exchange page and the charts below it. Small helpers find the head, look
 * up a fact by its title and wrap data as a successful answer, which the tests hand to the service
 * in place of its own. With such records the tests pin down how risk, rank, status and awkward
 * chart data are displayed. The following test goes through the states before login, after login
 * and after the login has expired.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const head = (page: Page) => page.locator('.exchange_head')
/**
 * Finds the grid cell by the title it contains and returns its value, so the order of the facts
 * may change freely.
 */
const fact = (page: Page, title: string) => head(page).locator('.fact-grid > div', { hasText: title }).locator('dd')
const answer = (match: string, data: unknown) => ({ match, mode: 'body', value: { code: 200, data } })

test('the head tells the facts, opens the introduction and the announcements, and remembers the visit', async ({ page }) => {
  await open(page, '/exchange/okex/')
  await expect(head(page).getByRole('heading')).toHaveText('欧易')
  await expect(head(page)).toContainText(/24H成交额¥[\d.]+亿.*NO\.\d/)
  await expect(fact(page, '币种数量')).toHaveText(/^\d+ \(\d+个交易对\)$/)
  await expect(fact(page, '备用地址').getByRole('link')).toHaveText([/^http/, '备链2'])
  await expect(page.locator('#radar_chart canvas')).toBeVisible()
  // This read does not retry, so it comes after the awaited canvas. Playwright starts each test
  // with empty storage, which is why the history holds this one visit.
  expect(await page.evaluate(() => localStorage.getItem('exchangeHistory'))).toBe('okex')

  await head(page).getByRole('button', { name: '更多' }).click()
  await page.getByRole('dialog', { name: '欧易交易所介绍' }).getByText('团队成员').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.locator('.common_notice_box button').click()
  await expect(page.getByRole('dialog', { name: '欧易重点资讯' })).toContainText('系统升级')
})

test('risk and status decide what is told', async ({ page, misbehave }) => {
  // Each case gives the platform, its overriding fields, the banners, the badges and the turnover.
  // Rank 999998 is still printed as a number while 999999 means unranked; risk level 8 leaves the
  // turnover blank, whereas 16 shows --.
  const cases = [
    ['bg', { risk_level: 4 }, ['BG平台官方公告', '较多用户投诉'], ['--'], /¥/],
    ['one', { rank: 999998, status: -2 }, [], ['NO.999998', '已关闭'], /¥/],
    ['two', { rank: 999999, status: -1 }, [], ['未有排名', '不活跃'], /¥/],
    ['three', { risk_level: 8 }, [], [], /^24H成交额$/],
    ['four', { risk_level: 16 }, ['停止运营'], ['--'], /^24H成交额--$/],
  ] as const
  for (const [platform, record, banners, badges, turnover] of cases) {
    await misbehave({ mode: 'normal' })
    // The record is spread last, so a case states just what differs from risk level 0 and rank 5.
    await misbehave(answer('exchange/web-exchangeinfo', { platform, platform_name: platform, risk_level: 0, rank: 5, assets: 9, volume_day_usd: 9, ...record }))
    await open(page, `/exchange/${platform}/`)
    await expect(head(page).getByRole('heading')).toHaveText(platform)
    // Patterns allow a banner to hold more text than the case names, and an empty list demands
    // that there be no banner.
    await expect(page.locator('.top_tips')).toHaveText(banners.map(text => new RegExp(text)))
    await expect(head(page).locator('.item_status')).toHaveText([...badges])
    await expect(page.locator('.info_cell_24H')).toHaveText(turnover)
  }
  // The page still shows the last case, so its assets must read -- although the record carried 9.
  await expect(fact(page, '资产实力')).toHaveText('--')
  await expect(page.locator('.exchange-charts')).toHaveCount(0)
})

test('following needs a login, counts when the service agrees, and is known on return', async ({ page, logIn, misbehave }) => {
  const area = page.locator('.follow-area')
  await open(page, '/exchange/binance/')
  await area.getByRole('button').click()
  await expect(page.getByRole('dialog')).toBeVisible()
  // parseInt takes the leading digits and ignores the text after them. This is the number before
  // the follow, from which both later checks expect one more.
  const before = parseInt(await area.innerText())

  await logIn()
  await area.getByRole('button').click()
  await expect(area).toHaveText(`${before + 1} 关注已关注`)
  await page.reload()
  await expect(area).toHaveText(`${before + 1} 关注已关注`)

  // Without a limit on times the refusal stays in force for the rest of the test.
  await misbehave({ match: 'exchange/exchangeticker_edit', mode: 'body', value: { code: 401, msg: '未登录' } })
  await area.getByRole('button').click()
  await expect(page.getByText('登录超时')).toBeVisible()
  await expect(page.getByRole('dialog')).toBeVisible()
})

test('the charts are drawn when they come near, whatever circles and gaps their data has', async ({ page, misbehave }) => {
  // Collected from before the page opens, so that an exception while drawing is not lost; the list
  // is compared once both charts have been drawn.
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  // BTC flows to ETH and ETH back to BTC, a circle that a flow diagram may not be able to lay out,
  // and the stable part is null.
  await misbehave(answer('v3/exchange/coinflow', { basis: [{ source: 'BTC', target: 'ETH', volume: 5 }, { source: 'ETH', target: 'BTC', volume: 3 }], stable: null }))
  // Three rounding cases: 99.996 becomes 100.00%, an empty share becomes -- and not 0, and 0.004
  // becomes <0.01% instead of 0.00%.
  await misbehave(answer('exchange/exchangetrades', [{ symbol: 'BTC', volpercent: 99.996, vol: 25000 }, { symbol: 'ETH', volpercent: '', vol: 3 }, { symbol: 'Other', volpercent: 0.004, vol: 1 }]))
  await misbehave(answer('v2/exchange/exchange_hotsocial', { klines: [[1700000000, 0, 5, 1], [1700086400, 0, 8, 1]] }))
  await open(page, '/exchange/binance/')
  const charts = page.locator('.exchange-charts')
  await expect(charts.locator('h2')).toHaveText(['交易对币种流向', '币种成交额占比', '发展历程', '社交媒体粉丝'])
  await expect(charts.locator('.share-ring li')).toContainText(['BTC100.00%', 'ETH--', '其他<0.01%'])
  await expect(charts.getByRole('tab')).toHaveText(['Reddit'])
  // No canvas may exist before scrolling; otherwise the later checks would not prove that the
  // chart waits until it is near.
  await expect(charts.locator('.social-fans canvas')).toHaveCount(0)

  await page.locator('#exchengFlowChart').scrollIntoViewIfNeeded()
  await expect(page.locator('#exchengFlowChart canvas')).toBeVisible()
  await charts.locator('.social-fans').scrollIntoViewIfNeeded()
  await expect(charts.getByRole('img', { name: 'Reddit粉丝' }).locator('canvas')).toBeVisible()
  expect(errors).toEqual([])
})
