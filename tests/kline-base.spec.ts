/*
 * Drives the basic chart against a made-up market, so that each figure can be worked out
 * beforehand. `openChart` answers the history requests and holds the socket; a test then pushes
 * minutes, cuts the stream, delays or fails a page, and reads what was written on the canvas.
 * `market.asked` logs the history requests in order, and many tests compare it whole, so one
 * request too many fails them as surely as one too few.
 */
import type { Page } from '@playwright/test'
import { expectWritten, recordWriting, written } from './canvas'
import { expect, leaveAndReturn, open, test } from './fixtures'

const PAIR = 'binance_btc_usdt'
const DAY = 86_400
/** When the newest bar of every history begins: a midnight long ago, so that the machine's clock can't help. */
const NOW = 19_000 * DAY

const dialog = (page: Page) => page.getByRole('dialog')
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click()
const onBar = (page: Page) => page.locator('.study_bar [aria-pressed=true]')

/** Opens the chart on a market of like bars, of which each page has 300, and a stream that pushes only what the test says. */
async function openChart(page: Page, interval = '5', { count = 302, query = '' } = {}) {
  // The script runs again on each load, and `??=` lets an interval that was chosen later survive a
  // reload. The check of the protocol keeps it away from blank pages, where touching the storage
  // throws.
  await page.addInitScript((first) => {
    if (location.protocol === 'http:') localStorage.klineIntervals ??= first
  }, interval)
  await recordWriting(page)
  const market = {
    asked: [] as string[], reaches: [] as number[], isFailing: false, sent: [] as string[], send: (frame: string): void => void frame, cut: () => {},
    /** The highest price and the close of the newest bar, and how many bars have begun since `NOW`. */
    newest: { high: 120, close: 110, ahead: 0 },
    /** No history comes before this. */
    held: Promise.resolve(),
  }
  // The pattern takes every socket of the page. After a reconnection `send` and `cut` are
  // replaced, so they act on the newest connection.
  await page.routeWebSocket(/./, (socket) => {
    socket.onMessage(message => market.sent.push(String(message)))
    Object.assign(market, { send: (frame: string) => socket.send(Buffer.from(frame)), cut: () => socket.close() })
  })
  // Requests with a `reach` are those for history; others go on as usual.
  await page.route(({ searchParams }) => searchParams.has('reach'), async (route) => {
    const query = new URL(route.request().url()).searchParams
    const [period, reach] = [Number(query.get('period')), Number(query.get('reach'))]
    const isOlder = reach < NOW
    market.reaches.push(reach)
    // Logged before the failure and the delay below, so `asked` also counts requests that fail or
    // still wait.
    market.asked.push(`${period} ${isOlder ? 'older' : 'newest'}`)
    if (market.isFailing) return route.abort()
    await market.held
    // Read after the wait, so a test can change `newest` while a request is held and then release
    // it.
    const { high, close, ahead } = market.newest
    const bars = Array.from({ length: count }, (_, n) => {
      const isNewest = n === count - 1
      // The last bar begins at `NOW`, or `ahead` bars later, and the others run back from it by
      // one period each. The very first bar has the high 177, which no other has, so seeing 177.00
      // proves that the oldest history was reached.
      return [NOW - (count - 1 - n - ahead) * period * 60, isNewest ? high : n ? 120 : 177, 100, 90, isNewest ? close : 110, 5000, 50] as const
    })
    // The latest 300 bars up to `reach`. Of the usual 302, the first page leaves out the two
    // oldest, which an older page must bring.
    const kline = bars.filter(([time]) => time <= reach).slice(-300)
    return route.fulfill({ json: { code: 200, data: { kline } }, headers: { 'Access-Control-Allow-Origin': '*' } })
  })
  await open(page, `/kline/${PAIR}${query}`)
  await expectWritten(page, '收: 110.00')
  // The history may be drawn before the socket is ready; a push before the subscription could be
  // lost.
  await expect.poll(() => market.sent.join()).toContain('kline_1min')
  const highs: Record<number, number> = {}
  // A push gives the whole state of its minute: `volume` is the total so far and not an addition,
  // and `high` defaults to the highest that the minute has had. To lower a high, a test must pass
  // it.
  const push = (minute: number, close: number, volume: number, high = Math.max(close, highs[minute] ?? 0)) => {
    highs[minute] = high
    market.send(JSON.stringify({ ch: `kline_1min:${PAIR}`, data: [[NOW + minute * 60, volume, 111, close, high, 111, 0]] }))
  }
  return { market, push }
}

