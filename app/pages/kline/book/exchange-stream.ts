// The spot pairs of one exchange are heard from that exchange itself.
import { onScopeDispose } from 'vue'
import type { LivePair } from '@/components/candles/live-pair'
import { reconnects } from '@/core/retry'
import { pageSettings } from '@/core/settings'
import { aboutAMinute, watchSilence } from '@/core/stream'
import { useInterval } from '@/core/use-interval'
import { memberOf, readLevels, readTrades, type Book, type Trade } from './orders'

const MINUTE = 60_000

export const hasExchangeStream = ({ name, header }: LivePair) =>
  name.id.includes('binance') && header.contract === '' && pageSettings.service.exchangeStream !== ''

function readFrame(frame: unknown): unknown {
  try {
    return JSON.parse(String(frame))
  } catch {
    return undefined
  }
}

interface Receivers {
  takeBook: (book: Book) => void
  takeTrades: (trades: Trade[]) => void
  /** The connection came back after a loss, or stays away: the service tells what was missed. */
  recover: () => void
}

/** Hands on book and trades for as long as the component lives, and comes back after a loss. */
export function useExchangeStream({ name, header }: LivePair, { takeBook, takeTrades, recover }: Receivers) {
  const symbol = encodeURIComponent(`${header.symbol || name.symbol}${header.market || name.market}`.toLowerCase())
  const [trades, depth] = [`${symbol}@aggTrade`, `${symbol}@depth20`]
  let drop = () => {}
  let lastFrame = Date.now()
  const reconnection = reconnects(() => connect(true))

  function hear(frame: unknown) {
    const stream = memberOf(frame, 'stream')
    const told = (member: string) => memberOf(memberOf(frame, 'data'), member)
    if (stream === depth) takeBook({ buys: readLevels(told('bids')), sells: readLevels(told('asks')) })
    // "m": the buyer's offer stood in the book, so a seller took it
    if (stream === trades) takeTrades(readTrades([[told('T'), told('p'), told('m') ? 1 : 0, told('q'), told('q')]], false))
  }

  function connect(wasLost = false) {
    const socket = new WebSocket(`${pageSettings.service.exchangeStream}?streams=${trades}/${depth}`)
    const endWatch = watchSilence(socket, lose)
    // forgotten before it is closed, so that none of its later events counts
    drop = () => {
      endWatch()
      socket.onopen = socket.onmessage = socket.onclose = null
      socket.close()
    }
    socket.onopen = () => {
      socket.send(JSON.stringify({ method: 'SUBSCRIBE', params: [trades, depth], id: 1 }))
      if (wasLost) recover()
    }
    socket.onmessage = ({ data }) => {
      lastFrame = Date.now()
      reconnection.heard()
      hear(readFrame(data))
    }
    socket.onclose = lose
  }

  function lose() {
    drop()
    reconnection.lost()
  }

  useInterval(() => Date.now() - lastFrame > MINUTE && recover(), aboutAMinute)

  connect()
  // after a time without network nobody tells the connection that it is dead
  window.addEventListener('online', lose)
  onScopeDispose(() => {
    window.removeEventListener('online', lose)
    reconnection.stop()
    drop()
  })
}
