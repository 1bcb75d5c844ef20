/*
 * Checks the market lists: their marks and colours, sorting, live prices, scroll position and the
 * fit of each figure. Most tests replace the ranking's answer with a few made-up coins, so that
 * order and values are known. Where live prices matter, the page is reloaded with a stream that
 * the test feeds itself. The answer must be set before that reload, because the reload is what
 * fetches it. The last tests use the service's ordinary long lists, where width and scrolling
 * count.
 */
import type { Page, Route } from '@playwright/test'
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

const rows = (page: Page) => page.locator('.market-list .data-table tbody tr')
const scrollTop = (page: Page) => page.locator('.app_container').evaluate(container => container.scrollTop)
/**
 * `figures` is spread last, so a test can override a default such as the price of 10 and name only
 * what it is about.
 */
const coin = (code: string, figures: object) => ({ code, name: code, current_price_usd: 10, change_percent: 1, changerate_utc8: 1, ...figures })
/**
 * Builds what `misbehave` takes. Its `value` is also used alone, as the body of an answer that a
 * test gives by hand.
 */
const ranking = (...data: object[]) => ({ match: 'coin/web-coinrank', mode: 'body', value: { code: 200, data } })

/** Starts the page again with a stream that is silent but for what the test pushes. */
async function withOwnStream(page: Page) {
  // Does nothing until the page has connected, so an early push is lost. The tests therefore
  // repeat their first pushes inside toPass.
  let send: (frame: string) => void = () => {}
  // The pattern takes each socket and never connects it to a server, which is what makes the
  // stream silent. The frame goes out as a Buffer, hence as binary data. With several connections,
  // the latest one receives the pushes.
  await page.routeWebSocket(/./, (socket) => { send = frame => socket.send(Buffer.from(frame)) })
  // A route affects only sockets opened after it is set, so the page has to connect anew.
  await page.reload()
  return (ch: string, data: unknown[]) => send(JSON.stringify({ ch, data }))
}

test.beforeEach(async ({ page }) => {
  // on the first visits prices are drawn less often
  await page.evaluate(() => localStorage.setItem('hadFeedback', '1'))
})

test('a week has the colour of its own direction, a dead logo is a disc, and a supply is marked unless its coin can be mined', async ({ page, misbehave }) => {
  await misbehave(ranking(
    coin('a', { kline_data: '3,2', logo: '/images/gone.png', supply: 5, ismineable: 0 }),
    coin('b', { kline_data: '2,3', change_percent: -1, supply: 5 }),
    coin('c', { kline_data: '2,3', supply: 5, ismineable: 1 }),
  ))
  await page.reload()
  await expect(rows(page)).toHaveCount(3)
  // The line takes its colour from the week's own figures: a falls from 3 to 2 and is red though
  // its change is +1, while b rises and is green though its change is -1. evaluateAll does not
  // wait, hence the row count before it.
  expect(await rows(page).locator('path').evaluateAll(lines => lines.map(line => line.getAttribute('stroke')))).toEqual(['var(--red)', 'var(--green)', 'var(--green)'])
  // Only an explicit 1 in `ismineable` removes the star: a has 0, b has nothing, c has 1.
  await expect(rows(page).locator('td:nth-child(6)')).toHaveText(['5*', '5*', '5'])
  // A broken image has a natural width of 0, so a positive one means that a loadable picture has
  // replaced the missing logo.
  await expect.poll(() => rows(page).locator('img').first().evaluate((logo: HTMLImageElement) => logo.naturalWidth)).toBeGreaterThan(0)
})

