/*
 * Compares coins side by side in a browser, on the page of its own and in the window on the coin
 * page. The list of coins stands both in the address and in storage, so the tests change it on one
 * side and look for it on the other. Failures, silence and set answers of the service are arranged
 * just before the step that meets them. The helpers find cards and table cells by what the reader
 * sees, and pick() goes through the search as a user would.
 */
import type { Page } from '@playwright/test'
import { remember } from '../scripts/staging'
import { expect, open, test } from './fixtures'

const cards = (page: Page) => page.locator('.coin-card')
const names = (page: Page) => cards(page).locator('.name')
/**
 * The title is a row header, not a cell, so the result holds the values alone, in the order of the
 * columns.
 */
const cells = (page: Page, title: string) => page.getByRole('row').filter({ has: page.getByRole('rowheader', { name: title, exact: true }) }).getByRole('cell')
const scrollTop = (page: Page) => page.locator('.app_container').evaluate(box => box.scrollTop)

/**
 * Expects the search field to be open already. The action is the text on the first result: the
 * default adds a coin, while 已加入 takes out one that is in the list.
 */
async function pick(page: Page, text: string, action = '加入对比') {
  await page.getByPlaceholder('搜索币种', { exact: true }).fill(text)
  await page.locator('.coin-search button').first().getByText(action).click()
}

test('coins are added, replaced and removed, and address and storage follow', async ({ page, misbehave }) => {
  await open(page, '/compare')
  await expect(page.locator('.compare nav').getByRole('tab')).toHaveText(['行动走势'])
  // Compared again after all the changes: they must replace the address, not add entries that the
  // back button would have to go through.
  const entries = await page.evaluate(() => history.length)

  await page.getByLabel('添加币种').click()
  await misbehave({ match: 'v2/coin/coin-contrast', mode: 'code', value: 500, times: 1 })
  await pick(page, 'btc')
  // Without this wait the count of 0 would hold even before the failed answer has come.
  await expect(page.locator('.coin-columns')).toHaveAttribute('aria-busy', 'false')
  await expect(cards(page)).toHaveCount(0)
  // Spaces around the text and capitals must not keep the search from finding the coin.
  await pick(page, ' BTC ')
  await page.getByLabel('添加币种').click()
  await pick(page, 'eth')
  await expect(names(page)).toHaveText(['比特币/BTC(Bitcoin)', '以太坊/ETH(Ethereum)'])

  await page.getByText('换币种').first().click()
  // A click elsewhere gives up the replacement, and both coins have to stay.
  await page.getByRole('heading', { name: '币种对比' }).click()
  await expect(cards(page)).toHaveCount(2)
  await page.getByText('换币种').first().click()
  await pick(page, 'usdt')
  // The new coin takes the place of the one it replaces: bitcoin,ethereum becomes tether,ethereum.
  await expect(page).toHaveURL(/coins=tether,ethereum$/)
  await page.getByLabel('添加币种').click()
  await pick(page, 'eth', '已加入')
  await expect(page).toHaveURL(/coins=tether$/)
  expect(await page.evaluate(() => history.length)).toBe(entries)

  await open(page, '/privacy.html')
  await expect(cards(page)).toHaveCount(0)
  // An empty list in the address does not clear the comparison; the coin comes back from storage.
  await open(page, '/compare?coins=')
  await expect(names(page)).toHaveText([/USDT/])
  await page.getByLabel('移除').click()
  await expect(page.getByRole('table')).toHaveCount(0)
})

test('coins whose records failed to come stay in the list when another one joins', async ({ page, misbehave }) => {
  await remember(page, { compareCoinList: 'bitcoin,ethereum' })
  await misbehave({ match: 'v2/coin/coin-contrast', mode: 'code', value: 500, times: 1 })
  await open(page, '/compare')
  await expect(page.getByText('加载失败，稍后将自动重试')).toBeVisible()
  await page.getByLabel('添加币种').click()
  await pick(page, 'usdt')
  // The two coins have no records on screen, but their codes must not be lost when the address is
  // written anew.
  await expect(page).toHaveURL(/coins=bitcoin,ethereum,tether$/)
  await page.reload()
  await expect(names(page)).toHaveText([/BTC/, /ETH/, /USDT/])
})

test('a column that moves takes its figures along at once, and the reader keeps the place', async ({ page, misbehave }) => {
  await open(page, '/compare?coins=bitcoin,ethereum,bitcoin,tether,dogecoin,litecoin')
  // Six codes go in. The second bitcoin is dropped as a duplicate, and litecoin falls beyond the
  // limit of four.
  await expect(page).toHaveURL(/coins=bitcoin,ethereum,tether,dogecoin$/)
  await expect(page.getByLabel('添加币种')).toHaveCount(0)
  await expect(page.getByRole('rowheader')).toHaveCount(42)
  await expect(cells(page, '最大供应量')).toHaveText(['2100万', '--', '--', /./])

  await page.getByRole('tab', { name: '行情变动' }).click()
  await expect(page.locator('.coin-columns')).toHaveClass(/fixed/)
  const place = await scrollTop(page)
  // With no answer to come, the figures in the moved columns can only be those the page already
  // holds.
  await misbehave({ match: 'coin/indicatorcontrast', mode: 'silent' })
  // Both clicks hit the first place, yet only one move may result. A second one would send
  // ethereum to the right and bring bitcoin back to the front.
  await cards(page).first().getByLabel('向右移').dblclick()
  await expect(page).toHaveURL(/coins=ethereum,bitcoin,/)
  await expect(cells(page, '最大供应量')).toHaveText(['--', '2100万', '--', /./])
  expect(await scrollTop(page)).toBe(place)
  await cards(page).first().getByLabel('移除').dblclick()
  // Again the double click counts once: ethereum goes, and bitcoin, which slides under the
  // pointer, stays.
  await expect(page).toHaveURL(/coins=bitcoin,tether,dogecoin$/)
})

