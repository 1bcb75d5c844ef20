/*
 * Checks the header of the coin page against two sources that the test controls: the record the
 * service answers with and the stream of prices. record() shapes the first and ownStream()
 * replaces the second; both have to be in place before the page opens. The later tests cover a
 * change of coin, following with and without a login, and the bar that stays pinned while
 * scrolling. Where refreshes matter, the page's clock is installed first and moved by hand.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const header = (page: Page) => page.locator('.coinInfoHeader')
const price = (page: Page) => page.locator('.mainPrice b')
// the stars of the markets bear the same names, but no text
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ hasText: name })
/**
 * The given data is spread last and so wins over the default symbol and name. Fields that a test
 * leaves out are missing from the answer.
 */
const record = (data: object) => ({ match: 'coin/web-coininfo', mode: 'body', value: { code: 200, data: { symbol: 'ABC', name: 'Abc', ...data } } })

/** Gives the page a stream that is silent but for what the test pushes: again and again, until that price shows. */
async function ownStream(page: Page) {
  // Does nothing until the page opens a socket; from then on it sends to the one opened last.
  let send: (frame: string) => void = () => {}
  await page.routeWebSocket(/./, (socket) => { send = frame => socket.send(Buffer.from(frame)) })
  // A frame sent before the page listens is lost, so sending is repeated until the price shows.
  // The price is compared with the bare number of dollars, so the header has to be set to usd
  // before a push.
  return (code: string, dollars: number, rate: number) => expect(async () => {
    send(JSON.stringify({ ch: `ticker:${code}`, data: [0, dollars, 0, rate] }))
    // Comes after the frame that counts, so a page that did not tell the codes apart would end up
    // showing 7.
    send(JSON.stringify({ ch: 'ticker:another', data: [0, 7, 0, 7] }))
    await expect(price(page)).toHaveText(String(dollars), { timeout: 1500 })
  }).toPass({ timeout: 20_000 })
}

test('the price, its colour and its change follow the stream, in the chosen currency', async ({ page, misbehave }) => {
  // The price is in dollars, but high and low are in yuan. The span is 800 / 640 - 1 = 25%.
  await misbehave(record({ price: 110, change: 10, change_percent: 10, high: 800, low: 640 }))
  const push = await ownStream(page)
  await open(page, '/currencies/bitcoin/')
  await expect(header(page)).toContainText('24H最高¥800')
  await expect(header(page)).toContainText('24H波幅+25.00%')
  await header(page).getByLabel('货币').selectOption('usd')
  await expect(price(page)).toHaveText('110')
  await expect(price(page)).toHaveClass(/textGreen/)
  await expect(header(page)).toContainText(/24H最高\$1\d\d/)

  await push('bitcoin', 80, -20)
  await expect(price(page)).toHaveClass(/textRed/)
  // A price of 80 after a fall of 20% means 80 / 0.8 = 100 before, hence -$20. The 10% of the
  // record must not remain.
  await expect(header(page).locator('.change')).toHaveText('-20.00%(-$20)')
  await expect(header(page).getByLabel('下跌')).toBeVisible()
  await expect(header(page)).toContainText('24H最低$80')
  await push('bitcoin', 250, 150)
  // The single price of 80 no longer counts as the low, which is back at the 640 yuan of the
  // record, about $89. With 250 as the high the span is 250 / 89 - 1, about 181%. The record has
  // no all-time high, so that stays --.
  await expect(header(page)).toContainText(/24H最高\$250.*24H最低\$8[89].*24H波幅\+18\d\.\d\d%.*历史最高--/)
  await header(page).getByLabel('货币').selectOption('jpy')
  await expect(page.locator('.mainPrice')).toHaveText(/^[\d.]+円$/)
  await header(page).getByLabel('货币').selectOption('btc')
  // Bitcoin in its own unit has to be exactly 1, with no remainder from converting there and back.
  await expect(page.locator('.mainPrice')).toHaveText('฿1')
})

