/*
 * Checks the contract search and the watch panel on the K-line page, and that the two agree with
 * each other and with the star on the page. The tests open one contract, then work through the
 * search, the panel or both. Those about followed pairs log in first, and some have the service
 * misbehave before the page is opened. Small locator helpers keep the search rows apart from the
 * panel's, since the same pairs appear in both.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'

const CONTRACT = '/kline/okex_btc_swap_usdt'

const press = (scope: Page | Locator, name: string) => scope.getByRole('button', { name, exact: true }).click()
const search = (page: Page) => page.locator('.news_search')
const found = (page: Page) => search(page).getByRole('listitem')
const panel = (page: Page, name: string) => page.locator('.optionals').getByRole('region', { name })
const followed = (page: Page) => panel(page, '自选').locator('li b')
const openPanel = (page: Page) => press(page.locator('.icon-column'), '自选')

test('the search narrows, sorts and scrolls through all contracts, and leads to one', async ({ page }) => {
  await open(page, CONTRACT)
  await page.locator('.pair-name').click()
  await expect(search(page).getByLabel('搜索')).toBeFocused()
  // The contract on show comes first and is marked as current. Later tests rely on this when they
  // press the star of the first row.
  await expect(found(page).first()).toHaveAttribute('aria-current', 'true')
  // Letter case does not matter, and the word after the space narrows further: only the weekly and
  // quarterly ETH contracts remain.
  await page.keyboard.type('Eth/usd 当')
  await expect(found(page)).toHaveText([/当周/, /当季/])
  // The type is applied on top of the typed words. No perpetual contract matches 当, so the list
  // says that nothing was found.
  await search(page).getByLabel('类型').selectOption({ label: '永续' })
  await expect(search(page)).toContainText('未能找到相关搜索结果')

  await search(page).getByLabel('搜索').clear()
  await search(page).getByLabel('平台').selectOption({ label: '全部平台' })
  // Changing the platform puts the type back to its first choice, though 永续 was selected before.
  await expect(search(page).getByLabel('类型')).toHaveValue('0')
  await press(search(page), '最新价($)')
  await expect(found(page).first()).toContainText('BTC/')
  // Rows are 35 px high, so 150 of them scrolled away bring number 151 to the top.
  await search(page).locator('.body').evaluate(body => body.scrollTo(0, 35 * 150))
  await expect(found(page).filter({ has: page.getByText('151', { exact: true }) })).toBeInViewport()
  // Only 40 rows are in the document however long the list is, so the scrolling above also shows
  // that the right ones were drawn.
  await expect(found(page)).toHaveCount(40)

  // two coins of one symbol
  for (const [coin, count] of [['FLUX(Flux)', 1], ['FLUX(Flux-protocol)', 2]] as const) {
    await search(page).getByLabel('币种').selectOption(coin)
    // An array in toHaveText also fixes the number of rows: one for the first coin, two for the
    // second.
    await expect(found(page)).toHaveText(Array(count).fill(/FLUX\/USDT/))
  }
  await search(page).getByLabel('币种').selectOption('ETH')
  await found(page).filter({ hasText: 'Binance' }).click()
  await expect(page).toHaveURL(/binance_eth_swap_usdt$/)
  await expect(search(page)).toBeHidden()
})

test('a guest sees what he looked at over the hot contracts, and is asked to log in for the rest', async ({ page }) => {
  await open(page, CONTRACT)
  await openPanel(page)
  await expect(panel(page, '自选')).toContainText('你需登录查看关注的交易对')
  // The ordered list holds the pairs looked at, here just the contract opened above, and the plain
  // list holds the ten hot ones.
  await expect(panel(page, '最近浏览').locator('ol li')).toHaveText([/BTC\/USDT.*-永续/])
  await expect(panel(page, '最近浏览').locator('ul li')).toHaveCount(10)
  await page.locator('.pair-name').click()
  await press(found(page).first(), '关注')
  await expect(page.getByRole('dialog')).toContainText('登录')
  // The search closes when a guest is asked to log in, so it does not lie beside the login window.
  await expect(search(page)).toBeHidden()
})

test('a star in the search reaches the page and the panel, and a removal comes back to both', async ({ page, logIn }) => {
  await logIn()
  await open(page, CONTRACT)
  await openPanel(page)
  await expect(followed(page)).toHaveText(['BTC/USDT', 'ETH/USDT'])
  await page.locator('.pair-name').click()
  await expect(found(page).filter({ hasText: 'ETH/USDT' }).getByLabel('关注')).toHaveAttribute('aria-pressed', 'true')
  // Pressing the star opens a choice of groups. Nothing is followed until a group is ticked and
  // confirmed.
  await press(found(page).first(), '关注')
  await page.getByRole('dialog').getByText('默认分组').click()
  await press(page.getByRole('dialog'), '确定')
  await expect(page.getByLabel('加入自选')).toHaveAttribute('aria-pressed', 'true')
  await expect(followed(page)).toHaveCount(3)
  await search(page).getByRole('tab', { name: '自选' }).click()
  await expect(found(page)).toHaveCount(3)

  await press(page, '管理分组')
  // Takes the fifth delete button, as nth counts from zero. The checks that follow show that it
  // belongs to the contract on the page: the panel goes from three to two and the page's star is
  // no longer pressed.
  await page.getByRole('dialog').getByRole('button', { name: '删除', exact: true }).nth(4).click()
  await expect(followed(page)).toHaveCount(2)
  await press(page.getByRole('dialog'), '关闭')
  await expect(page.getByLabel('加入自选')).toHaveAttribute('aria-pressed', 'false')
  await followed(page).last().click()
  await expect(page).toHaveURL(/okex_eth_swap_usdt$/)
  // Coming back must not bring the removed pair with it.
  await leaveAndReturn(page)
  await expect(followed(page)).toHaveCount(2)
})

test('a login that ran out leaves the search and the ticked groups open; another user finds none of the ticks', async ({ page, logIn, misbehave }) => {
  await logIn()
  // Only the call that saves the groups is answered with 401, so the page opens as logged in and
  // learns of the lost login when the choice is confirmed.
  await misbehave({ match: 'v5/coin/focus_multiple', mode: 'code', value: 401 })
  await open(page, CONTRACT)
  await page.locator('.pair-name').click()
  await press(found(page).first(), '关注')
  const group = page.getByRole('checkbox', { name: '默认分组' })
  await group.check()
  await press(page, '确定')
  await expect(page.getByText('登录超时')).toBeVisible()
  await expect(group).toBeChecked()
  await expect(search(page)).toBeVisible()
  // The login form has not come up by itself. The next 确定 leads to it, while the ticks stay in
  // place behind the message.
  await expect(page.getByPlaceholder(/密码/)).toHaveCount(0)

  await press(page, '确定')
  await page.getByPlaceholder(/邮箱/).fill('demo@example.com')
  await page.getByPlaceholder(/密码/).fill('Demo-1234')
  await page.keyboard.press('Enter')
  await expect(page.getByPlaceholder(/密码/)).toHaveCount(0)
  // Ticks belong to the user who made them, so they are gone after the login with another account.
  await expect(group).not.toBeChecked()
})

test('the managed group is not the shown one, and a sixth stands in the menu, also after the way back', async ({ page, logIn }) => {
  await logIn()
  await open(page, CONTRACT)
  // Waiting begins before the panel is opened, since opening it sends the request.
  const managed = page.waitForRequest(/coin\/focus\?.*per_page=100/)
  await openPanel(page)
  expect((await managed).url()).toContain('groupid=1')
  // These names are added to the groups the account already has, which brings the later ones into
  // the 更多分组 menu.
  for (const name of ['长线', '短线观察', 'DeFi', '平台币', '第六组']) {
    await press(page, '添加分组')
    await page.getByLabel('分组名称').fill(name)
    await page.keyboard.press('Enter')
    // The next press would meet the mask of the closing window, so it has to be gone first.
    await expect(page.locator('.modal-mask')).toHaveCount(0)
  }
  await press(page, '管理分组')
  await press(page.getByRole('dialog'), '长线')
  await expect(page.getByRole('dialog')).toContainText('该分组没有添加自选。')
  // Choosing the empty 长线 group in the manager must not change the panel, which still lists its
  // two pairs.
  await expect(followed(page)).toHaveCount(2)
  await press(page.getByRole('dialog'), '关闭')
  await page.getByLabel('更多分组').selectOption({ label: '第六组' })
  await expect(panel(page, '自选')).toContainText('你没有关注的交易对')
  await leaveAndReturn(page)
  // The group chosen from the menu is remembered, so the way back does not return to the first
  // one.
  await expect(page.getByLabel('更多分组').locator(':checked')).toHaveText('第六组')
})

// Each mode becomes a test of its own, so one failing does not hide the others.
for (const mode of ['dead', 'empty', 'hostile']) {
  test(`both lists come to rest when the service is ${mode}`, async ({ page, logIn, misbehave }) => {
    const errors: Error[] = []
    // Gathers exceptions that no page code caught. It is attached before the page opens, so that
    // early ones count too.
    page.on('pageerror', error => errors.push(error))
    await logIn()
    await misbehave({ mode })
    await open(page, CONTRACT)
    await openPanel(page)
    await page.locator('.pair-name').click()
    // The search for bad figures passes on tables not yet drawn, so all three must have stopped
    // loading before it.
    await expect(page.locator('.pair-table[aria-busy=false]')).toHaveCount(3)
    await expect(page.locator('.pair-table', { hasText: /NaN|undefined/ })).toHaveCount(0)
    expect(errors).toEqual([])
  })
}
