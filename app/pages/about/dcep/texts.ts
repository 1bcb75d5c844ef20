// What the page tells of China's digital currency. Like the table of countries, it ends with the year 2020.

export const AS_OF = '资料截至2020年12月'

/**
 * The icons are bare names without folder or extension, unlike the flags in the table of
 * countries, so they can't serve as addresses as they stand.
 */
export const introduction = [
  {
    title: 'DCEP简介',
    icon: 'ic_dcep_intro',
    text: 'DCEP（Digital Currency / Electronic Payment，数字货币与电子支付）是中国人民银行研发的法定数字货币，也称数字人民币。它以国家信用为支撑，与纸钞、硬币等价。按照2020年公布的设计，DCEP定位于流通中的现金（M0），采用双层运营体系：人民银行向商业银行等指定运营机构发行，再由这些机构兑换给公众。与比特币等加密资产不同，它由央行集中管理，不能“挖矿”，也没有炒作空间。',
  },
  {
    title: '重要意义',
    icon: 'ic_dcep_meaning',
    text: '对公众而言，DCEP是现金之外的又一种支付方式：没有银行账户也能开立钱包，没有网络也能完成付款。对支付体系而言，它有助于降低现金印制、调运和保管的成本，打通不同支付工具之间的壁垒，并为现有的电子支付提供备份。“可控匿名”的设计既保护日常交易的隐私，也有助于防范洗钱、恐怖融资和逃税。',
  },
]

/**
 * One entry of the history. Both flags are optional, and leaving one out means no.
 */
interface Milestone {
  /**
   * Free text, as exact as the event allows: a year, a part of one, a month or a day. It can't be
   * sorted or parsed as a date.
   */
  date: string
  text: string
  isMajor?: boolean
  /** The link to the diagrams follows its text. */
  hasDiagrams?: boolean
}

/**
 * Kept in order of time by hand, since the dates don't sort: 2017年初 has to precede 2017年末, and
 * 2020年10月 stands before 2020年10月23日. The link to the diagrams hangs on the entry that introduces
 * the two-tier system, which the first diagram shows.
 */
export const milestones: Milestone[] = [
  { date: '2014年', text: '中国人民银行成立专门的研究小组，开始研究法定数字货币的发行框架、关键技术和流通环境。', isMajor: true },
  { date: '2016年1月', text: '人民银行在北京召开数字货币研讨会，提出争取早日推出央行发行的数字货币。' },
  { date: '2016年', text: '人民银行成立数字货币研究所，搭建完成法定数字货币的第一代原型系统。' },
  { date: '2017年初', text: '由人民银行推动的区块链数字票据交易平台测试成功。' },
  { date: '2017年末', text: '经国务院批准，人民银行开始组织商业机构共同开展法定数字货币的研发试验。', isMajor: true },
  { date: '2018年3月', text: '时任行长周小川在全国两会记者会上介绍，研发中的项目名为“DC/EP”，即数字货币与电子支付。' },
  { date: '2019年8月2日', text: '人民银行部署下半年工作，要求加快推进法定数字货币的研发步伐。' },
  { date: '2019年8月10日', text: '人民银行支付结算司时任副司长穆长春表示，央行数字货币“呼之欲出”，将采用双层运营体系。', hasDiagrams: true },
  { date: '2019年8月18日', text: '《关于支持深圳建设中国特色社会主义先行示范区的意见》发布，提出支持在深圳开展数字货币研究与移动支付等创新应用。' },
  { date: '2019年9月', text: '时任行长易纲表示，数字货币的目标是替代一部分现金，何时推出没有时间表。' },
  { date: '2020年1月', text: '人民银行表示，已基本完成法定数字货币的顶层设计、标准制定、功能研发和联调测试。' },
  { date: '2020年4月', text: '数字货币研究所确认，先行在深圳、苏州、雄安新区、成都及冬奥会场景进行内部封闭试点测试。', isMajor: true },
  { date: '2020年8月', text: '商务部印发《全面深化服务贸易创新发展试点总体方案》，提出在京津冀、长三角、粤港澳大湾区及中西部具备条件的地区开展数字人民币试点。' },
  { date: '2020年10月', text: '深圳罗湖以抽签方式发放5万个数字人民币红包，每个200元，共计1000万元。', isMajor: true },
  { date: '2020年10月23日', text: '《中国人民银行法》修订草案公开征求意见，其中写明人民币包括实物形式和数字形式。' },
  { date: '2020年11月', text: '试点范围扩大，新增上海、海南、长沙、西安、青岛、大连六地。' },
  { date: '2020年12月', text: '苏州发放总额2000万元的数字人民币红包，可用于线上消费，部分市民还体验了双离线支付。', isMajor: true },
]

/** Three boxes, and what leads from each to the next. */
export interface Diagram {
  title: string
  /**
   * `reachedBy` belongs to the stage that the step arrives at, not to the one it leaves. The first
   * stage therefore has none, and three stages make two steps.
   */
  stages: { name: string, note: string, reachedBy?: string }[]
}

/**
 * Read in turn, the first one says: the central bank, by 发行 to the operators, by 兑换 to the public.
 * Moving a stage means moving its `reachedBy` as well, or the label would describe the wrong step.
 * The type doesn't enforce three stages; the entries here keep to that number.
 */
export const diagrams: Diagram[] = [
  {
    title: '双层运营体系',
    stages: [
      { name: '中国人民银行', note: '负责发行与注销' },
      { name: '指定运营机构', note: '商业银行等，缴纳全额准备金', reachedBy: '发行' },
      { name: '公众与商户', note: '在数字钱包中持有和使用', reachedBy: '兑换' },
    ],
  },
  {
    title: '从存款到付款',
    stages: [
      { name: '银行存款', note: '与数字人民币等值兑换' },
      { name: '数字钱包', note: '按实名程度分级，限额不同', reachedBy: '兑出' },
      { name: '商户收款', note: '支付即结算', reachedBy: '扫码' },
    ],
  },
  {
    title: '双离线支付',
    stages: [
      { name: '付款方', note: '没有网络，钱包中有余额' },
      { name: '收款方', note: '同样离线，设备记下交易', reachedBy: '碰一碰' },
      { name: '运营机构', note: '核验并同步交易记录', reachedBy: '恢复联网' },
    ],
  },
]
