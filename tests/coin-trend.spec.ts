/*
 * Tests the price charts of a coin page, that is the trend and the candles, and its table of daily
 * prices. What a chart draws is judged by its hint, its turnover labels or the pixels of its
 * canvas; what it asks for is read from requests and socket frames. Listeners and fake clocks are
 * set up before the page opens, so that nothing is missed and dates are the same on each run. The
 * helper asked ties one request to the action that causes it.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const trend = (page: Page) => page.getByRole('img', { name: '价格趋势图' })
const period = (page: Page, text: string) => page.locator('.period-list').getByRole('button', { name: text })

/** The parameters of the request that an action brings about. */
async function asked(page: Page, path: RegExp, action: () => Promise<unknown>) {
  // The wait is set up before the action runs; the other way round, a quick request could be gone
  // already.
  const [request] = await Promise.all([page.waitForRequest(path), action()])
  return Object.fromEntries(new URL(request.url()).searchParams)
}

test('the trend tells a tiny price as it is, follows its switches, and labels the turnover of what is zoomed to', async ({ page }) => {
  // Time, dollar price, bitcoin price, market value, turnover. Only the first day turns over 9e8,
  // the other 49 just 1000, so the labels reveal whether that day is in view.
  const rows = Array.from({ length: 50 }, (_, day) => [Date.UTC(2024, 0, 1 + day), 3.4e-12, 5e-17, 2e8, day ? 1000 : 9e8])
  // The value is the text of the rows without the enclosing brackets, hence the slice.
  await page.route(/web-charts/, route => route.fulfill({ json: { value: JSON.stringify(rows).slice(1, -1) } }))
  await open(page, '/currencies/babydoge')
  await expect(page.locator('.turnovers span').first()).toHaveText('$9亿')
  await expect(trend(page)).toHaveAttribute('aria-busy', 'false')
  await trend(page).hover({ position: { x: 400, y: 100 } })
  // The small figure counts the zeros after the point: 3.4e-12 has eleven of them before 34, and
  // 5e-17 sixteen before 5.
  await expect(trend(page)).toContainText(/美元价格 \$0\.0₁₁34人民币价格 ¥0\.0₁₀2\d+BTC价格 0\.0₁₆5流通市值 \$2亿成交额 \$1000/)
  await page.mouse.wheel(0, -400)
  // Zooming in pushes the first day out, and the labels become the new maximum, its half and zero.
  await expect(page.locator('.turnovers span')).toHaveText(['$1000', '$500', '$0'])

  for (const name of ['美元价格', 'BTC价格', '流通市值']) await page.locator('.line-switches').getByText(name).click()
  await expect(page.locator('.line-switches [aria-pressed=true]')).toHaveText(['流通市值'])
  await trend(page).hover({ position: { x: 300, y: 100 } })
  // The hint tells the dollar and yuan prices even with the dollar line off; [^B] makes sure that
  // no BTC price stands in between.
  await expect(trend(page)).toContainText(/美元价格 \S+人民币价格 ¥[^B]+流通市值/)
  await period(page, '所有').click()
  await expect(page.locator('.turnovers span').first()).toHaveText('$9亿')
})

test('the wheel zooms the trend as far as that goes, and scrolls the page from there on', async ({ page }) => {
  await open(page, '/currencies/ethereum')
  await expect(page.locator('.turnovers span')).toHaveCount(3)
  await trend(page).scrollIntoViewIfNeeded()
  await trend(page).hover({ position: { x: 400, y: 100 } })
  const scrolled = () => page.locator('.app_container').evaluate(container => container.scrollTop)
  const start = await scrolled()
  await page.mouse.wheel(0, -120)
  await page.mouse.wheel(0, 120)
  // There is no event to wait for when nothing should happen, so the pause gives an unwanted
  // scroll time to show.
  await page.waitForTimeout(300)
  expect(await scrolled()).toBe(start)
  await expect(async () => {
    await page.mouse.wheel(0, 120)
    // A plain expect on a number doesn’t retry; toPass turns the wheel again until zooming out has
    // reached its end and the page moves.
    expect(await scrolled()).toBeGreaterThan(start)
  }).toPass()

  await page.getByRole('tab', { name: 'K线' }).click()
  await page.locator('.k-line-chart').hover()
  const before = await scrolled()
  await expect(async () => {
    await page.mouse.wheel(0, 120)
    expect(await scrolled()).toBeGreaterThan(before)
  }).toPass({ intervals: [50] })
})

test('a period that fails keeps the others at hand, and full screen has periods of its own', async ({ page, misbehave }) => {
  await open(page, '/currencies/ethereum')
  await expect(page.locator('.turnovers span')).toHaveCount(3)
  await misbehave({ match: 'coin/web-charts', mode: 'code', value: 500, times: 1 })
  await period(page, '近7天').click()
  await expect(trend(page)).toContainText('加载失败')
  // A click on the period that failed asks for it again, although it was the last one chosen.
  expect(await asked(page, /web-charts/, () => period(page, '近7天').click())).toMatchObject({ code: 'ethereum', type: 'w' })
  await expect(page.locator('.turnovers span')).toHaveCount(3)

  await page.getByTitle('全屏显示').click()
  await expect(page.getByRole('heading', { name: 'ETH价格趋势图' })).toBeVisible()
  await page.waitForFunction(() => document.fullscreenElement)
  expect(await asked(page, /web-charts/, () => page.getByRole('tab', { name: '近3月' }).click())).toMatchObject({ type: '3m' })
  await page.getByTitle('还原').click()
  // What was picked in full screen holds for the page as well.
  await expect(period(page, '近3月')).toHaveAttribute('aria-pressed', 'true')
})