test('the coins of a sector have their own marks, explained below; one that says nothing has that of its sector', async ({ page, misbehave }) => {
  // One coin that can be mined and is a fork, one that cannot be mined, and one that does not say.
  // Only the third depends on the sector.
  const data = [{ code: 'a', supply: 5, ismineable: 1, isifo: 1 }, { code: 'b', supply: 5, ismineable: 0 }, { code: 'c', supply: 5 }]
  await misbehave({ match: 'concept/web-conceptdetail', mode: 'body', value: { code: 200, data } })
  // The same coins are served in two shapes, as a bare array above and under `list` here, since
  // the pages below do not share one source.
  await misbehave({ match: 'v2/concept/web-coins', mode: 'body', value: { code: 200, data: { list: data } } })
  // `mark` is what the silent third coin gets on that page; the first two read the same on all
  // four.
  for (const [path, mark, isExplained] of [['/defi/', '*', true], ['/2020halving', '', false], ['/concept/35.html', '*', true], ['/concept/50.html', '', true]] as const) {
    await open(page, path)
    await expect(page.locator('.PageLeftSide td:nth-child(6)'), path).toHaveText(['5IFO', '5*', `5${mark}`])
    // With `visible` false the check also passes when the note is not in the document at all.
    await expect(page.getByText('备注：* 不可挖矿，IFO表示该币由其它币分叉而来。'), path).toBeVisible({ visible: isExplained })
  }
})

test('a list that is loaded again follows the mark in its header, and keeps the newer live price', async ({ page, misbehave }) => {
  // By 24-hour volume a leads with 2 to 1. The later answer raises b to 3 and so reverses the
  // order.
  await misbehave(ranking(coin('a', { vol_usd: 2 }), coin('b', { vol_usd: 1 })))
  const push = await withOwnStream(page)
  await page.getByLabel('货币', { exact: true }).selectOption('usd')
  await page.getByRole('button', { name: '24H额' }).click()

  // Keeps hold of the next ranking request without answering it, so that a live price can arrive
  // while the list is still loading.
  const asked = new Promise<Route>(resolve => void page.route(/web-coinrank/, resolve))
  await page.getByLabel('涨幅', { exact: true }).selectOption('UTC8')
  const price = page.locator('[data-key=a] .text_tick')
  await expect(async () => {
    // The channel is the one for the UTC8 reading, which the page needs only after the selection
    // above. The push is repeated until it has subscribed.
    push('ticker:a:utc8', [0, 12, 0, 5])
    await expect(price).toHaveText('12', { timeout: 500 })
  }).toPass({ timeout: 10_000 })
  await (await asked).fulfill({ json: ranking(coin('a', { vol_usd: 2 }), coin('b', { vol_usd: 3 })).value })
  // The held answer is sorted by the column chosen earlier, so b comes first with 3 against 2.
  await expect(rows(page).locator('b')).toHaveText(['b', 'a'])
  // The answer still says 10 for a, but it must not overwrite the live 12.
  await expect(price).toHaveText('12')
})

test('a record that comes twice has two rows, however often they are sorted, and a price reaches both', async ({ page, misbehave }) => {
  await misbehave(ranking(coin('a', { vol_usd: 3 }), coin('b', { vol_usd: 2 }), coin('a', { vol_usd: 3 }), coin('c', { vol_usd: 1 })))
  const push = await withOwnStream(page)
  await page.getByLabel('货币', { exact: true }).selectOption('usd')
  await expect(rows(page).locator('b')).toHaveText(['a', 'b', 'a', 'c'])
  // The clicks go through falling, rising and no sorting. With volumes 3, 2, 3, 1 that gives aabc,
  // then cbaa, then abac, the order in which the records came. A twin lost or doubled by its
  // repeated code would show here.
  for (const order of ['aabc', 'cbaa', 'abac']) {
    await page.getByRole('button', { name: '24H额' }).click()
    await expect(rows(page).locator('b')).toHaveText([...order])
  }
  await expect(async () => {
    push('ticker:a', [0, 12, 0, 5])
    await expect(page.locator('[data-key=a] .text_tick')).toHaveText(['12', '12'], { timeout: 500 })
  }).toPass({ timeout: 10_000 })
})

