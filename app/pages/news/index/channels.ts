import type { NewsItem } from '@/core/api/news'

export const HEADLINES = 0
const EVENTS = 3
export const TUTORIALS = 7

/** By the number that the address carries. The headlines have a list of their own, the tutorials one for each topic. */
export const tabs: readonly { text: string, channel?: number }[] = [
  { text: '头条' },
  { text: '新闻', channel: 23 },
  { text: '政策', channel: 30 },
  // the events are reached by links only
  { text: '', channel: 28 },
  { text: '技术', channel: 34 },
  { text: '区块链', channel: 32 },
  { text: '研究', channel: 33 },
  { text: '教程' },
  { text: 'Marli手', channel: 9999 },
]

export const tabChoices = tabs.map(({ text }, value) => ({ text, value })).filter(({ text }) => text)

export const FIRST_TOPIC = 39
export const topics = [
  { text: 'Marli使用', value: FIRST_TOPIC },
  { text: '小白成长日志', value: 52 },
  { text: '交易教程', value: 47 },
  { text: '钱包', value: 48 },
  { text: '链上转账', value: 49 },
  { text: '挖矿/矿机', value: 51 },
]

/** An article as the rows of a tab show it. Every account that announces events has a page, whatever its kind. */
export const articleOf = (tab: number, row: NewsItem): NewsItem => ({
  ...row,
  summary: tab === HEADLINES ? row.summary : row.content,
  username: row.username || row.source,
  snstype: tab === EVENTS ? 1 : row.snstype,
})
