/*
 * Checks that the made-up market agrees with itself: the same coin, pair or exchange must show
 * matching figures wherever it is told of. The clock is set in a hoisted call, which runs before
 * the imports, so modules that read the time while loading see the fixed day as well. One second,
 * `now`, is then handed to all that is asked. Some checks call the market's functions directly,
 * others go through `answer` as a request would, but without a server or a socket.
 */
import { describe, expect, it, vi } from 'vitest'
import { payloadOf } from './channels'
import { quoteAt, quoteBefore, quotesAt } from './market/coin-quotes'
import { coins } from './market/coins'
import { conceptsAt } from './market/concept-quotes'
import { outsideAt } from './market/currencies'
import { exchangesAt, volumesOf } from './market/exchange-quotes'
import { findPair, pairsByCoin, pairsByExchange, pairVolumeAt } from './market/pairs'
import { priceAt } from './market/prices'
import { recordsOf } from './market/records'
import { dateText, DAY, secondNow } from './market/time'
import { pairFigures } from './rows'
import { answer } from './server'

// each day has a market of its own; this one shows every rule
vi.hoisted(() => vi.setSystemTime('2026-06-17T09:47:33Z'))

const now = secondNow()
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

type Row = Record<string, unknown>

/**
 * Asks as a visitor without a token. Lists come either bare or under `list`, and both forms are
 * taken. A reply without data makes this throw, so a refused request cannot pass for an empty
 * list.
 */
function rowsOf(path: string, params: Record<string, unknown>): Row[] {
  const reply = answer(`api/${path}`, params, { now, origin: 'http://localhost:4100', token: '', method: 'GET', tail: '' })
  const { data } = reply as { data: Row[] | { list: Row[] } }
  return Array.isArray(data) ? data : data.list
}

// Each row has a channel, the place of the price in its payload, and a function for the day's high
// and low, which is called only within the test.
it.each([
  ['ticker:bitcoin', 1, () => quoteAt('bitcoin', now + 1)],
  ['marketticker:binance_btc_usdt', 2, () => pairFigures(findPair('binance_btc_usdt')!, { now, origin: '', token: '', method: 'GET', tail: '' })],
  ['outerdisk:XAU', 1, () => outsideAt('XAU', now)],
])('no price that came on %s lies outside of the day that is told', (channel, place, told) => {
  // 500 minutes are a little over eight hours, well within the day that high and low cover.
  const minutes = Array.from({ length: 500 }, (_, minute) => now - 60 * minute)
  const prices = minutes.map(time => Number((payloadOf(channel, time) as unknown[])[place]))
  // A missing quote falls back to 0, and a high of 0 fails against any real price.
  const { high = 0, low = 0 } = told() ?? {}
  expect(high).toBeGreaterThanOrEqual(Math.max(...prices))
  expect(low).toBeLessThanOrEqual(Math.min(...prices))
})

