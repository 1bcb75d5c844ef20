import type { ListTab } from '@/components/market/ListTabs.vue'
import { ordered } from '@/components/table/order'
import { rowsOf, type List } from '@/core/api/envelope'
import type { WalletOrder, WalletRow, WalletType } from '@/core/api/wallets'

export interface WalletList {
  type: WalletType
  /** What the service calls the page. */
  head: string
  order?: WalletOrder
  tabs?: readonly ListTab[]
  /** Which of the service's wallets are shown; all, unless told. */
  keeps?: (wallet: WalletRow) => boolean
  /** The user's own list: it needs a login, and its wallets can be taken off it. */
  isOwn?: boolean
}

const platformTabs = [
  { text: '所有', to: '/wallet/' },
  { text: 'APP钱包', to: '/wallet/app/' },
  { text: 'PC钱包', to: '/wallet/pc/' },
  { text: '硬件钱包', to: '/wallet/hardware/' },
]
const serviceTabs = [{ text: '交易', to: '/wallet/trade/', isNew: true }, { text: '理财', to: '/wallet/financing/', isNew: true }]
const ownTab = { text: '我的关注', to: '/wallet/focus/' }

export const mainTabs = [...platformTabs, ownTab]

/** Name of a route → its list. */
export const walletLists = {
  'wallet': { type: -1, head: 'wallet', order: { sort: 'score', orderby: 'desc' } },
  'wallet-app': { type: 0, head: 'wallet_app', keeps: ({ types }) => /android|ios/i.test(types ?? '') },
  'wallet-pc': { type: 1, head: 'wallet_pc' },
  'wallet-hardware': { type: 2, head: 'wallet_hardware' },
  'wallet-trade': { type: 3, head: 'wallet_pc', tabs: [...platformTabs, ...serviceTabs, ownTab] },
  'wallet-financing': { type: 4, head: 'wallet_pc' },
  'wallet-focus': { type: -2, head: 'wallet_pc', isOwn: true },
} satisfies Record<string, WalletList>

/** What a list shows of one of the service's pages, the best first. */
export const shownWallets = (page: List<WalletRow>, { keeps = () => true }: WalletList) =>
  ordered(rowsOf(page).filter(keeps), ({ score }) => score || 0, 'descending')
