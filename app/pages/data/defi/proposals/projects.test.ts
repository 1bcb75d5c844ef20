/*
 * Checks the order of the projects and the search in it.
 */
import { expect, test } from 'vitest'
import { projectsWith, readProjects } from './projects'

/**
 * aave has the most proposals but none running; lido and ethereum tie at 2, so 8 beats 3.
 */
const projects = readProjects([
  { code: 'aave', count: 90, underway_count: 0 }, { code: 'ethereum', name: 'Ether', count: 3, underway_count: 2 },
  { code: 'lido', name: 'Staked ETH', count: 8, underway_count: 2 }, { name: 'Nameless' },
])

test.each([['', ['lido', 'ethereum', 'aave', undefined]], ['ETH', ['lido', 'ethereum']], ['.*', []]])('"%s" finds %j, running proposals first', (word, codes) => {
  expect(projectsWith(word, projects).map(({ code }) => code)).toEqual(codes)
})
