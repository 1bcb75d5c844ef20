import { shallowRef, watch, type Ref } from 'vue'
import type { Choice } from '@/components/controls/choice'

/** The head of a box. It shows only the pieces that it is given. */
export interface BoxHead<Period extends string | number> {
  title?: string
  /** Explains the title; the slot `help` takes one with markup. */
  help?: string
  /** In ms; `null` while it isn't known. */
  updated?: number | null
  /** Pattern of that time; day and minute, unless told. */
  updatedAs?: string
  /** The buttons, each with the code by which the box's endpoint knows it. */
  periods?: readonly Choice<Period>[]
  /** Has a button that saves the whole box as a picture, without its parts of the class `noExport`. */
  exportable?: boolean
}

/** When the last reply came: the update time of figures that bear none of their own. */
export function useReplyTime(data: Ref<unknown>) {
  const time = shallowRef<number | null>(null)
  watch(data, (shown) => { time.value = shown === undefined ? null : Date.now() })
  return time
}
