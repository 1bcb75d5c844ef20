/*
 * Shows what an exchange holds: an overview with trends and shares, a paged list of coins and a
 * paged list of wallets. Every request passes through askedDiscloser, which refuses exchanges that
 * disclose nothing and adds the holdings and their total. Wallets are not stored but derived from
 * the exchange's seed and that total, so the overview's shares by net and the wallet pages rest on
 * the same list.
 */
import { groupBy, range, sum, sumBy } from 'es-toolkit'
import { coinLogo } from '../endpoint'
import { discloses } from '../market/exchange-facts'
import { daysOf, formerly, holdingsOf } from '../market/exchange-past'
import { between, chance, pick } from '../market/noise'
import { neat } from '../market/prices'
import { DAY } from '../market/time'
import { Refusal } from '../params'
import { askedExchange } from '../rows'
import type { Point } from '../../app/core/api/exchange-history'
import type { Context, Endpoints } from '../endpoint'

/**
 * Ethereum is listed twice, which gives it two of the eight places to be picked from.
 */
const nets = ['Ethereum', 'Bitcoin', 'Ethereum', 'TRON', 'BNB Chain', 'Solana', 'Polygon', 'Arbitrum'] as const

/** The exchange that is asked for, with what it discloses, and that in all. */
function askedDiscloser(code: string, context: Context) {
  const house = askedExchange(code, context)
  // Refusing here means that walletsOf and the handlers need no check of their own.
  if (!discloses(house)) throw new Refusal(404, '该交易所未披露资产')
  const holdings = holdingsOf(house, context.now)
  return { ...house, holdings, total: sumBy(holdings, ({ value }) => value) }
}

function walletsOf({ seed, total, weight }: ReturnType<typeof askedDiscloser>) {
  // A weight of 50 makes 150 wallets. Sizes fall as a power of the place, but the draw of 0.9 to
  // 1.1 can swap close neighbours, hence the sort before places are dealt again.
  const sizes = range(Math.round(weight * 3)).map(place => between(0.9, 1.1, seed, 300 + place) / (place + 2) ** 1.3).sort((one, other) => other - one)
  return sizes.map((size, place) => {
    const mainnetname = pick(nets, seed, 600 + place)
    // Each digit is a draw from 0 to 15 written in hexadecimal, 40 in all. Seed and place fix
    // them, so a wallet keeps its address from page to page.
    const digits = range(40).map(at => Math.floor(16 * chance(seed + place, at)).toString(16)).join('')
    // Dividing by the sum makes the ratios add up to 1 and the balances to the exchange's total.
    const balance_ratio = size / sum(sizes)
    return { walletaddr: (mainnetname === 'Bitcoin' ? 'bc1q' : '0x') + digits, mainnetname, balance_ratio, balance_usd: total * balance_ratio }
  })
}

/** The largest parts by name, the others as one. */
function sharesOf(parts: [name: string, value: number][], count: number) {
  const sorted = parts.toSorted(([, one], [, other]) => other - one)
  const whole = sumBy(parts, ([, value]) => value)
  // Here percent is a fraction of 1: parts of 60, 30 and 10 with a count of 2 give 0.6, 0.3 and
  // 0.1 for '_'.
  const entry = (typename: string, number: number) => ({ typename, number, percent: number / whole })
  // The '_' entry is added even if nothing is left over, and then holds 0.
  return [...sorted.slice(0, count).map(part => entry(...part)), entry('_', sumBy(sorted.slice(count), ([, value]) => value))]
}

export const exchangeAssets: Endpoints = {
  exchangeAssetInfo: (params, context) => {
    const { now } = context
    const house = askedDiscloser(params.required('exchangecode'), context)
    const totalAt = (time: number) => formerly(house.total, house.seed + 80, time, now)
    const days = daysOf(params.choice('timetype', ['7d', '30d', '1year', 'all']), house, now)
    const page = (name: string) => `${context.origin}/news-site/${house.code}/${name}`
    const byNet = Object.entries(groupBy(walletsOf(house), ({ mainnetname }) => mainnetname))
    const isAudited = house.weight > 40
    // The rate is a fraction measured from the first day of the chosen period: a total of 110 that
    // began at 100 gives 0.1.
    return {
      trends: days.map((time): Point => [time, totalAt(time)]), total_usd: house.total, total_rate: house.total / totalAt(days[0] ?? now) - 1,
      links: {
        source: [page('proof-of-reserves'), page('wallets')], report: isAudited ? [page('reserves.pdf')] : null,
        audit_corp: isAudited ? { 'Ledgerline Audit': page('audit'), '明衡会计师事务所': '' } : null,
      },
      ratio_coin: sharesOf(house.holdings.map(({ coin, value }) => [coin.symbol, value]), 9),
      ratio_mainnet: sharesOf(byNet.map(([net, wallets]) => [net, sumBy(wallets, ({ balance_usd }) => balance_usd)]), 5),
    }
  },
  exchangeAssetCoins: (params, context) => {
    const { now } = context
    const { holdings, total } = askedDiscloser(params.required('exchangecode'), context)
    const { rows, pages } = params.page(holdings)
    const list = rows.map(({ coin, value, seed }) => {
      // The change in value is divided by today's price, so a rise from 1,000 to 1,200 at a price
      // of 50 counts as 4 coins. About one draw in ten leaves a holding unchanged for that span.
      const delta = (days: number) => chance(seed, days) < 0.1 ? 0 : (value - formerly(value, seed, now - days * DAY, now)) / coin.price
      return {
        code: coin.code, symbol: coin.symbol, logo: coinLogo(context, coin.logo), volume: neat(value / coin.price), amount: value, percent: value / total,
        delta_1d: delta(1), delta_7d: delta(7), delta_30d: delta(30),
      }
    })
    return { list, total_pages: pages }
  },
  exchangeAssetWallets: (params, context) => {
    // The full list is built before a page is cut, since ratios need the sum of all sizes.
    const { rows, pages } = params.page(walletsOf(askedDiscloser(params.required('exchangecode'), context)))
    return { list: rows, total_pages: pages }
  },
}
