import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { join, resolve } from 'node:path'

const DAY = 86_400_000
/** A download may be as slow as it likes, but not stand still for longer. */
const PATIENCE = 20_000

/** Electron's program. Its package comes without it: it is fetched at the first start, and after a failure not again before the next day. */
export async function findElectron(folder = 'node_modules/electron', patience = PATIENCE): Promise<string | undefined> {
  const missed = join(folder, 'missed')
  const wasMissedToday = existsSync(missed) && Date.now() - statSync(missed).mtimeMs < DAY
  if (!installedElectron(folder) && !wasMissedToday) {
    await fetchElectron(folder, patience)
    if (!installedElectron(folder)) writeFileSync(missed, '')
  }
  return installedElectron(folder)
}

function installedElectron(folder: string) {
  const pathFile = join(folder, 'path.txt')
  const program = existsSync(pathFile) ? join(folder, 'dist', readFileSync(pathFile, 'utf8')) : ''
  return existsSync(program) ? program : undefined
}

async function fetchElectron(folder: string, patience: number) {
  console.error('Fetching Electron …')
  // with the download in it, the package's folder changes its size for as long as the installer gets on
  const scratch = resolve(folder, 'download')
  mkdirSync(scratch, { recursive: true })
  const env = { ...process.env, TMPDIR: scratch, TEMP: scratch }
  const installer = spawn(process.execPath, [join(folder, 'install.js')], { stdio: 'ignore', env })
  const stall = setTimeout(() => installer.kill(), patience)
  let size = sizeOf(folder)
  const watch = setInterval(() => {
    const before = size
    size = sizeOf(folder)
    if (size !== before) stall.refresh()
  }, patience / 10)
  const quit = () => {
    installer.kill()
    process.exit(1)
  }
  process.once('SIGTERM', quit)
  await once(installer, 'exit')
  process.off('SIGTERM', quit)
  clearTimeout(stall)
  clearInterval(watch)
  await rm(scratch, { recursive: true, force: true, maxRetries: 5 })
}

function sizeOf(folder: string) {
  try {
    return readdirSync(folder, { recursive: true, encoding: 'utf8' }).reduce((sum, name) => sum + statSync(join(folder, name)).size, 0)
  } catch {
    // a file was moved meanwhile: like no other size, for the installer is at work
    return NaN
  }
}
