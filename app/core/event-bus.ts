/** Every signal between parts of the page that don't contain each other, with what it carries. */
interface BusEvents {
  indexFeedbackShowStatus: [shown: boolean]
  updateMarketTop: []
  lockLineChartSymbolClick: [mark: { time: number, title: string }]
  triggleLockLineTooltip: [row: { time: number, title: string }]
}

type Handlers = { [E in keyof BusEvents]?: ((...payload: BusEvents[E]) => void)[] }

const handlers: Handlers = {}

export const eventBus = {
  /** Calls the handlers of an event in the order in which they came. */
  emit<E extends keyof BusEvents>(event: E, ...payload: BusEvents[E]) {
    for (const handler of [...handlers[event] ?? []]) handler(...payload)
  },

  /** Adds a handler; the returned function takes it off again. */
  on<E extends keyof BusEvents>(event: E, handler: (...payload: BusEvents[E]) => void): () => void {
    const list: Handlers[E] = handlers[event] ?? []
    list.push(handler)
    handlers[event] = list
    return () => eventBus.off(event, handler)
  },

  off<E extends keyof BusEvents>(event: E, handler: (...payload: BusEvents[E]) => void) {
    const place = handlers[event]?.indexOf(handler) ?? -1
    if (place >= 0) handlers[event]?.splice(place, 1)
  },
}
