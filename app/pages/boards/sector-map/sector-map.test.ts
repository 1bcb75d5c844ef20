/*
 * Checks the tiles and shares of the sector map against a theme, from which the colours are now
 * derived.
 */
import { expect, test } from 'vitest'
import type { ChartTheme } from '@/components/charts/theme'
import { dimmed } from '@/core/chart-colours'
import { slicesOf, tilesOf } from './sector-map'

const sectors = (...changes: number[]) => changes.map((change_percent, at) => ({ id: String(at), name: `概念${at}`, change_percent }))

/**
 * Rise, fall and muted differ, so a tile that took the wrong one would fail.
 */
const theme: ChartTheme =
  { text: '#111', muted: '#888', line: '#ccc', ground: '#fff', tip: '#fff', rise: '#0a0', fall: '#a00', accent: '#00a', font: 'Arial' }

test('the more a sector has moved, the deeper is its colour', () => {
  const colours = (...changes: number[]) => tilesOf(sectors(...changes), theme).map(({ colour }) => colour)
  // 49.99 and 30 share 0.065, since a step holds from its bound up to the next.
  expect(colours(50, 49.99, 30, 10, 5, 4.99)).toEqual([0.05, 0.065, 0.065, 0.085, 0.11, 0.14].map(luminance => dimmed(theme.rise, luminance)))
  // No change at all takes the muted colour, neither rise nor fall.
  expect(colours(-50, -4.99, 0)).toEqual([dimmed(theme.fall, 0.05), dimmed(theme.fall, 0.14), dimmed(theme.muted, 0.14)])
})

test('a tile rounds its change as the lists do', () => {
  expect(tilesOf(sectors(3.4567, -2.1), theme).map(({ note }) => note)).toEqual(['+3.46%', '-2.10%'])
})

test('the twenty that moved most stand in order, equals a hair apart', () => {
  const tiles = tilesOf(sectors(1, 8, -8, -8, ...Array.from({ length: 20 }, (_, at) => 2 + at / 100)), theme)
  expect(tiles).toHaveLength(20)
  // A tile gets 0.01 more only if the next one moved as much. The last of the three eights is
  // followed by 2.19, so it stays at 8.
  expect(tiles.slice(0, 3).map(({ name, size }) => [name, size])).toEqual([['概念1', 8.01], ['概念2', 8.01], ['概念3', 8]])
  expect(tiles.map(({ name }) => name)).not.toContain('概念0')
  // The sector 其它 leads to the start page.
  expect(tilesOf([{ id: '其它', name: '其它', change_percent: 3 }], theme)).toMatchObject([{ to: '/' }])
})

test('nine shares are told by name, the rest together, and never below nothing', () => {
  const shares = (percent: number) => Array.from({ length: 12 }, (_, at) => ({ name: at ? `概念${at}` : 'Dapp去中心化', percent }))
  expect(slicesOf(shares(10.004)).map(({ name, value }) => [name, value])).toEqual([
    ['DAPP', 10], ...Array.from({ length: 8 }, (_, at) => [`概念${at + 1}`, 10]), ['其他', 9.96],
  ])
  // Nine times 12 is 108, so the remainder would be -8 without the lower bound.
  expect(slicesOf(shares(12)).at(-1)?.value).toBe(0)
  expect(slicesOf([])).toEqual([])
})
