// The public stream of the one outside exchange: plain text, and in its own words.
import { findPair } from './market/pairs'
import { BEAT, orderBook, tradesBetween } from './market/orders'
import type { WebSocket } from 'ws'

const TICK = 1000

const asTexts = (levels: number[][]) => levels.map(level => level.map(figure => figure.toFixed(20)))

/** What a stream such as `btcusdt@aggTrade` has to say of the time after `since`. */
function newsOf(stream: string, since: number, time: number): unknown[] {
  const [, symbol, market, kind] = /^(\w+?)(usdt|usdc|usd|btc|eur|krw|jpy|gbp|dai|qc|cnyt|bitcny)@(aggTrade|depth20)$/.exec(stream) ?? []
  const pair = findPair(`binance_${symbol}_${market}`)
  if (!pair) return []
  if (kind === 'aggTrade') return tradesBetween(pair, since, time).map(([at, price, side, coins]) => ({ T: at * 1000, p: String(price), q: String(coins), m: side === 1 }))
  const { buys, sells } = orderBook(pair, time, 20)
  return [{ bids: asTexts(buys), asks: asTexts(sells) }]
}

/** Serves the streams that the address names. Asking for them again is confirmed, and changes nothing. */
export function serveExchange(socket: WebSocket, address: string) {
  const streams = new URL(address, 'ws://host').searchParams.get('streams')?.split('/') ?? []
  let since = Date.now() / 1000 - BEAT
  const ticking = setInterval(() => {
    const time = Date.now() / 1000
    for (const stream of streams) for (const data of newsOf(stream, since, time)) socket.send(JSON.stringify({ stream, data }))
    since = time
  }, TICK)
  socket.on('message', () => socket.send(JSON.stringify({ result: null, id: 1 })))
  socket.on('error', () => socket.terminate())
  socket.on('close', () => clearInterval(ticking))
}
