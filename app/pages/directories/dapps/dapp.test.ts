/*
 * Checks the texts around a figure and the reshaping of a DApp's record, with the cases where 0
 * and a missing value must read alike.
 */
import { expect, test } from 'vitest'
import { changeBefore } from './columns'
import { dappOf, inCoin } from './dapp'

test.each([
  [125_000, 'TRX', '12.50万 Trx'],
  [120_000, 'TRX', '12万 Trx'],
  [0, 'ETH', '--'],
  [undefined, 'ETH', '--'],
  [5, undefined, '5'],
])('%s %s reads %s', (amount, PlatformSymbol, text) => {
  expect(inCoin(amount, { PlatformSymbol })).toBe(text)
})

test.each([
  [10, 5.5, '(+5.50%)'],
  [0, -100, '(-100.00%)'],
  [10, 0, '-- '],
  [10, undefined, '-- '],
  [0, 0, ''],
])('before a figure of %s, a change of %s reads "%s"', (figure, change, text) => {
  expect(changeBefore(figure, change)).toBe(text)
})

// A chart row comes as users, volume, seconds. The seconds move to the front and become
// milliseconds, 1000 to 1,000,000. "new" wins because a Map built from pairs overwrites an earlier
// entry with the same key.
test('a record gives its days with the time first, and the later of two accounts', () => {
  const Socials = [{ Name: 'github', Value: 'old' }, { Name: 'github', Value: 'new' }]
  const { activity, accounts } = dappOf({ BaseInfo: { DappCode: 'a', Socials }, Ticker: null, Charts: [[7, 0.5, 1000]] })
  expect(activity).toEqual([[1_000_000, 7, 0.5]])
  expect(accounts.get('github')).toBe('new')
})
