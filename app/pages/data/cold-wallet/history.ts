/**
 * Holds the dated history of the failed exchange as plain data, grouped by year, from its launch
 * through bankruptcy to the rehabilitation plan. Nothing here sorts it: years and the entries
 * within them stand in the order in which they are written, so a new entry must be put in its
 * place by hand, at the top if it is the latest.
 */
interface Year {
  /**
   * Stands apart from the entries, whose titles give no year.
   */
  year: string
  /**
   * `title` is the month and day, or the month alone, as for the launch in 2010; `content` is one
   * short account of what happened.
   */
  list: { title: string, content: string }[]
}

/** Newest first. Only what is on public record belongs here. */
export const mtgoxHistory: readonly Year[] = [
  {
    year: '2020',
    list: [
      { title: '12月15日', content: '受托人向东京地方法院提交再生计划草案，草案仍须经债权人表决和法院认可。' },
      { title: '10月15日', content: '受托人公告，已多次推迟的再生计划草案提交期限再延长至2020年12月15日。' },
    ],
  },
  {
    year: '2019',
    list: [
      { title: '3月15日', content: '东京地方法院认定前首席执行官篡改电子记录，判处有期徒刑两年六个月、缓刑四年；侵占等指控不成立。' },
    ],
  },
  {
    year: '2018',
    list: [
      { title: '10月22日', content: '法院规定的民事再生债权申报期限届满。' },
      { title: '8月23日', content: '民事再生程序的在线债权申报系统开放。' },
      { title: '6月22日', content: '东京地方法院裁定开始民事再生程序，破产程序随之中止。比特币债权不再必须按2014年的价格折算成日元。' },
      { title: '3月7日', content: '受托人披露，已出售约3.58万枚BTC和约3.4万枚BCH，所得约430亿日元。' },
    ],
  },
  {
    year: '2017',
    list: [
      { title: '11月24日', content: '部分债权人向东京地方法院申请开始民事再生程序。' },
      { title: '8月1日', content: '比特币分叉出BCH，门头沟剩余的BTC由此对应产生等量的BCH。' },
      { title: '7月11日', content: '前首席执行官的刑事案件在东京开庭，他否认指控。' },
    ],
  },
  {
    year: '2016',
    list: [
      { title: '7月14日', content: '前首席执行官在被羁押近一年后获保释。' },
    ],
  },
  {
    year: '2015',
    list: [
      { title: '9月11日', content: '日本检方以侵占等罪名起诉前首席执行官。' },
      { title: '8月1日', content: '前首席执行官因涉嫌篡改系统中的账户数据被日本警方逮捕。' },
      { title: '4月22日', content: '破产程序开始接受用户申报债权。' },
    ],
  },
  {
    year: '2014',
    list: [
      { title: '4月24日', content: '东京地方法院裁定开始破产程序，并指定受托人管理剩余资产。' },
      { title: '4月16日', content: '东京地方法院驳回门头沟的民事再生申请。' },
      { title: '3月20日', content: '门头沟宣布在旧格式的钱包中找到约20万枚BTC，丢失的数量降至约65万枚。' },
      { title: '2月28日', content: '门头沟在东京申请民事再生（破产保护），称约85万枚BTC丢失，其中约75万枚属于用户。' },
      { title: '2月7日', content: '门头沟暂停全部比特币提现，当月下旬停止交易并关闭网站。' },
    ],
  },
  {
    year: '2010',
    list: [{ title: '7月', content: '门头沟作为比特币交易所上线，此后一度成为全球交易量最大的比特币交易所。' }],
  },
]
