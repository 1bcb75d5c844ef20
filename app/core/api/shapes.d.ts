declare module 'virtual:contract-shapes' {
  /** What each contract promises, by the key of its endpoint; `body` is what the service really sends, where that differs. */
  const shapes: Record<string, Record<string, import('./shape').Shape>>
  export default shapes
}
