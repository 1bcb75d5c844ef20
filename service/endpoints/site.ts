/*
 * Answers the site-wide requests: advertisements, page titles, market totals, exchange rates,
 * network lines, contacts, links and translations. Most handlers check their parameters and hand
 * over to a helper or a constant above them. Figures are worked out for the context's time, and
 * links are built on its origin. Some requests only report something from the client; their
 * parameters are checked, nothing is stored and the answer is null.
 */
import { createCipheriv, createHash } from 'node:crypto'
import { sumBy } from 'es-toolkit'
import { settings } from '../../settings'
import { Whole } from '../endpoint'
import { moves, quotesAt } from '../market/coin-quotes'
import { gasAt } from '../market/ether'
import { exchanges } from '../market/exchanges'
import { outsideAt, ratesAt, tetherInYuan, yuanPerDollar } from '../market/currencies'
import { percent } from '../market/prices'
import { wallets } from '../market/wallets'
import { Refusal } from '../params'
import type { Context, Endpoints } from '../endpoint'
import type { Params } from '../params'

/** Places for advertisements, each with the words of its ads. */
const channels: Record<string, string[]> = {
  home_top4: ['行情客户端全新升级', '新手交易指南', '合约模拟大赛', '社区招募计划'],
  top_banner: ['行情客户端全新升级'],
  top_home_link: ['下载手机客户端', '新手交易指南', '项目收录入口'],
  mid_banner: ['行情提醒，随时掌握'],
  daohang: ['区块浏览器', '矿池排行', '开发者社区'],
  rank_top: ['虚拟币龙虎榜'],
  rank_right1: ['下载手机客户端'],
  rank_right2: ['行情提醒，随时掌握'],
  concept_top_banner: ['板块轮动早知道'],
  concept_mid_banner: ['概念百科'],
  currenies_top_banner: ['行情提醒，随时掌握'],
  bottom_banner: ['下载手机客户端'],
  top_exchange_link: ['交易所收录入口'],
  exchangelist_top_banner: ['交易所收录入口'],
  exchange_detail_top: ['资产安全指南'],
  exchange_mid_banner: ['资产安全指南'],
  wallet_link: ['钱包使用教程', '助记词备份指南', '硬件钱包入门', '钱包收录入口'],
  dapp_link: ['应用收录入口'],
  defi_top_banner: ['流动性挖矿入门', '看懂锁仓量', '链上借贷指南'],
  news_top: ['每周行业观察'],
  flash_top: ['7×24快讯推送'],
  flash_mid: ['每周行业观察'],
  calender_link: ['日历提醒'],
  daohang_top_banner: ['网站收录入口', '下载手机客户端', '新手交易指南', '每周行业观察'],
}

function channel(code: string, { origin }: Context) {
  const words = channels[code]
  // A place that is not in the table is refused as a bad parameter instead of yielding an empty
  // list.
  if (!words) throw new Refusal(400, '参数错误：channelcode')
  // Ids and article links count from 1, but the image files from 0: the first ad of `wallet_link`
  // has id 1 and the picture wallet_link-0.svg. A lone ad gets `colum` 3, and ads that share a
  // place get 1.
  const ads = words.map((name, place) => ({
    id: place + 1, name, desc: name,
    adurl: `${origin}/news-site/news/${place + 1}.html`, imgurl: `${origin}/static/ad/${code}-${place}.svg`,
    colum: words.length === 1 ? 3 : 1,
  }))
  return [{ ads }]
}

/** What a page's title says after the name of its subject. */
const HEAD = 'Marlitovex_专注数字货币行业大数据分析'

/**
 * An empty subject falls back to the page, so a page without a particular coin or exchange still
 * has a full title.
 */
function headTexts(page: string, subject: string) {
  return {
    title: [subject || page, HEAD].join(' - '),
    keyword: `${subject || page},比特币,以太坊,区块链,数字货币行情`,
    description: `Marlitovex提供${subject || page}的实时行情与数据分析。`,
  }
}

function globalFigures({ now }: Context) {
  // The totals are sums over one list of quotes, so the bitcoin share and the market value belong
  // to the same moment. If bitcoin were absent, its share would be 0. `exchangerate` is the
  // inverse of yuanPerDollar, that is, dollars for one yuan.
  const quotes = quotesAt(now)
  const value = sumBy(quotes, quote => quote.value)
  const { risen, fallen } = moves(quotes)
  return {
    codetotal: quotes.filter(quote => !quote.isToken).length,
    tokentotal: quotes.filter(quote => quote.isToken).length,
    exchangetotal: exchanges().length,
    walletcount: wallets().length,
    vol24h: sumBy(quotes, quote => quote.volume),
    marketcapvol: value,
    risenum: risen,
    fallnum: fallen,
    btcpropotion: percent((quotes.find(quote => quote.code === 'bitcoin')?.value ?? 0) / value),
    usdt_price_cny: tetherInYuan,
    exchangerate: 1 / yuanPerDollar,
    gas: gasAt(now),
    xauprice: outsideAt('XAU', now)?.price,
  }
}

