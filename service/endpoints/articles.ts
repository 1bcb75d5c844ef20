import { quotesAt } from '../market/coin-quotes'
import { findNews, HOT, newsBefore } from '../market/news'
import { articleMarkup, tagNames } from '../market/news-bodies'
import { chance } from '../market/noise'
import { Refusal } from '../params'
import { named } from '../rows'
import { communityFeed, newsRow } from './news'
import type { Endpoints } from '../endpoint'

export const articles: Endpoints = {
  newsdetail: (params, context) => {
    const item = findNews(Number(params.required('id')), context.now)
    if (!item) throw new Refusal(404, '文章不存在')
    const row = newsRow(item, context)
    return {
      ...row, source: item.author || 'Marlitovex', content: articleMarkup(item, row.coverurl, context.origin),
      shareimg: row.coverurl, share_content: item.title, seo_title: item.title, seo_keyword: '', seo_description: item.content,
    }
  },
  hot_coin_tag: (params, context) => {
    const discussed = quotesAt(context.now).slice(0, 30).toSorted((one, other) => one.rank * chance(one.seed, 500) - other.rank * chance(other.seed, 500))
    return { list: params.page(discussed).rows.map(quote => named(quote, context)) }
  },
  hot_tag: params => ({ list: params.page(tagNames.map((tagname, place) => ({ tagid: place + 1, tagname }))).rows }),
  qov_toutiao2: (params, context) => {
    params.choice('art_code', ['hottest'])
    params.choice('user_type', [2])
    return communityFeed(newsBefore(HOT, context.now, 25).sort((one, other) => other.good - one.good), params, context)
  },
}
