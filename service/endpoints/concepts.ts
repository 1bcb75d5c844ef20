/*
 * Answers what is asked about sectors and the coins in them. The handlers take the sectors of the
 * present moment from conceptsAt, choose or order them, and shape them with conceptRow,
 * relatedSector or conceptCoin. A coin may stand in several sectors, so adding up sector figures
 * can count it more than once; volumeShares avoids that by using the main sector alone.
 */
import { groupBy, sumBy } from 'es-toolkit'
import { beside, coinLogo, Whole } from '../endpoint'
import { movers, quotesAt } from '../market/coin-quotes'
import { conceptsAt, othersAt } from '../market/concept-quotes'
import { heat, mainConcept } from '../market/concepts'
import { yuanPerDollar } from '../market/currencies'
import { percent } from '../market/prices'
import { Refusal } from '../params'
import { DAY } from '../market/time'
import { askedQuote, midnightChanges, named } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { ConceptQuote } from '../market/concept-quotes'
import type { Params } from '../params'

/**
 * Looks among the sectors of conceptsAt only; an id that conceptList shows from othersAt is not
 * searched for here.
 */
function findConcept(params: Params<'id'>, { now }: Context): ConceptQuote {
  const id = params.required('id')
  const concept = conceptsAt(now).find(concept => concept.id === id)
  if (!concept) throw new Refusal(404, '概念不存在')
  return concept
}

/** A coin in the list of a sector; the largest ones lead it. */
function conceptCoin(concept: ConceptQuote, quote: Quote, context: Context) {
  // The quote must be one of concept.coins itself: indexOf compares objects and gives -1 for a
  // stranger, which would also pass as below 2. The tag is the first kind that holds the coin, or
  // undefined when none does.
  return {
    code: quote.code, symbol: quote.symbol, name: quote.name, logo: coinLogo(context, quote.logo),
    current_price: quote.price, market_value: quote.value, volum_24h: quote.volume, supply: quote.supply,
    change_percent: quote.change, ...midnightChanges(quote),
    kLine_week: quote.week.join(','), turnoverrate: quote.turnover,
    codetag: concept.kinds.find(kind => kind.codes.has(quote.code))?.name, istap: concept.coins.indexOf(quote) < 2,
    ismineable: quote.isMineable, isifo: quote.isForked,
  }
}

function conceptRow(concept: ConceptQuote) {
  return {
    id: concept.id, name: concept.name, change_percent: concept.change, rise_count: concept.risen, drop_count: concept.fallen, total_coin: concept.coins.length,
    best: concept.best.symbol, best_percent: concept.best.change, worst: concept.worst.symbol, worst_percent: concept.worst.change,
  }
}

/** A sector as it stands beside one of its coins; a small one has no leaders. */
function relatedSector(concept: ConceptQuote, context: Context) {
  // Takes up to four coins in the sector's own order, so it relies on concept.coins being sorted
  // with the leaders first.
  const leaders = (codes: ReadonlySet<string>) => concept.coins.filter(({ code }) => codes.has(code)).slice(0, 4)
    .map(quote => ({ ...named(quote, context), price: quote.price, change_percent: quote.change }))
  // A sector with kinds shows the leaders of each kind, whatever its size. Without kinds, one of
  // eight coins or more stands as its own single group, and one of seven gets an empty list.
  return {
    ...conceptRow(concept), change_week_percent: concept.weekChange, content: `<p>${concept.meaning}</p>`,
    subs: (concept.kinds.length || concept.coins.length < 8 ? concept.kinds : [concept]).map(({ name, codes }) => ({ name, taps: leaders(codes) })),
  }
}

/** Sectors by how much they are searched for. */
const hottest = (now: number) => conceptsAt(now).sort((one, other) => heat(other) - heat(one))

/** What each sector has of all trading, in percent; a coin counts for one sector only, so that they add up. */
function volumeShares(now: number) {
  const volume = (quotes: Quote[]) => sumBy(quotes, quote => quote.volume)
  // Coins without a main sector gather under the empty name and are then removed.
  const sectors = Object.entries(groupBy(quotesAt(now), quote => mainConcept(quote.code)?.name ?? '')).filter(([name]) => name)
  // The divisor is the volume of all coins, including those without a sector. With 50 in one
  // sector, 30 in another and 20 in none, percent gets 0.5 and 0.3, so the shares may add up to
  // less than the whole.
  return sectors.map(([name, quotes]) => ({ name, percent: percent(volume(quotes) / volume(quotesAt(now))) }))
    .sort((one, other) => other.percent - one.percent)
}

