// The chains that have a zone. One record drives a zone, its table and the pages of its projects.
import type { ChainNumber, LockupListReply } from '@/core/api/defi'
import type { ApiReply, Call } from '@/core/request'

export const DEFI_ROUTE = 'data-defi'
const DEFI_PATH = '/data/defi/'

type AskList = (call: Call, typeid: number) => Promise<ApiReply<LockupListReply> | undefined>

/** What sets the pages of a chain's projects apart. */
interface ProjectPages {
  /** Name of their route. */
  route: string
  /** Stands in the way back, between the zone and the project. */
  crumb?: string
  /** Sent with the request for a project's record, if anything is. */
  defitype?: ChainNumber
  /** The projects of a category. */
  askRelated: AskList
  /** Of related projects that share a name, only the first shows. */
  dropsRepeats: boolean
  /** Has the gas line, the range buttons and the chart. */
  hasHistory: boolean
}

export interface Chain {
  /** Its segment in a project's address. */
  key: 'eth' | 'bsc' | 'heco' | 'oec'
  /** Its place among the tabs, which isn't the service's `number`. */
  tab: number
  number: ChainNumber
  /** Text of its tab. */
  zone: string
  heading: string
  introduction: string
  /** The zone's projects of a category. */
  askZone: AskList
  /** The table's columns behind the locked value. */
  columns: readonly ('today' | 'share' | 'change' | 'trades' | 'addresses')[]
  /** Stands in the table for a missing category. */
  noCategory?: string
  project: ProjectPages
}

const per_page = 100

/** All chains but Ethereum are asked alike. */
const sideChain = (key: Chain['key'], number: ChainNumber, zone: string): Pick<Chain, 'key' | 'number' | 'zone' | 'askZone' | 'project'> => ({
  key, number, zone,
  askZone: (call, typeid) => call('newHeBscLockupList', { defiType: number, typeid, per_page }),
  project: {
    route: `data-defi-${key}-code`, crumb: zone, defitype: number, dropsRepeats: true, hasHistory: false,
    askRelated: (call, typeid) => call('newLockupList', { typeid, defitype: number }),
  },
})

export const ethereum: Chain = {
  key: 'eth', tab: 0, number: 0, zone: '以太坊专区', columns: ['today', 'share'],
  heading: '什么是以太坊区块链Etherscan(ETH)?',
  introduction: '以太坊是一个开放的分布式区块链应用平台，任何人都可以在上面构建和使用去中心化应用，过程透明、不受审查、无需许可。'
    + '它受比特币启发，于2013至2014年间首次提出，目标是建立一个更全球化、更自由、更可靠的互联网。',
  askZone: (call, typeid) => call('newLockupList_eth', { per_page, typeid, defitype: 0 }),
  project: {
    route: 'data-defi-eth-code', crumb: 'Etherscan', dropsRepeats: true, hasHistory: true,
    askRelated: (call, typeid) => call('newLockupList_eth', { typeid, defitype: 0 }),
  },
}

/** In the order of their tabs. */
export const chains: readonly Chain[] = [
  ethereum,
  {
    ...sideChain('bsc', 2, 'Bsc专区'), tab: 1, columns: ['change', 'trades'],
    heading: '什么是币安智能链Binance Smart Chain(BSC)?',
    introduction: '币安智能链是一条与币安链并行运行的区块链，兼容以太坊虚拟机，支持创建智能合约和质押BNB。',
  },
  {
    ...sideChain('heco', 1, 'Heco专区'), tab: 2, columns: ['trades', 'addresses'],
    heading: '什么是火币生态链Huobi ECO Chain(HECO)?',
    introduction: 'HECO是一条去中心化、高效节能的公链，也是火币开放平台推出的首个产品，在支持高性能交易的基础上兼容智能合约。',
  },
  {
    ...sideChain('oec', 3, 'OEC专区'), tab: 3, columns: ['change', 'trades'], noCategory: '--',
    heading: '什么是OEC生态链OKExChain(OEC)？',
    introduction: 'OKExChain是基于Cosmos SDK构建的高性能公链，同时支持Cosmos wasm和EVM两种虚拟机。其基础代币OKT用于支付Gas费、选举超级节点和参与治理。',
  },
]

/** A project whose address names no chain stands under Ethereum's zone. */
const unnamed: Chain = {
  ...ethereum,
  project: { route: 'data-defi-code', dropsRepeats: false, hasHistory: true, askRelated: (call, typeid) => call('newLockupList', { typeid }) },
}

/** The chain of a project's page, by the name of its route. */
export const chainOfRoute = (name: unknown) => chains.find(({ project }) => project.route === name) ?? unnamed

export const projectPath = ({ key }: Chain, code: string) => `${DEFI_PATH}${key}/${encodeURIComponent(code)}/`

/** The chain's zone, opened at a category if one is given. */
export const zonePath = ({ tab }: Chain, category?: number) =>
  `${DEFI_PATH}?tab=${tab}${category === undefined ? '' : `&exchangeType=${category}`}`
