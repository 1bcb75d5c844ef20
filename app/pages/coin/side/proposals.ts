import type { Proposal } from '@/core/api/coin-side'
import { $trans } from '@/core/translation'

export const isOpen = ({ end_date }: Proposal) => end_date * 1000 >= Date.now()

/** Each proposal's title in Chinese. The translator answers line by line and skips empty ones: so each title is made one line. */
export async function translatedTitles(proposals: readonly Proposal[]): Promise<Map<Proposal, string>> {
  const titled = proposals.filter(({ title }) => title?.trim())
  const lines = await $trans(titled.map(({ title }) => title.replace(/\s+/g, ' ')).join('\n'), true)
  return new Map(titled.map((proposal, place) => [proposal, lines[place]?.dst ?? '']))
}
