/*
 * Builds the real icon sheet and checks its ids against the icon names quoted in the app's sources
 * and against the references inside the drawings.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { expect, test } from 'vitest'
import { iconSheet } from './plugin.ts'

const all = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found = '']) => found)
const sheet = iconSheet()
const ids = all(sheet, / id="([^"]*)"/g)

test('every icon that the client names is drawn', () => {
  const app = fileURLToPath(new URL('..', import.meta.url))
  const sources = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter(file => /(?<!\.test)\.(vue|ts)$/.test(file))
  const named = sources.flatMap(file => all(readFileSync(app + file, 'utf8'), /["'](ic_[\w$()]+)["']/g))
  // Were the scan to find no names, the next check would pass on an empty list.
  expect(named).toContain('ic_home')
  expect(named.filter(name => !ids.includes(`icon-${name}`))).toEqual([])
})

test('drawings share one document without clashing', () => {
  // A repeated id stays in the list, as `indexOf` gives its first place.
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([])
  expect(all(sheet, /(?:url\(|href=")#([^)"]*)/g).filter(id => !ids.includes(id))).toEqual([])
})
