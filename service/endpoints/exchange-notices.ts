import { exchangeLogo } from '../endpoint'
import { exchanges } from '../market/exchanges'
import { exchangeChannel, newsBefore } from '../market/news'
import { askedExchange } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Exchange } from '../market/exchanges'

/** The large ones have much to say; of those outside the ranking nothing is collected. */
function noticesOf(exchange: Exchange, now: number) {
  const count = exchange.standing === 'unranked' ? 0 : exchange.weight > 20 ? 34 : 6
  return newsBefore(exchangeChannel(exchange), now, count).map(item => ({ item, exchange }))
}

const latestOfAll = (now: number) => exchanges().slice(0, 16).flatMap(exchange => noticesOf(exchange, now))
  .sort((one, other) => other.item.time - one.item.time).slice(0, 60)

export const exchangeNotices: Endpoints = {
  zvkExchangeNotice: (params, context) => {
    const { now } = context
    const { rows } = params.page(params.has('exchangecode') ? noticesOf(askedExchange(params.text('exchangecode'), context), now) : latestOfAll(now))
    const list = rows.map(({ item, exchange }) => ({
      id: item.id, title: item.title, summary: item.content, issuetime: item.time, avatar: exchangeLogo(context, exchange.logo), exchangename: exchange.name, exchangename_cn: exchange.nameZh,
    }))
    return { list }
  },
}
