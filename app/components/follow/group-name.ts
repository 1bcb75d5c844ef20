const HEAVIEST = 12

/** Whatever is not Latin counts twice. */
const weightOf = (text: string) => text.replace(/[\u0100-\uffff]/g, '..').length

/** The name that a text gives a new group: its longest beginning that the service takes. */
export function groupNameOf(text: string): string {
  const letters = Array.from(text.trim())
  while (weightOf(letters.join('')) > HEAVIEST) letters.pop()
  return letters.join('').trimEnd()
}
