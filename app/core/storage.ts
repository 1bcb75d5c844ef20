const DAY = 86_400_000
const MINUTE = 60_000

/** How long a value is kept; without either it ends with the window. */
export interface Lifetime {
  /** Days, fractions allowed. */
  expires?: number
  /** Minutes; counts only without `expires`. */
  expiresMinutes?: number
}

interface StoredValue {
  data?: unknown
  expiration_date?: unknown
}

const loginValues = ['user_token', 'user_name', 'head_image']
const keyOf = (name: string) => `cookie:${name}`

function isRecord(value: unknown): value is StoredValue {
  return typeof value === 'object' && value !== null
}

function read(storage: Storage, key: string): unknown {
  try {
    return JSON.parse(storage.getItem(key) ?? 'null')
  } catch {
    return undefined
  }
}

function forget(name: string) {
  sessionStorage.removeItem(keyOf(name))
  localStorage.removeItem(keyOf(name))
}

/** Small named values that outlive the page: the login, display choices, histories, one-day flags. */
export const cookieStore = {
  /** The value kept under a name, as it was stored; the empty text when there is none. */
  get(name: string): unknown {
    const ofWindow = read(sessionStorage, keyOf(name))
    if (isRecord(ofWindow)) return ofWindow.data ?? ''
    const lasting = read(localStorage, keyOf(name))
    if (!isRecord(lasting) || typeof lasting.expiration_date !== 'number') return ''
    if (lasting.expiration_date >= Date.now()) return lasting.data ?? ''
    localStorage.removeItem(keyOf(name))
    return ''
  },

  /** Keeps a value. An empty one without a lifetime removes the name; an empty login token ends the whole login. */
  set(name: string, value: unknown, { expires, expiresMinutes }: Lifetime = {}) {
    const lifetime = expires ? expires * DAY : (expiresMinutes ?? 0) * MINUTE
    if (lifetime) {
      localStorage.setItem(keyOf(name), JSON.stringify({ data: value, expiration_date: Date.now() + lifetime }))
    } else if (value) {
      sessionStorage.setItem(keyOf(name), JSON.stringify({ data: value }))
    } else if (name === 'user_token') {
      loginValues.forEach(forget)
    } else {
      forget(name)
    }
  },
}

/** A JSON value that lies in local storage under a key of its own; a missing or broken one is `undefined`. */
export function readJson<T>(key: string, isValid: (value: unknown) => value is T): T | undefined {
  const value = read(localStorage, key)
  return isValid(value) ? value : undefined
}

export function writeJson(key: string, value: unknown) {
  localStorage.setItem(key, JSON.stringify(value))
}
