import type { FamilyPages, Page } from '@/pages/family'
import { home } from '@/pages/home/routes'
import type { PageFamily, PageRoute, RouteName } from './table'

/** A family's list names all the code of its pages, so it loads with the first of them; only the first screen's is always there. */
const lists = {
  home: async () => home,
  boards: async () => (await import('@/pages/boards/routes')).boards,
  coin: async () => (await import('@/pages/coin/routes')).coin,
  kline: async () => (await import('@/pages/kline/routes')).kline,
  exchange: async () => (await import('@/pages/exchange/routes')).exchange,
  account: async () => (await import('@/pages/account/routes')).account,
  data: async () => (await import('@/pages/data/routes')).data,
  news: async () => (await import('@/pages/news/routes')).news,
  directories: async () => (await import('@/pages/directories/routes')).directories,
  about: async () => (await import('@/pages/about/routes')).about,
}

type Listed<Family extends PageFamily> = keyof Awaited<ReturnType<typeof lists[Family]>> & string
/** What the error below says of a page without an address, and of an address without a page. */
type Astray = {
  [Family in PageFamily]:
    | `${Exclude<Listed<Family>, RouteName<Family>>} has no line in app/router/table.ts`
    | `${Exclude<RouteName<Family>, Listed<Family>>} has no line in the routes.ts of its family`
}[PageFamily]

/** Each page has its path in `table.ts`, and each path its page. */
export const families: Record<PageFamily, () => Promise<FamilyPages>> = lists satisfies [Astray] extends [never] ? object : Astray

export async function pageOf({ family, name }: PageRoute): Promise<Page> {
  const pages: FamilyPages = await families[family]()
  const page = pages[name]
  if (!page) throw new Error(`${name} is no route of the family ${family}`)
  return page
}
