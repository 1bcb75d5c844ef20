// On Linux the updater starts the new program before the old one has gone, which still holds the instance lock and the port.
import { setTimeout } from 'node:timers/promises'

/** Carries the old program's id to the new one. */
const VARIABLE = 'TAKES_OVER_FROM'
const PATIENCE = 30_000

function isRunning(program: number) {
  try {
    return process.kill(program, 0)
  } catch {
    return false
  }
}

/** What is started from now on waits for the end of this program. */
export function handOver() {
  process.env[VARIABLE] = String(process.pid)
}

export async function takeOver() {
  const former = Number(process.env[VARIABLE])
  delete process.env[VARIABLE]
  for (const end = Date.now() + PATIENCE; former && isRunning(former) && Date.now() < end;) await setTimeout(100)
}
