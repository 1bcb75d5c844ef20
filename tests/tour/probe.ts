import type { App } from 'vue'

declare global {
  interface Window {
    probe: ReturnType<typeof installProbe>
    /** Set by the markup of the hostile service, if it runs. */
    hurt?: number
  }
}

/** The tour's eyes and hands in the page. Runs there before the client does, so it can use nothing from outside itself. */
export function installProbe() {
  /** More digits than anybody reads: the figure stands there as it was sent. */
  const RAW = /\b0\.0*[1-9]\d{9}|\b[1-9]\d*\.\d{10}/
  const NONSENSE = /NaN|undefined|Infinity|∞|\[object Object\]|Invalid Date|\bnull\b|&(#\d+|[a-zA-Z]+);/
  /** A longer row of tabs is a list of coins or exchanges, whose tabs are all alike. */
  const MOST_TABS = 12
  const EVERYWHERE = '100000px'

  const faults = new Set<string>()
  const frame = () => new Promise(requestAnimationFrame)
  const shown = (selector: string, within: ParentNode = document) =>
    [...within.querySelectorAll<HTMLElement>(selector)].filter(element => element.checkVisibility())
  const nameOf = ({ localName, classList }: Element) => [localName, ...classList].join('.')
  const placeOf = (element: Element) => [element.parentElement?.closest('[class]'), element].flatMap(one => one ? nameOf(one) : []).join(' ')
  const router = () => document.querySelector<Element & { __vue_app__: App }>('#app')!.__vue_app__.config.globalProperties.$router

  // Once built, Vue only logs what a component, a watcher or a handler throws. The loader logs an error behind its own words.
  const log = console.error
  console.error = (...parts: unknown[]) => {
    if (parts.some(part => part instanceof Error)) {
      faults.add(`page error: ${parts.map(part => part instanceof Error ? part.stack?.split('\n', 2).join('') : part).join(' ')}`)
    }
    log(...parts)
  }

  const fillText = CanvasRenderingContext2D.prototype.fillText
  CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
    if (NONSENSE.test(text) || RAW.test(text)) faults.add(`"${text}" in a chart`)
    fillText.call(this, text, ...place)
  }

  // What waits for idle time comes at once, however busy the machine is.
  const idleTasks = new Set<number>()
  let lastTask = 0
  window.cancelIdleCallback = id => idleTasks.delete(id)
  window.requestIdleCallback = (task) => {
    const id = ++lastTask
    idleTasks.add(id)
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => {
      port1.close()
      if (idleTasks.delete(id)) task({ didTimeout: true, timeRemaining: () => 0 })
    }
    port2.postMessage(id)
    return id
  }

  // So does what waits to come into sight: scrolling past it would cost a frame for each screen.
  window.IntersectionObserver = class extends IntersectionObserver {
    constructor(report: IntersectionObserverCallback, options?: IntersectionObserverInit) {
      super(report, { ...options, root: document, rootMargin: EVERYWHERE, scrollMargin: EVERYWHERE })
    }
  }

  // Painting is most of a frame's cost, and nobody looks.
  addEventListener('DOMContentLoaded', () => { document.documentElement.style.opacity = '0' })

  function read(text: string | null, element: Element, isFaulty = (text: string) => NONSENSE.test(text)) {
    if (text && isFaulty(text) && element.checkVisibility()) faults.add(`"${text.trim().slice(0, 80)}" in ${placeOf(element)}`)
  }

  function checkIcon(use: SVGUseElement) {
    const reference = use.href.baseVal
    if (document.getElementById(reference.slice(1))?.firstElementChild) return
    if (use.ownerSVGElement?.checkVisibility()) faults.add(`no drawing for ${reference} in ${placeOf(use.closest('.svgIcon-comp') ?? use)}`)
  }

  /** Names of the tabs that have been open. Boxes at the side are the same on many pages, so theirs are kept. */
  const seenOnPage = new Set<string>()
  const seenAtSide = new Set<string>()

  function unseenTabs() {
    const rows: string[] = []
    return shown('main [role=tablist]').flatMap((list) => {
      const box = list.closest('.side-box')
      const seen = box ? seenAtSide : seenOnPage
      const tabs = shown('[role=tab]:not(:disabled, [aria-disabled=true])', list).slice(0, MOST_TABS)
      // figures in a tab's text may move
      const row = `${box?.querySelector('header')?.textContent} ${list.textContent}`.replace(/[\d.,+-]/g, '')
      const twins = rows.filter(other => other === row).length
      rows.push(row)
      return tabs.flatMap((tab, place) => {
        const name = `${row} ${twins} ${place}`
        if (tab.ariaSelected === 'true') seen.add(name)
        return seen.has(name) ? [] : { tab, markSeen: () => seen.add(name) }
      })
    })
  }

  const seenAddresses = new Set<string>()

  const probe = {
    routeName: () => router().currentRoute.value.name,

    async go(path: string, isReturn = false) {
      if (!isReturn) seenOnPage.clear()
      await router().push(path)
    },

    /** Lets the page draw, and tells what it is still busy with. */
    async busyWith() {
      await frame()
      // observers of size and sight report after a frame
      await new Promise(resolve => setTimeout(resolve))
      return [...shown('[aria-busy=true], .spinner').map(placeOf), ...idleTasks.size ? ['idle tasks'] : []]
    },

    /** Goes to the page's end, where lists grow and bars are pinned. Tells whether that moved it. */
    scrollToEnd() {
      const container = document.querySelector('.app_container')
      const before = container?.scrollTop
      container?.scrollTo({ top: container.scrollHeight, behavior: 'instant' })
      return container?.scrollTop !== before
    },

    /** Presses a tab that hasn't been open, and gives its text. The last comes first, so that inner tabs are done before outer ones hide them. */
    pressNextTab() {
      const next = unseenTabs().at(-1)
      next?.markSeen()
      next?.tab.click()
      return next?.tab.textContent?.trim()
    },

    /** Links into the client, those of closed menus too. Each address is given once in a tour. */
    takeNewLinks() {
      return [...document.querySelectorAll<HTMLAnchorElement>('a[href^="#/"]')].flatMap((link) => {
        const address = link.hash.slice(1)
        if (seenAddresses.has(address)) return []
        seenAddresses.add(address)
        return { address, place: placeOf(link) }
      })
    },

    /** What has gone wrong since the last time, and what is wrong in sight. */
    takeFaults() {
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
      while (texts.nextNode()) read(texts.currentNode.nodeValue, texts.currentNode.parentElement ?? document.body, text => NONSENSE.test(text) || RAW.test(text))
      for (const element of document.querySelectorAll('[title]')) read(element.getAttribute('title'), element)
      for (const input of document.querySelectorAll('input')) read(`${input.value} ${input.placeholder}`, input)
      document.querySelectorAll('use').forEach(checkIcon)
      if (window.hurt || document.querySelector('[onerror]')) faults.add('a script out of a reply ran')
      const found = [...faults]
      faults.clear()
      window.hurt = 0
      return found
    },
  }
  window.probe = probe
  return probe
}
