// Types, lint, unit tests, then journeys through the running client. Prints what failed, and only that in full.
import { spawn } from 'node:child_process'
import { once } from 'node:events'

/** Runs a program of an installed package, and tells whether it was content. */
async function step(name: string, program: string, ...args: string[]) {
  const started = performance.now()
  const child = spawn(program, args, { stdio: ['ignore', 'pipe', 'pipe'], shell: process.platform === 'win32' })
  const output: Buffer[] = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part: Buffer) => output.push(part))
  const [code] = await once(child, 'close')
  const seconds = ((performance.now() - started) / 1000).toFixed(1)
  if (code !== 0) console.log(`\n${Buffer.concat(output)}`)
  console.log(`${code === 0 ? 'passed' : 'FAILED'}  ${name} (${seconds} s)`)
  return code === 0
}

const tool = (name: string) => `node_modules/.bin/${name}`

const types = step('types', tool('vue-tsc'), '--noEmit', '--incremental', '--tsBuildInfoFile', 'dist/types.json')
const lint = step('lint', tool('eslint'), '.', '--cache', '--cache-location', 'dist/lint.json')
const unitTests = step('unit tests', tool('vitest'), 'run')
const build = step('build', process.execPath, 'scripts/run.mjs', 'build')
// they watch the clock, so they get most of the machine
const journeys = Promise.all([unitTests, build]).then(([, isBuilt]) => isBuilt && step('journeys', tool('playwright'), 'test'))

const results = await Promise.all([types, lint, unitTests, build, journeys])
process.exit(results.every(Boolean) ? 0 : 1)
