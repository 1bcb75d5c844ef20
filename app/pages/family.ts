import type { Component } from 'vue'

/** Fetches the code of a page. The page is made anew whenever the path changes, so nothing of one coin reaches the next. */
export interface Page {
  (): Promise<{ default: Component }>
  lasts?: boolean
}

/** Name of a route → its page. */
export type FamilyPages = Readonly<Record<string, Page>>

/** A page that stays while its paths follow one another, and reads the address itself. */
export const lasting = (page: Page): Page => Object.assign(page, { lasts: true })
