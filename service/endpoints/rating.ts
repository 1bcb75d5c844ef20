// The outside rating firm. It rates some of the large coins, and keeps a daily score for most of those.
import { range } from 'es-toolkit'
import { settings } from '../../settings'
import { Whole } from '../endpoint'
import { quoteAt } from '../market/coin-quotes'
import { between, chance, pick, swell } from '../market/noise'
import { change } from '../market/prices'
import { DAY, midnight } from '../market/time'
import { Params } from '../params'
import type { Context, Endpoints } from '../endpoint'
import type { Quote } from '../market/coin-quotes'

/**
 * Number drops the trailing zeros that toFixed leaves, so 70.50 goes out as 70.5.
 */
const mark = (score: number) => Number(score.toFixed(2))
/**
 * The base depends on the seed alone, and two waves move around it. The smaller one runs 12.5
 * times as fast as the larger, and seed + 1 gives it a course of its own.
 */
const scoreAt = ({ seed }: Quote, time: number) => mark(between(45, 85, seed, 460) + 7 * swell(seed, time / DAY / 50) + swell(seed + 1, time / DAY / 4))

/** Its parameters stand in the query, and so in no contract. */
const ofRated = <Data>(answer: (quote: Quote, params: Params<string>, context: Context) => Data) => (asked: Params<never>, context: Context) => {
  // The same raw parameters are wrapped again under a type that admits free names, so the answers
  // below can read them.
  const params = new Params<string>(asked.all())
  params.choice('exchangeCode', [settings.ratingFirm.exchangeCode])
  const quote = quoteAt(params.required('tokenCode'), context.now)
  // Ranks 1 to 10 are rated without a draw. For 11 to 100 the draw hangs on the seed alone, so a
  // coin keeps its result between requests. An unknown coin ends up as unrated, with code 31.
  const isRated = quote && (quote.rank <= 10 || (quote.rank <= 100 && chance(quote.seed, 461) < 0.5))
  return new Whole(isRated ? { code: 30, data: answer(quote, params, context) } : { code: 31, data: null })
}

export const rating: Endpoints = {
  selectLevelInfo: ofRated((quote, params, { now, origin }) => {
    params.choice('languages', ['cn'])
    // The score is taken at midnight, so it stays put during the day and equals `score` in the
    // history answer.
    const levelInfo = {
      levelResult: quote.rank <= 2 ? 'AA' : pick(['A', 'BBB', 'BB', 'B', 'CCC', 'D'], quote.seed, 462),
      anticipation: pick(['展望稳定', '展望正面', '展望负面'], quote.seed, 463), pdfUrl: `${origin}/news-site/rating/${quote.code}.pdf`,
      teamScore: mark(between(40, 95, quote.seed, 464)), subjectScore: mark(between(40, 95, quote.seed, 465)), ecologyScore: scoreAt(quote, midnight(now, 8)),
    }
    return { levelInfo }
  }),
  selectEcologyScoreHistory: ofRated((quote, params, { now }) => {
    // An empty `dayType` is falsy and becomes 18 months.
    const months = params.choice('dayType', ['', 1, 3, 6]) || 18
    const today = midnight(now, 8)
    // Months count as 30 days and range leaves out its end, so 3 months give the 91 days from -90
    // to 0, oldest first. Beyond the top ten, a draw of 0.7 or more means an empty history.
    const days = quote.rank <= 10 || chance(quote.seed, 466) < 0.7 ? range(-30 * months, 1).map(back => today + back * DAY) : []
    // Times are in seconds inside the service; `updateDay` goes out in milliseconds.
    return {
      score: scoreAt(quote, today), changed: change(scoreAt(quote, today - DAY), scoreAt(quote, today)),
      ecologyHistory: days.map(day => ({ updateDay: day * 1000, ecologyScore: scoreAt(quote, day) })),
    }
  }),
}
