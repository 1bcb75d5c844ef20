/*
 * Answers one request with a coin's popularity: social and repository figures, two daily
 * histories, holder counts and the split of its trading by market and by exchange. The handler
 * finds the quote, derives up to 60 days that do not reach back before the coin's start, and
 * passes both to the helpers. Each helper works from the quote and a time alone, so the headline
 * numbers and the last points of the charts come from the same functions.
 */
import { groupBy, sumBy } from 'es-toolkit'
import { hasHolders, spotPairsOf } from '../market/coin-facts'
import { findExchange } from '../market/exchanges'
import { pairVolumeAt } from '../market/pairs'
import { neat } from '../market/prices'
import { followers, holdersAt, networks, repository } from '../market/projects'
import { DAY, dayNumber, lastDays } from '../market/time'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'
import type { Pair } from '../market/pairs'

/**
 * Serves both as the network number given to `followers` and as the `indextype` sent out, so it
 * must not collide with a value in `networks`.
 */
const GITHUB = 4
const NAMED = 24

/**
 * Shared by the summary and the chart so that both scale alike: 45,000 followers make 150
 * watchers.
 */
const watchers = (quote: Quote, time: number) => Math.round(followers(quote, GITHUB, time).all / 300)

/**
 * Stars and forks are derived from the watchers: 150 watchers and 40 contributors give 2,590 stars
 * and 1,240 forks.
 */
function social(quote: Quote, now: number) {
  const { latest, commits, people } = repository(quote, now)
  const [twitter, reddit, watch] = [followers(quote, networks.twitter, now), followers(quote, networks.reddit, now), watchers(quote, now)]
  return {
    updatedate: dayNumber(latest), commits, contributors: people, watch, star: watch * 17 + people, fork: watch * 8 + people,
    twittercount: twitter.all, twittercountup: twitter.week, redditcount: reddit.all, redditcountup: reddit.week,
  }
}

/** The day's trading in parts, the largest first; the small ones are one. */
function volumeShares(quote: Quote, now: number, nameOf: (pair: Pair) => string) {
  const parts = Object.entries(groupBy(spotPairsOf(quote), nameOf))
    .map(([name, pairs]) => ({ name, volume: sumBy(pairs, pair => pairVolumeAt(pair, now)) })).sort((one, other) => other.volume - one.volume)
  const volumeOf = (some: typeof parts) => sumBy(some, ({ volume }) => volume)
  // The parts are already sorted, so the tail holds the smallest. Thirty parts leave 24 and merge
  // six into `other`; with 24 or fewer there is no such row.
  const rest = parts.length > NAMED ? [{ name: 'other', volume: volumeOf(parts.slice(NAMED)) }] : []
  // The percentage is measured against the sum of the parts before the cut, so the rows together
  // still make 100. Dividing the volume by the price turns it into an amount of coins.
  return [...parts.slice(0, NAMED), ...rest].map(part => ({ ...part, amount: neat(part.volume / quote.price), percent: 100 * part.volume / volumeOf(parts) }))
}

/**
 * `rise` is the difference in addresses from seven days ago, whereas `riserate` is taken
 * ready-made from the holder figures.
 */
function addresses(quote: Quote, now: number, days: number[]) {
  const at = (time: number) => holdersAt(quote, time).addresses
  return {
    summary: { addrcount: at(now), rise: at(now) - at(now - 7 * DAY), riserate: holdersAt(quote, now).addressChanges[1] },
    list: days.map(time => ({ updatedate: dayNumber(time), addrcount: at(time) })),
  }
}

export const heat: Endpoints = {
  coinHotsocial: (params, context) => {
    const { now } = context
    const quote = askedQuote(params.required('coincode'), context)
    const days = lastDays(60, now, quote.since)
    return {
      social: social(quote, now),
      devlist: days.map((time) => {
        const { commits, month } = repository(quote, time)
        return { updatedate: dayNumber(time), commits, commits_recent_month: month }
      }),
      scalelist: days.flatMap(time => [...Object.values(networks), GITHUB].map(indextype => ({
        updatedate: dayNumber(time), indextype, focus: indextype === GITHUB ? watchers(quote, time) : followers(quote, indextype, time).all,
      }))),
      holdcoin: hasHolders(quote) ? addresses(quote, now, days) : { summary: null, list: null },
      pairs: volumeShares(quote, now, ({ market }) => `${quote.symbol}/${market}`.toLowerCase()),
      exchanges: volumeShares(quote, now, ({ exchange }) => exchange.code).map((part) => {
        // `part.name` is an exchange code here. When the lookup finds nothing, the part keeps that
        // text as its name and `native_name` stays undefined, which JSON leaves out.
        const exchange = findExchange(part.name)
        return { ...part, name: exchange?.name ?? part.name, native_name: exchange?.nameZh }
      }),
    }
  },
}
