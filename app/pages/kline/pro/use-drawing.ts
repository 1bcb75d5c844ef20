import type { OverlayCreate } from 'klinecharts'
import { ref, watch } from 'vue'
import type { CandleChart } from '@/components/candles/plot/candle-chart'

/** The marks of a chart: the tool in hand, the magnet, the lock, and the note that waits for its words. */
export function useDrawing(chart: () => CandleChart | undefined) {
  const begun = ref<{ id: string, name: string }>()
  const hasMagnet = ref(false)
  const isLocked = ref(false)
  /** Id of a note that has its place. */
  const blankNote = ref<string>()
  let count = 0

  // a stroke of the brush would jump from candle to candle
  const modeOf = (name?: string) => hasMagnet.value && name !== 'brush' ? 'weak_magnet' : 'normal'
  watch(hasMagnet, () => chart()?.changeMarks({ mode: modeOf(begun.value?.name) }))

  // a right click removes a mark, even a locked one
  const onRightClick: OverlayCreate['onRightClick'] = ({ preventDefault }) => {
    if (isLocked.value) preventDefault?.()
  }
  watch(isLocked, lock => chart()?.changeMarks({ lock, onRightClick }))

  /** Takes a tool in hand; the one that is in hand is put down. */
  function draw(name: string) {
    const before = begun.value
    if (before) chart()?.clearMarks(before.id)
    if (name === before?.name || !chart()) return
    const id = `mark_${++count}`
    const end = () => { if (begun.value?.id === id) begun.value = undefined }
    begun.value = { id, name }
    chart()?.draw({
      id, name, mode: modeOf(name), lock: isLocked.value, onRightClick, onRemoved: end,
      onDrawEnd() {
        end()
        if (name === 'note') blankNote.value = id
      },
    })
  }

  /** A note without words is taken away. */
  function writeNote(text: string) {
    const id = blankNote.value
    blankNote.value = undefined
    if (id && text) chart()?.changeMarks({ id, extendData: text })
    else if (id) chart()?.clearMarks(id)
  }

  return { begun, hasMagnet, isLocked, blankNote, draw, writeNote }
}
