import { toast } from './toast'

/** Puts a text on the clipboard, and tells whether that worked. */
export async function $copy(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text)
    toast('success', '复制成功!')
  } catch {
    toast('error', '复制失败!')
  }
}
