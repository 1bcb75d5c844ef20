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

const rounded = (figure: number) => Number(figure.toFixed(figure < 10 ? 1 : 0))

/** Prints a figure beside what it is compared with, and their ratio where there is one. */
export function report(what: string, { value, reference }: { value: number, reference: number }, unit: string, comparedWith: string) {
  const ratio = reference ? `${(value / reference).toFixed(2)} ×` : 'against'
  console.log(`${what}: ${rounded(value)} ${unit}, ${ratio} ${comparedWith} (${rounded(reference)} ${unit})`)
}

/** Prints the median of all pages' milliseconds, and the five highest. */
export function reportPages(what: string, paths: string[], times: number[]) {
  const highest = times.map((time, place) => ({ time, path: paths[place] })).toSorted((a, b) => b.time - a.time).slice(0, 5)
  console.log(`${what}: ${rounded(median(times))} ms, the median of ${paths.length} routes; the slowest:`)
  for (const { time, path } of highest) console.log(`  ${rounded(time)} ms ${path}`)
}
