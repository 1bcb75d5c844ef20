// What the page of a wallet tells of it. What the service didn't send is unknown: neither a yes nor a no.
import { h } from 'vue'
import AppLink from '@/components/AppLink.vue'
import type { Fact } from '@/components/facts/fact'
import SvgIcon from '@/components/SvgIcon.vue'
import { kindOf, labels, opennessOf, platformIcons } from '@/components/wallets/columns'
import { rowsOf } from '@/core/api/envelope'
import type { WalletInfo, WalletNetwork, WalletSecurity } from '@/core/api/wallet'
import { addressesIn } from '@/core/text'
import { stampText } from '@/core/time'

type WalletFact = Fact<WalletInfo>

/**
 * Stands in for a code that wasn't sent. The tables for single codes give it a label, whereas a
 * code they don't list has none.
 */
const UNKNOWN = -1
const supportOf = labels({ '-1': '未知', '0': '不支持', '1': '支持' })
const dappOf = labels({ '-1': '未知', '0': '不支持', '1': '支持', '2': 'DAPP，DAPP浏览器', '3': 'DAPP浏览器' })
const keyPlaceOf = labels({ '-1': '未知', '0': '第三方存放', '1': '个人对密钥加密' })
/**
 * There is no entry for -1 here: the services come as a list, and a code without a label is left
 * out of the text.
 */
const financeOf = labels({ 1: '定期/活期理财', 2: '流动性挖矿', 3: '借贷', 4: '质押staking', 5: 'OTC', 6: '闪兑' })

const networks: readonly (readonly [WalletNetwork, title: string, icon: string])[] = [
  ['facebook', 'Facebook', 'ic_platform_facebook'],
  ['telegram', 'Telegram', 'ic_platform_telegram'],
  ['twitter', 'Twitter', 'ic_platform_twitter'],
  ['reddit', 'Reddit', 'ic_platform_reddit'],
  ['weibo', '微博', 'ic_platform_weibo'],
  ['discord', 'discord', 'ic_platform_discord'],
]

/**
 * Splits at commas and drops blank pieces, so "a, ,b" gives two pieces and a missing text gives an
 * empty list.
 */
const piecesOf = (text = '') => text.split(',').map(piece => piece.trim()).filter(Boolean)

/** The names of the coins that a wallet keeps. */
export const coinsOf = ({ chains }: WalletInfo) => piecesOf(chains)

const rel = 'nofollow'
/**
 * An empty or missing address is handed back as it is, so no link without a target is built.
 */
const address = (to?: string) => to && h(AppLink, { to, rel, title: to, class: 'address dot' }, () => to)
/**
 * Places count from 0 in the comma-separated websites: site(0) is the main address and site(1) the
 * spare one. A place past the end gives undefined and so no link.
 */
const site = (place: number) => ({ link }: WalletInfo) => address(piecesOf(link?.website)[place])

function networkLinks({ link }: WalletInfo) {
  // One field can yield several addresses, and each gets its own icon. The icons follow the order
  // of `networks`, not that of the record.
  const links = networks.flatMap(([field, title, iconClass]) => addressesIn(link?.[field]).map(to => h(AppLink, { to, rel, title }, () => h(SvgIcon, { iconClass }))))
  // Without the check on the length, a wallet without accounts would get an empty div, which
  // counts as content, instead of the "--" for a missing value.
  return links.length > 0 && h('div', { class: 'marks' }, links)
}

/**
 * Derived from the same code as 支持Dapp: 2 and 3 include a browser, 1 does not. So 1 becomes
 * Number(false), which is 0 and reads 不支持, while a negative code stays unknown instead of turning
 * into a no.
 */
const browserOf = ({ dapp = UNKNOWN }: WalletInfo) => supportOf(dapp >= 0 ? Number(dapp >= 2) : UNKNOWN)

/**
 * Leaves out `audits`, which is a list and has a fact of its own. The ?? replaces only a missing
 * code, so a 0 that was sent still reads as a no.
 */
