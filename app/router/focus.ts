import { nextTick } from 'vue'
import type { Router } from 'vue-router'

/**
 * Gives the keyboard a place on each new page. The link that led there is often gone:
 * without a place the scroll keys would move nothing, and Tab would begin in the title bar again.
 */
export function keepFocus(router: Router) {
  router.afterEach(async (_to, _from, failure) => {
    if (failure) return
    // who goes back by keyboard may want to go on doing so
    const held = document.querySelector('.title-bar :focus-visible')?.ariaLabel

    await nextTick()
    if (document.activeElement !== document.body) return
    const again = held ? document.querySelector<HTMLElement>(`.title-bar [aria-label="${held}"]`) : null
    const place = again ?? document.querySelector<HTMLElement>('.page-start')
    place?.focus({ preventScroll: true })
  })
}

/** The second press of a double click that has led here selects nothing. */
function pressAgain(press: MouseEvent) {
  if (press.detail > 1) press.preventDefault()
  else window.removeEventListener('mousedown', pressAgain, true)
}

/** Lets each page begin with nothing selected: what was selected in the old one would reach over all of it. */
export function dropSelection(router: Router) {
  router.afterEach(async (to, from, failure) => {
    if (failure || to.path === from.path) return
    window.addEventListener('mousedown', pressAgain, true)
    await nextTick()
    getSelection()?.removeAllRanges()
  })
}
