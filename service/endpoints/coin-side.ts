/*
 * Fills the side panels of a coin's page: related coins, common questions, trust holdings, halving
 * data, posts with translations, and glossary terms. Most handlers resolve the coin and join its
 * quote with one further source. What a panel shows when it has no data differs, from null to
 * zeros.
 */
import { sortBy } from 'es-toolkit'
import { networkAt } from '../market/bitcoin-network'
import { mostSupply } from '../market/coin-facts'
import { postsOf, postTexts } from '../market/community'
import { conceptsAt } from '../market/concept-quotes'
import { mainConcept } from '../market/concepts'
import { heldAt, trustCoins, UNLISTED } from '../market/fund'
import { chance, seedOf } from '../market/noise'
import { terms } from '../market/terms'
import { dateText, DAY } from '../market/time'
import { Refusal } from '../params'
import { askedQuote, named } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

const questionsOf = ({ symbol, name, since, isMineable }: Quote, { origin }: Context) => [
  { title: `${symbol}是什么时候发行的？`, content: `${name}自${dateText(since)}起有公开的交易记录。`, link: '' },
  { title: `${symbol}可以挖矿吗？`, content: isMineable ? '可以，新币通过出块奖励发放给矿工。' : '不可以，它不通过挖矿产生。' },
  { title: `怎样安全地保存${symbol}，需要注意哪些问题？`, content: '大额资产建议存放在硬件钱包中，助记词请离线备份，不要告诉任何人。', link: `${origin}/news-site/news/1.html` },
]

export const coinSide: Endpoints = {
  coinRelated: (params, context) => {
    const quote = askedQuote(params.required('coincode'), context)
    // A coin without a main concept compares against undefined, finds no sector, and ends with a
    // null list through the optional chaining below.
    const sector = conceptsAt(context.now).find(({ id }) => id === mainConcept(quote.code)?.id)
    // The coin itself is removed before the cut, so it doesn't use up one of the requested places.
    const others = sector?.coins.filter(({ code }) => code !== quote.code).slice(0, params.count('per_page'))
    const list = others?.map((other, place) => ({
      ...named(other, context), price: other.price, changerate: other.change, description: place < 2 ? `与${quote.symbol}同属${sector?.name}板块` : '',
    }))
    return { list: list ?? null, isrtificial: quote.rank <= 3 }
  },
  coinIssue: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    return { list: quote.rank <= 80 ? questionsOf(quote, context) : null }
  },
  coin_extradata: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    // Coins outside the trust list, or in it under the UNLISTED symbol, count as holding 0, which
    // also makes hasdata false.
    const held = trustCoins().some(({ code, symbol }) => code === quote.code && symbol !== UNLISTED) ? heldAt(quote, context.now) : 0
    // The volume is in money, holdings times price, while delta_7d stays in coins. The check on
    // held skips the second lookup when there is nothing to compare.
    return { hold_grayscale: { hasdata: held > 0, volume: held * quote.price, delta_7d: held && held - heldAt(quote, context.now - 7 * DAY) } }
  },
  reducehalfinfo: (params, context) => {
    const quote = askedQuote(params.choice('coincode', ['bitcoin']), context)
    return { ...networkAt(context.now), price: quote.price, max_supply: mostSupply(quote), circulating_supply: quote.supply }
  },
  coinTwitter: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    const { rows, pages } = params.page(postsOf(quote), 'per_Page')
    // A post with pictures gets exactly two, named by its id and the next number: post 40 uses 40
    // and 41.
    const list = rows.map(({ id, text, time, hasPictures }) => ({
      articleid: String(id), authorname: quote.name, authoravatar: `${context.origin}/static/avatar/${quote.code}.svg`, publishtime: time, content: text,
      imagearray: hasPictures ? [id, id + 1].map(name => `${context.origin}/static/news/${name}.svg`).join(',') : '',
    }))
    return { list, total_pages: pages }
  },
  tweetTranslation: (params) => {
    // The last digit of the id picks the text, so 4217 takes entry 7; the second element of that
    // entry is returned.
    const text = postTexts[params.count('articleid') % 10]
    if (!text) throw new Refusal(404, '内容不存在')
    return text[1]
  },
  encyCoinContact: (params) => {
    // Name and type together seed the draws that order the terms, so the full list is returned
    // whatever is searched, just arranged differently.
    const seed = seedOf(params.text('searchname')) + params.count('type')
    return { unon: sortBy(terms, [({ id }) => chance(seed, id)]).map(({ id, name }) => ({ unonid: String(id), unonname: name })) }
  },
}
