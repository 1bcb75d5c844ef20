// The projects of DeFi, each a coin or a decentralised exchange of the market, and what is locked in them. Amounts are in US dollars.
import { once, sumBy } from 'es-toolkit'
import { findCoin } from './coins'
import { isDex } from './exchange-facts'
import { exchanges } from './exchanges'
import { between, seedOf, swell } from './noise'
import { priceAt } from './prices'
import { anchor, DAY } from './time'
import type { ChainNumber } from '../../app/core/api/defi'

export const ALL = 1
const [DEX, LENDING] = [2, 3]
export const categories: Record<number, string> = { [ALL]: '全部', [DEX]: 'DEX', [LENDING]: '借贷', 4: '衍生品', 5: '资产', 6: '支付' }

export interface DefiProject {
  /** Of its coin, or of its exchange. */
  code: string
  name: string
  isExchange: boolean
  /** File under `logo/1/` for a coin, under `logo/2/` for an exchange. */
  logo: string
  chain: ChainNumber
  category: number
  seed: number
  /** What is locked in it these days. */
  size: number
}

/** By chain number: the size of a large project, and the coins of each category from `DEX` on. Not every chain has every category. */
const table: [ChainNumber, number, string[]][] = [
  [0, 6e9, ['uniswap curve sushi balancer bancor 1inchtoken loopring kyber-network 0x', 'maker aave-new compound nexo',
    'synthetix-network-token uma augur gnosis-gno', 'wrapped-bitcoin yearnfinance republic-protocol', 'matictoken omisego request']],
  [1, 9e7, ['sushi elastos', 'nuls aelf', 'cortex', 'huobi-usd']],
  [2, 9e8, ['1inchtoken sushi babydoge', 'swipe ankr-network', 'bandprotocol', 'safepal safemoon', 'utrust']],
  [3, 2e7, ['sushi', 'wanchain', '', 'waykichain']],
]

export const defiProjects = once((): DefiProject[] => table.flatMap(([chain, large, lists]) => {
  const ofCoins = lists.flatMap((codes, at) => codes.split(' ').flatMap(code => findCoin(code) ?? [])
    .map(({ code, name, logo }, place) => ({ code, name, logo, isExchange: false, category: DEX + at, place: place + at / 2 })))
  const ofExchanges = exchanges().filter(isDex).filter((_, at) => at % table.length === chain)
    .map(({ code, name, logo }, place) => ({ code, name, logo, isExchange: true, category: DEX, place: place + 3 }))
  return [...ofCoins, ...ofExchanges].map(({ place, ...project }) => {
    const seed = seedOf(`${chain} ${project.code}`)
    return { ...project, chain, seed, size: large * between(0.6, 1.4, seed, 1) / (1 + place) ** 1.4 }
  })
}))

export const projectsOn = (chain: ChainNumber) => defiProjects().filter(project => project.chain === chain)

/** Without a chain, the first that the project is on. */
export const findDefiProject = (code: string, chain?: ChainNumber) =>
  defiProjects().find(project => project.code === code && (chain ?? project.chain) === project.chain)

/** The first day of the records. */
export const DEFI_SINCE = Date.UTC(2017, 7, 1) / 1000
const BOOM = Date.UTC(2020, 11, 1) / 1000

/** All of DeFi against these days: next to nothing before its boom, and since then it moves with the ether. */
function tideAt(time: number): number {
  const ether = findCoin('ethereum')
  const price = ether ? priceAt(ether, time) / priceAt(ether, anchor) : 1
  return price ** 0.7 * (0.002 + 1 / (1 + Math.exp((BOOM - time) / (110 * DAY))))
}

const ownAt = ({ size, seed }: DefiProject, time: number) => size * (1 + 0.2 * swell(seed, time / DAY / 20) + 0.03 * swell(seed + 1, time / DAY))

export const lockedAt = (project: DefiProject, time: number) => Math.round(tideAt(time) * ownAt(project, time))

/** All that is locked on a chain. */
export const chainLockedAt = (chain: ChainNumber, time: number) => Math.round(tideAt(time) * sumBy(projectsOn(chain), project => ownAt(project, time)))

/** The platforms that lend: exchanges, since their rows lead to an exchange's page. */
export const lenders = once((): DefiProject[] => exchanges().filter(isDex).slice(0, 6).map(({ code, name, logo }, place) => ({
  code, name, logo, isExchange: true, chain: 0, category: LENDING, seed: seedOf(`lender ${code}`), size: 7e9 / (1 + place) ** 1.3,
})))

/** What a platform has lent of its deposits, which are `lockedAt`. */
export const lentAt = (lender: DefiProject, time: number) =>
  Math.round(lockedAt(lender, time) * (between(0.3, 0.55, lender.seed, 2) + 0.04 * swell(lender.seed + 2, time / DAY / 7)))
