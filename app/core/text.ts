/** Both ends of a long contract or account address. */
export function $formatAddress(address?: string | null): string {
  if (!address) return '--'
  return address.length > 20 ? `${address.slice(0, 10)}...${address.slice(-10)}` : address
}

/** Breaks a text into lines of at most `length` characters. */
export const $strInsert = (text: string, length: number) =>
  text.match(new RegExp(`.{1,${length}}`, 'gu'))?.join('\n') ?? ''

/** The addresses of a text that has one on each line. */
export const addressesIn = (text?: string | null) => (text ?? '').split('\n').map(line => line.trim()).filter(Boolean)

/** Takes the tags out of a text. The rest is text and no markup: show it as such. */
export const $replaceHTML = (text?: string | null) => text?.replace(/<[^>]*>/g, '') ?? ''

/** A function that writes each key of a table as its value; what isn't text becomes the empty text. */
function rewriter(table: Readonly<Record<string, string>>) {
  const keys = new RegExp(Object.keys(table).join('|'), 'g')
  return (text: unknown) => typeof text === 'string' ? text.replace(keys, key => table[key] ?? key) : ''
}

const marks = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const unescaped = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&quot;': '"' }

/** Makes a text safe inside markup. */
export const $escape = rewriter({ ...marks, "'": '&#39;' })
export const $unescape = rewriter({ ...unescaped, '&#39;': "'" })

export const $escape_native = rewriter({ ...marks, "'": '&apos;' })
/** Reads the entities that editors of the service's texts leave behind. */
export const $unescape_native = rewriter({
  ...unescaped, '&apos;': "'", '&ldquo;': '“', '&rdquo;': '”', '&rsquo;': '’', '&nbsp;': '',
})

/** What markup says, as text: where a line or a paragraph ended, a line ends. The browser reads it, but neither loads nor runs anything. */
export function plainText(markup?: string | null): string {
  const lines = markup?.replace(/(<br\s*\/?>|<\/(p|div|section|li|h\d)>)\s*/gi, '$1\n')
  return lines ? new DOMParser().parseFromString(lines, 'text/html').body.textContent.replaceAll('\u00a0', ' ').trim() : ''
}

/** A description as one line. */
export const inOneLine = (markup?: string | null) => joinedLines(plainText(markup))

/** Chinese needs no blanks; Latin words keep one between them. */
export const joinedLines = (text: string) => text.replace(/\s+/g, ' ').replace(/(?<![!-~\p{Script=Latin}]) | (?![!-~\p{Script=Latin}])/gu, '')
