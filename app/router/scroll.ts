import { nextTick } from 'vue'
import type { Router } from 'vue-router'
import { scrollContainer } from '@/core/scroll'

/** A page that hasn't grown for so long, and awaits nothing, has filled up: its old place no longer matters. */
const STILL_TIME = 3000

/** The router numbers the entries of the window's history. */
const entryNumber = () => Number(history.state?.position ?? 0)

/** Lets each new page begin at its top, and brings back and forward to the place where a page was left. */
export function keepScrollPlaces(router: Router) {
  const places = new Map<number, number>()
  let shownEntry = entryNumber()
  let returns = false
  let stopFilling = () => {}

  router.options.history.listen((_to, _from, { delta }) => {
    returns = delta !== 0
  })

  router.afterEach(async (to, from, failure) => {
    const isReturn = returns
    returns = false
    // a page that only rewrites its own query stays where it is
    if (failure || (to.path === from.path && entryNumber() === shownEntry)) return

    stopFilling()
    places.set(shownEntry, scrollContainer()?.scrollTop ?? 0)
    shownEntry = entryNumber()
    const top = isReturn ? places.get(shownEntry) ?? 0 : 0

    await nextTick()
    const container = scrollContainer()
    // the K-line page has none, and the old function would keep the whole former frame alive
    stopFilling = container ? scrollAsItFills(container, top) : () => {}
  })
}

/** A page that still loads its rows is too short for its place at first. A user who scrolls meanwhile has chosen another one. */
function scrollAsItFills(container: Element, top: number) {
  container.scrollTop = top
  let stillness: ReturnType<typeof setTimeout> | undefined
  const follow = () => {
    container.scrollTop = top
    if (Math.abs(container.scrollTop - top) < 1) stop()
    else wait()
  }
  const wait = () => {
    clearTimeout(stillness)
    stillness = setTimeout(() => container.querySelector('[aria-busy=true]') ? wait() : stop(), STILL_TIME)
  }
  const growth = new ResizeObserver(follow)
  const user = new AbortController()
  const stop = () => {
    clearTimeout(stillness)
    growth.disconnect()
    user.abort()
  }

  for (const part of container.children) growth.observe(part)
  for (const event of ['wheel', 'pointerdown', 'keydown']) container.addEventListener(event, stop, { signal: user.signal, capture: true })
  return stop
}
