import { sumBy } from 'es-toolkit'
import { coinLogo, exchangeLogo } from '../endpoint'
import { quotesAt } from '../market/coin-quotes'
import { coins } from '../market/coins'
import { yuanPerDollar } from '../market/currencies'
import { exchanges } from '../market/exchanges'
import { isSold, issuePrice, listingsUntil, sales } from '../market/listings'
import { between, chance, pick } from '../market/noise'
import { pairsByCoin } from '../market/pairs'
import { neat } from '../market/prices'
import { DAY, dateText } from '../market/time'
import { changes, named } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { Coin } from '../market/coins'
import type { Exchange } from '../market/exchanges'
import type { Listing, Sale } from '../market/listings'

/** What all lists of new coins say of a coin and of the exchange that brings it. */
function newCoin(coin: Coin, exchange: Exchange, context: Context) {
  return {
    ...named(coin, context), issueprice: issuePrice(coin), totalsupply: coin.totalSupply,
    platform: exchange.code, platform_name: exchange.name,
    redirect_url: chance(coin.seed, 60) < 0.8 ? `${context.origin}/news-site/trade/${exchange.code}/${coin.code}` : '',
  }
}

const quotesByCode = (time: number) => new Map(quotesAt(time).map(quote => [quote.code, quote]))

function listingRow({ coin, exchange, time, isFirst }: Listing, quote: Quote, context: Context) {
  return {
    ...newCoin(coin, exchange, context), ...changes(quote), price: quote.price,
    newcointype: isFirst && isSold(coin) ? 1 : 0, onlinetime: time, isfirst: isFirst ? 1 : 0,
  }
}

function listingRows(listings: Listing[], context: Context) {
  const quotes = quotesByCode(context.now)
  return listings.flatMap((listing) => {
    const quote = quotes.get(listing.coin.code)
    return quote ? [listingRow(listing, quote, context)] : []
  })
}

/** Exchanges that a choice of the largest ones (`platformrank`) leaves. */
const largest = { [-1]: Infinity, 0: 10, 1: 30 }

const progressOf = ({ begins, ends }: Sale, now: number) => now < begins ? 0 : now < ends ? 1 : 2

function saleRow(sale: Sale, context: Context) {
  const price = issuePrice(sale.coin)
  return {
    ...newCoin(sale.coin, sale.exchange, context), publicoffering: sale.offered, publicshare: Math.round(10000 * sale.offered / sale.coin.totalSupply) / 100,
    hardcapamount: Math.round(sale.offered * price), presaletime: sale.begins, progress: progressOf(sale, context.now),
  }
}

const newCoins = () => coins().filter(coin => coin.standing === 'unrecorded')

const shares = ['社区激励', '生态基金', '公开发售', '团队与顾问', '私募轮投资者', '流动性储备']

/** How the coins of a new project are shared out, in whole percents. */
function sharesOf(coin: Coin) {
  const parts = shares.slice(0, 3 + Math.floor(4 * chance(coin.seed, 61))).map((name, place) => ({ name, percent: Math.round(between(5, 16, coin.seed, 62 + place)) }))
  return [{ name: '挖矿产出', percent: 100 - sumBy(parts, part => part.percent) }, ...parts]
}

const tracks = ['聚焦低门槛的链上资产管理，提供一键式策略组合，并计划接入多条公链。', '把游戏道具做成可以自由流通的资产，首个赛季已有数万名玩家参与测试。', '去中心化存储与检索网络，面向创作者提供按量付费的内容分发服务。', ''] as const

function issueRow(coin: Coin, context: Context) {
  const price = chance(coin.seed, 70) < 0.85 ? issuePrice(coin) : 0
  const houses = [...new Set((pairsByCoin()[coin.code] ?? []).map(pair => pair.exchange))]
  return {
    ...named(coin, context), starttime: chance(coin.seed, 71) < 0.9 ? coin.since : 0,
    publish_price: price, publish_price_cny: neat(price * yuanPerDollar), hot: Math.round(50 * chance(coin.seed, 72)) / 10,
    mode: pick(['IEO', 'IDO', '挖矿', '空投', ''], coin.seed, 73), link: chance(coin.seed, 74) < 0.7 ? `${context.origin}/news-site/projects/${coin.code}` : '',
    proportioning: chance(coin.seed, 75) < 0.9 ? sharesOf(coin) : [],
    exchanges: houses.map(({ code, name, logo }) => ({ platform: code, platform_name: name, logo: exchangeLogo(context, logo) })),
    highlight: pick(tracks, coin.seed, 76), desc: pick(['种子轮由多家产业基金参与，公开发售部分上线即全部流通，其余按季度释放。', '未进行私募，全部代币通过公平发射产生。', ''], coin.seed, 77),
  }
}

