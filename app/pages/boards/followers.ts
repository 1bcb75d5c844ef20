import type { Column } from '@/components/table/column'

/** The one network of which the service doesn't know how many followers came lately. */
export const FACEBOOK = 3

export const weekFollowers = {
  title: '7D订阅增长', width: 140, align: 'right', kind: 'count', value: (coin: { weekfocus: number }) => coin.weekfocus,
} satisfies Column<{ weekfocus: number }>
