import { uniq } from 'es-toolkit'
import { findCoin } from './coins'
import { contractsAt, labelsOf, spotPairsAt } from './exchange-facts'
import { listingsUntil, sales, type Sale } from './listings'
import { between, chance, seedOf } from './noise'
import { anchor, DAY } from './time'
import type { Exchange } from './exchanges'

const tokens: Record<string, string> = { binance: 'binance-coin', okex: 'okb', huobipro: 'ht' }
export const tokenOf = ({ code }: Exchange) => findCoin(tokens[code] ?? '')

const coinsAt = (exchange: Exchange) => uniq(spotPairsAt(exchange).map(pair => pair.coin))

/** Its pairs with the time of their listing, the newest first: those on new coins, and a few on old ones. */
export function listedPairsAt(exchange: Exchange, now: number) {
  const times = new Map(listingsUntil(now).filter(listing => listing.exchange.code === exchange.code).map(({ coin, time }) => [coin, time]))
  return [...spotPairsAt(exchange), ...contractsAt(exchange)].flatMap((pair) => {
    const seed = seedOf(pair.id)
    const isLate = pair.coin.standing !== 'unrecorded' && chance(seed, 90) < 0.3
    const time = times.get(pair.coin) ?? (isLate ? Math.max(pair.coin.since, Math.floor(anchor - 180 * DAY * chance(seed, 91))) : 0)
    return time ? [{ pair, time }] : []
  }).sort((one, other) => other.time - one.time)
}

/** Its sales, the newest first. The three largest have sold some of the older tokens too. */
export function salesAt(exchange: Exchange): Sale[] {
  const seller = (seed: number) => Object.keys(tokens)[Math.floor(9 * chance(seed, 92))]
  const older = coinsAt(exchange).filter(coin => coin.isToken && coin.standing === 'ranked' && seller(coin.seed) === exchange.code)
    .map(coin => ({ coin, exchange, begins: coin.since - 3 * DAY, ends: coin.since - DAY, offered: Math.round(coin.totalSupply * between(0.02, 0.2, coin.seed, 55)) }))
  return [...sales().filter(sale => sale.exchange.code === exchange.code), ...older].sort((one, other) => other.begins - one.begins)
}

/** The coins that it hands out for pledges, the newest first: one every ten days, the first still to come. */
export const minedAt = (exchange: Exchange) => !labelsOf(exchange).includes('mining') ? [] : coinsAt(exchange)
  .filter(coin => coin.standing === 'ranked' && chance(coin.seed ^ exchange.seed, 93) < 0.65)
  .map((coin, place) => ({ coin, begins: anchor + (4 - 10 * place) * DAY + DAY / 3 }))
