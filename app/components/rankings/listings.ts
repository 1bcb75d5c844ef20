import type { Column } from '@/components/table/column'
import type { ListingRow } from '@/core/board-replies'
import { listingDay } from './texts'

/** What boxes and pages say of a coin that came to an exchange. */
export const listingColumns = {
  platform: {
    title: '上币平台', width: 120, align: 'right', kind: 'platform',
    value: row => ({ name: row.platform_name || row.platform, isFirst: Boolean(row.isfirst) }),
  },
  day: { title: '上币时间', width: 80, align: 'right', kind: 'text', value: row => listingDay(row.onlinetime) },
} satisfies Record<string, Column<ListingRow>>
