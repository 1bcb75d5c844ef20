/*
 * Drives the K-line page's pro chart and the candle widget on a coin's page, and judges them
 * mostly by the words painted on their canvases. Canvas text is not in the DOM, so recording
 * starts before each test opens a page, and the tests then poll what was written. Buttons, dialogs
 * and pressed states are read from the DOM as usual. A test first waits for a painted figure,
 * which shows that the chart has data, and only then clicks or draws at fixed coordinates.
 */
import type { Page } from '@playwright/test'
import { expectWritten, recordWriting, written } from './canvas'
import { expect, open, test } from './fixtures'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const dialog = (page: Page) => page.getByRole('dialog')
const onBar = (page: Page) => page.locator('.study_bar [aria-pressed=true]')
/**
 * It passes at the first poll that lacks the text, so it would also pass before anything is
 * painted. Wait for some other text first, as the reload below does with DIF before it denies MA5.
 */
const expectNotWritten = (page: Page, text: string) => expect.poll(() => written(page)).not.toContain(text)

test.beforeEach(({ page }) => recordWriting(page))

async function openPro(page: Page) {
  await open(page, '/kline/binance_btc_usdt')
  await button(page, '专业版').click()
  // A digit after RSI1 means that the study has been computed from loaded candles, so callers can
  // act on the chart at once.
  await expectWritten(page, /RSI1: \d/)
}

async function openWidget(page: Page) {
  await open(page, '/currencies/bitcoin?mode=test')
  await page.getByRole('tab', { name: 'K线' }).click()
  await expectWritten(page, /收: \d/)
}

test('the pro chart keeps its studies, even none, and settings that are not the base chart\'s; evened candles stand beside the market\'s price', async ({ page }) => {
  await openPro(page)
  await expectWritten(page, /BTC\/USDT现货 · Binance +开:.*MA ?\(5,10\)/)
  await button(page, 'MACD').click()
  // One pressed entry means that MACD took the place of RSI and did not join it.
  await expect(onBar(page)).toHaveText(['MACD'])
  await expectNotWritten(page, 'RSI')
  await button(page, '指标').click()
  // Each click toggles. From MA(5,10), MA60 goes on, MA5 goes off and BOLL goes on, which leaves
  // MA(10,60) and BOLL(5,2).
  for (const name of ['MA60', 'MA5', 'BOLL']) await dialog(page).getByText(name, { exact: true }).click()
  await expectWritten(page, /MA ?\(10,60\).*BOLL ?\(5,2\)/)
  // These are the three still on, so the main pane ends with no study. After the reload MA5 must
  // stay away, which shows that an empty choice is kept and not replaced by the default.
  for (const name of ['MA60', 'MA10', 'BOLL']) await dialog(page).getByRole('checkbox', { name, exact: true }).click()
  await page.keyboard.press('Escape')
  await button(page, '设置').click()
  await dialog(page).getByLabel('蜡烛图样式').selectOption('heikin_ashi')
  // A Heikin-Ashi close is an average of the candle's four prices, so the market's price has to be
  // written separately. Both sides are read again in each poll because the price may move between
  // them.
  await expect.poll(async () => (await written(page)).includes(await page.locator('.newPrice b').textContent() ?? '')).toBe(true)

  await page.reload()
  await expectWritten(page, /DIF: -?\d/)
  await expectNotWritten(page, 'MA5')
  // The second press on the active study turns it off, so the bar below the chart may be empty
  // too.
  await button(page, 'MACD').click()
  await expect(onBar(page)).toHaveCount(0)
  // The pro chart must still have the evened candles chosen before the reload, while the base
  // chart shows its own solid ones.
  for (const [engine, shape] of [['专业版', 'heikin_ashi'], ['基本版', 'candle_solid']] as const) {
    await button(page, engine).click()
    await expectWritten(page, /收: \d/)
    await button(page, '设置').click()
    await expect(dialog(page).getByLabel('蜡烛图样式')).toHaveValue(shape)
    await page.keyboard.press('Escape')
  }
})

