import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

const open = (page: Page, path: string) => page.evaluate(address => { location.hash = address }, path)
const rows = (page: Page) => page.locator('.PageLeftSide tbody tr')

test('a board follows its tab and the currency, and a tab whose list fails never shows that of another', async ({ page, misbehave }) => {
  await open(page, '/hot/position.html')
  await expect(rows(page)).toHaveCount(30)
  await expect(rows(page).first()).toContainText('+')

  await misbehave({ match: 'v3/discover/large_position', mode: 'code', value: 500, times: 1 })
  const fallen = page.getByRole('tab', { name: '大户减仓榜' })
  await fallen.click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  const asked = page.waitForRequest(/large_position/)
  await fallen.click()
  expect(new URL((await asked).url()).searchParams.get('type')).toBe('0')
  await expect(rows(page)).toHaveCount(30)

  const price = rows(page).first().locator('td').nth(2)
  const inYuan = await price.textContent()
  await page.getByLabel('货币').selectOption('美元')
  await expect(page.getByRole('columnheader', { name: '全球指数($)' })).toBeVisible()
  await expect(price).not.toHaveText(inYuan ?? '')
})

test('the hub leads to each ranking, with a list of its own for each tab', async ({ page }) => {
  await open(page, '/maxchange/')
  await expect(page).toHaveURL(/#\/hot\/max\.html$/)
  await expect(page.locator('.ranking-box')).toHaveCount(12)
  const box = page.locator('.ranking-box', { has: page.getByRole('heading', { name: '成交排行榜' }) })
  await expect(box.locator('tbody tr')).toHaveCount(10)
  await page.route(/ranking\/coinvol/, route => route.fulfill({ json: { code: 200, data: { list: [] } } }), { times: 1 })
  await box.getByRole('tab', { name: '最近30天' }).click()
  await expect(box.getByText('暂无数据')).toBeVisible()
  await expect(box.getByRole('columnheader', { name: '30D额(¥)' })).toBeVisible()
  await box.getByRole('link', { name: '查看更多' }).click()
  await expect(page).toHaveURL(/#\/hot\/currencies\.html$/)
  await expect(rows(page)).toHaveCount(30)
})

test('from the map to a sector: its coins by kind, kept through a failed refresh; one that is not there says so', async ({ page, misbehave }) => {
  await page.clock.install()
  await open(page, '/concept/')
  const chart = page.getByRole('img', { name: '24小时涨跌最多的概念板块' })
  await expect(chart.getByRole('status')).toBeHidden()
  await chart.click()
  await expect(page).toHaveURL(/#\/concept\/\d+\.html$/)
  await expect(page.locator('.conceptHeader')).toBeVisible()

  await open(page, '/concept/35.html')
  await expect(page.getByRole('heading', { name: 'DeFi', exact: true })).toBeVisible()
  const all = await rows(page).count()
  await page.getByRole('tab', { name: '借贷' }).click()
  await expect.poll(() => rows(page).count()).toBeLessThan(all)

  await misbehave({ match: 'v2/concept/detail', mode: 'code', value: 500 })
  const refreshed = page.waitForResponse(/concept\/detail/)
  await page.clock.runFor(300_000)
  await refreshed
  await expect(page.getByRole('heading', { name: 'DeFi', exact: true })).toBeVisible()

  await open(page, '/concept/36.html')
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
})
