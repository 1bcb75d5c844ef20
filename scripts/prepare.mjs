// Installs packages and builds, but only what is missing or stale. Looking costs a few milliseconds.
import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, unlinkSync, writeFileSync } from 'node:fs'
import { setTimeout } from 'node:timers/promises'

/** @typedef {'programs' | 'page'} Build */

/** Resolves once the packages are those of the lock file, or the build is made from the files as they are. */
export async function prepare(/** @type {'packages' | Build} */ what) {
  const isReady = what === 'packages' ? packagesFit : () => isFresh(what)
  if (isReady()) return
  await alone(async () => {
    if (isReady()) return
    if (what === 'packages') await run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])
    else await run(process.execPath, ['scripts/build.mjs', what])
  })
}

/** A build writes down what it was made from: files, and folders whose every file it takes. */
export const stampOf = (/** @type {Build} */ what) => `dist/${what}.json`

/** Without these a build is none, whatever its stamp says. */
const entries = { programs: 'dist/shell/serve.js', page: 'dist/renderer/index.html' }

function isFresh(/** @type {Build} */ what) {
  try {
    const { sources, signature } = JSON.parse(readText(stampOf(what)))
    return existsSync(entries[what]) && signature === signatureOf(sources)
  } catch {
    return false
  }
}

/** Changes whenever a source is written or goes, and with a folder's list of files. */
export function signatureOf(/** @type {string[]} */ sources) {
  const hash = createHash('sha1')
  for (const source of sources) {
    const { mtimeMs, size } = statSync(source)
    hash.update(`${source} ${mtimeMs} ${size}\n`)
  }
  return hash.digest('hex')
}

function readText(/** @type {string} */ file) {
  try {
    return readFileSync(file, 'utf8')
  } catch {
    return ''
  }
}

function packagesFit() {
  try {
    if (statSync('node_modules/.package-lock.json').mtimeMs > statSync('package-lock.json').mtimeMs) return true
    const { packages: wanted } = JSON.parse(readText('package-lock.json'))
    const { packages: found } = JSON.parse(readText('node_modules/.package-lock.json'))
    return Object.keys(wanted).every(path =>
      path === '' || (found[path] ? found[path].version === wanted[path].version : wanted[path].optional))
  } catch {
    return false
  }
}

async function run(/** @type {string} */ program, /** @type {string[]} */ args) {
  const line = [program, ...args].join(' ')
  // on Windows, npm is a script for the shell, which takes a whole line
  const isScript = program === 'npm' && process.platform === 'win32'
  // stdout belongs to the command that comes after
  const step = spawn(isScript ? line : program, isScript ? [] : args, { stdio: ['ignore', 2, 2], shell: isScript })
  // npm tidies up for some time after the command that called it has been broken off
  const lock = step.pid && hold(step.pid)
  const [code] = await once(step, 'exit').catch(() => [])
  if (lock) remove(lock)
  if (code === 0) return
  console.error(`This step failed: ${line}`)
  process.exit(1)
}

/**
 * Several commands may start at once: one of them works, the others wait for it.
 * Each process that works has a lock of its own name, so that anybody can remove what a dead one has left.
 */
async function alone(/** @type {() => Promise<void>} */ work) {
  mkdirSync('dist', { recursive: true })
  let own = hold(process.pid)
  for (let looks = 1, holder = holderBut(own); holder; looks++, holder = holderBut(own)) {
    // two that begin together see each other: both step back, each for another while
    remove(own)
    // after some three seconds, and every half a minute
    if (looks % 200 === 20) console.error(`Waiting for process ${holder}, which installs or builds in this folder. If it hangs, end it.`)
    await setTimeout(100 + 100 * Math.random())
    own = hold(process.pid)
  }
  await work()
  remove(own)
}

function hold(/** @type {number} */ pid) {
  const lock = `dist/lock-${pid}-${startOf(pid)}`
  writeFileSync(lock, '')
  return lock
}

/** The number of a living process that has another lock than one's own. */
function holderBut(/** @type {string} */ own) {
  for (const name of readdirSync('dist')) {
    const [, pid, start] = /^lock-(\d+)-(\w*)$/.exec(name) ?? []
    if (!pid || own.endsWith(name)) continue
    if (isAlive(Number(pid)) && startOf(Number(pid)) === start) return pid
    remove(`dist/${name}`)
  }
  return undefined
}

/** When a process started, in whatever way the system tells it: after its end its number may be another's. Nothing for one that has ended. */
function startOf(/** @type {number} */ pid) {
  if (process.platform === 'linux') {
    const [state, ...figures] = readText(`/proc/${pid}/stat`).split(') ').at(-1)?.split(' ') ?? []
    return state === 'Z' ? '' : figures[18] ?? ''
  }
  const [program, args] = process.platform === 'win32'
    ? ['powershell', ['-NoProfile', '-Command', `(Get-CimInstance Win32_Process -Filter ProcessId=${pid}).CreationDate.Ticks`]]
    : ['ps', ['-o', 'lstart=', '-p', String(pid)]]
  const { stdout } = spawnSync(program, args, { encoding: 'utf8', env: { ...process.env, LC_ALL: 'C', TZ: 'UTC' } })
  return stdout?.replace(/\W/g, '') ?? ''
}

/** Another command may have been quicker. */
function remove(/** @type {string} */ lock) {
  try {
    unlinkSync(lock)
  } catch (error) {
    if (!(error instanceof Error && 'code' in error && error.code === 'ENOENT')) throw error
  }
}

function isAlive(/** @type {number} */ pid) {
  try {
    return process.kill(pid, 0)
  } catch (error) {
    // another user's
    return error instanceof Error && 'code' in error && error.code === 'EPERM'
  }
}
