/** Shows a short message at the top of the window. The kit's part for it is loaded with the first one. */
export async function toast(type: 'success' | 'error' | 'warning' | 'info', message: string) {
  const { default: ElMessage } = await import('./toast-kit')
  ElMessage({ type, message })
}
