import { createCommands } from './commands'
import type { Host } from './host'
import { MainWindow } from './main-window'
import { applicationMenu } from './menu'
import { isWebAddress, localTarget } from './navigation'
import { READY, RUNS_ALREADY } from './outcomes'
import { startPageServer } from './page-server'
import { readPageSettings } from './page-settings'
import { isStandIn, readPorts, startStandIn } from './servers'
import { Updates } from './updates'

/** Presses of the developer shortcut that open or close the developer tools. */
const PRESSES = 5

/** Starts the client with its one window. */
export async function startShell(host: Host) {
  const ports = readPorts()
  const settings = readPageSettings(ports.service)
  const origin = `http://localhost:${ports.page}`
  const window: MainWindow = new MainWindow(host, {
    width: 1366,
    height: 780,
    minWidth: 1366,
    minHeight: 600,
    origin,
    onCall: (name, argument) => commands.get(name)?.(argument),
    redirect(address) {
      const target = localTarget(address, origin)
      if (!target && isWebAddress(address)) host.openAddress(address)
      return target
    },
  })
  const updates = new Updates(host, window, { address: `${settings.service.staticBaseUrl}zvk-pc-app/prod`, isStandIn })
  const commands = new Map(Object.entries(createCommands(host, window, updates)))

  // a second launch must end here, not over the port that the first one holds
  if (!await host.takeInstanceLock(() => window.currentWindow?.show())) {
    console.log(RUNS_ALREADY)
    return host.quit()
  }
  // before the window: it must never show what another program serves there
  await startPageServer(ports.page, settings, html => host.prepareDocument(html))
  await window.create()
  prepareHost(host, window, settings.service.website)
  await Promise.all([window.loadPage('/'), startStandIn(ports.service)])
  console.log(`${READY}${origin}/`)
}

function prepareHost(host: Host, window: MainWindow, website: string) {
  // with a listener for them, Electron shows no error box
  process.on('uncaughtException', (error) => {
    console.error(error)
    window.log(String(error))
  })
  host.setMenu(applicationMenu(host.name, () => host.quit()))
  if (website) host.setRequestOrigin(website)
  let presses = 0
  host.onDeveloperShortcut(() => {
    presses = (presses + 1) % PRESSES
    if (presses === 0) window.currentWindow?.toggleDeveloperTools()
  })
}
