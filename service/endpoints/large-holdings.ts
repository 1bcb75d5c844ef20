/*
 * Reports on large bitcoin holdings: the wallets of an estate with their transfers, and holdings
 * by companies and funds. Both are generated from fixed seeds and tables, so amounts and addresses
 * repeat from call to call. `estateOf` builds wallets and transfers together, and the sum and the
 * detail endpoint both take their data from it, which keeps totals and transfers in agreement.
 */
import { range, round, sumBy } from 'es-toolkit'
import { between, chance, seedOf } from '../market/noise'
import { anchor, DAY } from '../market/time'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Params } from '../params'

/** For each coin: the day on which the holdings were counted, its closing price, and how many addresses have been spent from. */
const ESTATES = {
  'bitcoin': { since: Date.UTC(2014, 1, 7) / 1000, close: 703.57, spent: 7 },
  'bitcoin-cash': { since: Date.UTC(2017, 7, 1) / 1000, close: 380.01, spent: 3 },
}
const LETTERS = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz'

/** The fork gave the same addresses the same amounts of both coins. Every other one that was spent from is empty. */
function estateOf(params: Params<'coincode'>) {
  const code = params.choice('coincode', ['bitcoin', 'bitcoin-cash'] as const)
  const { since, close, spent } = ESTATES[code]
  const wallets = range(14).map((place) => {
    // The seed leaves out the coin, and that is what gives both coins the same addresses and
    // amounts.
    const seed = seedOf(`cold wallet ${place}`)
    // `charAt` cuts off the fraction, so a draw of 0.5 picks index 29. With the leading 1 an
    // address has 34 characters.
    const address = `1${range(33).map(at => LETTERS.charAt(chance(seed, at) * LETTERS.length)).join('')}`
    const totalAmount = round(between(6000, 23000, seed, 40), 4)
    // An even place spends 0.5, 0.3 and 0.2, the whole; an odd one skips the first and keeps half.
    // Of 10,000 coins an odd wallet sends 3,000 and 2,000. Adding `spent` to the seed gives the
    // two coins different transfer times.
    const transfers = (place < spent ? [0.5, 0.3, 0.2].slice(place % 2) : []).map((share, step) => ({
      address, variation: -round(totalAmount * share, 8), tickerTime: anchor - Math.round(between(2, 900, seed + spent, step) * DAY),
    }))
    const variation = round(sumBy(transfers, transfer => transfer.variation), 8)
    // A wallet without transfers shows the day of the count, since `since` is then the only
    // candidate.
    const latestTime = Math.max(since, ...transfers.map(({ tickerTime }) => tickerTime))
    // Rounding clears the remainders of floating-point sums, so an emptied wallet has exactly 0
    // and is not counted in `remainnum`.
    return { transfers, row: { address, totalAmount, remainAmount: round(totalAmount + variation, 6), status: variation ? 1 : 0, variation, latestTime } }
  })
  // Newest first: `mtgox_sum` takes the first entry as the latest transfer.
  const transfers = wallets.flatMap(wallet => wallet.transfers).sort((one, other) => other.tickerTime - one.tickerTime)
  return { code, close, list: wallets.map(({ row }) => row), transfers }
}

/**
 * `largest` is the amount of the first name; the order of the names therefore sets their rank.
 */
const KINDS = [
  { id: 0, typename: 'ListedCompany', largest: 152_800, names: 'Corvane Systems,Halden Digital,Orrin Motors,Tessaly Mining,Brightmoor Pay,Kitsuno Games,Norvik Hash,Aldergate Capital,澜图科技,Pellam Labs' },
  { id: 1, typename: 'Private', largest: 64_000, names: 'Quillon Holdings,Varda Foundation,Stonewick Group,云杉资本,Marrow Ventures' },
  { id: 2, typename: 'ETF', largest: 31_000, names: 'Lindell Bitcoin ETF,Ashgrove Bitcoin Fund,Fenwright Physical Bitcoin' },
]
const COUNTRIES = ['美国', '加拿大', '美国', '', '德国', '日本', '挪威']

export const largeHoldings: Endpoints = {
  mtgox_sum: (params, context) => {
    const { code, close, list, transfers } = estateOf(params)
    const total = sumBy(list, row => row.totalAmount)
    const remain = sumBy(list, row => row.remainAmount)
    // The total is valued at the closing price of the day of the count, the remainder at today's
    // price.
    return {
      total, totalprice: total * close, remain, remainprice: remain * askedQuote(code, context).price,
      addrnum: list.length, remainnum: list.filter(row => row.remainAmount).length, lastest: transfers[0], list,
    }
  },
  mtgox_detail: params => ({ list: params.page(estateOf(params).transfers).rows }),
  corpholding_type: () => KINDS.map(({ id, typename }) => ({ id, typename })),
  btcHolding: (params, context) => {
    const { price, value, supply } = askedQuote(params.choice('code', ['bitcoin']), context)
    const chosen = params.choice('typeid', KINDS.map(({ id }) => id))
    const corplist = KINDS.filter(({ id }) => id === chosen).flatMap(({ typename, largest, names }) => names.split(',').map((name, place) => {
      const seed = seedOf(name)
      // Amounts fall steeply with rank: from 64,000 the second gets about 19,700. The number of
      // decimals cycles through 0, 1 and 2.
      const amount = round(largest / (place + 1) ** 1.7, place % 3)
      // Every third holder shows no change over the week.
      const before = place % 3 === 2 ? amount : round(amount * between(0.9, 1.02, seed, 2), 2)
      // Names without Latin letters end up with an empty code, and the proportions are fractions
      // of the supply, not per cent.
      return {
        name, code: typename === 'Private' ? '' : name.replace(/[^a-z]/gi, '').slice(0, 4).toUpperCase(), country: COUNTRIES[place % COUNTRIES.length],
        amount, amount_7d: before, link: place % 4 === 3 ? '' : `https://filings.example.com/${chosen}/${place}`,
        cost: place % 5 === 4 ? 0 : Math.round(amount * price * between(0.3, 1.3, seed, 1)),
        marketcapproportion: amount / supply, marketcapproportion_7d: before / supply,
      }
    }))
    return { corplist, last_usd: price, marketcap_usd: value, updatetime: context.now }
  },
}
