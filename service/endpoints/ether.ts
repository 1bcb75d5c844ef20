/*
 * Builds the Ethereum data page in one answer: current figures, several charts over a chosen span
 * and a closing summary. Staking, issue and burning are functions of time alone, so charts and
 * summary agree wherever their times meet. Dollar amounts from the DeFi side are converted to
 * ether at the price of the same moment.
 */
import { range, round, sumBy } from 'es-toolkit'
import { chainLockedAt, lenders, lockedAt } from '../market/defi'
import { gasAt, stakedAt } from '../market/ether'
import { heldAt } from '../market/fund'
import { swell } from '../market/noise'
import { neat, priceAt } from '../market/prices'
import { DAY, HOUR, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'

/** Days of history that each span (`datetype`) holds. */
const spans = { 1: 30, 2: 90, 3: 365 }
const TRANSFER_GAS = 21_000
/**
 * Date.UTC counts months from zero, so 7 is August, and the division turns milliseconds into
 * seconds. Charts begin no earlier than this, and burnedBy counts from it.
 */
const LONDON = Date.UTC(2021, 7, 5) / 1000

/** In per cent a year: the more is staked, the less it brings. */
const stakingRateAt = (time: number) => 15_653 / Math.sqrt(stakedAt(time))
/**
 * With 9,000,000 staked the yearly rate is about 5.22 per cent, so a day brings about 1,287 before
 * the swell of 3 per cent.
 */
const issuedAt = (time: number) => neat(stakedAt(time) * stakingRateAt(time) / 100 / 365 * (1 + 0.03 * swell(31, time / DAY)))
/** All that was burned until then. The swell is too slow to make it shrink. */
const burnedBy = (time: number) => Math.round((time - LONDON) / DAY * 2300 + 5000 * swell(32, time / (9 * DAY)) + 250 * swell(33, time / DAY))

export const ether: Endpoints = {
  ethData: (params, context) => {
    const { now } = context
    const quote = askedQuote('ethereum', context)
    const days = lastDays(spans[params.choice('datetype', [1, 2, 3])], now, LONDON)
    const index = (time: number) => priceAt(quote, time)
    // the DeFi pages tell the same amounts in dollars
    const inEther = (dollars: number, time: number) => Math.round(dollars / index(time))
    const lent = inEther(sumBy(lenders(), lender => lockedAt(lender, now)), now)
    // The second item is in hundredths of a per cent: 5.22 is sent as 522. In kline_day_destroy
    // the burn is the difference between two running totals a day apart, and the 30-day span
    // yields 30 rows, not 60.
    return {
      data: [0, Math.round(100 * stakingRateAt(now)), stakedAt(now), round(1.9 + 0.4 * swell(34, now / DAY), 2), lent] as const,
      kline: days.map((time) => {
        const [staked, inDefi, inTrust] = [stakedAt(time), inEther(chainLockedAt(0, time), time), heldAt(quote, time)]
        // The third item is the sum of the three after it.
        return [time, index(time), staked + inDefi + inTrust, staked, inDefi, inTrust] as const
      }),
      kline_gas: days.map(time => [time, gasAt(time), gasAt(time) * TRANSFER_GAS / 1e9] as const),
      kline_miner: days.map(time => [time, neat(gasAt(time) * (230 + 40 * swell(35, time / DAY)))] as const),
      kline_bale: range(-47, 1).map(hour => now + hour * HOUR).map(time => [time, Math.round(150_000 + 40_000 * swell(22, time / 600))] as const),
      kline_destroy: days.map(time => [time, index(time), burnedBy(time)] as const),
      kline_day_destroy: days.slice(-60).map(time => [time, index(time), issuedAt(time), burnedBy(time) - burnedBy(time - DAY)] as const),
      stat: { pledge: stakedAt(now), destroy: burnedBy(now), gas: gasAt(now), time: now },
    }
  },
}
