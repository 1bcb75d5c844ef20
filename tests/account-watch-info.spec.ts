/*
 * Checks in a browser the panel that opens under 自选资讯 and the smaller hot-point box at the side of
 * the same page. Each test starts logged in, opens the page and picks a tab, while misbehave
 * replaces, slows or fails chosen answers of the service. A rule has to stand before the step that
 * sends its request, so some tests leave a tab and return to it to load its list again.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'

const info = (page: Page) => page.locator('.watch-info')
const choose = (place: Locator, name: string) => place.getByRole('tab', { name, exact: true }).click()
const points = (place: Locator) => place.locator('.hot-point-list > li')
/**
 * The jump to the top comes first and the jump to the end one frame later, so a list that already
 * stands at its end still scrolls. Otherwise a second try after a failed page would cause no
 * scroll event.
 */
const scrollToEnd = (place: Locator) => place.locator('.scroll-area').evaluate((area) => {
  area.scrollTo({ top: 0 })
  requestAnimationFrame(() => area.scrollTo({ top: area.scrollHeight }))
})
const answer = (match: string, data: object) => ({ match, mode: 'body', value: { code: 200, data } })

async function openInfo(page: Page) {
  await open(page, '/userticker/')
  await page.getByText('自选资讯').click()
}

test.beforeEach(({ logIn }) => logIn())

test('the calendar holds the events of followed coins, one band for each day', async ({ page, misbehave }) => {
  await openInfo(page)
  const symbols = info(page).locator('.main_one .coin > span')
  await expect(symbols.first()).toBeVisible()
  await expect(symbols.filter({ hasNotText: /^(BTC|ETH)$/ })).toHaveCount(0)

  // At +08:00 甲 and 丙 fall on 5 December, at 23:00 and 01:00, and 乙 on the 6th at 00:00. Days cut
  // by UTC would move 丙 to the 4th and 乙 to the 5th. 丙 also comes after 乙 in the list, so a band
  // must gather entries that aren't neighbours. Only id 0 has a link, hence the single 详情 below.
  const list = Object.entries({ 甲: '05T23', 乙: '06T00', 丙: '05T01' }).map(([title, hour], id) =>
    ({ id, title, begin_date: Date.parse(`2026-12-${hour}:00+08:00`) / 1000, link_url: id ? '' : 'https://example.com/' }))
  await misbehave(answer('v3/events', { list }))
  await choose(info(page), '快讯')
  await choose(info(page), '日历')
  await expect(info(page).locator('.main')).toHaveText([/12月05日星期六.*甲.*丙/, /12月06日星期日.*乙/])
  await expect(info(page).getByRole('link', { name: '详情' })).toHaveCount(1)
})

test('back brings the list that was left', async ({ page }) => {
  await openInfo(page)
  await choose(info(page), '热点')
  await leaveAndReturn(page)
  await expect(info(page).getByRole('tab', { name: '热点' })).toHaveAttribute('aria-selected', 'true')
})

test('a vote is cast, changed and withdrawn, and counts only once the service has it', async ({ page, misbehave }) => {
  await openInfo(page)
  await choose(info(page), '快讯')
  const title = await info(page).locator('.title').first().innerText()
  const buttons = info(page).locator('li', { hasText: title }).first().getByRole('button')
  const [good = 0, bad = 0] = (await buttons.allInnerTexts()).map(text => Number(text.replace(/\D/g, '')))
  const expectAdded = (toGood: number, toBad: number) => expect(buttons).toHaveText([`利好 ${good + toGood}`, `利空 ${bad + toBad}`])

  // While the first answer is slow, the second click of the double click must neither count again
  // nor withdraw the vote.
  await misbehave({ match: 'v3/news/action', mode: 'slow', value: 500, times: 1 })
  await buttons.first().dblclick()
  await expectAdded(1, 0)
  await buttons.last().click()
  await expectAdded(0, 1)

  await misbehave({ match: 'v3/news/action', mode: 'status', value: 502, times: 1 })
  await buttons.first().click()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expectAdded(0, 1)

  await choose(info(page), '日历')
  await choose(info(page), '快讯')
  await expect(buttons.last()).toHaveAttribute('aria-pressed', 'true')
  await buttons.last().click()
  await expectAdded(0, 0)
})

test('a count of votes that is missing stays unknown after a vote', async ({ page, misbehave }) => {
  // The item has badhits of 3 but no count for 利好, and the answer to the vote brings no counts
  // either. So 利空 goes from 3 to 4, while the other stays "--" instead of turning into 0.
  await misbehave(answer('v4/news/focus', { list: [{ id: 1, issuetime: 1, title: '快讯', badhits: 3, actiontype: '' }] }))
  await misbehave(answer('v3/news/action', {}))
  await openInfo(page)
  await choose(info(page), '快讯')
  await info(page).getByRole('button', { name: '利空' }).click()
  await expect(info(page).locator('.action button')).toHaveText(['利好 --', '利空 4'])
})

test('hot points grow at their end, also after a failed page, and begin anew with the tab', async ({ page, misbehave }) => {
  await openInfo(page)
  await choose(info(page), '热点')
  await expect(points(info(page))).toHaveCount(10)

  await misbehave({ match: 'v2/coin/announcelist', mode: 'status', value: 502 })
  // The failed answer is a response too, so this wait ends. It is armed together with the scroll,
  // because a quick answer could otherwise be missed.
  await Promise.all([page.waitForResponse(/announcelist.*page=2/), scrollToEnd(info(page))])
  await misbehave({ mode: 'normal' })
  await Promise.all([page.waitForResponse(/announcelist.*page=2/), scrollToEnd(info(page))])
  await expect(points(info(page))).toHaveCount(20)
  await expect(points(info(page)).locator('.coin').filter({ hasNotText: /^(BTC|ETH)/ })).toHaveCount(0)

  await misbehave({ match: 'v2/coin/intelligencelist', mode: 'status', value: 502 })
  await choose(info(page), '情报')
  await expect(info(page).getByText('加载失败，稍后将自动重试')).toBeVisible()
  await choose(info(page), '热点')
  await expect(points(info(page))).toHaveCount(10)
})

test('the side box drops only true repeats, and offers the whole of a text that is cut', async ({ page, misbehave }) => {
  const item = { code: 'bitcoin', createtime: Date.parse('2020-03-04T12:00+08:00') / 1000, title: '标题', content: '短', tag: '链上,,巨鲸', link: 'https://example.com/' }
  // The second item differs from the first in its content alone and is dropped as a repeat; the
  // third has another code and stays, long enough to be cut. The empty part between the two commas
  // of the tag must not become a third label.
  const list = [item, { ...item, content: '重复' }, { ...item, code: 'ethereum', content: '长'.repeat(200) }]
  await misbehave(answer('v2/coin/intelligencelist', { list, total_pages: 1 }))
  await open(page, '/userticker/')
  const box = page.locator('.hot-point-side')
  await expect(points(box)).toHaveCount(10)
  await choose(box, '情报')
  await expect(points(box)).toHaveText([/03月04日标题链上巨鲸短\s*$/, /长\s*\.\.\.\[查看全文\]$/])
  await expect(points(box).first().locator('.gradient-tag')).toHaveCount(2)
  await expect(box.getByRole('link', { name: '查看全文' })).toHaveAttribute('href', item.link)
})
