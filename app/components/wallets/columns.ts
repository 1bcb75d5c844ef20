import { h } from 'vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { shownPlace, type Column } from '@/components/table/column'
import { rowsOf } from '@/core/api/envelope'
import type { WalletRow } from '@/core/api/wallets'
import { rounded } from '@/core/format'

type WalletColumn = Column<WalletRow>

export const walletPath = ({ id }: WalletRow) => id ? `/wallet/${encodeURIComponent(id)}.html` : undefined

export function labels(table: Record<number, string>) {
  const byCode = new Map(Object.entries(table))
  return (code?: number) => byCode.get(String(code))
}

const keyPlaceOf = labels({ '-1': '未知', '0': '第三方保存', '1': '本地保存' })
export const opennessOf = labels({ '-1': '未知', '0': '未开源', '1': '部分开源', '2': '完全开源' })
export const kindOf = labels({ 0: '未知', 1: '全节点钱包', 2: '轻钱包', 3: '中心化钱包' })
const serviceOf = labels({ 1: '交易', 2: '理财', 3: 'DAPP' })

const platforms = [
  { word: 'android', iconClass: 'ic_wallet_android', title: 'Android' },
  { word: 'ios', iconClass: 'ic_wallet_ios', title: 'iOS' },
  { word: 'hardware', iconClass: 'ic_wallet_chip', title: '硬件' },
  { word: 'web', iconClass: 'ic_wallet_internet', title: 'Web' },
  { word: 'pc', iconClass: 'ic_wallet_pc', title: 'PC' },
]

/** `titles` names a platform otherwise, by its word. */
export const platformIcons = (types?: string, titles: Partial<Record<string, string>> = {}) => platforms
  .filter(({ word }) => types?.toLowerCase().includes(word))
  .map(({ word, iconClass, title }) => h(SvgIcon, { iconClass, 'title': titles[word] ?? title, 'class': 'wallet-platform', 'role': 'img', 'aria-label': title }))

const answers = [{ 'iconClass': 'ic_wallet_no', 'aria-label': '否' }, { 'iconClass': 'ic_wallet_yes', 'aria-label': '是' }]

/** The mark of 1 or 0. What isn't known is neither a yes nor a no. */
function rightAndWrong(code = -1) {
  const answer = answers[code]
  return answer ? h(SvgIcon, { ...answer, role: 'img' }) : '未知'
}

function serviceTags({ oservice }: WalletRow) {
  const codes = rowsOf(oservice).filter(serviceOf)
  return codes.length ? codes.map(code => h('span', { class: `wallet-service service${code}` }, serviceOf(code))) : '--'
}

const name: WalletColumn = {
  title: '名称', width: 170, kind: 'name',
  value: wallet => ({ to: walletPath(wallet) ?? '', logo: wallet.logo, name: wallet.name, title: wallet.native_name || wallet.name }),
}
const decentralised: WalletColumn = { title: '去中心化', width: 90, align: 'center', kind: 'own', value: ({ defi }) => rightAndWrong(defi) }
const types: WalletColumn = { title: '支持类型', width: 150, kind: 'own', value: wallet => platformIcons(wallet.types) }
const coins: WalletColumn = { title: '支持币种', width: 90, kind: 'text', value: ({ chaincount }) => chaincount ? `${chaincount}个` : '' }
const keyPlace: WalletColumn = {
  title: '密钥存放', width: 110, kind: 'text', value: ({ keystorage }) => keyPlaceOf(keystorage),
  tip: '本地保存：个人掌控密钥，安全性更高。 第三方保存：密钥由第三方保存，个人对密钥进行加密。',
}
const openness: WalletColumn = { title: '代码开源', width: 90, kind: 'text', value: ({ osource }) => opennessOf(osource) }
const kind: WalletColumn = {
  title: '中心化程度', width: 115, kind: 'text', value: ({ defitype }) => kindOf(defitype),
  tip: [
    '全节点钱包，全节点的代表是bitcoin-core 核心钱包，需要同步所有区块链数据，占用很大的内存，但是可以完全实现去中心化。',
    '轻钱包，依赖比特币网络上其他节点，只同步和自己有关的数据，基本可以实现去中心化。',
    '中心化钱包，不依赖比特币网络，所有的数据均从自己的中心化服务器中获得，但是交易效率很高，可以实时到账。',
  ].join('\n\n'),
}
const signatures: WalletColumn = {
  title: '多重签名', width: 100, align: 'center', kind: 'own', value: ({ msignature }) => rightAndWrong(msignature),
  tip: '多重签名技术指多个用户同时对一个数字资产进行签名。多私钥验证，提高数字资产的安全性。',
}
const services: WalletColumn = { title: '额外服务', width: 180, align: 'right', kind: 'own', value: serviceTags }
const score: WalletColumn = {
  title: '综合评分', width: 110, align: 'right', kind: 'own', value: ({ score }) => score ? h('b', { class: 'wallet-score' }, rounded(score)) : '--',
  tip: '主要根据钱包的以下维度进行综合评分：安全性、易用性、用户热度、市场表现。',
}

export const allColumns = [shownPlace(), name, decentralised, types, coins, keyPlace, openness, kind, signatures, services, score]
export const briefColumns = [shownPlace(), name, decentralised, types, keyPlace, services, score]
