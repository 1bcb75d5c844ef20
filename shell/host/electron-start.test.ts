/*
 * Checks how a start with Electron ends, using small scripts in temporary folders in place of its
 * installer and its program. Two tests give `findElectron` an `install.js` that grows a file at a
 * known pace; the others hand `runElectron` a shell script, or a path where nothing is, and
 * compare what it returns.
 */
import { mkdtempSync, readdirSync, writeFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { READY, REFUSED, RUNS_ALREADY } from '../outcomes'
import { findElectron } from './find-electron'
import { runElectron } from './launch-electron'

/**
 * Milliseconds without growth before the installer is killed. The folder's size is read every
 * tenth of that, 400 ms, in which about four bytes arrive.
 */
const PATIENCE = 4000

function folderWith(name: string, program: string) {
  const folder = mkdtempSync(join(tmpdir(), 'electron-'))
  onTestFinished(() => rm(folder, { recursive: true }))
  writeFileSync(join(folder, name), program, { mode: 0o755 })
  return folder
}

/** Downloads a byte ten times a second, and then does something. */
const installer = (bytes: number, atEnd: string) => `
  const fs = require('fs')
  process.chdir(__dirname)
  let count = 0
  setInterval(() => {
    if (count++ < ${bytes}) fs.appendFileSync(require('os').tmpdir() + '/electron.zip', '.')
    else { ${atEnd} }
  }, 100)`

/**
 * `path.txt` names the program relative to `dist`, so both must agree for `findElectron` to find
 * it.
 */
const unpack = `fs.mkdirSync('dist'); fs.writeFileSync('dist/electron', ''); fs.writeFileSync('path.txt', 'electron'); process.exit()`

test('a download that stalls is given up, and not tried again that day', async () => {
  const folder = folderWith('install.js', installer(3, ''))
  expect(await findElectron(folder, PATIENCE)).toBeUndefined()
  expect(readdirSync(folder)).toEqual(['install.js', 'missed'])
  // This installer would unpack at its first tick; the result stays undefined because the fresh
  // `missed` file keeps it from being run.
  writeFileSync(join(folder, 'install.js'), installer(0, unpack))
  expect(await findElectron(folder, PATIENCE)).toBeUndefined()
})

test('a slow download is waited for', async () => {
  // Ninety bytes take about nine seconds, more than twice the patience, so this passes only if
  // growth restarts the timer.
  const folder = folderWith('install.js', installer(90, unpack))
  expect(await findElectron(folder, PATIENCE)).toBe(join(folder, 'dist/electron'))
})

// these programs are shell scripts
test.skipIf(process.platform === 'win32').each([
  ['lacks a library', 'exit 127', undefined],
  ['is killed', 'kill -KILL $$', undefined],
  ['ends without a word', 'exit 0', undefined],
  ['had its window', `echo "${READY}http://localhost:3000/"; exit 3`, 3],
  ['runs already', `echo "${RUNS_ALREADY}"`, 0],
  ['refuses its settings', `exit ${REFUSED}`, REFUSED],
])('a program that %s (%s) ends the start with %s', async (_, script, code) => {
  expect(await runElectron(join(folderWith('electron', `#!/bin/sh\n${script}\n`), 'electron'))).toBe(code)
})

test('a program that can’t be started leaves the start to another', async () => {
  expect(await runElectron('/nowhere/electron')).toBeUndefined()
})
