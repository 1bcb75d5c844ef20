/*
 * Checks filter and order together. "nowhere" has the best score but no types, so only the app
 * list drops it, and the two wallets with 7 keep the order they came in.
 */
import { expect, test } from 'vitest'
import { shownWallets, walletLists } from './lists'

const page = [
  { name: 'unrated', types: 'iOS', score: 0 },
  { name: 'first of two', types: 'ANDROID,PC', score: 7 },
  { name: 'nowhere', types: undefined, score: 9 },
  { name: 'second of two', types: 'Web,IOS', score: 7 },
]

test.each([
  ['wallet', ['nowhere', 'first of two', 'second of two', 'unrated']],
  ['wallet-app', ['first of two', 'second of two', 'unrated']],
] as const)('the list %s shows its wallets by score, equals as they came', (route, names) => {
  expect(shownWallets(page, walletLists[route]).map(({ name }) => name)).toEqual(names)
})
