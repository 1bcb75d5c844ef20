/*
 * Checks how the reader gets about: header figures, drawers, account menu, addresses, history,
 * scroll position and page code that arrives late or not at all. The routes lie behind the '#', so
 * most moves stay within one document, and the tests that need a real load change the part before
 * it or reload. Scrolling happens in the app's container and not in the window, so positions are
 * read from there. Tests about failing or slow loading set up their routes before the step that
 * triggers the request.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

const pageArea = (page: Page) => page.locator('.app_container')
/**
 * scrollTop can be a fraction, so it is rounded to let positions be compared exactly.
 */
const scrolled = (page: Page) => pageArea(page).evaluate(area => Math.round(area.scrollTop))

test('the figures of the market count whatever code comes with them, and a missing one shows as such', async ({ page, misbehave }) => {
  const data = { codetotal: 1200, tokentotal: 34, marketcapvol: 2.53e12, btcpropotion: 52.1, usdt_price_cny: 0, exchangerate: 0.125, gas: 12.9 }
  await misbehave({ match: 'home/global', mode: 'body', value: { code: 500, data } })
  await page.reload()
  // The figures count although the code is 500. 1200 + 34 gives 1,234, 1 / 0.125 gives ¥8, and the
  // gas of 12.9 is cut to 12, not rounded. The absent volume and the USDT price of 0 both show as
  // '--'.
  await expect(page.locator('.navbar .figures li')).toHaveText([
    '虚拟币 1,234', '总市值 $2.53万亿', '总成交额 --', 'BTC占比 52.10%', 'USDT场外 --', 'USD汇率 ¥8', 'ETH Gas 12Gwei',
  ])
})

test('the tip on the theme covers no figure of a large market', async ({ page, misbehave }) => {
  const data = { codetotal: 18_345, tokentotal: 9999, marketcapvol: 3.87e12, vol24h: 1.3901e11, btcpropotion: 57.39, usdt_price_cny: 7.24, exchangerate: 0.13831, gas: 123 }
  await misbehave({ match: 'home/global', mode: 'body', value: { code: 200, data } })
  await page.reload()
  const last = page.locator('.navbar .figures li').last()
  // Waits for the served value, so that the boxes are measured with the long figures in place.
  await expect(last).toContainText('123Gwei')
  const [figure, tip] = await Promise.all([last.boundingBox(), page.locator('.theme-switch .tip').boundingBox()])
  // The gap runs from the right edge of the figure to the left edge of the tip. If either has no
  // box, the expression is not a number and the check fails.
  expect(figure && tip && tip.x - figure.x - figure.width).toBeGreaterThan(0)
})

