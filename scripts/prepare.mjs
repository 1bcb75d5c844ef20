// Installs packages and builds, but only what is missing or stale. Looking costs a few milliseconds.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, statSync, unlinkSync, writeFileSync } from 'node:fs'

/** @typedef {'programs' | 'page'} Build */

/** Returns once the packages are those of the lock file, or the build is made from the files as they are. */
export function prepare(/** @type {'packages' | Build} */ what) {
  const isReady = what === 'packages' ? packagesFit : () => isFresh(what)
  if (isReady()) return
  alone(() => {
    if (isReady()) return
    if (what === 'packages') run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])
    else run(process.execPath, ['scripts/build.mjs', what])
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

function run(/** @type {string} */ program, /** @type {string[]} */ args) {
  const line = [program, ...args].join(' ')
  // on Windows, npm is a script for the shell, which takes a whole line
  const isScript = program === 'npm' && process.platform === 'win32'
  // stdout belongs to the command that comes after
  const { status } = spawnSync(isScript ? line : program, isScript ? [] : args, { stdio: ['ignore', 2, 2], shell: isScript })
  if (status === 0) return
  console.error(`This step failed: ${line}`)
  process.exit(1)
}

/** Several commands may start at once: one of them works, the others wait for it. */
function alone(/** @type {() => void} */ work) {
  const lock = 'dist/lock'
  const release = () => remove(lock)
  mkdirSync('dist', { recursive: true })
  while (!take(lock)) Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 100)
  process.once('exit', release)
  work()
  process.off('exit', release)
  release()
}

function take(/** @type {string} */ lock) {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' })
    return true
  } catch {
    const holder = Number(readText(lock))
    if (holder && !isAlive(holder)) remove(lock)
    return false
  }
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
  } catch {
    return false
  }
}
