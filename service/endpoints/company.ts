/*
 * Supplies the texts behind the footer's pages as ready HTML, and the stops of a roadshow. The
 * about, question and legal texts are joined once when the module loads; the contact page is put
 * together for each request, because its pictures need the origin of that request.
 */
import type { Context, Endpoints } from '../endpoint'
import { contacts } from './site'

/**
 * Texts go in as markup without escaping, which is what lets them carry links and bold type. A
 * literal < or & has to be written as an entity.
 */
const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')
const tip = (text: string) => `<div class="tipsBar"><p>${text}</p></div>`

const aboutus = [
  paragraphs('Marlitovex成立于2017年8月，是最早的区块链数据与资讯平台之一。我们把分散在各个交易平台和区块链上的数据汇集起来，经过清洗与核对，整理成人人看得懂的行情、排行和指标。'),
  '<h3>我们提供什么</h3>',
  paragraphs(
    '<b>行情：</b>币种的全球指数、市值与成交额，以及各<a href="/exchange/">交易平台</a>的实时报价。',
    '<b>数据：</b>合约持仓、稳定币发行、链上大额转账等专题，汇总于<a href="/data/">数据中心</a>。',
    '<b>资讯：</b>7×24小时快讯、平台公告和项目<a href="/calendar/">日历</a>。'),
  '<h3>我们坚持什么</h3>',
  paragraphs('排名只由公开的规则和数据决定，广告一律标明。发现错误，我们会尽快更正，也欢迎您随时<a href="/contact/">联系我们</a>指出问题。'),
].join('')

/**
 * The order of the entries is the order on the page. An answer may contain markup, as the one on
 * adding a project does.
 */
const questions = {
  '行情数据从哪里来？': '价格由各交易平台的公开成交按成交额加权得出，每隔数秒更新一次。',
  '为什么这里的价格与交易平台不同？': '全球指数是多个平台的加权平均，单个平台的报价可能略高或略低。币种页面的行情列表列出了每个平台的价格。',
  '流通市值是怎样计算的？': '流通市值 = 全球指数 × 流通数量。锁仓和尚未发行的部分不计入流通数量。',
  '换手率是什么？': '24小时成交额与流通市值之比。数值越高，说明交易越活跃。',
  '如何收录项目？': '在<a href="/submit/coin/">项目收录提交</a>中填写资料，审核通常需要三个工作日。',
  '可以在Marlitovex买卖数字货币吗？': '不可以。我们只提供数据与资讯，不提供交易，也不保管任何资产。',
}

const faq = Object.entries(questions)
  .map(([question, answer]) => `<div class="faqBox"><p class="questionLine">${question}</p><p>${answer}</p></div>`).join('')
  + tip('官方人员不会向您索要密码、私钥或转账。遇到自称官方的账号，请先到<a href="/verification/">官方验证通道</a>核实。')

/**
 * The mailbox comes from the site's contacts, as on the contact page, so a change there reaches
 * both texts.
 */
const declare = [
  '<h3>免责声明</h3>',
  paragraphs(
    '本网站所有区块链相关数据与资料仅供用户学习及研究之用，<span>不构成任何投资建议</span>。数字资产价格波动剧烈，请独立判断并自行承担风险。',
    '数据来自交易平台、区块链和项目方的公开信息，可能存在延迟或差错。指向第三方网站的链接仅为方便查阅，不代表我们认可其内容。'),
  '<h3>版权声明</h3>',
  paragraphs('本站原创的文字、图表和数据整理成果归Marlitovex所有，未经许可不得转载。署名文章的版权归原作者所有。'),
  tip(`如您认为本站内容侵犯了您的权利，请将权属证明发送至 ${contacts.官方邮箱}。`),
].join('')

function contact({ origin }: Context) {
  // The account names both the picture and the caption, so a new account needs a QR picture of the
  // same name under static/qrcode.
  const code = (account: string) => `<img src="${origin}/static/qrcode/${account}.svg" alt="二维码"><p>微信：${account}</p>`
  const cards = {
    '官方客服': code(contacts.微信客服),
    '项目/交易所收录': paragraphs('<a href="/submit/coin/">项目收录提交</a>', '<a href="/submit/exchange/">交易所收录提交</a>'),
    '广告合作': code(contacts.商务微信),
    '媒体入驻': paragraphs('<a href="/apply_guide/">查看入驻指南</a>'),
    '电子邮箱': paragraphs(`用户支持：${contacts.官方邮箱}`, `商务合作：${contacts.商务合作}`),
    'Telegram': paragraphs(contacts.Telegram),
  }
  // Card contents are finished markup by now, either a QR picture or paragraphs, and are only
  // wrapped in a cell here.
  const cells = Object.entries(cards).map(([title, content]) =>
    `<div class="cell-box contact_cell"><div class="tit">${title}</div><div class="con"><div class="new-cell">${content}</div></div></div>`)
  return '<h1>联系我们<small>Contact us</small></h1>'
    + '<div class="new-main-text"><p>请认准以下官方渠道。其他账号可在<a href="/verification/">官方验证通道</a>核实。</p></div>'
    + `<div class="new-sub-text">长按二维码识别</div><div class="new-contact-box">${cells.join('')}</div>`
}

/** City, venue, day, state. The last one is announced, but not open yet. */
const roadshow = [
  ['深圳', '南山区科技园创业广场 3 楼报告厅', '01-12', 3],
  ['广州', '天河区珠江新城会议中心 B 厅', '01-19', 3],
  ['长沙', '岳麓区大学科技城路演中心', '02-23', 3],
  ['武汉', '东湖高新区光谷创业街 6 栋多功能厅', '03-02', 2],
  ['成都', '高新区天府软件园 D 区会议中心', '03-09', 1],
  ['杭州', '余杭区未来科技城国际会议中心', '03-16', 1],
  ['西安', '场地待定', '03-23', 0],
] as const

export const company: Endpoints = {
  footer: (_params, context) => ({ aboutus, contact: contact(context), faq, declare }),
  // Numbers are given before the list is reversed, so they follow the dates while the latest stop
  // comes first: 西安 leads as 第7场 and 深圳 ends as 第1场. The reversal works on the new array from map,
  // so roadshow keeps its order. Only the first two stops have a review to link to.
  speechInfo: (_params, { origin }) => roadshow.map(([city, address, day, activestate], place) => ({
    numname: `第${place + 1}场`, city, address, activestate,
    showtime: `2019-${day}T14:00:00`,
    reviewurl: place < 2 ? `${origin}/news-site/roadshow/${place + 1}.html` : '',
    signurl: `${origin}/news-site/roadshow/sign-up/${place + 1}`,
  })).reverse(),
}
