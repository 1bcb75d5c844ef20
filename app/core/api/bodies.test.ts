/*
 * Checks that differing answers reach callers in one envelope, with refusals keeping their reason.
 */
import { expect, test } from 'vitest'
import { mended } from './bodies'

test.each([
  ['searchPage', { coinlist: null }, { code: 200, data: { coinlist: null } }],
  ['sideConcept', { code: 500, msg: '忙', data: null }, { code: 500, msg: '忙' }],
  ['coinCharData', { code: 0, value: '[1]' }, { code: 0, data: { value: '[1]' } }],
  ['dappList', { ErrorCode: 0, Data: 7 }, { code: 200, data: 7 }],
  ['dappList', { ErrorCode: 200 }, { code: 500 }],
  ['coinHolders', { code: 500, message: '忙' }, { code: 500, msg: '忙' }],
] as const)('%s answering %j', (endpoint, body, reply) => {
  // Matches only the listed fields: a refused `sideConcept` also carries its whole body as `data`.
  expect(mended(endpoint, body)).toMatchObject(reply)
})