/** The list of network lines, as only the client can read it. It is newer than the built-in one and knows the lines' places. */
function lineList(context: Context) {
  // Places are matched to the line labels by position, so both lists must keep the same order. A
  // label beyond the sixth gets no place.
  const places = ['香港', '新加坡', '东京', '法兰克福', '伦敦', '纽约']
  const { protocol, hostname, port } = new URL(context.origin)
  // Fields are joined by '|' and rows by ',', so no label may contain either. Ports count up from
  // that of the origin: with 8000, the third line gets 8002. The origin must therefore name its
  // port explicitly.
  const rows = settings.lineLabels.map(([id, label, labelEn], line) =>
    [id, `${label} ${places[line] ?? ''}`, labelEn, `${protocol}//${hostname}:${Number(port) + line}`].join('|'))
  // The key's length in bytes selects the cipher: 16 gives aes-128-cbc and 32 aes-256-cbc. AES
  // accepts only 16, 24 or 32 bytes, and CBC needs a vector of 16. The client must use the same
  // key and vector to read the list.
  const key = Buffer.from(settings.linesKey)
  const cipher = createCipheriv(`aes-${key.length * 8}-cbc`, key, Buffer.from(settings.linesVector))
  // update has to run before final, which adds the padded last block; without it the text could
  // not be decrypted.
  return { data: Buffer.concat([cipher.update(rows.join(',')), cipher.final()]).toString('base64'), version: '1.0.5' }
}

/** What the outside translator answers; the stand-in knows no English and only marks the text. */
function translation(params: Params<string>) {
  const text = params.required('q')
  const account = settings.translationAccounts.find(({ id }) => id === params.text('appid'))
  // The digest covers id, text, salt and key in exactly this order, and the caller must join them
  // the same way.
  const sign = createHash('md5').update(`${account?.id}${text}${params.text('salt')}${account?.key}`).digest('hex')
  // A wrong signature is an ordinary answer with an error code, not a Refusal, so the client has
  // to look at `error_code`.
  if (params.text('sign') !== sign) return { error_code: '54001', error_msg: 'Invalid Sign' }
  // Each line is translated by itself, and empty ones are dropped: 'a', an empty line and 'b' give
  // two results.
  return { from: params.choice('from', ['en']), to: params.choice('to', ['zh']), trans_result: text.split('\n').filter(Boolean).map(src => ({ src, dst: `【译】${src}` })) }
}

const friendLinks = ['链上数据观察', '区块浏览器', '矿工之家', '加密经济研究院', '开发者文档站', '数字资产百科', '行业周报', '量化交易社区']

/** The official channels. */
export const contacts = { 商务合作: 'business@example.com', 微信客服: 'marlitovex-kf', 商务微信: 'marlitovex-bd', 官方邮箱: 'support@example.com', Telegram: '@marlitovex' }

export const site: Endpoints = {
  '/config/ip': () => ({ ip: '127.0.0.1', country: '中国' }),
  lineList: (_params, context) => lineList(context),
  global: (_params, context) => globalFigures(context),
  getExchangeRates: (_params, { now }) => ratesAt(now),
  // The comma expression runs the check of `appid` first and returns only the channel.
  getlink: (params, context) => (params.choice('appid', [1]), channel(params.required('channelcode'), context)),
  searchAd: (params, { origin }) => {
    params.choice('channelcode', [1])
    params.choice('appid', ['PCWeb'])
    // Titles and links are paired by position, so a new title needs its link at the same place.
    return ['新币上线提醒', '合约爆仓数据', '比特币减半倒计时'].slice(0, params.count('total'))
      .map((title, place) => ({ title, linkurl: origin + ['/newcoins/', '/data/futures.html?tab=1', '/2020halving'][place] }))
  },
  contact: (params, { origin }) => {
    // Codes and QR pictures are numbered by the order of `contacts`, so moving an entry there
    // gives it another code and picture.
    params.choice('appid', [1])
    return {
      list: Object.entries(contacts)
        .map(([name, value], place) => ({ name, value, code: `contact-${place + 1}`, qrcode: `${origin}/static/qrcode/contact-${place + 1}.svg` })),
    }
  },
  friendLink: (_params, { origin }) => friendLinks.map((linkname, place) => ({ linkname, linkurl: `${origin}/news-site/links/${place + 1}` })),
  seo: params => headTexts(params.required('code'), ''),
  seo2: params => headTexts(params.required('seocode'), params.text('code')),
  traceVote: (params) => {
    params.required('name')
    return null
  },
  '/trans/vip/translate': params => new Whole(translation(params)),
  adanaly: (params) => {
    params.choice('type', [1, 2])
    return null
  },
}
