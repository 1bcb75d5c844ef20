// The words and colours of what the service judges.
interface Verdict { text: string, colour: string }

const between = (one: string, other: string) => `color-mix(in oklch, ${one}, ${other})`
const [red, amber, green, plain] = ['var(--red)', 'var(--amber)', 'var(--green)', 'var(--mainText)']

/** From the strongest sell to the strongest buy. */
export const grades = [
  { text: '卖出', force: '空方强势', colour: red },
  { text: '负面', force: '空方主导', colour: between(red, amber) },
  { text: '中立', force: '弱势市场', colour: amber },
  { text: '正面', force: '多方主导', colour: between(amber, green) },
  { text: '买入', force: '多方强势', colour: green },
] as const

/** The grade of a summary from -2 to 2. */
export const gradeOf = (sum?: number) => grades.find((_, place) => place - 2 === sum)

/** The grade of the sides' force, from -100 to 100. A limit belongs to the grade below it. */
export const forceOf = (force: number) => grades[[-60, -20, 20, 60].filter(limit => force > limit).length]

const states = new Map([[-3, '超卖'], [3, '超买'], [4, '不明确'], [5, '趋势'], [6, '震荡'], [7, '波动正常'], [8, '多波动'], [9, '波动低']])

export function signalOf(signal = NaN): Verdict {
  const grade = gradeOf(signal)
  if (!grade) return { text: states.get(signal) ?? '--', colour: plain }
  return { text: grade.text, colour: signal > 0 ? green : signal < 0 ? red : amber }
}
