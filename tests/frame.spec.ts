/*
 * Checks the frame around the pages: title bar, choice of line, dialogs, theme, and how it bears
 * bad input. The front page is already open when a test begins, so a change to the service or to
 * storage that concerns the start takes effect only through a reload. Such tests therefore set the
 * state first, reload, and then look.
 */
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

test('a dead line is noticed, switched, and the next request takes the new one', async ({ page, servers, misbehave }) => {
  await misbehave({ match: 'config/ip', mode: 'code', value: 500 })
  await page.reload()
  await expect(page.getByText('数据加载异常？尝试“节点切换”吧 ——》')).toBeVisible()
  // Ends the failure before the dialog opens, so that the states shown there come from lines that
  // answer again.
  await misbehave({ mode: 'normal' })

  await page.getByRole('button', { name: '节点切换' }).click()
  const lines = page.getByRole('dialog', { name: '节点切换' }).locator('li')
  await expect(lines.nth(0).getByRole('button')).toHaveAttribute('aria-pressed', 'true')
  await expect(lines.nth(4)).toContainText('异常')
  await expect(lines.nth(1)).toContainText('正常')
  await expect(page.locator('.title-bar')).toContainText('正常')
  await lines.nth(1).getByRole('button').click()

  await expect(page.locator('.title-bar').getByText('正常')).toBeVisible()
  const secondLine = new URL(servers.service)
  // The second line answers one port above the first: with the service on 4001 it is 4002. The
  // request after the reload has to go there, which also shows that the choice was stored.
  secondLine.port = String(Number(secondLine.port) + 1)
  const request = page.waitForRequest(/coin\/web-rate/)
  await page.reload()
  expect((await request).url()).toContain(secondLine.origin)
})

test('closing the line dialog without a choice changes nothing', async ({ page }) => {
  await page.getByRole('button', { name: '节点切换' }).click()
  await expect(page.getByRole('dialog').locator('li').first()).toBeVisible()
  await page.mouse.click(20, 400)
  await expect(page.getByRole('dialog')).toBeHidden()
  expect(await page.evaluate(() => localStorage.getItem('baseUrl'))).toBeNull()
})

test('a window of the frame closes when the page changes', async ({ page }) => {
  // Each round adds an entry to the history and takes it back, so the next one starts from the
  // front page again.
  for (const name of ['设置代理', '意见反馈', '唯一官网域名指引']) {
    await open(page, '/hot/rise.html')
    // A button of this name can exist twice, as feedback does in title bar and footer.
    await page.getByRole('button', { name }).first().click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(/#\/$/)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
})

test('a double click opens a window, or a page with nothing selected, as a single one does', async ({ page }) => {
  // A second click on the feedback button closes its window, as the test of the title bar below
  // relies on. The two clicks of a double click must count as one here.
  for (const place of ['.title-bar', 'footer']) {
    await page.locator(place).getByRole('button', { name: '意见反馈' }).dblclick()
    await expect(page.getByRole('dialog', { name: '意见反馈' })).toBeVisible()
    await page.getByRole('button', { name: '关闭' }).last().click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
  await page.locator('.market-list tbody tr').nth(3).locator('td').last().dblclick()
  await expect(page.locator('.mainPrice')).toBeVisible()
  // A double click normally selects the word under it, and that selection must not survive into
  // the new page.
  expect(await page.evaluate(() => getSelection()?.toString())).toBe('')
})

test('the title bar works above a dialog, and only the login covers it', async ({ page }) => {
  const buttons = page.locator('.title-bar button')
  // Counts the buttons that a pointer would hit. A button counts if the topmost element at its
  // centre is the button or something inside it, such as an icon; one at x 100 with a width of 40
  // is probed at 120.
  const reached = () => buttons.evaluateAll(buttons => buttons.filter((button) => {
    const { x, y, width, height } = button.getBoundingClientRect()
    return button.contains(document.elementFromPoint(x + width / 2, y + height / 2))
  }).length)
  const feedback = buttons.filter({ hasText: '意见反馈' })
  await feedback.click()
  await expect(page.getByRole('dialog', { name: '意见反馈' })).toBeVisible()
  expect(await reached()).toBe(await buttons.count())
  await feedback.click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.getByRole('button', { name: '登录', exact: true }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  expect(await reached()).toBe(0)
})

test('the night theme stands from the first paint, and after a restart', async ({ page }) => {
  await page.getByRole('button', { name: '夜景' }).click()
  await expect(page.locator('html')).toHaveAttribute('theme', 'night')
  // Goes on as soon as the new document has begun to arrive, without waiting for the page to load.
  await page.reload({ waitUntil: 'commit' })
  await expect(page.locator('html')).toHaveAttribute('theme', 'night')
  await page.getByRole('button', { name: '日间' }).click()
  // Day has no value of its own; the attribute is simply gone.
  await expect(page.locator('html')).not.toHaveAttribute('theme')
})

test('broken values in storage and a silent service leave a window that can be used', async ({ page, misbehave }) => {
  const errors: Error[] = []
  // Collects exceptions that nothing on the page has caught. The list is compared at the very end,
  // after the window has been used.
  page.on('pageerror', error => errors.push(error))
  await misbehave({ mode: 'silent' })
  await page.evaluate(() => {
    for (const key of ['cookie:dayMode', 'cookie:user_token', 'nodeList', 'baseUrl', 'savePage', 'userInfo']) localStorage.setItem(key, '{broken')
    // This one can be parsed, and its expiry lies far ahead, so it gets past both checks with an
    // object as its data.
    localStorage.setItem('cookie:indexUnit', '{"data":{"a":1},"expiration_date":9e15}')
  })
  await page.reload()
  await expect(page.getByRole('link', { name: '期货合约' })).toBeVisible()
  await expect(page.locator('.figures')).toContainText('总市值 --')
  await page.getByRole('button', { name: '节点切换' }).click()
  // Neither the storage nor the service gives anything usable, yet all six lines are there to
  // choose from.
  await expect(page.getByRole('dialog').locator('li')).toHaveCount(6)
  expect(errors).toEqual([])
})

test('hostile texts of the service stay texts', async ({ page, misbehave }) => {
  await misbehave({ mode: 'hostile' })
  await page.reload()
  await expect(page.locator('.data-table tbody tr').first()).toContainText('<img')
  await page.getByRole('link', { name: '板块', exact: true }).hover()
  // Looks for what would exist if the texts had been read as HTML: the image, a script, or a
  // handler. The wait for "<img" above makes sure that such texts are on the page by then.
  expect(await page.evaluate(() => document.querySelectorAll('img[src="x"], body script:not([type]), [onerror]').length)).toBe(0)
})
