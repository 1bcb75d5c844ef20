import type { FamilyPages, Page } from '@/pages/family'
import { home } from '@/pages/home/routes'
import type { PageFamily, PageRoute } from './table'

/** A family's list names all the code of its pages, so it loads with the first of them; only the first screen's is always there. */
export const families: Partial<Record<PageFamily, () => Promise<FamilyPages>>> = {
  home: async () => home,
  boards: async () => (await import('@/pages/boards/routes')).boards,
  coin: async () => (await import('@/pages/coin/routes')).coin,
  kline: async () => (await import('@/pages/kline/routes')).kline,
  exchange: async () => (await import('@/pages/exchange/routes')).exchange,
  account: async () => (await import('@/pages/account/routes')).account,
  data: async () => (await import('@/pages/data/routes')).data,
  news: async () => (await import('@/pages/news/routes')).news,
  directories: async () => (await import('@/pages/directories/routes')).directories,
}

/** The page of a route; missing while it isn't built. */
export const pageOf = async ({ family, name }: PageRoute): Promise<Page | undefined> => (await families[family]?.())?.[name]
