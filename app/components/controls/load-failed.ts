/** Stands in place of a list that didn't come: "暂无数据" would say that there is none. */
export const LOAD_FAILED = '加载失败，稍后将自动重试'
