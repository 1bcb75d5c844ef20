/*
 * Turns the addresses in a coin's record into facts made of links. Address lists go through
 * numbered and social networks through networkLinks, and both end in inLine, which sets them in
 * one row. Contracts also need the project's explorers, which is why the facts take more than the
 * plain record.
 */
import { h } from 'vue'
import AppLink from '@/components/AppLink.vue'
import type { Fact } from '@/components/facts/fact'
import SvgIcon from '@/components/SvgIcon.vue'
import type { SocialNetwork } from '@/core/api/coin-project'
import { rowsOf } from '@/core/api/envelope'
import { addressesIn } from '@/core/text'
import type { CoinRecord } from '../../record'
import ContractLine from './ContractLine.vue'
import type { Project } from '../project'

type Linked = CoinRecord & Pick<Project, 'explorers'>

/**
 * The field is the key read from the record, and the order here is the order of the icons.
 */
const networks: readonly (readonly [field: SocialNetwork, title: string, icon: string])[] = [
  ['facebook', 'facebook', 'ic_platform_facebook'],
  ['twitter', 'twitter', 'ic_platform_twitter'],
  ['weibo', '新浪微博', 'ic_platform_weibo'],
  ['redditlink', 'reddit', 'ic_platform_reddit'],
  ['telegramlink', 'telegram', 'ic_platform_telegram'],
  ['codelink', 'github', 'ic_platform_github'],
  ['mediumlink', 'mediumlink', 'ic_platform_medium'],
  ['discord', 'discord', 'ic_platform_discord'],
]

/**
 * Gives false rather than an empty div, so that a fact without links has a falsy value.
 */
const inLine = (links: ReturnType<typeof h>[]) => links.length > 0 && h('div', { class: 'in-line' }, links)

/**
 * Counts from 1: two sites are named 网站1 and 网站2, and a single one is still 网站1.
 */
const numbered = (addresses: string | null | undefined, name: string) =>
  inLine(addressesIn(addresses).map((to, place) => h(AppLink, { to, title: to }, () => `${name}${place + 1}`)))

const networkLinks = (coin: Linked) => inLine(networks.filter(([field]) => coin[field]).map(([field, title, iconClass]) =>
  h(AppLink, { to: coin[field], title, class: 'mediaLink' }, () => h(SvgIcon, { iconClass }))))

export const linkFacts: readonly Fact<Linked>[] = [
  { title: '官网地址', value: coin => numbered(coin.siteurl, '网站') },
  { title: '白皮书', value: ({ white_paper: to }) => to && h(AppLink, { to, class: 'two-lines' }, () => to) },
  {
    title: '区块站',
    tip: '指为用户提供浏览与查询该币种在区块链上所有信息的工具，包括币种的链上数据，交易记录等。区块站多为国外网站，国内用户可能无法正常打开',
    value: coin => numbered(coin.explorer, '区块站'),
  },
  { title: '社交网站', value: networkLinks },
  {
    title: '智能合约',
    tip: '请勿直接向该智能合约地址转账，此操作可能将导致您无法找回资产，从而造成不必要的损失，用户需自行负责。',
    // Looks the explorer up by the contract's platform; it is undefined until the explorers have
    // come, or when that net isn't among them.
    value: ({ contracts, explorers }) => rowsOf(contracts).map(contract => h(ContractLine, { contract, explorer: explorers?.get(contract.platform) })),
    // An empty array is truthy, so the value alone couldn't tell that there are no contracts.
    when: coin => coin.contracts?.length,
    wide: true,
  },
]
