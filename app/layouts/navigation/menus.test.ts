/*
 * Runs sample paths through `menuOf` and looks up the text of the menu it numbers; `undefined`
 * covers both number 0 and no number.
 */
import { expect, test } from 'vitest'
import { menuOf, menus } from './menus'

test.each([
  ['/wallet/101.html', '钱包'],
  ['/data/stable.html', '数据'],
  ['/data/defi/eth/uniswap', 'DeFi'],
  ['/wiki/noun/3', '资讯'],
  ['/newcoins', '行情'],
  ['/list_2.html', '行情'],
  ['/2020halving', '行情'],
  ['/user/login', undefined],
  ['/verification', undefined],
])('%s lies below the menu %s', (path, text) => {
  expect(menus.find(({ navType }) => navType === menuOf(path))?.text).toBe(text)
})
