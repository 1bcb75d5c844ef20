/*
 * Exercises the watch list page as guest and as user: the table of live prices, the bar of groups
 * above it, and the dialog in which groups and entries are managed. The helpers at the top read
 * what is visible, above all the row keys, which stand for the order of the list. Several tests
 * check twice, first what the page shows at once and then, after a reload, what the service has
 * kept. Between the two, answers are held, slowed or refused to see that the page neither loses a
 * change nor shows one that failed.
 */
import type { Locator, Page, Route } from '@playwright/test'
import { fillWatchList, remember } from '../scripts/staging'
import { expect, open, test } from './fixtures'
import { pressTwice } from './mouse'
import { loseAnswer } from './requests'

const usual = ['bitcoin', 'ethereum', 'binance_btc_usdt', 'okex_eth_swap_usdt']

const rows = (page: Page) => page.locator('.watch-table tbody tr')
const order = (page: Page) => rows(page).evaluateAll(all => all.map(row => row.getAttribute('data-key')))
const prices = (page: Page) => page.locator('.watch-table .text_tick').allTextContents()
const bar = (page: Page) => page.getByRole('tablist', { name: '分组' }).getByRole('tab')
const groups = (page: Page) => page.getByRole('region', { name: '我的分组' }).getByRole('listitem')
const entries = (page: Page) => page.getByRole('dialog').getByRole('region', { name: '自选' }).getByRole('listitem')
const press = (scope: Page | Locator, name: string) => scope.getByRole('button', { name, exact: true }).click()

async function addGroup(page: Page, name: string) {
  await press(page.locator('.config_btn'), '添加')
  await page.getByLabel('分组名称').fill(name)
  await page.keyboard.press('Enter')
  // The next step may click only once the mask is gone, since it would cover the button for
  // another group.
  await expect(page.locator('.modal-mask')).toHaveCount(0)
}

async function pricesMove(page: Page) {
  const before = await prices(page)
  // One changed price is enough, as the whole list of texts is compared. It needs a page whose
  // prices are being pushed, or the poll runs into its timeout.
  await expect.poll(() => prices(page)).not.toEqual(before)
}

/** Takes one row to the place of another. Prices move before and after, and leave the row alone in between. */
async function drag(page: Page, from: Locator, to: Locator) {
  await pricesMove(page)
  await from.hover()
  const box = await to.boundingBox()
  if (!box) throw new Error('Nowhere to drop')
  await page.mouse.down()
  // The pointer aims 10 pixels below the upper edge of the target, so the row is dropped before it
  // and not after it. The steps produce the moves in between that a drag is made of.
  await page.mouse.move(box.x + box.width / 2, box.y + 10, { steps: 12 })
  const held = await prices(page)
  // Long enough for new prices to arrive, so equal texts show that the table stands still while a
  // row is held.
  await page.waitForTimeout(700)
  expect(await prices(page)).toEqual(held)
  await page.mouse.move(box.x + box.width / 2, box.y + 8, { steps: 2 })
  await page.mouse.up()
  await pricesMove(page)
}

test('a guest is asked to log in, sees live prices once he has, and leaves nothing behind', async ({ page }) => {
  const asked: string[] = []
  page.on('request', request => /coin\/focus/.test(request.url()) && asked.push(request.url()))
  await open(page, '/userticker/')
  await press(page.locator('.needLogin'), '登录')
  // Up to here the page was a guest's, and no request for followed coins may have gone out.
  expect(asked).toEqual([])
  await page.getByRole('dialog').getByPlaceholder(/邮箱/).fill('demo@example.com')
  await page.getByRole('dialog').getByPlaceholder(/密码/).first().fill('Demo-1234')
  await page.keyboard.press('Enter')
  await expect.poll(() => order(page)).toEqual(usual)
  expect(asked.filter(url => url.includes('groupid'))).toEqual([])
  await pricesMove(page)
  // The default group is first loaded without a groupid; only opening the dialog asks for it by
  // number. The wait starts before the click so that the request can't slip past.
  const named = page.waitForRequest(/coin\/focus\?.*groupid=1/)
  await press(page, '管理')
  await named
  await press(page.getByRole('dialog'), '关闭')

  await page.getByRole('img', { name: '演示用户' }).hover()
  await press(page, '退出登录')
  await expect(page.getByText('需要登录才能使用该功能')).toBeVisible()
  await expect(page.locator('.watch-groups')).toHaveCount(0)
})