test('marks are drawn, written on, locked and cleared', async ({ page }) => {
  // The pointer travels in two steps before the press, so the chart receives moves at the spot
  // before the click.
  const click = (x: number, y: number, side: 'left' | 'right' = 'left') =>
    page.mouse.move(x, y, { steps: 2 }).then(() => page.mouse.click(x, y, { button: side }))
  // This matches each pressed button among the drawing tools, the lock and the magnet included, so
  // the counts below cover more than the tool in use.
  const inHand = page.locator('.drawing-tools [aria-pressed=true]')
  await openPro(page)
  await button(page, '线段').click()
  await expect(inHand).toHaveAccessibleName('线段')
  // Pressing the chosen tool again puts it away without a mark.
  await button(page, '线段').click()
  await expect(inHand).toHaveCount(0)

  // The brush draws while the button is held and is laid down on release, unlike the tools that
  // take single clicks.
  await button(page, '画笔').click()
  await page.mouse.move(200, 300)
  await page.mouse.down()
  await page.mouse.move(300, 380, { steps: 5 })
  await page.mouse.up()
  await expect(inHand).toHaveCount(0)

  await button(page, '注释').click()
  await click(400, 300)
  await expect(dialog(page).getByRole('textbox')).toBeFocused()
  // Leaving the text window with Escape must also take away the mark and its '…' placeholder.
  await page.keyboard.press('Escape')
  await expectNotWritten(page, '…')
  await button(page, '注释').click()
  await click(500, 300)
  await dialog(page).getByRole('textbox').fill('突破')
  await page.keyboard.press('Enter')
  await expectWritten(page, '突破')

  await button(page, '锁定').click()
  await button(page, '磁吸').click()
  await button(page, '斐波那契回调').click()
  await click(600, 250)
  // an axis takes no point of a mark
  for (const [x, y] of [[1020, 300], [600, 735]] as const) await click(x, y)
  // Lock, magnet and the unfinished retracement make three. Had either click on an axis counted as
  // the second point, the tool would have been released and only two would be left.
  await expect(inHand).toHaveCount(3)
  await click(700, 450)
  await expect(inHand).toHaveCount(2)
  // A right click removes a mark. This one comes while the marks are locked, so the note must
  // survive it; the same click after unlocking removes the note.
  await click(500, 284, 'right')
  await button(page, '锁定').click()
  await expectWritten(page, '61.8%')
  await expectWritten(page, '突破')
  await click(500, 284, 'right')
  await expectNotWritten(page, '突破')
  await button(page, '清除全部').click()
  await expectNotWritten(page, '61.8%')
})

test('a pane that was dragged higher keeps its height when another study takes its place', async ({ page }) => {
  // Canvases of 60 px or less are dropped, and the last one left in document order is taken as the
  // lowest pane.
  const heightOfLast = () => page.locator('.k-line-chart canvas').evaluateAll(all => all.map(canvas => canvas.clientHeight).filter(height => height > 60).at(-1))
  await openPro(page)
  await expect.poll(heightOfLast).toBe(100)
  // The drag pulls the pane's upper border from 620 to 560, so 60 px are added to 100 and the pane
  // is 160 high.
  await page.mouse.move(500, 620)
  await page.mouse.down()
  await page.mouse.move(500, 560, { steps: 5 })
  await page.mouse.up()
  await expect.poll(heightOfLast).toBe(160)
  await button(page, 'MACD').click()
  await expectWritten(page, /DIF: -?\d/)
  // Read once, without polling: the height must already be right when the new study has been
  // painted.
  expect(await heightOfLast()).toBe(160)
})

