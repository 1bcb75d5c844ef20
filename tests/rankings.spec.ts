/*
 * Drives the market lists in a browser against a service whose answers the tests can bend. Before
 * each test the start page is loaded twice, so that its first table is complete and live. The
 * helpers read keys, figures and prices out of the drawn table, and the tests compare such
 * readings before and after a click, a push or a failing answer. Waits for requests and answers
 * are set up before the step that causes them.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

test.use({ startsAt: '/' })

const rows = (page: Page) => page.locator('.market-list .data-table tbody tr')
/**
 * The title may be a part of the header, so "成交额榜" also finds a box headed "24H成交额榜".
 */
const sideBox = (page: Page, title: string) => page.locator('.side-box', { has: page.locator('header', { hasText: title }) })
/**
 * The keys are the codes of the coins. One evaluation reads them all, so the order belongs to a
 * single moment.
 */
const order = (page: Page) => rows(page).evaluateAll(all => all.map(row => row.getAttribute('data-key')))
/**
 * The column counts from 1, as nth-child does.
 */
const figures = (page: Page, column: number) => page.locator(`.market-list .data-table td:nth-child(${column})`).allTextContents()
const firstPrices = async (page: Page) => (await page.locator('.market-list .data-table .text_tick').allTextContents()).slice(0, 8)
/**
 * One changed text among the first eight prices is enough. The first reading is taken here, so
 * each call asks for a new movement.
 */
const pricesMove = async (page: Page) => {
  const before = await firstPrices(page)
  await expect.poll(() => firstPrices(page)).not.toEqual(before)
}

test.beforeEach(async ({ page }) => {
  // on the first visits prices are drawn less often
  await page.evaluate(() => localStorage.setItem('hadFeedback', '1'))
  // The entry outlives the reload, and the page then starts with it in place.
  await page.reload()
  await expect(rows(page)).toHaveCount(100)
})

test('prices move, but not under a scrolling reader, and never out of the order that he chose', async ({ page }) => {
  await pricesMove(page)
  await page.getByRole('columnheader', { name: '24H涨幅' }).getByRole('button').click()
  const sorted = await order(page)
  // Shows that the click did sort. Without this the later comparison would also hold for a table
  // left in the order it came in.
  expect(sorted[0]).not.toBe('bitcoin')
  await pricesMove(page)
  expect(await order(page)).toEqual(sorted)

  // by the page's own timers, which keep their order on a busy machine: a turn of the wheel from outside may come too late
  const tablesSeen = await page.locator('.app_container').evaluate(async (container) => {
    // Gathers the different texts of the table body over 15 turns of 150 ms, a little over two
    // seconds. A single redraw with a new price would make the set hold two.
    const texts = new Set<string | undefined>()
    for (let turn = 0; turn < 15; turn++) {
      // Sent anew in each turn, so that the scrolling does not count as over while the table is
      // watched.
      container.dispatchEvent(new Event('scroll'))
      texts.add(container.querySelector('.market-list tbody')?.textContent)
      await new Promise(resolve => setTimeout(resolve, 150))
    }
    return texts.size
  })
  expect(tablesSeen).toBe(1)
  // Movement after the scrolling shows that the table was only held still, and that the stream had
  // not ended.
  await pricesMove(page)
})

