/*
 * Lists the gas cards and writes their two texts from a chain's gas entry. Both texts fall back to
 * '--' when their figure is missing, so a card can be drawn before its entry is there.
 */
import type { ChainNumber, DefiGasEntry } from '@/core/api/defi'
import { asSent } from '@/core/format'
import { pageSettings } from '@/core/settings'

interface GasCard {
  chain: ChainNumber
  icon: string
  explorer: string
  address: string
  /** What fees are paid in. */
  coin: string
  /** Stands for a gas price of 0. */
  unknown?: string
}

const { eth, bsc, heco } = pageSettings.gasExplorers

export const gasCards: readonly GasCard[] = [
  { chain: 0, icon: 'logo_etherscan', explorer: 'Etherscan', address: eth, coin: 'ETH' },
  { chain: 2, icon: 'logo_bscscan', explorer: 'BscScan', address: bsc, coin: 'BNB', unknown: '未有数据' },
  { chain: 1, icon: 'logo_hecoInfo', explorer: 'HecoInfo', address: heco, coin: 'HT' },
]

/**
 * A gas price of 0 gives way to `unknown` only on a card that has one; on the others it is written
 * as a figure.
 */
export function priceText({ unknown }: Pick<GasCard, 'unknown'>, entry?: DefiGasEntry): string {
  if (entry?.gas === undefined) return '--'
  return unknown && !entry.gas ? unknown : `${asSent(entry.gas)} gwei`
}

const decimalsOf = (dollars: number) => dollars >= 100 || dollars < 0.0001 ? 8 : dollars >= 0.1 ? 4 : 6

/** The usual fee in the chain's coin, and in US dollars. */
export function feeText({ coin }: Pick<GasCard, 'coin'>, entry?: DefiGasEntry): string {
  const { gasprice: fee, lastusdt } = entry ?? {}
  if (fee === undefined) return '--'
  // A coin price of 0 counts as missing, so the dollars read '--' and not $0.
  const dollars = lastusdt ? fee * lastusdt : undefined
  return `${fee.toFixed(8)} ${coin}(${dollars === undefined ? '--' : `$${dollars.toFixed(decimalsOf(dollars))}`})`
}
