/*
 * Builds the over-the-counter page: prices in yuan for a few coins, and the exchanges that offer
 * such trade. Coin prices start from the market price and add a small premium that moves with
 * time; counts and payment methods of an exchange are drawn from its seed, so they stay the same
 * between requests.
 */
import { coinLogo, exchangeLogo, type Context, type Endpoints } from '../endpoint'
import { findCoin, type Coin } from '../market/coins'
import { tetherInYuan, yuanPerDollar } from '../market/currencies'
import { labelsOf } from '../market/exchange-facts'
import { exchangesAt, type ExchangeQuote } from '../market/exchange-quotes'
import { between, chance, swell } from '../market/noise'
import { change, priceAt } from '../market/prices'
import { DAY, HOUR } from '../market/time'

/**
 * The order matters: the first four coins found, as set by CARDS, are marked for display.
 */
const COINS = ['tether', 'bitcoin', 'ethereum', 'eos', 'litecoin', 'ripple']
const CARDS = 4
const PAYMENTS = ['alipay', 'wechat', 'card', 'paypal']

const atExchanges = (coin: Coin, time: number) => priceAt(coin, time) * yuanPerDollar
/**
 * The premium factor is 1.003 plus up to 0.012 times the swell. With a swell of 0.5 it is 1.009,
 * so 100 yuan become 100.9; toFixed gives text, hence Number.
 */
const overTheCounter = (coin: Coin, time: number) => Number((atExchanges(coin, time) * (1.003 + 0.012 * swell(coin.seed, time / DAY))).toFixed(2))

function coinRow(coin: Coin, place: number, context: Context) {
  const price = coin.code === 'tether' ? tetherInYuan : overTheCounter(coin, context.now)
  // Oldest first: place 0 lies 23 hours back and place 23 is now.
  const hours = Array.from({ length: 24 }, (_, at) => context.now - (23 - at) * HOUR)
  return {
    code: coin.code, logo: coinLogo(context, coin.logo), native_name: coin.symbol, platform_name: '火币', isdisplay: place < CARDS,
    price, premium_rate: change(atExchanges(coin, context.now), price), index_prices: hours.map(time => [time, overTheCounter(coin, time)] as const),
  }
}

function exchangeRow({ code, name, nameZh, logo, grade, popularity, assets, weight, seed }: ExchangeQuote, context: Context) {
  // place keeps the draws independent, so each count needs its own number; 93 to 96 belong to the
  // payment methods. A weight of 5 puts the upper bound for buyers at 34.
  const count = (most: number, place: number) => Math.floor(between(0, most, seed, place))
  return {
    platform: code, platform_name: nameZh || name, logo: exchangeLogo(context, logo), tarvolin: grade, hotindex: popularity, assets,
    otc_count: count(12, 90), market_buyer_count: count(4 + weight * 6, 91), market_seller_count: count(9 + weight * 6, 92),
    payment_methods: PAYMENTS.filter((_, at) => chance(seed, 93 + at) < 0.55).map(method => exchangeLogo(context, `${method}.svg`)),
  }
}

export const otc: Endpoints = {
  // Codes without a coin drop out before places are given, so they leave no gap among the
  // displayed ones.
  otcExchangeDetail: (_, context) => ({
    coins: COINS.flatMap(code => findCoin(code) ?? []).map((coin, place) => coinRow(coin, place, context)),
    exchanges: exchangesAt(context.now).filter(exchange => exchange.standing === 'sound' && labelsOf(exchange).includes('otc'))
      .sort((one, other) => other.grade - one.grade).map(exchange => exchangeRow(exchange, context)),
  }),
}
