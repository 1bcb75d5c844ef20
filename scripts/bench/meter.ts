import type { App } from 'vue'

declare global {
  interface Window {
    meter: ReturnType<typeof installMeter>
  }
}

/** Times the pages and counts what they hold. Runs before the client does, so it can use nothing from outside itself. */
export function installMeter() {
  const PATIENCE = 20_000
  const { setTimeout, setInterval, clearTimeout, requestAnimationFrame, cancelAnimationFrame } = window

  const timers = new Set<number>()
  const counted = (id: number) => timers.add(id) && id
  const clear = (id: number) => {
    timers.delete(id)
    clearTimeout(id)
  }
  Object.assign(window, {
    setTimeout(task: (...values: unknown[]) => void, wait?: number, ...values: unknown[]) {
      const id: number = counted(setTimeout(() => timers.delete(id) && task(...values), wait))
      return id
    },
    setInterval: (task: () => void, period?: number) => counted(setInterval(task, period)),
    clearTimeout: clear,
    clearInterval: clear,
  })

  /** The sockets that aren't closed, each with the channels that it has asked for. */
  const sockets = new Map<WebSocket, Set<string>>()
  window.WebSocket = class extends WebSocket {
    constructor(address: string | URL) {
      super(address)
      sockets.set(this, new Set())
      this.addEventListener('close', () => sockets.delete(this))
    }

    override close() {
      sockets.delete(this)
      super.close()
    }

    override send(text: string) {
      const { op, args = [] }: { op?: string, args?: string[] } = text.startsWith('{') ? JSON.parse(text) : {}
      for (const channel of args) sockets.get(this)?.[op === 'subscribe' ? 'add' : 'delete'](channel)
      super.send(text)
    }
  }

  // A browser that is driven never hides its window: this one says so, and gives no frames meanwhile.
  let isHidden = false
  const heldFrames = new Map<number, FrameRequestCallback>()
  Object.defineProperty(document, 'hidden', { get: () => isHidden })
  window.requestAnimationFrame = (draw) => {
    const id = requestAnimationFrame(time => isHidden ? heldFrames.set(id, draw) : draw(time))
    return id
  }
  window.cancelAnimationFrame = id => heldFrames.delete(id) || cancelAnimationFrame(id)

  const router = () => document.querySelector<Element & { __vue_app__: App }>('#app')!.__vue_app__.config.globalProperties.$router
  const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  const isInSight = (element: Element) => element.checkVisibility() && element.getBoundingClientRect().top < innerHeight
  const isLoading = () => [...document.querySelectorAll('main :is([aria-busy=true], .spinner, [data-awaited]):not(.side-box, .side-box *)')].some(isInSight)

  const meter = {
    /** Follows a link. Milliseconds until the frame in which nothing in sight is loading, but for the boxes at the side. */
    async go(path: string) {
      const started = performance.now()
      await router().push(path)
      do {
        if (performance.now() - started > PATIENCE) throw new Error(`${path} never ends loading`)
        await painted()
      } while (isLoading())
      return performance.now() - started
    },

    setHidden(hides: boolean) {
      isHidden = hides
      document.dispatchEvent(new Event('visibilitychange'))
      if (hides) return
      heldFrames.forEach(draw => requestAnimationFrame(draw))
      heldFrames.clear()
    },

    held: () => ({ timers: timers.size, sockets: sockets.size, channels: [...sockets.values()].flatMap(channels => [...channels]).length }),
  }
  window.meter = meter
  return meter
}
