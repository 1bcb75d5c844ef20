// Installs packages and builds, but only what is missing or stale. Looking costs a few milliseconds.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'

/** What each build is made from. */
const sources = {
  // the stand-in takes its paths, and a little more, from the page's code
  programs: ['shell', 'service', 'scripts', 'app/core', 'app/router/table.ts', 'app/pages/news/app/phone-screen.ts', 'settings.ts', 'package.json', 'package-lock.json'],
  page: ['app', 'settings.ts', 'vite.config.ts', 'scripts/contract-shapes.mjs', 'package-lock.json'],
}

/** @typedef {keyof typeof sources} Build */

/** Returns once the packages are those of the lock file, or the build is made from the files as they are. */
export function prepare(/** @type {'packages' | Build} */ what) {
  const isReady = what === 'packages' ? packagesFit : () => readText(stampOf(what)) === signature(what)
  if (isReady()) return
  alone(() => {
    if (isReady()) return
    if (what === 'packages') run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])
    else build(what)
  })
}

function build(/** @type {Build} */ what) {
  const before = signature(what)
  run(process.execPath, ['scripts/build.mjs', what])
  writeFileSync(stampOf(what), before)
}

const stampOf = (/** @type {Build} */ what) => `dist/${what}.stamp`

function readText(/** @type {string} */ file) {
  try {
    return readFileSync(file, 'utf8')
  } catch {
    return ''
  }
}

/** Changes whenever a source file appears, goes or is written. */
function signature(/** @type {Build} */ what) {
  const files = sources[what].flatMap(path => path.includes('.')
    ? path
    : readdirSync(path, { recursive: true, encoding: 'utf8' }).map(name => `${path}/${name}`))
  const hash = createHash('sha1')
  for (const file of files) {
    const { mtimeMs, size } = statSync(file)
    hash.update(`${file} ${mtimeMs} ${size}\n`)
  }
  return hash.digest('hex')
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
  // stdout belongs to the command that comes after
  const { status } = spawnSync(program, args, { stdio: ['ignore', 2, 2], shell: process.platform === 'win32' })
  if (status === 0) return
  console.error(`This step failed: ${program} ${args.join(' ')}`)
  process.exit(1)
}

/** Several commands may start at once: one of them works, the others wait for it. */
function alone(/** @type {() => void} */ work) {
  const lock = 'dist/lock'
  const release = () => rmSync(lock, { force: true })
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
    if (holder && !isAlive(holder)) rmSync(lock, { force: true })
    return false
  }
}

function isAlive(/** @type {number} */ pid) {
  try {
    return process.kill(pid, 0)
  } catch {
    return false
  }
}
