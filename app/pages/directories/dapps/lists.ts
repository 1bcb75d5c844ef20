/*
 * Ties each route of the DApp directory to its tab, its head texts and the filter it stands for,
 * and sends the request for a page of DApps. The category and order of a list fit the parameters
 * of `askDapps`, which fills in whatever a list leaves out.
 */
import type { Choice } from '@/components/controls/choice'
import { platforms } from '@/components/dapps/choices'
import type { DappOrder } from '@/core/api/dapps'
import type { Call } from '@/core/request'

interface DappList {
  text: string
  to: string
  category?: string
  order?: DappOrder
  /** What the service calls the page, and its item. */
  head: readonly [code: string, item?: string]
}

/**
 * The category is used twice, as the filter of the request and as the item of the head texts. It
 * can differ from the path: /dapp/tool/ asks for "tools" and /dapp/other/ for "others".
 */
const ofCategory = (text: string, to: string, category: string): DappList => ({ text, to, category, head: ['dappcategory', category] })

/** Name of a route → its list, in the order of the tabs. */
export const dappLists: Record<string, DappList> = {
  'dapp': { text: '所有', to: '/dapp/', head: ['dapp', ''] },
  'dapp-newest': { text: '最新', to: '/dapp/newest/', order: 'new', head: ['dapp'] },
  'dapp-game': ofCategory('游戏', '/dapp/game/', 'games'),
  'dapp-dex': ofCategory('DEX', '/dapp/dex/', 'dex'),
  'dapp-finance': ofCategory('金融', '/dapp/finance/', 'finance'),
  'dapp-social': ofCategory('社交', '/dapp/social/', 'social'),
  'dapp-art': ofCategory('艺术', '/dapp/art/', 'art'),
  'dapp-tool': ofCategory('工具', '/dapp/tool/', 'tools'),
  'dapp-other': ofCategory('其他', '/dapp/other/', 'others'),
}

/**
 * The empty value equals the default platform of `askDapps`, so this choice narrows nothing.
 */
export const platformChoices: Choice[] = [{ value: '', text: '所有区块链' }, ...platforms]

/**
 * Only the size has no default, so a caller must always give it.
 */
type Wanted = Pick<DappList, 'category' | 'order'> & { platform?: string, offset?: number, size: number }

/** Unless told, the busiest of all categories and platforms. */
export const askDapps = (call: Call, { category = '', order = 'active-users24h', platform = '', offset = 0, size }: Wanted) =>
  call('dappList', { category, sortmethod: order, sorttype: 'desc', offset, size, lang: 'zh-cn', platform })
