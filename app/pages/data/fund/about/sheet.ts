// The fact sheet on the fund manager. It tells the state at the end of 2020, and only what is public.
import { pageSettings } from '@/core/settings'

/**
 * This is exported apart from `sheetTabs`, so whatever draws the tabs has to show it as well. It
 * promises that undated statements hold for the end of 2020: a row that tells of anything later
 * must carry its own date, as the years in office and the later sales and closures below do.
 */
export const asOf = '以下内容根据公开资料整理，除注明日期外截至2020年底。GBTC已于2024年1月转为可申购赎回的现货ETF，费率、管理层及集团成员也有变化，请以官方披露为准。'

/**
 * All four are required. The initials are typed by hand rather than cut from the name, as a name
 * of one word may have one letter or two.
 */
interface Company { name: string, initials: string, about: string, site: string }

/** A row shows the members that it has, in this order. */
export interface SheetRow {
  /**
   * The only member that a row must have. The compiler therefore accepts a row with a label and
   * nothing else, which would have no content to show.
   */
  label: string
  /** Of a person, in place of a portrait. */
  initials?: string
  /** Paragraphs, or items with a line each. */
  lines?: readonly string[]
  /**
   * Groups of lines under headings of their own. They can stand beside `lines`, which then come
   * first, or replace them: the row on trust limits has both, the one on retirement accounts has
   * blocks alone.
   */
  blocks?: readonly { title: string, lines: readonly string[] }[]
  companies?: readonly Company[]
  /**
   * An address that is the whole content of its row.
   */
  link?: string
  /**
   * Set only in the two rows about persons, next to `initials`. Those rows write it before
   * `lines`, but that has no effect: the order shown is the one of this interface.
   */
  twitter?: string
}

/**
 * In the rows about persons the first line is the name and the second the career. The manager's
 * site is read from the settings once, when this module loads, and the first company of the
 * group's list takes it from the same setting, so both links change together.
 */
const company: SheetRow[] = [
  { label: '简介', lines: ['灰度投资（Grayscale Investments）是一家美国数字资产管理公司，由Barry Silbert于2013年创立。它以信托的形式持有比特币等数字资产，面向机构和合格投资者私募发行份额。其比特币信托GBTC自2015年起公开报价，是美国首个公开报价的比特币投资产品，并于2020年1月成为首个向美国证券交易委员会（SEC）履行报告义务的数字货币投资工具。'] },
  { label: '所属集团', lines: ['数字货币集团（Digital Currency Group，DCG）'] },
  { label: '官网链接', link: pageSettings.fund.site },
  { label: '成立时间', lines: ['2013年'] },
  {
    label: '创始人兼首席执行官', initials: 'BS', twitter: 'https://twitter.com/BarrySilbert',
    lines: ['Barry Silbert（巴里·希尔伯特）', '灰度的创始人，母公司DCG的创始人兼首席执行官。他早年从事投资银行业务，后创办非上市公司股权交易平台SecondMarket，该平台于2015年被纳斯达克收购。2013年他发起比特币投资信托，即GBTC的前身，2015年成立DCG。'],
  },
  {
    label: '常务董事', initials: 'MS', twitter: 'https://twitter.com/Sonnenshein',
    lines: ['Michael Sonnenshein（迈克尔·索南辛）', '2014年加入灰度，此前曾在摩根大通任职。2021年1月至2024年5月，他担任灰度的首席执行官。'],
  },
]

/**
 * This tab is cut at first, so the order of the rows decides what a reader sees without opening
 * it. The reasons and the risks near the end carry their numbers inside the text: adding or
 * removing an item there means renumbering the rest by hand.
 */
