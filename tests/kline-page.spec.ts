/*
 * Walks through the chart page as a whole: its address, the header with the figures of the day,
 * the side panels and the settings around the chart. Most tests load live pairs and change one
 * thing at a time, the pair, the currency or the network, then check that the parts agree on one
 * pair. `misbehave` slows, kills or replaces answers of the service, and its effect lasts until it
 * is called again, so its place among the steps matters.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const SPOT = '/kline/binance_btc_usdt'
const CONTRACT = '/kline/okex_btc_swap_usdt'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Finds the value by the label beside it, so a test doesn't depend on the order of the figures.
 */
const figure = (page: Page, label: string) => page.locator('.day-figures dl > div', { hasText: label }).locator('dd')
const pairName = (page: Page) => page.locator('.pair-name')

test('what is no pair id has no page', async ({ page }) => {
  await open(page, '/kline/okex_btc')
  await expect(page.getByText('你访问的页面不存在')).toBeVisible()
  // A good pair in between clears the message, so that the second one must come from `/kline`
  // itself.
  await open(page, SPOT)
  await expect(pairName(page)).toContainText('BTC/USDT现货')
  await open(page, '/kline')
  await expect(page.getByText('你访问的页面不存在')).toBeVisible()
})

test('a pair that doesn’t exist says so, and leads to others', async ({ page }) => {
  await open(page, '/kline/okex_nothing_usdt')
  await expect(page.locator('.chart-area')).toContainText('你访问的页面不存在，返回上一页')
  await open(page, SPOT)
  await expect(figure(page, '今日最高')).toHaveText(/^\$\d/)
  await expect(page.locator('.chart-area canvas').first()).toBeVisible()
})

test('period, engine, theme and basis outlive a reload; the currency begins as dollars', async ({ page }) => {
  await open(page, SPOT)
  await expect(figure(page, '今日最高')).toHaveText(/^\$\d+\.\d\d$/)
  await page.getByLabel('货币').selectOption('cny')
  await expect(figure(page, '今日最高')).toHaveText(/^¥\d{6}\.\d\d$/)
  // The wait and the choice start together, because the request may leave before a later wait
  // could see it.
  await Promise.all([page.waitForRequest(/area=8/), page.getByLabel('涨幅', { exact: true }).selectOption('UTC8')])
  await page.getByRole('combobox', { name: '周期' }).selectOption('1W')
  await button(page, '专业版').click()
  await button(page, '暗色').click()

  // The basis is proved by the request that the reload sends, with area=8 again, and not just by
  // the look of the control.
  await Promise.all([page.waitForRequest(/area=8/), page.reload()])
  for (const name of ['周线', '专业版']) await expect(button(page, name)).toHaveAttribute('aria-pressed', 'true')
  // White after a click on 暗色: the button bears the name of the theme that was on, not of the one
  // it brings.
  await expect(page.locator('.klineInnerPage')).toHaveCSS('background-color', 'rgb(255, 255, 255)')
  await expect(page.locator('.chart-column > .drawing-tools')).toHaveCount(0)
  // Unlike the settings above, the currency isn't kept: 'cny' was chosen before the reload.
  await expect(page.getByLabel('货币')).toHaveValue('usd')
})

test('what is priced in a coin without a rate is told in that coin', async ({ page }) => {
  await open(page, '/kline/binance_avax_bnb')
  // No currency sign may stand before the number, as the price is told in BNB.
  await expect(figure(page, '今日最高')).toHaveText(/^0\.\d+$/)
  await expect(page.getByLabel('货币').locator('button')).toHaveText('BNB')
})

