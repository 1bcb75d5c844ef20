/*
 * Checks the calendar of events mostly by the requests it sends: a press is handed to asked(), and
 * the query it causes is compared with the expected start and length of the span, type and
 * importance. The browser's clock is set before a page is opened wherever the outcome depends on
 * today. Days are counted in the +08:00 zone and weeks begin on Sunday. Doctored answers serve for
 * what the grid leaves out, for failures and for a login that has run out.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

/**
 * Midnight at +08:00 as a string, since parameters of an address are strings: 2026-12-27 gives
 * 1798300800, which is 16:00 UTC on the day before.
 */
const seconds = (day: string) => String(Date.parse(`${day}T00:00+08:00`) / 1000)
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** What a press makes the calendar ask for. */
async function asked(page: Page, press: Promise<unknown>) {
  // The press has already been started by the caller, but the wait is set up before any event can
  // come in, so the request isn't missed. A press that was awaited first could send its request
  // too early to be seen.
  const [request] = await Promise.all([page.waitForRequest(/v3\/events\?/), press])
  return Object.fromEntries(new URL(request.url()).searchParams)
}

test.describe('on Wednesday, 30 December 2026', () => {
  // Only the date stands still; timers go on, so the page works as usual.
  test.beforeEach(({ page }) => page.clock.setFixedTime('2026-12-30T15:00+08:00'))

  test('types and switches keep to the span that is shown, and another span lists all types again', async ({ page }) => {
    // Wednesday the 30th belongs to the week from Sunday the 27th. Only the parameters named here
    // are compared, others may be there.
    expect(await asked(page, open(page, '/calendar/'))).toMatchObject({ timestamp: seconds('2026-12-27'), filter: '7' })
    expect(await asked(page, page.getByRole('switch', { name: '只看重要' }).click())).toMatchObject({ filter: '7', minstar: '3' })
    // The result isn't needed, but the request has to be waited for, or the next call could take
    // it for its own.
    await asked(page, button(page, '下周').click())
    expect(await asked(page, tab(page, '销毁').click())).toMatchObject({ timestamp: seconds('2027-01-03'), filter: '7', type: '6', minstar: '3' })

    // A day picked from the week asks for that day alone and drops the type 6 chosen before.
    expect(await asked(page, button(page, '5 周二').click())).toMatchObject({ timestamp: seconds('2027-01-05'), filter: '1', type: '0' })
    await expect(tab(page, '所有')).toHaveAttribute('aria-selected', 'true')
    await expect(tab(page, '日历')).toHaveAttribute('aria-selected', 'true')
  })

  test('the pop-ups pick a week, a year and a month', async ({ page }) => {
    await open(page, '/calendar/')
    await button(page, '2026年12月27日 - 2027年01月02日').click()
    await button(page, '上个月').click()
    const calendar = page.locator('.el-date-picker')
    // A sheet can begin with the last days of the month before, so the last 30 is the one of
    // November. It is a Monday, and the week asked for starts on the 29th.
    expect(await asked(page, calendar.getByText('30', { exact: true }).last().click())).toMatchObject({ timestamp: seconds('2026-11-29'), filter: '7' })
    await expect(calendar).toBeHidden()
    await button(page, '2026年11月29日 - 2026年12月05日').click()
    // This day lies in the week that is already shown, so no request is awaited, but the pop-up
    // has to close all the same.
    await calendar.getByText('29', { exact: true }).last().click()
    await expect(calendar).toBeHidden()

    await tab(page, '月历').click()
    await button(page, '2026年11月').click()
    await button(page, '2027').click()
    expect(await asked(page, button(page, '03月').click())).toMatchObject({ timestamp: seconds('2027-03-01'), filter: '30' })
    await expect(page.locator('.month-panel')).toBeHidden()
    // March has 31 days though the filter says 30, so its last day must have events too.
    await expect(page.locator('.project', { hasText: /^31/ }).locator('.order')).toHaveCount(3)
  })

  test('the grid is the navigator\'s month with three filed events a day, and a cell opens its day', async ({ page, misbehave }) => {
    const event = (day: string, name: string, native_name = '') => ({ id: name, symbol: 'X', name, native_name, begin_date: Number(seconds(day)) })
    // Only three of these seven may show. The first is in November, the second has no name, the
    // third is marked as not yet filed, and the last is the fourth of its day. Those left out
    // mustn't use up places of the three.
    const list = [event('2026-11-30', '早'), event('2026-12-05', ''), event('2026-12-05', '无', '待归类内容'), ...[...'甲乙丙丁'].map(name => event('2026-12-05', name))]
    await misbehave({ match: 'v3/events', mode: 'body', value: { code: 200, data: { list } } })
    await open(page, '/calendar?tab=2')
    await expect(page.locator('.content_month h3')).toHaveText('2026年12月')
    await expect(page.locator('.order')).toHaveText(['X-甲', 'X-乙', 'X-丙'])

    await misbehave({ mode: 'normal' })
    // December's grid runs on to Saturday, 2 January, and a cell of the next month opens its day
    // like the others.
    expect(await asked(page, button(page, '01-02').click())).toMatchObject({ timestamp: seconds('2027-01-02'), filter: '0' })
    await expect(page.locator('.content_day h3')).toHaveText('2027年01月02日 星期六')

    await misbehave({ match: 'v3/events', mode: 'code', value: 500 })
    await button(page, '下周').click()
    await expect(page.locator('.calendar_content')).toHaveText('加载失败，稍后将自动重试')
  })
})

