/** One entry of a menu or a switch. */
export interface Choice<T extends string | number = string> {
  value: T
  text: string
}
