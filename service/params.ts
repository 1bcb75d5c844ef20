import { ExactNumber } from '../app/core/exact-json'

/** A request that the service turns down: the code and the words of its answer. */
export class Refusal extends Error {
  constructor(readonly code: number, message: string) {
    super(message)
  }
}

interface Page<T> { page: number, pages: number, rows: T[] }

/** What a request asks for, whichever way it was sent. A parameter that is missing or makes no sense is refused by its name. */
export class Params<in Name extends string> {
  constructor(private readonly values: Record<string, unknown>) {}

  /** The text of a parameter; empty when it is missing. */
  text(name: Name): string {
    const value = this.values[name]
    return typeof value === 'string' || typeof value === 'number' || value instanceof ExactNumber ? String(value) : ''
  }

  has(name: Name): boolean {
    return this.text(name) !== ''
  }

  required(name: Name): string {
    const value = this.text(name)
    if (!value) throw new Refusal(400, `缺少参数：${name}`)
    return value
  }

  /** One of the given values; numbers and their texts count alike. */
  choice<T extends string | number>(name: Name, choices: readonly T[], fallback?: T): T {
    const value = this.values[name]
    const chosen = choices.find(choice => String(choice) === String(value)) ?? (value === undefined ? fallback : undefined)
    if (chosen === undefined) throw new Refusal(400, `参数错误：${name}`)
    return chosen
  }

  /** A whole number. */
  count(name: Name, fallback?: number): number {
    const value = this.values[name] === undefined && fallback !== undefined ? fallback : Number(this.required(name))
    if (!Number.isInteger(value)) throw new Refusal(400, `参数错误：${name}`)
    return value
  }

  /** The part of a list that is asked for. The names of page size and page number differ by endpoint. */
  page<T>(this: Params<'per_page' | 'page'>, list: T[]): Page<T>
  page<T>(this: Params<'page'>, list: T[], sizeName: Name): Page<T>
  page<T>(list: T[], sizeName: Name, pageName: Name): Page<T>
  page<T>(this: Params<string>, list: T[], sizeName = 'per_page', pageName = 'page'): Page<T> {
    const page = this.count(pageName, 1)
    const size = this.count(sizeName)
    if (page < 1) throw new Refusal(400, `参数错误：${pageName}`)
    if (size < 1) throw new Refusal(400, `参数错误：${sizeName}`)
    return { page, pages: Math.ceil(list.length / size), rows: list.slice((page - 1) * size, page * size) }
  }

  list(name: Name): unknown[] {
    const value = this.values[name]
    return Array.isArray(value) ? value : []
  }

  all(): Record<string, unknown> {
    return this.values
  }
}
