// The part of a coin's record that tells of its project. Each project leaves out something else.
import { range } from 'es-toolkit'
import type { CoinProfile, FundingStep, SocialNetwork, SupplyChange, TeamMember } from '../app/core/api/coin-project'
import { networkAt } from './market/bitcoin-network'
import { mostSupply } from './market/coin-facts'
import { between, chance, pick } from './market/noise'
import { priceAt } from './market/prices'
import { allotmentOf, contractAddress, entries, moments, netsOf, personOf, tells } from './market/profiles'
import { crowdSale } from './market/projects'
import { suits } from './market/story'
import { anchor, dateText, DAY } from './market/time'
import type { Context } from './endpoint'
import type { Quote } from './market/coin-quotes'

/** The address of a page about the coin. */
type Page = (name: string) => string

const uses = ['点对点支付', '智能合约', '去中心化金融', '跨链互通', '数据存储', '链上治理'] as const
const networks: SocialNetwork[] = ['facebook', 'twitter', 'weibo', 'redditlink', 'telegramlink', 'codelink', 'mediumlink', 'discord']

/**
 * Below a hundred million the amount is counted in 万, from there on in 亿: 2,500,000 becomes
 * $250.00万 and 100,000,000 becomes $1.00亿. The choice is made before rounding, so a sum just under
 * the limit can read $10000.00万.
 */
const dollars = (amount: number) => amount < 1e8 ? `$${(amount / 1e4).toFixed(2)}万` : `$${(amount / 1e8).toFixed(2)}亿`

/** What a coin holds the price of; nothing for most. */
const pegOf = ({ standsFor, swing }: Quote) => standsFor ? '比特币' : swing === 1 ? '' : swing > 0.1 ? '黄金' : '美元'

/**
 * The order of the tests decides. A pegged token counts as pegged and not as a governance token,
 * and the code for ethereum is only looked at once the coin is neither token nor mineable.
 * Whatever is left draws a use by its seed, so it keeps the same one on each request.
 */
const useOf = (quote: Quote) =>
  pegOf(quote) ? '锚定资产' : quote.isToken ? '链上治理' : quote.isMineable ? '点对点支付' : quote.code === 'ethereum' ? '智能合约' : pick(uses, quote.seed, 320)

/** What it is and how it works. */
function natureOf(quote: Quote): [what: string, how: string] {
  const { symbol } = quote
  const peg = pegOf(quote)
  // Has to come before the token test below: a pegged coin may be a token too, and would otherwise
  // be described by its voting rights instead of its reserves.
  if (peg) return [`价格锚定${peg}的代币`, `流通中的 ${symbol} 有储备支撑：存入储备时发行，赎回时销毁&mdash;&mdash;市场价格因此通常只在锚定价附近小幅波动。`]
  const votes = '激励参与者，并在 Improvement Proposal 的表决中代表投票权'
  if (quote.isToken) return ['运行在公链上的代币', `转账由所在公链的节点确认&mdash;&mdash;不依赖单一机构。${symbol} 用于${votes}。`]
  // Coins that suit a project share the voting phrase with tokens; the others are said to reward
  // whoever makes the blocks.
  const role = suits(quote, 'project') ? votes : '奖励出块者，协议的改动以 Improvement Proposal 的形式公开讨论'
  return [
    `面向${useOf(quote)}的开源区块链项目`,
    `网络由分布在世界各地的节点共同维护，任何人都可以验证账本&mdash;&mdash;不依赖单一机构。${symbol} 用于支付手续费、${role}。`,
  ]
}

const aims = '<ul><li>降低使用成本</li><li>改善安全性</li><li>支持更多应用</li></ul>'

/**
 * The first paragraph must make sense alone, since `introduction` keeps nothing else for a coin
 * that is not ranked. The last one ends in a colon and needs `aims` right behind it.
 */
function paragraphsOf(quote: Quote, page: Page): string[] {
  const [what, how] = natureOf(quote)
  return [
    `<strong>${quote.name}</strong>（${quote.symbol}）是${what}，于 ${dateText(quote.since)} 开始交易。`,
    how,
    `&nbsp;&nbsp;代码公开，重要的改动先在测试网运行，再分阶段启用。开发者可以借助公开的接口构建钱包、浏览器与各类应用，详见<a href="${page('docs')}">开发文档</a>。`,
    '今后的工作集中在三个方面：',
  ]
}

/**
 * The way of issue is the first that fits: a crowd sale wins over a fork, a fork over mining, and
 * with none of them the text stays empty. Only a `mostSupply` of -1 brings a text on inflation,
 * worded differently for pegged coins. Some coins with the standing `recorded` give 1990-01-01 as
 * their online date, whatever `since` holds.
 */
