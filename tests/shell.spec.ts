/*
 * Tests the desktop client from outside: its window, its local server, its updates and its proxy.
 * Pages act through window.shell, while the DevTools protocol tells what the page can't know, such
 * as the state of the window or the list of targets. Much of this happens in another process after
 * the call has returned, so results are mostly polled. Actions that restart the client go through
 * pageAfter, which gives the page to continue with; the old one is not used after that.
 */
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { mkdir, rm } from 'node:fs/promises'
import { createServer } from 'node:http'
import { networkInterfaces } from 'node:os'
import { join } from 'node:path'
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './fixtures'

async function windowState(page: Page) {
  // The state belongs to the browser's window and not to the document, so it is asked for over the
  // protocol.
  const devtools = await page.context().newCDPSession(page)
  return (await devtools.send('Browser.getWindowForTarget')).bounds.windowState
}

test('the page moves its window by the functions of the shell', async ({ client }) => {
  const page = await client.page()
  await page.evaluate(() => window.shell?.maximize())
  await expect.poll(() => windowState(page)).toBe('maximized')
  // The same function, called on a maximized window, gives it back its normal size.
  await page.evaluate(() => window.shell?.maximize())
  await expect.poll(() => windowState(page)).toBe('normal')
  await page.evaluate(() => window.shell?.tray())
  await expect.poll(() => windowState(page)).toBe('minimized')
  // The timer lets the evaluation return before the window goes, since closing it at once could
  // cut off the answer to the test. The void keeps the timer's number from being returned.
  await page.evaluate(() => void setTimeout(() => window.shell?.closeWindow()))
  expect(await client.exit).toBe(0)
})

test('what the page shows commands nothing, and neither other machines nor other sites get the page', async ({ client, request }) => {
  const page = await client.page()
  const refused = await page.evaluate(async () => {
    // An image sends its request without any script of its own, as content shown on the page
    // could.
    document.body.append(Object.assign(new Image(), { src: '/shell/closeWindow' }))
    return Promise.all(['GET', 'POST'].map(async method => (await fetch('/shell/maximize', { method })).status))
  })
  // Both methods are refused, and the window has neither closed nor grown.
  expect([refused, await windowState(page)]).toEqual([[403, 403], 'normal'])
  // The first IPv4 address by which other machines could reach this one. Without a network there
  // is none, and the step is left out.
  const [address] = Object.values(networkInterfaces()).flat().filter(one => one?.family === 'IPv4' && !one.internal)
  // The connection itself must fail: an answer of any status would mean that the server listens
  // beyond this machine.
  if (address) await expect(fetch(client.origin.replace('localhost', address.address))).rejects.toThrow()
  // the name of a site that was made to point to this machine
  const statuses = ['site.example', 'localhost.site.example', '127.0.0.1', '[::1]:80'].map(async Host => (await request.get(client.origin, { headers: { Host } })).status())
  // The order is that of the hosts above. A name that only begins with "localhost" is refused like
  // any foreign one, while the loopback addresses pass, in IPv4 and IPv6, with a port or without.
  expect(await Promise.all(statuses)).toEqual([403, 403, 200, 200])
})

test('every fifth press of the developer shortcut opens or closes the developer tools', async ({ client }) => {
  const page = await client.page()
  const devtools = await page.context().newCDPSession(page)
  // Open developer tools are a target of their own, known by the scheme of their address.
  const hasTools = async () => (await devtools.send('Target.getTargets')).targetInfos.some(({ url }) => url.startsWith('devtools://'))
  for (const isOpen of [true, false]) {
    // Four presses must change nothing. The second round needs a full five again, so the count
    // starts anew after each switch.
    for (let press = 0; press < 4; press++) await page.keyboard.press('Control+Shift+L')
    expect(await hasTools()).toBe(!isOpen)
    await page.keyboard.press('Control+Shift+L')
    await expect.poll(hasTools).toBe(isOpen)
  }
})

