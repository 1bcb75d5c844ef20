// Every command of package.json comes through here: what is missing is installed, what is stale is built,
// then the command runs in this process. Plain JavaScript, because it has to work in a fresh clone.
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { prepare } from './prepare.mjs'

/** What a command needs besides the packages and its own program. */
const needsPage = ['start', 'serve', 'shot', 'bench', 'build']

if (process.env.npm_lifecycle_event) endWithParent()

process.chdir(fileURLToPath(new URL('..', import.meta.url)))
refuseOldNode()
const [command = ''] = process.argv.splice(2, 1)
await prepare('packages')
await prepare('programs')
if (needsPage.includes(command)) await prepare('page')
await import(`../dist/shell/${command}.js`)

/** The packages would install for minutes, and only then miss something. */
function refuseOldNode() {
  const { engines } = JSON.parse(readFileSync('package.json', 'utf8'))
  /** @type {string[]} */
  const fitting = engines.node.match(/[\d.]+/g)
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
  const fits = fitting.some((version, place) => {
    const [wanted = 0, least = 0] = version.split('.').map(Number)
    return major === wanted ? minor >= least : major > wanted && place === fitting.length - 1
  })
  if (fits) return
  console.error(`The client needs Node ${fitting.join(', ')} or newer. This is ${process.versions.node}.`)
  process.exit(1)
}

/** npm runs commands through a shell that doesn't pass signals on: what ends npm would leave the command running. */
function endWithParent() {
  const parent = process.ppid
  setInterval(() => process.ppid === parent || process.kill(process.pid, 'SIGTERM'), 100).unref()
}
