/*
 * Checks the futures data page in the browser: its long/short boxes, liquidation figures, open
 * interest and volume. The helpers find a box by its heading and a tab by its exact name, and
 * collect the addresses a page requests, so a test can act on one box and then compare what was
 * asked with what is shown. Watchers and routes are set up before the step that triggers them,
 * because a request sent earlier would be missed.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const PATH = '/data/futures.html'
const tab = (within: Pick<Page, 'getByRole'>, name: string) => within.getByRole('tab', { name, exact: true })
/**
 * The ancestor axis counts from the inside out, so [1] is the nearest section around the heading,
 * not the outermost one.
 */
const box = (page: Page, title: string) => page.getByRole('heading', { name: title, exact: true }).locator('xpath=ancestor::section[1]')
const answer = (data: unknown) => ({ json: { code: 200, data } })

/** The addresses asked from now on that fit a pattern. */
function asked(page: Page, pattern: RegExp) {
  const addresses: string[] = []
  // Without the g flag or groups, match gives only the fitting piece of the address, so the list
  // holds fragments such as a query, not whole addresses. A pattern with a group would add further
  // entries.
  page.on('request', request => addresses.push(...request.method() === 'GET' ? request.url().match(pattern) ?? [] : []))
  return addresses
}

async function pointAt(page: Page, title: string) {
  await box(page, title).scrollIntoViewIfNeeded()
  // The locator is looked up anew at each use, so the returned chart matches only while it isn't
  // busy; a tooltip is read from a settled chart.
  const chart = box(page, title).locator('.themed-chart[aria-busy="false"]')
  await chart.hover()
  return chart
}

test('each long/short box has choices of its own, and a failed change shows no figures of the one before', async ({ page, misbehave }) => {
  await open(page, PATH)
  const [positions, accounts] = [box(page, '大户持仓量多空比'), box(page, '大户账户数多空比')]
  await expect(accounts.locator('li').first()).toHaveText(/全网多 [\d.]+%[\d.]+% 空/)

  const requests = asked(page, /coincode=\w+&pair2=\w+&ratetype=\d&timetype=\w+/)
  await tab(accounts, '5m').click()
  await tab(accounts, 'ETH').click()
  await accounts.getByRole('combobox').selectOption('币本位')
  await tab(accounts, '24H').click()
  await expect.poll(() => requests.at(-1)).toBe('coincode=ethereum&pair2=usd&ratetype=2&timetype=1d')
  // Four choices are made but only three fitting requests may go out. A request sent for the
  // neighbouring box would raise the count as well.
  expect(requests).toHaveLength(3)
  await expect(accounts.locator('img').first()).toHaveAttribute('src', /ethereum\.png/)
  // A picture that fails to load has a natural width of 0, so this proves the icon exists and not
  // just its address.
  await expect(accounts.locator('img').first()).not.toHaveJSProperty('naturalWidth', 0)

  await misbehave({ mode: 'code', value: 500 })
  await tab(accounts, '1H').click()
  await expect(accounts).toContainText('加载失败')
  await expect(positions).toContainText('全网')
})

test('the liquidations agree with the futures ranking; tables stay in dollars, tooltips are in the reader\'s currency', async ({ page }) => {
  const read = async (path: string) => (await (await page.request.get(path)).json()).data
  // Waiting starts before the page opens; the address caught here later tells the test where the
  // service lives.
  const first = page.waitForRequest(/summary\/multitime/)
  await open(page, PATH)
  await tab(page, '爆仓数据').click()
  const api = (await first).url().split('v1/')[0]
  const [{ h24 }, [, bitcoin]] = await Promise.all([read(`${api}v1/liquidation/coin/summary/multitime`), read(`${api}v3/futures/stat/liquidation?timetype=24H`)])
  // Two digits allow a difference below 0.005: a ratio of 1.004 passes, 1.006 fails.
  expect(h24[0].data[0] / bitcoin.volume).toBeCloseTo(1, 2)

  await expect(page.locator('.coin-liquidations thead')).toHaveText(/更新: \d\d:\d\d全网统计BTC.*其他/)
  await expect(page.locator('.coin-liquidations tbody').last()).toHaveText(/24H爆仓额\$[\d.]+亿.*人数\d+人/)
  await expect(box(page, '交易所爆仓').locator('tbody tr').first()).toHaveText(/^(?!全部).*\([\d.]+%\)/)
  await expect(await pointAt(page, '金额分布')).toContainText(/BTC全球指数 ¥[\d.]+万?大单爆仓总额 ¥[\d.]+[万亿]\s多 [\d.]+%\s空 [\d.]+%.*小单爆仓总额/)
  await expect(await pointAt(page, '多空比例')).toContainText(/\d\d:\d\d多单 ¥.*空单 ¥/)
})

test('a late record of all coins doesn\'t replace the chart of a picked coin', async ({ page }) => {
  let release = () => {}
  // The executor runs at once, so release is already the real resolver when the route below first
  // waits.
  const released = new Promise<void>((resolve) => { release = resolve })
  await page.route(/v1\/liquidation\?/, async (route) => {
    const symbol = new URL(route.request().url()).searchParams.get('symbol')
    // Only the request without a symbol is held back; the one for ETH is answered straight away
    // and so overtakes it.
    if (!symbol) await released
    await route.fulfill(answer({ jd30: [[1.7e9, 1, 2]], jd30e: { exchanges: [symbol ? `of ${symbol}` : 'of all'], kline: [[1.7e9, 3]] } }))
  })
  await open(page, PATH)
  await tab(page, '爆仓数据').click()
  await tab(box(page, '交易所比例'), 'ETH').click()
  release()
  // No coin was picked in this box. Reading it first gives the released record time to arrive
  // before the ETH chart is checked.
  await expect(await pointAt(page, '多空比例')).toContainText('多单')
  await expect(await pointAt(page, '交易所比例')).toContainText('of ETH')
})

test('one coin serves open interest and volume, and pressing it again asks for both', async ({ page }) => {
  const requests = asked(page, /\w+\/futures\?symbol=ETH/)
  await open(page, PATH)
  await tab(page, '合约持仓').click()
  await tab(page, 'ETH').click()
  await expect(box(page, '合约持仓').locator('tbody tr').first()).toHaveText(/全网总计[\d.]+亿100%/)
  await tab(page, '合约成交').click()
  await expect(tab(page, 'ETH')).toHaveAttribute('aria-selected', 'true')
  await expect(await pointAt(page, '合约成交趋势')).toContainText(/欧易 \$[\d.]+[万亿]/)
  // One pick of ETH accounts for both requests, so changing to the volume tab added none.
  expect(requests).toHaveLength(2)
  await tab(page, 'ETH').click()
  // The first two entries belong to the earlier pick. The order counts here: open interest is
  // asked for before volume.
  await expect.poll(() => requests.slice(2)).toEqual(['openinterset/futures?symbol=ETH', 'order/futures?symbol=ETH'])
})
