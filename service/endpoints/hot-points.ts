/*
 * Makes two feeds of short items about coins, announcements and findings, by filling coin names
 * into fixed templates. Nothing is stored: an item is computed from its place, a number that grows
 * with the hours, so it stays the same while newer ones appear ahead of it. Both endpoints share
 * `pageOf` and differ in their templates and in the name of the time field.
 */
import { coinFilter } from '../followed'
import { coins } from '../market/coins'
import { chance, pick, seedOf } from '../market/noise'
import { suits } from '../market/story'
import { HOUR } from '../market/time'
import { named } from '../rows'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Story } from '../market/news-texts'

/**
 * At least one story is demanded, because `pageOf` falls back on the first and seeds its draws
 * with that story's text.
 */
type Stories = readonly [Story, ...Story[]]

/**
 * Each entry holds a title, which may be empty, a content and sometimes a subject that limits
 * which coins it suits.
 */
const announcements: Stories = [
  ['', '{coin}官方宣布，新版钱包已开放下载。', 'project'],
  ['{coin}月度开发报告发布', '报告显示，{coin}核心代码库本月合并了多项性能改进，节点同步时间明显缩短。开发者同时公布了下一阶段的路线图，包括手续费模型的调整、轻客户端的支持以及面向开发者的新版工具包，并提醒节点运营者尽快完成升级，以免在切换时与主网断开。详细的时间表将在社区会议之后公布，测试网会提前两周启用新规则，欢迎开发者参与测试并提交反馈。', 'chain'],
  ['', '{coin}社区发起新的治理提案，建议调整生态基金的使用规则，投票将持续七天。', 'project'],
  ['警惕假冒{coin}空投', '近期出现冒用{coin}名义的空投网站。请勿在来历不明的网站连接钱包，也不要输入助记词或私钥。'],
]

const findings: Stories = [
  ['{coin}出现大额转账', '一个沉寂多年的地址将所持{coin}分三笔转入交易平台，目前尚未卖出。'],
  ['{coin}合约持仓量快速上升', '过去四小时{coin}永续合约持仓量持续增加，资金费率由负转正，多空比升至近一个月高位。历史上类似的情形往往伴随着剧烈波动，现货成交量却没有同步放大，说明这一轮上涨主要由杠杆资金推动。若价格跌破前期支撑，可能触发连续的强制平仓，请留意仓位风险。与此同时，期权市场的隐含波动率也在抬升，看跌期权的成交占比高于上周，部分资金已经开始对冲。'],
  ['{coin}活跃地址数回升', '{coin}日活跃地址数连续三天增加，新增地址占比过半。'],
]

/**
 * Several tags travel in one comma-separated text, which can be empty or have an empty entry.
 */
const tags = ['链上', '巨鲸,,异动', '合约,资金,风险', ''] as const

/** A page of the last twenty days, newest first. Items come out in twos, at the full hour. */
function pageOf(stories: Stories, params: ParamsOf<'intelligenceList'>, context: Context) {
  const known = coins().filter(({ swing }) => swing === 1)
  const isWanted = coinFilter(params.choice('isfocus', [0, 1], 0), context)
  // This is always odd, so the list starts with a full pair. At hour 101.5 it is 101, and the
  // places 101 and 100 both carry hour 100.
  const newest = 2 * Math.floor(context.now / (2 * HOUR)) + 1
  const { rows, pages } = params.page(Array.from({ length: 480 }, (_, back) => newest - back).flatMap((place) => {
    const seed = seedOf(`${stories[0][1]} ${place}`)
    const [title, content, subject] = stories[place % stories.length] ?? stories[0]
    // Squaring favours the front of the list: a draw of 0.5 gives index 10, not 20. A short list
    // can be overrun, and that place then yields no item.
    const coin = known.filter(coin => suits(coin, subject))[Math.floor(40 * chance(seed, 1) ** 2)]
    // Dropped before paging, so the page count covers just the items that are wanted.
    if (!coin || !isWanted(coin)) return []
    const told = (text: string) => text.replaceAll('{coin}', coin.nameZh || coin.name)
    const link = place % 5 ? `${context.origin}/news-site/points/${place}` : ''
    return [{ ...named(coin, context), title: told(title), content: told(content), link, tag: pick(tags, seed, 2), time: (place - place % 2) * HOUR }]
  }))
  return { list: rows, total_pages: pages }
}

export const hotPoints: Endpoints = {
  announceList: (params, context) => {
    params.choice('codetype', [1])
    return pageOf(announcements, params, context)
  },
  intelligenceList: (params, context) => {
    const { list, total_pages } = pageOf(findings, params, context)
    return { list: list.map(({ time, ...row }) => ({ ...row, createtime: time })), total_pages }
  },
}