test('another currency or basis shows at once and unmixed, even when the list can not be loaded again', async ({ page, misbehave, request, servers }) => {
  const reply = await request.get(`${servers.service}/api/coin/web-coinrank?page=1&type=-1&pagesize=8`)
  const { data }: { data: Record<'change_percent' | 'changerate_utc8' | 'changerate_utc', number>[] } = await reply.json()
  // at midnight of a time zone its changes are those of 24 hours: the clock decides which basis tells more
  const [clearest] = data.flatMap((coin, row) => [coin.changerate_utc8, coin.changerate_utc].map((change, at) =>
    ({ row, change, option: at + 1, distance: Math.abs(change - coin.change_percent) }))).sort((a, b) => b.distance - a.distance)
  // The pick is the coin and basis whose change lies farthest from that of 24 hours, so that the
  // two can't be confused.
  if (!clearest) throw new Error('No coins')
  // How far the shown change is from the one expected under the new basis. If 24 hours give 2 and
  // the chosen basis 5, the distance is 3: the table first shows about 2, a difference of 3 and
  // above 1.5, and after the choice about 5, a difference near 0. Half the distance leaves room
  // for figures that move meanwhile. A missing row gives NaN, which fails either comparison.
  const difference = async () => Math.abs(parseFloat((await figures(page, 8))[clearest.row] ?? '') - clearest.change)
  expect(await difference()).toBeGreaterThan(clearest.distance / 2)

  // With the list refused from here on, the new figures have to come from what the page already
  // holds.
  await misbehave({ match: 'coin/web-coinrank', mode: 'status', value: 502 })
  // Option 0 is the basis of 24 hours, so the two others, counted from 0 in the search above,
  // stand one further.
  await page.getByLabel('涨幅', { exact: true }).selectOption({ index: clearest.option })
  await expect(page.getByRole('columnheader', { name: '今日涨幅' })).toBeVisible()
  expect(await difference()).toBeLessThan(clearest.distance / 2)
  // Pushes must go on in the chosen basis too: one that brought back the change of 24 hours would
  // show in the next line.
  await pricesMove(page)
  expect(await difference()).toBeLessThan(clearest.distance / 2)
  await expect(page.getByRole('status')).toBeHidden()
  await expect(rows(page)).toHaveCount(100)

  const bitcoin = rows(page).first().locator('.text_tick')
  // 万 is ten thousand, so a price in yuan reads like 43.21万, while the one in dollars has five
  // plain digits. The two patterns can't both match, which tells the currencies apart.
  await expect(bitcoin).toHaveText(/^\d\d(\.\d+)?万$/)
  await page.getByLabel('货币', { exact: true }).selectOption('usd')
  await expect(bitcoin).toHaveText(/^\d{5}(\.\d+)?$/)
  await expect(page.locator('.market-list .data-table thead')).not.toContainText('¥')
})

test('the titles stay in sight far down, sort there and back, and a row leads to its coin', async ({ page }) => {
  const received = await order(page)
  // The fifty-first row, as nth counts from 0. It is far enough down for titles that scroll along
  // to leave the view.
  await rows(page).nth(50).scrollIntoViewIfNeeded()
  const title = page.getByRole('button', { name: '24H换手' })
  await expect(title).toBeInViewport()
  await expect(page.locator('.indexNav')).toBeInViewport()

  // The first click sorts downwards and the second upwards. With -1 the comparison of 3 and 5
  // gives 2, which puts 5 first; with 1 it gives -2, and 3 stays first.
  for (const sign of [-1, 1]) {
    await title.click()
    // Map also hands over the index, which parseFloat ignores, and the percent sign after the
    // number is dropped.
    const rates = (await figures(page, 7)).map(parseFloat)
    // A sorted copy is needed here: sorting in place would compare the array with itself.
    expect(rates).toEqual(rates.toSorted((one, other) => sign * (one - other)))
  }
  // The third click takes the sorting off and brings back the order of the service.
  await title.click()
  expect(await order(page)).toEqual(received)

  // The number is no link of its own, so this shows that the row itself leads on.
  await rows(page).nth(50).locator('.tableNum').click()
  await expect(page).toHaveURL(new RegExp(`#/currencies/${received[50]}/$`))
})

