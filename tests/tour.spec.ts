// Opens every route that has a page, with the service in each of its states. A new page joins by being in its family's `routes.ts`.
import { groupBy } from 'es-toolkit'
import { pageOf } from '../app/router/pages'
import { table } from '../app/router/table'
import { expect, test } from './fixtures'
import { isForGuests } from './tour/examples'
import { PATIENCE, Tourist } from './tour/tourist'

// a fault is told in words; a picture would show only the last page
test.use({ screenshot: 'off' })

const modes = ['normal', 'dead', 'empty', 'nulls', 'hostile']
const pages = await Promise.all(table.map(pageOf))
// this one is meant to be the error page
const toured = table.filter((route, place) => pages[place] && route.name !== 'currencies-coinCode-dynamic')
const groups = groupBy(toured, route => `${route.family}${isForGuests(route) ? ' for guests' : ''}`)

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
