/*
 * Builds the answers about a single wallet: its details, its team, its announcements and the
 * following of it, and also a coin's figures by position. Most optional facts pass through
 * `tells`, which decides by the wallet's seed and a place number whether the fact is given. The
 * detail answer is put together from its own fields, `links` and `profile`. Following changes the
 * set of followers that the detail answer reads for `isfocus`.
 */
import { accountOf, findSession } from '../accounts'
import { exchangeLogo } from '../endpoint'
import { chance, pick } from '../market/noise'
import { crowdSale } from '../market/projects'
import { coinsOf, followerCount, followersOf } from '../market/wallets'
import { askedQuote, askedWallet, named } from '../rows'
import { investorRow, investors } from './coin-project'
import type { WalletInfo } from '../../app/core/api/wallet'
import type { Context, Endpoints } from '../endpoint'
import type { Wallet } from '../market/wallets'

/** The first wallet tells all that a wallet can, the second nothing but what the lists know; the others lie between. */
const tells = ({ id, seed }: Wallet, place: number, share = 0.7) => id === 101 || (id !== 102 && chance(seed, place) < share)
/**
 * The element at index `at` is decided by place + at, so a list takes as many places as it has
 * elements. The telegram names start at 34 and take 34 and 35, which is why twitter has 36. A
 * longer list needs the places after it moved, or two facts would share one decision.
 */
const some = <T>(wallet: Wallet, place: number, all: readonly T[], share = 0.5) => all.filter((_, at) => tells(wallet, place + at, share))

const pageOf = ({ id }: Wallet, { origin }: Context) => (name: string) => `${origin}/news-site/wallet/${id}/${name}`

/**
 * Names that the wallet doesn't tell are filtered out before they become page addresses. A text
 * field with nothing left is therefore an empty string, while `downloadurl` is undefined. The
 * website addresses are joined by commas, the telegram ones by line breaks.
 */
function links(wallet: Wallet, context: Context): WalletInfo {
  const page = pageOf(wallet, context)
  const told = (place: number, ...names: string[]) => some(wallet, place, names, 0.6).map(page)
  return {
    link: {
      website: told(30, 'home', 'mirror', 'old').join(','), whitepaper: told(33, 'whitepaper').join(),
      telegram: told(34, 'telegram', 'telegram-zh').join('\n'), twitter: told(36, 'twitter').join(), facebook: told(37, 'facebook').join(),
      reddit: told(38, 'reddit').join(), weibo: told(39, 'weibo').join(), discord: told(40, 'discord').join(),
    },
    downloadurl: told(41, 'download')[0],
    banners: some(wallet, 42, [0, 1, 2]).map(place => ({ imgurl: `${context.origin}/static/news/wallet-${wallet.id}-${place}.svg`, url: place === 2 ? '' : page(`offer${place}`) })),
    contact: some(wallet, 45, ['support', 'business']).map(box => ({ contact: `${box}@wallet${wallet.id}.example` })),
  }
}

/**
 * Without a Chinese name the `&&` yields the empty string itself, so the brackets go too.
 */
const introOf = (wallet: Wallet) => `<p><b>${wallet.name}</b>&nbsp;${wallet.nameZh && `（${wallet.nameZh}）`}是一款面向个人用户的数字资产钱包，可在 ${wallet.platforms.join('、')} 上使用，提供收款、转账与资产总览等功能。</p>
<p>每笔转账在签名之前都会完整显示收款地址、金额与矿工费，并对首次出现的地址作出提醒。用户可以为常用地址添加备注，按币种或时间筛选交易记录，也可以把记录导出存档。</p>
<p>团队定期发布版本说明，并设有漏洞奖励计划。官方人员不会以任何理由索取助记词、私钥或验证码；请只从官网下载安装包，并在首次使用时完成备份与恢复演练。</p>`

/**
 * The service numbers are derived from `services`: a 2 there gives 1 and perhaps some of 2 to 4, a
 * 1 there gives 5 and 6. For wallet 101, which tells all, services of 1 and 2 become 1, 2, 3, 4,
 * 5, 6.
 */
