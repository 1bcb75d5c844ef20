/*
 * Covers the side column of a coin page: which boxes appear and in what order, the converter, the
 * posts and the proposals. Boxes are recognised by their headings, and replies are made to fail or
 * come back empty to see which boxes give way. The posts scroll in an area of their own, which
 * toEnd moves to its bottom to bring in the next page.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const toEnd = (page: Page) => page.locator('.twitterSideInfo .scrolling').evaluate(area => area.scrollTo({ top: area.scrollHeight }))
const titles = (page: Page) => page.locator('.side-column h2')

test('each coin has the boxes that it has something for, in their order', async ({ page, misbehave }) => {
  await open(page, '/currencies/bitcoin/')
  // Given a list, toContainText wants these in this order but lets other titles stand between, so
  // absences are checked on their own.
  await expect(titles(page)).toContainText(['网络状态', '最新区块', '特有数据', '推特信息', '相关日历', '相关币种', '热搜名词', '相关板块', '常见问题', '重要提醒'])
  await expect(page.locator('.networkStatus')).not.toContainText('--')
  await page.locator('summary', { hasText: '怎样安全地保存BTC' }).click()
  await expect(page.locator('.commonQuestions').getByRole('link', { name: '查看详情' })).toBeVisible()

  await misbehave({ match: 'v4/coin/related', mode: 'status', value: 502 })
  await open(page, '/currencies/ethereum/')
  await expect(titles(page)).toContainText(['社区提案', '重要提醒'])
  await expect(titles(page).filter({ hasText: /网络状态|最新区块|相关币种/ })).toHaveCount(0)

  await misbehave({ match: 'v4/reducehalf/info', mode: 'code', value: 404 })
  await open(page, '/currencies/bitcoin/')
  await expect(titles(page)).toContainText(['特有数据', '重要提醒'])
  await expect(titles(page).filter({ hasText: /网络状态|最新区块/ })).toHaveCount(0)

  await misbehave({ match: 'v4/reducehalf/info', mode: 'body', value: { code: 200, data: {} } })
  await page.reload()
  // The box may be in the page yet hidden, so its presence is awaited first and the headings are
  // then counted by visibility.
  await expect(page.locator('.endblock')).toBeAttached()
  await expect(titles(page).filter({ hasText: /网络状态|最新区块/, visible: true })).toHaveCount(0)
})

test('the converter follows the price, and leaves alone what was typed', async ({ page }) => {
  await open(page, '/currencies/bitcoin/')
  const [coins, money, rate] = [page.getByPlaceholder('输入数量'), page.getByPlaceholder('输入价格'), page.locator('.exchangeRateSide .rate')]
  await expect(rate).toHaveText(/^1 BTC ≈ [\d.]{1,10} CNY$/)
  await money.fill('1000')
  await money.blur()
  // The amount shown now is read first, then a new price gets up to 15 seconds to change it, while
  // the money typed stays put.
  await expect(coins).not.toHaveValue(await coins.inputValue(), { timeout: 15_000 })
  await expect(money).toHaveValue('1000')

  await coins.fill('2')
  await page.locator('.converter').getByLabel('货币').selectOption('usd')
  await expect(rate).toContainText('USD')
  // In "1 BTC ≈ 60000 USD" the fourth word is the rate. Both numbers are read anew at each try, as
  // the price may move in between.
  await expect.poll(async () => Number(await money.inputValue()) / Number((await rate.innerText()).split(' ')[3])).toBeCloseTo(2, 6)

  await money.fill('')
  await money.pressSequentially('.5')
  await expect(money).toHaveValue('.5')
  await expect(coins).toHaveValue(/^0\.0/)
})

test('posts grow to their last page, also past a failure, and are translated one by one', async ({ page, misbehave }) => {
  await open(page, '/currencies/bitcoin/')
  const tweets = page.locator('.tweet')
  await expect(tweets).toHaveCount(10)
  await tweets.first().getByRole('button', { name: '一键翻译' }).click()
  await expect(tweets.filter({ hasText: '机器翻译：' })).toHaveCount(1)

  await misbehave({ match: 'v5/News/cointwitter', mode: 'status', value: 502, times: 1 })
  await expect(async () => {
    // Going up first gives toEnd a distance to scroll; an area already at its end would send no
    // scroll event.
    await tweets.first().scrollIntoViewIfNeeded()
    await page.waitForTimeout(600)
    await toEnd(page)
    await expect(tweets).toHaveCount(26, { timeout: 300 })
  }).toPass()
})

test('proposals: ended ones last, each with its own translation', async ({ page, misbehave }) => {
  // The index becomes the id, so New vote is 2. In seconds, 1e9 lies in 2001 and 4e9 in 2096,
  // while 0 stands for no end.
  const proposalitem = [['Old\nvote', 1e9], ['', 1e9], ['New vote', 4e9], ['Endless vote', 0]].map(([title, end_date], proposalID) => ({ proposalID, title, end_date }))
  await misbehave({ match: 'v2/Defi/web-proposal-coininfo', mode: 'body', value: { code: 200, data: { proposalitem } } })
  await open(page, '/currencies/ethereum/')
  const box = page.locator('.proposalSideInfo')
  await box.getByRole('button', { name: '一键翻译' }).click()
  // The empty title becomes -- and gets no translation, without shifting those of the others.
  await expect(box.locator('.proposal')).toHaveText([/【译】New vote.*进行中/, /【译】Endless vote\s*结束时间:--/, /【译】Old vote.*已结束/, /^--已结束/])
  await expect(box.getByRole('link', { name: 'New vote' })).toHaveAttribute('href', '#/proposal/detail/2.html')
  await box.getByRole('button', { name: '取消翻译' }).click()
  await expect(box).not.toContainText('机器翻译')
})
