import { coinLogo, Whole } from '../endpoint'
import { quoteAt } from '../market/coin-quotes'
import { rankOf } from '../market/exchange-facts'
import { listedPairsAt, minedAt, tokenOf } from '../market/exchange-offers'
import { issuePrice } from '../market/listings'
import { between, chance, swell } from '../market/noise'
import { changeSince, lastInDollars } from '../market/orders'
import { pairVolumeAt } from '../market/pairs'
import { change } from '../market/prices'
import { contractAddress } from '../market/profiles'
import { anchor, DAY, lastDays } from '../market/time'
import { askedExchange } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'
import type { Exchange } from '../market/exchanges'
import type { Pair } from '../market/pairs'

/** What a coin on offer costs now; 0 before it is traded. */
export function offeredNow(coin: Coin, { now }: Context) {
  const quote = quoteAt(coin.code, now)
  return { last_usd: quote?.price ?? 0, changerate_day_usd: quote?.change, type: chance(coin.seed, 94) < 0.2 ? 1 : 0 }
}

/** The contracts of an exchange's token: an audited one, and one on a chain without an explorer. */
export function tokenContracts(exchange: Exchange, { origin }: Context) {
  const coin = tokenOf(exchange)
  return coin ? ['ethereum', 'sidechain'].map((platform, place) => ({
    platform, address: contractAddress(coin, place),
    audit: place ? null : ['明镜安全', 'Ironleaf'].map((org, firm) => ({ org, link: `${origin}/news-site/audits/${coin.code}/${firm}` })),
  })) : null
}

function listedRow(pair: Pair, time: number, context: Context) {
  const { coin, contract, market } = pair
  const { now } = context
  return {
    symbol_pair: [coin.symbol, market, contract !== 'swap' && contract].filter(Boolean).join('_').toLowerCase(), tickertype: contract ? 1 : 0,
    coincode: coin.code, name: coin.name, native_name: coin.nameZh, logo: coinLogo(context, coin.logo), change_time: time,
    price: lastInDollars(pair, now), change_percent: changeSince(pair, now - DAY, now), volume: pairVolumeAt(pair, now),
  }
}

const pledges = ['USDT', 'BTC', '', 'ETH', 'USDC', 'DAI']

function miningRow(coin: Coin, begins: number, context: Context) {
  const { now, origin } = context
  return {
    coincode: coin.code, coinsymbol: coin.symbol, coinname: coin.name, nativename: coin.nameZh, logo: coinLogo(context, coin.logo),
    ...offeredNow(coin, context), totalsupply: coin.totalSupply, circulatingsupply: coin.supply,
    pledgelist: pledges.slice(0, Math.floor(7 * chance(coin.seed, 95))).map(coinsymbol => ({ coinsymbol })),
    jumpurl: chance(coin.seed, 96) < 0.8 ? `${origin}/news-site/mining/${coin.code}` : '',
    begintime: begins, process: chance(coin.seed, 97) < 0.08 ? 3 : now < begins ? 0 : now < begins + 30 * DAY ? 1 : 2,
  }
}

/** A rank wanders around today's, the further the longer ago. */
function rankRows(exchange: Exchange, now: number) {
  const rank = rankOf(exchange)
  const days = exchange.standing === 'unranked' ? [] : lastDays(730, now, Date.UTC(exchange.year) / 1000)
  const stray = (time: number) => Math.min(4 + rank / 5, Math.sqrt((now - time) / DAY)) * swell(exchange.seed, time / (20 * DAY))
  return days.map(time => [time * 1000, Math.max(1, Math.round(rank + stray(time)))] as const)
}

export const exchangeOffers: Endpoints = {
  exchangePaironShell: (params, context) => ({
    added_list: listedPairsAt(askedExchange(params.required('platform'), context), context.now).map(({ pair, time }) => listedRow(pair, time, context)),
  }),
  exchange_minimg: (params, context) => {
    const all = minedAt(askedExchange(params.required('code'), context))
    const rows = params.page(all).rows.map(({ coin, begins }) => miningRow(coin, begins, context))
    if (params.choice('searchtype', ['all', 'lastest']) === 'lastest') rows.reverse()
    return { dataList: rows.length ? rows : null, total: all.length }
  },
  exchangeCoin: (params, context) => {
    const coin = quoteAt(tokenOf(askedExchange(params.required('platform'), context))?.code ?? '', context.now)
    if (!coin) return { code: '' }
    const burnt = Math.round(coin.supply * between(0.1, 0.4, coin.seed, 98))
    return {
      code: coin.code, symbol: coin.symbol, logo: coinLogo(context, coin.logo), price: coin.price, changerate: coin.change, kline: coin.week.join(),
      onlinetime: coin.since, issueprice: issuePrice(coin), openprice_percent: change(issuePrice(coin), coin.price),
      circulatingsupply: coin.supply, destorysum: burnt, latestdestory: Math.round(burnt / 23), latesttime: coin.code === 'ht' ? 0 : anchor - 40 * DAY,
    }
  },
  exchangeVolChart: (params, context) => {
    const begin = params.has('begintime') ? params.count('begintime') : 0
    const end = params.count('endtime')
    // the day's row is as old as the second of the request
    const rows = rankRows(askedExchange(params.required('name'), context), context.now).filter(([time]) => time > begin - 1000 && time < end + 60_000)
    return new Whole({ code: 200, platformRank: JSON.stringify(rows) })
  },
}
