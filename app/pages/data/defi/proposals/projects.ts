import { orderBy } from 'es-toolkit'
import { rowsOf, type List } from '@/core/api/envelope'
import type { ProposalCounts } from '@/core/api/proposals'

/** Those with the most running proposals first, then those with the most of all. */
export const readProjects = (list: List<ProposalCounts>) =>
  orderBy(rowsOf(list), [project => project.underway_count ?? 0, project => project.count ?? 0], ['desc', 'desc'])

export const projectsWith = (word: string, projects: readonly ProposalCounts[]) =>
  projects.filter(({ code, name }) => [code, name].some(text => (text ?? '').toLowerCase().includes(word.trim().toLowerCase())))
