// Opens the client's window: on Electron, or on an installed Chromium where Electron can't be had.
import { spawn } from 'node:child_process'
import { ChromiumHost, isHeadless } from '../shell/host/chromium'
import { startShell } from '../shell/shell'
import { runProgram } from '../shell/user-error'
import { findElectron } from '../shell/host/find-electron'

function startElectron(program: string) {
  // Electron doesn't start as root otherwise
  const flags = process.getuid?.() === 0 ? ['--no-sandbox'] : []
  const electron = spawn(program, [...flags, '.'], { stdio: 'inherit' })
  process.once('SIGTERM', () => electron.kill())
  electron.once('exit', code => process.exit(code ?? 1))
}

await runProgram(async () => {
  const electron = isHeadless ? undefined : findElectron()
  if (electron) return startElectron(electron)
  const host = new ChromiumHost()
  // a browser that is closed in order keeps what the page has stored
  process.once('SIGTERM', () => host.quit())
  await startShell(host)
  if (isHeadless) console.log('There is no display here. Open that address in a browser.')
})
