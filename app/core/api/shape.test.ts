/*
 * Checks the fitting of service values at three points: `fitted` with hand-written shapes, the
 * full shapes against their brief form, and two shapes read from the contracts.
 */
import { expect, test } from 'vitest'
import shapes from 'virtual:contract-shapes'
import brief from 'virtual:contract-shapes/brief'
import { fitted, kindsOf, type Shape } from './shape'

// In the row with `list` and `old`, `{ price: '1' }` gains an empty `list`, while `old`, marked by
// its second element, stays out.
test.each([
  ['n', ['1.50', 2, ' ', null, '--', true], [1.5, 2, undefined, undefined, undefined, 1]],
  ['s', [7, 'a', null], ['7', 'a', undefined]],
  ['b', [1, '1', true, 'true', 0, '0', false, 2, '', null], [true, true, true, true, false, false, false, false, undefined, undefined]],
  ['', ['7', 7, null], ['7', 7, null]],
  [['n'], [null, ['1', null], 'none'], [[], [1, undefined], 'none']],
  [[{ price: 'n' }], [[null, { price: '3', more: '4' }]], [[{ price: 3, more: '4' }]]],
  [{ 'list': ['n'], 'old': ['n', '?'], '*': 'n' }, [{ price: '1' }, null], [{ list: [], price: 1 }, undefined]],
  [{ '0': 's', '*': 'n' }, [[1, '2', '3']], [['1', 2, 3]]],
])('what a contract calls %j comes as that', (shape, sent, taken) => {
  expect(sent.map(value => fitted(value, shape))).toEqual(taken)
})

test('in brief, every contract means the same', () => {
  /** A value for each member of a shape, written otherwise than promised. */
  const untidy = (shape: Shape): unknown => typeof shape === 'string' ? '1'
    : Array.isArray(shape) ? [untidy(shape[0] ?? '')]
      : Object.fromEntries(Object.entries(shape).map(([name, member]) => [name, untidy(member)]))
  for (const [endpoint, shape] of Object.entries(shapes)) {
    // The text '1' becomes 1 under 'n' and true under 'b', so a kind mixed up between these shows;
    // 's' and '' both leave '1'.
    expect(fitted(untidy(shape), brief.shapes[endpoint], kindsOf(brief.names)), endpoint).toEqual(fitted(untidy(shape), shape))
  }
})

test('contracts are read out of their types', () => {
  // Further members may exist, but arrays must match in length: a `concept` that turned optional
  // would fail here.
  expect(shapes.sideConcept).toMatchObject({ data: { concept: [{ code: 's', name: 's' }] }, body: { code: 'n' } })
  expect(shapes.exchangeEtflist).toMatchObject({ data: { list: [{ symbol: 's', data: { 0: 'n' } }, ], total_pages: 'n' } })
})
