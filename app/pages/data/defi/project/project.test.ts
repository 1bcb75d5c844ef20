/*
 * Checks the small readers behind a project's page: its logo, the related projects, the social
 * links and the gas line.
 */
import { expect, test } from 'vitest'
import { gasText, largeLogo, relatedIn, socialLinks } from './project'

// Only the first '_36' is replaced, even if it stands in a folder's name.
test('the logo is the large copy of whichever there is', () => {
  expect([{ logo: 'a_36/b_36.png', logosmall: 's.png' }, { logo: '', logosmall: 's_36.png' }, {}].map(largeLogo)).toEqual(['a_72/b_36.png', 's_72.png', ''])
})

test('repeated names go before the project itself does, so that its twin is not recommended', () => {
  // Each text is a code and a one-letter name, so 'own A' and 'twin A' share the name A.
  const lockupitem = ['own A', 'twin A', 'b1 B', 'b2 B'].map(text => ({ code: text.slice(0, -2), name: text.slice(-1), logo: '', volume: 1 }))
  const codes = (dropsRepeats: boolean) => relatedIn({ list: [{ lockuptype: null, lockupitem }] }, 'own', dropsRepeats).map(({ code }) => code)
  expect(codes(true)).toEqual(['b1'])
  expect(codes(false)).toEqual(['twin', 'b1', 'b2'])
})

// Links come in the order of the networks' table, and an empty field adds none.
test('each Telegram line is a link of its own', () => {
  expect(socialLinks({ mediumlink: 'm', telegramlink: 't1\r\nt2\n', twitter_url: '' }).map(({ to }) => to)).toEqual(['t1', 't2', 'm'])
})

test('an unknown gas price is no 0', () => {
  expect([{ gas: { gas: 31, gasvalue: 1.956 } }, {}].map(gasText)).toEqual(['ETH GAS PRICE:31 Gwei ($1.96)', 'ETH GAS PRICE:-- (--)'])
})