describe('a coin', () => {
  it('is worth its price times its supply, and has changed against its price of a day ago', () => {
    for (const quote of quotesAt(now)) {
      expect(quote.value).toBe(Math.round(quote.price * quote.supply))
      // The change is in percent: 110 after 100 has to say 10. One digit of closeness allows for a
      // difference below 0.05, as the told figure may be rounded.
      expect(quote.change).toBeCloseTo((quote.price / priceAt(quote, now - DAY) - 1) * 100, 1)
      for (const price of [quote.price, priceAt(quote, now - DAY)]) expect(quote.low <= price && price <= quote.high, quote.code).toBe(true)
    }
  })

  it('trades as much as its pairs together, and exchanges as much as theirs', () => {
    for (const { code, volume } of quotesAt(now).slice(0, 50)) {
      // Compared as a ratio, since volumes differ too much in size for one absolute tolerance. It
      // may be off by less than 0.0005. A coin without pairs sums to 0 and fails.
      expect(sum((pairsByCoin()[code] ?? []).map(pair => pairVolumeAt(pair, now))) / volume).toBeCloseTo(1, 3)
    }
    // bitmex is left out of both checks below: of the sum of spot volumes, and of the count of
    // pairs.
    const spotHouses = exchangesAt(now).filter(({ code }) => code !== 'bitmex')
    expect(sum(spotHouses.map(house => volumesOf(house, now).spot)) / sum(quotesAt(now).map(({ volume }) => volume))).toBeCloseTo(1, 3)
    expect(spotHouses.every(({ code, pairCount }) => (pairsByExchange()[code]?.length ?? 0) === pairCount)).toBe(true)
  })

  it('has its exchanges turn over the same in their ranking, their history and the shares of their coins', () => {
    // The history starts with the newest day, so the first two rows are today and yesterday.
    const [today, yesterday] = rowsOf('v3/futuresmarket/exchangehischarts', { exchangecode: 'binance', timetype: '7day' })
    const { volumn, change_volumn } = rowsOf('v2/exchange/web-exchange', { page: 1, pagesize: 100, sort_type: 'volume', type: 'all', isinnovation: 1 }).find(row => row.id === 'binance') ?? {}
    expect(today?.volume).toBe(volumn)
    // The change in the ranking must follow from the history: 110 today after 100 yesterday is 10
    // percent.
    expect(100 * (Number(volumn) / Number(yesterday?.volume) - 1)).toBeCloseTo(Number(change_volumn), 1)
    // `volpercent` is in percent, and the other side a share of 1, hence the division by 100.
    for (const part of rowsOf('exchange/exchangetrades', { code: 'binance' })) expect(Number(part.vol) / Number(volumn)).toBeCloseTo(Number(part.volpercent) / 100, 4)
  })

  it('is traded on exchanges of which some grow while others shrink, also on the one without spot pairs', () => {
    // The sign turns the comparison round, so one condition counts the exchanges that rose by more
    // than 1 percent and then those that fell by more than that.
    for (const side of [1, -1]) expect(exchangesAt(now).filter(({ change }) => side * change > 1).length).toBeGreaterThan(5)
    expect(exchangesAt(now).filter(({ volume, pairCount }) => !volume || !pairCount).every(({ standing }) => standing === 'stopped')).toBe(true)
  })

  it('moves with its sectors, of which some rise while others fall', () => {
    // A single day may well lean to one side, so a week of days is taken together.
    const week = Array.from({ length: 7 }, (_, day) => conceptsAt(now - day * DAY)).flat()
    // A sector's change is the plain mean of its coins' changes, not weighted by their value.
    for (const { change, coins } of week) expect(change).toBeCloseTo(sum(coins.map(coin => coin.change)) / coins.length, 1)
    for (const side of [1, -1]) expect(week.filter(({ change }) => side * change > 0.5).length / week.length).toBeGreaterThan(0.15)
  })

  it('has no record on a day that is still to come, even before it is traded', () => {
    // Only coins that start more than a day from now. Those without an earlier quote drop out
    // through the empty list.
    const coming = coins().filter(({ since }) => since > now + DAY).flatMap(({ code }) => quoteBefore(code, now) ?? [])
    // Comparing sets asks for two things: every record is dated today, and there is at least one
    // such coin, as an empty set would not be equal.
    expect(new Set(coming.map(quote => recordsOf(quote, now).highTime))).toEqual(new Set([dateText(now)]))
  })

  it('has the same price and change on every list', () => {
    const [quote] = quotesAt(now)
    // Price and change go by different names from list to list, so each row gives its own. Pages
    // are large so that the first coin is among the rows.
    const lists: [path: string, params: Row, price: string, change: string][] = [
      ['coin/web-coinrank', { page: 1, type: -1, pagesize: 100 }, 'current_price_usd', 'change_percent'],
      ['v1/ranking/coin/hotsearch', { page: 1, per_page: 500 }, 'price', 'changerate'],
      ['coin/hotcoin_search', { page: 1, pagesize: 500 }, 'current_price_usd', 'change_percent'],
      ['concept/web-conceptdetail', { id: '50' }, 'current_price', 'change_percent'],
      ['v2/ranking/coinvol', { page: 1, per_page: 100, sort: 'vol_w' }, 'price', 'change_percent'],
      ['v2/ranking/turnover', { pagesize: 500 }, 'price', 'change_rate'],
      ['coin/hotprojectexchange', {}, 'price', 'change'],
      ['v2/ranking/social', { page: 1, per_page: 500, socialtype: 2 }, 'price', 'changerate'],
    ]
    for (const [path, params, price, change] of lists) {
      const row = rowsOf(path, params).find(row => row.code === quote?.code)
      // The path stands on both sides only to show in a failure which list was wrong. A list
      // without the coin gives `undefined` and fails.
      expect([path, row?.[price], row?.[change]]).toEqual([path, quote?.price, quote?.change])
    }
  })
})