test('what the service tells in words stands as it came, beside figures', async ({ page, misbehave }) => {
  // Each entry holds the title, the field, the words for the first coin, the raw figure for the
  // second and the figure as shown. Zero reads as --, trailing zeros and tiny remainders go, and
  // large numbers are not shortened.
  const rows = [
    ['首日开盘价($)', 'issue_price', '0.05-0.08', '0.0120', '0.012'],
    ['众筹价格($)', 'crowd_price', '未公开', 0, '--'],
    ['持币地址数', 'holders', '约1.2亿', '0', '--'],
    ['区块奖励', 'block_award', '6.25 BTC', 2.5000000003, '2.5'],
    ['年产币数', 'yearcoin', '逐年递减', 12345678901, '12345678901'],
  ] as const
  // Positions 2 and 3 of each entry become one record per coin, so issue_price is 0.05-0.08 in the
  // first and 0.0120 in the second.
  const data = [2, 3].map(coin => Object.fromEntries(rows.map(row => [row[1], row[coin]])))
  await misbehave({ match: 'coin/indicatorcontrast', mode: 'body', value: { code: 200, data } })
  await open(page, '/compare?coins=bitcoin,ethereum')
  // A row keeps four cells even for two coins, so the last two are expected empty.
  for (const [title, , words, , figure] of rows) await expect(cells(page, title)).toHaveText([words, figure, '', ''])
})

test('the chart tells the chosen measure, and never another one in its place', async ({ page, misbehave }) => {
  await open(page, '/compare?coins=flux,flux-protocol')
  const chart = page.getByRole('img', { name: '行情走势对比' })
  const tells = (text: RegExp) => expect(async () => {
    // Each try goes to another random spot between 300 and 600 px, so that the chart gets a fresh
    // movement of the mouse.
    await chart.hover({ position: { x: 300 + 300 * Math.random(), y: 150 } })
    await expect(chart).toContainText(text, { timeout: 500 })
  }).toPass()
  // Both coins bear the symbol FLUX, so the name is added to tell them apart. Different symbols
  // stand alone, as below.
  await tells(/FLUX\(Flux\) ¥[\d.]+FLUX\(Flux-protocol\) ¥[\d.]+$/)
  await open(page, '/compare?coins=bitcoin,tether')
  await tells(/BTC ¥[\d.]+万USDT ¥[67]\.\d+$/)
  await page.getByRole('tab', { name: '流通市值' }).click()
  await tells(/BTC ¥[\d.]+万亿/)
  await page.getByRole('tab', { name: '持币地址数' }).click()
  await tells(/BTC [\d.]+万?USDT \d/)

  const asked = page.waitForRequest(/coin-address.*begintime=\d{6}05&endtime=\d{6}09/)
  await page.locator('.range-button').click()
  // One month back, the 5th and the 9th are past whatever day the test runs.
  await page.locator('.is-left .d-arrow-left').click()
  for (const day of ['5', '9']) await page.locator('.is-left td.available').getByText(day, { exact: true }).click()
  await asked
  await expect(page.locator('.range-button')).toHaveText(/月05日-.*月09日/)

  await misbehave({ match: 'v2/Coin/coin-charts', mode: 'code', value: 500 })
  await page.getByRole('tab', { name: '全球指数' }).click()
  // The chart must tell of the failure and not leave the figures of the former measure under the
  // new tab.
  await expect(chart).toContainText('加载失败')
})

test.describe('on an evening in New York', () => {
  test.use({ timezoneId: 'America/New_York' })

  test('a comparison reaches the present, and the calendar ends with today in China', async ({ page }) => {
    // Months count from 0, so this is 21 March, 01:00 UTC: still 21:00 on the 20th in New York,
    // but 09:00 on the 21st in China.
    const evening = Date.UTC(2024, 2, 21, 1)
    await page.clock.setFixedTime(evening)
    const asked = page.waitForRequest(/coin-charts/)
    await open(page, '/compare?coins=bitcoin,ethereum')
    expect(new URL((await asked).url()).searchParams.get('end')).toBe(String(evening))
    const field = page.locator('.range-button > button')
    await field.click()
    await expect(field).toHaveText('2024年03月14日-2024年03月21日')
    await expect(page.locator('.is-left td.available:not(.disabled)').last()).toHaveText('21')
  })
})

test('the window on the coin page needs two coins, and stays closed once it was emptied', async ({ page }) => {
  await remember(page, { compareCoinList: 'bitcoin', showCompareWindowt: '1' })
  await open(page, '/currencies/bitcoin/')
  const box = page.getByLabel('对比框')
  await expect(box).toContainText('[1/4]对比框')
  await box.getByRole('link', { name: '对比' }).click()
  await expect(page.getByText('请至少添加2个币种')).toBeVisible()

  await open(page, '/compare?coins=ethereum,bitcoin')
  await names(page).first().click()
  // The window shows BTC first although the address has ethereum first, before and after, so its
  // order on screen is not that of the list.
  await expect(box.getByRole('listitem')).toHaveText(['BTC / 比特币', 'ETH / 以太坊'])
  await box.getByRole('link', { name: '对比' }).click()
  await expect(page).toHaveURL(/compare\?coins=ethereum,bitcoin$/)

  await names(page).first().click()
  await box.getByText('清空对比栏').click()
  await open(page, '/currencies/bitcoin/')
  // The page has to be there first, or the missing window would prove nothing.
  await expect(page.locator('.currencies_page')).toBeAttached()
  await expect(box).toHaveCount(0)
})
