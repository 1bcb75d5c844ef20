/** The address of a coin's full market list; `file` names a page of it, and empty parts of the query are left out. */
export function marketsPath(code: string, query: { area?: string, feature?: number }, file = '') {
  const parts = Object.entries(query).filter(([, value]) => value !== undefined && value !== '')
  const search = parts.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
  return `/coinmarket/${encodeURIComponent(code)}/${file}${search && `?${search}`}`
}