function profile(wallet: Wallet): WalletInfo {
  const { seed, services } = wallet
  // Gives -1 when the wallet doesn't tell, so that this differs from a plain 0. Otherwise it picks
  // from two ones and a zero. The pick uses place + 100, apart from the place that decided on
  // telling.
  const feature = (place: number) => tells(wallet, place, 0.85) ? pick([1, 1, 0], seed, place + 100) : -1
  return {
    intro: tells(wallet, 50, 0.9) ? introOf(wallet) : '', tags: some(wallet, 51, ['多链', '新手友好', '中文客服', '生物识别']),
    onlinetime: tells(wallet, 55, 0.9) ? wallet.since : 0, languages: some(wallet, 56, ['简体中文', 'English', '日本語'], 0.8).join('、'),
    regaddr: tells(wallet, 59) ? pick(['新加坡', '瑞士', '开曼群岛'], seed, 60) : '',
    defitype: wallet.kind, dapp: services.includes(3) ? pick([1, 2, 3], seed, 61) : 0,
    service: [...services.includes(2) ? [1, ...some(wallet, 62, [2, 3, 4])] : [], ...services.includes(1) ? [5, 6] : []],
    security: {
      msignature: Number(wallet.hasMultiSignature), osource: wallet.openness, keystorage: wallet.keyStorage, multi_chain: 1,
      offline: wallet.platforms.includes('Hardware') ? 1 : 0, qrcode: feature(65), adjustfee: feature(66), tfauth: feature(67),
      audits: some(wallet, 68, ['磐石安全', 'Redoubt Labs']).map(org => ({ org })),
    },
  }
}

/**
 * The last title is empty on purpose of the row below: `title &&` then leaves the description
 * empty as well.
 */
const people = [['Gu Nian', '创始人'], ['Elin Marsh', '首席技术官'], ['Qiao An', '安全负责人'], ['Pavel Dorn', '产品负责人'], ['Xu Lan', '']] as const

export const wallet: Endpoints = {
  'newWalletDetail/*': (_params, context) => {
    const wallet = askedWallet(context.tail)
    // The details can be read without a session: `reader` is then missing and `isfocus` is false.
    // For a wallet that tells place 70, `coincode` is the last of the kept coins that is a ranked
    // token with a swing of 1, or undefined if there is none; otherwise it is empty.
    const [kept, followers, reader] = [coinsOf(wallet), followersOf(wallet), findSession(context.token)]
    return {
      name: wallet.name, logo: exchangeLogo(context, wallet.logo), score: wallet.score,
      focuscount: followerCount(wallet), isfocus: Boolean(reader && followers.has(reader.id)),
      types: wallet.platforms.join(','), chains: kept.map(({ symbol }) => symbol).join(','),
      coincode: tells(wallet, 70, 0.3) ? kept.findLast(({ isToken, standing, swing }) => isToken && swing === 1 && standing === 'ranked')?.code : '',
      ...links(wallet, context), ...profile(wallet),
    }
  },
  'newWalletFocus': (params, { token }) => {
    const { id } = accountOf(token)
    // The set is changed in place, so `followersOf` has to hand out the stored set and not a copy.
    // Following twice, or leaving without having followed, changes nothing.
    const followers = followersOf(askedWallet(params.required('id')))
    if (params.choice('type', [1, 2]) === 1) followers.add(id)
    else followers.delete(id)
    return null
  },
  'teamInfo/*': (params, context) => {
    // The results of these three calls are not used; they state which values the request may
    // carry, and `id` has to agree with the tail of the path.
    params.choice('qt', [5])
    params.choice('tt', [-1])
    params.choice('id', [context.tail])
    const wallet = askedWallet(context.tail)
    // `at` counts the people who are left after `some`, not their places in `people`. The fourth
    // one shown has no picture, and those at even positions have a twitter link.
    return {
      team: some(wallet, 75, people).map(([name, title], at) => ({
        name, title, headimg: at === 3 ? '' : `${context.origin}/static/avatar/${encodeURIComponent(name)}.svg`,
        twitterlink: at % 2 ? '' : pageOf(wallet, context)(`twitter${at}`), description: title && `<p>${name} 是${wallet.name}的${title}，此前从事支付系统的研发多年。</p>`,
      })),
      agency: some(wallet, 80, investors, 0.25).map(name => investorRow(name, context)),
    }
  },
  'mewWalletCoin/*': (_params, context) => {
    // Here the tail of the path names a coin, not a wallet. The figures in `data` have no keys, so
    // their order must stay as it is; a coin without a crowd sale has 0 in the fourth position.
    const quote = askedQuote(context.tail, context)
    return { ...named(quote, context), data: [quote.price, quote.change, quote.since, crowdSale(quote)?.price ?? 0, quote.totalSupply, quote.supply] }
  },
  'coinAnnounce/wallet/*': (_params, context) => {
    const wallet = askedWallet(context.tail)
    const news = ['新版本已发布，修复了部分机型无法扫码的问题，请尽快升级。', '提醒：近期出现仿冒客服索要助记词的骗局，请勿向任何人透露。']
    // `place` counts what is left after the choice, so the first announcement shown has no link,
    // whichever of the two it is.
    return some(wallet, 90, news, 0.25).map((words, place) => ({ content: wallet.name + words, link: place ? '' : pageOf(wallet, context)('release') }))
  },
}
