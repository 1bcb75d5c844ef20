// Types, lint, unit tests, then journeys through the running client. Prints what failed, and only that in full.
// `npm test -- coin` runs only the tests and journeys whose path holds that name, and the tour of the family of that name.
// It leaves most of the machine to others.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { join } from 'node:path'
import { escapeRegExp } from 'es-toolkit'

const names = process.argv.slice(2)
const isPartial = names.length > 0

/** Runs a script, and tells whether it was content. */
async function step(name: string, script: string, ...args: string[]) {
  const started = performance.now()
  const child = spawn(process.execPath, [script, ...args], { stdio: ['ignore', 'pipe', 'pipe'] })
  const parts: Buffer[] = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part: Buffer) => parts.push(part))
  const [code] = await once(child, 'close')
  const output = Buffer.concat(parts).toString()
  const seconds = ((performance.now() - started) / 1000).toFixed(1)
  const count = Number([...output.matchAll(/(\d+) passed/g)].at(-1)?.[1] ?? 0)
  if (code !== 0 || /\d+ flaky/.test(output)) console.log(`\n${output}`)
  console.log(`${code === 0 ? 'passed' : 'FAILED'}  ${name} (${count ? `${count} in ` : ''}${seconds} s)`)
  return { isContent: code === 0, count }
}

/** The script of an installed tool: what lies in `.bin` is for shells, and not the same on every system. */
function tool(name: string, packageName = name) {
  const folder = `node_modules/${packageName}`
  const { bin }: { bin: Record<string, string> } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'))
  return join(folder, bin[name] ?? '')
}

const types = () => step('types', tool('vue-tsc'), '--noEmit', '--incremental', '--tsBuildInfoFile', 'dist/types.json')
const lint = () => step('lint', tool('eslint'), '.', '--cache', '--cache-location', 'dist/lint.json')
const unitTests = () => step('unit tests', tool('vitest'), 'run', ...isPartial ? ['--maxWorkers=1', '--passWithNoTests', ...names] : [])

/** A journey's full title begins with its path below `tests/`; in the tour it ends with the family as a tag. */
const titlesOf = (name: string) => `^\\s*\\S*${escapeRegExp(name)}|@${escapeRegExp(name)}$`

async function journeys() {
  const build = await step('build', 'scripts/run.mjs', 'build')
  if (!build.isContent) return build
  // a run empties its folder first, so each has its own; only one with pictures of failures stays
  const folder = `test-results/${process.pid}`
  const only = isPartial ? ['--workers=1', '--pass-with-no-tests', '--grep', names.map(titlesOf).join('|')] : []
  const result = await step('journeys', tool('playwright', '@playwright/test'), 'test', `--output=${folder}`, ...only)
  if (result.isContent) await rm(folder, { recursive: true, force: true })
  return result
}

const oneByOne = async () => [await types(), await lint(), await unitTests(), await journeys()]

function allAtOnce() {
  const units = unitTests()
  // journeys watch the clock, so they get most of the machine
  return Promise.all([types(), lint(), units, units.then(journeys)])
}

const results = await (isPartial ? oneByOne() : allAtOnce())
const hasTested = results.some(({ count }) => count > 0)
if (isPartial && !hasTested) console.log(`FAILED  no test or journey of the name ${names.join(', ')} has passed`)
process.exit(hasTested && results.every(({ isContent }) => isContent) ? 0 : 1)
