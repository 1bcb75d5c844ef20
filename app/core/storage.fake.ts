import { vi } from 'vitest'

class MemoryStorage implements Storage {
  private values = new Map<string, string>()
  get length() { return this.values.size }
  key(place: number) { return [...this.values.keys()][place] ?? null }
  getItem(key: string) { return this.values.get(key) ?? null }
  setItem(key: string, value: string) { this.values.set(key, String(value)) }
  removeItem(key: string) { this.values.delete(key) }
  clear() { this.values.clear() }
}

/** Gives a unit test empty storages, as a window has them on its first start. */
export function emptyStorage() {
  vi.stubGlobal('localStorage', new MemoryStorage())
  closeWindow()
}

/** Ends what only lasts as long as the window. */
export function closeWindow() {
  vi.stubGlobal('sessionStorage', new MemoryStorage())
}
