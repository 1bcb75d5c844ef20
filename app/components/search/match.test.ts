/*
 * Checks which coins and exchanges a typed text finds, and in what order. The entries are built
 * from short name lists and run through the matching as one list; the results are compared by
 * symbol, or by name where there is none.
 */
import { expect, test } from 'vitest'
import type { SearchItem } from '@/store'
import { matchCoins, matchSearch } from './match'

const entry = (type: number) => ([symbol, name, name_zh = '']: string[]): SearchItem =>
  ({ code: `${type} ${symbol || name}`, name: name ?? '', name_zh, symbol: symbol ?? '', type, logo: '' })

/**
 * For "btc", WBTC holds the word in all three names and is found; RBTC lacks it in "Smart Bitcoin"
 * and stays out.
 */
const coins = [
  ['BTCST', 'BTC Standard Hashrate'], ['WBTC', 'Wrapped BTC', '包装btc'], ['RBTC', 'Smart Bitcoin'], ['BTC', 'Bitcoin', '比特币'],
  ['BCH', 'Bitcoin Cash', '比特币现金'], ['XX', 'BTC'], ['BTT', 'BitTorrent'], ['BNB', 'BNB'], ['QTUM', 'Qtum', '量子链'],
].map(entry(1))
const exchanges = [['', 'OKB'], ['', 'Bibox'], ['', 'Bithumb'], ['', 'Hub', '火币'], ['', 'bibox'], ['', 'BIBOX']].map(entry(2))
const symbols = (found: SearchItem[]) => found.map(({ symbol, name }) => symbol || name)

test.each([
  ['the symbol itself first, then the name, then what begins so, then what holds it in all names', ' btc ', 'BTC XX BTCST WBTC', ''],
  ['one letter: what begins so fills the list, and ends the search for exchanges that only hold it', 'b', 'BTCST BTC BCH XX BTT', 'Bibox Bithumb bibox BIBOX'],
  ['one letter: without enough of these also what holds it', 'q', 'QTUM', ''],
  ['one letter inside any name', '量', 'QTUM', ''],
  ['Chinese names, which for an exchange count as its name', '火币', '', 'Hub'],
  ['every exchange of the very name', 'bibox', '', 'Bibox bibox BIBOX'],
  ['an exchange by a part of its name', 'thum', '', 'Bithumb'],
  ['nothing for blanks', '  ', '', ''],
])('finds %s', (_what, text, coinsFound, exchangesFound) => {
  // Exchanges stand first, so for "b" the last step meets OKB before any coin; the five coins that
  // begin with it have already filled their list, which ends that step.
  const found = matchSearch([...exchanges, ...coins], text)
  expect(symbols(found.coins).join(' ')).toBe(coinsFound)
  expect(symbols(found.exchanges).join(' ')).toBe(exchangesFound)
})

test('offers five coins at most, and only coins where one is chosen', () => {
  // All nine coins begin with "bi", so the first five in list order stay.
  const list = [...exchanges, ...Array.from({ length: 9 }, (_, number) => entry(1)([`BI${number}`, 'Coin']))]
  expect(symbols(matchCoins(list, 'bi'))).toEqual(['BI0', 'BI1', 'BI2', 'BI3', 'BI4'])
})