export function introduction(quote: Quote, page: Page): CoinProfile {
  const { seed } = quote
  const paragraphs = paragraphsOf(quote, page).map(text => `<p>${text}</p>`)
  return {
    coindesc: quote.standing === 'ranked' ? [...paragraphs, aims].join('\r\n') : paragraphs[0],
    scenetag: tells(quote, 321, 0.9) ? [useOf(quote), quote.isToken ? '代币' : '公链'] : [],
    online_time: quote.standing === 'recorded' && chance(seed, 322) < 0.4 ? '1990-01-01' : dateText(quote.since),
    issuemode: crowdSale(quote) ? 'ICO' : quote.isForked ? '分叉' : quote.isMineable ? '挖矿' : '',
    publicchain: netsOf(quote).join(', '),
    tokeninflation: mostSupply(quote) !== -1 ? '' : pegOf(quote) ? '总量不设上限，随储备的增减发行与销毁。' : '总量不设上限，按协议规则持续增发。\n部分手续费会被销毁，以抵消增发。',
  }
}

/**
 * Every link has its own number for `tells`, so one can be missing while the next is there.
 * Networks count from 340 by their place in `networks`, so reordering that list changes which ones
 * a coin lacks. Audits take two numbers per contract, one per firm: the contract at place 1 uses
 * 362 and 363. An unrecorded coin has no site at all.
 */
const links = (quote: Quote, page: Page): CoinProfile => ({
  siteurl: quote.standing === 'unrecorded' ? '' : range(tells(quote, 330, 0.4) ? 2 : 1).map(place => page(`site${place + 1}`)).join('\n'),
  explorer: entries(quote, 332, 1, 3).map(place => page(`explorer${place + 1}`)).join('\n'),
  white_paper: tells(quote, 334, 0.9) ? page('whitepaper.pdf') : '',
  ...Object.fromEntries(networks.map((network, place) => [network, tells(quote, 340 + place, 0.7) ? page(network) : ''])),
  contracts: netsOf(quote).map((platform, place) => ({
    platform, address: contractAddress(quote, place), isnotpublic: !tells(quote, 350 + place, 0.9),
    audit: ['明镜安全', 'Ironleaf'].filter((_, firm) => tells(quote, 360 + 2 * place + firm, 0.5)).map(org => ({ org, link: page('audit') })),
  })),
})

function funding(quote: Quote): CoinProfile {
  const sale = crowdSale(quote)
  if (!sale) return { crowdfunding: [] }
  // The private round comes on top of the public sale and is not a part of it. With 20,000,000
  // raised and a draw of 0.25, `early` is 5,000,000, so `ico_first` reads $500.00万 and `ico_sum`
  // $2500.00万.
  const early = sale.raised * between(0.1, 0.4, quote.seed, 370)
  // Each step is a date, a text and perhaps an amount. The opening of the public sale has no
  // amount; the sum stands at its end.
  const rounds: FundingStep[][] = [
    [[dateText(sale.begins - 120 * DAY), '私募轮\n锁定 12 个月后分批释放', dollars(early)]],
    [[dateText(sale.begins), '公开发售开始'], [dateText(sale.ends), '公开发售结束', dollars(sale.raised)]],
  ]
  return { crowdfunding: rounds.map(items => ({ items })), ico_first: dollars(early), ico_sum: dollars(early + sale.raised) }
}

/**
 * `what` numbers the draw of the moments and that of the volumes, so two kinds of change need
 * different values to differ. Coins that do not suit a project pass a likelihood of 0.
 */
const supplyChanges = (quote: Quote, what: number, remark: string): SupplyChange[] =>
  moments(quote, what, suits(quote, 'project') ? 0.5 : 0, 16).map((tickertime, place) => {
    // Between 0.1 and 1 percent of the total supply: 1,000,000 to 10,000,000 coins out of a
    // billion. Adding `place` to the seed gives each row its own volume.
    const volume = Math.round(quote.totalSupply * between(0.001, 0.01, quote.seed + place, what))
    // Valued at the price of its own moment, not today's. The rows at places 3, 7, 11 and so on go
    // without a remark.
    return { tickertime, volume, calcvalue: dollars(volume * priceAt(quote, tickertime)), remark: place % 4 === 3 ? '' : remark }
  })

/**
 * Shares at places 0, 3 and 6 have no remark; the others are released over 12 to 48 months, such
 * as 24 at place 1 and 12 at place 4. Interviews go round persons 0 to 2, numbered as in `team`,
 * so the names agree with the people listed there.
 */
const records = (quote: Quote, page: Page): CoinProfile => ({
  coinallot: allotmentOf(quote).map((share, place) => ({ ...share, rateRemark: place % 3 ? `分 ${12 * (1 + place % 4)} 个月线性释放` : '' })),
  lockandlift: supplyChanges(quote, 380, '团队与早期投资人份额按计划解锁'),
  disposal: supplyChanges(quote, 382, '以协议收入回购并销毁'),
  forking: moments(quote, 384, quote.isMineable ? 1 : 0, 4).map((time, place) => [dateText(time), `社区对${pick(['区块容量', '挖矿算法', '手续费规则'], quote.seed, 385 + place)}产生分歧，网络分叉。\n原有持币者按 1:1 获得新币。`]),
  coinfounderqa: moments(quote, 390, 0.5, 13).map((tickertime, place) => ({
    tickertime, personnel: personOf(quote, place % 3), link: place % 3 === 2 ? '' : page(`interview${place}`),
    content: `谈${pick(uses, quote.seed, 1400 + place)}的进展与下一阶段的计划`,
  })),
})

