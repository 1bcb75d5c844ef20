/*
 * Checks the wallet monitor and the page of company holdings. The monitor tests follow one list of
 * transfers through changes of coin, scrolling and a failed round of loading; the last test
 * compares a table with its totals as the kind of company changes. Row counts and the placeholder
 * -- serve as evidence of which data is on show, so these tests depend on the fixed data behind
 * the fixtures.
 */
import { expect, open, test } from './fixtures'

const MONITOR = '/data/mtgox.html'

test('the monitor follows the chosen coin, and each coin keeps its list open or folded', async ({ page }) => {
  await open(page, MONITOR)
  const transfers = page.locator('#transHistory')
  const rows = transfers.locator('tbody tr')
  await expect(rows).toHaveCount(10)
  await expect(rows.first().getByRole('link')).toHaveAttribute('href', /\/btc\/address\/1\w{33}$/)
  await expect(page.locator('#monitoringList tbody tr').first().locator('td').nth(2)).toHaveText('0')
  await transfers.getByRole('button', { name: '查看更多' }).click()
  await expect(rows).toHaveCount(18)

  await page.getByRole('tab', { name: 'BCH地址监控记录' }).click()
  await expect(rows).toHaveCount(8)
  // Eight rows are fewer than the ten shown when folded, so there is nothing to unfold and no
  // button.
  await expect(transfers.getByRole('button')).toHaveCount(0)
  await expect(page.locator('#monitoringList').getByRole('link').first()).toHaveAttribute('href', /\/bch\/address\//)
  await page.getByRole('tab', { name: 'BTC地址监控记录' }).click()
  // Coming back to BTC shows 18 rows without another press, so the unfolded state outlives the
  // visit to BCH.
  await expect(rows).toHaveCount(18)
})

test('the side box leads to a section and marks the one in view', async ({ page }) => {
  await open(page, MONITOR)
  const marked = page.locator('.navigator_box [aria-current="true"]')
  await page.locator('#transHistory').getByRole('button', { name: '查看更多' }).click()
  // The section is scrolled by script, not by the side box, so the mark has to follow the scroll
  // position and not a press.
  await page.locator('#history').evaluate(section => section.scrollIntoView())
  await expect(marked).toHaveText('事件始末')
  await page.getByRole('button', { name: '冷钱包持有价值' }).click()
  await expect(page.locator('#walletVal')).toBeInViewport({ ratio: 1 })
})

test('a failure ends a round of the monitor, and a later round fills the rest', async ({ page }) => {
  // The clock must be replaced before the page opens, or the page's timers would run on real time
  // and fastForward couldn't reach them.
  await page.clock.install()
  // Only the first request for the BCH sum fails; the later ones pass through this route and get
  // the usual answer.
  await page.route(/mtgox\/sum.*bitcoin-cash/, route => route.fulfill({ json: { code: 500 } }), { times: 1 })
  await open(page, MONITOR)
  const cards = page.locator('.wallet-card')
  await expect(cards.first()).toContainText(/-\d+(\.\d+)? BTC/)
  await expect(cards.last().locator('.amount')).toHaveText(['--', '--', '--'])
  // The failed sum keeps the transfers away too, although only one request went wrong.
  await expect(page.locator('#transHistory')).toHaveCount(0)
  await expect(async () => {
    // Each attempt moves the page 20 seconds on. The short wait below lets a fruitless attempt end
    // quickly and the next one push the clock again.
    await page.clock.fastForward(20_000)
    await expect(page.locator('#transHistory')).toBeVisible({ timeout: 2000 })
  }).toPass()
  await expect(cards.last()).toContainText(/-\d+(\.\d+)? BCH/)
})

test('table and totals are those of the chosen kind of company, or none', async ({ page, misbehave }) => {
  await open(page, '/data/btcholding.html')
  const count = page.locator('.total-cards strong').first()
  await expect(count).toHaveText('10 家')
  await expect(page.locator('.data-page').getByRole('tab')).toHaveText(['上市公司', '私营企业', 'ETF'])
  await page.getByRole('tab', { name: '私营企业' }).click()
  await expect(count).toHaveText('5 家')
  await expect(page.locator('.companies tbody tr')).toHaveCount(5)

  await misbehave({ mode: 'code', value: 500 })
  await page.getByRole('tab', { name: 'ETF' }).click()
  await expect(page.locator('.companies')).toHaveText('加载失败，稍后将自动重试')
  // The total falls back to -- instead of keeping the 5 of the private companies, which would be
  // wrong under the ETF tab.
  await expect(count).toHaveText('--')
})