test('twenty switches of pair and interval leave no chart, channel or socket behind', async ({ page }) => {
  test.slow()
  const sockets: { isClosed(): boolean }[] = []
  const channels = new Set<string>()
  page.on('websocket', (socket) => {
    sockets.push(socket)
    socket.on('framesent', ({ payload }) => {
      // The 'pong' frame is not JSON and would make the parse throw, so it stands for a message
      // without channels.
      const { op, args = [] }: { op?: string, args?: string[] } = payload === 'pong' ? {} : JSON.parse(String(payload))
      // The set replays the traffic: a subscription adds a channel, another operation takes it
      // out. What remains at the end is what the page still listens to.
      for (const channel of args) channels[op === 'subscribe' ? 'add' : 'delete'](channel)
    })
  })
  await openPro(page)
  // Weak references let the elements be collected while they are counted. The array lives in the
  // page, so the document must not be loaded anew during the rounds.
  const charts = await page.evaluateHandle(() => new Array<WeakRef<Element>>())
  const pairs = ['binance_eth_usdt', 'okex_btc_swap_usdt', 'binance_btc_usdt']
  for (let n = 0; n < 20; n++) {
    // Rounds 0 to 9 run on the pro chart and 10 to 19 on the base chart, so both have to clean up.
    if (n === 10) await button(page, '基本版').click()
    await page.locator('.k-line-chart').waitFor({ state: 'attached' })
    await charts.evaluate(all => document.querySelectorAll('.k-line-chart').forEach(chart => all.push(new WeakRef(chart))))
    const id = pairs[n % 3]
    // The wait starts together with the navigation, so a quick request is not missed. The start
    // page has the third pair and round 0 opens the first, so each round really changes the pair.
    await Promise.all([page.waitForRequest(new RegExp(`tickerid=${id}&period=.*reach`)), open(page, `/kline/${id}`)])
    await page.getByRole('combobox', { name: '周期' }).selectOption(n % 2 ? '5' : '60')
  }
  await expectWritten(page, /收: \d/)

  expect(await charts.evaluate(all => all.length)).toBe(20)
  await expect.poll(async () => {
    // Collection is asked for again in each poll, since an element may still be held at the first
    // one.
    await page.requestGC()
    return charts.evaluate(all => all.filter(chart => chart.deref()).length)
  }).toBe(0)
  expect(channels).toContain('kline_1min:okex_btc_swap_usdt')
  // The last round is 19, and 19 % 3 is 1, so only channels of the second pair may be left.
  expect([...channels].filter(channel => !channel.endsWith(':okex_btc_swap_usdt'))).toEqual([])
  expect(sockets.map(socket => socket.isClosed())).toEqual([false])
})

test('the coin\'s candles keep a period of their own, and are saved as a picture', async ({ page }) => {
  await openWidget(page)
  const list = page.getByRole('combobox', { name: '周期' })
  await expect(page.locator('.pair-quote')).toHaveText(/^BTC\/USDTBinance\$\d+\.\d\d[+-][\d.-]+%$/)
  await expect(button(page, '5分')).toHaveAttribute('aria-pressed', 'true')
  // A week is 7 × 24 × 60 = 10080 minutes, which is how the request names the period.
  await Promise.all([page.waitForRequest(/period=10080/), list.selectOption('1W')])
  await expect(list.locator('button')).toHaveText('周线')
  await button(page, '30分').click()
  // The list shows a period's name only while that period was chosen from it. With one from the
  // buttons it falls back to its own title.
  await expect(list.locator('button')).toHaveText('周期')
  // The widget stores its period under its own key and leaves the K-line page's key unset.
  expect(await page.evaluate(() => [localStorage.currencies_klineIntervals, localStorage.klineIntervals])).toEqual(['30', undefined])

  await expect(page.locator('.candle-plot')).toHaveAttribute('aria-busy', 'false')
  const [picture] = await Promise.all([page.waitForEvent('download'), button(page, '保存').click()])
  expect(picture.suggestedFilename()).toMatch(/^BTC_USDT Binance [\d-]{10} \d\d时\d\d分\d\d秒\.png$/)

  // Makes the export throw, to see that a failure is reported and the button can be used again.
  await page.evaluate(() => { HTMLCanvasElement.prototype.toDataURL = () => { throw new Error('no room') } })
  await button(page, '保存').click()
  await expect(page.getByText('保存失败')).toBeVisible()
  await expect(button(page, '保存')).toBeEnabled()
})

test('without the pair\'s header the coin\'s candles still show, and tell the price', async ({ page }) => {
  // Aborts the requests that name a pair but carry no `reach`. The candle requests carry it, as
  // the wait in the switching test shows, and go through.
  await page.route(({ searchParams }) => searchParams.has('tickerid') && !searchParams.has('reach'), route => route.abort())
  await openWidget(page)
  await expect(page.locator('.pair-quote')).toHaveText(/^bitcoin\$[\d.]+--%$/)
})