export const concepts: Endpoints = {
  // The first two sectors are marked hot, and the first three name their leading coin. A sector
  // without coins has no leader, hence the check before its symbol is read.
  concepthot: (params, { now }) => hottest(now).slice(0, params.count('size')).map(({ id, name, coins: [leader] }, place) => ({
    id, name, is_hot: place < 2 ? 1 : 0, hot: leader && place < 3 ? leader.symbol : '', hot_code: leader && place < 3 ? leader.code : '',
  })),
  sideConcept: (params, context) => {
    const tabs = hottest(context.now).slice(0, 6)
    // Only the six hottest sectors can be chosen; the id of another one is refused even if the
    // sector exists. Without a code the hottest opens.
    const chosen = params.has('code') ? tabs.find(tab => tab.id === params.text('code')) : tabs[0]
    if (!chosen) throw new Refusal(404, '概念不存在')
    const coins = chosen.coins.slice(0, 10).map(quote => ({
      code: quote.code, logo: coinLogo(context, quote.logo), name: quote.symbol, price_usd: quote.price, changerate: quote.change,
    }))
    // The answer has its own code and two lists at the top level, so it is wrapped as a Whole.
    return new Whole({ code: 200, concept: tabs.map(({ id, name }) => ({ code: id, name })), coin_concept: coins })
  },
  riseConceptList: (params, { now }) => {
    const risen = conceptsAt(now)
    // For type 1 the order of conceptsAt is used as it comes, and for 0 its reverse; a change of
    // that order would change both lists. toReversed makes a new array and leaves the first one
    // alone.
    const list = params.choice('type', [0, 1]) === 1 ? risen : risen.toReversed()
    return list.slice(0, params.count('pagesize')).map(({ id, name, change }) => ({ id, name, change }))
  },
  conceptDetal: (params, context) => {
    const concept = findConcept(params, context)
    return beside(concept.coins.map(quote => conceptCoin(concept, quote, context)), { detail: { marketcap: concept.value, time: context.now } })
  },
  conceptList: (params, { now }) => {
    // The whole list goes out at once, the others after the sectors, so there is no second page to
    // ask for.
    params.choice('page', [1])
    return [...conceptsAt(now), ...othersAt(now)].map(concept => ({
      ...conceptRow(concept), marketcap: concept.value, volum_24h: Math.round(concept.volume * yuanPerDollar),
    }))
  },
  coinrisefall: (params, context) => {
    // Compares with the moment one day earlier. In this answer nativename carries the coin's main
    // sector, empty when it has none, and not a name of the coin.
    return movers(context.now, context.now - DAY, params.choice('type', [0, 1]) === 1).slice(0, params.count('pagesize')).map(({ quote, moved }) => ({
      coincode: quote.code, coinsymbol: quote.symbol, logo_small: coinLogo(context, quote.logo), rate: moved,
      nativename: mainConcept(quote.code)?.name ?? '', tagname: '其它',
    }))
  },
  conceptVolchar: (_params, { now }) => volumeShares(now),
  newConceptDetal: (params, context) => {
    const concept = findConcept(params, context)
    return {
      ...conceptRow(concept), average_percent: concept.change, content: concept.meaning,
      subtypelist: concept.kinds.map(({ id, name }) => ({ subtypeid: id, subtypename: name })),
    }
  },
  conceptCoin: (params, context) => {
    const concept = findConcept(params, context)
    // The sector has to be found first, because its own kinds are the permitted values; 0 stands
    // for the entire sector.
    const kind = params.choice('conceptsubtype', ['0', ...concept.kinds.map(({ id }) => id)])
    const coins = concept.coins.filter(quote => kind === '0' || concept.kinds.some(({ id, codes }) => id === kind && codes.has(quote.code)))
    // Paging comes after the filter, so pages count the coins of the chosen kind.
    return { list: params.page(coins).rows.map(quote => conceptCoin(concept, quote, context)) }
  },
  rankingConcept: (params, context) => {
    const { now } = context
    // Two questions share this call. With isrelation 1 it lists the sectors that hold one coin,
    // and coincode is required; with 0 or nothing it ranks the sectors by their change, and sort
    // decides between day and week.
    if (params.choice('isrelation', [0, 1], 0)) {
      const { code } = askedQuote(params.required('coincode'), context)
      return { list: params.page(conceptsAt(now).filter(({ codes }) => codes.has(code))).rows.map(concept => relatedSector(concept, context)) }
    }
    const figure = params.choice('sort', ['change', 'change_w']) === 'change' ? 'change' : 'weekChange'
    // The largest rise comes first, and the sort precedes the paging so that the order runs on
    // across pages.
    const sorted = conceptsAt(now).sort((one, other) => other[figure] - one[figure])
    return { list: params.page(sorted).rows.map(concept => ({ ...conceptRow(concept), change_week_percent: concept.weekChange })) }
  },
}
