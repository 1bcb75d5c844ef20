import { defineAsyncComponent, defineComponent } from 'vue'
import type { RouteLocationNormalizedLoaded, RouteRecordRaw } from 'vue-router'
import type { LayoutName } from '@/layouts/frames'
import type { Page } from '@/pages/family'
import { useFrame } from '@/store'
import { pageOf } from './pages'
import { progress } from './progress'
import type { PageFamily, PageRoute } from './table'

declare module 'vue-router' {
  interface RouteMeta {
    layout?: LayoutName
    family?: PageFamily
  }
}

const PageNotLoaded = defineComponent(() => {
  useFrame().setPageError({ statusCode: 500, message: 'The code of this page could not be loaded' })
  return () => null
})

/** The router keeps whatever it gets: what stands in for a page that failed to load tries again on each visit. */
const pageCode = (load: Page) => () => load().catch(() => {
  progress.fail()
  return defineAsyncComponent({ loader: load, errorComponent: PageNotLoaded })
})

/** Names of the routes whose page stays when the path changes; known as soon as that page has loaded. */
const lasting = new Set<unknown>()

/** A page is made anew whenever this changes. */
export const visitOf = ({ name, path }: RouteLocationNormalizedLoaded) => lasting.has(name) ? '' : path

async function loadPage(route: PageRoute) {
  const page = await pageOf(route)
  if (page.lasts) lasting.add(route.name)
  return page()
}

/** What the router needs to know of a page. Its code loads when it opens. */
export function recordOf(route: PageRoute): RouteRecordRaw {
  const { path, name, family, layout = 'default' } = route
  return { path, name, component: pageCode(() => loadPage(route)), meta: { layout, family } }
}