test('what a row lacks reads "--", in the table and on its card', async ({ page, misbehave }) => {
  // Three cases: fields that are absent, fields that are there but empty or null, and a change of
  // 0, which is a value and must read "0%".
  const data = [{ code: 'bare' }, { code: 'empty', name: '', change_percent: '', supply: null }, { code: 'still', name: 'STILL', change_percent: 0 }]
  await misbehave({ match: 'coin/web-coinrank', mode: 'body', value: { code: 200, data } })
  await page.reload()
  // A row's text is that of its eight cells run together. The third row is one "--", the name,
  // five more and the change. The array also fixes the number of rows at three.
  await expect(rows(page)).toHaveText([/^(--){8}$/, /^(--){8}$/, /^--STILL(--){5}0%$/])
  await expect(page.getByRole('navigation', { name: '分页' })).toBeHidden()
  await page.getByRole('button', { name: '全屏' }).click()
  await expect(page.locator('.listCardType .range')).toHaveText(['--', '--', '0%'])
  // Compares the text as it is rendered, so that parts hidden by style don't count.
  await expect(page.locator('.listCardType .price').first()).toHaveText('--', { useInnerText: true })

  for (const [match, path, row] of [
    // still in full screen, with one column more
    ['v1/ranking/coin/hotsearch', '/hotsearch/', /^1(--){8}$/],
    ['v3/coin/newcoinrank_ieo_list', '/newcoins/', /^1(--){7}即将到来--直达$/],
  ] as const) {
    // Set before the page opens, since that is when it asks for its list. These two sources wrap
    // their coins in a list, where the first one gives a bare array.
    await misbehave({ match, mode: 'body', value: { code: 200, data: { list: [{ code: 'bare' }] } } })
    await open(page, path)
    await expect(rows(page)).toHaveText(row)
  }
})

test('full screen has live cards, and ends on a page that has no button for it', async ({ page }) => {
  await page.getByRole('button', { name: '全屏' }).click()
  const prices = page.locator('.listCardType .price')
  // Cards far down get their pushes once they are in view, so the last ones are brought there
  // before their prices are compared.
  await prices.last().scrollIntoViewIfNeeded()
  const lastPrices = async () => (await prices.allTextContents()).slice(-5)
  const before = await lastPrices()
  await expect.poll(lastPrices).not.toEqual(before)

  const bar = page.locator('.indexNav')
  await bar.getByRole('link', { name: '热搜' }).click()
  // Full screen lasts through a change of list as long as the new page offers the button to leave
  // it.
  await expect(page.getByRole('button', { name: '退出全屏' })).toBeVisible()
  await expect(rows(page)).toHaveCount(100)
  await bar.getByRole('link', { name: '新币动态' }).click()
  await expect(page.getByText('风险提示：新币交易')).toBeVisible()
  // Counts the elements, since a mere hidden one would still mean that the mode is on.
  await expect(page.locator('.fullScreen')).toHaveCount(0)
})

