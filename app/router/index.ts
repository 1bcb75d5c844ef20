import { createRouter, createWebHashHistory, loadRouteLocation, type RouteLocationNormalizedLoaded } from 'vue-router'
import { connectPaths } from '@/core/address'
import { countPageView } from '@/core/analytics'
import { pageSettings } from '@/core/settings'
import type { LayoutName } from '@/layouts/frames'
import { menuOf } from '@/layouts/navigation/menus'
import { useAccount, useFrame } from '@/store'
import { keepFocus } from './focus'
import { progress } from './progress'
import { recordOf } from './records'
import { redirect } from './redirect'
import { keepScrollPlaces } from './scroll'
import { table } from './table'

export const router = createRouter({ history: createWebHashHistory(), routes: table.map(recordOf) })

function passageOf({ path, name }: Pick<RouteLocationNormalizedLoaded, 'path' | 'name'>) {
  return redirect(path, name, { loggedIn: useAccount().iflogin, hasDapps: pageSettings.service.dapp !== '' })
}

router.beforeEach((to) => {
  progress.start()
  const { movesTo, asksLogin } = passageOf(to)
  if (movesTo) {
    // an address that the window already shows gives up its place, else the way back would lead here again
    const isShown = router.options.history.location === to.fullPath
    return { path: movesTo, query: to.query, hash: to.hash, ...isShown && { replace: true } }
  }

  const frame = useFrame()
  frame.showIsHome = frame.showFriendLink = to.path === '/'
  if (asksLogin) useAccount().setConfirmLogin(true)
})

keepScrollPlaces(router)
keepFocus(router)

router.afterEach((to, _from, failure) => {
  progress.finish()
  if (failure) return
  const frame = useFrame()
  frame.navType = menuOf(to.path) ?? frame.navType
  const isFound = to.matched.length && !passageOf(to).notFound
  frame.pageError = isFound ? null : { statusCode: 404, message: 'This page could not be found' }
  countPageView(to.fullPath)
})

connectPaths({
  open: path => void router.push(path),
  preload(path) {
    const route = router.resolve(path)
    if (route.matched.length) void loadRouteLocation(route)
  },
})

/** The layout that a route is shown in. Until the first route has opened, it is that of the window's address. */
export function layoutOf(route: RouteLocationNormalizedLoaded): LayoutName {
  if (useFrame().pageError) return 'default'
  const { meta } = route.matched.length ? route : router.resolve(router.options.history.location)
  return meta.layout ?? 'default'
}
