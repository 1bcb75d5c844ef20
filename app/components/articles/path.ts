export const articlePath = (id: number) => `/news/${encodeURIComponent(id)}.html`
