import { effect, shallowRef, stop, type Directive, type ReactiveEffectRunner, type ShallowRef } from 'vue'

type Write = () => string

const writers = new WeakMap<HTMLElement, { write: ShallowRef<Write>, run: ReactiveEffectRunner }>()

/**
 * Gives an element its text, and writes it again by itself whenever something that `write` reads has changed:
 * another currency costs a table just its amounts, and no row is drawn anew. An unknown amount is set off.
 */
export const vWritten: Directive<HTMLElement, Write> = {
  // once the element has the class that it is drawn with
  beforeMount(element, { value }) {
    // a text that were replaced would cost the browser a new box
    const text = element.appendChild(document.createTextNode(''))
    const write = shallowRef(value)
    const run = effect(() => {
      const written = write.value()
      text.data = written
      // what draws the element may have given it its classes anew
      if (element.classList.contains('zero') !== (written === '--')) element.classList.toggle('zero')
    })
    writers.set(element, { write, run })
  },
  updated(element, { value }) {
    const writer = writers.get(element)
    if (writer) writer.write.value = value
  },
  unmounted(element) {
    const writer = writers.get(element)
    if (writer) stop(writer.run)
  },
}
