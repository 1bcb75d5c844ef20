/*
 * Answers requests about NFT platforms, projects, their makers and top sales. Most figures come
 * from nftDay for one member on one day; total and share add them up, and the handlers arrange
 * them into daily series, pages or categories. The type parameter chooses between platforms (0)
 * and projects (1) throughout the market lists. Ranked lists and category sums use the same
 * midnight from today, so their volumes and percentages can be compared.
 */
import { createHash } from 'node:crypto'
import { round, sortBy, sumBy } from 'es-toolkit'
import { coinLogo, exchangeLogo, type Context, type Endpoints, type ParamsOf } from '../endpoint'
import { findCoin } from '../market/coins'
import { dearestSales, nftAuthors, nftCategories, nftChains, nftDay, nftMarket, nftTeams, type NftMaker, type NftMember } from '../market/nft'
import { authorIntros, projectIntros, teamIntros } from '../market/nft-texts'
import { pick } from '../market/noise'
import { change, percent, priceAt } from '../market/prices'
import { DAY, lastDays, midnight } from '../market/time'
import { Refusal } from '../params'

/**
 * Tied to what nftDay returns, so a misspelled figure fails when types are checked.
 */
type Figure = keyof ReturnType<typeof nftDay>

const DAYS = { '30D': 30, '90D': 90, '1Y': 365, 'ALL': 900 }
const TRADE_DAYS = { '24H': 1, '7D': 7, '30D': 30, 'ALL': 900 }

/**
 * The keys are the field names that nftPlatformFields announces and nftPlatformInfos fills, so a
 * new key appears in both. Their order counts too: a field's position goes into the pick, and
 * moving one changes the values shown. The type asks for at least one value in each list.
 */
const rules: Record<string, readonly [string | number, ...(string | number)[]]> = {
  交易手续费: ['2.5%', '买卖双方各2%', '首次销售15%，二次销售3%', 0],
  创作者版税: ['最高10%，由创作者设定', '固定5%', ''],
  铸造费用: ['免费，首次成交时上链', '由创作者承担Gas费'],
  入驻方式: ['开放注册', '邀请制', '提交作品集，审核通过后即可发布作品'],
  交易方式: ['一口价', '一口价、英式拍卖', '一口价、荷兰式拍卖、报价'],
  支付方式: ['平台所在公链的原生代币', '原生代币、USDT', '信用卡、USDC'],
  文件格式: ['JPG、PNG、GIF', 'JPG、PNG、GIF、MP4、MP3、GLB'],
}

const today = ({ now }: Context) => midnight(now, 8)
/**
 * Index 0 holds the platforms and 1 the projects.
 */
const membersOf = (params: ParamsOf<'nftChains'>) => nftMarket[params.choice('type', [0, 1] as const)]
const daysOf = (params: ParamsOf<'nftUserIndex'>, context: Context) => lastDays(DAYS[params.choice('bar', ['30D', '90D', '1Y', 'ALL'])], today(context), 0)
const total = (members: NftMember[], figure: Figure, time: number) => sumBy(members, member => nftDay(member, time)[figure])
/**
 * The divisor is the total of the second list, so it has to be the complete market for the result
 * to be a market share.
 */
const share = (part: NftMember[], all: NftMember[], figure: Figure, time: number) => percent(total(part, figure, time) / total(all, figure, time))
const logoOf = ({ code }: NftMember, context: Context) => exchangeLogo(context, `${code}.svg`)
const linkOf = ({ code }: NftMember, { origin }: Context) => `${origin}/news-site/${code}`
/**
 * Ids count from 1, so id 1 means nftCategories[0]; -1 stands for all categories.
 */
const inCategory = (members: NftMember[], id: number) => members.filter(({ category }) => id === -1 || category === nftCategories[id - 1])

/**
 * Takes the figure first and returns a handler, so the three index endpoints differ in one word.
 * Each point is a pair of day and market total.
 */
const index = (figure: Figure) => (params: ParamsOf<'nftUserIndex'>, context: Context) =>
  daysOf(params, context).map(time => [time, total(membersOf(params), figure, time)] as const)