test('pushed minutes grow the open bar and open the next; a still market draws nothing; leaving lets all go', async ({ page }) => {
  const { market, push } = await openChart(page)
  push(3, 130, 4)
  push(3, 131, 6)
  push(4, 115, 3)
  // The bar opened at 100, so the close of 115 is 15% up, and the span from 90 to 131 is 41%.
  await expectWritten(page, '开: 100.00 高: 131.00 低: 90.00 收: 115.00 涨幅: 15.00% 波幅: 41.00%')
  // The history has 50. Minute 3 first tells 4, which is the starting point, then 6, which adds 2;
  // minute 4 adds its 3. That makes 55.
  await expectWritten(page, 'VOLUME: 55.00')
  // Minute 5 begins the next five-minute bar, so the average is taken over closes of 110, 110,
  // 110, 115 and 112: 557 / 5 = 111.4.
  push(5, 112, 2)
  await expectWritten(page, '开: 111.00 高: 112.00')
  await expectWritten(page, 'MA5: 111.40')
  await expect(page.locator('.klineInnerPage')).toContainText(/今日最低\s*\$111\.00/)

  await page.waitForTimeout(500)
  const paints = await page.locator('body').getAttribute('data-paints')
  // The same word again, after half a second for the drawing to settle. The count of paints must
  // stand still for a second.
  push(5, 112, 2)
  await page.waitForTimeout(1000)
  expect(await page.locator('body').getAttribute('data-paints')).toBe(paints)
  expect(market.asked).toEqual(['5 newest'])

  await open(page, '/kline/binance_eth_usdt')
  await expect.poll(() => market.sent.filter(message => message.includes('unsubscribe')).join()).toContain(`kline_1min:${PAIR}`)
  await expectWritten(page, '收: 110.00')
})

test('a late word mends its own bar, and what one push from the future has drawn goes once others follow', async ({ page }) => {
  const { market, push } = await openChart(page)
  push(3, 130, 4)
  push(4, 115, 3)
  push(3, 140, 9)
  await expectWritten(page, '高: 140.00 低: 90.00 收: 115.00')
  // Minute 3 grows from 4 to 9 and minute 4 brings 3, so 50 + 5 + 3 = 58. The late word raises the
  // high to 140 but leaves the close to minute 4.
  await expectWritten(page, 'VOLUME: 58.00')

  // Minute 9 lies in the next bar, with minutes 5 to 8 never heard. The newest page is asked for
  // again, and once more when pushes return to minute 4.
  push(9, 999, 1)
  await expectWritten(page, '收: 999.00')
  await expect.poll(() => market.asked.length).toBe(2)
  push(4, 116, 4)
  push(4, 117, 5)
  await expectWritten(page, '收: 117.00')
  await expect.poll(() => market.asked).toEqual(['5 newest', '5 newest', '5 newest'])
  await expect(page.locator('.klineInnerPage')).toContainText('117.00')
})

test('a wild price leaves the chart once its minute takes it back', async ({ page }) => {
  const { market, push } = await openChart(page)
  push(3, 130, 4)
  push(3, 130, 5, 1740)
  await expectWritten(page, '高: 1740.00')
  // The high is passed outright, since the default would keep 1740. A bar can't tell which minute
  // its high came from, so the newest page is asked for once to build it anew.
  push(3, 131, 6, 131)
  await expectWritten(page, '高: 131.00 低: 90.00 收: 131.00')
  expect(market.asked).toEqual(['5 newest', '5 newest'])
})

