import type { FamilyPages, Page } from '@/pages/family'
import { home } from '@/pages/home/routes'
import type { PageFamily, PageRoute, RouteName } from './table'

/**
 * A family's list names all the code of its pages, so it loads with the first of them; only the first screen's is always there.
 * A list that lacks one of its family's routes doesn't compile.
 */
export const families: { [Family in PageFamily]: () => Promise<Record<RouteName<Family>, Page>> } = {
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

export async function pageOf({ family, name }: PageRoute): Promise<Page> {
  const pages: FamilyPages = await families[family]()
  const page = pages[name]
  if (!page) throw new Error(`${name} is no route of the family ${family}`)
  return page
}
