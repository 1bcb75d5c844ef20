import type { WatchChange, WatchGroup } from '@/core/api/watch-list'

/** A coin or a pair that can stand in the groups of a watch-list. */
export interface WatchEntry {
  /** What the watch-list calls it: a coin's code, or a pair's id. */
  code: string
  /** Where its changes are sent, and how each of them names it. */
  endpoint: 'addCustom' | 'addCustomNew'
  names: Omit<WatchChange, 'type' | 'groupid'>
}

const ADD = 1
export const REMOVE = 2

/** What comes of pressing some groups, in that order: first the additions, then the removals, and whether the entry stays in any. */
export function outcomeOf(groups: readonly WatchGroup[], pressed: ReadonlySet<number>) {
  const holds = (id: number) => groups.some(({ groupid, exists }) => groupid === id && exists)
  return {
    changes: [...pressed].map(groupid => ({ type: holds(groupid) ? REMOVE : ADD, groupid })).sort((one, other) => one.type - other.type),
    isFollowed: groups.some(group => isTicked(group, pressed)),
  }
}

export const isTicked = ({ groupid, exists }: WatchGroup, pressed: ReadonlySet<number>) => Boolean(exists) !== pressed.has(groupid)
