import { computed, h, type Component } from 'vue'
import { useRoute, useRouter, type LocationQuery } from 'vue-router'
import { useEntryChoice } from '@/core/use-kept'
import AnchoredTab from './anchored/AnchoredTab.vue'
import { chains, ethereum } from './chains'
import CoinsTab from './coins/CoinsTab.vue'
import LendingTab from './lending/LendingTab.vue'
import MiningTab from './mining/MiningTab.vue'
import ProposalsTab from './proposals/ProposalsTab.vue'
import ResourcesTab from './resources/ResourcesTab.vue'
import { ANCHORING } from './texts'
import ChainZone from './zones/ChainZone.vue'
import EthereumZone from './zones/EthereumZone.vue'

const sections: { text: string, tip?: string, section: Component }[] = [
  ...chains.map(chain => ({ text: chain.zone, section: () => h(chain === ethereum ? EthereumZone : ChainZone, { chain }) })),
  { text: '挖矿', section: MiningTab },
  { text: '借贷', section: LendingTab },
  { text: '社区提案', section: ProposalsTab },
  { text: 'DeFi概念币种', section: CoinsTab },
  { text: 'DeFi锚定资产', tip: ANCHORING, section: AnchoredTab },
  { text: 'DeFi资源', section: ResourcesTab },
]

/** A tab's place is its `tab` in the address. */
export const tabs = sections.map((tab, value) => ({ ...tab, value }))

/** A number that no tab has chooses none. */
const tabOf = ({ tab }: LocationQuery) => Number(tab ?? 0)

/** The chosen tab of the page, which stands in its address. */
function useAddressedTab() {
  const route = useRoute()
  const router = useRouter()
  return computed({
    get: () => tabOf(route.query),
    // the path as it stands, with or without its last "/": another one would make the page anew
    set: tab => void router.replace({ path: route.path, query: { tab } }),
  })
}

/** The landing page leaves its address as it is: the number there chooses its own tab, and at first the one in here too. */
export const useChosenTab = (isOwnPage: boolean) => isOwnPage ? useAddressedTab() : useEntryChoice('defi-tab', tabOf(useRoute().query))