const PROJECTS = ['极光支付', '星环身份', '蓝鲸存储', '云雀社交', '磐石托管', '青鸟预言机', '潮汐借贷', '灯塔浏览器', '竹简版权', '回声音乐', '北斗地图', '石榴游戏'] as const

function projectRow(name: string, place: number, { origin, now }: Context) {
  return {
    native_name: name, foundtime: place % 5 ? now - (200 + 90 * place) * DAY : 0, type: place % 4 ? ['DeFi', '基础设施', '应用'][place % 3] : '',
    desc: place % 6 === 5 ? '' : `${name}希望让普通用户也能放心使用链上服务。团队成员来自互联网与金融行业，产品已完成两轮内测，目前正在进行安全审计，并与多家钱包讨论接入方案，预计年内开放公测。`,
    publish_desc: place % 3 ? '代币经济模型尚在社区讨论中。' : '计划发行总量十亿枚，其中四成用于社区激励，两成进入生态基金，发行时间将在审计完成后公布，早期测试用户可按贡献度参与分配。',
    hot: Math.round(50 * chance(place, 80)) / 10, link: place % 4 === 3 ? '' : `${origin}/news-site/projects/${place + 1}`,
  }
}

function miningRow(quote: Quote, place: number, context: Context) {
  const exchange = exchanges()[place]
  return {
    ...named(quote, context), name: quote.symbol, platform_name: exchange?.name, price: quote.price, change_percent: quote.change,
    totalsupply: quote.totalSupply, circualting: quote.supply, pledge_coin: ['BNB,USDT', 'OKB', '', 'HT,USDT'][place % 4], starttime: context.now + (4 - 2 * place) * DAY,
    progress_status: place < 2 ? 0 : place < 5 ? 1 : place < 7 ? 2 : 3, link: place % 4 === 3 ? '' : `${context.origin}/news-site/mining/${quote.code}`,
  }
}

export const listings: Endpoints = {
  'v3/coin/newcoinrank_top': (params, context) => {
    const onlySold = params.choice('isieo', [0, 1], 0) === 1
    const rows = listingRows(listingsUntil(context.now), context).filter(row => !onlySold || row.newcointype === 1)
    return { list: params.page(rows).rows }
  },
  'v3/coin/newcoinrank_list': (params, context) => {
    const houses = new Set(exchanges().slice(0, largest[params.choice('platformrank', [-1, 0, 1])]))
    const chosen = listingsUntil(context.now).filter(({ exchange }) => houses.has(exchange))
    const { page, pages, rows } = params.page(chosen)
    return { page, total_pages: pages, total_count: chosen.length, list: listingRows(rows, context) }
  },
  'v3/coin/newcoinrank_ieo_list': (params, context) => {
    const progress = params.choice('progress', [-1, 0, 1, 2])
    const chosen = sales().filter(sale => progress === -1 || progressOf(sale, context.now) === progress)
    return { list: params.page(chosen).rows.map(sale => saleRow(sale, context)) }
  },
  'home/web-newcoin': (params, context) => {
    const fresh = quotesAt(context.now).filter(quote => quote.since > context.now - 30 * DAY).sort((one, other) => other.since - one.since)
    return params.page(fresh, 'pagesize').rows.map(quote => ({
      code: quote.code, name: quote.symbol, full_name: quote.name, full_name_zh: quote.nameZh, logo: coinLogo(context, quote.logo),
      price: quote.price, price_cny: quote.price * yuanPerDollar, vol_usd: quote.volume,
      ...changes(quote, 'change_percent'),
      circualing: quote.supply, time: dateText(quote.since),
    }))
  },
  'v2/coin/publish': (params, context) => ({ list: params.page(newCoins(), 'pre_page').rows.map(coin => issueRow(coin, context)) }),
  'v2/coin/todo_publish': (params, context) => ({ list: params.page([...PROJECTS]).rows.map((name, place) => projectRow(name, place, context)) }),
  // the list is short and always comes whole, whatever page is asked for
  'v2/coin/mining': (_params, context) => ({
    list: quotesAt(context.now).filter(quote => quote.standing === 'unrecorded').slice(0, 8).map((quote, place) => miningRow(quote, place, context)),
  }),
}
