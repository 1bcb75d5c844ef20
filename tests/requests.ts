import type { Page } from '@playwright/test'

/** The queries of all further requests for data whose path matches, as they go out. */
export function queriesTo(page: Page, path: string | RegExp) {
  const queries: Record<string, string>[] = []
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.match(path) && request.method() === 'GET') queries.push(Object.fromEntries(searchParams))
  })
  return queries
}

/** Lets the next request that matches do its work, and cuts off the answer. */
export const loseAnswer = (page: Page, path: RegExp) => page.route(path, async (route) => {
  await route.fetch()
  await route.abort()
}, { times: 1 })
