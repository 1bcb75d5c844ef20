import { groupBy } from 'es-toolkit'
import { linesOf, type Study } from '@/components/candles/plot/look'
import { readable, type Palette } from '@/components/candles/plot/palette'

/** A study that the pro chart offers. Its `id` is what is saved. */
export interface Offer extends Pick<Study, 'id' | 'name' | 'params'> {
  text: string
  /** Of its lines, in their order. Without any it is drawn like the text: light on dark, dark on light. */
  colours: string[]
}

const [ORANGE, YELLOW, VIOLET, BLUE] = ['#ff9800', '#dad14b', '#9827db', '#0078fa']
const LINE_WIDTH = 1.5

const average = (length: number, ...colours: string[]): Offer =>
  ({ id: `Moving Average${length}`, text: `MA${length}`, name: 'MA', params: [length], colours })
const offer = (name: string, id: string, params: number[], colours = [ORANGE, YELLOW]): Offer => ({ id, text: name, name, params, colours })

export const priceStudies: readonly Offer[] = [
  average(5),
  average(10, '#26d7b8'),
  average(30, YELLOW),
  average(60, '#1788fc'),
  average(120, VIOLET),
  average(360, '#ed1a7c'),
  offer('SAR', 'Parabolic SAR', [5, 2, 20], [BLUE]),
  offer('BOLL', 'Bollinger Bands', [5, 2], [YELLOW, ORANGE, VIOLET]),
]

export const subStudies: readonly Offer[] = [
  offer('RSI', 'Relative Strength Index', [14]),
  offer('MACD', 'Moving Average Convergence/Divergence', [12, 26, 9], [YELLOW, ORANGE]),
  { ...offer('WR', 'Willams %R', [14]), text: 'W&R' },
  offer('DMI', 'Directional Movement Index', [14, 6], [ORANGE, YELLOW, VIOLET, BLUE]),
  offer('OBV', 'On Balance Volume', [30]),
  offer('CCI', 'Commodity Channel Index', [20]),
  offer('ROC', 'rate_of_change', [12, 6]),
]

/** Those of a list that were saved. Older versions wrote the name of a library behind each id. */
export function savedStudies(saved: string, offers: readonly Offer[]): Offer[] {
  const names = saved.split(',')
  return offers.filter(({ id }) => names.some(name => name.startsWith(id)))
}

export const coloursOf = ({ colours }: Offer, palette: Palette) => colours.length ? colours.map(colour => readable(colour, palette)) : [palette.text]

/** What is drawn for the chosen studies. The averages are one study, read out in one row; the volume is always there. */
export function studiesOf(chosen: readonly Offer[], palette: Palette): Study[] {
  const blue = readable(BLUE, palette)
  const blues = [{ upColor: blue, downColor: blue, noChangeColor: blue }]
  const drawn = Object.entries(groupBy(chosen, ({ name }) => name)).map(([name, offers]): Study => ({
    id: name,
    name,
    pane: priceStudies.some(study => study.name === name) ? 'main' : 'sub',
    params: offers.flatMap(({ params }) => params),
    styles: { lines: linesOf(offers.flatMap(study => coloursOf(study, palette)), LINE_WIDTH), bars: blues, circles: blues },
  }))
  return [{ id: 'VOL', name: 'VOL', pane: 'sub', params: [20], styles: { lines: linesOf([blue]) } }, ...drawn]
}
