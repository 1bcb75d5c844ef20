/** What a chart takes from the theme → its variable. */
const variables = {
  text: '--mainText',
  muted: '--gray',
  line: '--ivu-border',
  /** What the chart stands on. */
  ground: '--box',
  tip: '--bj-w',
  rise: '--green',
  fall: '--red',
  accent: '--blue',
} as const

/** Colours of a chart, and its font. */
export type ChartTheme = Readonly<Record<keyof typeof variables | 'font', string> & { isDark?: boolean }>

/** The theme in force at an element. */
export function themeAt(element: Element): ChartTheme {
  const style = getComputedStyle(element)
  const colours = Object.entries(variables).map(([name, variable]) => [name, style.getPropertyValue(variable).trim()])
  return { ...Object.fromEntries(colours), font: style.fontFamily, isDark: style.colorScheme === 'dark' }
}

const byNight: Partial<Record<string, string>> = { '#214F94': '#B57EDC', '#43484D': '#C3CAD2' }

/** The darkest colours of series would sink into a dark ground: there, lighter ones stand in for them. */
export const legible = (colour: string, { isDark }: ChartTheme) => (isDark && byNight[colour]) || colour

/** A colour made to let through what lies behind it. */
export const faded = (colour: string, alpha: number) => `rgb(from ${colour} r g b / ${alpha})`

/** Colours of parts of a whole, in their order. */
export const palette = ['#4A90E2', '#7CB5EC', '#26AE60', '#7DC855', '#E56651', '#F98210', '#FAC23F', '#F15C80', '#8085E9', '#214F94'] as const