test('the calendar lists the week that it names, on its last day and with a switch that is kept into the next one', async ({ page }) => {
  await page.clock.setFixedTime('2027-01-02T15:00+08:00')
  expect(await asked(page, open(page, '/calendar/'))).toMatchObject({ timestamp: seconds('2026-12-27'), filter: '7' })
  await asked(page, page.getByRole('switch', { name: '只看重要' }).click())
  // Saturday's week has ended by now. The reload must move on to the new one, while the switch is
  // still on.
  await page.clock.setFixedTime('2027-01-03T09:00+08:00')
  expect(await asked(page, page.reload())).toMatchObject({ timestamp: seconds('2027-01-03'), filter: '7', minstar: '3' })
  await expect(button(page, '2027年01月03日 - 2027年01月09日')).toBeVisible()
})

test('followed coins ask for a login that has run out, but no visitor', async ({ page, logIn, misbehave }) => {
  await open(page, '/calendar/')
  const followed = page.getByRole('switch', { name: '只看自选' })
  await asked(page, followed.click())
  await expect(page.locator('main').getByText('暂无数据').first()).toBeVisible()
  await expect(page.getByText('登录超时')).toHaveCount(0)
  // Switched off again, so that the press after the login switches it on and sends a request.
  await followed.click()

  await logIn()
  await misbehave({ match: 'v3/events', mode: 'code', value: 401 })
  await followed.click()
  await expect(page.getByText('登录超时')).toHaveCount(1)
  await expect(page).toHaveURL(/user\/login/)
})

test('looking around in the calendar chooses no day and no week', async ({ page }) => {
  await page.clock.install({ time: '2026-12-30T15:00+08:00' })
  await open(page, '/calendar/')
  const calendar = page.locator('.el-date-picker')
  // The second view starts from what the first has chosen: 9 May 2024 lies in the week from 5 to
  // 11 May, so the order of the two matters.
  for (const [view, before, after] of [
    ['日历', '2026年12月30日', '2024年05月09日'],
    ['周历', '2024年05月05日 - 2024年05月11日', '2025年05月11日 - 2025年05月17日'],
  ] as const) {
    await tab(page, view).click()
    await button(page, before).click()
    await calendar.locator('.el-date-picker__header-label').first().click()
    await calendar.getByText(after.slice(0, 4), { exact: true }).click()
    await calendar.getByText('五月', { exact: true }).click()
    await expect(calendar.getByText('1', { exact: true }).first()).toBeVisible()
    // In the first view the keys go from 1 May a week down and a day on, to the 9th. The button
    // must keep its old date until Enter is pressed.
    await page.keyboard.press('ArrowDown')
    await page.keyboard.press('ArrowRight')
    await expect(button(page, before)).toBeVisible()
    await page.keyboard.press('Enter')
    await expect(calendar).toBeHidden()
    await expect(button(page, after)).toBeVisible()
  }
})

test('white can be read on the tag of each kind of event, however pale the colours that the service sends', async ({ page }) => {
  await open(page, '/calendar/')
  await expect(page.locator('.gradient-tag').first()).toBeVisible()
  // The second number of an XYZ colour is its luminance, taken here from each colour of each
  // gradient.
  const luminances = await page.locator('.gradient-tag').evaluateAll(tags => tags.flatMap(tag =>
    [...getComputedStyle(tag).backgroundImage.matchAll(/xyz-d65 \S+ (\S+)/g)].map(([, y]) => Number(y))))
  // Without any colours the maximum would be minus infinity and the next check would pass.
  expect(luminances.length).toBeGreaterThan(1)
  // White has a contrast of 1.05 / (0.183 + 0.05), or about 4.5, with this luminance, the least
  // that WCAG asks for normal text.
  expect(Math.max(...luminances)).toBeLessThan(0.183)
})

test('the boxes of a coin and of a sector lead to their calendars, and the first crumb leads back', async ({ page }) => {
  for (const [path, crumb] of [['/currencies/bitcoin/', 'BTC-Bitcoin 比特币'], ['/concept/35.html', '板块']] as const) {
    await open(page, path)
    await page.locator('.side-box', { hasText: '相关日历' }).getByRole('link', { name: '查看更多' }).click()
    await expect(page.locator('.event-time-line li').first()).toBeVisible()
    await expect(page.locator('.coin-calendar').getByRole('link', { name: crumb, exact: true })).toHaveAttribute('href', `#${path}`)
  }
})

test('a page of the history that failed is asked for again', async ({ page, misbehave }) => {
  await open(page, '/calendar/index')
  const past = page.locator('.module_split_box + ul > li')
  await expect(past).toHaveCount(50)
  await misbehave({ match: 'v3/events', mode: 'status', value: 502, times: 1 })
  // Both presses ask for page 2: the failed one must not count as loaded, or fifty events would be
  // skipped.
  for (const name of ['查看更多', '加载失败，重试']) expect(await asked(page, button(page, name).click())).toMatchObject({ page: '2' })
  await expect(past).toHaveCount(100)
})
