/*
 * Tests the import rules on sample pairs, then searches the real sources of the components for
 * circles between folders. Paths resolve against the working directory, which must be the
 * project's root.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { faultOf, placeOf, targetOf } from './imports.mjs'

test.each([
  ['app/pages/home/Home.vue', '@/pages/boards/holder', false],
  ['app/pages/home/active/RiseDrop.vue', '../../boards/holder', false],
  ['app/pages/home/active/RiseDrop.vue', '../record-prices', true],
  ['app/pages/home/routes.ts', '../family', true],
  ['app/core/request.ts', '../store', false],
  ['app/router/pages.ts', '@/pages/home/routes', true],
])('%s may import %s: %s', (file, source, may) => {
  // No fault means allowed: '../family' from pages/home/routes.ts lands at the top of pages, so
  // its folder is empty and belongs to no other family.
  expect(faultOf(file, source) === undefined).toBe(may)
})

/** Pairs of folders of `components/`, of which the first imports from the second. */
function uses() {
  const files = readdirSync('app/components', { recursive: true, encoding: 'utf8' }).filter(name => /\.(vue|ts)$/.test(name))
  // The pattern sees only single-quoted sources. Packages drop out because targetOf gives
  // undefined for them.
  return files.map(name => `app/components/${name}`).flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from |import[ (])'(.+?)'/g)]
      .flatMap(([, source = '']) => targetOf(file, source) ?? [])
      .map(placeOf)
      .filter(({ layer, folder }) => layer === 'components' && folder !== placeOf(file).folder)
      .map(({ folder }) => [placeOf(file).folder, folder] as const))
}

test('the folders of components form no circle', () => {
  let left = uses()
  // An empty list would pass the circle check without proving anything.
  expect(left).not.toEqual([])
  // what is left when every loose end has been taken away goes round
  for (let before = Infinity; left.length < before;) {
    before = left.length
    // A pair stays only if its used folder imports too and its user is itself imported. Of a → b
    // and b → c both go in the first pass; a → b and b → a stay for good.
    left = left.filter(([user, used], _, all) => all.some(([from]) => from === used) && all.some(([, to]) => to === user))
  }
  expect([...new Set(left.map(pair => pair.join(' → ')))]).toEqual([])
})
