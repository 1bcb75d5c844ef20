/*
 * Supplies the charts on an exchange's page: money flows, volume by coin, pool shares and
 * followers. The first three start from trading, which merges spot pairs and contracts into flows
 * sorted by volume. Two of them then reduce the flows with sharesOf to nine parts and a rest.
 * Follower counts use only the exchange's weight and seed.
 */
import { groupBy, range, sumBy } from 'es-toolkit'
import { tells } from '../exchange-profile'
import { contractsAt, isDex, spotPairsAt } from '../market/exchange-facts'
import { turnover } from '../market/futures'
import { between, swell } from '../market/noise'
import { DAY, midnight } from '../market/time'
import { askedExchange } from '../rows'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Exchange } from '../market/exchanges'

/** What the exchange that is asked for trades against what, spot pairs and contracts together, the busiest first. */
function trading(params: ParamsOf<'exchangeFlow'>, context: Context) {
  const house = askedExchange(params.required('code'), context)
  // The key merges a coin's spot pair with its contracts against the same market, so 'BTC/USDT'
  // becomes one flow.
  const alike = groupBy([...spotPairsAt(house), ...contractsAt(house)], pair => `${pair.coin.symbol}/${pair.market}`)
  const flows = Object.entries(alike).map(([name, pairs]) => {
    const [source = '', target = ''] = name.split('/')
    return { source, target, volume: turnover(pairs, context.now) }
  })
  return { house, flows: flows.sort((one, other) => other.volume - one.volume) }
}

/** The nine largest parts of a whole, and the rest as one without a name. */
function sharesOf(parts: { name: string, amount: number }[], whole = sumBy(parts, part => part.amount)) {
  const sorted = parts.toSorted((one, other) => other.amount - one.amount)
  // The rest is the whole less the nine, not the sum of the remaining parts. If a caller passes a
  // whole of 1,000 and the nine make 900, the rest is 100 with a share of 10. Nine parts or fewer
  // get no rest.
  const rest = sorted.length > 9 ? [{ name: '', amount: whole - sumBy(sorted.slice(0, 9), part => part.amount) }] : []
  return [...sorted.slice(0, 9), ...rest].map(part => ({ ...part, share: Number((100 * part.amount / whole).toFixed(4)) }))
}

function fansOf(house: Exchange, network: number, daysAgo: number): number {
  if (!tells(house, 150 + network, 0.6)) return 0
  // Later networks are smaller: the divisor is 1, 6 and 11 for networks 0, 1 and 2.
  const today = house.weight * between(8e3, 3e4, house.seed, 153 + network) / (1 + 5 * network)
  // The count shrinks steadily into the past: 45 days ago gives 0.95 of today's figure, give or
  // take the small swell.
  return Math.round(today * (1 - daysAgo / 900 + 0.008 * swell(house.seed + network, daysAgo / 9)))
}

export const exchangeCharts: Endpoints = {
  exchangeFlow: (params, context) => {
    const { flows } = trading(params, context)
    // Flows arrive sorted, so cutting after the filter keeps the busiest in those markets.
    const pricedIn = (most: number, ...markets: string[]) => flows.filter(({ target }) => markets.includes(target)).slice(0, most)
    return { basis: pricedIn(5, 'BTC'), currency: pricedIn(3, 'USD', 'EUR', 'KRW', 'JPY', 'GBP'), stable: pricedIn(10, 'USDT', 'USDC', 'DAI') }
  },
  exchangeVolPieChar: (params, context) => {
    const { house, flows } = trading(params, context)
    const coins = Object.entries(groupBy(flows, flow => flow.source))
    // The exchange's own volume is the whole here, so shares refer to it and not to the sum of the
    // flows.
    return sharesOf(coins.map(([name, flows]) => ({ name, amount: sumBy(flows, flow => flow.volume) })), house.volume)
      .map(({ name, amount, share }) => ({ symbol: name || 'Other', vol: amount, volpercent: share }))
  },
  exchange_flow_rate: (params, context) => {
    const { house, flows } = trading(params, context)
    if (!isDex(house)) return null
    return sharesOf(flows.map(({ source, target, volume }, place) => ({ name: `${source}/${target}`, amount: volume * between(2, 5, house.seed, 160 + place) })))
      .map(({ name, amount, share }) => {
        // The rest has a blank name, which splits into a single piece; the defaults then keep both
        // fields strings.
        const [pair1 = '', pair2 = ''] = name.split('/')
        return { pair1, pair2, liquid: amount, rate: share }
      })
  },
  exchanegFans: (params, context) => {
    const house = askedExchange(params.required('code'), context)
    const today = midnight(context.now, 8)
    // Counts down from 89 to 0, which gives 90 rows with the oldest first.
    return { klines: range(89, -1, -1).map(ago => [today - ago * DAY, fansOf(house, 0, ago), fansOf(house, 1, ago), fansOf(house, 2, ago)]) }
  },
}
