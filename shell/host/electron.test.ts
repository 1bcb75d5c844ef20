// An installed client, with stand-ins for Electron and its updater: their programs can't run in a test.
import { EventEmitter } from 'node:events'
import { beforeEach, expect, test, vi } from 'vitest'
import { ElectronHost } from './electron'
import { FeedUpdater } from './feed-updater'
import { fitted } from './fit'

/**
 * Hoisted, because the mock of `electron` is built while `./electron` is being imported, before
 * the other constants here have values. It is a factory so that the default session and the
 * updater's session each record their own `setProxy` calls.
 */
const fakeSession = vi.hoisted(() => () => ({ setProxy: vi.fn(), clearAuthCache() {}, closeAllConnections() {} }))
/** Who is asked for a permission; Electron by itself grants every one. */
const permissions = vi.hoisted((): {
  request(contents: null, permission: string, answer: (isGranted: boolean) => void): void
  check(contents: null, permission: string): boolean
} => ({ request: (...[, , answer]) => answer(true), check: () => true }))
/**
 * Needs no hoisting: `createUpdater` imports `electron-updater` only when it is called.
 * `autoInstallOnAppQuit` starts as true, so that a test can see it switched off.
 */
const autoUpdater = Object.assign(new EventEmitter(), { autoInstallOnAppQuit: true, netSession: fakeSession(), setFeedURL() {}, quitAndInstall: vi.fn() })

vi.mock('electron-updater', () => ({ default: { autoUpdater } }))
vi.mock('electron', () => ({
  app: { isPackaged: true, getVersion: () => '1.0.1', getPath: () => '', setAsDefaultProtocolClient() {}, on() {}, async whenReady() {} },
  protocol: { registerSchemesAsPrivileged() {}, handle() {} },
  session: {
    defaultSession: {
      ...fakeSession(),
      // Keeps the handler that the host registers in place of the one that grants everything, so a
      // test can call it directly.
      setPermissionRequestHandler(handler: typeof permissions.request) { permissions.request = handler },
      setPermissionCheckHandler(handler: typeof permissions.check) { permissions.check = handler },
    },
  },
}))

vi.mock('./electron-window', () => ({ ElectronWindow: class {} }))

const address = 'https://static.example.com/feed'
const listener = { failed() {}, found() {}, foundNone() {}, progressed() {}, downloaded() {} }

// The emitter is shared by the tests, and `createUpdater` adds listeners to it each time. A
// `login` listener left from an earlier host would answer too, and spoil the list of calls.
beforeEach(() => void autoUpdater.removeAllListeners())

test('the stand-in’s update never reaches the updater that installs', async () => {
  const host = new ElectronHost()
  expect(await host.createUpdater({ address, isStandIn: true }, listener)).toBeInstanceOf(FeedUpdater)
  const updater = await host.createUpdater({ address, isStandIn: false }, listener)
  expect(autoUpdater.autoInstallOnAppQuit).toBe(false)
  updater.quitAndInstall()
  expect(autoUpdater.quitAndInstall).toHaveBeenCalledOnce()
  // for the program that it starts
  expect(process.env.TAKES_OVER_FROM).toBe(String(process.pid))
})

test('the updater follows the proxy, and gives its login to the proxy alone, once for each check', async () => {
  const host = new ElectronHost()
  await host.setProxy({ protocol: 'http', host: 'proxy.example', port: '8080', username: 'trader', password: 'secret' })
  await host.createUpdater({ address, isStandIn: false }, listener)
  const answer = vi.fn()
  // Traced: the server that is no proxy gets an empty answer, the proxy gets the login, and its
  // second request gets an empty one. `checking-for-update` then resets this, so the login is
  // given once more.
  for (const isProxy of [false, true, true]) autoUpdater.emit('login', { isProxy }, answer)
  autoUpdater.emit('checking-for-update')
  autoUpdater.emit('login', { isProxy: true }, answer)
  expect(answer.mock.calls).toEqual([[], ['trader', 'secret'], [], ['trader', 'secret']])

  await host.setProxy()
  // The first call comes from `createUpdater`, since the proxy was set before the updater's
  // session was known; the second comes from `setProxy()` without settings. The rule carries no
  // login, which goes through the event alone.
  expect(autoUpdater.netSession.setProxy.mock.calls).toEqual([[{ proxyRules: 'http://proxy.example:8080' }], [{ mode: 'direct' }]])
})

test('the page, and what it shows of others, may copy and fill the screen, and nothing else', async () => {
  await new ElectronHost().openWindow({ width: 1, height: 1, minWidth: 1, minHeight: 1, origin: '', redirect: () => undefined, onCall() {} })
  const answer = vi.fn()
  for (const permission of ['clipboard-sanitized-write', 'fullscreen', 'clipboard-read', 'media', 'notifications']) {
    permissions.request(null, permission, answer)
    answer(permissions.check(null, permission))
  }
  // Five permissions give two answers each, one from the request and one from the check: four
  // times true for the first two, then six times false.
  expect(answer.mock.calls.flat()).toEqual([true, true, true, true, false, false, false, false, false, false])
})

test.each([
  ['a large one', { width: 1920, height: 1040 }, { width: 1366, height: 780, minWidth: 1366, zoomFactor: 1 }],
  ['one at 150 %', { width: 1280, height: 680 }, { width: 1280, height: 680, minWidth: 1280, zoomFactor: 1280 / 1366 }],
])('the whole window fits on a screen: %s', (_, room, sizes) => {
  // At 150 % the room is 1280 wide, so width and least width shrink from 1366 to 1280 and the page
  // is zoomed to about 0.94. The least height of 600 fits both screens and stays.
  expect(fitted({ width: 1366, height: 780, minWidth: 1366, minHeight: 600 }, room)).toEqual({ ...sizes, minHeight: 600 })
})