const feature = (title: string, field: Exclude<keyof WalletSecurity, 'audits'>, labelOf = supportOf): WalletFact =>
  ({ title, value: ({ security }) => labelOf(security?.[field] ?? UNKNOWN) })

const download: WalletFact = { title: '应用下载', value: ({ downloadurl }) => address(downloadurl) }
/**
 * The stripped text only decides whether there is anything to show; the icons are made from the
 * types as they were sent.
 */
const platforms: WalletFact = {
  title: '支持类型',
  // "appwallet" is a category of the directory, no platform
  value: ({ types }) => types?.toLowerCase().replace('appwallet', '') && h('div', { class: 'marks' }, platformIcons(types, { web: 'WEB' })),
}

/**
 * A selection apart from `factSections`. The site and the accounts have other titles here, but
 * `download` and `platforms` are the same objects as in the sections, so changing one changes it
 * in both places.
 */
export const keyFacts: readonly WalletFact[] = [{ title: '官网地址', value: site(0) }, download, platforms, { title: '社交账号', value: networkLinks }]

/**
 * A founding time of 0 or a missing one gives false, so no date is made of it.
 */
const basicFacts: readonly WalletFact[] = [
  { title: '成立时间', value: ({ onlinetime = 0 }) => onlinetime > 0 && stampText(onlinetime) },
  { title: '支持语言', value: ({ languages }) => languages },
  { title: '注册地', value: ({ regaddr }) => regaddr },
  platforms,
  { title: '支持Dapp', value: ({ dapp = UNKNOWN }) => dappOf(dapp) },
  {
    title: '中心化程度',
    tip: [
      '钱包是管理私钥、地址和区块链数据的工具。',
      '全节点钱包：保存完整的区块链数据，占用大量存储空间，可以完全实现去中心化。',
      '轻钱包：依赖网络上的其他节点，只同步与自己有关的数据，基本可以实现去中心化。',
      '中心化钱包：所有数据都来自运营方自己的服务器，效率很高，转账可以实时到账。',
    ].join('\n\n'),
    value: ({ defitype }) => kindOf(defitype),
  },
  { title: 'Dapp浏览器', value: browserOf },
  { title: '金融服务', value: ({ service }) => rowsOf(service).flatMap(code => financeOf(code) ?? []).join(', ') },
]

/**
 * The spreads add a tip or a width to what `feature` returns and leave its value untouched. Audits
 * without an `org` are skipped, so the text has no nameless entries.
 */
const securityFacts: readonly WalletFact[] = [
  feature('多重签名', 'msignature'),
  { ...feature('离线冷钱包', 'offline'), tip: '冷钱包把私钥保存在不接入任何网络的设备上，可以避免被黑客盗取，但仍有设备丢失或损坏的风险。' },
  feature('多链钱包', 'multi_chain'),
  feature('钱包地址二维码', 'qrcode'),
  feature('矿工费调节', 'adjustfee'),
  feature('代码开源', 'osource', opennessOf),
  { ...feature('2FA认证', 'tfauth'), tip: '即双重认证：登录和进行敏感操作时，还需输入由软件或硬件验证器生成的一次性验证码。常见的验证器应用有 Google Authenticator 和 Authy。' },
  { title: '安全审计', value: ({ security }) => rowsOf(security?.audits).flatMap(({ org }) => org ? `${org}审计` : []).join('、') },
  { ...feature('密钥存放', 'keystorage', keyPlaceOf), wide: true },
]

const linkFacts: readonly WalletFact[] = [
  { title: '官网链接', value: site(0) },
  { title: '白皮书', value: ({ link }) => address(link?.whitepaper) },
  { title: '备用链接', value: site(1) },
  download,
  { title: '社交媒体', value: networkLinks },
  { title: '官方联系方式', value: ({ contact }) => rowsOf(contact).flatMap(way => way.contact || []).join(', ') },
]

export const factSections = { 基础信息: basicFacts, 安全信息: securityFacts, 相关链接: linkFacts }
