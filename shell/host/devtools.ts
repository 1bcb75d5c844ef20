import { EventEmitter } from 'node:events'
import type { Readable, Writable } from 'node:stream'
import type { ProtocolMapping } from 'devtools-protocol/types/protocol-mapping'

type Commands = ProtocolMapping.Commands
type Events = ProtocolMapping.Events

interface Message {
  id?: number
  method?: string
  params?: unknown
  /** Of the type that its command promises. */
  result: never
  error?: { message: string }
}

/** Remote control of a Chromium and its one page, over the pipes that the browser was started with. */
export class Devtools {
  private readonly answers = new Map<number, (message: Message) => void>()
  private readonly events = new EventEmitter()
  private calls = 0
  private sessionId: string | undefined
  /** Id of the page, which is also that of its outermost frame. */
  pageId = ''

  constructor(private readonly commands: Writable, messages: Readable) {
    let rest = ''
    messages.setEncoding('utf8').on('data', (text: string) => {
      const complete = (rest + text).split('\0')
      rest = complete.pop() ?? ''
      for (const message of complete) this.receive(JSON.parse(message))
    })
    // the browser may end while something is written to it
    commands.on('error', () => {})
  }

  /** From now on, what is not for the browser itself goes to this page. */
  async attachTo(targetId: string) {
    this.pageId = targetId
    const { sessionId } = await this.send('Target.attachToTarget', { targetId, flatten: true })
    this.sessionId = sessionId
  }

  /** Never settles when the browser ends before it answers. */
  send<Name extends keyof Commands>(method: Name, params?: Commands[Name]['paramsType'][0]) {
    const id = ++this.calls
    const sessionId = /^(Browser|Target)\./.test(method) ? undefined : this.sessionId
    this.commands.write(`${JSON.stringify({ id, method, params, sessionId })}\0`)
    return new Promise<Commands[Name]['returnType']>((resolve, reject) => {
      this.answers.set(id, ({ result, error }) => error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result))
    })
  }

  /** Sends a command whose failure doesn't matter: what it is about may be gone by now. */
  tell<Name extends keyof Commands>(method: Name, params?: Commands[Name]['paramsType'][0]) {
    this.send(method, params).catch(() => {})
  }

  on<Name extends keyof Events>(event: Name, listener: (params: Events[Name][0]) => void) {
    this.events.on(event, listener)
  }

  private receive(message: Message) {
    if (message.id === undefined) {
      this.events.emit(message.method ?? '', message.params)
      return
    }
    this.answers.get(message.id)?.(message)
    this.answers.delete(message.id)
  }
}
