/** What the side column can show, in the order of its icons. */
export const panels = [
  { name: 'book', icon: 'ic_kline_market', text: '委单' },
  { name: 'trades', icon: 'ic_kline_data', text: '成交数据' },
  { name: 'analysis', icon: 'ic_kline_analyze', text: '行情分析' },
  { name: 'watch', icon: 'ic_kline_like', text: '自选' },
  { name: 'flash', icon: 'ic_kline_message', text: '快讯' },
] as const

export type Panel = typeof panels[number]['name']
/** Without one the column is folded. */
export type ShownPanel = Panel | ''
