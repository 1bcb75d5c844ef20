import { capitalize } from 'es-toolkit'

interface Named {
  code: string
  symbol: string
}

/** A coin's symbol. Where another one of those shown has the same, its name stands with it: FLUX(Flux-protocol). */
export const labelAmong = (shown: readonly Named[], { code, symbol }: Named) =>
  symbol && code && shown.some(other => other.symbol === symbol && other.code !== code) ? `${symbol}(${capitalize(code)})` : symbol