test('a wild price that a late history brings once more goes a minute later, and at once from the highest price of the day', async ({ page }) => {
  // Installed before the page opens, so that the minute's wait below can be skipped.
  await page.clock.install()
  const { market, push } = await openChart(page)
  const highest = page.locator('.day-figures dd').first()
  const before = await highest.textContent()
  push(3, 130, 4, 9_000_000)
  push(3, 130, 5, 9_000_000)
  await expect(highest).toContainText('9000000')
  // The history now holds the wild price too, so the first renewal brings it back to the chart,
  // while the header's figure already recovers from the push alone.
  market.newest.high = 9_000_000
  push(3, 131, 6, 131)
  await expect(highest).toHaveText(before ?? '')
  await expectWritten(page, '高: 9000000.00')
  market.newest = { high: 131, close: 131, ahead: 0 }
  await page.clock.fastForward(60_000)
  await expectWritten(page, '高: 131.00 低: 90.00 收: 131.00')
  expect(market.asked).toEqual(['5 newest', '5 newest', '5 newest'])
})

test('while the newest page is asked for anew the chart moves on, and each minute keeps its last word under a still pointer', async ({ page }) => {
  const { market, push } = await openChart(page, '1')
  let answer = () => {}
  // Keeps the renewal that follows the cut unanswered, until `answer` is called.
  market.held = new Promise((resolve) => { answer = resolve })
  market.cut()
  await expect.poll(() => market.asked.length).toBe(2)
  push(1, 130, 4)
  await expectWritten(page, '收: 130.00')
  push(1, 131, 5)
  push(2, 140, 1)
  await expectWritten(page, '收: 140.00')

  // the last but one
  const { x = 0, y = 0, width = 0 } = await page.locator('.k-line-chart').boundingBox() ?? {}
  // Moves the pointer left by 3 pixels at a time until the legend tells the bar of minute 1, which
  // closed at 131.
  for (let back = 100; !(await written(page)).includes('收: 131.00'); back += 3) {
    await page.mouse.move(x + width - back, y + 200)
    await page.waitForTimeout(50)
  }
  // The late page ends with minute 1 at 129, older than the pushed 131, and doesn't know minute 2.
  // It must overwrite neither the pushed close nor the bar under the pointer.
  market.newest = { high: 130, close: 129, ahead: 1 }
  answer()
  await page.waitForTimeout(1000)
  expect(await written(page)).toContain('收: 131.00')
})

test('a header that was asked for before a push leaves its price', async ({ page, misbehave }) => {
  const { market, push } = await openChart(page)
  await misbehave({ match: 'v1/kline/market_top', mode: 'slow', value: 2000 })
  const header = page.waitForResponse(/market_top/)
  market.cut()
  // A second subscription shows that the stream is back, while the slow header is still on its way
  // with an older price.
  await expect.poll(() => market.sent.filter(message => message.includes('"subscribe"')).length).toBeGreaterThan(1)
  push(3, 130, 4)
  await expect(page.locator('.newPrice b')).toContainText('130.00')
  await (await header).finished()
  await page.waitForTimeout(500)
  await expect(page.locator('.newPrice b')).toContainText('130.00')
})

test('the newest page is asked again when the day is over, and after the stream was lost', async ({ page }) => {
  const { market, push } = await openChart(page, 'D')
  // Minute 1440 is the next midnight. Two pushes there must cause one new request, not two.
  push(1440, 112, 2)
  push(1440, 113, 3)
  await expect.poll(() => market.asked).toEqual(['1440 newest', '1440 newest'])
  market.cut()
  await expect.poll(() => market.asked.length).toBe(3)
  await expectWritten(page, '收: 110.00')
})

