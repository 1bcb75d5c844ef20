/*
 * Runs commands of scripts/run.mjs under the same Node as the tests, with variables laid over the
 * inherited environment. A caller either starts a lasting program and later stops it, or runs one
 * to its end.
 */
import { spawn, type ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'

type Variables = Record<string, string | number>

/** Starts a command of package.json. */
function run(command: string, variables: Variables) {
  return spawn(process.execPath, ['scripts/run.mjs', command], {
    cwd: join(import.meta.dirname, '..'),
    env: { ...process.env, ...Object.fromEntries(Object.entries(variables).map(([name, value]) => [name, String(value)])) },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
}

/** Starts a command that goes on, and resolves once it says that it is ready. */
export async function start(command: string, variables: Variables) {
  const program = run(command, variables)
  // An exit before the first output, even with code 0, must fail the start: it would otherwise
  // wait for data that can't come.
  const ended = once(program, 'exit').then(async () => { throw new Error(`${command} ended: ${await text(program.stderr)}`) })
  await Promise.race([once(program.stdout, 'data'), ended])
  ended.catch(() => {})
  return program
}

/** Runs a command to its end. */
export async function runToEnd(command: string, variables: Variables) {
  const program = run(command, variables)
  // Both pipes are drained during the wait, as a full one would block the program.
  const [[code], output, errors] = await Promise.all([once(program, 'exit'), text(program.stdout), text(program.stderr)])
  return { code, output, errors }
}

export async function stop(program: ChildProcess) {
  // The exit event of an ended program has passed, and waiting for it would hang.
  if (program.exitCode !== null || program.signalCode) return
  program.kill()
  await once(program, 'exit')
}
