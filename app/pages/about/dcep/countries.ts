// The state of central banks' digital currencies in thirty countries and areas.
import { $logoUrl } from '@/core/images'

/**
 * One line of the table in the form that others import. The values are texts for display, the date
 * included, which may name a day, just a month, or one of the two words below instead.
 */
export interface DcepRow {
  /** The country, or its central bank. */
  contory: string
  /** Of its digital currency. */
  name: string
  /** When that was issued. */
  date: string
  /**
   * How far the project had come, in a sentence.
   */
  process: string
  /**
   * Full address of the flag, put together at the end of this file.
   */
  logo: string
}

/**
 * These two words take the place of a name or a date where there is none to tell.
 */
const NONE = '暂无'
const DEVELOPING = '开发中'

/**
 * Compares the whole text, so a sentence that merely contains one of the words doesn't count.
 * China's date is pending, while 2019年2月 is not; a missing name is recognised in the same way.
 */
export const isPending = (text: string) => text === NONE || text === DEVELOPING

const rows: [country: string, name: string, date: string, flag: string, progress: string][] = [
  ['中国', 'DCEP', DEVELOPING, 'ic_cn@3x.png', '2020年在深圳、苏州、雄安新区、成都等地试点，并向市民发放红包'],
  ['委内瑞拉', 'Petro', '2018年2月20日', 'ic_venezuela@3x.png', '2018年2月由政府启动预售，宣称以石油储备为支撑'],
  ['瑞典', 'e-krona', DEVELOPING, 'ic_sweden@3x.png', '2017年立项，2020年2月宣布开展技术试点'],
  ['巴哈马', 'Sand Dollar', '2019年12月27日', 'ic_bahamas@3x.png', '2019年12月在埃克苏马试点，2020年10月推向全国'],
  ['泰国', 'Inthanon', DEVELOPING, 'ic_thailand@3x.png', '2018年启动银行间结算试验，2019年与香港金管局研究跨境支付'],
  ['突尼斯', 'E-dinar', '2019年11月11日', 'ic_tunisia@3x.png', '2019年11月有媒体报道其发行，央行随后否认，称仍在研究'],
  ['土耳其', 'Turkcoin', DEVELOPING, 'ic_teq@3x.png', '2019年将央行数字货币写入第十一个发展计划'],
  ['立陶宛', 'LBCoin', '2020年7月23日', 'ic_lithuania@3x.png', '2020年7月发行基于区块链的数字纪念币，供收藏之用'],
  ['加拿大', 'CBDC', NONE, 'ic_can@3x.png', '2020年2月表示暂无发行计划，但将提前做好技术准备'],
  ['欧洲央行', NONE, NONE, 'ic_eu@3x.png', '2020年10月发布数字欧元报告，并公开征求意见'],
  ['韩国', NONE, NONE, 'ic_kr@3x.png', '2020年4月公布试验计划，研究技术与法律问题'],
  ['日本', NONE, NONE, 'ic_jp@3x.png', '2020年10月公布方针，计划于2021财年开始概念验证'],
  ['美国', NONE, NONE, 'ic_us@3x.png', '2020年8月，波士顿联储宣布与麻省理工学院合作研究'],
  ['俄罗斯', NONE, NONE, 'ic_els@3x.png', '2020年10月发布数字卢布咨询报告'],
  ['英国', NONE, NONE, 'ic_uk@3x.png', '2020年3月发布讨论文件，探讨机遇、挑战与设计'],
  ['法国', 'CBDC', NONE, 'ic_france.png', '2020年5月完成以央行数字货币结算债券的试验'],
  ['意大利', NONE, NONE, 'ic_ydl@3x.png', '2020年6月，银行业协会表示愿意参与数字欧元试验'],
  ['德国', NONE, NONE, 'ic_de@3x.png', '2020年作为欧元体系成员参与数字欧元研究'],
  ['澳大利亚', NONE, NONE, 'ic_australia@3x.png', '2020年11月宣布与金融机构合作研究批发型央行数字货币'],
  ['印度', NONE, NONE, 'ic_india@3x.png', '2018年4月宣布成立小组，研究发行的可行性'],
  ['新加坡', 'Ubin', NONE, 'ic_singepo@3x.png', '2016年启动，2020年7月完成全部五个阶段的试验'],
  ['伊朗', 'PayMon', '2019年2月', 'ic_iran@3x.png', '据2019年2月的报道，这是一种以黄金为支撑的代币'],
  ['柬埔寨', 'Bakong', '2020年10月', 'ic_cambodia@3x.png', '2020年10月上线基于区块链的支付系统，支持瑞尔和美元'],
  ['菲律宾', NONE, NONE, 'ic_philippines@3x.png', '2020年成立工作组，研究可行性与政策影响'],
  ['沙特阿拉伯', 'Aber', NONE, 'ic_sa@3x.png', '2019年1月与阿联酋共同启动跨境结算试验'],
  ['阿联酋', 'Aber', NONE, 'ic_alq@3x.png', '2020年11月与沙特联合发布试验报告，认为技术上可行'],
  ['加纳', NONE, NONE, 'ic_ghana.png', '2019年11月表示有意试点数字塞地'],
  ['英属维尔京群岛', 'BVI~LIFE', NONE, 'ic_bvi@3x.png', '2019年12月有企业提出与美元挂钩的方案，尚未发行'],
  ['乌克兰', 'e-hryvnia', NONE, 'ic_wkl@3x.png', '2018年进行小范围试点，2019年发布总结报告'],
  ['卢旺达', NONE, NONE, 'ic_rwanda@3x.png', '2019年表示正在研究发行数字货币的可能性'],
]

export const countries = rows.map(([contory, name, date, flag, process]): DcepRow =>
  ({ contory, name, date, process, logo: `${$logoUrl}images/nationalflag/${flag}` }))
