/*
 * Tests the ranking of exchanges, its older variant, the box of viewed and followed exchanges, and
 * the page of followed ones. Rows are recognised by their key, which leaves warning bands and the
 * side box out of the counts. Recorded queries tell whether an order was made by the service or on
 * screen, and whether a filter went back to the first page. The last test needs its follows stored
 * before the page is opened, and it ends with the login refused.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { pressTwice } from './mouse'
import { queriesTo } from './requests'

const rows = (page: Page) => page.locator('.PageLeftSide tr[data-key], .sub-page tr[data-key]')
const cells = (page: Page, column: number) => rows(page).locator(`td:nth-child(${column})`)
const menu = (page: Page, name: string) => page.getByRole('combobox', { name })
const box = (page: Page) => page.locator('.userHistory')

test('bands open the zones of warning until a column is sorted, and a new order begins on the first page', async ({ page }) => {
  const asked = queriesTo(page, '/web-exchange')
  await open(page, '/exchange/?page=2')
  const bands = page.locator('.band')
  await expect(bands).toHaveText([/风险提示区/, /停止运营区/, /以下平台未参与排名/])
  // The second page goes on from 101 with eight ranked rows, followed by twelve without a rank.
  await expect(cells(page, 1)).toHaveText([...Array.from({ length: 8 }, (_, at) => String(101 + at)), ...Array(12).fill('--')])
  await expect(page.locator('.band.info + tr td').filter({ hasText: '--' })).toHaveCount(5)
  await page.getByRole('button', { name: '资产(¥)' }).click()
  await expect(bands).toHaveCount(0)

  await menu(page, '排行方式').selectOption('pairs')
  // The page shown before had 20 rows, so 100 proves that the new one has arrived. The texts below
  // are read once without waiting and would otherwise be those of the old list.
  await expect(rows(page)).toHaveCount(100)
  expect(asked.at(-1)).toMatchObject({ page: '1', sort_type: 'pairs' })
  const pairs = (await cells(page, 7).allTextContents()).map(Number)
  // toSorted returns a copy; sorting in place would compare the array with itself and always pass.
  expect(pairs).toEqual(pairs.toSorted((one, other) => other - one))
})

test('filters stand in the address, and need no list of countries', async ({ page, misbehave }) => {
  const asked = queriesTo(page, '/web-exchange')
  await misbehave({ mode: 'dead', match: 'exchange/web-country' })
  await open(page, '/exchange/?page=2&type=spot')
  // The link to another page has to carry the filter along.
  await expect(page.getByRole('link', { name: '2', exact: true })).toHaveAttribute('href', '#/exchange/?type=spot&page=2')
  expect(asked.at(-1)).toMatchObject({ page: '2', type: 'spot', area: '' })

  await misbehave({ mode: 'normal' })
  // The list of countries failed the first time, so the page is loaded again before a country is
  // chosen.
  await page.reload()
  await menu(page, '交易类型').selectOption('all')
  await menu(page, '国家/地区').selectOption({ index: 1 })
  // Changing a filter on page 2 must lead back to page 1.
  await expect(page).toHaveURL(/page=1&type=all&area=\d+$/)
  // The option's label carries the number of its exchanges, which the filtered list must match.
  const count = (await menu(page, '国家/地区').locator('option:checked').textContent())?.match(/\d+/)
  await expect(rows(page)).toHaveCount(Number(count))
})

test('the older ranking orders the rows on screen', async ({ page }) => {
  const asked = queriesTo(page, '/web-exchange')
  await open(page, '/exchange/index2?ismineable=1&page=2')
  await expect(rows(page)).toHaveCount(50)
  await menu(page, '排行方式').selectOption('pairs')
  const pairs = (await cells(page, 7).allTextContents()).map(Number)
  expect(pairs).toEqual(pairs.toSorted((one, other) => other - one))
  // The last query still asks for page 2 with 50 rows, so the order was changed without going back
  // to the first page. The address's ismineable is sent as isinnovation.
  expect(asked.at(-1)).toMatchObject({ page: '2', pagesize: '50', isinnovation: '1' })
})

test('viewed exchanges are filled up to ten, and stay in sight below the title bar', async ({ page }) => {
  // The script runs before the page's own, so the history is already there when the box first
  // reads it. Names are joined with #.
  await page.addInitScript(() => localStorage.setItem('exchangeHistory', 'okex#binance#huobipro'))
  await open(page, '/exchange/')
  await expect(box(page).locator('tbody').first().locator('tr')).toHaveCount(3)
  // Three viewed exchanges plus seven others make ten; the distinct names below show that none is
  // filled in twice.
  await expect(box(page).locator('tr[data-key]')).toHaveCount(10)
  expect(new Set(await box(page).locator('.table-name').allTextContents()).size).toBe(10)
  // Scrolling to the 61st row moves the page far enough to test that the box and the column
  // headings stay in sight.
  await rows(page).nth(60).scrollIntoViewIfNeeded()
  await expect(box(page)).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('columnheader', { name: '人气指数' })).toBeInViewport()
  await box(page).getByRole('tab', { name: '我关注的' }).click()
  await expect(box(page)).toContainText('需要登录')
})

test('a followed exchange leaves when the service agrees, and all leave with the login', async ({ page, logIn, misbehave, servers }) => {
  const { token } = await logIn()
  for (const code of ['binance', 'okex', 'huobipro']) {
    // Follows are stored directly through the service, so the page opens with three rows.
    await page.request.post(`${servers.service}/api/exchange/exchangeticker_edit`, { data: { code, type: 1, token } })
  }
  await open(page, '/userexchange/')
  await misbehave({ mode: 'body', match: 'exchange/exchangeticker_edit', value: { code: 500, msg: '稍后再试' }, times: 1 })
  await page.locator('[data-key="binance"] .table-star').click()
  await expect(page.getByText('稍后再试')).toBeVisible()
  await expect(rows(page)).toHaveCount(3)
  // Two presses on one star must remove one exchange: the remaining rows are renumbered 1 and 2,
  // and no second row goes with it.
  await pressTwice(page.locator('[data-key="binance"] .table-star'), () => expect(cells(page, 1)).toHaveText(['1', '2']))

  await menu(page, '货币').selectOption('local')
  await open(page, '/userexchange/index2')
  await expect(page.getByRole('link', { name: '主力' })).toBeVisible()
  await expect(cells(page, 5)).toHaveCount(2)
  await menu(page, '货币').selectOption('usd')

  // The service now refuses the list of followed exchanges, which has to be treated as an ended
  // login both in the message and in the box.
  await misbehave({ mode: 'code', match: 'v2/exchange/exchangefocus', value: 13 })
  await open(page, '/exchange/')
  await expect(page.getByText('请先登录')).toBeVisible()
  // The usd chosen on index2 must not carry over to this page, where 平台价格 is still selected.
  await expect(menu(page, '货币').locator('button')).toHaveText('平台价格')
  await box(page).getByRole('tab', { name: '我关注的' }).click()
  await expect(box(page)).toContainText('需要登录')
})
