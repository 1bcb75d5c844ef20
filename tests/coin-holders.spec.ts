/*
 * Drives the holders, heat and wallets tabs of a coin page, and the separate wallets page, in a
 * real browser with some replies replaced by made-up ones. A request is watched, replaced or made
 * to fail before the step that sends it, or it would be gone already. The queries that were asked
 * gather in an array that grows while a test runs, so they are compared by polling or after the
 * page has shown its result.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('holders follow the main net, and a refused net shows none of another one’s figures', async ({ page }) => {
  const asked = queriesTo(page, 'v3/coin/holders')
  // Started before the page opens and awaited only after the tab is drawn, so the reply can’t slip
  // by unheard.
  const firstNet = page.waitForResponse(/v3\/coin\/holders.*mainnetcode=ETH/)
  await open(page, '/currencies/tether/')
  await tab(page, '持币').click()
  // The first request names no net; ETH is named only in the second, and it is that reply the
  // count is compared with.
  await expect.poll(() => asked.map(query => query.mainnetcode)).toEqual([undefined, 'ETH'])
  await expect(page.locator('.holder-table tbody tr')).toHaveCount(120)
  const count = page.locator('.holders-tab .fact-grid dd').first()
  // the count grows by the second, so the reply before this one may have told another
  const onFirst: string = Number((await (await firstNet).json()).data.top.addrcount).toLocaleString('en')
  await expect(count).toHaveText(onFirst)

  // Refuses just the next request, in the body of an HTTP 200 reply, so that the second click on
  // HECO gets through.
  await page.route(/v3\/coin\/holders/, route => route.fulfill({ json: { code: 500, message: '主网维护中' } }), { times: 1 })
  await tab(page, 'HECO').click()
  await expect(page.getByText('主网维护中')).toBeVisible()
  await expect(tab(page, 'HECO')).toHaveAttribute('aria-selected', 'true')
  await expect(page.locator('.holders-tab')).toContainText('加载失败')
  await expect(count).toHaveCount(0)

  await tab(page, 'HECO').click()
  await expect(page.locator('.main-nets dt')).toHaveText(['主网', '说明'])
  await expect(count).not.toHaveText(onFirst)
})

test('exchange balances carry their own names, and all share lines can be switched off and on', async ({ page }) => {
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  const lastVal = JSON.stringify({ Time: 1, data: [{ Exchange: 'binance', Balance: 5 }, { Exchange: 'okex', Balance: '1234.9' }] })
  await page.route(/holderaddr/, route => route.fulfill({ json: { code: 200, data: { lastVal } } }))
  await open(page, '/currencies/sushi/')
  await tab(page, '持币').click()
  // The larger balance comes first though it is second in the data, and 1234.9 loses its fraction:
  // rounding would give 1,235.
  await expect(page.locator('.chainChart-comp li')).toHaveText([/欧易\s*1,234\s*$/, /币安\s*5\s*$/])

  const chart = page.getByRole('img', { name: '大户持币占比趋势' })
  await chart.scrollIntoViewIfNeeded()
  await expect(chart).toHaveAttribute('aria-busy', 'false')
  const picture = () => chart.locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL())
  // The buttons are listed once, before the first click, and each is flipped, so a second call
  // undoes the first.
  const switchAll = async () => { for (const line of await page.getByRole('button', { name: /名持币$/ }).all()) await line.click() }
  const full = await picture()
  await switchAll()
  await expect.poll(picture).not.toBe(full)
  const bare = await picture()
  await switchAll()
  await expect.poll(picture).not.toBe(bare)
  expect(errors).toEqual([])
})

test('the heat is asked for once, and again only after a failure', async ({ page, misbehave }) => {
  const asked = queriesTo(page, 'coin/hotsocial')
  await misbehave({ match: 'v3/coin/hotsocial', mode: 'code', value: 500, times: 1 })
  await open(page, '/currencies/bitcoin/')
  await tab(page, '热度').click()
  await expect(page.locator('.hotDegree')).toHaveText('加载失败，稍后将自动重试')
  for (const name of ['钱包', '热度']) await tab(page, name).click()
  await expect(page.locator('.four_content').first()).toContainText('BTC/USDT')
  for (const name of ['钱包', '热度']) await tab(page, name).click()
  await expect(page.getByText(/持币地址较上周(增加|减少)[\d,]+\(/)).toBeVisible()
  // One failure and one success: the first return to the tab asks again, the second makes do with
  // the answer it has.
  expect(asked).toHaveLength(2)
})

test('the wallets tab reads codes as numbers and texts, and a row leads to its wallet', async ({ page }) => {
  const list = [
    { id: 7, name: '甲', defi: 1, types: 'PC,IOS', keystorage: '1', oservice: [0, '2'], score: 8.5 },
    { id: 8, name: '乙', defi: -1, types: null, keystorage: 5, oservice: null, score: 0 },
  ]
  await page.route(/wallet\/page.*chain=bitcoin/, route => route.fulfill({ json: { code: 200, data: { list } } }))
  await open(page, '/currencies/bitcoin/')
  await tab(page, '钱包').click()
  const table = page.locator('.walletlist')
  // Seven cells a row. In the second row defi -1 reads 未知, null types leave an empty cell, and
  // keystorage 5, the null oservice and the score of 0 become --.
  await expect(table.locator('td')).toHaveText(['1', '甲', '', '', '本地保存', '理财', '8.5', '2', '乙', '未知', '', '--', '--', '--'])
  // The icons keep an order of their own: iOS stands before PC although types has them the other
  // way round.
  expect(await table.locator('td [role=img]').evaluateAll(icons => icons.map(icon => icon.ariaLabel))).toEqual(['是', 'iOS', 'PC'])
  await table.getByText('本地保存').click()
  await expect(page).toHaveURL(/#\/wallet\/7\.html$/)
})

test('the wallets page without a coin is that of bitcoin, and without its record the error page', async ({ page }) => {
  await open(page, '/coinwallet/')
  await expect(page.getByRole('heading', { name: 'BTC钱包' })).toBeVisible()
  await expect(page.getByRole('link', { name: 'BTC-Bitcoin 比特币' })).toHaveAttribute('href', '#/currencies/bitcoin/')
  await expect(page.locator('.walletList_all a').nth(10)).toContainText(/\d人关注/)
  await open(page, '/coinwallet/nothing')
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
})
