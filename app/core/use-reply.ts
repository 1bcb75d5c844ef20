import { uniqBy } from 'es-toolkit'
import { onScopeDispose, reactive, readonly, ref, shallowRef, toValue, watch, type MaybeRefOrGetter, type Ref, type ShallowRef } from 'vue'
import { isUnknown, rowsOf, type Paged } from './api/envelope'
import { callUntil, isAnswer, type ApiReply, type Call } from './request'
import { useRetry } from './retry'
import { useInterval } from './use-interval'

type AnyReply = ApiReply<unknown>

/** The answer of an endpoint; nothing at once when there is nothing to ask for the present choice. */
type Answer<Reply> = Promise<Reply | undefined> | undefined

/** What `call` asks is broken off as soon as a newer load begins. */
type Ask<Reply> = (call: Call, signal: AbortSignal) => Answer<Reply>

interface ReplyOptions {
  /** Milliseconds between quiet refreshes; none unless told. What has failed is asked for again in any case. */
  interval?: MaybeRefOrGetter<number>
}

/** How a load stands. Tables, charts and boxes take it whole, and all tell it in the same way. */
export interface Load {
  /** True from a new choice or a press until its outcome, whatever that is. */
  readonly loading: boolean
  /** The last request brought nothing usable. That there is no such thing is an answer. */
  readonly failed: boolean
  /** What is shown belongs to an older choice. Where no spinner covers it, the class of this name lets it fade. */
  readonly outdated: boolean
  /** Asks at once for what has failed. */
  readonly again: () => void
}

/** Several loads as one: it lasts as long as any of them, and fails with any. */
export const joined = (...loads: readonly Load[]): Load => ({
  get loading() { return loads.some(({ loading }) => loading) },
  get failed() { return loads.some(({ failed }) => failed) },
  get outdated() { return loads.some(({ outdated }) => outdated) },
  again() { for (const load of loads) if (load.failed) load.again() },
})

/** A load that counts only until there is something to show: what is loaded after that goes unseen. */
export const firstOf = (load: Load, isHere: () => unknown): Load => ({
  get loading() { return load.loading && !isHere() },
  get failed() { return load.failed && !isHere() },
  get outdated() { return load.outdated && !isHere() },
  again: load.again,
})

export interface Loaded<T> {
  /** What the newest choice brought. After a failed refresh it stays, after a failed change of choice it is empty. */
  data: ShallowRef<T | undefined>
  load: Load
  reload: () => Promise<void>
}

/**
 * Loads what a component shows: `useReply(call => call('coinFutures', { page: page.value }))`.
 * Every reactive value that `ask` reads before its first `await` is a choice: when it changes, `ask` runs again.
 * `read` makes the shown form out of the reply's data; a success without data has nothing to show, and isn't read.
 */
export function useReply<Data, Reply, Shown>(
  ask: Ask<ApiReply<Data> & Reply>, options: ReplyOptions & { read: (data: Data, reply: Reply) => Shown },
): Loaded<Shown>
export function useReply<Data extends NonNullable<unknown>>(ask: Ask<ApiReply<Data>>, options?: ReplyOptions & { read?: never }): Loaded<Data>
export function useReply<Reply extends AnyReply>(
  ask: Ask<Reply>, { read = data => data, interval = 0 }: ReplyOptions & { read?: (data: Reply['data'], reply: Reply) => unknown } = {},
): Loaded<unknown> {
  const data = shallowRef<unknown>()
  const { load, reload, refresh, wait } = useLoad(ask, {
    take: (reply) => { data.value = read(reply.data, reply) },
    clear: () => { data.value = undefined },
  })
  useInterval(refresh, () => wait.value || toValue(interval))
  return { data, load, reload }
}

export interface GrowingList<Row> {
  rows: ShallowRef<Row[]>
  load: Load
  /** There is another page to ask for. */
  hasMore: Readonly<Ref<boolean>>
  /** Appends the next page, or asks again for the one that failed. */
  more: () => Promise<void>
  /** Empties the list and asks for its first page. */
  restart: () => Promise<void>
}

/**
 * A list that grows by a page at a press, and begins anew when a choice that `ask` reads changes.
 * `ask` gets the number of the page, from 1, and the last row that is there, for lists that go on from a time.
 */
