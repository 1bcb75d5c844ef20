import { concepts } from './concepts'
import { coins } from './coins'
import { between, chance, seedOf } from './noise'
import { suits, type Subject } from './story'
import { DAY, HOUR, midnight } from './time'
import type { Coin } from './coins'

interface EventType {
  id: number
  name: string
  colors: [string, string]
  titles: readonly (readonly [title: string, subject?: Subject])[]
}

export const eventTypes: readonly [EventType, ...EventType[]] = [
  { id: 1, name: '主网升级', colors: ['#5b8def', '#3d6fd8'], titles: [['{coin}节点软件将发布新版本', 'chain'], ['{coin}测试网启用新版本', 'chain']] },
  { id: 2, name: '代币解锁', colors: ['#f7a35d', '#e67e22'], titles: [['{coin}将解锁占流通量{n}%的代币', 'project'], ['{coin}团队份额按计划解锁', 'project']] },
  { id: 3, name: '上线平台', colors: ['#4fc08d', '#2b9c6a'], titles: [['{coin}将在新的交易平台上线', 'small'], ['{coin}开放永续合约交易', 'small']] },
  { id: 4, name: '社区活动', colors: ['#b58ef0', '#8a5fd0'], titles: [['{coin}社区举行线上问答'], ['{coin}开发者大会开幕']] },
  { id: 5, name: '合作', colors: ['#58c7d8', '#2f9fb2'], titles: [['{coin}公布新的合作伙伴', 'project'], ['又一家支付机构支持{coin}付款']] },
  { id: 6, name: '销毁', colors: ['#f0787c', '#d64a50'], titles: [['{coin}公布季度销毁数据', 'project'], ['{coin}启动新一轮回购销毁', 'project']] },
]

export interface MarketEvent {
  id: number
  /** Seconds: late on its day in China, so that it also lies in the day that a reader abroad asks for from their own midnight on. */
  time: number
  coin: Coin
  type: EventType
  title: string
  /** How important it is, 0 to 3. */
  stars: number
}

const ID_STEP = 10

/** Events of the day that begins at a Beijing midnight. */
function eventsOf(day: number): MarketEvent[] {
  const known = coins().filter(coin => coin.standing === 'ranked' && coin.swing === 1)
  const number = Math.round(day / DAY)
  return Array.from({ length: 3 + Math.floor(6 * chance(number, 1)) }, (_, place) => place).flatMap((place) => {
    const seed = seedOf(`event ${number} ${place}`)
    const coin = known[Math.floor(known.length * chance(seed, 1) ** 1.5)]
    if (!coin) return []
    const stories = eventTypes.flatMap(type => type.titles.filter(([, subject]) => suits(coin, subject)).map(([title]) => ({ type, title })))
    const story = stories[Math.floor(stories.length * chance(seed, 2))]
    if (!story) return []
    const { type } = story
    const title = story.title.replace('{coin}', coin.nameZh || coin.name).replace('{n}', String(Math.ceil(between(0, 9, seed, 4))))
    return [{ id: number * ID_STEP + place, time: day + 23 * HOUR, coin, type, title, stars: Math.floor(4 * chance(seed, 5)) }]
  })
}

/** Events of a number of days from a day on, the earliest first; of a negative number, those of the days before it, the latest first. */
export function eventsFrom(time: number, days: number): MarketEvent[] {
  const start = midnight(time, 8)
  return Array.from({ length: Math.abs(days) }, (_, place) => eventsOf(start + (days < 0 ? -1 - place : place) * DAY)).flat()
}

/** Whether an event's coin belongs to a sector. */
export function concerns(event: MarketEvent, conceptId: string): boolean {
  return concepts().some(concept => concept.id === conceptId && concept.codes.has(event.coin.code))
}
