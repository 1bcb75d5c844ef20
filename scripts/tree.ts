// A work tree of one's own beside this one, on a branch of its name: what is half written there breaks nobody's build, pictures or tests.
import { spawnSync } from 'node:child_process'
import { linkSync, mkdirSync, readdirSync, readlinkSync, symlinkSync } from 'node:fs'
import { basename, join, resolve } from 'node:path'
import { runProgram, UserError } from '../shell/user-error'

/** The same files under a second name: it takes a second, and no room. Caches stay behind, since they are written to. */
function linkPackages(from: string, to: string) {
  mkdirSync(to)
  for (const entry of readdirSync(from, { withFileTypes: true })) {
    const [source, target] = [join(from, entry.name), join(to, entry.name)]
    if (entry.isSymbolicLink()) symlinkSync(readlinkSync(source), target)
    else if (entry.isFile()) linkSync(source, target)
    else if (!/^\.(vite|cache)/.test(entry.name)) linkPackages(source, target)
  }
}

await runProgram(async () => {
  const [name = ''] = process.argv.slice(2)
  if (!/^\w[\w-]*$/.test(name)) throw new UserError('npm run tree -- NAME')
  const folder = resolve('..', `${basename(process.cwd())}-${name}`)
  const { status } = spawnSync('git', ['worktree', 'add', '--quiet', '-b', name, folder], { stdio: 'inherit' })
  if (status !== 0) throw new UserError(`There is no new work tree at ${folder}`)
  linkPackages('node_modules', join(folder, 'node_modules'))
  console.log(folder)
  process.exit()
})
