import { computed, type Ref } from 'vue'
import { useGroupEntries } from '@/components/follow/group-entries'
import { useGroups } from '@/components/follow/groups'
import { chartedPairs } from './listed-pair'

/** The user's groups, and the pairs of the chosen one that have a chart. Key their holder by the token. */
export function useFollowedPairs(chosen: Ref<number | undefined>) {
  const groups = useGroups()
  const entries = useGroupEntries(groups, chosen, { isWhole: true })
  return { groups, entries, pairs: computed(() => chartedPairs(entries.rows)) }
}
