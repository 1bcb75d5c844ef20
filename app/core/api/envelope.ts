/** The envelope that the service puts around its answers. */
export interface ApiReply<T> {
  code: number | string
  /** For the user: why it failed. */
  msg?: string
  data: T
}

/** A list as the service sends it: an empty one may come as `null`. */
export type List<Row> = readonly Row[] | null

/** The two usual ways to ask for a part of a list. Pages count from 1. */
export interface PerPage { page?: number, per_page: number }
export interface PageSize { page?: number, pagesize: number }

/** A page of a list that tells how many it has. */
export interface Paged<Row> { list: List<Row>, total_pages: number }

/** The rows of a list, without holes. What is no list at all throws, so that its load counts as failed. */
export function rowsOf<Row>(list: List<Row> | undefined): Row[] {
  return (list ?? []).filter(row => row != null)
}

type Verdict = { code?: unknown, msg?: string } | null | undefined

/** The service says so in so many words: what a login, a form or a vote needs. */
export const isSuccess = (reply: Verdict) => Number(reply?.code) === 200

/** There is something to show, or surely nothing: many endpoints bring their data under a code of their own. Only one that tells a failure counts. */
export const isAnswer = (reply: Verdict & { data?: unknown } | undefined) =>
  isSuccess(reply) || (reply?.data != null && !(Number(reply.code) >= 400 || Number(reply.code) < 0 || isLoginExpired(reply)))

/** There is no such thing: it needn't be asked for again. */
export const isUnknown = (reply: Verdict) => Number(reply?.code) === 404

/** Stands in for an answer that nobody waits for any more: it is no success, and no failure that is told. */
export const unheard = { code: 'unheard', msg: '' }

/** The service knows the login no longer. A good answer is none of that, whatever it says of logins. */
export function isLoginExpired(reply: Verdict): boolean {
  return Boolean(reply && !isSuccess(reply) && ([13, 401].includes(Number(reply.code)) || String(reply.msg).includes('未登录')))
}
