const RUNS = 7

export function median(values: number[]) {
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

/** Prints a figure beside what it is compared with. */
export function report(what: string, { value, reference }: { value: number, reference: number }, unit: string, comparedWith: string) {
  console.log(`${what}: ${value.toFixed(0)} ${unit}, ${(value / reference).toFixed(2)} × ${comparedWith} (${reference.toFixed(0)} ${unit})`)
}
