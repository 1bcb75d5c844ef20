import { toast } from './toast'

/** Puts a text on the clipboard, and tells whether that worked. */
export async function $copy(text: string, done = '复制成功!'): Promise<void> {
  try {
    await navigator.clipboard.writeText(text)
    toast('success', done)
  } catch {
    toast('error', '复制失败!')
  }
}
