/** A report of the fund manager. Its id names its cover on the static server and its address in the settings. */
interface Report { id: string, name: string, date: string }

/** Newest first. The monitors bear no date: which issues they are is up to the addresses in the settings. */
export const reports: readonly Report[] = [
  { id: '2020-q4', name: '2020年第四季度数字资产投资报告', date: '2021年1月更新' },
  { id: '2020-q3', name: '2020年第三季度数字资产投资报告', date: '2020年10月更新' },
  { id: '2020-q2', name: '2020年第二季度数字资产投资报告', date: '2020年7月更新' },
  { id: '2020-q1', name: '2020年第一季度数字资产投资报告', date: '2020年4月更新' },
  ...['一', '二', '三', '四'].map((number, at) => ({ id: `monitor-${at + 1}`, name: `数字资产表现与风险监测（${number}）`, date: '更新日期以官网为准' })),
  { id: '2019', name: '2019年度数字资产投资报告', date: '2020年1月更新' },
  { id: '2019-q3', name: '2019年第三季度数字资产投资报告', date: '2019年10月更新' },
  { id: '2019-q2', name: '2019年第二季度数字资产投资报告', date: '2019年7月更新' },
  { id: '2019-q1', name: '2019年第一季度数字资产投资报告', date: '2019年5月更新' },
  { id: '2018', name: '2018年度数字资产投资报告', date: '2019年2月更新' },
  { id: '2018-q3', name: '2018年第三季度数字资产投资报告', date: '2018年11月更新' },
  { id: '2018-h1', name: '2018年上半年数字资产投资报告', date: '2018年7月更新' },
]