test('going back brings an older page, however short, until there is none; a failed one is asked for again, and a renewal keeps the place', async ({ page }) => {
  await page.clock.install()
  const { market } = await openChart(page)
  await page.locator('.k-line-chart').click()
  market.isFailing = true
  // While requests fail, further key presses must not cause a flood: one older page is asked for
  // and no second until time has passed.
  await expect(async () => {
    for (let n = 0; n < 20; n++) await page.keyboard.press('Shift+ArrowRight')
    expect(market.asked).toEqual(['5 newest', '5 older'])
  }).toPass({ timeout: 20_000 })
  market.isFailing = false
  // Skips the pause after the failure, so that going back can ask again.
  await page.clock.fastForward(20_000)
  await expect(async () => {
    for (let n = 0; n < 20; n++) await page.keyboard.press('Shift+ArrowRight')
    expect(await written(page)).toContain('177.00')
  }).toPass({ timeout: 20_000 })
  // One failed request, one that brings the two bars left of the 302, and a last one that finds
  // nothing older.
  await expect.poll(() => market.asked).toEqual(['5 newest', '5 older', '5 older', '5 older'])

  market.cut()
  await expect.poll(() => market.asked.at(-1)).toBe('5 newest')
  await page.waitForTimeout(500)
  // The renewal after the cut must not throw the view back to the newest bar.
  expect(await written(page)).toContain('177.00')
})

test('however fast prices come while the chart is dragged into the past, each older page is asked for once and each bar stands once', async ({ page }) => {
  const read: number[] = []
  page.on('console', (message) => {
    const [, timestamp] = /"timestamp": (\d+)/.exec(message.text()) ?? []
    if (timestamp) read.push(Number(timestamp))
  })
  // In this mode the page logs the bar under the pointer to the console, which the listener above
  // collects. 900 bars make three full pages.
  const { market, push } = await openChart(page, '5', { count: 900, query: '?mode=__test__' })
  let volume = 0
  const pushing = setInterval(() => push(3, 110 + volume % 7, ++volume), 10)
  await page.mouse.move(900, 300)
  for (let n = 0; n < 20; n++) await page.mouse.wheel(0, 100)
  await expect(async () => {
    await page.mouse.move(100, 300)
    await page.mouse.down()
    await page.mouse.move(900, 300, { steps: 5 })
    await page.mouse.up()
    expect(market.reaches.length).toBeGreaterThan(3)
  }).toPass()
  clearInterval(pushing)

  // Emptied in place, as the listener keeps adding to this same array. Then the pointer sweeps
  // from right to left, so times must fall or repeat; a bar that stood twice would make one rise.
  read.length = 0
  await page.mouse.move(100, 300, { steps: 100 })
  expect(market.reaches.length).toBe(new Set(market.reaches).size)
  expect(read.length).toBeGreaterThan(50)
  expect(read).toEqual(read.toSorted((one, other) => other - one))
})

test('marks outlast a time without network, the other engine, another page and a reload, but not the pair', async ({ page, context }) => {
  const { market } = await openChart(page)
  await press(page, '斐波那契回调')
  for (const position of [{ x: 200, y: 150 }, { x: 400, y: 250 }]) await page.locator('.k-line-chart').click({ position })
  await expectWritten(page, '(61.8%)')
  await page.getByLabel('货币').selectOption('cny')
  await press(page, '行情分析')

  await context.setOffline(true)
  // The page must have noticed the loss before the network returns, or nothing would be renewed.
  await page.waitForFunction(() => !navigator.onLine)
  await context.setOffline(false)
  await expect.poll(() => market.asked).toEqual(['5 newest', '5 newest'])
  await expect(page.getByRole('button', { name: '行情分析' })).toHaveAttribute('aria-pressed', 'true')
  await press(page, '委单')
  await expect(page.getByLabel('货币')).toHaveValue('cny')
  await expectWritten(page, '(61.8%)')

  await press(page, '专业版')
  await expectWritten(page, 'RSI')
  // The other engine doesn't show the marks, yet they are there again on the way back.
  expect(await written(page)).not.toContain('61.8%')
  await press(page, '基本版')
  await expectWritten(page, '(61.8%)')
  await leaveAndReturn(page)
  await expectWritten(page, '(61.8%)')
  await page.reload()
  await expectWritten(page, '(61.8%)')
  await open(page, '/kline/binance_eth_usdt')
  // Each name is awaited before the next step, so that the pair really changes twice; otherwise
  // the marks might never have been dropped.
  await expect(page.locator('.pair-name')).toContainText('ETH')
  await open(page, `/kline/${PAIR}`)
  await expect(page.locator('.pair-name')).toContainText('BTC')
  await expectWritten(page, '收: 110.00')
  expect(await written(page)).not.toContain('61.8%')
})

