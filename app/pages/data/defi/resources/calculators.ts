// The arithmetic of the two calculators. Figures come as they were typed, and an empty one counts as 0.

const periods = [['分钟', 365 * 24 * 60], ['小时', 365 * 24], ['天', 365], ['月', 12], ['年', 1]] as const

/** An annual rate in per cent, spread evenly over shorter periods, and what a sum earns in each. */
export const periodEarnings = (money: string, apy: string) => periods.map(([period, perYear]) => {
  const rate = Number(apy || NaN) / perYear
  if (Number.isNaN(rate)) return { period, rate: '--', earnings: '--' }
  return { period, rate: perYear === 1 ? apy : rate.toFixed(10), earnings: (rate * Number(money) / 100).toFixed(3) }
})

/** How many times its former price an asset costs, after a change in per cent. */
export const growthByChange = (change: string) => 1 + Number(change) / 100

export const growthByValue = (stored: string, now: string) => Number(now) / Number(stored)

/** What a pool of two assets is worth less than the same assets held, in per cent. `weight` is the first one's share of it, in per cent too. */
export function impermanentLoss(firstGrowth: number, secondGrowth: number, weight: string): string {
  const ratio = firstGrowth / secondGrowth
  const share = Number(weight) / 100
  const loss = Math.abs(1 - ratio ** share / (share * ratio + (1 - share)))
  return loss < 1e8 ? (100 * loss).toFixed(8) : '--'
}