test('another pair keeps the open panel, and one that fails leaves the old one whole', async ({ page }) => {
  await open(page, SPOT)
  await expect(pairName(page)).toContainText('Binance')
  await button(page, '行情分析').click()
  // A spot pair has no analysis page, so the link is missing until a contract is opened with the
  // panel still there.
  await expect(page.getByText('详细数据')).toHaveCount(0)
  await open(page, CONTRACT)
  await expect(page.getByRole('link', { name: '详细数据' })).toHaveAttribute('href', '#/analyse/okex_btc_swap_usdt')

  await open(page, '/kline/okex_nothing_usdt')
  await expect(page.getByText('交易对不存在')).toBeVisible()
  // The failed pair is taken out of the address as well, so that a reload would open the pair that
  // is shown.
  await expect(page).toHaveURL(new RegExp(`${CONTRACT}$`))
  await expect(pairName(page)).toContainText('BTC/USDT永续')

  await button(page, '指标说明').click()
  await page.getByRole('tab', { name: 'SAR' }).click()
  await page.keyboard.press('Escape')
  await button(page, '指标说明').click()
  // The dialog opens at the tab where it was left.
  await expect(page.getByRole('tab', { name: 'SAR' })).toHaveAttribute('aria-selected', 'true')
  await page.keyboard.press('Escape')

  await button(page, '自选').click()
  // The history of contracts holds neither the spot pair nor the one that failed.
  expect(await page.evaluate(() => localStorage.futureHistory)).toBe('["okex_btc_swap_usdt"]')
  await button(page, '隐藏右边栏').click()
  await expect(page.locator('.side-panels')).toBeHidden()
  await button(page, '显示右边栏').click()
  await expect(button(page, '自选')).toHaveAttribute('aria-pressed', 'true')
})

test('the address follows the search; Back, a failed switch and a lost network all end on a whole pair', async ({ page, context, misbehave }) => {
  // Opens the search by the pair's name and takes the first hit, so the text must be exact enough
  // for the wanted pair to lead.
  async function search(text: string) {
    await pairName(page).click()
    await page.locator('.news_search').getByLabel('搜索').fill(text)
    await page.locator('.news_search li').first().click()
  }
  // A switch touches the address, the name, the unit of the book, the chart and the stream, and
  // each could lag behind alone. So all of them are checked here for the same pair.
  async function expectShown(symbol: string) {
    await expect(page).toHaveURL(new RegExp(`/kline/binance_${symbol.toLowerCase()}_swap_usdt$`))
    await expect(pairName(page)).toContainText(`${symbol}/USDT永续`)
    await expect(page.locator('.handicap .head')).toContainText(`数量(${symbol})`)
    await expect(page.locator('.chart-area canvas').first()).toBeVisible()
    const book = page.locator('.handicap .buys').first()
    await expect(book).toContainText('买10')
    // The text is read once and must then change, which shows that the book of this pair is being
    // pushed and not just loaded.
    await expect(book).not.toHaveText(await book.textContent() ?? '')
  }

  await open(page, '/kline/binance_btc_swap_usdt')
  await page.getByLabel('货币').selectOption('cny')
  await search('eth usdt')
  await expectShown('ETH')
  // Once the search closes, the focus returns to where it was opened, so the keyboard can go on
  // from there.
  await expect(pairName(page)).toBeFocused()
  await expect(page.getByLabel('货币')).toHaveValue('cny')
  await expect(page.locator('.depthChart')).toBeInViewport({ ratio: 1 })
  await page.goBack()
  await expectShown('BTC')

  await misbehave({ match: 'v1/kline/market_top', mode: 'slow', value: 2000 })
  await search('eth usdt')
  // For the two seconds that the header takes, the old chart stays but is marked as outdated; the
  // mark goes when the new pair is whole.
  await expect(page.locator('.chart-area')).toHaveClass(/outdated/)
  await expectShown('ETH')
  await expect(page.locator('.chart-area')).not.toHaveClass(/outdated/)
  await page.goBack()
  await expectShown('BTC')

  await misbehave({ match: 'v1/kline/market_top', mode: 'dead' })
  await search('eth usdt')
  await expect(page.getByText('网络错误')).toBeVisible()
  // The search had asked for ETH, but without a header the page must remain on BTC in every part,
  // the address included.
  await expectShown('BTC')

  await misbehave({ mode: 'normal' })
  await search('eth usdt')
  await expectShown('ETH')
  await context.setOffline(true)
  // The return of the network alone must renew the header, for the pair now shown. The wait starts
  // first, so the request isn't missed.
  await Promise.all([page.waitForRequest(/binance_eth_swap_usdt.*area=/), context.setOffline(false)])
  await expectShown('ETH')
})

