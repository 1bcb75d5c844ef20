import { range, sumBy } from 'es-toolkit'
import { between, chance, pick } from './noise'
import { anchor, DAY } from './time'
import type { Coin } from './coins'

const owners = ['社区激励', '生态基金', '公开发售', '团队与顾问', '私募轮投资者', '流动性储备']

/** How the coins of a new project are shared out, in whole percents. */
function sharesOf({ seed }: Coin): { name: string, percent: number }[] {
  const count = 3 + Math.floor(4 * chance(seed, 61))
  const parts = owners.slice(0, count).map((name, place) => ({ name, percent: Math.round(between(5, 16, seed, 62 + place)) }))
  return [{ name: '挖矿产出', percent: 100 - sumBy(parts, part => part.percent) }, ...parts]
}

const ways = ['IEO', 'IDO', '挖矿', '空投', ''] as const

const highlights = [
  '聚焦低门槛的链上资产管理，提供一键式策略组合，并计划接入多条公链。',
  '把游戏道具做成可以自由流通的资产，首个赛季已有数万名玩家参与测试。',
  '去中心化存储与检索网络，面向创作者提供按量付费的内容分发服务。',
  '',
] as const

const fundings = [
  '种子轮由多家产业基金参与，公开发售部分上线即全部流通，其余按季度释放。',
  '未进行私募，全部代币通过公平发射产生。',
  '',
] as const

/** A mark from 0 to 5 with one decimal. */
const heat = (seed: number, place: number) => Math.round(50 * chance(seed, place)) / 10

/** What is told of the launch of a new coin. Nobody knows everything of each: then it is empty. */
export function launchOf(coin: Coin) {
  const { seed } = coin
  return {
    heat: heat(seed, 72), way: pick(ways, seed, 73), shares: chance(seed, 75) < 0.9 ? sharesOf(coin) : [],
    highlight: pick(highlights, seed, 76), funding: pick(fundings, seed, 77),
  }
}

const projectNames = ['极光支付', '星环身份', '蓝鲸存储', '云雀社交', '磐石托管', '青鸟预言机', '潮汐借贷', '灯塔浏览器', '竹简版权', '回声音乐', '北斗地图', '石榴游戏']
const projectKinds = ['DeFi', '基础设施', '应用', '']

const about = '希望让普通用户也能放心使用链上服务。团队成员来自互联网与金融行业，产品已完成两轮内测，目前正在进行安全审计，并与多家钱包讨论接入方案，预计年内开放公测。'
const plans = [
  '计划发行总量十亿枚，其中四成用于社区激励，两成进入生态基金，发行时间将在审计完成后公布，早期测试用户可按贡献度参与分配。',
  '代币经济模型尚在社区讨论中。',
  '代币经济模型尚在社区讨论中。',
]

/** Projects that have no coin yet; of some a part isn't known. */
export const comingProjects = range(projectNames.length).map(place => ({
  id: place + 1, name: projectNames[place] ?? '', kind: projectKinds[place % 4] ?? '', heat: heat(place, 80),
  founded: place % 5 ? anchor - (200 + 90 * place) * DAY : 0,
  about: place % 6 === 5 ? '' : `${projectNames[place]}${about}`, plan: plans[place % 3] ?? '',
}))
