/*
 * These browser tests drive the opinions, votes, intelligence and news of a coin's pages. Each
 * test opens a route, then uses `misbehave` to make the service fail, slow down or give a fixed
 * body, and checks what the page shows next. The order matters: a fault is set before the action
 * that meets it, and waits for traffic start together with the action that causes it. Counts of
 * list entries serve as proof of which pages of data have arrived.
 */
import type { Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'

/**
 * The exact match matters for short names: without it '多' would also find '查看更多'.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const comments = (page: Page) => page.locator('.comment-list article')
/**
 * Builds the argument of `misbehave` for a successful reply with chosen data.
 * `answer('v2/coin/intelligence/count', { count: 2 })` matches 'api/v2/coin/intelligence/count'
 * and gives the body `{ code: 200, data: { count: 2 } }`.
 */
const answer = (match: string, data: object) => ({ match: `api/${match}`, mode: 'body', value: { code: 200, data } })

test('a visitor is asked to log in, and nothing is sent', async ({ page }) => {
  const posts: string[] = []
  // The listener is attached before the page opens, so a vote or comment sent during loading would
  // be recorded too. The `&&` chain reaches `push` only for a POST to one of the two endpoints.
  page.on('request', request => request.method() === 'POST' && /longshort|addcomment/.test(request.url()) && posts.push(request.url()))
  await open(page, '/currencies/BitCoin/longShort')
  await expect(page.locator('.breadnav')).toHaveText('BTC每日多空观点')
  await expect(button(page, '登录后参与讨论')).toBeVisible()
  await button(page, '多').click()
  await expect(page.getByRole('dialog')).toBeVisible()
  expect(posts).toEqual([])
})

test('a vote moves the shares; an opinion stays in its field until the service has taken it', async ({ page, logIn, misbehave }) => {
  await logIn()
  await open(page, '/currencies/ethereum/longShort')
  const long = async () => Number.parseFloat(await page.locator('.shares .long').innerText())
  // Until a figure is there, `parseFloat` gives NaN, which fails the comparison, so the poll goes
  // on. Reading `before` earlier could store NaN, and the later comparison could not succeed.
  await expect.poll(long).toBeGreaterThan(0)
  const before = await long()
  await button(page, '空').click()
  await expect(page.getByText('感谢您的投票')).toBeVisible()
  await expect.poll(long).toBeLessThan(before)

  const field = page.getByPlaceholder('请输入您的观点')
  await field.fill('继续看涨')
  await leaveAndReturn(page)
  await expect(field).toHaveValue('继续看涨')
  // Only one request is refused, and the typed text must survive that refusal.
  await misbehave({ match: 'api/v2/coin/addcomment', mode: 'code', value: 401, times: 1 })
  await button(page, '提交').click()
  await expect(page.getByText('服务暂时不可用')).toBeVisible()
  await expect(field).toHaveValue('继续看涨')
  // Three seconds leave time to go away and come back while the request is still under way. The
  // disabled button then shows that the pending state outlives the view.
  await misbehave({ match: 'api/v2/coin/addcomment', mode: 'slow', value: 3000 })
  await button(page, '提交').click()
  await leaveAndReturn(page)
  await expect(button(page, '提交')).toBeDisabled()
  await expect(page.getByText('您的观点内容已提交，我们会尽快审核')).toBeVisible()
  await expect(field).toHaveValue('')
  // The count stays at ten: an accepted opinion isn't put into the list, since the notice says
  // that it is still to be examined.
  await expect(comments(page)).toHaveCount(10)
})

test('the opinions of the box grow by scrolling, and a late page never joins the other menu', async ({ page, misbehave }) => {
  await open(page, '/currencies/bitcoin/')
  // The height is read anew at each call, because each loaded page makes the area taller.
  const toEnd = () => page.locator('.opinion-box .scrolling').evaluate(area => area.scrollTo({ top: area.scrollHeight }))
  await expect(comments(page)).toHaveCount(10)
  await toEnd()
  await expect(comments(page)).toHaveCount(20)

  await misbehave({ match: 'api/v2/coin/comment', mode: 'slow', value: 800, times: 1 })
  // The tab may change only once the request for page 3 has left; otherwise there would be no late
  // answer to test.
  await Promise.all([page.waitForRequest(/comment.*page=3/), toEnd()])
  await page.getByRole('tab', { name: '精选' }).click()
  // The pause outlasts the delay of 800 ms. Without it the count of 10 could be met before the
  // late page arrives, and the test would prove nothing.
  await page.waitForTimeout(1000)
  await expect(comments(page)).toHaveCount(10)
  await toEnd()
  // The second page of this menu brings only two entries, 10 + 2. Entries of the other menu would
  // raise the number.
  await expect(comments(page)).toHaveCount(12)
})

test('the intelligence box tells what a refresh has brought, and outlives one that fails', async ({ page, misbehave }) => {
  await open(page, '/currencies/bitcoin/')
  const box = page.locator('.intelligence-box')
  const refresh = () => box.getByRole('button', { name: '刷新' }).click()
  await expect(box.locator('.title')).toHaveCount(10)

  await misbehave({ match: 'api/v2/coin/intelligence', mode: 'status', value: 502 })
  await refresh()
  await expect(box.locator('.turning')).toBeHidden()
  await misbehave(answer('v2/coin/intelligence/count', { count: 2 }))
  // The pattern with the question mark picks the request for the list and not the one for
  // `intelligence/count`. The ten titles are then checked after the failed answer has come.
  await Promise.all([page.waitForResponse(/intelligence\?/), refresh()])
  await expect(box.locator('.turning')).toBeHidden()
  await expect(box.locator('.title')).toHaveCount(10)

  await misbehave({ mode: 'normal' })
  await misbehave(answer('v2/coin/intelligence/count', { count: 2 }))
  await refresh()
  await expect(box.getByText('有2条新情报')).toBeVisible()
  // Nothing is pressed in between, so the notice has to vanish by itself within the time that the
  // assertion waits.
  await expect(box.getByText('有2条新情报')).toBeHidden()
})

test('the feed announces newer items after a minute, and begins anew at a press', async ({ page, misbehave }) => {
  // The clock is replaced before the page loads, so that the timers which the page sets are under
  // the test's control.
  await page.clock.install()
  await open(page, '/infoDetail/bitcoin.html')
  const items = page.locator('.announcement_box article')
  await expect(page.locator('.breadnav')).toHaveText('BTC前线情报')
  // A page holds 20 items, so the first press gives 40. The next brings only 7 more, which marks
  // the end and removes the button.
  for (const count of [40, 47]) {
    await button(page, '查看更多').click()
    await expect(items).toHaveCount(count)
  }
  await expect(button(page, '查看更多')).toBeHidden()

  await misbehave(answer('v2/coin/intelligence/count', { count: 3 }))
  await page.clock.fastForward(60_000)
  await expect(button(page, '有3条新情报')).toBeVisible()
  // what was announced stays until it is pressed
  await misbehave(answer('v2/coin/intelligence/count', { count: 0 }))
  // Waiting for the response makes sure that the count of 0 has reached the page before the older
  // notice is pressed.
  await Promise.all([page.waitForResponse(/intelligence\/count/), page.clock.fastForward(60_000)])
  await button(page, '有3条新情报').click()
  // The list drops from 47 items to its first 20, so the way to older ones must be offered again.
  await expect(items).toHaveCount(20)
  await expect(button(page, '有3条新情报')).toBeHidden()
  await expect(button(page, '查看更多')).toBeVisible()
})

test('the news tab asks again for whatever has failed', async ({ page, misbehave }) => {
  const fail = () => misbehave({ match: 'api/v3/news/related', mode: 'code', times: 1 })
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click()
  const more = page.locator('.news-tab .more-button')
  await fail()
  await open(page, '/currencies/bitcoin/')
  await tab('资讯')
  await expect(page.getByText('加载失败，稍后将自动重试')).toBeVisible()
  // Leaving the tab and returning must ask again, without waiting for the automatic retry.
  await tab('钱包')
  await tab('资讯')
  await expect(page.locator('.art_list')).toHaveCount(10)
  await expect(page.locator('.art_list a[href*="/author/"]')).not.toHaveCount(0)

  await fail()
  await more.click()
  // After the failure the next press has to repeat page 2. Moving on to page 3 would leave a gap
  // that the final count alone could not reveal.
  await Promise.all([page.waitForRequest(/related.*page=2/), more.click()])
  await expect(page.locator('.art_list')).toHaveCount(20)
})

test('a coin has no page of activities', async ({ page }) => {
  await open(page, '/currencies/bitcoin/dynamic')
  await expect(page.getByText('你访问的页面不存在')).toBeVisible()
})
