/*
 * Walks through the client in one long chain of key presses: ranking, coin, its markets, an
 * exchange, a K-line, then back again and on to the watch-list. Each step starts from the page and
 * the focus the previous one left, so their order can't change. The price read at the start is
 * compared with the one shown at later stops.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { tabTo } from './keyboard'

/**
 * The text matches as a part, so several rows may fit; the first visible one is taken.
 */
const row = (page: Page, table: string, text: string) => page.locator(`${table} tbody tr:visible`, { hasText: text }).first()

async function press(target: Locator, key = 'Enter') {
  await tabTo(target)
  await target.page().keyboard.press(key)
}

/**
 * Takes the first run of four or more digits, so 1.25 is passed over and 20150.5 is read. Without
 * one the result is NaN, which is never below the limit, so polling goes on.
 */
const priceIn = async (cell: Locator) => Number(/\d{4,}(\.\d+)?/.exec(await cell.innerText())?.[0])

test('the keyboard alone leads from the ranking to a K-line and back, and the followed pair is in the watch-list', async ({ page, logIn }) => {
  await logIn()
  await open(page, '/')
  const coin = row(page, 'main', 'Ethereum')
  await expect(coin).toBeVisible()
  // If this is 20000, a later 20150 agrees (0.0075 off) and 20250 doesn't (0.0125).
  const price = await priceIn(coin)
  /** The market moves meanwhile, and each exchange has a price of its own. */
  const agrees = (cell: Locator) => expect.poll(async () => Math.abs(await priceIn(cell) / price - 1)).toBeLessThan(0.01)

  await press(coin.getByRole('link').first())
  await agrees(page.locator('.mainPrice'))
  await press(page.getByRole('link', { name: '查看完整列表' }))
  await expect(page.getByRole('heading', { level: 1 })).toContainText('行情')
  const market = row(page, '.market-lists', '币安')
  await agrees(market)
  await press(market.getByRole('link').first())

  // another frame: the scroll keys work at once
  await expect(page).toHaveURL(/exchange\/binance/)
  await agrees(row(page, '.pair-table', 'ETH/USDT'))
  await page.keyboard.press('PageDown')
  await expect.poll(() => page.locator('.app_container').evaluate(box => box.scrollTop)).toBeGreaterThan(0)
  await press(page.locator('.market-lists').getByRole('tab', { name: '期货', exact: true }))
  await press(row(page, '.pair-table', 'ETH永续').getByLabel('K线'))

  await agrees(page.getByText(/^\(¥[\d.]+\)$/))
  const star = page.getByLabel('加入自选')
  await press(star)
  // Enter doesn't toggle a checkbox, Space does.
  await press(page.getByRole('dialog').getByRole('checkbox'), 'Space')
  await press(page.getByRole('button', { name: '确定' }))
  await expect(star).toHaveAttribute('aria-pressed', 'true')
  // The closed dialog must hand focus back, as the way to the back button starts here.
  await expect(star).toBeFocused()

  const back = page.getByRole('button', { name: '返回', exact: true })
  await tabTo(back, 'Shift+Tab')
  // The visited pages in reverse. The button is tabbed to once, so it must keep focus through each
  // move.
  for (const content of ['.pair-table', 'h1:has-text("ETH-以太坊 行情")', '.mainPrice', '.indexNav']) {
    await expect(back).toBeFocused()
    await page.keyboard.press('Enter')
    await expect(page.locator(content).first()).toBeVisible()
  }

  await press(page.getByRole('link', { name: '自选', exact: true }))
  await agrees(row(page, '.watch-table', 'Binance 永续'))
})