test('the drawers lead to six hot concepts, and to the window that tells how to add a project', async ({ page }) => {
  const menu = (name: string) => page.locator('.menus > li > a', { hasText: name })
  const concepts = page.locator('.drawer .title')
  await menu('板块').hover()
  // Seven titles are the six concepts and the closing link to more of them.
  await expect(concepts).toHaveCount(7)
  await expect(concepts.last()).toHaveText('更多概念板块...')
  await concepts.first().click()
  await expect(page).toHaveURL(/#\/concept\/\d+\.html$/)
  await expect(page.locator('.drawer')).toBeHidden()

  await menu('DeFi').hover()
  await page.getByRole('button', { name: '添加项目' }).click()
  await expect(page.getByRole('dialog', { name: '添加项目' })).toContainText('发送到该邮箱')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toBeHidden()

  // with the keyboard alone
  await page.mouse.move(0, 0)
  // Focus alone opens the drawer, and two tabs lead to its second stop.
  await menu('行情').focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await expect(page.getByRole('link', { name: '交易平台排行' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(page.locator('.drawer')).toBeHidden()
  // Escape must leave the focus at the menu entry, so that the next Tab goes on to 钱包 and not to a
  // link in the hidden drawer.
  await page.keyboard.press('Tab')
  await expect(menu('钱包')).toBeFocused()
})

test('the menu of the account goes with the keyboard that opened it', async ({ page, logIn }) => {
  await logIn()
  const face = page.locator('.account .face')
  const entries = page.locator('.account .panel').getByRole('link')
  await face.press('Enter')
  // Escape from within the entries hands the focus back to the button that opened them; otherwise
  // it would be lost with the entries.
  await entries.last().press('Escape')
  await expect(face).toBeFocused()
  await expect(entries).toHaveCount(0)

  await face.press('Enter')
  // Tabbing out past the logout button closes the menu as well.
  await page.getByRole('button', { name: '退出登录' }).press('Tab')
  await expect(entries).toHaveCount(0)
})

test('an unknown address says so, and leads home after ten seconds', async ({ page }) => {
  // The clock is replaced before the page opens, so the page's timer is made on it and ten seconds
  // pass at once.
  await page.clock.install()
  await open(page, '/xyz')
  await expect(page.getByText('你访问的页面不存在')).toBeVisible()
  await expect(page).toHaveURL(/#\/xyz$/)
  await page.clock.runFor(10_000)
  await expect(page).toHaveURL(/#\/$/)
  await expect(page.getByText('你访问的页面不存在')).toBeHidden()
})

test('the address of a coin gets its closing "/", and the way back skips the one without', async ({ page }) => {
  await open(page, '/currencies/bitcoin?from=home')
  await expect(page).toHaveURL(/#\/currencies\/bitcoin\/\?from=home$/)
  // The closing slash must replace the history entry, not add one. Otherwise back would land on
  // the address without it and be sent forward again.
  await page.goBack()
  await expect(page).toHaveURL(/#\/$/)
})

test('an address that names the document leads to the route behind its "#"', async ({ page }) => {
  // Both forms end at the same route, and one step back leads to the start page, so the correction
  // leaves no entry of its own.
  for (const path of ['/#/exchange/dex?page=2', '/index.html/#/exchange/dex?page=2']) {
    await open(page, path)
    await expect(page).toHaveURL(/\/#\/exchange\/dex\?page=2$/)
    await page.goBack()
    await expect(page).toHaveURL(/\/#\/$/)
  }
})

test('a new page begins at its top, and back leads to the place where the old one was left', async ({ page }) => {
  // A window 400 px high makes sure that the area has something to scroll.
  await page.setViewportSize({ width: 1366, height: 400 })
  await pageArea(page).evaluate(area => { area.scrollTop = 50 })
  await expect.poll(() => scrolled(page)).toBe(50)
  // The click is made in the page itself. Playwright's own click would first scroll the link into
  // view and so change the position under test.
  await page.locator('a[href="#/calendar/"]').first().evaluate((link: HTMLElement) => link.click())
  await expect.poll(() => scrolled(page)).toBe(0)
  await page.goBack()
  await expect.poll(() => scrolled(page)).toBe(50)
})

test('back finds its place in a list that grows again slowly', async ({ page, misbehave }) => {
  await open(page, '/author/10000211')
  const articles = page.locator('.growing-rows a[href*="/news/"]')
  const first = await articles.count()
  await page.getByRole('button', { name: '查看更多' }).last().click()
  await expect.poll(() => articles.count()).toBeGreaterThan(first)
  await articles.last().scrollIntoViewIfNeeded()
  // The place lies in the part that was added by the button, so it does not exist again until the
  // list has regrown.
  const place = await scrolled(page)
  // Slowed only now, so the first visit is quick and the way back has to wait for its rows before
  // it can scroll to them.
  await misbehave({ match: 'api/', mode: 'slow', value: 3500 })
  await page.locator('a[href="#/calendar/"]').first().evaluate((link: HTMLElement) => link.click())
  await expect(page).toHaveURL(/calendar/)
  await page.goBack()
  await expect.poll(() => scrolled(page), { timeout: 20_000 }).toBe(place)
})

test('the K-line page has its title bar before its code, and the error page when that never comes', async ({ page }) => {
  const firstScreen = await (await page.request.get('/')).text()
  let giveUp = () => {}
  // The executor runs at once, so `giveUp` is the real resolver by the time the route below can
  // need it.
  const givenUp = new Promise<void>(resolve => giveUp = resolve)
  // Holds each script that the first HTML does not name, and breaks it off once `giveUp` is
  // called. What the page starts with still loads.
  await page.route(({ pathname }) => pathname.endsWith('.js') && !firstScreen.includes(pathname), route => givenUp.then(() => route.abort()))
  // The added query makes this a new document, where a change behind the '#' would keep the loaded
  // code. Waiting for the commit alone is needed because scripts are being held.
  await page.goto('/?anew#/kline/binance_btc_usdt', { waitUntil: 'commit' })
  await expect(page.getByRole('button', { name: '节点切换' })).toBeVisible()
  giveUp()
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
})

test('a page whose code is missing reloads the window once, then says that something is wrong', async ({ page }) => {
  let loads = 0
  // the first one may be broken off before it ends
  page.on('request', request => loads += Number(request.isNavigationRequest()))
  await page.route(/\/AllTimeHigh-[^/]*\.js/, route => route.abort())
  await page.goto('/?anew#/ath', { waitUntil: 'commit' })
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
  // Two loads are the visit itself and a single reload. The error page is awaited first, so a loop
  // of reloads would have shown in the count.
  await expect.poll(() => loads).toBe(2)

  // With the route lifted the code can be had again, and the button must lead to a working page.
  await page.unrouteAll()
  await page.getByRole('button', { name: '刷新页面' }).click()
  await expect(page.locator('.pageMain')).toBeAttached()
})

test.describe('with traffic to spare', () => {
  // No start page is opened beforehand, so the test can listen before the first link comes into
  // sight.
  test.use({ fetchesAhead: true, startsAt: undefined })

  test('a page opens without asking for code, once a link to it was in sight', async ({ page }) => {
    // Created before the page opens, since the code is fetched ahead without any click.
    const code = page.waitForResponse(/WalletList-.*js$/)
    await open(page, '/')
    // it is here once all that it imports is, too
    await page.evaluate(`import('${(await code).url()}').then(() => {})`)
    // From here on each script request fails, so the wallet page can open only from what was
    // fetched already.
    await page.route(/\.js$/, route => route.abort())
    await page.getByRole('link', { name: '钱包', exact: true }).click()
    await expect(page.getByRole('columnheader', { name: '多重签名' })).toBeVisible()
  })
})
