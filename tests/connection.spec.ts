/*
 * These tests check how the client keeps its WebSocket connection and how it recovers from lost
 * code, failed answers and a silent stream. `startAt` loads the client afresh, records each socket
 * from then on and returns a check of their states, which the connection tests call after each
 * change of route, visibility or network. Other tests break requests or the stream itself, then
 * watch for retries, some with a controlled clock.
 */
import type { Page, WebSocket, WebSocketRoute } from '@playwright/test'
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

/**
 * An own property on `document` shadows the built-in getter. It must be configurable, or the
 * second call with another value would throw. The event comes after the change, so that listeners
 * read the new value.
 */
const setHidden = (page: Page, hidden: boolean) => page.evaluate((value) => {
  Object.defineProperty(document, 'hidden', { value, configurable: true })
  document.dispatchEvent(new Event('visibilitychange'))
}, hidden)

/** Starts the client at a path. Gives a check of the connections that it has made since: which are open, which closed. */
async function startAt(page: Page, path: string) {
  // Going through a blank page forces a full load, as a change of the hash alone would keep the
  // document and its sockets. It also ends the former page's connections before counting starts.
  await page.goto('about:blank')
  const sockets: WebSocket[] = []
  page.on('websocket', socket => sockets.push(socket))
  await page.goto(`/#${path}`)
  await page.locator('main > *').first().waitFor({ state: 'attached' })
  // Sockets are listed in the order of their creation, and closed ones stay in the list. Thus
  // ('closed', 'open') means that the first was replaced by a second, and no arguments mean that
  // none was ever made.
  return (...states: ('open' | 'closed')[]) =>
    expect.poll(() => sockets.map(socket => socket.isClosed() ? 'closed' : 'open')).toEqual(states)
}

test('one connection serves whoever holds a channel, while the window is shown', async ({ page }) => {
  const expectConnections = await startAt(page, '/ath')
  await expectConnections()
  await open(page, '/futures')
  await expectConnections('open')
  await open(page, '/')
  await expect(page.getByRole('row', { name: 'Bitcoin' }).first()).toBeVisible()
  // Still a single entry: the home page took over the connection of the futures page instead of
  // making another.
  await expectConnections('open')

  await setHidden(page, true)
  await expectConnections('closed')
  await setHidden(page, false)
  await expectConnections('closed', 'open')
  await open(page, '/ath')
  await expectConnections('closed', 'closed')
})

test('the K-line page connects again with the network, but after a long absence only by a reload', async ({ page, context }) => {
  const expectConnections = await startAt(page, '/kline/binance_btc_usdt?shortTimeMode=1')
  await expectConnections('open')
  await context.setOffline(true)
  // The page must have noticed the loss before the network returns, or the two switches could pass
  // unseen.
  await page.waitForFunction(() => !navigator.onLine)
  await context.setOffline(false)
  await expectConnections('closed', 'open')

  await setHidden(page, true)
  // No clock is installed here, so the absence passes in real time and the assertion needs a
  // longer limit.
  await expect(page.getByText('由于您离开页面时间过长')).toBeVisible({ timeout: 15_000 })
  await setHidden(page, false)
  // Showing the window again must not connect; only the press on the button adds the third socket.
  await expectConnections('closed', 'closed')
  await page.getByRole('button', { name: '重新加载' }).click()
  await expectConnections('closed', 'closed', 'open')
})

test('code that didn’t load comes with the next try', async ({ page }) => {
  await page.clock.install()
  await page.goto('about:blank')
  // Only the first request for this chunk is aborted, so the retry gets the real code.
  await page.route(/assets\/brief-/, route => route.abort(), { times: 1 })
  await open(page, '/')
  await expect(page.getByText('加载失败').first()).toBeVisible()
  await page.clock.fastForward(20_000)
  await expect(page.locator('.data-table').first()).toContainText('BTC')
})

test('after a failure a press asks at once, and with the first answer all the rest comes back', async ({ page, misbehave }) => {
  await misbehave({ mode: 'status', value: 503 })
  await page.reload()
  const again = page.getByRole('button', { name: '重试' })
  await expect(again.first()).toBeVisible()
  await expect(page.getByText('总市值 --')).toBeVisible()
  await misbehave({ mode: 'normal' })
  // One button is pressed, yet all of them must be gone at the end, so the other parts have to
  // recover without a press of their own.
  await again.first().click()
  await expect(page.locator('.data-table').first()).toContainText('BTC')
  await expect(page.getByText('总市值 --')).toBeHidden()
  await expect(again).toHaveCount(0)
})

test('a press on 重试 in a chart reaches it through the canvas', async ({ page, misbehave }) => {
  await misbehave({ match: 'coin/coin_mkt', mode: 'code', times: 1 })
  await open(page, '/charts')
  const chart = page.locator('.themed-chart').filter({ hasText: '加载失败' })
  await chart.getByText('重试').click()
  // The locator includes the failure text, so a count of zero means that the message has gone, not
  // the chart.
  await expect(chart).toHaveCount(0)
})

/**
 * Each entry handles a socket of the page in place of a server, as neither connects to one. The
 * second replies to each message after 20 ms, which keeps the connection alive but brings no data.
 */
const faults: Record<string, (socket: WebSocketRoute) => void> = {
  'drops each connection': socket => void socket.close(),
  'says nothing but "ping"': socket => socket.onMessage(() => void setTimeout(() => socket.send(Buffer.from('ping')), 20)),
}
for (const [trouble, answer] of Object.entries(faults)) {
  test(`while the stream ${trouble}, the list that it feeds is asked for about once a minute`, async ({ page }) => {
    let asked = 0
    page.on('request', request => asked += request.url().includes('web-coinrank?') ? 1 : 0)
    await page.routeWebSocket(/zuzavozizo/, answer)
    await page.clock.install()
    await startAt(page, '/')
    await expect(page.locator('.data-table').first()).toContainText('BTC')
    // The requests of the first load don't count, only the repeated ones.
    asked = 0
    // Thirty steps of 20 seconds make ten minutes of page time. `runFor` fires every timer on the
    // way, and the short real pause lets socket replies arrive, since those don't follow the
    // page's clock.
    for (let time = 0; time < 10 * 60; time += 20) {
      await page.clock.runFor(20_000)
      await page.waitForTimeout(70)
    }
    // One request a minute would give about 10, and 7 to 13 are accepted.
    expect(asked).toBeGreaterThan(6)
    expect(asked).toBeLessThan(14)
  })
}

for (const [trouble, place] of Object.entries({ hangs: 3, fails: 4 })) {
  test(`a page that ${trouble} on its line comes at once over another`, async ({ page, servers }) => {
    // The number is added to the port at the end of the service's address: port 4000 with a place
    // of 3 would become 4003.
    await page.evaluate(line => localStorage.setItem('baseUrl', line), servers.service.replace(/\d+$/, port => String(Number(port) + place)))
    await open(page, '/currencies/bitcoin/')
    // Only a failing line leads to an error page. A hanging one gives no such sign, so the test
    // goes straight on to the switch.
    if (trouble === 'fails') await expect(page.locator('.errorPage')).toBeVisible()
    await page.getByRole('button', { name: '节点切换' }).click()
    await page.getByRole('dialog').locator('li', { hasText: '正常' }).first().click()
    await expect(page.getByRole('heading', { name: /Bitcoin|BTC/ }).first()).toBeVisible()
    await expect(page.locator('[aria-busy=true]')).toHaveCount(0)
  })
}
