import { pageSettings } from './settings'

type Command = string[]

/** Queues that take commands until the outside scripts have loaded and read them. */
declare global {
  interface Window {
    ga?: { (...command: Command): void, q: Command[], l: number }
    _hmt?: Command[]
    _czc?: Command[]
  }
}

let started = false

function load(address: string) {
  document.head.append(Object.assign(document.createElement('script'), { src: address, async: true }))
}

function start() {
  const { script, id, baiduScript, baiduId, cnzzScript, cnzzId } = pageSettings.analytics
  if (script && id) {
    const queue: Command[] = []
    window.ga = Object.assign((...command: Command) => void queue.push(command), { q: queue, l: Date.now() })
    window.ga('create', id, 'auto')
    load(script)
  }
  if (baiduScript && baiduId) {
    window._hmt = []
    load(`${baiduScript}?${baiduId}`)
  }
  if (cnzzScript && cnzzId) {
    window._czc = []
    load(`${cnzzScript}?id=${cnzzId}&web_id=${cnzzId}`)
  }
}

/** Reports that a page is shown, by its path with query, to the services whose settings are filled. */
export function countPageView(path: string) {
  const isFirst = !started
  started = true
  if (isFirst) start()
  window.ga?.('set', 'page', path)
  window.ga?.('send', 'pageview')
  // the trackers count by themselves the view that they load with
  if (isFirst) return
  window._hmt?.push(['_trackPageview', path])
  window._czc?.push(['_trackPageview', path, '/'])
}
