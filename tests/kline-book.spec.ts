/*
 * Checks the order book and the trades, in the panel beside the chart and on the page of the deep
 * book. `ownStream` stands in for the socket of the service: it records the subscribed channels
 * and lets a test push frames or cut the line, while first loads still come over HTTP. Later tests
 * turn to the outside exchange, whose sockets are watched, dropped or left silent to see that the
 * page connects again.
 */
import type { Page, WebSocketRoute } from '@playwright/test'
import { expect, open, test } from './fixtures'

const CONTRACT = 'huobipro_btc_cq_usd'

/** Takes the place of the service's stream. */
async function ownStream(page: Page) {
  // The channels subscribed at this moment: `subscribe` adds the names in `args`, any other `op`
  // takes them out. Tests read it to see whether a closed panel has let go of its channel.
  const held = new Set<string>()
  let socket: WebSocketRoute | undefined
  await page.routeWebSocket(/zuzavozizo/, (route) => {
    // Each new connection replaces the last, and `push` and `cut` look it up when called, so they
    // still work after a loss.
    socket = route
    route.onMessage((message) => {
      const { op, args } = JSON.parse(String(message))
      for (const channel of args) held[op === 'subscribe' ? 'add' : 'delete'](channel)
    })
  })
  return { held, cut: () => socket?.close(), push: (ch: string, data: unknown) => socket?.send(Buffer.from(JSON.stringify({ ch, data }))) }
}

/**
 * In seconds, and a minute ahead of the clock, so that pushed trades are newer than the loaded
 * ones.
 */
const soon = () => Math.floor(Date.now() / 1000) + 60
/**
 * One string for each row. The cells are joined by spaces, as their texts would otherwise run
 * together and couldn't be split again.
 */
const cells = (page: Page, rows: string) => page.locator(rows).evaluateAll(all => all.map(row => [...row.children].map(cell => cell.textContent).join(' ')))
const showPanel = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('the panel shows the book of its own pair alone, and asks for it again after the stream was lost', async ({ page }) => {
  const stream = await ownStream(page)
  await open(page, `/kline/${CONTRACT}`)
  await expect(page.locator('.handicap li')).toHaveCount(20)
  await expect(page.locator('.handicap .head')).toHaveText('10档价格(USD)数量(张)')
  await page.locator('.depthChart canvas').hover({ position: { x: 200, y: 50 } })
  await expect(page.getByText(/价格：[\d.]+深度：\d+/)).toBeVisible()
  // The pointer rests on the depth chart, so its tip must follow the new book without being moved.
  stream.push(`depth_10:${CONTRACT}`, { sells: [[70001, 7]], buys: [[70000, 2]] })
  await expect(page.getByText(/价格：70001[.0]*深度：7$/)).toBeVisible()

  stream.push(`depth_10:${CONTRACT}`, { sells: [[70001.5, 0.5], [70002, 3]], buys: null })
  // This channel is the pair's own name with one letter more; a match by beginning alone would let
  // it overwrite the book.
  stream.push(`depth_10:${CONTRACT}t`, { sells: [[1, 1]], buys: [[1, 1]] })
  // Asks stand with the dearest on top, so 卖2 comes before 卖1. `buys: null` counts as an empty
  // side and gives the one note that there is no data.
  await expect.poll(() => cells(page, '.handicap li')).toEqual([expect.stringMatching(/^卖2 70002\.0+ 3\.0$/), expect.stringMatching(/^卖1 70001\.50* 0\.5$/)])
  await expect(page.locator('.handicap').getByText('暂无数据')).toHaveCount(1)

  stream.cut()
  // Nothing has been pushed since the cut, so 20 rows can only come from a new load.
  await expect(page.locator('.handicap li')).toHaveCount(20)
  stream.push(`depth_10:${CONTRACT}`, { sells: [[70001, 7]], buys: [[70000, 2]] })
  await expect(page.locator('.handicap li')).toHaveCount(2)
})

