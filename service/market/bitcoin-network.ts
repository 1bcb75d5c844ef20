import { swell } from './noise'

const BLOCK = 600
const ERA = 210_000
const ADJUSTMENT = 2016
const GENESIS = 1231006505
/** The fourth halving: blocks are counted from there. */
const known = { height: 840_000, time: 1713571767 }

const timeOf = (height: number) => known.time + (height - known.height) * BLOCK
const difficultyAt = (height: number) => Math.round(1.1e14 * (1 + 0.08 * swell(7, Math.floor(height / ADJUSTMENT) / 2)))

/** The chain at a time: a block comes every ten minutes. */
export function networkAt(now: number) {
  const height = known.height + Math.floor((now - known.time) / BLOCK)
  const halving = (Math.floor(height / ERA) + 1) * ERA
  return {
    blocks_count: height, reducehalf_block_count: halving, time: timeOf(halving), genesisblocktime: GENESIS,
    current_block_reward_count: 50 / 2 ** Math.floor(height / ERA), computing_power: difficultyAt(height) * 2 ** 32 / BLOCK,
  }
}