test('two pushes widen the extremes until the next answer, which wins over all that came before it', async ({ page, misbehave }) => {
  await page.clock.install()
  const told = { price: 110, high: 800, low: 640, his_highest_usd: 300, his_lowest_usd: 2 }
  await misbehave(record(told))
  const push = await ownStream(page)
  // while no price comes, the record is asked for after just a minute
  await page.addInitScript(() => { Math.random = () => 0.5 })
  await open(page, '/currencies/bitcoin/')
  await header(page).getByLabel('货币').selectOption('usd')
  // Two prices in a row stand far above the record before 105 follows, so the high is kept, unlike
  // after a single one. The pattern accepts either of the two.
  for (const price of [17400, 17300, 105]) await push('bitcoin', price, 5)
  await expect(header(page)).toContainText(/24H最高\$17[34]00.*历史最高\$17[34]00/)

  // The wait for the answer is set up before the clock moves, so an answer that comes quickly is
  // not missed. The time is in minutes and seconds.
  const refreshedAfter = async (time: string) => Promise.all([page.waitForResponse(/web-coininfo/), page.clock.fastForward(time)])
  await misbehave({ match: 'coin/web-coininfo', mode: 'status', value: 500 })
  await refreshedAfter('05:01')
  // A failed refresh brings nothing new and must leave the widened extremes alone.
  await expect(header(page)).toContainText(/24H最高\$17[34]00/)
  await misbehave(record(told))
  await refreshedAfter('00:16')
  // The good answer resets both: 800 yuan is a little over $110, and the all-time high is given in
  // dollars as 300.
  await expect(header(page)).toContainText(/24H最高\$11\d.*历史最高\$300/)

  // a price that stands beyond the answer still counts, but no longer than it stands
  await push('bitcoin', 105, 5)
  await page.clock.fastForward('00:30')
  await push('bitcoin', 17400, 150)
  // The clock moves 30 s before the push and 35 s after it, so the price of 17400 arrives between
  // two answers and still stands when the second comes.
  await refreshedAfter('00:35')
  await expect(header(page)).toContainText(/24H最高\$17400.*历史最高\$17400/)
  await push('bitcoin', 106, 6)
  await expect(header(page)).toContainText(/24H最高\$11\d.*历史最高\$300/)
})

test('an unknown coin is the error page', async ({ page }) => {
  await open(page, '/currencies/no-such-coin/')
  await expect(page.locator('main')).toContainText('404')
  await expect(header(page)).toHaveCount(0)
})

test('another coin begins afresh, and so does a second visit', async ({ page }) => {
  const push = await ownStream(page)
  await open(page, '/currencies/ethereum/')
  await header(page).getByLabel('货币').selectOption('usd')
  // Far below any real price of this coin, so that a leftover of it can be recognised on the
  // second visit.
  await push('ethereum', 12, 1)
  await page.locator('.common_notice_box button').click()
  await expect(page.getByRole('dialog', { name: '以太坊重点资讯' }).getByRole('link', { name: '查看详情' })).toHaveCount(2)

  await open(page, '/currencies/wrapped-bitcoin/')
  await page.getByRole('note').getByRole('link', { name: '查看BTC' }).click()
  await expect(header(page).getByRole('heading')).toHaveText('BTC,比特币 Bitcoin')
  // None of the notices, nor the dialog left open on the first coin, may pass over to the next
  // one.
  await expect(page.locator('.coin-notice, .common_notice_box, .mainPrice i, [role=dialog]')).toHaveCount(0)

  await open(page, '/currencies/ethereum/')
  await expect(header(page).getByRole('heading')).toContainText('ETH')
  // Gives a late leftover time to appear, as the check below would pass at the first fitting
  // price.
  await page.waitForTimeout(1500)
  await expect(price(page)).toHaveText(/^\d{3,}/)
})

