import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import type { Orders } from './control'

export class Stream {
  private readonly sockets = new WebSocketServer({ noServer: true })

  constructor(private readonly orders: Orders) {}

  accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    this.orders.use(request.url ?? '', ['silent'])
    this.sockets.handleUpgrade(request, socket, head, () => {})
  }

  drop() {
    for (const client of this.sockets.clients) client.terminate()
  }
}