test('groups are added, renamed, dragged and deleted, and after a refusal they are what the service holds', async ({ page, logIn, misbehave }) => {
  await logIn()
  await open(page, '/userticker/')
  await loseAnswer(page, /focus_group_add/)
  for (const name of ['一二三四五六七', 'b', 'c', 'd', 'e']) await addGroup(page, name)
  // The first name has seven characters and keeps six. With the default group there are six
  // groups: five stand in the bar, and the last, e, moves into the list for more.
  await expect(bar(page)).toHaveText(['默认分组', '一二三四五六', 'b', 'c', 'd'])
  await expect(page.getByLabel('更多分组').locator('option')).toHaveText(['e'])

  await press(page, '管理')
  // Index 3 is c and index 1 the long name, so the order becomes default, c, 一二三四五六, b, d, e. The
  // check after the reload below relies on it.
  await drag(page, groups(page).nth(3), groups(page).nth(1))
  await press(page, '新增分组')
  await press(page, '确定')
  await expect(page.getByText('请输入分组名称')).toBeVisible()

  const title = groups(page).getByRole('button', { name: 'b', exact: true })
  await title.dblclick()
  await page.keyboard.press('Enter')
  // The title opens for editing by double click and by Enter alike. The typed c replaces the old b
  // instead of following it, which means that the text is selected when the field opens.
  await title.press('Enter')
  await page.keyboard.insertText('c')
  await page.keyboard.press('Enter')
  await expect(page.getByText('分组名称已存在')).toBeVisible()
  const field = page.getByLabel('新名称')
  await expect(field).toHaveValue('c')
  const elsewhere = page.getByRole('heading', { name: '管理分组' })
  // The name c has already been refused, so a click outside gives it up and the title b is back
  // for the next double click. The name d is refused by the click itself, and then the field stays
  // open, keeps its text and takes the focus again.
  await elsewhere.click()
  await title.dblclick()
  await page.keyboard.insertText('d')
  await elsewhere.click()
  await expect(field).toBeFocused()
  await expect(field).toHaveValue('d')
  await page.keyboard.press('Escape')
  await title.press('Enter')
  await page.keyboard.insertText('长线')
  await page.keyboard.press('Enter')
  await expect(groups(page).getByRole('button', { name: '长线' })).toBeFocused()

  await misbehave({ match: 'v3/coin/focus_group_del', mode: 'status', value: 502, times: 1 })
  // The question mark in the pattern keeps the request for the deletion from matching, so this
  // waits for the list of groups loaded after the failure. Six groups were on the screen before as
  // well; only once that answer is complete does the count prove anything.
  const reloaded = page.waitForResponse(/focus_group\?/)
  await press(groups(page).last(), '删除分组')
  await expect(page.getByText('网络错误')).toBeVisible()
  await (await reloaded).finished()
  await expect(groups(page)).toHaveCount(6)
  await groups(page).last().click()
  await press(groups(page).last(), '删除分组')
  // Five groups fit in the bar, so the list for more disappears. The deleted group was the
  // selected one, and the table has to fall back to the default group.
  await expect(page.getByLabel('更多分组')).toHaveCount(0)
  await expect.poll(() => order(page)).toEqual(usual)

  await page.reload()
  await expect(bar(page)).toHaveText(['默认分组', 'c', '一二三四五六', '长线', 'd'])
  await page.setViewportSize({ width: 1366, height: 430 })
  await bar(page).last().click()
  await press(page, '管理')
  // The window is too low for the whole dialog, which must scroll the selected group into view by
  // itself.
  await expect(groups(page).last()).toBeInViewport({ ratio: 0.9 })
})

