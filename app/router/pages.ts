import { account } from '@/pages/account/routes'
import { boards } from '@/pages/boards/routes'
import { coin } from '@/pages/coin/routes'
import { exchange } from '@/pages/exchange/routes'
import type { FamilyPages, Page } from '@/pages/family'
import { home } from '@/pages/home/routes'
import { kline } from '@/pages/kline/routes'
import { news } from '@/pages/news/routes'
import type { PageFamily, PageRoute } from './table'

export const families: Partial<Record<PageFamily, FamilyPages>> = { home, boards, coin, kline, exchange, account, news }

/** The page of a route; missing while it isn't built. */
export const pageOf = ({ family, name }: PageRoute): Page | undefined => families[family]?.[name]