function mining(quote: Quote, { now }: Context): CoinProfile {
  if (!quote.isMineable) return {}
  const isBitcoin = quote.code === 'bitcoin'
  const network = networkAt(now)
  const seconds = isBitcoin ? 600 : pick([15, 60, 150, 600], quote.seed, 400)
  // Blocks in a year: at 600 seconds each that makes 52,560.
  const blocks = 365 * DAY / seconds
  // Worked back from a yearly issue of 1 to 6 percent of the supply. With 21,000,000 coins, a draw
  // of 0.03 and 52,560 blocks, 11.986 is rounded to 12. The yearly figures below start from this
  // rounded reward, giving 630,720 coins and 3 percent, so they agree with the reward shown.
  const reward = isBitcoin ? network.current_block_reward_count : Number((quote.supply * between(0.01, 0.06, quote.seed, 401) / blocks).toPrecision(3))
  // For some coins the reward carries its symbol and the yearly amount is a phrase, so both fields
  // may be text or number. Bitcoin's stay numbers.
  const isInWords = !isBitcoin && chance(quote.seed, 405) < 0.4
  return {
    firstblocktime: isBitcoin ? network.genesisblocktime : quote.since, miningstate: '可挖矿', prooftype: 'PoW', blockspleed: `${seconds}秒`,
    blockreward: isInWords ? `${reward} ${quote.symbol}` : reward,
    algorithm: isBitcoin ? 'SHA-256' : pick(['SHA-256', 'Scrypt', 'Equihash', 'X11'], quote.seed, 402),
    yearcoinnum: isInWords ? '逐年递减' : Math.round(reward * blocks), yearinflation: Number((100 * reward * blocks / quote.supply).toFixed(2)),
    ...isBitcoin && { halvetime: dateText(network.time), halvereward: reward / 2 },
    ...!isBitcoin && tells(quote, 403, 0.5) && { halvetime: dateText(anchor + between(30, 1400, quote.seed, 404) * DAY), halvereward: reward / 2 },
  }
}

function team(quote: Quote, page: Page, { origin }: Context): CoinProfile {
  const career = '<p>曾在多家科技公司负责分布式系统的设计与研发，拥有十年以上的密码学&middot;金融工程经验&hellip;</p><p>长期参与开源社区，<b>主导</b>了协议的数次重要升级，并多次在行业会议上发表演讲。</p>'
  // `place` picks the name and shifts the seed, so each person lacks other details. Founders count
  // from 0, members from 2 and consultants from 20; overlapping numbers would repeat a person.
  const person = (place: number, title = ''): TeamMember => {
    const has = (what: number) => chance(quote.seed + place, what) < 0.7
    const name = personOf(quote, place)
    return {
      name, title, headimg: has(420) ? `${origin}/static/avatar/${name.replace(' ', '-')}.svg` : '', description: has(421) ? career : '',
      twitterlink: has(422) ? page(`twitter${place}`) : '', linkinLink: has(423) ? page(`linkedin${place}`) : '',
    }
  }
  if (!tells(quote, 410, 0.8)) return { founders: [], members: [], consultant: [] }
  return {
    founders: entries(quote, 411, 0.9, 2).map((place) => {
      // Founders carry this link as `linkinlink`, members and consultants as `linkinLink`. The
      // description is replaced as well, so a founder always has one, at single or fourfold
      // length.
      const { linkinLink, ...founder } = person(place)
      return { ...founder, linkinlink: linkinLink, description: career.repeat(pick([1, 4], quote.seed, 419)) }
    }),
    members: entries(quote, 413, 0.9, 9).map(place => person(2 + place, pick(['首席技术官', '核心开发者', '研究员', '社区负责人', ''], quote.seed, 1500 + place))),
    consultant: entries(quote, 415, 0.5, 4).map(place => person(20 + place, '顾问')),
    orgaddress: pick(['新加坡', '瑞士 楚格', '开曼群岛', ''], quote.seed, 417),
    orgimg: tells(quote, 418, 0.1) ? `${origin}/static/organisation/${quote.code}.svg` : '',
  }
}

/**
 * The parts are spread one after another, so a field added to two of them takes its value from the
 * later one. Only `mining` depends on the time of the request.
 */
export function profileOf(quote: Quote, context: Context): CoinProfile {
  const page: Page = name => `${context.origin}/news-site/${quote.code}/${name}`
  return { ...introduction(quote, page), ...links(quote, page), ...funding(quote), ...records(quote, page), ...mining(quote, context), ...team(quote, page, context) }
}
