// The renderer is large and few texts need it: import this file only when one does.
import MarkdownIt from 'markdown-it'

/** Markdown to markup. Plain addresses become links and single line breaks stay; markup inside the text stays text. */
export const $md = new MarkdownIt({ linkify: true, breaks: true })