test('a full group is dragged into order while prices push, under its pinned bars', async ({ page, logIn, servers, misbehave }) => {
  await fillWatchList(servers.service, await logIn())
  await misbehave({ mode: 'rate', value: 500 })
  await open(page, '/userticker/')
  await expect(rows(page)).toHaveCount(100)
  const [first, second, third, ...rest] = await order(page)

  await press(page, '管理')
  await drag(page, entries(page).nth(2), entries(page).first())
  await expect(entries(page).first()).toContainText('1BTC全球指数')
  // From here on sorting is refused. The fourth entry may not stay at the top, and the reload
  // finds the order of the first drag: third, first, second, then the rest.
  await misbehave({ match: 'v3/coin/sort', mode: 'code' })
  const refused = page.waitForResponse(/coin\/sort/)
  await drag(page, entries(page).nth(3), entries(page).first())
  await refused
  await expect(entries(page).first()).toContainText('1BTC全球指数')
  await page.reload()
  await expect.poll(() => order(page)).toEqual([third, first, second, ...rest])

  await rows(page).nth(40).scrollIntoViewIfNeeded()
  await expect.poll(async () => {
    const [head, groupBar, titles] = await Promise.all(['.list-head', '.custom_groups', '.watch-table th'].map(part => page.locator(part).first().boundingBox()))
    // Both gaps have to be 0: the group bar begins where the head ends, and the column titles
    // where the group bar ends. A box that isn't there yet gives null, and the poll tries again.
    return head && groupBar && titles && [groupBar.y - head.y - head.height, titles.y - groupBar.y - groupBar.height]
  }).toEqual([0, 0])
})

test('what is dragged while the service is slow stays where it was dropped', async ({ page, logIn }) => {
  await logIn()
  await open(page, '/userticker/')
  await press(page, '管理')
  await expect(entries(page)).toHaveCount(4)
  const held: Route[] = []
  await page.route(/coin\/sort/, route => void held.push(route))
  // Each call moves the last entry to the top. With A, B, C, D for the four usual entries, the
  // first call gives D A B C, the second C D A B, and the third, further down, B C D A.
  const lastToFirst = () => entries(page).last().dragTo(entries(page).first(), { targetPosition: { x: 100, y: 5 } })
  const names = entries(page).locator('.dot')
  await lastToFirst()
  await lastToFirst()
  const answered = page.waitForResponse(/coin\/sort/)
  // Only the first change is answered, and the service then knows D A B C at best. The page must
  // go on showing C D A B.
  await held.shift()?.continue()
  await answered
  // time enough for a list that doesn't know of the second change
  await page.waitForTimeout(500)
  await expect(names).toHaveText([/^BTC\/USDT/, /^ETH_SWAP/, /^BTC全/, /^ETH全/])

  await lastToFirst()
  for (const route of held) await route.continue()
  await page.unroute(/coin\/sort/)
  // The list is loaded again after the held changes went through. Reloading the page earlier could
  // cut them off.
  await page.waitForResponse(/coin\/focus\?/)
  await page.reload()
  await expect.poll(() => order(page)).toEqual(['ethereum', 'binance_btc_usdt', 'okex_eth_swap_usdt', 'bitcoin'])
})

test('entries never stand under another group, and one leaves a sorted table by its code, without the next', async ({ page, logIn, misbehave }) => {
  await logIn()
  await open(page, '/userticker/')
  await addGroup(page, '短线')
  // The first request for the new group gets no answer, so the table stays busy. It must be empty
  // meanwhile, without the rows of the group that was left.
  await misbehave({ match: 'v5/coin/focus', mode: 'silent', times: 1 })
  await bar(page).last().click()
  await expect(page.locator('.watch-table')).toHaveAttribute('aria-busy', 'true')
  await expect(rows(page)).toHaveCount(0)
  await bar(page).first().click()

  // Sorting by # turns the list round, so the first row is okex_eth_swap_usdt, the last of the
  // usual four. Two presses may remove that row alone: the next one moves up under the pointer and
  // has to survive. The dialog is put to the same test, which takes the count from 3 to 2.
  await press(page.locator('.watch-table'), '#')
  await expect(rows(page).first()).toContainText('ETH/USDT')
  await pressTwice(rows(page).first().getByLabel('删除'), () => expect.poll(() => order(page)).toEqual(usual.slice(0, 3).reverse()))
  await press(page, '管理')
  await pressTwice(entries(page).first().getByLabel('删除'), () => expect(groups(page).first().locator('.count')).toHaveText('2'))
  await page.reload()
  await expect(rows(page)).toHaveCount(2)
})

test('a group that was filled elsewhere is deleted only after the question', async ({ page, logIn, request, servers }) => {
  const { token } = await logIn()
  await open(page, '/userticker/')
  await addGroup(page, '短线')
  // The page has just created the group and takes it for empty, while the service now holds a coin
  // in it. Group 1 is the default, so the first one added has the number 2.
  await request.post(`${servers.service}/api/v3/coin/focus_multiple`, { headers: { Authorization: token }, data: { items: [{ type: 1, groupid: 2, code: 'bitcoin' }] } })
  await press(page, '管理')
  await press(groups(page).last(), '删除分组')
  await press(page.getByRole('alertdialog'), '确定')
  await expect(groups(page)).toHaveCount(1)
})

