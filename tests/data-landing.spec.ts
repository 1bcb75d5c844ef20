/*
 * Checks the landing page of the data section and the market charts: which tab an address opens,
 * what a tab loads, how a chart is zoomed and dragged, and how pushed prices merge into listed
 * ones. Requests are recorded or awaited to show that loading follows the chosen tab. The chart
 * test reads the date under a fixed point before and after each gesture, so its steps build on one
 * another and can't be reordered.
 */
import { expect, open, test } from './fixtures'

const quote = (code: string) => ({ code, name: code, price: 100, changevolume: 1, changerate: 1, open: 98, close: 99, amount: 500, high: 101, low: 97 })

test('the address chooses the first tab, and only the chosen tab loads', async ({ page }) => {
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await open(page, '/data/?tab=9')
  await expect(page.locator('.market-figures')).toContainText(/总市值¥[\d.]+万亿\$[\d.]+万亿/)
  await expect(page.locator('.data-menu a')).toHaveCount(13)
  // The number 9 fits no tab, so none is selected and the test can choose the first one itself.
  await expect(page.getByRole('tab', { selected: true })).toHaveCount(0)

  await page.getByRole('tab', { name: '外盘数据' }).click()
  await expect(page.locator('a.quote-card')).toHaveCount(10)
  // Comparing the filtered list with an empty one, instead of counting, makes a failure print the
  // unwanted addresses.
  expect(asked.filter(url => /coin_mkt|v1\/liquidation/.test(url))).toEqual([])

  await page.getByRole('tab', { name: '行情指标' }).click()
  await expect(page.locator('.change-bars li').nth(5)).toHaveText(/^\d+个2%$/)
  await expect(page.locator('.quote-card')).toHaveCount(0)
})

test('each chart of the market has its own period, tells its days again after a drag, and all of them at a press on its period', async ({ page }) => {
  await open(page, '/charts')
  const volumes = page.locator('.data-box', { hasText: '总成交额走势' })
  const asked = page.waitForRequest(/coin_vkt.*type=all/)
  await volumes.getByRole('tab', { name: '全部' }).click()
  await asked
  await expect(volumes.getByRole('img')).toHaveAttribute('aria-busy', 'false')
  await expect(volumes.getByText('暂无数据')).toHaveCount(0)
  await expect(page.getByRole('tab', { selected: true })).toHaveText(['1年', '1年', '全部'])

  const plot = volumes.getByRole('img')
  const tip = plot.getByText(/^\d{4}\/\d\d\/\d\d/)
  // Tells the day under a point of the chart. The tooltip begins with a date like 2024/05/09, so
  // its first ten characters are enough and can be compared or parsed.
  const dayAt = async (x: number) => {
    await plot.hover({ position: { x, y: 200 } })
    await expect(tip).toBeVisible({ timeout: 1000 })
    return (await tip.innerText()).slice(0, 10)
  }
  await expect(() => dayAt(600)).toPass()
  // The day at x 600 with the whole range in view is the yardstick for telling later whether the
  // zoom is still there.
  const unzoomed = await dayAt(600)
  for (let turn = 0; turn < 4; turn++) await page.mouse.wheel(0, -120)
  const held = await dayAt(600)
  await page.mouse.down()
  // Dragging from 600 to 700 pulls the plot to the right, so an earlier day must come to lie under
  // 600.
  await plot.hover({ position: { x: 700, y: 200 } })
  await expect(tip).toBeHidden()
  await page.mouse.up()
  await expect(async () => expect(Date.parse(await dayAt(600))).toBeLessThan(Date.parse(held))).toPass()

  // a drag that ends outside the chart ends too
  await page.mouse.down()
  await page.mouse.move(5, 300)
  await page.mouse.up()
  await expect(() => dayAt(600)).toPass()
  // The tooltip works again after the release outside, and the zoom is still in place.
  expect(await dayAt(600)).not.toBe(unzoomed)

  // The tab is already chosen, yet pressing it must ask again and bring the whole range back.
  await Promise.all([page.waitForRequest(/coin_vkt.*type=all/), volumes.getByRole('tab', { name: '全部' }).click()])
  await expect(async () => expect(await dayAt(600)).toBe(unzoomed)).toPass()
})

test('the number in the address chooses the tab of the DeFi tab too, and its category', async ({ page }) => {
  await open(page, '/data?tab=1&exchangeType=3')
  await expect(page.getByRole('tab', { selected: true })).toHaveText(['DeFi数据', 'Bsc专区', '借贷'])
})

test('a push moves the whole card; without the service the cards show as they were last listed', async ({ page, misbehave }) => {
  await misbehave({ match: 'v3/outerdisk/list', mode: 'body', value: { code: 200, data: [quote('XAU'), quote('AU')] } })
  await page.routeWebSocket(/./, socket => socket.onMessage((message) => {
    // The push is sent only in reply to a message naming XAU. Price 90 and change -9 against a
    // close of 99 give -9.09%; 700, 102 and 89 become volume, high and low. Open 98 and close 99
    // aren't pushed and stay as listed.
    if (String(message).includes('outerdisk:XAU')) socket.send(Buffer.from(JSON.stringify({ ch: 'outerdisk:XAU', data: [0, 90, -9, -9.09, 1, 1, 700, 102, 89] })))
  }))
  await open(page, '/data?tab=5')
  const listed = '100+1+1.00%今开98昨收99成交量500今日最高101今日最低97'
  const cards = page.locator('.quote-card')
  await expect(cards).toHaveText(['XAU90-9-9.09%今开98昨收99成交量700今日最高102今日最低89', `AU${listed}`])
  // The expectation needs exactly one match, so it also proves that AU isn't a link.
  await expect(page.locator('a.quote-card')).toHaveAttribute('href', /XAU$/)

  await misbehave({ mode: 'normal' })
  await misbehave({ mode: 'dead' })
  await page.reload()
  await expect(page.locator('.outside-markets')).toHaveAttribute('aria-busy', 'false')
  // XAU is back at the listed 100 and not at the pushed 90, so what outlasts the reload is the
  // list, not the last push.
  await expect(cards).toHaveText([`XAU${listed}`, `AU${listed}`])
})
