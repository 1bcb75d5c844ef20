/*
 * Follows the proposals of a coin from the list to a single one and back to the coin, and checks
 * the machine translation on the way. The translation is switched on page by page, and the tests
 * watch or break its requests. The last tests cover paths that lead to no proposal.
 */
import type { Page } from '@playwright/test'
import { remember } from '../scripts/staging'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const press = (page: Page, name: string) => page.getByRole('button', { name }).click()

test('from the proposals of a coin to one of them, each page with its own translation', async ({ page }) => {
  // Set up before the first page opens, so the queries of both pages are gathered in one list.
  const asked = queriesTo(page, '/translate')
  const rows = page.locator('.proposal-table tbody tr')
  await open(page, '/proposal/coin/uniswap.html')
  await expect(page.locator('.coin-card')).toContainText(/uniswap\$\d.*提案: 12进行中: 2/)
  await expect(rows.filter({ hasText: '进行中' })).toHaveCount(2)
  await expect(page.getByRole('link', { name: '社区提案' }).last()).toHaveAttribute('href', '#/data/defi/?tab=6')
  await press(page, '一键翻译')
  await expect(rows.nth(4)).toContainText(/#36 .*机器翻译:【译】#36 .*已结束/)

  await rows.nth(4).locator('.time-box').click()
  await expect(page.locator('article h1')).toContainText('#36')
  await expect(page.locator('aside')).toContainText('开始日期--')
  // The translation switched on in the list does not carry over to this page.
  await expect(page.locator('.machine-text')).toHaveCount(0)
  // On, off and on again, which leaves it switched on for the checks below.
  for (const name of ['一键翻译', '取消翻译', '一键翻译']) await press(page, name)
  await expect(rows.last()).toContainText('【译】#29')
  await expect(page.locator('article .machine-text')).toContainText(['【译】#36', '【译】Motivation'])
  expect(asked).toHaveLength(4)

  await rows.first().locator('.project-box').click()
  await expect(page).toHaveURL(/#\/currencies\/uniswap\/$/)
})

test('a lone proposal without dates, whose translation fails at first', async ({ page, misbehave }) => {
  // The title carries tags that have to appear as plain text, and the list holds nothing but the
  // proposal itself, so no table is shown.
  const data = { title: '<b>Vote</b>', content: 'Text', proposallist: [{ proposalID: 1, title: 'Vote' }] }
  await misbehave({ match: 'v2/Defi/web-proposalinfo', mode: 'body', value: { code: 0, data } })
  await page.route('**/translate?*', route => route.abort(), { times: 1 })
  await open(page, '/proposal/detail/1')
  await expect(page.locator('aside')).toContainText('结束日期--')
  await expect(page.locator('.status-box, .proposal-table')).toHaveCount(0)
  // The failure is awaited from before the click, so the check below is made after it and not
  // before.
  await Promise.all([page.waitForEvent('requestfailed', request => request.url().includes('/translate?')), press(page, '一键翻译')])
  await expect(page.locator('.machine-text')).toContainText(['翻译中', '翻译中'])
  // Switching off and on asks again; the route aborted a single request, so this time the
  // translation arrives.
  for (const name of ['取消翻译', '一键翻译']) await press(page, name)
  await expect(page.locator('.machine-text')).toContainText(['【译】<b>Vote</b>', '【译】Text'])
})

// One path has an id that is not a plain number, the other names no coin. Each becomes a test of
// its own.
for (const path of ['/proposal/detail/uniswap-1.html', '/proposal/coin/']) {
  test(`${path} is the error page`, async ({ page }) => {
    await remember(page, { hasflesh: '1' })
    await open(page, path)
    await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
  })
}
