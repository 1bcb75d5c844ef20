/*
 * Produces the holder pages of a coin: the largest addresses, how concentrated the supply is, its
 * daily history, and the balances on exchanges. Everything is drawn from the coin's seed, so
 * repeated requests show the same addresses. A request first picks a net, which `onNet` turns into
 * a smaller coin with a seed of its own; `sharesAt` then spreads the concentration over a hundred
 * places, and both the summary and the address list are built on those shares.
 */
import { createHash } from 'node:crypto'
import { range, round, sum } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { hasHolders } from '../market/coin-facts'
import { exchanges, findExchange } from '../market/exchanges'
import { between, chance, seedOf, swell } from '../market/noise'
import { contractAddress, netsOf } from '../market/profiles'
import { holdersAt } from '../market/projects'
import { DAY, dayNumber, HOUR, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'

const LETTERS = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz'

/** An address as its chain writes it: in hexadecimal on Ethereum and the nets that are like it, else in letters. */
function addressOf(name: string, isHexadecimal: boolean): string {
  // SHA-1 gives 20 bytes, which is just the length of an Ethereum address: 40 hexadecimal digits
  // after `0x`.
  if (isHexadecimal) return `0x${createHash('sha1').update(name).digest('hex')}`
  // Each of the 32 bytes picks one letter, 33 characters with the leading 1. A byte of 60 wraps
  // round to index 2, the letter 3.
  return `1${Array.from(createHash('sha256').update(name).digest(), byte => LETTERS[byte % LETTERS.length]).join('')}`
}

/** A coin as it is held on the net at a place of its list; the first net is the one that the boards count. */
const onNet = (coin: Coin, place: number): Coin => ({ ...coin, seed: coin.seed + place, supply: coin.supply / 9 ** place })

/** The shares of the hundred largest addresses, in per cent. */
function sharesAt(coin: Coin, time: number): number[] {
  // The exponent depends on the coin but not on the time, so the proportions between the places
  // stay fixed. With an exponent of 1 the second address would hold half as much as the first.
  const weights = range(1, 101).map(place => place ** -between(0.7, 1.2, coin.seed, 211))
  // Scaled so that the hundred shares add up to the concentration, which makes `top100rate` equal
  // to it after rounding.
  const scale = holdersAt(coin, time).concentration / sum(weights)
  return weights.map(weight => weight * scale)
}

export function spreadAt(coin: Coin, time: number) {
  const shares = sharesAt(coin, time)
  const top = (count: number) => round(sum(shares.slice(0, count)), 2)
  return { addrcount: holdersAt(coin, time).addresses, top10rate: top(10), top20rate: top(20), top50rate: top(50), top100rate: top(100) }
}

const largest = (coin: Coin, isHexadecimal: boolean, now: number) => sharesAt(coin, now).map((share, place) => {
  // One draw settles several traits, so they overlap on purpose of the ranges: below 0.1 lies
  // inside the exchange range below 0.25, and above 0.92 lies inside the contract range above
  // 0.75.
  const kind = chance(coin.seed, 1000 + place)
  // For tokens the fourth-largest address is the burnt one, and it is never given to an exchange.
  const isBurnt = coin.isToken && place === 3
  const owner = kind < 0.25 && !isBurnt ? exchanges()[place % 9] : undefined
  // Shares are in per cent: 0.5 of a supply of 21,000,000 is 105,000 coins.
  const quantity = round(coin.supply * share / 100, 4)
  return {
    address: addressOf(`${coin.seed} ${place}`, isHexadecimal), quantity, percentage: round(share, 2),
    change: chance(coin.seed, 1100 + place) < 0.35 ? 0 : round(quantity * between(-0.2, 0.2, coin.seed, 1200 + place), 4),
    platform: owner?.code ?? '', platform_name: owner ? owner.nameZh || owner.name : '', addressflag: kind < 0.1 ? '冷钱包' : kind > 0.92 ? '基金会' : '',
    destroy: isBurnt, iscontract: coin.isToken && kind > 0.75,
  }
})

/** The order of the exchanges differs from day to day, and some balances never move. */
function balancesText(coin: Coin, time: number): string {
  // The places 4, 9 and 14 get no swing, so their balance is the same at both times that are
  // compared.
  const data = exchanges().slice(0, 16).map(({ code, weight, seed }, place) => ({
    Exchange: code, Balance: (coin.supply * weight / 4000 * (1 + (place % 5 === 4 ? 0 : 0.2 * swell(coin.seed + seed, time / DAY)))).toFixed(4),
  }))
  // The sort key comes from the exchange and the time alone, so the same time gives the same order
  // again.
  return JSON.stringify({ Time: time, data: data.sort((one, other) => chance(seedOf(one.Exchange), time) - chance(seedOf(other.Exchange), time)) })
}

export const holders: Endpoints = {
  coinHolders: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    // Coins without holder data get nulls, but `holdcoin` stays an object with an empty `list`.
    if (!hasHolders(quote)) return { top: null, maincoins: null, toplist: null, holders: null, flows: null, holdcoin: { list: null } }
    const nets = netsOf(quote)
    const net = params.has('mainnetcode') ? params.choice('mainnetcode', nets) : nets[0]
    // Place 0 leaves seed and supply as they are; place 2 would divide the supply by 81.
    const coin = onNet(quote, net ? nets.indexOf(net) : 0)
    // With no net known, the start of the coin's code decides how addresses are written.
    const toplist = largest(coin, net ? net !== 'SOL' : quote.code.startsWith('ethereum'), context.now)
    // `toSorted` copies, so `toplist` and `holders` keep their order by size while `flows` is
    // ordered by the size of the change, whichever its sign.
    return {
      top: spreadAt(coin, context.now),
      maincoins: nets.map((maincoin, place) => ({ maincoin, contractaddress: maincoin === 'HECO' ? '' : contractAddress(quote, place) })),
      toplist, holders: toplist.slice(0, 10), flows: toplist.toSorted((one, other) => Math.abs(other.change) - Math.abs(one.change)).slice(0, 10),
      holdcoin: { list: lastDays(30, context.now, coin.since).map(time => ({ updatedate: dayNumber(time), ...spreadAt(coin, time) })) },
    }
  },
  getHotCoinData: (params, context) => {
    const quote = askedQuote(params.choice('code', ['sushi', 'yearnfinance']), context)
    // Rounded down to five minutes, so requests within that span get identical texts: 1000 becomes
    // 900.
    const counted = context.now - context.now % (HOUR / 12)
    return { lastVal: balancesText(quote, counted), dayBeforeVal: balancesText(quote, counted - DAY) }
  },
  // Unknown codes drop out, and the rest keep the order in which they were asked for.
  exchangebaselist: (params, context) => params.required('exchangeCodeArr').split(',').flatMap(code => findExchange(code) ?? [])
    .map(({ name, nameZh, logo }) => ({ native_name: nameZh || name, logo: exchangeLogo(context, logo) })),
}
