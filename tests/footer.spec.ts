/*
 * Covers what the footer and the corner of the page offer: feedback, the notice on the domain, and
 * the way back to the top. The tests begin on the front page through `startsAt`, and those about
 * windows first follow a link to the exchanges. They look at what remains after a window is
 * closed, be it typed text, a pending timer or a value in local storage.
 */
import { expect, test } from './fixtures'

test.use({ startsAt: '/' })

test('feedback that is refused says why and keeps its text; once sent, the window closes', async ({ page }) => {
  await page.getByRole('link', { name: '平台', exact: true }).click()
  await expect(page).toHaveURL(/exchange\/$/)
  const entry = page.locator('footer').getByRole('button', { name: '意见反馈' })
  const text = page.getByRole('textbox', { name: '反馈内容' })

  await entry.click()
  // One character more than allowed: the counter must stop at 300/300.
  await text.fill('字'.repeat(301))
  await expect(page.getByText('300/300')).toBeVisible()
  await text.fill('价格有误')
  // The refusal is in the body, while the HTTP status stays 200. It is given once, so the later
  // attempt reaches the service.
  await page.route(/member\/feedback/, route => route.fulfill({ json: { code: 403, msg: '提交过于频繁' } }), { times: 1 })
  const send = page.getByRole('button', { name: '确认' })
  // Enter and the click after it may lead to one request at most. A second would find the refusal
  // used up, be accepted and take the text away, which the check after reopening would notice.
  await page.getByPlaceholder('手机号码/邮箱').press('Enter')
  await send.click()
  await expect(page.getByText('提交过于频繁')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(text).toBeHidden()

  await entry.click()
  await expect(text).toHaveValue('价格有误')

  const sent = page.waitForRequest(/member\/feedback/)
  await send.click()
  // The page from which the feedback is sent is added to the text, which is why the test has made
  // sure of its address first.
  expect((await sent).postDataJSON()).toMatchObject({ type: 3, intro: '价格有误(来源页面：/exchange/)', email: '' })
  await expect(page.getByText('你的反馈已经提交至Marlitovex')).toBeVisible()
  await expect(text).toBeHidden()
})

test('a feedback window that was closed within its last second stays closed', async ({ page }) => {
  await page.clock.install()
  await page.getByRole('link', { name: '平台', exact: true }).click()
  await page.locator('footer').getByRole('button', { name: '意见反馈' }).click()
  const text = page.getByRole('textbox', { name: '反馈内容' })
  await text.fill('价格有误')
  // Stops the page's clock, so that the window can't close by itself after sending. The time is
  // read in the page, whose clock is the replaced one, and the minute on top keeps the target
  // ahead of it.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000))
  await page.getByRole('button', { name: '确认' }).click()
  await expect(text).toHaveValue('')
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  // Lets the timer that was left over run out; it must not bring the window back.
  await page.clock.runFor(2000)
  await expect(text).toBeHidden()
})

test('the notice on the official domain is noted only when it is acknowledged', async ({ page }) => {
  await page.getByRole('link', { name: '平台', exact: true }).click()
  const entry = page.getByRole('button', { name: '唯一官网域名指引' })
  const known = page.getByRole('button', { name: '我已知晓' })
  const noted = () => page.evaluate(() => localStorage.getItem('noticeShowFlag1'))

  await entry.click()
  await expect(known).toBeVisible()
  await page.mouse.click(20, 400)
  await expect(known).toBeHidden()
  expect(await noted()).toBeNull()

  await entry.click()
  await known.click()
  await expect(known).toBeHidden()
  // A time in milliseconds has 13 digits, as in 1700000000000.
  expect(await noted()).toMatch(/^\d{13}$/)
})

test('the button in the corner leads back to the top of the page', async ({ page }) => {
  await page.setViewportSize({ width: 1366, height: 400 })
  const area = page.locator('.app_container')
  // The browser limits `scrollTop` to what the content allows, so setting it is repeated until
  // enough content has loaded: with 300 pixels to scroll, 1000 becomes 300.
  await expect.poll(() => area.evaluate((element) => {
    element.scrollTop = 1000
    return element.scrollTop
  })).toBeGreaterThan(100)
  const button = page.getByRole('button', { name: '回到顶部' })
  await expect(button).toBeInViewport({ ratio: 1 })
  await button.click()
  await expect.poll(() => area.evaluate(element => element.scrollTop)).toBe(0)
})
