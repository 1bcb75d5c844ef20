import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { createInterface } from 'node:readline'
import { setTimeout } from 'node:timers/promises'
import { READY, REFUSED, RUNS_ALREADY } from '../outcomes'

/** For the last lines of a program that has ended; its helpers may hold the pipe open for longer. */
const LAST_LINES = 500

/** Runs the client on Electron, to its end. Resolves with its exit code; with nothing when the program failed before it had a window. */
export async function runElectron(program: string): Promise<number | undefined> {
  // Electron doesn't start as root otherwise
  const flags = process.getuid?.() === 0 ? ['--no-sandbox'] : []
  const electron = spawn(program, [...flags, '.'], { stdio: ['inherit', 'pipe', 'inherit'] })
  const stop = () => electron.kill()
  process.once('SIGTERM', stop)

  let hasWindow = false
  const lines = createInterface(electron.stdout).on('line', (line) => {
    console.log(line)
    hasWindow ||= line.startsWith(READY) || line === RUNS_ALREADY
  })
  const allRead = once(lines, 'close')
  // a program that can't even be started gives an error in place of an exit
  const [code] = await once(electron, 'exit').catch(() => [])
  process.off('SIGTERM', stop)
  await Promise.race([allRead, setTimeout(LAST_LINES)])
  return hasWindow || code === REFUSED || electron.killed ? code ?? 1 : undefined
}