test('exactly five columns are chosen, and kept with the order by one of them', async ({ page, logIn }) => {
  await logIn()
  await open(page, '/userticker/')
  await expect(rows(page)).toHaveCount(4)
  await press(page.locator('.watch-table'), '24H额(¥)')
  await press(page, '编辑')
  // This is a sixth tick beside the five that are set, so saving is refused until 24H高 is taken
  // out.
  await page.getByLabel('24H量').check()
  await press(page, '确定')
  await expect(page.getByText('选择的数量不正确')).toBeVisible()
  await page.getByLabel('24H高').uncheck()
  await press(page, '确定')
  await expect(page.getByRole('dialog')).toBeHidden()
  await page.reload()
  await expect(page.locator('.watch-table th')).toHaveText(['#', '币种', '最新价(¥)', '平台价格', '24H额(¥)', '24H量', '24H低(¥)', '24H涨幅', '编辑', 'K线'])
  await expect(page.locator('.watch-table [aria-sort=descending]')).toHaveText('24H额(¥)')
})

test('a first answer that comes late changes neither ticked nor saved columns', async ({ page, logIn, request, servers }) => {
  const { token } = await logIn()
  const items = ['changerate', 'last', 'volume', 'high', 'low'].map(field => ({ field, isdisabled: false }))
  await request.post(`${servers.service}/api/v3/coin/focus_template`, { headers: { Authorization: token }, data: { items } })
  const titles = page.locator('.watch-table th')

  /** Gives what hands the page its first answer, of the moment when it asked. */
  async function startWithoutColumns() {
    // The answer is fetched at once and only its delivery is put off, so it can't contain what is
    // saved in the meantime. Later requests pass, as the route works a single time.
    const asked = new Promise<() => Promise<void>>((resolve) => {
      void page.route(/focus_template/, async (route) => {
        const response = await route.fetch()
        resolve(() => route.fulfill({ response }))
      }, { times: 1 })
    })
    await open(page, '/userticker/')
    return asked
  }
  async function tickAmount() {
    await press(page, '编辑')
    await page.getByLabel('24H高').uncheck()
    await page.getByLabel('24H量').check()
  }

  const answerWhileEditing = await startWithoutColumns()
  await tickAmount()
  await answerWhileEditing()
  // The first three titles are fixed and the service lists changerate first, so 24H涨幅 at index 3
  // shows that the late answer has reached the table. The ticks in the open dialog have to stay as
  // the user set them.
  await expect(titles.nth(3)).toHaveText('24H涨幅')
  await expect(page.getByLabel('24H高')).not.toBeChecked()

  // An empty page ends the running app, so the next start asks for its columns anew.
  await page.goto('about:blank')
  const answerAfterSaving = await startWithoutColumns()
  await tickAmount()
  await press(page, '确定')
  await expect(page.getByRole('dialog')).toBeHidden()
  await answerAfterSaving()
  await expect(titles).toHaveText(['#', '币种', '最新价(¥)', '24H涨幅', '平台价格', '24H额(¥)', '24H低(¥)', '24H量', '编辑', 'K线'])
})

test('back brings the group and the order that were left, but no group of another user', async ({ page, logIn, request, servers }) => {
  const shownGroup = page.getByRole('tablist', { name: '分组' }).getByRole('tab', { selected: true })
  async function logInWithSecondGroup() {
    const { token } = await logIn()
    const post = (path: string, data: object) => request.post(`${servers.service}/api/v3/coin/${path}`, { headers: { Authorization: token }, data })
    await post('focus_group_add', { groupName: '短线' })
    // The group is saved as ethereum, bitcoin. Sorted by the 24-hour low, highest first, it reads
    // bitcoin, ethereum, so the check after going back can't pass with the saved order.
    await post('focus_multiple', { items: ['ethereum', 'bitcoin'].map(code => ({ type: 1, groupid: 2, code })) })
    await post('focus_template', { items: ['last', 'volume', 'low', 'high', 'changerate'].map(field => ({ field, isdisabled: false })) })
  }
  await logInWithSecondGroup()
  await open(page, '/userticker/')
  await bar(page).last().click()
  await press(page.locator('.watch-table'), '24H低(¥)')
  await open(page, '/user/setting/')
  // The time in the nickname makes it a real change on each run. New user data alone must not
  // reset the remembered group.
  await page.getByLabel('昵称').fill(`改名${Date.now() % 1e6}`)
  await press(page, '保存')
  await expect(page.getByText('修改成功')).toBeVisible()
  await page.goBack()
  await expect(shownGroup).toHaveText('短线')
  await expect(page.locator('.watch-table [aria-sort=descending]')).toHaveText('24H低(¥)')
  await expect.poll(() => order(page)).toEqual(['bitcoin', 'ethereum'])

  await open(page, '/joinus/')
  // The next account also gets a group with the number 2, so a remembered number would find a
  // match here. The default group must be shown all the same.
  await logInWithSecondGroup()
  await page.goBack()
  await expect(shownGroup).toHaveText('默认分组')
})

