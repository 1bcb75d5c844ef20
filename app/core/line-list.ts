// What only the list of the network lines needs, which few readers open.
import { builtinNodeList, checkLine, isNodeRow, type NodeRow } from './lines'
import { pageSettings } from './settings'

/** Tests lines side by side. A row has no health while its test runs. */
export async function testLines(rows: NodeRow[]) {
  await Promise.all(rows.map(async (row) => {
    row[4] = null
    row[4] = await checkLine(row[3])
  }))
}

/** The readable rows of the encrypted list that the service sends; nothing when there are none, or it is the built-in version. */
export async function readLineList(list: { data: string, version: string }): Promise<NodeRow[] | undefined> {
  if (list.version === builtinNodeList.version) return undefined
  try {
    const text = await decrypt(list.data)
    const rows = text.split(',').map((row): unknown[] => row.split('|').slice(0, 4)).filter(isNodeRow)
    return rows[0] && rows
  } catch {
    return undefined
  }
}

async function decrypt(base64: string): Promise<string> {
  const bytes = (text: string) => new TextEncoder().encode(text)
  const key = await crypto.subtle.importKey('raw', bytes(pageSettings.linesKey), 'AES-CBC', false, ['decrypt'])
  const secret = Uint8Array.from(atob(base64), letter => letter.charCodeAt(0))
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-CBC', iv: bytes(pageSettings.linesVector) }, key, secret))
}
