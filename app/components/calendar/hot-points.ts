import { needingLogin } from '@/components/account/needing-login'
import { rowsOf } from '@/core/api/envelope'
import type { CoinNote } from '@/core/api/hot-points'
import { useGrowingList } from '@/core/use-reply'
import { useAccount } from '@/store'

export type HotPointType = 'hot' | 'intelligence'

/** An announcement of a coin, or a piece of intelligence about it. */
export interface HotPoint {
  /** The service gives no ids: items that agree in this are the same. */
  key: string
  code: string
  logo: string
  symbol: string
  name: string
  /** Seconds. */
  time?: number
  title?: string
  content: string
  tags: string[]
  link: string
}

function pointOf(item: CoinNote, type: HotPointType): HotPoint {
  const { code, logo, symbol, title, content, link, time, createtime } = item
  const isHot = type === 'hot'
  return {
    key: JSON.stringify(isHot ? [code, time, content] : [code, createtime, title]),
    code, logo, symbol, title, content, link,
    name: item.native_name || item.name,
    time: createtime || time,
    tags: isHot ? [] : item.tag?.split(',').filter(Boolean) ?? [],
  }
}

/** The items of one type, page by page: about all coins, or about the `followed` ones. */
export function useHotPoints(type: HotPointType, followed: boolean) {
  const account = useAccount()
  const login = followed ? needingLogin() : undefined
  return useGrowingList((call, page) => {
    const asked = { per_page: 10, page, isfocus: followed ? 1 : undefined }
    if (type === 'intelligence') return call('intelligenceList', asked, login ?? account.authorized)
    return login
      ? call('announceList', { ...asked, codetype: 1 }, login)
      : call('announceList', { ...asked, codetype: 1 })
  }, {
    read: ({ list }) => rowsOf(list).map(item => pointOf(item, type)),
    keyOf: ({ key }) => key,
    hasMore: ({ total_pages }, _, page) => page < total_pages,
  })
}
