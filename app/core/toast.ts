import { unheard } from './api/envelope'

/** Pixels from the top of the window to the first message. */
const TOP = 180

/** Shows a short message at the top of the window. The kit's part for it is loaded with the first one. */
export async function toast(type: 'success' | 'error' | 'warning' | 'info', message: string) {
  const { default: ElMessage } = await import('./toast-kit')
  ElMessage({ type, message, offset: TOP, grouping: true })
}

/** Tells why a request has failed: in the service's own words, where it has answered. */
export async function toastFailure(reply: { msg?: string } | undefined) {
  if (reply !== unheard) await toast('error', reply ? reply.msg || '操作失败，请重试' : '网络错误')
}
