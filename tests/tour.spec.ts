// Opens every route, with the service in each of its states.
import { groupBy } from 'es-toolkit'
import { table } from '../app/router/table'
import { isForGuests } from '../scripts/tour/examples'
import { expect, test } from './fixtures'
import { PATIENCE, Tourist } from './tour/tourist'

// a fault is told in words; a picture would show only the last page
test.use({ screenshot: 'off' })

const modes = ['normal', 'dead', 'empty', 'nulls', 'hostile']
const groups = groupBy(table, route => `${route.family}${isForGuests(route) ? ' for guests' : ''}`)

for (const [group, routes] of Object.entries(groups)) {
  for (const mode of modes) {
    test(`${group}, service ${mode}`, { tag: `@${routes[0]?.family}` }, async ({ page, logIn, misbehave }) => {
      test.setTimeout(test.info().timeout + routes.length * PATIENCE)
      if (!routes.some(isForGuests)) await logIn()
      await misbehave({ mode })
      const tourist = new Tourist(page, mode === 'normal')
      await tourist.start()
      const faults: string[] = []
      for (const route of routes) faults.push(...await test.step(route.path, () => tourist.visit(route)))
      expect(faults).toEqual([])
    })
  }
}
