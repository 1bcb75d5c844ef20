declare module 'virtual:contract-shapes' {
  /** What each contract promises, by the key of its endpoint; `body` is what the service really sends, where that differs. */
  const shapes: Record<string, Record<string, import('./shape').Shape>>
  export default shapes
}

declare module 'virtual:contract-shapes/brief' {
  /** The same in less room: `names` has those members, joined by spaces, that are of a kind wherever no shape says otherwise. */
  const brief: { names: Record<'n' | 's' | 'b', string>, shapes: Record<string, Record<string, import('./shape').Shape>> }
  export default brief
}