test('indicators are chosen in the dialog and on the bar, and outlive a reload and the line of minutes', async ({ page }) => {
  await openChart(page)
  await expectWritten(page, /MA ?\(5,10,30,60\)/)
  await press(page, '指标')
  await dialog(page).getByRole('checkbox', { name: 'MA 3' }).click()
  await expectWritten(page, /MA ?\(5,10,60\)/)
  await dialog(page).getByRole('checkbox', { name: 'MACD' }).click()
  await dialog(page).getByRole('button', { name: 'MACD' }).click()
  // An emptied field falls back to 12, and 1500 is cut to 1000, hence MACD(12,1000,9) below.
  await dialog(page).getByLabel('短周期').fill('')
  await dialog(page).getByLabel('长周期').fill('1500')
  await expect(dialog(page).getByLabel('长周期')).toHaveValue('1000')
  await press(page, '确定')
  await expectWritten(page, /MACD ?\(12,1000,9\)/)
  await expect(onBar(page)).toHaveText(['VOL', 'MACD'])
  await press(page, 'SAR')
  await expectWritten(page, /SAR: \d/)

  await page.reload()
  await expectWritten(page, /MA ?\(5,10,60\)/)
  await expect(onBar(page)).toHaveText(['SAR'])
  // The line of minutes has a choice of its own: it begins with VOL, and KDJ chosen there leaves
  // SAR in place for the five-minute bars.
  await page.locator('button[data-period=line]').click()
  await expect(onBar(page)).toHaveText(['VOL'])
  await expect.poll(() => written(page)).not.toContain('MA60')
  await press(page, 'KDJ')
  await expect(onBar(page)).toHaveText(['KDJ'])
  await page.locator('button[data-period="5"]').click()
  await expect(onBar(page)).toHaveText(['SAR'])
})

test('a study that is longer than the loaded bars has older ones brought, as far as there are any', async ({ page }) => {
  const { market } = await openChart(page)
  await press(page, '指标')
  for (const [place, length] of ['301', '400'].entries()) await dialog(page).getByLabel('移动平均周期').nth(place).fill(length)
  await press(page, '确定')
  // With the older page there are 302 bars: enough for 301, whose closes are all 110, but not for
  // 400, which stays at dashes. The second older request finds the end, and no third may follow.
  await expectWritten(page, /MA301: 110.00 +MA400: --/)
  await page.waitForTimeout(500)
  expect(market.asked).toEqual(['5 newest', '5 older', '5 older'])
})

test('settings count at once, and each theme keeps its own colours', async ({ page }) => {
  await openChart(page)
  await press(page, '设置')
  await dialog(page).getByLabel('下跌').fill('#123456')
  await dialog(page).getByRole('tab', { name: '坐标轴' }).click()
  await dialog(page).getByLabel('百分比坐标').check()
  await expectWritten(page, ' 0.00% ')
  await expectWritten(page, / \d\d-\d\d 07:\d\d /)
  await dialog(page).getByRole('tab', { name: '时区' }).click()
  await dialog(page).getByLabel('时区').selectOption('Etc/UTC')
  await expectWritten(page, / 20:\d\d /)
  await page.keyboard.press('Escape')

  const changeTheme = () => page.getByRole('button', { name: /[亮暗]色/ }).click()
  await changeTheme()
  await press(page, '设置')
  await dialog(page).getByRole('tab', { name: '主图样式' }).click()
  await expect(dialog(page).getByLabel('下跌')).toHaveValue('#cf0e28')
  await dialog(page).getByLabel('下跌').fill('#654321')
  // The second theme is still on after the reload, so one change leads back to the first, whose
  // own #123456 must have stayed.
  await page.reload()
  await changeTheme()
  await press(page, '设置')
  await expect(dialog(page).getByLabel('下跌')).toHaveValue('#123456')
  await press(page, '恢复默认')
  await expect(dialog(page).getByLabel('下跌')).toHaveValue('#f0556a')
  // The reset brings back the colour but leaves the percentage axis, which was set under another
  // tab.
  await expectWritten(page, ' 0.00% ')
})
