/*
 * Checks how sectors become the tiles and shares of the sector map: colour, rounding, order and
 * the remainder.
 */
import { expect, test } from 'vitest'
import { slicesOf, tilesOf } from './sector-map'

/**
 * The id and the name come from the position, so a test can tell where a tile stood before
 * sorting.
 */
const sectors = (...changes: number[]) => changes.map((change_percent, at) => ({ id: String(at), name: `概念${at}`, change_percent }))

// Pairs at and just under a bound show that a bound belongs to the deeper colour: 50 has its own,
// 49.99 shares that of 30.
test.each([
  [50, '#076730'], [49.99, '#0E783B'], [30, '#0E783B'], [10, '#148142'], [5, '#1E9651'], [4.99, '#26AE60'], [0, '#8A9198'],
  [-50, '#B62710'], [-30, '#C8341B'], [-10, '#D6432A'], [-5, '#DE563F'], [-4.99, '#E56651'],
])('a change of %f per cent has the colour %s', (change, colour) => {
  expect(tilesOf(sectors(change))).toMatchObject([{ colour }])
})

test('a tile rounds its change as the lists do', () => {
  expect(tilesOf(sectors(3.4567, -2.1)).map(({ note }) => note)).toEqual(['+3.46%', '-2.10%'])
})

test('the twenty that moved most stand in order, equals a hair apart', () => {
  // 24 sectors go in; 概念0, with a change of 1, is among the four that drop out.
  const tiles = tilesOf(sectors(1, 8, -8, -8, ...Array.from({ length: 20 }, (_, at) => 2 + at / 100)))
  expect(tiles).toHaveLength(20)
  expect(tiles.slice(0, 3).map(({ name, size }) => [name, size])).toEqual([['概念1', 8.01], ['概念2', 8.01], ['概念3', 8]])
  expect(tiles.map(({ name }) => name)).not.toContain('概念0')
  expect(tilesOf([{ id: '其它', name: '其它', change_percent: 3 }])).toMatchObject([{ to: '/' }])
})

test('nine shares are told by name, the rest together, and never below nothing', () => {
  const shares = (percent: number) => Array.from({ length: 12 }, (_, at) => ({ name: at ? `概念${at}` : 'Dapp去中心化', percent }))
  // Nine times 10.004 is 90.036, which leaves 9.964, rounded to 9.96.
  expect(slicesOf(shares(10.004)).map(({ name, value }) => [name, value])).toEqual([
    ['DAPP', 10], ...Array.from({ length: 8 }, (_, at) => [`概念${at + 1}`, 10]), ['其他', 9.96],
  ])
  expect(slicesOf(shares(12)).at(-1)?.value).toBe(0)
  expect(slicesOf([])).toEqual([])
})
