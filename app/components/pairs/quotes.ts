/** The quote currencies that get a button, and those that go into a menu: never one alone. */
export const splitQuotes = (codes: readonly string[]) =>
  codes.length < 10 ? { buttons: codes, others: [] } : { buttons: codes.slice(0, 8), others: codes.slice(8) }
