/*
 * Checks the short forms of times and sale periods, with a missing end and with the date that
 * stands for unknown.
 */
import { expect, test } from 'vitest'
import { salePeriod, shortTime } from './texts'

test('days and times of the service in short', () => {
  expect(shortTime('2021-03-05 12:34:56')).toBe('21/03/05 12:34')
  expect(salePeriod('2017-08-01', '2017-08-31 00:00:00')).toBe('17/08/01 - 17/08/31')
  expect(salePeriod('2017-08-01', null)).toBe('17/08/01 - --')
  expect(salePeriod('1990-01-01', '1990-01-01')).toBe('--')
})