test('after a failed first header the next good one fills the page', async ({ page, misbehave }) => {
  await misbehave({ mode: 'dead' })
  await open(page, SPOT)
  await expect(page.locator('.chart-area > .empty-state')).toBeVisible()
  await expect(page.locator('.side-panels .empty-state')).toBeVisible()
  // Without a header the figures are dashes, and not zeros, which could be taken for prices.
  await expect(figure(page, '今日最高')).toHaveText('--')
  await misbehave({ mode: 'normal' })
  // Choosing another basis asks for the header again; no reload is needed to recover.
  await page.getByLabel('涨幅', { exact: true }).selectOption('UTC0')
  await expect(figure(page, '今日最高')).toHaveText(/^\$/)
  await expect(page.locator('.chart-area > .empty-state')).toHaveCount(0)
})

test('the star follows the pair, also in full screen', async ({ page, logIn }) => {
  await logIn()
  await open(page, CONTRACT)
  await button(page, '全屏').click()
  // Going full screen takes a moment, and the checks below would otherwise meet the ordinary page.
  await page.waitForFunction(() => document.fullscreenElement)
  await expect(page.locator('.icon-column')).toBeHidden()
  const star = page.locator('.top-bar > .star')
  await star.click()
  // The dialog has to be reachable in full screen, where elements outside the full-screen one
  // aren't seen.
  await page.getByRole('dialog').getByRole('checkbox').first().click()
  await button(page, '确定').click()
  await expect(star).toHaveAttribute('aria-pressed', 'true')
  await button(page, '退出全屏').click()
  await expect(page.locator('.icon-column')).toBeVisible()
})

test('flash news grow downwards by scrolling, and upwards on request', async ({ page, misbehave }) => {
  const item = (id: number, issuetime: number) => ({ id, issuetime, title: `快讯${id}`, content: '' })
  const answer = (match: string, data: object) => misbehave({ match, mode: 'body', value: { code: 200, data } })
  // The clock is installed before the page opens, so that the ten seconds between two looks for
  // news can be skipped.
  await page.clock.install()
  await open(page, SPOT)
  await button(page, '快讯').click()
  const items = page.locator('.flashes li')
  await expect(items).toHaveCount(20)
  await expect(page.locator('.notices nav a')).toHaveCount(10)
  await items.last().scrollIntoViewIfNeeded()
  // Scrolling to the last item brings ten more under the first 20.
  await expect(items).toHaveCount(30)

  await answer('v3/news/count', { count: 1 })
  await page.clock.fastForward(10_000)
  await expect(button(page, '有1条新快讯')).toBeVisible()
  // `issuetime` is in seconds, hence the division. The answer is put in place before the button is
  // pressed, as the press is what loads the list.
  await answer('v4/news/news', { list: [item(1, Date.now() / 1000)] })
  await button(page, '有1条新快讯').click()
  // One announced and one brought, so nothing is missing between new and old: 30 + 1 = 31.
  await expect(items).toHaveCount(31)
  await expect(items.filter({ hasText: '快讯1' })).toBeInViewport()

  // more have come than one answer brings: joined to the old ones, they would hide a gap
  await answer('v3/news/count', { count: 5 })
  await page.clock.fastForward(10_000)
  await button(page, '有5条新快讯').click()
  // Five were announced but the answer still holds one, so up to four may be missing in between.
  // The 31 old items go and the one new item stands alone.
  await expect(items).toHaveCount(1)
})
