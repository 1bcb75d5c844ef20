/*
 * Checks the exact text that csvText builds, down to quotes and line breaks.
 */
import { expect, test } from 'vitest'
import { csvText } from './csv'

test('fields are quoted, behind a byte-order mark', () => {
  // The number -1.5 gets no apostrophe, since only strings are tested for formulas.
  expect(csvText([['币种', 'a,"b"'], [-1.5, null]])).toBe('\uFEFF"币种","a,""b"""\r\n"-1.5",""')
})

test.each([
  ['=1+1', '\'=1+1'], ['+1', '\'+1'], ['-2+3', '\'-2+3'], ['@SUM(A1)', '\'@SUM(A1)'], ['\t=1', '\'\t=1'], ['-12.50%', '-12.50%'], ['A-B', 'A-B'],
])('%j is written as %j', (text, written) => {
  expect(csvText([[text]])).toBe(`\uFEFF"${written}"`)
})
