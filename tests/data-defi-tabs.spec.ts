/*
 * These tests go through the tabs of the DeFi page that follow the zones: mining, lending, coins,
 * anchored assets, proposals and the calculators. They compare the requests sent with the rows
 * shown, and for proposals also the scroll position, since that list grows when its end is
 * reached. The helpers look for rows within the open tab panel, so a tab has to be chosen before
 * its rows are read.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

/**
 * Exact, because '币种' is also part of 'DeFi概念币种'.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const button = (page: Page, name: string) => page.getByRole('button', { name })
const rows = (page: Page) => page.getByRole('tabpanel').locator('tbody tr')

/** Returns once the page has heard of it. */
const scrollTo = (page: Page, end: 'top' | 'bottom') => page.locator('.app_container').evaluate(async (container, end) => {
  // The browser limits the value to the largest possible offset, so the function returns the real
  // position, which a later check compares.
  container.scrollTop = end === 'top' ? 0 : container.scrollHeight
  // Scroll events are dispatched before the animation callbacks of a frame, so the page's
  // listeners have run when this resolves.
  await new Promise(requestAnimationFrame)
  return container.scrollTop
}, end)

test('mining, lending, coins and anchored assets each ask for their choice and show it', async ({ page }) => {
  await open(page, '/data/defi?tab=4')
  await rows(page).getByLabel('审计报告').first().hover()
  await expect(page.getByRole('tooltip').getByRole('link').first()).toHaveAttribute('href', /audit\.example/)
  await tab(page, '其他').click()
  await expect(rows(page).filter({ hasText: /Ethereum|TRON|EOS/ })).toHaveCount(0)
  // The check before would also pass on an empty table; this one demands a row.
  await expect(rows(page).first()).toContainText(/BNB|IOST|其他/)

  await page.locator('.tab-bar').getByRole('tab', { name: '借贷' }).click()
  await expect(rows(page)).toHaveCount(6)
  // One press has to send two requests, for types 0 and 1. Both waits are set up before the click,
  // as the array is evaluated in order.
  await Promise.all([...[0, 1].map(type => page.waitForRequest(new RegExp(`worth/trend.*type=${type}&datetype=3month`))), tab(page, '3月').click()])
  await tab(page, '存储价值').click()
  const chart = page.getByRole('img', { name: '存储价值' })
  await expect(chart).toHaveAttribute('aria-busy', 'false')
  await chart.hover()
  await expect(chart).toContainText(/存储价值: ¥\d.*占比 : \d+\.\d\d%/)

  await tab(page, 'DeFi概念币种').click()
  await expect(page.getByRole('tabpanel')).toContainText(/总市值¥\d.*更新:\d{4}-/)
  await tab(page, 'DeFi锚定资产').click()
  await rows(page).getByText('铸造代币').first().click()
  await expect(page).toHaveURL(/#\/currencies\/dai\/$/)
})

test('proposals grow at the end of their own tab, in place, and a failed page is asked for again', async ({ page, misbehave }) => {
  const pages: string[] = []
  // The lookbehind leaves only the digits after `page=`, so '1' is stored. `match` gives null for
  // other requests, and the empty array then adds nothing.
  page.on('request', (request) => { pages.push(...request.url().match(/(?<=proposalrank.*page=)\d+/) ?? []) })
  await open(page, '/data/defi?tab=6')
  await expect(rows(page)).toHaveCount(50)
  await tab(page, 'DeFi资源').click()
  await scrollTo(page, 'bottom')
  await scrollTo(page, 'top')
  await tab(page, '社区提案').click()
  // Reaching the bottom in another tab must not load more proposals, though both tabs share the
  // scrolling container.
  expect(pages).toEqual(['1'])

  await misbehave({ match: 'v2/Defi/web-proposalrank', mode: 'code' })
  await Promise.all([page.waitForResponse(/proposalrank/), scrollTo(page, 'bottom')])
  await misbehave({ mode: 'normal' })
  // Going up first makes the next move to the bottom a new arrival at the end, which asks for the
  // failed page again.
  await scrollTo(page, 'top')
  await button(page, '一键翻译').click()
  // The lookahead refuses '翻译中', the text shown while a translation is pending.
  await expect(rows(page).last()).toContainText(/机器翻译:(?!翻译中)/)
  const place = await scrollTo(page, 'bottom')
  // Row 100 is the last of the second page. It has to be translated without another press, as the
  // choice covers rows that come later.
  await expect(rows(page).nth(99)).toContainText(/机器翻译:(?!翻译中)/)
  // The new rows must be added below without moving the reader.
  expect(await page.locator('.app_container').evaluate(({ scrollTop }) => scrollTop)).toBe(place)
  // The first '2' is the failed request, the second its repetition.
  expect(pages).toEqual(['1', '2', '2'])
  // in one jump from the former end to the new one
  await Promise.all([page.waitForRequest(/proposalrank.*page=3/), scrollTo(page, 'bottom')])

  await tab(page, '币种').click()
  await expect(button(page, '取消翻译')).toHaveCount(0)
  await page.getByPlaceholder('输入关键词').fill('no such')
  await page.keyboard.press('Enter')
  await expect(page.locator('.project-cards')).toContainText(/数量: 0.*未能找到/)
})

test('a newer proposal offers a refresh, which begins the list anew', async ({ page }) => {
  await page.clock.install()
  await open(page, '/data/defi?tab=6')
  await expect(rows(page)).toHaveCount(50)
  await button(page, '一键翻译').click()
  await page.route(/proposalrank/, route => route.fulfill({ json: { code: 200, data: [{ proposalID: 1, title: 'Newer' }] } }))
  // Five minutes and one second, just beyond a refresh interval of five minutes.
  await page.clock.fastForward('05:01')
  await button(page, '刷新数据').click()
  // An array demands exactly that many rows, so the 50 former ones must have been replaced, not
  // added to.
  await expect(rows(page)).toHaveText([/Newer/])
  await expect(page.locator('.tool-button')).toHaveText(['一键翻译', '添加提案'])
})

test('a calculator cleans what is typed, and begins anew each time', async ({ page }) => {
  await open(page, '/data/defi?tab=9')
  const weights = page.getByLabel('池子比例')
  await button(page, '无常损失计算器').click()
  await page.getByLabel('资产1涨幅').fill('1x00')
  await expect(page.getByLabel('资产1涨幅')).toHaveValue('100')
  await weights.last().fill('20')
  // The first weight becomes 80 by itself. With the first asset doubled, the pool is worth 2^0.8 ≈
  // 1.7411 against 0.8 × 2 + 0.2 = 1.8 for holding, a loss of about 3.272 %.
  await expect(page.locator('output')).toHaveText('3.27215963%')
  await weights.first().fill('130')
  // Input above 100 is cut to 100, and the other weight follows, so that the sum stays 100.
  await expect(weights.first()).toHaveValue('100')
  await expect(weights.last()).toHaveValue('0')
  await tab(page, '资产价值计算').click()
  await expect(page.locator('output')).toHaveText('--%')

  await page.keyboard.press('Escape')
  await button(page, '无常损失计算器').click()
  // Opening it again must not bring back the rise of 100 % or the changed weights.
  await expect(page.locator('output')).toHaveText('0.00000000%')
  await expect(weights.first()).toHaveValue('50')
})