test('a live price that is selected can be copied, as it stands by then', async ({ page, misbehave }) => {
  await misbehave(ranking(coin('a', {})))
  const push = await withOwnStream(page)
  await page.getByLabel('货币', { exact: true }).selectOption('usd')
  const price = page.locator('[data-key=a] .text_tick')
  await expect(price).toHaveText('10')
  const selected = () => page.evaluate(() => getSelection()?.toString())
  // The whole round is repeated if a push is missed, starting from a fresh selection.
  await expect(async () => {
    await price.selectText()
    // 12 is as long as the 10 before it, but 110 is one character longer, so the selection has to
    // grow with the text.
    for (const next of [12, 110]) {
      push('ticker:a', [0, next, 0, 5])
      await expect(price).toHaveText(String(next), { timeout: 1000 })
      expect(await selected()).toBe(String(next))
    }
    // the mouse draws from the end, and the price moves before it does
    await page.evaluate(() => getSelection()?.removeAllRanges())
    // Measured while the text is still 110. The press lands near its right end, then the text
    // shrinks to 12 under the held button, and the drag must still select the whole new price.
    const { x = 0, y = 0, width = 0, height = 0 } = await price.boundingBox() ?? {}
    await page.mouse.move(x + width - 12, y + height / 2)
    await page.mouse.down()
    push('ticker:a', [0, 12, 0, 5])
    await expect(price).toHaveText('12', { timeout: 1000 })
    await page.mouse.move(x + 2, y + height / 2, { steps: 3 })
    await page.mouse.up()
    expect(await selected()).toBe('12')
  }).toPass({ timeout: 15_000 })

  // a press in a price leaves its mark there, until the reader begins to write elsewhere
  await price.evaluate(async (element) => {
    const text = element.firstChild as Text
    // Sets a bare caret after the first character, as a click would. The pause lets the page
    // notice it before the focus moves to the input and the price changes.
    getSelection()?.collapse(text, 1)
    await new Promise(resolve => setTimeout(resolve, 100))
    document.querySelector('input')?.focus()
    text.data = '13'
  })
  // If the update put the caret back into the price, these keys would not reach the input.
  await page.keyboard.type('btc')
  await expect(page.locator('input').first()).toHaveValue('btc')
})

test('gold follows its live price, elsewhere the global figures, and an empty push wipes no figure', async ({ page, misbehave }) => {
  await misbehave(ranking(coin('a', {}), coin('b', {})))
  // Removes the stored gold price, so the value read below was written during this visit.
  await page.evaluate(() => localStorage.removeItem('xau'))
  const push = await withOwnStream(page)
  await page.getByLabel('货币', { exact: true }).selectOption('usd')
  const gold = page.getByRole('link', { name: '现货黄金' })
  await expect(gold).toContainText(/\$\d{4}/)
  const kept = () => page.evaluate(() => localStorage.getItem('xau'))
  const before = await kept()

  await expect(async () => {
    // Neither the nulls nor the zero price with -100 % may replace a figure. The good price for b
    // is sent last: frames keep their order, so once b shows 12 the empty ones have been dealt
    // with, and a must still show 10.
    push('outerdisk:XAU', [0, null, null, null])
    push('ticker:a', [0, 0, 0, -100])
    push('ticker:b', [0, 12, 0, 5])
    await expect(rows(page).locator('.text_tick')).toHaveText(['10', '12'], { timeout: 1000 })
  }).toPass({ timeout: 10_000 })
  expect(await kept()).toBe(before)
  push('outerdisk:XAU', [0, 2000, 0, 1])
  // The second entry of a push is the price and the fourth the change in percent, as 2000 and 1
  // show here.
  await expect(gold).toContainText('$2000.00 1.000%')
  await misbehave({ match: 'home/global', mode: 'body', value: { code: 200, data: { xauprice: 2100 } } })
  await open(page, '/hotsearch')
  await page.reload()
  // The global figures bring a price but no change, so the change is shown as missing.
  await expect(gold).toContainText('$2100.00 --')
})

