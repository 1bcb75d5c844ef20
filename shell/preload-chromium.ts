// Runs before the page in Chromium's window: gives it `window.shell` and nothing else of the shell.
import type { ShellBridge } from './bridge'
import { createBridge } from './page-bridge'
import { makeLinkClicksPlain } from './plain-clicks'

/** Drawn anew at every start, and written in front of this script: no picture, form or redirect can send it. */
declare const SHELL_KEY: string

/** The shell answers these requests itself; they never go out. */
async function call(name: string, argument?: unknown) {
  const response = await fetch(`/shell/${name}`, { method: 'POST', headers: { 'Shell-Key': SHELL_KEY }, body: JSON.stringify(argument) })
  const answer = await response.text()
  if (!response.ok) throw new Error(answer)
  return answer ? JSON.parse(answer) : undefined
}

const on: ShellBridge['on'] = (name, listener) => {
  const handle = (event: Event) => event instanceof CustomEvent && listener(event.detail)
  addEventListener(`shell:${name}`, handle)
  return () => removeEventListener(`shell:${name}`, handle)
}

if (window === top) {
  // a browser would offer to translate the page, over the window's buttons
  addEventListener('DOMContentLoaded', () => {
    document.head.append(Object.assign(document.createElement('meta'), { name: 'google', content: 'notranslate' }))
  })
  Object.assign(window, { shell: createBridge(call, on) })
  makeLinkClicksPlain()
  addEventListener('keydown', (event) => {
    if ((event.ctrlKey || event.metaKey) && event.shiftKey && event.code === 'KeyL') void call('developerShortcut')
  })
}
