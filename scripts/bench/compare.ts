const RUNS = 7

function median(values: number[]) {
  const sorted = values.toSorted((a, b) => a - b)
  return sorted[sorted.length >> 1] ?? NaN
}

/** Medians of two measures that take turns, so that a busy machine slows both down. */
export async function compare(measure: () => Promise<number>, reference: () => Promise<number>) {
  const values: number[] = []
  const references: number[] = []
  for (let run = 0; run < RUNS; run++) {
    references.push(await reference())
    values.push(await measure())
  }
  return { value: median(values), reference: median(references) }
}

const rounded = (figure: number) => Number(figure.toFixed(figure < 10 ? 1 : 0))

/** Prints a figure beside what it is compared with, and their ratio where there is one. */
export function report(what: string, { value, reference }: { value: number, reference: number }, unit: string, comparedWith: string) {
  const ratio = reference ? `${(value / reference).toFixed(2)} ×` : 'against'
  console.log(`${what}: ${rounded(value)} ${unit}, ${ratio} ${comparedWith} (${rounded(reference)} ${unit})`)
}
