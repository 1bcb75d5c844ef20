/*
 * Checks that numbers too exact for a double survive writing and parsing, that leading zeros are
 * dropped, and that ordinary numbers come back as plain ones.
 */
import { expect, test } from 'vitest'
import { ExactNumber, exactJson } from '../app/core/exact-json'
import { parseExactly } from './exact-json'

test.each([
  ['999999999999999999', '999999999999999999', new ExactNumber('999999999999999999')],
  ['009007199254740993', '9007199254740993', new ExactNumber('9007199254740993')],
  ['9007199254740993.1', '9007199254740993.1', new ExactNumber('9007199254740993.1')],
  ['0012.50', '12.50', 12.5],
  ['000', '0', 0],
])('%s travels as the number %s', (typed, sent, supply) => {
  // Holds digits, a quote and a final backslash, so a parser that mistakes the inside of a string
  // for a number fails.
  const note = '"999999999999999999\\'
  const json = exactJson({ note, supply: new ExactNumber(typed) })
  expect(json).toBe(`{"note":${JSON.stringify(note)},"supply":${sent}}`)
  expect(parseExactly(json)).toStrictEqual({ note, supply })
})
