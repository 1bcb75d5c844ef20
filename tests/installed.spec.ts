// What users get: the files that an installer takes, without any packages beside them.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { cp, mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parse } from 'yaml'
import { findFreePorts } from '../shell/free-ports'
import { expect, test } from './fixtures'
import { stop } from './programs'

/** Copies what `electron-builder.yml` names. */
async function install(folder: string) {
  const { files }: { files: string[] } = parse(await readFile('electron-builder.yml', 'utf8'))
  for (const path of files.filter(pattern => !pattern.startsWith('!')).map(pattern => pattern.replace('/**', ''))) {
    await cp(path, join(folder, path), { recursive: true, filter: file => !file.endsWith('.map') })
  }
}

/** In place of Electron's own module, which comes with its program. */
async function standInForElectron(folder: string) {
  await mkdir(folder, { recursive: true })
  await cp('tests/installed/electron.js', join(folder, 'index.js'))
  await writeFile(join(folder, 'package.json'), '{ "type": "module", "exports": "./index.js" }')
}

test('the installed files start by themselves, and show the page', async ({ page }) => {
  // no packages lie above this folder
  const folder = await mkdtemp(join(tmpdir(), 'installed-'))
  const app = join(folder, 'app')
  await install(app)
  await standInForElectron(join(folder, 'node_modules/electron'))

  const ports = await findFreePorts()
  const { main }: { main: string } = JSON.parse(await readFile(join(app, 'package.json'), 'utf8'))
  const program = spawn(process.execPath, [join(app, main)], {
    cwd: folder,
    env: { ...process.env, PORT: String(ports.page), SERVICE_PORT: String(ports.service), USER_DATA: folder },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const ended = once(program, 'exit').then(([code]) => { throw new Error(`it ended with ${code}`) })
  await Promise.race([once(program.stdout, 'data'), ended])
  ended.catch(() => {})
  await page.goto(`http://localhost:${ports.page}`)
  await expect(page.locator('.data-table').first()).toContainText('BTC')
  await stop(program)
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
})