test('a category is read page by page, and back again', async ({ page }) => {
  // The link to the category is reached through the menu that opens under the pointer.
  await page.getByRole('link', { name: '币种排行' }).first().hover()
  await page.getByRole('link', { name: 'Coin', exact: true }).click()
  const label = page.locator('.indexNav .active')
  await expect(label).toHaveText('货币')

  // Begun before the click, or the request could be gone by the time anyone waits for it.
  const asked = page.waitForRequest(/web-coinrank/)
  const pager = page.getByRole('navigation', { name: '分页' })
  await pager.getByRole('link', { name: '2', exact: true }).click()
  expect(new URL((await asked).url()).search).toMatch(/page=2&type=0&pagesize=100/)
  await expect(page).toHaveURL(/#\/currencies\/list_2\.html$/)
  // The numbers run on over the pages: with 100 to a page, the second begins at 101.
  await expect(rows(page).first().locator('.tableNum')).toHaveText('101')

  await page.goBack()
  await expect(rows(page).first().locator('.tableNum')).toHaveText('1')
  await page.locator('.indexNav').getByRole('link', { name: '期货合约' }).click()
  // A single expected text allows a single link, so a second category here would fail the test.
  await expect(page.locator('.category > a')).toHaveText('Coin')
  await expect(page.locator('.category > a')).toHaveAttribute('href', '#/currencies/')
  // A page without coins still names its category, but has no pager.
  await open(page, '/norecorded/list_99.html')
  await expect(label).toHaveText('未收录(高风险)')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await expect(pager).toBeHidden()
})

test('futures of one exchange begin at their first page, after one request, and all of them are live', async ({ page }) => {
  await open(page, '/futures/?page=2')
  await expect(rows(page).first().locator('.tableNum')).toHaveText('101')

  // Listens only from here, so the load of the second page is not counted. The array fills while
  // the test goes on.
  const requests = queriesTo(page, 'coin/futures')
  await page.getByRole('tab', { name: 'OKEx' }).click()
  await expect(rows(page).first().locator('.tableNum')).toHaveText('1')
  // No row may lack the name of the exchange, which says that each of them belongs to it.
  await expect(rows(page).filter({ hasNotText: '欧易' })).toHaveCount(0)
  expect(page.url()).not.toContain('page=')
  // Changing the exchange and going back to page 1 are two changes of state, and must still lead
  // to a single load.
  expect(requests).toHaveLength(1)

  const last = rows(page).last().locator('.text_tick')
  const price = await last.textContent()
  // a row far down shows its pushes once it is in view
  await rows(page).last().scrollIntoViewIfNeeded()
  await expect(last).not.toHaveText(price ?? '')

  // The step back must restore both the former list and its second page.
  await page.goBack()
  await expect(rows(page).first().locator('.tableNum')).toHaveText('101')
})

test('prices stand when the stream breaks, and move again within seconds', async ({ page, misbehave }) => {
  await pricesMove(page)
  // The wait for a new socket starts together with the break, so that a quick reconnection is not
  // missed.
  await Promise.all([page.waitForEvent('websocket', { timeout: 10_000 }), misbehave({ mode: 'drop' })])
  // Prices already received stay in the table while there is no stream.
  expect(await firstPrices(page)).not.toContain('--')
  await pricesMove(page)
})

test('a list that does not come says so, and leaves the way to the others open', async ({ page, misbehave }) => {
  await open(page, '/futures/')
  const okex = page.getByRole('tab', { name: 'OKEx' })
  await expect(okex).toBeVisible()
  // Only one answer fails, so the exchange chosen next gets its list.
  await misbehave({ match: 'v3/coin/futures', mode: 'status', value: 502, times: 1 })
  await okex.click()
  await expect(page.getByText('加载失败，稍后将自动重试')).toBeVisible()
  await expect(page.getByRole('status')).toBeHidden()
  await page.getByRole('tab', { name: 'Binance' }).click()
  await expect(rows(page).first()).toContainText('币安')
})

test('record prices, searches and sectors each show their own list', async ({ page }) => {
  for (const [path, request, title] of [
    ['/ath/', /web-coinrank\?.*asc=2&sortfield=high_price/, 'ATH跌幅'],
    ['/defi/', /conceptdetail\?id=35/, '24H换手'],
    ['/hotsearch/', /hotsearch\?page=1&per_page=100/, '24H热度'],
    ['/2020halving', /conceptdetail\?id=50/, '24H换手'],
  ] as const) {
    // The page is compared with the very answer it received, as a second request could bring
    // another order.
    const answer = page.waitForResponse(request)
    await open(page, path)
    const { data } = await (await answer).json()
    // Some sources give the coins as data itself, others as a list within it.
    const coins: { code: string }[] = data.list ?? data
    await expect(page.getByRole('columnheader', { name: title })).toBeVisible()
    await expect(rows(page).first()).toBeVisible()
    // Polled, because the answer may be here before the table is drawn from it.
    await expect.poll(() => order(page)).toEqual(coins.map(coin => coin.code))
  }
})

test('beside active trading, fallers keep the chosen span, each sector has its coins, an avatar keeps its query, and an empty box its titles', async ({ page, misbehave }) => {
  // The picture has a plain http address with a query: the page must turn it into https and join
  // its own parameter with "&", as a second "?" would spoil the query.
  const list = [{ art_id: 7, title: '一周', head_img: 'http://localhost/face.png?v=2' }]
  await page.route(/square\/article\/list/, route => route.fulfill({ json: { code: 200, data: { list } } }))
  await misbehave({ match: 'coin/volrank', mode: 'body', value: { code: 200, data: [] } })
  await open(page, '/activetransaction/')
  // The answer for this box is an empty array, and its four titles must stand all the same.
  await expect(sideBox(page, '24H成交额榜').getByRole('columnheader')).toHaveText(['#', '币种', '全球指数(¥)', '24H成交(¥)'])
  await page.getByRole('tab', { name: '周报' }).click()
  await expect(page.getByAltText('一周')).toHaveAttribute('src', /^https:\/\/localhost\/face\.png\?v=2&x-oss-process=/)

  const movers = sideBox(page, '跌幅榜')
  // The span is chosen first and the side second, so a switch of sides that reset the span would
  // be seen.
  await movers.getByRole('tab', { name: '1周' }).click()
  await movers.getByRole('tab', { name: '跌幅榜' }).click()
  // Two tabs are selected at once, one for the side and one for the span.
  await expect(movers.getByRole('tab', { selected: true })).toHaveText(['跌幅榜', '1周'])
  // Ten cells are expected, each with a minus in front.
  await expect(movers.locator('td:last-child')).toHaveText(Array(10).fill(/^-/))

  const sectors = sideBox(page, '热门概念')
  await expect(sectors.locator('tbody tr').first()).toBeVisible()
  // The pattern asks for a code of at least one character, so it does not take a request whose
  // code is empty for the one of the chosen sector.
  const answer = page.waitForResponse(/home\/concept\?code=\w/)
  await sectors.getByRole('tab').nth(1).click()
  const { coin_concept }: { coin_concept: { name: string }[] } = await (await answer).json()
  await expect(sectors.locator('.table-name')).toHaveText(coin_concept.map(coin => coin.name))
  await misbehave({ match: 'home/concept', mode: 'status', value: 502 })
  await sectors.getByRole('tab').nth(2).click()
  await expect(sectors.getByText('加载失败，稍后将自动重试')).toBeVisible()
})

test('boxes that remember their coins still show them after an answer that holds no list', async ({ page, misbehave }) => {
  // Each title of a box stands with the part of the address that its data comes from.
  const pages = [
    ['/activetransaction/', { 跌幅榜: 'coin/webmaxchange', 热门概念: 'home/concept', 成交额榜: 'coin/volrank', 新币上市: 'home/web-newcoin' }],
    ['/hot/max.html', { 换手排行榜: 'v2/ranking/turnover' }],
  ] as const
  async function visitAll() {
    for (const [path, boxes] of pages) {
      // One wait for each source, all set before the page opens. Awaiting them makes sure that the
      // boxes are judged after their answers and not before.
      const answers = Object.values(boxes).map(source => page.waitForEvent('requestfinished', request => request.url().includes(source)))
      await open(page, path)
      await Promise.all(answers)
      for (const title of Object.keys(boxes)) await expect(sideBox(page, title).locator('tbody tr').first()).toBeVisible()
    }
  }

  await visitAll()
  for (const match of pages.flatMap(([, boxes]) => Object.values(boxes))) {
    // Well-formed answers that report success but hold no list. The sectors carry theirs beside
    // data, so those two fields are emptied as well.
    await misbehave({ match, mode: 'body', value: { code: 200, data: {}, concept: {}, coin_concept: {} } })
  }
  // During this visit the empty answers arrive, and could replace what the boxes remember.
  await visitAll()
  // only a later visit shows what was kept
  await visitAll()
})
