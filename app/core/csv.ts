import { $download } from './page-export'

/** What is unknown leaves its field empty. */
type Field = string | number | null

/** A spreadsheet would run such a text. A fall in per cent is a figure. */
const isFormula = (text: string) => /^\s*[=+\-@]/.test(text) && !/^-\d+\.\d+%$/.test(text)

function quoted(field: Field) {
  const text = typeof field === 'string' && isFormula(field) ? `'${field}` : String(field ?? '')
  return `"${text.replaceAll('"', '""')}"`
}

/** A table as CSV. Without the byte-order mark spreadsheets misread its Chinese. */
export const csvText = (lines: readonly (readonly Field[])[]) => `\uFEFF${lines.map(line => line.map(quoted).join(',')).join('\r\n')}`

/** Saves a table, its titles in the first line. */
export function saveCsv(name: string, lines: readonly (readonly Field[])[]) {
  const address = URL.createObjectURL(new Blob([csvText(lines)], { type: 'text/csv;charset=utf-8' }))
  $download(address, `${name}.csv`)
  URL.revokeObjectURL(address)
}