/** The page that is asked for, by turnover, with the figures that platforms and projects share. */
function listed(params: ParamsOf<'nftPlatforms'>, context: Context, type: 0 | 1) {
  // Only the caller's own type is admitted here, so a platform request can't list projects.
  const all = nftMarket[params.choice('type', [type])]
  const time = today(context)
  // Category and chain narrow the list first. Then each member's day is paired with the day
  // before, which the change percentages need, and the result is sorted before paging.
  const found = inCategory(all, params.count('categoryid'))
    .filter(({ chain }) => !params.has('publicchain') || chain === params.text('publicchain'))
    .map(member => ({ member, day: nftDay(member, time), before: nftDay(member, time - DAY) }))
    .sort((one, other) => other.day.volume - one.day.volume)
  // Shares are taken against all members of the type, even when a filter is on, so the percentages
  // of a filtered list needn't add up to 100.
  const rows = params.page(found).rows.map(({ member, day, before }) => ({
    member,
    day,
    figures: {
      category_name: member.category, link: linkOf(member, context), user_change_percent: change(before.users, day.users),
      amount: day.sales, amount_change_percent: change(before.sales, day.sales), traner: day.traders, traner_change_percent: change(before.traders, day.traders),
      volume: day.volume, volume_change_percent: change(before.volume, day.volume), volume_percent: share([member], all, 'volume', time),
    },
  }))
  return { rows, total_count: found.length }
}

const artOf = (name: string, { origin }: Context) => `${origin}/static/news/${encodeURIComponent(name)}.svg`
/**
 * A SHA-1 digest has 40 hex digits, which gives the length of an Ethereum address. The same seed
 * gives the same address each time.
 */
const addressOf = (seed: number) => `0x${createHash('sha1').update(String(seed)).digest('hex')}`

function chainCoin({ chain }: NftMember, context: Context) {
  // The chain's coin is found by its code in nftChains; the logo's file name is the symbol in
  // lower case.
  const symbol = nftChains.find(({ code }) => code === chain)?.symbol ?? ''
  return { name: chain, symbol, logo: coinLogo(context, `${symbol.toLowerCase()}.svg`) }
}

function projectRow(member: NftMember, context: Context) {
  const { users, pieces, volume } = nftDay(member, today(context))
  return {
    id: String(member.id), name: member.name, icon: artOf(member.code, context), intro: pick(projectIntros, member.seed, 30), link: linkOf(member, context),
    coin: member.id % 9 ? chainCoin(member, context) : null, usercount: users, nftcount: pieces, volume,
  }
}

/** The projects with the greatest turnover, or all of one author or team. */
function pickedProjects(params: ParamsOf<'nftProjects'>, context: Context) {
  // The minus turns sortBy's ascending order into greatest first, and sortBy returns a new array,
  // so nftMarket keeps its order.
  if (params.choice('hot', [0, 1])) return params.page(sortBy(nftMarket[1], [member => -nftDay(member, today(context)).volume])).rows
  // Without hot, 1 looks among authors and 2 among teams. The maker's projects come back complete,
  // not paged.
  const maker = (params.choice('type', [1, 2]) === 1 ? nftAuthors : nftTeams).find(({ id }) => id === params.count('creatorid'))
  if (!maker) throw new Refusal(400, '参数错误：creatorid')
  return maker.projects
}

/**
 * A factory like index: the list of makers and their intros are fixed once, and the request only
 * chooses the page.
 */
const creators = (makers: NftMaker[], intros: readonly [string, ...string[]]) => (params: ParamsOf<'nftTeams'>, context: Context) => ({
  list: params.page(makers).rows.map(({ id, name, projects }) => ({
    id, name, icon: `${context.origin}/static/avatar/${encodeURIComponent(name)}.svg`, intro: pick(intros, id, 1), itemcount: projects.length,
  })),
})

