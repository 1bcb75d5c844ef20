// What users get: the files that an installer takes, without any packages beside them.
import { execFile, spawn } from 'node:child_process'
import { once } from 'node:events'
import { cp, mkdir, mkdtemp, readdir, readFile, rm, symlink, writeFile } from 'node:fs/promises'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { dirname, join, resolve } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { promisify } from 'node:util'
import { parse } from 'yaml'
import { findFreePorts } from '../shell/free-ports'
import { expect, test } from './fixtures'
import { stop } from './programs'

/** Copies what `electron-builder.yml` names. */
async function install(folder: string, project = '.') {
  // Either key may be missing from the file, hence the empty lists below.
  const { files, extraResources }: Record<string, (string | { from: string, to: string })[]> = parse(await readFile('electron-builder.yml', 'utf8'))
  for (const entry of [...files ?? [], ...extraResources ?? []]) {
    // A plain string is copied to the same relative path, while a pair can put its files
    // elsewhere.
    const { from, to } = typeof entry === 'string' ? { from: entry, to: entry } : entry
    // Entries with "!" name what to leave out, so there is nothing to copy for them. Source maps
    // are dropped from the folders that are copied.
    if (!from.startsWith('!')) await cp(join(project, from), join(folder, to), { recursive: true, filter: file => !file.endsWith('.map') })
  }
}

/** In place of Electron's own module, which comes with its program. */
async function standInForElectron(folder: string) {
  await mkdir(folder, { recursive: true })
  await cp('tests/installed/electron.js', join(folder, 'index.js'))
  // Makes `import 'electron'` resolve to the copied file, as a module.
  await writeFile(join(folder, 'package.json'), '{ "type": "module", "exports": "./index.js" }')
}

/** Starts the installed client, and resolves once its window shows. */
async function startInstalled(app: string, variables: Record<string, string>) {
  // The entry is read from the installed package file, so a wrong `main` there makes the start
  // fail.
  const { main }: { main: string } = JSON.parse(await readFile(join(app, 'package.json'), 'utf8'))
  const program = spawn(process.execPath, [join(app, main)], {
    cwd: dirname(app),
    env: { ...process.env, ...variables },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  // Turns an early exit into an error with its code. Without it, a program that ends before it
  // prints anything would leave the test waiting for output until its time is up.
  const ended = once(program, 'exit').then(([code]) => { throw new Error(`it ended with ${code}`) })
  // The first output is taken as the sign that the window shows.
  await Promise.race([once(program.stdout, 'data'), ended])
  ended.catch(() => {})
  return program
}

test('the installed files start by themselves, show the page, and make room for the next version', async ({ page }) => {
  // no packages lie above this folder
  const folder = await mkdtemp(join(tmpdir(), 'installed-'))
  const app = join(folder, 'app')
  await install(app)
  await standInForElectron(join(folder, 'node_modules/electron'))

  const licences = await readFile(join(app, 'LICENSES.txt'), 'utf8')
  // of the shell, the page, its font, its icons
  for (const name of ['electron-updater', 'element-plus', '@fontsource/roboto', 'lucide-static']) {
    expect(licences).toMatch(new RegExp(`^${name} [\\d.]+: .+\\n\\n.*(licen[cs]e|copyright)`, 'im'))
  }

  const ports = await findFreePorts()
  const variables = { PORT: String(ports.page), SERVICE_PORT: String(ports.service), USER_DATA: folder }
  const program = await startInstalled(app, variables)
  await page.goto(`http://localhost:${ports.page}`)
  await expect(page.locator('.data-table').first()).toContainText('BTC')

  // the updater for Linux starts it while this one still holds the port
  const next = startInstalled(app, { ...variables, TAKES_OVER_FROM: String(program.pid) })
  // Gives the second program time to meet the port while it is taken. If it ended because of that,
  // awaiting it below would throw.
  await setTimeout(1000)
  await stop(program)
  await stop(await next)
  // Files that were just in use can't be removed at once on some systems, so removal is tried
  // again.
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
})

test('a file of the page that can’t be opened is answered with an error', async ({ servers, request }) => {
  test.skip(process.platform === 'win32', 'a socket takes the place of the file')
  // Listening on a path creates a socket there, which has a name in the folder but can't be opened
  // like a file.
  const socket = createServer().listen('dist/renderer/assets/unreadable.js')
  await once(socket, 'listening')
  // The server has to drop the connection. If it left the request open, the timeout would end it
  // with another message.
  await expect(request.get(`${servers.origin}/assets/unreadable.js`, { timeout: 5000 })).rejects.toThrow('socket hang up')
  // The failure must concern that one request; the server goes on answering.
  expect((await request.get(`${servers.origin}/favicon.svg`)).ok()).toBe(true)
  socket.close()
})

test('an installer takes the last build alone, without the commands, and beside a real service without the stand-in', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'packed-'))
  const project = join(folder, 'project')
  // The pattern is anchored at both ends, so it leaves out these folders, and names with a leading
  // dot, at the top of the project alone. "." itself doesn't match, or nothing would be copied.
  await cp('.', project, { recursive: true, filter: file => !/^(node_modules|dist|test-results|\.\w+)$/.test(file) })
  // The build needs the packages, and a link spares copying them. A junction is the kind of link
  // to a folder that Windows allows without special rights.
  await symlink(resolve('node_modules'), join(project, 'node_modules'), 'junction')
  const settings = await readFile('settings.ts', 'utf8')
  for (const [key, service] of [['suffix-of-yesterday', `'stand-in'`], ['suffix-of-today', `standInAddresses(1)`]]) {
    // Starts from the original text in both rounds, so the second build doesn't depend on what the
    // first has replaced.
    const changed = settings.replace(/signingSuffix: '.*'/, `signingSuffix: '${key}'`).replace(/service: 'stand-in',/, `service: ${service},`)
    await writeFile(join(project, 'settings.ts'), changed)
    // Both builds run in the same project, the second on top of the first. Leftovers of the first
    // would therefore be there for the installer to take.
    await promisify(execFile)(process.execPath, ['scripts/build.mjs', 'programs'], { cwd: project })
  }

  await install(join(folder, 'app'), project)
  const programs = join(folder, 'app/dist/shell')
  const files = await readdir(programs)
  // Shared parts carry a hash of eight characters in their names and are set aside. What remains
  // must be the two entries, so a command that was built along with them would show up here.
  expect(files.filter(file => !/-[0-9A-Z]{8}\.js$/.test(file)).sort()).toEqual(['electron.js', 'preload.cjs'])
  const contents = await Promise.all(files.map(file => readFile(join(programs, file), 'utf8')))
  // Comparing all matches at once proves two things: the suffix of the first build is gone, and
  // that of the second occurs a single time.
  expect(contents.join().match(/suffix-of-\w+/g)).toEqual(['suffix-of-today'])
  expect(contents.join()).not.toContain('Demo-1234')
  await rm(folder, { recursive: true, force: true, maxRetries: 5 })
})