it('pages of a ranking follow one another without a gap', () => {
  const pages = [1, 2, 3, 4].flatMap(page => rowsOf('coin/web-coinrank', { page, type: -1, pagesize: 100 }))
  // A coin that appears on two pages makes the set smaller than the list.
  expect(new Set(pages.map(row => row.code)).size).toBe(pages.length)
  // Ranks from 999999 on are not part of the count and are left out; the others must run 1, 2, 3
  // across the page borders.
  const ranks = pages.map(row => Number(row.rank)).filter(rank => rank < 999999)
  expect(ranks).toEqual(ranks.map((_rank, place) => place + 1))
})

it('answers each choice differently, and none that it does not know', () => {
  // Each row has a path, the parameters that stay the same, the one that varies, and its known
  // values.
  const choices: [path: string, params: Row, name: string, values: unknown[]][] = [
    ['coin/web-coinrank', { page: 1, pagesize: 30 }, 'type', [-1, 0, 1, 4, 5]],
    ['v2/coin/maxchange', { isup: 1, filtertype: 0 }, 'sort_type', [1, 2, 3, 4]],
    ['v2/ranking/coinvol', { page: 1, per_page: 30 }, 'sort', ['vol', 'vol_w', 'vol_m']],
    ['v2/ranking/coinonexchange', { islist: 0, page: 1, per_page: 30 }, 'type', [0, 1, 2]],
    ['v2/ranking/social', { page: 1, per_page: 30 }, 'socialtype', [1, 2, 3]],
    ['v2/ranking/icorank', {}, 'sortfield', [1, 2]],
    ['coin/hotprojectgithub', { page: 1, pagesize: 30 }, 'sort', ['submit', 'devote']],
    ['v2/ranking/concept', { page: 1, per_page: 30 }, 'sort', ['change', 'change_w']],
    ['v3/coin/newcoinrank_list', { page: 1, per_page: 100 }, 'platformrank', [-1, 0, 1]],
    ['v3/events', { timestamp: 0, type: 0, per_page: 9999 }, 'filter', [7, 30, 90, -7, -30]],
  ]
  for (const [path, params, name, values] of choices) {
    // The codes are joined in their order, so the same rows sorted differently count as another
    // answer.
    const answers = values.map(value => rowsOf(path, { ...params, [name]: value }).map(row => row.code ?? row.id).join())
    // Five values must give five different texts; if two agree, the set has only four.
    expect(new Set(answers).size, path).toBe(values.length)
    // An unknown value and a missing one are both to be refused, with a message that names the
    // parameter.
    for (const wrong of ['nonsense', undefined]) {
      expect(answer(`api/${path}`, { ...params, [name]: wrong }, { now, origin: '', token: '', method: 'GET', tail: '' })).toMatchObject({ code: 400, msg: expect.stringContaining(name) })
    }
  }
})
