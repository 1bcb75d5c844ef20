/*
 * Exercises the display, account and comparison stores together with what they keep in storage.
 * Each test starts with emptied storage and a fresh Pinia. A restart within a test replaces only
 * the stores, so whatever still holds afterwards must have been read back from storage.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { cookieStore } from '@/core/storage'
import { closeWindow, emptyStorage } from '@/core/storage.fake'
import { toast } from '@/core/toast'
import { useAccount, useCompare, useDisplay } from '.'

// The mock lets a test read which messages were shown, and in which order.
vi.mock('@/core/toast')

/** Starts the page anew: the stores are gone, what is stored stays. */
function restart() {
  closeWindow()
  // The next use of a store runs its setup again, which is when stored values are read.
  setActivePinia(createPinia())
}

beforeEach(() => {
  emptyStorage()
  setActivePinia(createPinia())
})

test('choices last over a restart; broken ones give way to the defaults', () => {
  expect(useDisplay()).toMatchObject({ dayMode: true, indexUnit: 'cny', pairUnit: 'cny', indexUtc: '24H' })
  useDisplay().setIndexUnit('eur')
  useDisplay().setIndexUtc('UTC8')
  useDisplay().setdayMode()
  restart()
  expect(useDisplay()).toMatchObject({ dayMode: false, indexUnit: 'eur', pairUnit: 'cny', indexUtc: 'UTC8' })
  // The text "undefined" is no key of the units or of the change bases, so each choice falls back
  // to its default.
  for (const name of ['indexUnit', 'pairUnit', 'indexUtc']) cookieStore.set(name, 'undefined', { expires: 1 })
  restart()
  expect(useDisplay()).toMatchObject({ indexUnit: 'cny', pairUnit: 'cny', indexUtc: '24H' })
})

test('the exchanges’ own prices may be chosen, but dollars are shown in dollars', () => {
  useDisplay().setPairUnit('local')
  expect(useDisplay()).toMatchObject({ pairChoice: 'local', pairUnit: 'usd' })
})

test('rates come from the last record that has one', () => {
  const display = useDisplay()
  // The later 7.2 replaces 7.1, while the later zero for btc leaves 0.00002 standing. A code that
  // isn't among the units, like doge, is dropped.
  display.setUnitList([{ cny: 7.1, btc: 0.00002, eth: 0 }, { cny: 7.2, btc: 0, doge: 5 }])
  display.setUnitList(undefined)
  const { cny, btc, eth, usd, local } = display.unitList
  expect([cny, btc, eth[1], usd[1], local[1]]).toEqual([['¥', 7.2, '人民币'], ['฿', 0.00002, '比特币'], 0, 1, 1])
  expect(display.unitList).not.toHaveProperty('doge')
})

test('a login lasts over a restart until it is ended', () => {
  const record = { user_name: 'Ann', user_token: 'secret', head_image: 'a.png', user_id: '7' }
  useAccount().showLogin()
  useAccount().save(record)
  expect(useAccount()).toMatchObject({ iflogin: true, confirmLogin: false })
  restart()
  expect(useAccount()).toMatchObject({ iflogin: true, token: 'secret', userName: 'Ann', head_image: 'a.png' })
  // The function remembers the token of this moment, "secret". Amending the name saves the same
  // token, so it still answers true; ending the login empties the token, and it answers false.
  const { isAwaited } = useAccount().authorized
  useAccount().amend({ user_name: 'Anna' })
  expect(isAwaited()).toBe(true)
  useAccount().end()
  expect(isAwaited()).toBe(false)
  expect(useAccount()).toMatchObject({ iflogin: false, token: '', userName: '', head_image: '' })
  expect(localStorage.getItem('userInfo')).toBe('')
  restart()
  expect(useAccount().iflogin).toBe(false)
})

test('the comparison takes four different coins and closes with the last one', () => {
  const add = (...codes: string[]) => codes.forEach(code => useCompare().setCompareCoinList({ type: 0, code }))
  const remove = (...codes: string[]) => codes.forEach(code => useCompare().setCompareCoinList({ type: 1, code }))
  // The second bitcoin is refused as a duplicate; eos fills the fourth place, so tron meets the
  // limit.
  add('bitcoin', 'bitcoin', 'ethereum', 'tether', 'eos', 'tron')
  expect(vi.mocked(toast).mock.calls).toEqual([['error', '已经添加此币种'], ['error', '最多添加4个币种']])
  expect(useCompare().showCompareWindowt).toBe(true)
  remove('ethereum', 'tether')
  restart()
  useCompare().setCompareCoinList({ type: 2 })
  expect(useCompare().compareCoinList).toBe('bitcoin,eos')
  // Codes no longer listed change nothing; eos, the last one left, closes the window.
  remove('bitcoin', 'ethereum', 'tether', 'eos')
  expect(useCompare()).toMatchObject({ compareCoinList: '', showCompareWindowt: false })
  // The flag starts as false after a restart, so the cookie's zero is what shows that the closing
  // was carried out and kept.
  expect(cookieStore.get('showCompareWindowt')).toBe(0)
})
