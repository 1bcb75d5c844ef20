import { shallowRef, type ShallowRef } from 'vue'

const DAY = 86_400_000
const MINUTE = 60_000

/** How long a value is kept; without either it ends with the window. */
interface Lifetime {
  /** Days, fractions allowed. */
  expires?: number
  /** Minutes; counts only without `expires`. */
  expiresMinutes?: number
}

/**
 * A storage that never refuses: what the browser doesn't keep, because its storage is full or switched off,
 * lasts as long as the page.
 */
class Store {
  private readonly refused = new Map<string, string>()

  constructor(private readonly storage: () => Storage) {}

  getItem(key: string): string | null {
    return this.refused.get(key) ?? this.attempt(storage => storage.getItem(key)) ?? null
  }

  setItem(key: string, value: string) {
    this.refused.set(key, value)
    this.attempt((storage) => {
      storage.setItem(key, value)
      this.refused.delete(key)
    })
  }

  removeItem(key: string) {
    this.refused.delete(key)
    this.attempt(storage => storage.removeItem(key))
  }

  keys(): string[] {
    return this.attempt(storage => Object.keys(storage)) ?? []
  }

  private attempt<T>(use: (storage: Storage) => T): T | undefined {
    try {
      return use(this.storage())
    } catch {
      return undefined
    }
  }
}

/** What outlives the window, and what ends with it. Nothing else touches the browser's own storages. */
export const localStore = new Store(() => localStorage)
export const sessionStore = new Store(() => sessionStorage)

interface StoredValue {
  data?: unknown
  expiration_date?: unknown
}

const loginValues = ['user_token', 'user_name', 'head_image']
const keyOf = (name: string) => `cookie:${name}`

function isRecord(value: unknown): value is StoredValue {
  return typeof value === 'object' && value !== null
}

function read(storage: Store, key: string): unknown {
  try {
    return JSON.parse(storage.getItem(key) ?? 'null')
  } catch {
    return undefined
  }
}

function forget(name: string) {
  sessionStore.removeItem(keyOf(name))
  localStore.removeItem(keyOf(name))
}

/** Small named values that outlive the page: the login, display choices, histories, one-day flags. */
export const cookieStore = {
  /** The value kept under a name, as it was stored; the empty text when there is none. */
  get(name: string): unknown {
    const ofWindow = read(sessionStore, keyOf(name))
    if (isRecord(ofWindow)) return ofWindow.data ?? ''
    const lasting = read(localStore, keyOf(name))
    if (!isRecord(lasting) || typeof lasting.expiration_date !== 'number') return ''
    if (lasting.expiration_date >= Date.now()) return lasting.data ?? ''
    localStore.removeItem(keyOf(name))
    return ''
  },

  /** Keeps a value. An empty one without a lifetime removes the name; an empty login token ends the whole login. */
  set(name: string, value: unknown, { expires, expiresMinutes }: Lifetime = {}) {
    const lifetime = expires ? expires * DAY : (expiresMinutes ?? 0) * MINUTE
    if (lifetime) {
      localStore.setItem(keyOf(name), JSON.stringify({ data: value, expiration_date: Date.now() + lifetime }))
    } else if (value) {
      sessionStore.setItem(keyOf(name), JSON.stringify({ data: value }))
    } else if (name === 'user_token') {
      loginValues.forEach(forget)
    } else {
      forget(name)
    }
  },
}

/** A JSON value that lies in local storage under a key of its own; a missing or broken one is `undefined`. */
export function readJson<T>(key: string, isValid: (value: unknown) => value is T): T | undefined {
  const value = read(localStore, key)
  return isValid(value) ? value : undefined
}

export function writeJson(key: string, value: unknown) {
  localStore.setItem(key, JSON.stringify(value))
}

type Stored<T> = readonly [value: Readonly<ShallowRef<T>>, change: (toNew: (now: T) => T) => void]

/**
 * A stored list or set of choices, and what changes it. Another window may have changed it since this one read it:
 * each change begins with what lies there now.
 */
export function stored<T>(read: () => T, write: (value: T) => void): Stored<T> {
  const value = shallowRef(read())
  return [value, (toNew) => {
    write(toNew(read()))
    const now = read()
    // what is as it was draws and asks nothing anew
    if (JSON.stringify(now) !== JSON.stringify(value.value)) value.value = now
  }]
}

/** A copy of a value, as far as JSON can hold it. */
export const $deepClone = <T>(value: T): T => JSON.parse(JSON.stringify(value))
