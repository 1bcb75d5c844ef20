/** What one bar can span, in the order of the menus. "line" draws the minutes as an area. */
export const intervals = [
  { value: 'line', text: '分时', minutes: 1 },
  { value: '1', text: '1分', minutes: 1 },
  { value: '5', text: '5分', minutes: 5 },
  { value: '15', text: '15分', minutes: 15 },
  { value: '30', text: '30分', minutes: 30 },
  { value: '60', text: '1小时', minutes: 60 },
  { value: '240', text: '4小时', minutes: 240 },
  { value: 'D', text: '日线', minutes: 1440 },
  { value: '1W', text: '周线', minutes: 10080 },
  { value: '1M', text: '月线', minutes: 43200 },
] as const

export type Interval = typeof intervals[number]['value']

export const isInterval = (text: unknown): text is Interval => intervals.some(({ value }) => value === text)

/** What the service calls an interval. */
export const minutesOf = (interval: Interval) => intervals.find(({ value }) => value === interval)?.minutes ?? 1
