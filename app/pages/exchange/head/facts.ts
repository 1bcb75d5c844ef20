// The facts of an exchange, in the three columns of its head.
import { h, type VNode } from 'vue'
import AppLink from '@/components/AppLink.vue'
import Convert from '@/components/cells/Convert.vue'
import People from '@/components/cells/People.vue'
import { CLOSED } from '@/components/exchanges/marks'
import type { ExchangeRecord } from '@/components/exchanges/record'
import type { Fact } from '@/components/facts/fact'
import SvgIcon from '@/components/SvgIcon.vue'
import { rounded, withUnit } from '@/core/format'
import { addressesIn } from '@/core/text'

type Facts = readonly Fact<ExchangeRecord>[]

/**
 * Each entry holds the label sought in the exchange's labels, the word shown, the icon and the
 * address. The links follow the order of this table, not that of the labels.
 */
const tradeTypes = [
  ['spot', '现货', 'ic_platform_exchange', '/exchange/?page=1&type=spot'],
  ['futures', '期货', 'ic_platform_futures', '/exchange/futures'],
  ['otc', '场外', 'ic_platform_otc', '/exchange/?page=1&type=otc'],
  ['mining', '挖矿', 'ic_platform_mining', '/exchange/?ismineable=1&page=1'],
  ['fiat', '法币', 'ic_platfor_mmoney', '/exchange/otc'],
  ['option', '期权', 'ic_platform_option', '/exchange/options'],
  ['dex', 'DEX', 'ic_platfor_dex', '/exchange/dex'],
] as const

/**
 * The first item names a field of ExchangeRecord. `as const` keeps it a literal, without which
 * exchange[field] would not type-check.
 */
const networks = [
  ['facebook_url', 'facebook', 'ic_platform_facebook'],
  ['telegramlink', 'telegram', 'ic_platform_telegram'],
  ['twitter_url', 'twitter', 'ic_platform_twitter'],
  ['redditlink', 'reddit', 'ic_platform_reddit'],
  ['weibo_url', 'weibo', 'ic_platform_weibo'],
  ['discord', 'discord', 'ic_platform_discord'],
  ['mediumlink', 'mediumlink', 'ic_platform_medium'],
] as const

/**
 * Here 2 means no, whereas kycAnswers says it with -1, so the two tables cannot be merged. A code
 * outside the table, or a missing one, which String turns into 'undefined', finds no answer and
 * leaves the value undefined.
 */
const answers: Partial<Record<string, string>> = { 0: '未知', 1: '是', 2: '否', 3: '未知' }
const kycAnswers: Partial<Record<string, string>> = { '0': '未知', '1': '是', '-1': '否' }

const rel = 'nofollow'
const address = (to: string) => h(AppLink, { to, rel, title: to, class: 'address dot' }, () => to)
/**
 * With nothing to link this is false instead of an empty div, so the fact has no value at all.
 */
const links = (all: VNode[]) => all.length > 0 && h('div', { class: 'links' }, all)
const inYuan = (num?: number) => h(Convert, { num, unit: 'cny', type: 3 })
const isOpen = ({ risk_level }: ExchangeRecord) => risk_level !== CLOSED

/**
 * Two addresses at most. Of a, b and c, a is written out in full because its place 0 is falsy, b
 * becomes a link that reads 备链2, and c is dropped.
 */
const spareLinks = ({ alternate_url }: ExchangeRecord) => links(addressesIn(alternate_url).slice(0, 2).map((to, place) =>
  place ? h(AppLink, { to, rel, title: to, class: 'subaddress' }, () => '备链2') : address(to)))

const tradeLinks = ({ labels }: ExchangeRecord) => links(tradeTypes.filter(([label]) => labels.includes(label)).map(([, word, iconClass, to]) =>
  h(AppLink, { to, class: 'tradeType' }, () => [h(SvgIcon, { iconClass }), word])))

/**
 * A network whose field is empty or missing is filtered out first, so no icon is drawn without a
 * target.
 */
const networkLinks = (exchange: ExchangeRecord) => links(networks.filter(([field]) => exchange[field]).map(([field, title, iconClass]) =>
  h(AppLink, { to: exchange[field], rel, title, class: 'mediaLink' }, () => h(SvgIcon, { iconClass }))))

export const addressFacts: Facts = [
  { title: '成立时间', value: ({ launchedtime }) => launchedtime },
  { title: '注册地区', value: ({ country }) => country },
  { title: '应用下载', value: ({ code, downloadjson }) => Boolean(downloadjson?.length) && address(`/software/${encodeURIComponent(code)}/`) },
  { title: '官网地址', value: ({ official_url }) => official_url && address(official_url) },
  { title: '备用地址', value: spareLinks },
]

/**
 * Assets and the number of coins are withheld for a closed exchange: isOpen makes their values
 * false. Boolean() around codenum does the same for a count of 0, where a bare && would hand on
 * the 0 itself.
 */
export const strengthFacts: Facts = [
  { title: '资产实力', tip: '统计交易所钱包中BTC、ETH、USDT、USDC、BUSD的价值', value: exchange => isOpen(exchange) && inYuan(exchange.assets) },
  { title: '币种数量', value: exchange => isOpen(exchange) && Boolean(exchange.codenum) && `${exchange.codenum} (${withUnit(rounded(exchange.pairnum), '个交易对')})` },
  { title: 'KYC认证', tip: '遵循KYC&AML规则 (用户认证与反洗钱协议)', value: ({ auth_kyc }) => kycAnswers[String(auth_kyc)] },
  { title: '支持中文', value: ({ supportchinese }) => answers[String(supportchinese)] },
  { title: '手续费用', value: ({ fee_url }) => fee_url && address(fee_url) },
]

export const serviceFacts: Facts = [
  {
    title: '风险准备金',
    tip: '一般指交易所为了应对合约穿仓风险设置的备用赔付金',
    value: ({ riskreserve }) => inYuan(riskreserve),
    // The condition is the figure itself, so a reserve of 0 counts as none, just like a missing
    // one.
    when: ({ riskreserve }) => riskreserve,
  },
  { title: '量化接口', value: ({ quantization }) => answers[String(quantization)] },
  {
    title: '人气指数',
    tip: '根据Marlitovex的站内关注数，交易所的Facebook，Twitter，Reddit，Alexa世界排名等数据计算出来的热度指数。',
    // The test is on the type and not on truth, so an index of 0 is still shown, while a missing
    // one gives false.
    value: ({ hotindex }) => typeof hotindex === 'number' && h(People, { num: hotindex }),
  },
  { title: '交易支持', value: tradeLinks },
  { title: '社交账号', value: networkLinks },
]
