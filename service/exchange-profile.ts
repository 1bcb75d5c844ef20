// What an exchange tells of itself. The large ones tell everything, the small ones leave gaps.
import { range } from 'es-toolkit'
import { isDex } from './market/exchange-facts'
import { between, chance, pick } from './market/noise'
import type { Context } from './endpoint'
import type { Exchange } from './market/exchanges'

/**
 * `what` numbers the fact. It enters the draw together with the seed, so each fact needs a number
 * that no other uses. A weight above 40 skips the draw.
 */
export const tells = ({ weight, seed }: Exchange, what: number, odds: number) => weight > 40 || chance(seed, what) < odds

function introduction(house: Exchange): string {
  const { name, year, country } = house
  const paragraphs = [
    `<b>${name}</b>成立于${year}年，注册于${country}，是一家面向全球用户的${isDex(house) ? '去中心化' : ''}数字资产交易平台。`,
    '平台的撮合系统采用多层、多集群的架构，可在行情剧烈波动时保持稳定&mdash;&mdash;用户资产的绝大部分存放于多重签名的冷钱包，日常提现由独立的风控系统逐笔审核，并定期接受第三方安全机构的审计。',
    `${name}提供网页、桌面与移动客户端，以及面向量化团队的行情与交易接口。新资产上线前须通过技术、团队与合规三方面的评估，上线后若不再符合标准，平台会提前公告并安排下架。`,
    '团队成员来自互联网与金融行业，在多个国家和地区设有运营中心，全天候以多种语言提供客户服务。平台按近三十日的成交额分级收取手续费，并为做市商提供单独的费率方案。',
  ]
  // An `undefined` end makes `slice` keep all four paragraphs; otherwise only the first remains.
  return paragraphs.slice(0, tells(house, 100, 0.5) ? undefined : 1).map(text => `<p>&nbsp;&nbsp;${text}</p>`).join('')
}

const apps = [['android', '安卓版'], ['ios', 'iOS版'], ['iosent', 'iOS企业版'], ['macOS', 'Mac版'], ['win32', 'Windows 32位'], ['win64', 'Windows 64位']] as const
/**
 * The seven places take the numbers 120 to 126. An eighth entry would share 127 with
 * `supportchinese` below.
 */
const networks = ['facebook_url', 'telegramlink', 'twitter_url', 'redditlink', 'weibo_url', 'discord', 'mediumlink'] as const

export function profileOf(house: Exchange, { origin }: Context) {
  const { code, seed, weight, year } = house
  const page = (name: string) => `${origin}/news-site/exchanges/${code}/${name}`
  // A gap is an empty text, so the field itself stays in the answer.
  const told = (what: number, odds: number, text: string) => tells(house, what, odds) ? text : ''
  // Repeating a value in `answers` gives it more of the places to pick from: in [1, 1, 2, 0, 3]
  // the 1 holds two of five.
  const answer = (what: number, answers: readonly [number, ...number[]]) => weight > 40 ? 1 : pick(answers, seed, what)
  // Months are rounded up and padded, so 7.3 becomes "08". Spare addresses keep the number they
  // had before the filter, so the first and third give spare-1 and spare-3. Tags are numbered
  // after it, so their links run on without a gap.
  return {
    desc: told(101, 0.9, introduction(house)), country: house.country,
    launchedtime: told(102, 0.85, `${year}-${String(Math.ceil(between(0, 12, seed, 103))).padStart(2, '0')}`),
    official_url: told(104, 0.95, page('home')), fee_url: told(105, 0.7, page('fees')),
    alternate_url: range(3).filter(place => tells(house, 106 + place, 0.3)).map(place => page(`spare-${place + 1}`)).join('\n'),
    tags: ['合规牌照', '储备证明', '低手续费'].filter((_, place) => tells(house, 110 + place, 0.15)).map((keywords, place) => ({ keywords, link: page(`topic-${place + 1}`) })),
    downloadjson: isDex(house) ? undefined : apps.filter((_, place) => tells(house, 113 + place, 0.3)).map(([system, name], place) => ({
      code: system, name, version: place === 2 ? '' : `${2 + place % 3}.${year % 10}.${place}`, url: page(`app-${system}`), qrcode: `${origin}/static/qrcode/${code}-${system}.svg`,
    })),
    ...Object.fromEntries(networks.map((field, place) => [field, told(120 + place, 0.45, page(field))])),
    supportchinese: answer(127, [1, 1, 2, 0, 3]), quantization: answer(128, [1, 2, 0, 3]), auth_kyc: isDex(house) ? -1 : answer(129, [1, 1, -1, 0]),
  }
}
