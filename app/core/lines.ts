import { isSuccess } from './api/envelope'
import { mobileSite, pageSettings } from './settings'
import { localStore, readJson, writeJson } from './storage'

const { service, lineLabels, linesVersion } = pageSettings

/** Health of a line: 200 healthy, 500 answers otherwise, 'unknown' no answer. */
export type LineHealth = 200 | 500 | 'unknown'

/** One network line, and how its last test ended: null while one runs. */
export type NodeRow = [id: string, label: string, labelEn: string, address: string, health?: LineHealth | null]

/** The lines that the client knows by itself. */
export const builtinNodeList = {
  version: linesVersion,
  data: service.lines.map((address, place): NodeRow => {
    const [id, label, labelEn] = lineLabels[place] ?? [String(place + 1), address, address]
    return [id, label, labelEn, address]
  }),
}

/** Where the service can be reached, in the form of its own domain documents, whose further copies `recursion` names. */
export const domainConfig = {
  ver: linesVersion,
  env: 'prod',
  recursion: [`${service.website}/domain_config.json`, `${service.staticBaseUrl}domain_config.json`],
  website: [service.website, mobileSite],
  h5: [mobileSite],
  api: service.lines.slice(0, 2),
  ws: [service.wsUrl],
  static: [service.staticBaseUrl, ''],
}

/** Where a line's API lies: rows hold a full address or a bare domain. */
export function lineAddress(field: string): string {
  return field.includes('://') ? field : `https://${pageSettings.linesSubdomain}.${field}`
}

/** Logins go over a line: only where those of the stand-in are built in may it be an open one. */
function isAddress(text: unknown): text is string {
  const schemes = service.lines.some(line => line.startsWith('http:')) ? /^https?:\/\// : /^https:\/\//
  return typeof text === 'string' && schemes.test(text) && URL.canParse(text)
}

export function isNodeRow(row: unknown): row is NodeRow {
  return Array.isArray(row) && [0, 1, 2, 3].every(place => typeof row[place] === 'string') && isAddress(lineAddress(row[3]))
    && [undefined, null, 200, 500, 'unknown'].includes(row[4])
}

function isNodeList(rows: unknown): rows is NodeRow[] {
  return Array.isArray(rows) && rows.length > 0 && rows.every(isNodeRow)
}

/**
 * Forgets what was kept of other built-in lines, or of those that a client didn't note yet: they may be gone for good,
 * and from a dead line nobody learns of a living one.
 */
function forgetOldLines() {
  const current = service.lines.join(' ')
  if (localStore.getItem('builtinLines') === current) return
  ['baseUrl', 'nodeList'].forEach(key => localStore.removeItem(key))
  localStore.setItem('builtinLines', current)
}

/** Base address of the line in use. */
export function chosenLine(): string {
  forgetOldLines()
  const chosen = localStore.getItem('baseUrl')
  return isAddress(chosen) ? chosen : service.lines[0] ?? ''
}

let line = new AbortController()

/** Stands for the line in use until another one is chosen. */
export const lineInUse = () => line.signal

/** Makes a row's line the one that every later request takes, and all that is still being loaded over another. */
export function chooseLine(row: NodeRow) {
  const before = chosenLine()
  localStore.setItem('baseUrl', lineAddress(row[3]))
  if (chosenLine() === before) return
  const left = line
  line = new AbortController()
  left.abort()
}

/** The line list of this client, kept from its first start on. */
export function storedLines(): NodeRow[] {
  forgetOldLines()
  const stored = readJson('nodeList', isNodeList)
  if (!stored) writeJson('nodeList', builtinNodeList.data)
  return stored ?? structuredClone(builtinNodeList.data)
}

/** Asks a line for a sign of life, for ten seconds at most. */
export async function checkLine(address: string): Promise<LineHealth> {
  try {
    const response = await fetch(`${lineAddress(address)}/api/config/ip`, { cache: 'no-store', signal: AbortSignal.timeout(10_000) })
    const body = await response.text()
    if (!response.ok) return 'unknown'
    return response.status === 200 && saysHealthy(body) ? 200 : 500
  } catch {
    return 'unknown'
  }
}

function saysHealthy(body: string): boolean {
  try {
    return isSuccess(JSON.parse(body))
  } catch {
    return false
  }
}
