// Where the lines and labels of the trial chart lie.

type Point = [x: number, y: number]
export type Border = [top: number, right: number, bottom: number, left: number]
export interface Size { width: number, height: number }
export interface Line { from: Point, to: Point, width: number }
interface Label { text: string, at: Point, align: CanvasTextAlign }

const TICK = 5
const LABEL_DROP = 17

/** Puts a line of 1 px on whole pixels. */
const snap = (place: number) => Math.trunc(place) + 0.5
const half = (width: number) => Math.floor(width / 2)

/** The sides that have a width, clockwise from the top. */
export function borderLines({ width, height }: Size, [top, right, bottom, left]: Border): Line[] {
  const [x1, y1, x2, y2] = [half(left), half(top), width - half(right), height - half(bottom)]
  const sides: Line[] = [
    { from: [x1, y1], to: [x2, y1], width: top },
    { from: [x2, y1], to: [x2, y2], width: right },
    { from: [x2, y2], to: [x1, y2], width: bottom },
    { from: [x1, y2], to: [x1, y1], width: left },
  ]
  return sides.filter(side => side.width)
}

/** The axis and its ticks, and their labels. A single label has no place between two ends. */
export function axisShapes({ width, height }: Size, texts: (string | number)[], position: string): { lines: Line[], labels: Label[] } {
  const y = snap(height * (position === 'bottom' ? 0.9 : 0.1))
  const [start, end] = [snap(0.1 * width), snap(width - 0.1 * width)]
  const last = texts.length - 1
  const labels = (last > 0 ? texts : []).map((text, place): Label => ({
    text: String(text),
    at: [start + (end - start) * place / last, y + LABEL_DROP],
    align: place === 0 ? 'start' : place === last ? 'right' : 'center',
  }))
  const ticks = labels.map(({ at: [x] }): Line => ({ from: [x, y], to: [x, y + TICK], width: 1 }))
  return { lines: [{ from: [start, y], to: [end, y], width: 1 }, ...ticks], labels }
}
