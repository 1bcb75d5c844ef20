/*
 * Checks what the facts of a wallet read for given records, above all that a missing value turns
 * into neither a yes nor a no, and how the gain of an issued coin is reckoned.
 */
import { expect, it } from 'vitest'
import { toldOf } from '@/components/facts/fact'
import type { WalletInfo } from '@/core/api/wallet'
import { factSections } from './facts'
import { figuresOf } from './issued-coin'

/**
 * Facts are keyed by title, which works because no title occurs twice across the sections.
 */
const told = (wallet: WalletInfo) => Object.fromEntries(toldOf(Object.values(factSections).flat(), wallet).map(({ title, content }) => [title, content]))

// "AppWallet" alone belongs here because nothing is left of it once the category is taken out.
it.each<WalletInfo>([{}, { security: undefined, link: undefined, service: undefined, dapp: -1, types: 'AppWallet' }])('says neither yes nor no of what wasn\'t sent: %j', (wallet) => {
  expect(new Set(Object.values(told(wallet)))).toEqual(new Set(['未知', '--']))
})

// Codes without a label are covered too: a tfauth of 7 reads "--", and the 9 among the services is
// dropped. Of three websites the third is not shown.
it.each<[WalletInfo, object]>([
  [{ dapp: 1 }, { 支持Dapp: '支持', Dapp浏览器: '不支持' }],
  [{ dapp: 2 }, { 支持Dapp: 'DAPP，DAPP浏览器', Dapp浏览器: '支持' }],
  [{ defitype: 0, security: { offline: 0, tfauth: 7 } }, { '中心化程度': '未知', '离线冷钱包': '不支持', '2FA认证': '--' }],
  [{ service: [1, 9, 5] }, { 金融服务: '定期/活期理财, OTC' }],
  [{ security: { audits: [{ org: '甲' }, {}, { org: '乙' }] } }, { 安全审计: '甲审计、乙审计' }],
  [{ link: { website: 'https://a.example, https://b.example,https://c.example' } }, { 官网链接: { props: { to: 'https://a.example' } }, 备用链接: { props: { to: 'https://b.example' } } }],
])('reads %j', (wallet, expected) => {
  expect(told(wallet)).toMatchObject(expected)
})

// From 1 to 2 is a gain of 100 per cent; a 0 at either end gives none.
it.each([[2, 1, 100], [2, 0, undefined], [0, 1, undefined]])('a coin at %d that began at %d has gained %s', (price, firstPrice, gain) => {
  expect(figuresOf({ data: [price, 0, 0, firstPrice] }).gain).toBe(gain)
})