// The first entry names the test and the rest are the buttons to press in turn: one for sorting,
// two for full screen and back.
for (const [deed, ...buttons] of [['sorting from the pinned titles', '24H换手'], ['a visit to full screen', '全屏', '退出全屏']]) {
  test(`${deed} leaves the page where it is`, async ({ page }) => {
    // Row 71 is far enough down for the column titles to be pinned while the position is compared.
    await rows(page).nth(70).scrollIntoViewIfNeeded()
    const before = await scrollTop(page)
    for (const name of buttons) {
      await page.getByRole('button', { name }).click()
      // the window follows a moment later
      await page.waitForTimeout(600)
    }
    expect(await scrollTop(page)).toBe(before)
  })
}

/** Texts with a figure that a box clips, or that run into another cell's text. */
function spoiltFigures() {
  // The function is sent to the browser as text by page.evaluate, so its helpers must be declared
  // inside it and nothing from the module can be used.
  const spoilt: string[] = []
  // A range around the contents gives the extent of the text itself, which can be wider than the
  // element that holds it.
  const boxOf = (node: Node) => {
    const range = new Range()
    range.selectNodeContents(node)
    return range.getBoundingClientRect()
  }
  const textsIn = (root: Node): Node[] => root instanceof Text ? [root] : [...root.childNodes].flatMap(textsIn)
  // Gives the right ends of the texts in a cell, held to the cell's own edge: a long name that is
  // cut there does not count as running into its neighbour.
  const leftText = (cell?: Element | null) => cell ? textsIn(cell).map(text => Math.min(boxOf(text).right, cell.getBoundingClientRect().right)) : []

  for (const text of textsIn(document.querySelector('.app_container') ?? document)) {
    const { left, right, width } = boxOf(text)
    // Passes over text without width and whatever is not a figure, a lone star or IFO. '$2.53万亿'
    // is examined; a coin's name is not.
    if (!width || !/^([-+$¥฿]?\d[\d.,₀-₉]*[万亿倍%]*|\*|IFO)$/.test(text.textContent?.trim() ?? '')) continue
    let box = text.parentElement
    // Climbs to the nearest ancestor whose overflow is not visible, as that is the box which can
    // clip the text.
    while (box && getComputedStyle(box).overflowX === 'visible') box = box.parentElement
    const room = box?.getBoundingClientRect()
    // Half a pixel is allowed for rounding. With an inner right edge at 100, text ending at 100.4
    // passes and at 100.6 counts as cut.
    const isCut = box && room && (left < room.left - 0.5 || right > room.right - parseFloat(getComputedStyle(box).paddingRight) + 0.5)
    // Less than 2 px between a figure and the text on its left counts as a collision, even if they
    // do not quite touch.
    const collides = leftText(text.parentElement?.closest('td')?.previousElementSibling).some(end => end > left - 2)
    if (isCut || collides) spoilt.push(`${text.textContent} in ${text.parentElement?.closest('tr, li')?.textContent}`)
  }
  return spoilt
}

test('no figure is cut, in any currency', async ({ page }) => {
  for (const [path, title] of [['/', '7天指数趋势'], ['/futures/', '平台价'], ['/ath/', 'ATH跌幅']]) {
    await page.goto(`/#${path}`)
    // The title belongs to the page being opened, so the rows counted next are not those of the
    // list before it.
    await expect(page.getByRole('columnheader', { name: title })).toBeVisible()
    await expect(rows(page)).toHaveCount(100)
    for (const unit of ['usd', 'btc', 'idr', 'cny']) {
      await page.getByLabel('货币', { exact: true }).selectOption(unit)
      // The path and unit label the failure, and the array lists each spoilt text with its row.
      expect(await page.evaluate(spoiltFigures), `${path} in ${unit}`).toEqual([])
    }
  }
})