export function useGrowingList<T, Row>(
  ask: (call: Call, page: number, last?: Row) => Answer<ApiReply<T>>,
  { read, keyOf, hasMore: goesOn = () => true, fromStart }: {
    read: (data: T) => Row[]
    /** The same for two rows that are one: what has come in since the page before pushes rows on to this one, where they come again. */
    keyOf: (row: Row) => unknown
    /** Whether another page follows this one. None follows a page that brings nothing. */
    hasMore?: (data: T, rows: Row[], page: number) => boolean
    /** Each reply holds the list from its start, and takes the place of what is there. */
    fromStart?: boolean
  },
): GrowingList<Row> & {
  /** Puts what has come since on top. */
  prepend: (newer: Row[]) => void
} {
  const rows = shallowRef<Row[]>([])
  const hasMore = ref(false)
  let page = 1
  const distinct = (all: Row[]) => uniqBy(all, row => keyOf(row) ?? row)

  function clear() {
    rows.value = []
    hasMore.value = false
  }

  const { load, reload, refresh, wait } = useLoad((call, _, isNewChoice) => {
    if (isNewChoice) page = 1
    return ask(call, page, page > 1 ? rows.value.at(-1) : undefined)
  }, {
    take({ data }) {
      const added = read(data)
      const before = page > 1 ? rows.value : []
      rows.value = distinct(fromStart ? added : [...before, ...added])
      hasMore.value = (fromStart ? rows.value.length > before.length : added.length > 0) && goesOn(data, added, page)
      page += 1
    },
    clear,
    takeNothing: () => page > 1 && !fromStart ? hasMore.value = false : clear(),
  })
  // without its first page a list has no end at which the reader could ask again
  useInterval(refresh, () => rows.value.length ? 0 : wait.value)

  function restart() {
    clear()
    page = 1
    return reload()
  }

  function prepend(newer: Row[]) {
    rows.value = distinct([...newer, ...rows.value])
  }

  return { rows, load, hasMore, prepend, restart, more: async () => load.loading ? undefined : reload() }
}

/** A growing list whose replies tell how many pages there are. */
export const usePagedList = <Row>(ask: (call: Call, page: number) => Answer<ApiReply<Paged<Row>>>, keyOf: (row: Row) => unknown) =>
  useGrowingList(ask, { read: ({ list }) => rowsOf(list), keyOf, hasMore: ({ total_pages }, _, page) => page < total_pages })

interface Outcome<Reply> {
  take: (reply: Reply) => void
  clear: () => void
  /** For a success that brings no data. */
  takeNothing?: () => void
}

function reportFailure(error: unknown): undefined {
  console.error('A load failed:', error)
}

/** Keeps choices, requests and outcomes in step. */
function useLoad<Reply extends AnyReply>(
  ask: (call: Call, signal: AbortSignal, isNewChoice: boolean) => Answer<Reply>, { take, clear, takeNothing = clear }: Outcome<Reply>,
) {
  const load = reactive({ loading: false, failed: false, outdated: false, again: () => void reload() })
  const { wait, settle } = useRetry()
  let running: AbortController | undefined

  function start(isNewChoice: boolean) {
    running?.abort()
    const request = running = new AbortController()
    return { request, answer: ask(callUntil(request.signal), request.signal, isNewChoice) }
  }

  async function finish({ request, answer }: ReturnType<typeof start>) {
    const reply = await answer?.catch(reportFailure)
    if (request !== running) return
    running = undefined
    const isFilled = isTaken(reply)
    if (load.outdated && !isFilled) clear()
    Object.assign(load, { loading: false, failed: answer !== undefined && !isFilled && !isUnknown(reply), outdated: false })
    settle(answer && !load.failed)
  }

  function isTaken(reply: Reply | undefined): boolean {
    if (!reply || !isAnswer(reply)) return false
    try {
      if (reply.data == null) takeNothing()
      else take(reply)
      return true
    } catch (error) {
      console.error('An answer is not what was promised:', error)
      return false
    }
  }

  async function reload() {
    load.loading = true
    await finish(start(false))
  }

  async function refresh() {
    if (!running) await finish(start(false))
  }

  watch(() => start(true), (started, before) => {
    load.outdated = before !== undefined
    load.loading = started.answer !== undefined
    void finish(started)
  }, { immediate: true })

  onScopeDispose(() => {
    running?.abort()
    running = undefined
  })

  return { load: readonly(load), reload, refresh, wait }
}