test.describe('following', () => {
  const save = 'v3/coin/focus_multiple'
  // Takes the text that the button bears now. The click on the group turns its tick around, so the
  // same steps both follow and unfollow. It returns without waiting for the answer to the save.
  async function tickGroup(page: Page, from: string) {
    await button(page, from).click()
    await page.getByRole('dialog', { name: '自选管理' }).getByText('默认分组').click()
    await button(page, '确定').click()
  }

  test('needs a login', async ({ page }) => {
    await open(page, '/currencies/dogecoin/')
    await button(page, '关注').click()
    await expect(page.getByRole('dialog').locator('input[type=password]')).toBeVisible()
    await expect(page.getByText('自选管理')).toHaveCount(0)
  })

  test('shows only once the service has agreed, lasts, and can be ended', async ({ page, logIn, misbehave }) => {
    await logIn()
    await misbehave({ match: save, mode: 'body', value: { code: 400, msg: '分组已满' }, times: 1 })
    await open(page, '/currencies/dogecoin/')
    await tickGroup(page, '关注')
    await expect(page.getByText('分组已满')).toBeVisible()
    // The refused save leaves the dialog open with its tick, which is why a single click on 确定 is
    // enough to try again.
    await expect(page.getByRole('checkbox')).toBeChecked()
    await expect(header(page)).not.toContainText('已关注')

    await button(page, '确定').click()
    await expect(button(page, '已关注')).toBeVisible()
    // Only after a fresh start of the page is it certain that the following was kept beyond its
    // memory.
    await page.reload()
    await tickGroup(page, '已关注')
    await expect(button(page, '关注')).toBeVisible()
  })

  test('tells once that the groups failed, and shows them when they come', async ({ page, logIn, misbehave }) => {
    await logIn()
    await page.clock.install()
    await open(page, '/currencies/dogecoin/')
    await misbehave({ match: 'v3/coin/focus_group', mode: 'body', value: { code: 400, msg: '服务繁忙' } })
    await button(page, '关注').click()
    const told = page.getByText('服务繁忙')
    await expect(told).toBeVisible()

    const retried = page.waitForResponse(/focus_group/)
    await page.clock.fastForward(20_000)
    await retried
    await page.waitForTimeout(1000)
    // Counted once on purpose: an expectation would keep trying until a second message had gone by
    // itself, and pass.
    expect(await told.count()).toBe(0)
    await misbehave({ mode: 'normal' })
    // No click follows, so the groups can only come through the page's own next try.
    await page.clock.fastForward(40_000)
    await expect(page.getByText('默认分组')).toBeVisible()
  })

  test('with a login that ran out leads to the login page', async ({ page, logIn, misbehave }) => {
    await logIn()
    await misbehave({ match: save, mode: 'code', value: 401 })
    await open(page, '/currencies/dogecoin/')
    await tickGroup(page, '关注')
    await expect(page.getByText('登录超时')).toBeVisible()
    await expect(page).toHaveURL(/#\/user\/login/)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })
})

test('beyond 400 px the price and the tabs stand pinned, without a gap', async ({ page }) => {
  await open(page, '/currencies/bitcoin/')
  await expect(price(page)).toBeVisible()
  const area = page.locator('.app_container')
  const bar = page.locator('.coinPageScrollFixedBar')
  const scrollTo = (top: number) => area.evaluate((container, top) => container.scrollTo({ top }), top)
  // Gives the upper edges of the scrolling area, the bar and the tabs, in that order; a part that
  // is not drawn gives undefined or fails the wait.
  const tops = () => Promise.all([area, bar, page.locator('.customTab')].map(async part => (await part.boundingBox())?.y))

  for (const top of [401, 600]) {
    await scrollTo(top)
    // The bar starts where the area does, at 50, and the tabs follow at 110, so the 60 px between
    // are filled by the bar. 401 is the first whole pixel at which this must hold.
    await expect(bar).toContainText(/BTC¥[\d.]+万?≈ \$\d+/)
    expect(await tops()).toEqual([50, 50, 110])
  }
  await page.locator('.customTab').getByText('钱包').click()
  // The new content arrives after the click, so the positions are polled until the layout has
  // settled.
  await expect.poll(tops).toEqual([50, 50, 110])
  // a tab much shorter than the side column
  await page.locator('.customTab').getByText('资讯').click()
  await page.locator('.PageRightSide').getByText('常见问题').scrollIntoViewIfNeeded()
  await expect.poll(tops).toEqual([50, 50, 110])
  // Exactly 400 does not count as beyond, so the bar has to go.
  await scrollTo(400)
  await expect(bar).toHaveCount(0)
})
