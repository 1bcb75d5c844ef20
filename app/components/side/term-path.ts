/**
 * Builds the /wiki/ path of an id, encoded to stay one segment.
 */
export const termPath = (id: number | string) => `/wiki/${encodeURIComponent(id)}.html`
