import type { Column } from '@/components/table/column'
import type { ListedCoin } from '@/core/api/listings'
import { stampText } from '@/core/time'

/** The day of a listing (in seconds): 24/05/01. */
export const listingDay = (seconds?: number) => seconds ? stampText(seconds, 'yy/MM/dd') : '即将到来'

/** What boxes and pages say of a coin that came to an exchange. */
export const listingColumns = {
  platform: {
    title: '上币平台', width: 120, align: 'right', kind: 'platform',
    value: row => ({ name: row.platform_name || row.platform, isFirst: row.isfirst }),
  },
  day: { title: '上币时间', width: 80, align: 'right', kind: 'text', value: row => listingDay(row.onlinetime) },
} satisfies Record<string, Column<ListedCoin>>
