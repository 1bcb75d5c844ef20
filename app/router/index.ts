/*
 * Builds the router from the route table and judges each navigation by `redirect`, through
 * `passageOf`. The guard sends an address on where it has to move; the hook that runs afterwards
 * sets the menu, the 404 state and the login prompt, and counts the view. `connectPaths` hands the
 * opening, checking and preloading of paths to the address module.
 */
import { createRouter, createWebHashHistory, loadRouteLocation, type RouteLocationNormalizedLoaded, type RouteLocationResolved } from 'vue-router'
import { connectPaths, routeIn } from '@/core/address'
import { countPageView } from '@/core/analytics'
import { pageSettings } from '@/core/settings'
import type { LayoutName } from '@/layouts/frames'
import { menuOf } from '@/layouts/navigation/menus'
import { useAccount, useFrame } from '@/store'
import { dropSelection, keepFocus } from './focus'
import { progress } from './progress'
import { recordOf } from './records'
import { redirect } from './redirect'
import { keepScrollPlaces } from './scroll'
import { table } from './table'

export const router = createRouter({ history: createWebHashHistory(), routes: table.map(recordOf) })

type Target = Pick<RouteLocationResolved, 'path' | 'name' | 'matched'>

function passageOf({ path, name }: Target) {
  return redirect(path, name, { loggedIn: useAccount().iflogin, hasDapps: pageSettings.service.dapp !== '' })
}

const isFound = (to: Target) => to.matched.length > 0 && !passageOf(to).notFound

router.beforeEach((to) => {
  progress.start()
  const route = routeIn(to.fullPath)
  const meant = route === to.fullPath ? to : router.resolve(route)
  const { movesTo } = passageOf(meant)
  if (movesTo || meant !== to) {
    // an address that the window already shows gives up its place, else the way back would lead here again
    const isShown = router.options.history.location === to.fullPath
    return { path: movesTo ?? meant.path, query: meant.query, hash: meant.hash, ...isShown && { replace: true } }
  }

  // Only an address that stays as it is gets here; one that is sent on passes the guard again
  // under its new path.
  const frame = useFrame()
  frame.setShowIsHome(to.path === '/')
  frame.setShowFriendLink(to.path === '/')
})

keepScrollPlaces(router)
keepFocus(router)
dropSelection(router)

router.afterEach((to, _from, failure) => {
  // Stands before the check for failure, so that the line also ends when a navigation is
  // cancelled.
  progress.finish()
  if (failure) return
  const frame = useFrame()
  frame.setNavType(menuOf(to.path) ?? frame.navType)
  // `notFound` doesn't stop the navigation: the address stays and this error marks it. A page that
  // is found clears the error left by the one before.
  frame.setPageError(isFound(to) ? null : { statusCode: 404, message: 'This page could not be found' })
  if (passageOf(to).asksLogin) useAccount().showLogin()
  countPageView(to.fullPath)
})

connectPaths({
  open: path => void router.push(path),
  has: path => isFound(router.resolve(path)),
  preload(path) {
    const route = router.resolve(path)
    // With nothing matched `loadRouteLocation` would reject, and `void` leaves a rejection
    // unhandled.
    if (route.matched.length) void loadRouteLocation(route)
  },
})

/** The layout that a route is shown in. Until the first route has opened, it is that of the window's address. */
export function layoutOf(route: RouteLocationNormalizedLoaded): LayoutName {
  if (useFrame().pageError) return 'default'
  const { meta } = route.matched.length ? route : router.resolve(router.options.history.location)
  return meta.layout ?? 'default'
}
