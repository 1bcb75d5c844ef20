/*
 * Answers the directory of DApps, as a filtered list and as one detailed entry. Both handlers run
 * inside enveloped, so that a refusal by a parameter check or a failed search comes back in the
 * same envelope as data. Activity figures come from activityAt for a given moment; weeks, changes
 * and charts are built by asking it for several moments.
 */
import { createHash } from 'node:crypto'
import { range, sortBy, sumBy } from 'es-toolkit'
import { exchangeLogo, Whole } from '../endpoint'
import { activityAt, dappCategories, dappPlatforms, dapps } from '../market/dapps'
import { between, chance } from '../market/noise'
import { change, neat } from '../market/prices'
import { DAY, lastDays } from '../market/time'
import { Refusal } from '../params'
import type { Context, Endpoints } from '../endpoint'
import type { Dapp } from '../market/dapps'

/** The directory's own envelope, around refusals too. */
function enveloped<Data>(answer: () => Data) {
  // The answer has to be computed inside the try, which is why the handlers pass a function and
  // check their parameters within it. It must also be synchronous, as a later rejection would miss
  // this catch. Errors other than a Refusal are passed on.
  try {
    return new Whole({ ErrorCode: 0, Data: answer() })
  } catch (error) {
    if (error instanceof Refusal) return new Whole({ ErrorCode: error.code, Data: null })
    throw error
  }
}

/**
 * The start of the DApp limits the days, so a young one may have fewer than seven in its week.
 */
const weekOf = (dapp: Dapp, end: number) => lastDays(7, end, dapp.since).map(time => activityAt(dapp, time))
const weekVolume = (dapp: Dapp, end: number) => sumBy(weekOf(dapp, end), ({ volume }) => volume)
/**
 * A previous figure of 0 gives 0 instead of a division by zero, so growth from 0 to 50 users shows
 * as no change.
 */
const changeFrom = (before: number, now: number) => before ? change(before, now) : 0

const names = (dapp: Dapp) => ({ DappCode: dapp.code, DappName: dapp.name, CategoryName: dappCategories[dapp.category], PlatformSymbol: dapp.coin.symbol })
const logoOf = ({ code }: Dapp, context: Context) => exchangeLogo(context, `${code}.svg`)

function figures(dapp: Dapp, { now }: Context) {
  const { users, volume, deals } = activityAt(dapp, now)
  return {
    Balance: Number((dapp.crowd * dapp.stake * between(1, 40, dapp.seed, 7)).toFixed(4)), ActiveUsers24h: users, Volume24h: volume, Tx24h: deals,
    Volume7d: neat(weekVolume(dapp, now)), Tx7d: sumBy(weekOf(dapp, now), day => day.deals),
  }
}

function row(dapp: Dapp, context: Context) {
  const { now } = context
  // The earlier day is taken at the same time of day as the present, and VolumeChange7d likewise
  // sets the week ending now against the one ending seven days ago.
  const [before, today] = [activityAt(dapp, now - DAY), activityAt(dapp, now)]
  return {
    ...names(dapp), ...figures(dapp, context), DappLogo: logoOf(dapp, context),
    ActiveUsersChange24h: changeFrom(before.users, today.users), VolumeChange24h: changeFrom(before.volume, today.volume),
    VolumeChange7d: changeFrom(weekVolume(dapp, now - 7 * DAY), weekVolume(dapp, now)),
    ActiveUsersSpark: dapp.crowd ? weekOf(dapp, now).map(({ users }) => users).join() : '',
  }
}

/**
 * The position of a name feeds the draw in baseInfo, so inserting or moving one changes which
 * networks a DApp shows. New names belong at the end.
 */
const networks = ['twitter', 'telegram', 'discord', 'github', 'medium', 'reddit', 'facebook', 'instagram', 'linkedin', 'slack', 'youtube', 'wechat']

function baseInfo(dapp: Dapp, context: Context) {
  // Each detail draws with its own place: networks use 10 to 21, screenshots 30 to 33, contracts
  // 40 to 51. The ranges must not overlap, or two details would share one draw.
  const { code, name, seed, coin } = dapp
  // one DApp tells all that one can
  const tells = (place: number, share: number) => code === 'pebble-dice' || chance(seed, place) < share
  const page = (part: string) => `${context.origin}/news-site/dapps/${code}/${part}`
  // A network that is not told stays in the list with an empty value, and wechat gives the code
  // instead of a page. The first contract is always present; its address is the SHA-1 of code and
  // position, whose 40 hex digits stay the same between requests.
  return {
    ...names(dapp), DappBigLogo: logoOf(dapp, context), DappStatus: dapp.status, WebsiteUrl: page('home'),
    PlatformName: coin.name, PlatformCode: coin.code, CategoryCode: dapp.category,
    Socials: networks.map((Name, at) => ({ Name, Value: !tells(10 + at, 0.3) ? '' : Name === 'wechat' ? code : page(Name) })),
    Screenshots: range(4).filter(at => tells(30 + at, 0.55)).map(at => `${context.origin}/static/news/${code}-${at}.svg`),
    Content: `${name} 是运行在 ${coin.name} 上的去中心化应用。它的规则全部写在公开的智能合约里，每一次操作都记录在链上，任何人都可以查验。`
      + `用户无需注册账号，连接钱包即可使用，资产始终由自己保管；手续费以 ${coin.symbol} 支付。`,
    DappContracts: range(12).filter(at => !at || tells(40 + at, 0.2)).map(at => `0x${createHash('sha1').update(code + at).digest('hex')}`),
  }
}

export const dappDirectory: Endpoints = {
  dappList: (params, context) => enveloped(() => {
    params.choice('lang', ['zh-cn'])
    params.choice('sorttype', ['desc'])
    const category = params.choice('category', ['', ...Object.keys(dappCategories)])
    const platform = params.choice('platform', ['', ...dappPlatforms])
    const isByAge = params.choice('sortmethod', ['active-users24h', 'new']) === 'new'
    // An empty choice means no restriction: the empty string beside the DApp's own value makes the
    // test true for each of them.
    const matching = dapps().filter(dapp => [dapp.category, ''].includes(category) && [dapp.coin.code, ''].includes(platform))
    // sortBy goes upwards, so the negated key puts the newest or the most used first.
    const ranked = sortBy(matching, [dapp => -(isByAge ? dapp.since : activityAt(dapp, context.now).users)])
    // Offset 20 with size 10 gives the places 20 to 29. Rows are built after the cut, while
    // TotalCount still counts what matched before it.
    const List = ranked.slice(params.count('offset')).slice(0, params.count('size')).map(dapp => row(dapp, context))
    return { DappList: { TotalCount: matching.length, List } }
  }),
  dappInfo: (params, context) => enveloped(() => {
    params.choice('lang', ['zh-cn'])
    const dapp = dapps().find(({ code }) => code === params.required('code'))
    if (!dapp) throw new Refusal(404, 'DApp不存在')
    // Asks for up to 1000 days, or for none when the DApp has no crowd. Each point is users,
    // volume and time, in that order.
    const Charts = lastDays(dapp.crowd ? 1000 : 0, context.now, dapp.since).map((time) => {
      const { users, volume } = activityAt(dapp, time)
      return [users, volume, time] as const
    })
    return { BaseInfo: baseInfo(dapp, context), Ticker: figures(dapp, context), Charts }
  }),
}
