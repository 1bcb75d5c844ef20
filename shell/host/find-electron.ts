import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs'

const folder = 'node_modules/electron'
const DAY = 86_400_000

/** Electron's program. Its package comes without it: it is fetched at the first start, and after a failure not again before the next day. */
export function findElectron(): string | undefined {
  return installedElectron() ?? (wasMissedToday() ? undefined : fetchElectron())
}

function installedElectron() {
  const pathFile = `${folder}/path.txt`
  const program = existsSync(pathFile) ? `${folder}/dist/${readFileSync(pathFile, 'utf8')}` : ''
  return existsSync(program) ? program : undefined
}

const missed = `${folder}/missed`

const wasMissedToday = () => existsSync(missed) && Date.now() - statSync(missed).mtimeMs < DAY

function fetchElectron() {
  console.error('Fetching Electron …')
  spawnSync(process.execPath, [`${folder}/install.js`], { stdio: 'ignore' })
  const program = installedElectron()
  if (!program) writeFileSync(missed, '')
  return program
}