test('in full screen a dialog covers the bar of the list too', async ({ page, logIn }) => {
  await logIn()
  await open(page, '/userticker/')
  await press(page, '全屏')
  await press(page, '管理')
  expect(await page.locator('.modal-mask').boundingBox()).toMatchObject({ y: 0 })
})

test('a fund is followed under its own name, and leaves without the pair of its coin', async ({ page, logIn, servers }) => {
  const { token } = await logIn()
  const items = [{ type: 1, groupid: 1, code: 'binance_btc3s_usdt' }]
  await fetch(`${servers.service}/api/v3/coin/focus_multiple`, { method: 'POST', body: JSON.stringify({ items }), headers: { Authorization: token } })
  await open(page, '/userticker/')
  await expect.poll(() => order(page)).toEqual([...usual, 'binance_btc3s_usdt'])
  await expect(rows(page).last()).toContainText('BTC3S')
  await press(rows(page).last(), '删除')
  // The pair binance_btc_usdt differs from the fund only in its coin, and has to stay in the list.
  await expect.poll(() => order(page)).toEqual(usual)
})

test('one bitcoin is one bitcoin, however old its rate; a fund on it is none', async ({ page, logIn, misbehave, servers }) => {
  const { token } = await logIn()
  const items = [{ type: 1, groupid: 1, code: 'binance_btc3s_usdt' }]
  await fetch(`${servers.service}/api/v3/coin/focus_multiple`, { method: 'POST', body: JSON.stringify({ items }), headers: { Authorization: token } })
  await remember(page, { indexUnit: 'btc', pairUnit: 'btc' })
  // The fixed rate is out of step with the pushed prices: a price of 66,000 times 1/60,000 would
  // show 1.1 bitcoin. The index and the pair must show exactly 1, so they can't go through the
  // rate. The fund does, and anything below 60 comes out under 0.001.
  await misbehave({ match: 'coin/web-rate', mode: 'body', value: { code: 200, data: [{ btc: 1 / 60_000 }] } })
  await open(page, '/userticker/')
  const price = (code: string) => page.locator(`[data-key=${code}] .text_tick`)
  await expect(price('bitcoin')).toHaveText('1')
  await expect(price('binance_btc_usdt')).toHaveText('1')
  await expect(price('binance_btc3s_usdt')).toHaveText(/^0\.000/)

  await open(page, '/exchange/binance/market.html?marketType=1')
  await expect(page.locator('.contract-groups p').first()).toContainText('BTC指数 ฿1 ')
  await open(page, '/exchange/binance/mining')
  await expect(page.locator('.offers tr', { hasText: '比特币' }).locator('td').nth(1)).toHaveText('1')
})

for (const first of ['v3/coin/focus_template', 'v3/events']) {
  test(`an expired login leads to the login page, also when ${first} tells of it first`, async ({ page, logIn, misbehave }) => {
    await logIn()
    await open(page, '/userticker/')
    await page.getByText('自选资讯').click()
    await expect(page.locator('.watch-info [aria-busy=true]')).toHaveCount(0)
    await misbehave({ match: first, mode: 'code', value: 401 })
    // Slowing the groups lets the request named in the loop be the first to report the expired
    // login.
    await misbehave({ match: 'v3/coin/focus_group', mode: 'slow', value: 3000 })
    await page.reload()
    await expect(page.getByText('登录超时')).toBeVisible()
    await expect(page).toHaveURL(/user\/login/)
  })
}
