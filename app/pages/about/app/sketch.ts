/** The path of a made-up price that wanders through a box and ends `rise` of its height above its start. */
export function curve(width: number, height: number, rise: number, seed: number): string {
  const STEPS = 28
  const points = Array.from({ length: STEPS + 1 }, (_, step) => {
    const wobble = 0.12 * Math.sin(step * 0.55 + seed) + 0.06 * Math.sin(step * 1.9 + 3 * seed)
    return `${width * step / STEPS} ${height * (0.5 - rise * (step / STEPS - 0.5) + wobble)}`
  })
  return `M${points.join('L')}`
}
