/*
 * Answers three requests about the savings products of exchanges: the newest six, the coins with
 * their range of rates, and the products of one coin with the rates of recent days. The last two
 * share the filter by type and platform in `chosen`. `offer` gives the fields that the newest and
 * the detailed rows have in common. Whether a product is fixed or current follows from its terms
 * alone.
 */
import { coinLogo, exchangeLogo } from '../endpoint'
import { chance, pick } from '../market/noise'
import { lastDays } from '../market/time'
import { products, rateAt, ratesAt, wealthPlatforms } from '../market/wealth'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Coin } from '../market/coins'
import type { Exchange } from '../market/exchanges'
import type { Product } from '../market/wealth'

const [CURRENT, BOTH, FIXED] = [1, 2, 3]
/**
 * Gives FIXED or CURRENT; BOTH is left to a coin whose products are of both types.
 */
const typeOf = ({ terms }: Product) => terms.length ? FIXED : CURRENT
const kindName = ({ terms }: Product) => terms.length ? '定期理财' : '活期宝'

const ofCoin = ({ code, symbol, logo }: Coin, context: Context) => ({ code, symbol, logo: coinLogo(context, logo) })
const ofPlatform = ({ code, name, nameZh }: Exchange) => ({ platform: code, platform_name: nameZh || name })

const offer = (product: Product, { now, origin }: Context) => ({
  ...ofPlatform(product.exchange), type: typeOf(product), deadline: product.terms, return_rate: ratesAt(product, now),
  url: chance(product.seed, 6) < 0.8 ? `${origin}/news-site/exchanges/${product.exchange.code}/earn-${product.coin.code}` : '',
})

/**
 * Type 0 and an empty platform are falsy and switch their part of the filter off.
 */
function chosen(params: ParamsOf<'fundsManageDetail'>) {
  const type = params.choice('type', [0, CURRENT, FIXED])
  const platform = params.choice('exchangecode', ['', ...wealthPlatforms().map(({ code }) => code)], '')
  return products().filter(product => (!type || typeOf(product) === type) && (!platform || product.exchange.code === platform))
}

function limits({ coin, seed }: Product) {
  // The power of ten closest to what 100 buys of the coin. At a price of 30000 that is 0.0033,
  // whose logarithm of -2.48 rounds to -2, so `least` is 0.01 and the upper limit is 100, 500 or
  // -1. The price must be above zero.
  const least = 10 ** Math.round(Math.log10(100 / coin.basePrice))
  return { limitbuydd: [pick([least, least, 0, -1], seed, 7)], limitbuyup: [pick([Math.round(least * 1e4), Math.round(least * 5e4), -1], seed, 8)] }
}

export const wealth: Endpoints = {
  // `toSorted` works on a copy, so the shared list of products keeps its order.
  fundsManageNewest: (_, context) => products().toSorted((one, other) => other.listed - one.listed).slice(0, 6).map(product => ({
    ...ofCoin(product.coin, context), ...offer(product, context), platform_logo: exchangeLogo(context, product.exchange.logo),
    // these two leave the coin out of a product's name
    productname: (['okex', 'binance'].includes(product.exchange.code) ? '' : product.coin.symbol) + kindName(product),
  })),
  fundsManageList: (params, context) => {
    // An empty text is part of each symbol and so filters nothing. The text is raised to capitals,
    // which expects symbols in capitals.
    const found = chosen(params).filter(({ coin }) => coin.symbol.includes(params.text('symbol').toUpperCase()))
    // The set leaves one entry for each coin object, in the order in which the products first
    // mention it.
    const list = [...new Set(found.map(({ coin }) => coin))].map((coin) => {
      const own = found.filter(product => product.coin === coin)
      const rates = own.flatMap(product => ratesAt(product, context.now))
      // `own` has at least one product, since the coin was taken from `found`. If neither type
      // fits all of them, the coin has both.
      const type = [CURRENT, FIXED].find(type => own.every(product => typeOf(product) === type)) ?? BOTH
      return { ...ofCoin(coin, context), type, return_rate: [Math.min(...rates), Math.max(...rates)] }
    })
    return { list, exchanges: wealthPlatforms().map(ofPlatform) }
  },
  'fundsManageDetail/*': (params, context) => chosen(params).filter(({ coin }) => coin.symbol === context.tail).map(product => ({
    ...offer(product, context), ...limits(product), name: product.coin.symbol + kindName(product), addedtime: product.listed,
    kline: lastDays(7, context.now, product.listed).map(time => [time, rateAt(product, time)] as const),
  })),
}
