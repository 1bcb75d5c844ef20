/*
 * Gives names to the figures of a coin, which arrive as a list told apart by position alone, and
 * defines the facts that are shown from them.
 */
import { h } from 'vue'
import Convert from '@/components/cells/Convert.vue'
import Percent from '@/components/cells/Percent.vue'
import type { Fact } from '@/components/facts/fact'
import type { IssuedCoin } from '@/core/api/wallet'
import { changeBetween } from '@/core/change'
import { stampText } from '@/core/time'

/** Names the figures of the service's list. A price of 0 is an unknown one, so no gain follows from it. */
export function figuresOf({ logo, symbol = '', data }: IssuedCoin) {
  // The gap skips the fifth entry, so supply is the sixth; the order here must match that of the
  // list. Without data every figure is undefined.
  const [price, change, issued, firstPrice, , supply] = data ?? []
  return { logo, symbol, price, change, issued, firstPrice, supply, gain: changeBetween(firstPrice, price || undefined) }
}

/**
 * The gain is compared with undefined, so a gain of 0 still shows its percentage.
 */
export const coinFacts: readonly Fact<ReturnType<typeof figuresOf>>[] = [
  { title: '发行时间', value: ({ issued }) => issued ? stampText(issued) : '' },
  { title: '初始价格', value: ({ firstPrice, gain }) => [h(Convert, { num: firstPrice, unit: 'usd', prefix: '$' }), ' ', gain !== undefined && h(Percent, { num: gain })] },
  { title: '流通量', value: ({ supply, symbol }) => h(Convert, { num: supply, unit: 'usd', endStr: ` ${symbol}` }) },
]