test('a theme that is chosen in another tab reaches the trend too', async ({ page }) => {
  await open(page, '/currencies/ethereum')
  await expect(page.locator('.turnovers span')).toHaveCount(3)
  await expect(trend(page)).toHaveAttribute('aria-busy', 'false')
  const picture = () => trend(page).locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL())
  const byDay = await picture()
  await page.getByText('夜景', { exact: true }).click()
  await expect.poll(picture).not.toBe(byDay)
  const byNight = await picture()

  await page.getByText('日间', { exact: true }).click()
  // Equal data URLs mean that the day picture comes back exactly as it was.
  await expect.poll(picture).toBe(byDay)
  await page.getByRole('tab', { name: '钱包' }).click()
  // The trend is out of sight while the theme changes, so it has to show the night colours on its
  // return.
  await page.getByText('夜景', { exact: true }).click()
  await page.getByRole('tab', { name: 'ETH行情' }).click()
  await expect.poll(picture).toBe(byNight)
})

test('the candles hold their channel while they are chosen, and their hint goes for good', async ({ page }) => {
  const sent: string[] = []
  page.on('websocket', socket => socket.on('framesent', ({ payload }) => sent.push(String(payload))))
  // The channel is looked for in the raw text first, so other frames needn’t be JSON.
  const commands = () => sent.filter(frame => frame.includes('kline_1min:binance_btc_usdt')).map(frame => JSON.parse(frame).op)
  await open(page, '/currencies/bitcoin?mode=test')
  await expect(page.locator('.ealhvo')).toBeVisible()
  await page.getByRole('tab', { name: 'K线' }).click()
  await expect(trend(page)).toHaveCount(0)
  await expect.poll(commands).toEqual(['subscribe'])
  await page.getByRole('tab', { name: '趋势图' }).click()
  await expect.poll(commands).toEqual(['subscribe', 'unsubscribe'])
  await page.reload()
  // This tab shows that the page is drawn; without it, the missing hint would prove nothing.
  await expect(page.getByRole('tab', { name: 'K线' })).toBeVisible()
  await expect(page.locator('.ealhvo')).toHaveCount(0)
})

test('the daily prices are asked for again once a new day has begun, and never from behind another tab', async ({ page }) => {
  const days = queriesTo(page, 'v3/coin/history')
  const lastDays = () => days.map(({ endtime }) => endtime)
  await page.clock.install({ time: '2024-03-20T12:00+08:00' })
  await open(page, '/currencies/bitcoin')
  const history = page.getByRole('tab', { name: '历史数据' })
  await history.click()
  await expect(page.locator('.days tbody tr')).toHaveCount(31)
  await page.clock.runFor('10:00')
  expect(lastDays()).toEqual(['20240320'])

  // the clock notices the new day, and a minute later it is asked for
  const nextDay = async () => {
    // fastForward jumps ahead and fires each due timer at most once; runFor then goes through 65
    // seconds with every timer firing in turn.
    await page.clock.fastForward('24:00:00')
    await page.clock.runFor('01:05')
  }
  await Promise.all([page.waitForResponse(/coin\/history/), nextDay()])
  expect(lastDays()).toEqual(['20240320', '20240321'])
  await page.getByRole('tab', { name: '资讯' }).click()
  await nextDay()
  expect(lastDays()).toHaveLength(2)
  await history.click()
  await expect.poll(lastDays).toEqual(['20240320', '20240321', '20240322'])
})

test('the daily prices follow a quick or a picked range, and stay when one fails', async ({ page, misbehave }) => {
  await page.clock.setFixedTime('2024-03-20T12:00+08:00')
  await open(page, '/currencies/bitcoin')
  await page.getByRole('tab', { name: '历史数据' }).click()
  const days = page.locator('.days tbody tr')
  const range = page.getByRole('button', { name: /年.*日-/ })
  await expect(days).toHaveCount(31)
  await page.getByRole('tab', { name: '过去12个月' }).click()
  // Both ends count: 21 March 2023 to 20 March 2024 makes 366 days, 29 February included.
  await expect(days).toHaveCount(366)
  await expect(range).toHaveText('2023年03月21日-2024年03月20日')

  await page.getByRole('tab', { name: '过去7天' }).click()
  await range.click()
  await expect(page.locator('.el-date-range-picker')).toBeVisible()
  await page.getByRole('heading', { name: 'BTC历史数据' }).click()
  await expect(page.locator('.el-date-range-picker')).toHaveCount(0)
  await range.click()
  // The exact match keeps 1 from finding 10 or 21 as well.
  const day = (text: string) => page.locator('.el-date-range-picker .is-left td.available').getByText(text, { exact: true })
  await day('1').click()
  // The request is expected from the second click, which completes the range.
  expect(await asked(page, /begintime=20240301/, () => day('5').click())).toMatchObject({ endtime: '20240305', per_page: '1000' })
  await expect(range).toHaveText('2024年03月01日-2024年03月05日')
  await expect(days).toHaveCount(5)
  await expect(page.locator('.el-date-range-picker')).toHaveCount(0)

  await misbehave({ match: 'v3/coin/history', mode: 'code', value: 500 })
  await asked(page, /coin\/history/, () => page.getByRole('tab', { name: '过去30天' }).click())
  // The helper returns when the request leaves, not when it is answered, hence the look at
  // aria-busy before the rows are counted.
  await expect(page.locator('.days')).toHaveAttribute('aria-busy', 'false')
  await expect(days).toHaveCount(5)
})
