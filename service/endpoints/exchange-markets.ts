import { groupBy, sumBy, uniq } from 'es-toolkit'
import { futureTypeMap } from '../../app/core/pairs'
import { coinLogo, withToken } from '../endpoint'
import { hasOptions } from '../market/coin-facts'
import { quotesAt } from '../market/coin-quotes'
import { contractsAt, fundsAt, spotPairsAt } from '../market/exchange-facts'
import { between, chance, seedOf } from '../market/noise'
import { optionsAt } from '../market/options'
import { lastInDollars, lastPrice } from '../market/orders'
import { amountAt, pairVolumeAt, symbolOf } from '../market/pairs'
import { neat, percent, priceAt } from '../market/prices'
import { askedExchange } from '../rows'
import { isFollowed } from '../watch-lists'
import { ageOf, codeInTail, optionFigures, pairRow, quoteOf } from './markets'
import type { ExchangePairRow, FuturesMarketGroup, FuturesPairRow } from '../../app/core/api/exchange-markets'
import type { ExchangeEtfRow } from '../../app/core/api/markets'
import type { Context, Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'
import type { Pair } from '../market/pairs'

const busiestFirst = (pairs: Pair[], { now }: Context) =>
  pairs.map(pair => ({ pair, volume: pairVolumeAt(pair, now) })).sort((one, other) => other.volume - one.volume).map(({ pair }) => pair)

const onCoin = (coin: Coin, context: Context) => ({ code: coin.code, name: coin.nameZh || coin.name, logo: coinLogo(context, coin.logo) })

function spotRow(pair: Pair, allVolume: number, context: Context): ExchangePairRow {
  const { coin } = pair
  const { pair1, pair2, symbol_pair, price_usd, price, vol, volume, update_time, is_focus, type, exclude } = pairRow(pair, context)
  return {
    coincode: coin.code, name: coin.nameZh, name_en: coin.name, logo: coinLogo(context, coin.logo), accounting: percent(volume / allVolume),
    pair1, pair2, symbol_pair, price_usd, price, vol, volume, update_time, is_focus, type, exclude,
  }
}

function contractRow(pair: Pair, context: Context): FuturesPairRow {
  const { price_usd, changerate, volume, open_interest = 0, showkline } = pairRow(pair, context)
  return {
    ...onCoin(pair.coin, context), tickerid: pair.id, pair1: pair.coin.symbol.toLowerCase(), pair2: quoteOf(pair),
    title: `${pair.coin.symbol}${futureTypeMap[pair.contract]}${pair.contract === 'swap' ? '.100x' : ''}`,
    price: price_usd, changerate, amount: volume, open_interest, showkline, refreshtime: context.now - ageOf(seedOf(pair.id)),
  }
}

function contractGroup(pairs: Pair[], context: Context): FuturesMarketGroup[] {
  const [first] = pairs
  if (!first) return []
  const seed = seedOf(first.id)
  const fundsrate = chance(seed, 4) < 0.15 ? undefined : Number(between(-0.02, 0.05, seed, 5).toFixed(4))
  return [{ symbol: first.coin.symbol, price: neat(priceAt(first.coin, context.now)), fundsrate, martkets: pairs.map(pair => contractRow(pair, context)) }]
}

function fundRow(pair: Pair, context: Context): ExchangeEtfRow {
  const { now } = context
  return {
    ...onCoin(pair.coin, context), tickerid: pair.id, symbol: symbolOf(pair).toLowerCase(), market: quoteOf(pair), isfocus: isFollowed(pair, context),
    data: [now - ageOf(seedOf(pair.id)), lastInDollars(pair, now), lastPrice(pair, now), neat(amountAt(pair, now)), pairVolumeAt(pair, now)],
  }
}

export const exchangeMarkets: Endpoints = {
  exchangePairMarket: (params, context) => {
    params.choice('tickertype', [0])
    const house = askedExchange(params.required('code'), context)
    const all = busiestFirst(spotPairsAt(house), context)
    const quote = params.text('pair2').toLowerCase()
    const { rows, pages } = params.page(all.filter(pair => !quote || quoteOf(pair) === quote), 'pagesize')
    const reader = withToken(params, context)
    return { markets: rows.map(pair => spotRow(pair, house.volume, reader)), pairs: uniq(all.map(quoteOf)), total_pages: pages }
  },
  exchangeFuturesMarket: (params, context) => {
    const all = busiestFirst(contractsAt(askedExchange(params.required('exchangecode'), context)), context)
    const { rows, pages } = params.page(Object.values(groupBy(all, pair => pair.coin.code)), 'pageSize')
    return { list: rows.flatMap(pairs => contractGroup(pairs, context)), total_pages: pages }
  },
  exchangeOptionsMarket: (params, context) => {
    const { code } = askedExchange(params.required('exchangecode'), context)
    const all = quotesAt(context.now).filter(hasOptions).flatMap(coin => optionsAt(coin, context.now).map(option => ({ ...option, coin })))
      .filter(({ exchange }) => exchange.code === code).sort((one, other) => other.volume - one.volume)
    const allOpen = sumBy(all, ({ open }) => open)
    const { rows, pages } = params.page(all)
    const list = rows.map(option => ({
      ...onCoin(option.coin, context), ...optionFigures(option, allOpen, context), symbol: option.title, tickerid: `${code}_${option.title}`.toLowerCase(),
    }))
    return { list, total_pages: pages }
  },
  'exchangeEtflist/4/exchange/*': (params, context) => {
    const { rows, pages } = params.page(busiestFirst(fundsAt(askedExchange(codeInTail(context), context)), context))
    return { list: rows.map(pair => fundRow(pair, context)), total_pages: pages }
  },
}
