/*
 * Works out the figures of the Bitcoin chain from the time alone. The height is counted from one
 * known block in steps of 600 seconds, and reward, difficulty and coming dates follow from it. The
 * remaining figures are drawn with the height, not the time, so all calls between two blocks use
 * the same inputs.
 */
import { createHash } from 'node:crypto'
import { between, pick, swell } from './noise'
import { DAY } from './time'

const BLOCK = 600
const ERA = 210_000
const ADJUSTMENT = 2016
const GENESIS = 1231006505
/** The fourth halving: blocks are counted from there. */
const known = { height: 840_000, time: 1713571767 }

const timeOf = (height: number) => known.time + (height - known.height) * BLOCK
/**
 * The next multiple above the height, never the height itself: 840,000 with a period of 210,000
 * gives 1,050,000.
 */
const nextOf = (period: number, height: number) => (Math.floor(height / period) + 1) * period
/**
 * Rounding down to whole periods keeps the difficulty the same for 2016 blocks.
 */
const difficultyAt = (height: number) => Math.round(1.1e14 * (1 + 0.08 * swell(7, Math.floor(height / ADJUSTMENT) / 2)))

/** The chain at a time: a block comes every ten minutes. */
export function networkAt(now: number) {
  const height = known.height + Math.floor((now - known.time) / BLOCK)
  const drawn = (low: number, high: number, place: number) => Math.round(between(low, high, height, place))
  // Halved once per era: 840,000 / 210,000 = 4, and 50 / 16 = 3.125.
  const reward = 50 / 2 ** Math.floor(height / ERA)
  const power = difficultyAt(height) * 2 ** 32 / BLOCK
  return {
    blocks_count: height, reducehalf_block_count: nextOf(ERA, height), time: timeOf(nextOf(ERA, height)),
    genesisblocktime: GENESIS, current_block_reward_count: reward,
    computing_power: power, computing_power_income: Number((reward * DAY / BLOCK * 1e12 / power).toFixed(8)),
    difficulty: difficultyAt(height), nextdifficultyestimated: difficultyAt(height + ADJUSTMENT), nextdifficultydate: timeOf(nextOf(ADJUSTMENT, height)),
    unconfirmed_txns24hcount: drawn(2e4, 9e4, 1), txnscount: height * 1187, txrate24h: drawn(400, 700, 2) / 100,
    volume_median: drawn(1.5e6, 1.7e6, 3), besttransactionfees: drawn(2, 30, 4) / 1e5,
    block_size: drawn(1.2e6, 1.9e6, 5), new_confirmed_txns24hcount: 1, new_txns24hcount: drawn(2000, 4500, 6),
    new_announcer: pick(['北辰矿池', '远山矿池', 'Unknown'], height, 7), new_broadcast_time: timeOf(height),
    new_broadcast_hashaddr: createHash('sha256').update(String(height)).digest('hex').slice(19).padStart(64, '0'),
  }
}
