/** A decimal number that JSON carries digit for digit: a `number` rounds from the 16th digit on. */
export class ExactNumber {
  readonly digits: string

  /** Takes digits with an optional fraction; leading zeros, which JSON forbids, are dropped. */
  constructor(text: string) {
    if (!/^\d+(\.\d+)?$/.test(text)) throw new RangeError(`${text} is no decimal number`)
    this.digits = text.replace(/^0+(?=\d)/, '')
  }

  toString() {
    return this.digits
  }
}

/** `JSON.stringify` that writes an `ExactNumber` as a number. */
export function exactJson(value: object): string {
  // drawn anew each time, so that no typed text can pass for a number
  const mark = crypto.getRandomValues(new Uint32Array(4)).join('-')
  const json = JSON.stringify(value, (_name, member: unknown) => member instanceof ExactNumber ? `${mark}:${member}` : member)
  return json.replace(new RegExp(`"${mark}:([\\d.]+)"`, 'g'), '$1')
}
