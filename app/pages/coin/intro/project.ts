/*
 * Gathers five separate replies about a project into one computed object. Lists fall back to empty
 * arrays until their data comes, so readers can take a length at once, whereas explorers stays
 * undefined until its reply has been read.
 */
import { computed } from 'vue'
import { useCoinMilestones } from '@/components/milestones/milestones'
import { rowsOf } from '@/core/api/envelope'
import { useReply } from '@/core/use-reply'
import { retriedOnReturn } from '../retry'

/** What the coin's record doesn't tell of its project. Each part comes by itself: one that fails costs only its own section. */
export function useProject(code: string) {
  const milestones = useCoinMilestones(code)
  const investors = useReply(call => call('coinTeam', { code }), { read: ({ agency }) => rowsOf(agency) })
  const corePoints = useReply(call => call('coin_coreMain', { code }), { read: rowsOf })
  const wallets = useReply(call => call('coinSupportwallets', { code }), { read: rowsOf })
  // Maps each main net to its address prefix for lookup by contract; if a net comes twice, the
  // later prefix wins.
  const explorers = useReply(call => call('platformMainnet'), { read: nets => new Map(rowsOf(nets).map(net => [net.mainnet, net.urlprefix])) })

  // Each reply is wrapped by itself, and loading below stays true while at least one of them
  // loads.
  const loads = [milestones, investors, corePoints, wallets, explorers].map(retriedOnReturn)

  return computed(() => ({
    milestones: milestones.data.value ?? [],
    investors: investors.data.value ?? [],
    corePoints: corePoints.data.value ?? [],
    wallets: wallets.data.value ?? [],
    awaitsWallets: wallets.load.loading,
    explorers: explorers.data.value,
    loading: loads.some(({ load }) => load.loading),
  }))
}

export type Project = ReturnType<typeof useProject>['value']