test('a second launch brings the window back, and ends', async ({ client }) => {
  const page = await client.page()
  await page.evaluate(() => window.shell?.minimize())
  await expect.poll(() => windowState(page)).toBe('minimized')
  // The second program hands over to the first and ends without an error, code 0 and nothing on
  // stderr.
  expect(await client.startAgain()).toMatchObject({ code: 0, errors: '' })
  await expect.poll(() => windowState(page)).toBe('normal')
})

test('a port that another program holds, or a profile that can’t be written, ends the start with a sentence', async ({ client }) => {
  const page = await client.page()
  // With a profile of its own this start is no second launch of the running client, so it goes on
  // as far as the port and finds it taken.
  const another = await client.startAgain({ PROFILE: `${client.folder}/another` })
  // The dot does not match a line break, so the pattern allows one line only: a stack trace would
  // fail it.
  expect(another).toMatchObject({ code: 1, output: '', errors: expect.stringMatching(/^Port \d+ is in use by another program.*\n$/) })
  const homeless = await client.startAgain({ PROFILE: `${client.folder}/programs/open` })
  expect(homeless).toMatchObject({ code: 1, output: '', errors: expect.stringMatching(/^The client can't keep its data in .*\n$/) })
  // The client that was already running must not be harmed by either failed start.
  await expect(page.locator('.pageMain')).toBeAttached()
})

test('the window stays with the client: its own paths become routes, other sites open in the system’s browser', async ({ client, openedAddresses }) => {
  const page = await client.page()
  // A plain path would leave the page, so the shell has to turn the load into a route of the index
  // page.
  await page.evaluate(() => { location.href = '/exchange/' })
  await expect(page).toHaveURL(`${client.origin}/index.html/#/exchange/`)
  await page.evaluate(() => { location.href = 'https://example.com/a?b=1' })
  await expect.poll(openedAddresses).toEqual(['https://example.com/a?b=1'])
  // An address that is no web page must not reach the system. The full list compared below, after
  // a later address has arrived, would show it.
  await page.evaluate(() => window.shell?.openAddress('file:///etc/passwd'))
  // A link with a target asks for a new window, which is another way out than the change of
  // location above.
  await page.locator('body').evaluate((body) => { body.innerHTML = '<a href="https://example.org/" target="_blank">elsewhere</a>' })
  await page.getByText('elsewhere').click()
  await expect.poll(openedAddresses).toEqual(['https://example.com/a?b=1', 'https://example.org/'])
  await expect(page).toHaveURL(`${client.origin}/index.html/#/exchange/`)
  // Neither of the ways out has left a second page behind.
  expect(page.context().pages()).toHaveLength(1)
})

test('a click with a key or the middle button does what a plain one does, and no second window stays', async ({ client, openedAddresses }) => {
  const page = await client.page()
  const windows: Page[] = []
  // Records each page at the moment it appears, so that one which closes again at once is still
  // counted.
  page.context().on('page', window => windows.push(window))
  const clicks: Parameters<Locator['click']>[0][] = [{ modifiers: ['ControlOrMeta'] }, { modifiers: ['Shift'] }, { button: 'middle' }]
  for (const click of clicks) {
    // One link of the page's frame and one in the table, as they may handle clicks in different
    // ways.
    for (const link of [page.locator('a[href="#/futures/"]:visible').first(), page.locator('.data-table a.table-name').first()]) {
      const href = await link.getAttribute('href')
      await link.click(click)
      // a load by the shell would have added "index.html"
      await expect(page).toHaveURL(`${client.origin}/${href}`)
      // Back to the start, where both links are there for the next kind of click.
      await page.goBack()
    }
  }
  const outside = page.getByRole('link', { name: 'Marlitovex推特' })
  const address = await outside.getAttribute('href')
  for (const click of clicks) await outside.click(click)
  // Three clicks, three addresses: none is lost, and none is opened twice.
  await expect.poll(openedAddresses).toEqual([address, address, address])
  expect(windows).toHaveLength(0)

  // as "open in a new window" of the browser's own menu does
  const devtools = await page.context().newCDPSession(page)
  // This window is made by the browser itself, so no handler of a click in the page can prevent
  // it.
  await devtools.send('Target.createTarget', { url: `${client.origin}/#/exchange/`, newWindow: true })
  // The first window takes over the address of the new one, and the new one then closes.
  await expect(page).toHaveURL(`${client.origin}/index.html/#/exchange/`)
  await expect.poll(() => page.context().pages().length).toBe(1)
})

test('a file that is dropped on the window opens nothing', async ({ client }) => {
  const page = await client.page()
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Target.setDiscoverTargets', { discover: true })
  // Turning discovery on also reports the targets that exist already. The listener is added after
  // that, so the first one it hears of comes from the drop.
  const opened = new Promise<string>(resolve => devtools.once('Target.targetCreated', ({ targetInfo }) => resolve(targetInfo.targetId)))
  const data = { items: [], files: [join(client.folder, 'opened')], dragOperationsMask: 1 }
  // A drop counts only after the drag has entered the window and moved over it.
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) await devtools.send('Input.dispatchDragEvent', { type, x: 600, y: 400, data })
  // the browser begins a window for it, which never shows
  const id = await opened
  // It is watched by its id, as the list also holds the page of the client itself.
  await expect.poll(async () => (await devtools.send('Target.getTargets')).targetInfos.some(({ targetId }) => targetId === id)).toBe(false)
})

test('an update, from the button to the restart; a damaged one is refused', async ({ client, request }) => {
  const page = await client.page()
  const packages = 'static/zvk-pc-app/prod/Marlitovex'
  // Only the first download is damaged, so the next attempt gets the real package.
  await request.post(`${client.service}/stand-in/control`, { data: { match: packages, mode: 'body', value: 'damaged', times: 1 } })
  const check = page.getByRole('button', { name: '检查更新' })
  await check.click()
  // the whole package comes first, and a busy machine takes its time over it
  await expect(page.getByText('更新时遇到问题')).toBeVisible({ timeout: 40_000 })
  await page.getByRole('button', { name: '确认' }).click()
  // what was found can be asked for once more
  await page.evaluate(() => new Promise((resolve) => {
    // The listener has to be there before the download starts, or a quick end would go unheard and
    // the promise would stay open.
    window.shell?.on('downloaded', resolve)
    window.shell?.download()
  }))

  // the feed is asked each time, whatever the browser keeps of it
  const latest = { match: 'static/zvk-pc-app/prod/latest', mode: 'body', value: 'version: 1.0.1', times: 1 }
  // Again for one answer only: the check after this one sees the newer version of the feed.
  await request.post(`${client.service}/stand-in/control`, { data: latest })
  await check.click()
  await expect(page.getByText('当前已是最新版本 V1.0.1')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()

  // Moves to another route first, so that the start page seen afterwards proves a real restart.
  await page.evaluate(() => { location.hash = '/hot/rise.html' })
  await check.click()
  await expect(page.getByText('V1.0.2版本更新内容')).toBeVisible()
  const restarted = await client.pageAfter(page, () => page.getByRole('button', { name: '立即更新' }).click())
  await expect(restarted).toHaveURL(`${client.origin}/#/`)
})

test('a proxy that can’t be kept is used all the same, and the dialog tells what is in use', async ({ client }) => {
  const file = join(client.folder, 'profile/settings.json')
  await rm(file, { force: true })
  // A folder in the place of the file makes writing fail, whatever rights the user of the machine
  // has.
  await mkdir(file)
  const page = await client.page()
  await page.getByRole('button', { name: '设置代理' }).click()
  const inUse = (page: Page) => page.getByRole('dialog').locator('.el-select__selection')
  await expect(inUse(page)).toHaveText('禁用')
  await chooseProxyType(page, 'HTTP')
  // Two quick clicks must give a single message: with two of them the next line would find more
  // than one element and fail.
  await page.getByRole('button', { name: '保存设置' }).dblclick()
  await expect(page.getByText('设置文件无法写入')).toBeVisible()
  // The setting reaches the restarted client although the file could not take it.
  const proxied = await client.pageAfter(page, () => page.getByRole('button', { name: '确认' }).click())
  await proxied.getByRole('button', { name: '设置代理' }).click()
  await expect(inUse(proxied)).toHaveText('HTTP')
})

/** A proxy that wants a login, answers every request itself, and keeps what it was asked. */
async function startProxy() {
  const requests: string[] = []
  const server = createServer(({ url, headers }, response) => {
    const login = headers['proxy-authorization']?.replace('Basic ', '')
    // Without a login the request is turned away with a challenge, and the browser repeats it with
    // one. Only the repeated request is recorded.
    if (!login) return void response.writeHead(407, { 'Proxy-Authenticate': 'Basic realm="proxy"' }).end()
    // A proxied http request carries its full address as url, so an entry reads as address, origin
    // and decoded login, parted by spaces.
    requests.push(`${url} ${headers.origin} ${Buffer.from(login, 'base64')}`)
    response.end('by proxy')
  })
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await once(server.listen(0), 'listening')
  const address = server.address()
  return { server, requests, port: String(typeof address === 'object' && address?.port) }
}

async function chooseProxyType(page: Page, name: string) {
  await page.getByRole('dialog').locator('.el-select').click()
  await page.getByRole('option', { name }).click()
}

const saveProxy = (page: Page) => page.getByRole('button', { name: '保存设置' }).click()

test('a proxy with a login carries updates and requests, which name the service’s web site as their origin, until it is removed', async ({ client, request }) => {
  const { server, requests, port } = await startProxy()
  // The second handler turns a failed request into a word, so that the test can compare both
  // outcomes as text.
  const ask = (page: Page) => page.evaluate(() => fetch('http://far.example/').then(response => response.text(), () => 'unreachable'))
  const direct = await client.page()
  expect(await ask(direct)).toBe('unreachable')

  await direct.getByRole('button', { name: '设置代理' }).click()
  // This type can't carry a login, so saving is refused. The dialog stays open with what was
  // typed, and only the type has to change below.
  await chooseProxyType(direct, 'SOCKS5')
  await direct.getByLabel('端口').fill(port)
  await direct.getByLabel('用户名').fill('trader')
  await direct.getByLabel('密码').fill('pass word')
  await saveProxy(direct)
  await expect(direct.getByText('SOCKS5 代理不支持用户名和密码')).toBeVisible()

  await chooseProxyType(direct, 'HTTP')
  // Saving a new proxy restarts the client, so the test goes on with the page that comes after it.
  const proxied = await client.pageAfter(direct, () => saveProxy(direct))
  expect(await ask(proxied)).toBe('by proxy')
  expect(requests).toContain(`http://far.example/ ${client.service} trader:pass word`)
  // The password must not end up in storage that scripts of the page can read.
  expect(await proxied.evaluate(() => JSON.stringify(localStorage))).not.toContain('pass word')

  // the stand-in is on this machine, which no proxy serves: its feed names a package far away
  const sha512 = createHash('sha512').update('by proxy').digest('base64')
  // The proxy answers any address with the same 8 bytes, so the feed gives their length and hash,
  // and the package passes the check of the updater.
  const feed = `version: 1.0.2\nfiles: [{ url: 'http://far.example/update.zip', sha512: '${sha512}', size: 8 }]`
  await request.post(`${client.service}/stand-in/control`, { data: { match: 'static/zvk-pc-app/prod/latest', mode: 'body', value: feed } })
  await proxied.evaluate(() => new Promise((resolve, reject) => {
    window.shell?.on('downloaded', resolve)
    // A failed update ends the wait at once with its error, where otherwise it would last until
    // the timeout.
    window.shell?.on('updateError', reject)
    window.shell?.checkForUpdate()
  }))
  expect(requests).toContain(`http://far.example/update.zip ${client.service} trader:pass word`)
  await proxied.reload()

  await proxied.getByRole('button', { name: '设置代理' }).click()
  // The client has kept the password through the restart and fills it in again.
  await expect(proxied.getByLabel('密码')).toHaveValue('pass word')
  await chooseProxyType(proxied, '禁用')
  const again = await client.pageAfter(proxied, () => saveProxy(proxied))
  // With the proxy gone the far address can't be reached, as at the beginning. The server still
  // runs at this point, so the failure is not due to its end.
  expect(await ask(again)).toBe('unreachable')
  server.close()
})