export const nft: Endpoints = {
  nftVolumeIndex: index('volume'),
  nftSalesIndex: index('sales'),
  nftUserIndex: index('users'),
  nftHistory(params, context) {
    // Platforms are asked for by code, projects by their number, which is compared as text.
    const member = membersOf(params).find(({ id, code }) => params.text('platform') === (params.count('type') ? String(id) : code))
    if (!member) throw new Refusal(400, '参数错误：platform')
    return daysOf(params, context).map((time) => {
      const { users, volume, sales } = nftDay(member, time)
      return [time, users, volume, sales] as const
    })
  },
  nftPlatforms(params, context) {
    const { rows, total_count } = listed(params, context, 0)
    const list = rows.map(({ member, day, figures }) => ({
      ...figures, platform: member.code, platform_name: member.name, logo: logoOf(member, context), publicchain: member.chain,
      user: day.users, asset: day.asset, asset_percent: share([member], nftMarket[0], 'asset', today(context)),
    }))
    return { list, total_count }
  },
  nftProjects(params, context) {
    // The mere presence of hot leads here, even with 0; such answers carry no total_count.
    if (params.has('hot')) return { list: pickedProjects(params, context).map(member => projectRow(member, context)) }
    const { rows, total_count } = listed(params, context, 1)
    // projectRow is spread last, so its link and volume take the place of those in figures.
    return { list: rows.map(({ member, figures }) => ({ ...figures, ...projectRow(member, context) })), total_count }
  },
  nftCreators: creators(nftAuthors, authorIntros),
  nftTeams: creators(nftTeams, teamIntros),
  nftTopTrades(params, context) {
    const ether = findCoin('ethereum')
    // The price in ether uses ether's rate at the time of the sale, not today's: a price of 5000
    // at a rate of 2000 gives 2.5. The buyer's address comes from the negated seed, which keeps it
    // apart from the seller's.
    return dearestSales(context.now, TRADE_DAYS[params.choice('bar', ['24H', '7D', '30D', 'ALL'])]).map(({ project, price, seed, time }) => ({
      link: linkOf(project, context), projectname: project.name, nftcode: `${project.name} #${seed * 37 % 9973}`,
      projecticon: seed % 9 ? artOf(project.code, context) : '', price, amount: ether && round(price / priceAt(ether, time), 2), symbol: ether?.symbol,
      time, fromaddress: seed % 7 ? addressOf(seed) : '', toaddress: addressOf(-seed),
    }))
  },
  nftChains: params => nftChains.filter(({ code }) => membersOf(params).some(({ chain }) => chain === code)),
  // The entry for everything is put at place 0, where place || -1 yields -1, the id that
  // inCategory takes as all. The others keep their place as id, counted from 1.
  nftCategories: (params, context) => ['全部', ...nftCategories].map((category_name, place) => {
    const [all, time, id] = [membersOf(params), today(context), place || -1]
    const sum = (figure: Figure) => total(inCategory(all, id), figure, time)
    const part = (figure: Figure) => share(inCategory(all, id), all, figure, time)
    // Projects report pieces where platforms report assets, and the user count has a different
    // name in each.
    const own = params.count('type')
      ? { nft: sum('pieces'), nft_percent: part('pieces'), usercount: sum('users') }
      : { asset: sum('asset'), asset_percent: part('asset'), user: sum('users') }
    return { ...own, categoryid: String(id), category_name, user_percent: part('users'), volume: sum('volume'), volume_percent: part('volume') }
  }),
  nftPlatformFields: () => Object.keys(rules).map(fieldname => ({ fieldname })),
  // Every platform whose id is a multiple of 8 has null instead of its fields.
  nftPlatformInfos: (params, context) => ({
    total_count: nftMarket[0].length,
    list: params.page(nftMarket[0]).rows.map(member => ({
      platform_name: member.name, logo: logoOf(member, context), link: linkOf(member, context),
      exts: member.id % 8 ? Object.entries(rules).map(([fieldname, values], at) => ({ fieldname, fieldvalue: pick(values, member.seed, 20 + at) })) : null,
    })),
  }),
}
