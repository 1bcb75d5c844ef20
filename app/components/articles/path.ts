export const articlePath = (id: number | string) => `/news/${encodeURIComponent(id)}.html`
export const authorPath = (id: number | string) => `/author/${encodeURIComponent(id)}`
/** By the id of a tag, or the code of a coin. */
export const tagPath = (id: number | string) => `/tag/${encodeURIComponent(id)}`
