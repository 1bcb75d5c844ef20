import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync } from 'node:fs'
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { expect, test, vi } from 'vitest'

/** Tells when it begins and ends, and leaves nothing: each command has to build anew. */
const build = `import { appendFileSync } from 'node:fs'
appendFileSync('log', 'begin ')
setTimeout(() => appendFileSync('log', 'end '), 300)`

test('one build runs at a time, also after its command was broken off, and no lock outlives its process', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'prepare-'))
  const log = join(folder, 'log')
  await Promise.all([mkdir(join(folder, 'dist')), mkdir(join(folder, 'scripts'))])
  await writeFile(join(folder, 'scripts/build.mjs'), build)
  // of a command that is gone, and whose number this process has by now
  await writeFile(join(folder, `dist/lock-${process.pid}-1`), '')

  const command = `import { prepare } from '${pathToFileURL('scripts/prepare.mjs')}'; await prepare('programs')`
  const start = () => spawn(process.execPath, ['--input-type=module', '--eval', command], { cwd: folder })
  const first = start()
  await vi.waitUntil(() => existsSync(log), 5000)
  first.kill('SIGKILL')
  await Promise.all([start(), start(), start()].map(program => once(program, 'exit')))
  // Windows ends a build with its command
  expect(await readFile(log, 'utf8')).toMatch(/^begin (end )?(begin end ){3}$/)
  await rm(folder, { recursive: true })
}, 20_000)
