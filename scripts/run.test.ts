/*
 * Starts run.mjs in a child process that claims an old Node version, and expects exit code 1 and a
 * single line on stderr.
 */
import { spawnSync } from 'node:child_process'
import { expect, test } from 'vitest'

test.each(['18.20.8', '20.18.1', '22.12.0', '23.11.1'])('Node %s is told at once which one is needed', (version) => {
  // --import loads this before run.mjs reads process.versions.
  const pretend = `data:text/javascript,Object.defineProperty(process, 'versions', { value: { node: '${version}' } })`
  const { status, stderr } = spawnSync(process.execPath, ['--import', pretend, 'scripts/run.mjs', 'build'], { encoding: 'utf8' })
  expect([status, stderr]).toEqual([1, expect.stringMatching(/^The client needs Node 20\.19, .* or newer\. This is [\d.]+\.\n$/)])
})
