/*
 * Browser tests of the wallet page, its notice list and an exchange's app downloads. They open a
 * route, act as a visitor would and let Playwright's retrying assertions wait for the outcome.
 * Expected numbers are mostly read from the page first and compared later, so the order of reading
 * and pressing matters. In the follow test, refusals are arranged just before the press that
 * should meet them.
 */
import { expect, open, test } from './fixtures'

test('a wallet tells its facts, opens its windows and leads to its coin', async ({ page }) => {
  await open(page, '/wallet/101')
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Amber Wallet')
  await expect(page.locator('.wallet-card').getByTitle('Telegram', { exact: true })).toHaveCount(2)

  const all = page.getByRole('button', { name: /^查看全部\d+个币种/ })
  // The match array turns into its one string and then a number, so 查看全部12个币种 gives 12, the count
  // the dialog's list must reach.
  const count = Number((await all.textContent())?.match(/\d+/))
  await all.click()
  await expect(page.getByRole('dialog', { name: '支持币种' }).getByRole('listitem')).toHaveCount(count)
  await page.keyboard.press('Escape')
  await page.locator('.intro-excerpt').getByRole('button').click()
  await expect(page.getByRole('dialog', { name: 'Amber Wallet钱包介绍' })).toContainText('恢复演练')
  await page.keyboard.press('Escape')

  // An array given to toContainText needs its texts in this order but tolerates further headings
  // between them.
  await expect(page.locator('aside h2')).toContainText(['钱包公告', '发行代币', '使用教程', '常见问题', '重要提醒'])
  await expect(page.locator('.numbered a').last()).toHaveText(/^\s*10、/)
  await page.locator('.issued-coin a').click()
  await expect(page).toHaveURL(/#\/currencies\/[\w-]+\/$/)
})

test('a follow shows once the service has agreed, and ends on the page with the login', async ({ page, logIn, misbehave }) => {
  await logIn()
  await open(page, '/wallet/103.html')
  const [count, button] = [page.locator('.follow-area p'), page.locator('.follow-area button')]
  await expect(count).toHaveText(/^\d+人关注/)
  // innerText is read once without retrying, so the line above must first see digits; the
  // placeholder -- would make this NaN.
  const before = parseInt(await count.innerText())

  // The refusal covers one request, so the first press leaves the button unchanged and the second
  // one gets through.
  await misbehave({ match: 'v1/wallet/focus', mode: 'body', value: { code: 500, msg: '请稍后再试' }, times: 1 })
  await button.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await expect(button).toHaveText('关注')
  await button.click()
  await expect(count).toHaveText(`${before + 1}人关注`)
  // Reloading drops the page's own state, so 已关注 must now come from what was stored.
  await page.reload()
  await expect(button).toHaveText('已关注')

  // An ended login resets the button and opens a dialog, while the count stays at the raised
  // number.
  await misbehave({ match: 'v1/wallet/focus', mode: 'body', value: { code: 401 }, times: 1 })
  await button.click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await expect(button).toHaveText('关注')
  await expect(count).toHaveText(`${before + 1}人关注`)
})

test('an unknown wallet claims nothing, and the notices go on by ten', async ({ page }) => {
  await open(page, '/wallet/nothing.html')
  await expect(page.getByRole('heading', { name: '常见问题' })).toBeVisible()
  await expect(page.locator('.PageLeftSide h2')).toHaveText(['钱包简介', '基础信息', '安全信息', '相关链接'])
  await expect(page.locator('.follow-area p')).toHaveText('--')
  await expect(page.locator('.PageLeftSide')).toContainText('暂无简介')

  await open(page, '/wallet/101/notice')
  await page.locator('.qovNewsList').getByRole('button', { name: '查看更多' }).click()
  // Twenty entries are the first ten plus the ten added by one press.
  await expect(page.locator('.qovNewsList .entry')).toHaveCount(20)
})

test('the apps of an exchange offer a code to scan for phones only', async ({ page }) => {
  await open(page, '/software/binance/')
  await expect(page.getByRole('img', { name: /二维码/ })).toBeVisible()
  await open(page, '/software/binance/index2')
  // The locator is evaluated anew at each assertion, so it counts the codes visible after the
  // latest hover; zero after Win also proves that the Android code has gone.
  const code = page.locator('.download_info .qrcode:visible')
  await page.locator('.download', { hasText: '安卓版' }).hover()
  await expect(code).toHaveCount(1)
  await page.locator('.download', { hasText: 'Win' }).last().hover()
  await expect(code).toHaveCount(0)

  await page.locator('.intro-excerpt').getByRole('button').click()
  await page.getByRole('dialog', { name: /交易所介绍$/ }).locator('.whole').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await open(page, '/software/nowhere/')
  await expect(page.locator('main')).toContainText('404')
})