const products: SheetRow[] = [
  { label: '信托产品', lines: ['比特币信托（GBTC）', '以太坊信托（ETHE）', '以太坊经典信托（ETCG）', '比特币现金信托（BCHG）', '莱特币信托（LTCN）', '数字大盘基金（GDLC）'] },
  { label: 'GBTC等报价来源', lines: ['根据Coinbase Pro、Bitstamp、Kraken等交易所的成交价编制的指数'] },
  { label: '年管理费率', lines: ['GBTC为2%，ETHE为2.5%，其他产品以各自的发行文件为准'] },
  {
    label: '投资者要求',
    lines: ['个人：最近两年的年收入均超过20万美元（与配偶合计超过30万美元），或不计主要住所的净资产超过100万美元。', '实体：资产超过500万美元，或全部权益持有人均为合格投资者。'],
  },
  {
    label: '信托限制',
    lines: ['信托依照信托协议运作，只持有相应的数字资产，不做主动交易。份额通过私募发行，每份代表信托资产中相等的一部分。'],
    blocks: [{
      title: '主要条款',
      lines: ['不支持赎回；GBTC份额须锁定6个月才能公开转售。', '可以用现金出资，也可以用相应的数字资产实物出资。', '信托没有固定的到期日。', '管理费从持仓中扣除，每份对应的币量随时间缓慢减少。'],
    }],
  },
  { label: '开放时间', lines: ['私募不定期开放，以官方公告为准'] },
  { label: '最低投资额度', lines: ['GBTC私募为5万美元；在二级市场买入不受此限'] },
  { label: '投资者结构', lines: ['以机构投资者为主，另有合格个人投资者、家族办公室和退休账户'] },
  { label: '投资者国别', lines: ['美国及美国以外的投资者均有参与'] },
  { label: '托管方', lines: ['Coinbase Custody，自2019年起'] },
  { label: '审计', lines: ['Friedman LLP，每年审计一次'] },
  {
    label: '税收优惠账户',
    blocks: [
      { title: '401k账户', lines: ['401(k)是美国由雇主设立的退休储蓄计划，雇员从工资中缴款，雇主可以配缴。传统账户的缴款和收益在领取时才纳税。', '可投资的品种由计划决定；只有提供自选证券账户的计划，才可能买入GBTC等份额。'] },
      { title: 'IRA（个人退休金账户）', lines: ['IRA由个人自行开立，可选的证券通常更多。传统IRA递延纳税；罗斯IRA以税后收入缴款，符合条件的领取免税。'] },
    ],
  },
  { label: '最大资金流入季度', lines: ['2020年第四季度，流入超过30亿美元，为截至当时的最高纪录。其中大部分进入比特币信托，资金主要来自机构投资者。'] },
  { label: '二级市场', lines: ['美国场外交易市场OTC Markets，GBTC在其中的OTCQX报价'] },
  { label: '溢价买单者', lines: ['在二级市场以高于净值的价格买入份额的投资者'] },
  { label: '其他加密基金', lines: ['Pantera Capital', 'Polychain Capital', 'Galaxy Digital', 'Bitwise', 'CoinShares'] },
  {
    label: '选择灰度的理由',
    lines: ['1. 份额是登记在投资者名下的证券，便于记账和转让。', '2. 不必自己购买、转移和保管数字资产。', '3. 部分产品可以放入享有税收优惠的退休账户。', '4. 部分产品有公开报价，可以通过普通证券账户买卖。', '5. 财务报表经过审计，资产由第三方托管。'],
  },
  { label: '灰度风险', lines: ['1. 数字资产价格波动剧烈，可能损失大部分甚至全部本金。', '2. 份额不能赎回，市价可能长期高于或低于净值。', '3. 监管政策可能变化，托管环节也可能发生事故。'] },
]

/**
 * Three rows sort the companies by their tie to the group. Two entries under the acquired ones say
 * in `about` that they are not subsidiaries; without that sentence the row's label alone would
 * tell the reader otherwise. This tab is cut as well, so the later company rows may start out of
 * sight.
 */
const group: SheetRow[] = [
  {
    label: 'DCG集团简介',
    lines: [
      '数字货币集团（DCG）由Barry Silbert于2015年在美国成立，通过创办、收购和参股，投资比特币与区块链行业的公司。',
      '它的主要子公司有从事资产管理的灰度、从事交易和借贷的Genesis、行业媒体CoinDesk，以及服务于挖矿行业的Foundry。',
      'DCG不是上市公司，完整的财务报表不对外公开。除子公司和参股公司的股权外，它也直接持有数字资产。',
    ],
  },
  { label: 'DCG官网', link: 'https://dcg.co/portfolio/' },
  {
    label: 'DCG集团旗下的公司',
    companies: [
      { name: 'Grayscale Investments', initials: 'GI', about: '数字资产管理公司，GBTC等信托的发起人。', site: pageSettings.fund.site },
      { name: 'Genesis Global Trading', initials: 'GG', about: '面向机构的数字资产场外交易商，已于2023年停止交易业务。', site: 'https://genesistrading.com/' },
      { name: 'CoinDesk', initials: 'CD', about: '行业媒体，Consensus大会的主办方，2023年被Bullish收购。', site: 'https://www.coindesk.com/' },
      { name: 'Foundry', initials: 'F', about: '为数字资产挖矿企业提供融资、设备和矿池服务。', site: 'https://foundrydigital.com/' },
    ],
  },
  {
    label: 'DCG集团收购的公司',
    companies: [
      { name: 'LUNO', initials: 'L', about: '数字资产交易所和钱包服务商，2020年9月被DCG收购。', site: 'https://www.luno.com/' },
      { name: 'Silvergate', initials: 'S', about: '服务于数字资产企业的美国银行，2023年宣布清算。它并非DCG的子公司。', site: 'https://www.silvergate.com/' },
      { name: 'Crypto Facilities', initials: 'CF', about: '伦敦的数字资产衍生品平台，2019年被Kraken收购。它并非DCG的子公司。', site: 'https://www.cryptofacilities.com/' },
    ],
  },
  {
    label: 'DCG集团投资的公司',
    companies: [
      { name: 'Coinbase', initials: 'CB', about: '2012年成立的美国数字资产交易所，也提供托管服务。', site: 'https://www.coinbase.com/' },
      { name: 'Coinlist', initials: 'CL', about: '2017年成立的代币发行与交易平台。', site: 'https://coinlist.co/' },
      { name: 'bitFlyer', initials: 'BF', about: '2014年成立的日本数字资产交易所。', site: 'https://bitflyer.com/' },
    ],
  },
]

/** `cutAt` is the height in px to which a long tab is cut at first. */
export const sheetTabs: readonly { value: number, text: string, rows: readonly SheetRow[], cutAt?: number }[] = [
  { value: 1, text: '公司信息', rows: company },
  { value: 2, text: '产品信息', rows: products, cutAt: 767 },
  { value: 3, text: '关于DCG集团', rows: group, cutAt: 738 },
]