test('every pushed trade is listed and moves the header; the filter counts once it is confirmed, and outlasts other panels, as the book does', async ({ page }) => {
  const stream = await ownStream(page)
  let booksAsked = 0
  page.on('request', request => booksAsked += Number(request.url().includes('kline/depths')))
  await open(page, `/kline/${CONTRACT}`)
  await showPanel(page, '成交数据')
  const rows = page.locator('.trades li')
  await expect(rows).toHaveCount(20)

  for (let count = 1; count <= 101; count++) stream.push(`trade:${CONTRACT}`, [[soon(), 900000 + count, count % 2, 0.001, count]])
  // Of 101 trades the newest 100 stay, with amounts from 101 down to 2. The fourth cell holds the
  // amount.
  await expect.poll(async () => (await cells(page, '.trades li')).map(row => Number(row.split(' ')[3]))).toEqual(Array.from({ length: 100 }, (_, place) => 101 - place))

  await showPanel(page, '筛选')
  await page.getByRole('combobox', { name: '数量' }).selectOption('between')
  await page.getByPlaceholder('数量低点').fill('九十六')
  await showPanel(page, '确定')
  await expect(page.getByText('数量只能输入数字')).toBeVisible()
  // Full-width digits count as 96, whereas the Chinese numeral above was refused.
  await page.getByPlaceholder('数量低点').fill('９６')
  await page.getByLabel('仅卖出').check()
  await expect(rows).toHaveCount(100)
  await showPanel(page, '确定')
  // The upper bound was left empty, so the filter takes 96 and more. Odd counts were pushed as
  // sells, which leaves 101, 99 and 97.
  await expect(rows).toHaveText([/卖出.*101$/, /卖出.*99$/, /卖出.*97$/])

  await showPanel(page, '委单')
  await expect(page.locator('.newPrice b')).toContainText('900101')
  await expect.poll(() => stream.held.has(`trade:${CONTRACT}`)).toBe(false)

  await showPanel(page, '自选')
  await showPanel(page, '成交数据')
  await expect.poll(() => stream.held.has(`trade:${CONTRACT}`)).toBe(true)
  // One sell and one buy, both within the bound: if the filter had been forgotten, the buy of 99
  // could be listed too.
  stream.push(`trade:${CONTRACT}`, [[soon(), 900000, 1, 0.001, 98], [soon(), 900000, 0, 0.001, 99]])
  await expect(rows.first()).toHaveText(/卖出.*98$/)
  expect(booksAsked).toBe(1)
})

test('a loaded trade of a spot pair tells its coins, not its worth', async ({ page }) => {
  // The last value is the worth, 64000 × 0.25 = 16000. The row must end with the 0.25 coins
  // instead.
  await page.route(/v1\/kline\/trades/, route => route.fulfill({ json: { code: 200, data: { data: [['1700000000000', '64000', '0', '0.25', 16000]] } } }))
  await open(page, '/kline/huobipro_btc_usdt')
  await showPanel(page, '成交数据')
  await expect(page.locator('.trades li').last()).toHaveText(/买入64000\.0+0\.250*$/)
})

test('the page of the deep book keeps a push over a slower load, and totals its asks from the top', async ({ page, misbehave }) => {
  await misbehave({ match: 'v1/kline/depths', mode: 'slow', value: 1500 })
  const stream = await ownStream(page)
  const loaded = page.waitForResponse(/kline\/depths/)
  await open(page, `/kline/handicap/${CONTRACT}`)
  await expect(page.locator('.breadnav')).toContainText('BTC/USD当季-')
  // A push before the subscription wouldn't be heard. The slow load is still under way here and
  // must not replace the pushed book when it ends.
  await expect.poll(() => stream.held.has(`depth:${CONTRACT}`)).toBe(true)
  stream.push(`depth:${CONTRACT}`, { sells: [[3, 1], [4, 2]], buys: [[2.125, 5], [1, 6]] })
  await (await loaded).finished()
  await expect(page.locator('.trades li')).toHaveCount(50)
  // Bids add up downwards, 5 and then 5 + 6 = 11. Asks also start at the top, though the best one
  // is at the bottom: 2, then 2 + 1 = 3.
  await expect.poll(() => cells(page, '.sides li')).toEqual(['买1 2.125 5 5', '买2 1.000 6 11', '卖2 4.000 2 2', '卖1 3.000 1 3'])
})

test('a spot pair of the outside exchange is heard from there, again after a loss, and no longer once the page is left', async ({ page, misbehave }) => {
  const sockets: { isClosed(): boolean }[] = []
  page.on('websocket', socket => socket.url().endsWith('/stream?streams=btcusdt@aggTrade/btcusdt@depth20') && sockets.push(socket))
  await open(page, '/kline/handicap/binance_btc_usdt')
  await expect(page.locator('.buys li')).toHaveCount(20)

  // Waited for from before the drop, since the trades missed in between are loaded at once.
  const missed = page.waitForRequest(/kline\/trades/)
  await misbehave({ mode: 'drop' })
  await missed
  await expect.poll(() => sockets.length, { timeout: 8000 }).toBe(2)
  const newest = page.locator('.trades li').first()
  // A changed first row shows that trades flow again, and not merely that a socket is open.
  await expect(newest).not.toHaveText(await newest.textContent() ?? '')

  await open(page, '/kline/handicap/binance_nothing_usdt')
  await expect(page.getByText('你访问的页面不存在，返回上一页')).toBeVisible()
  await expect.poll(() => sockets.every(socket => socket.isClosed())).toBe(true)
  await open(page, '/kline/handicap/binance_btc')
  await expect(page.getByText('秒钟之后')).toBeVisible()
})

test('an outside exchange that falls silent is heard again over a new connection', async ({ page }) => {
  let connections = 0
  // The socket is accepted but never answered, so to the page it looks open and silent.
  await page.routeWebSocket(/streams=btcusdt/, () => { connections++ })
  await page.clock.install()
  await open(page, '/kline/handicap/binance_btc_usdt')
  await expect.poll(() => connections).toBe(1)
  // `runFor` fires the timers one after another as time passes, so a repeated check for silence
  // gets its turns.
  await page.clock.runFor(75_000)
  await expect.poll(() => connections).toBe(2)
})
