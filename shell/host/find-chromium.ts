import { spawnSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { UserError } from '../user-error'

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'microsoft-edge']

const HEADLESS = 'chromium-headless-shell'

/** Where systems install browsers that are not on the PATH. */
const usualPlaces = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  ...['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData'].flatMap((variable) => {
    const folder = process.env[variable]
    return folder ? [`${folder}\\Google\\Chrome\\Application\\chrome.exe`, `${folder}\\Microsoft\\Edge\\Application\\msedge.exe`] : []
  }),
]

function isProgram(file: string) {
  try {
    accessSync(file, constants.X_OK)
    return true
  } catch {
    return false
  }
}

function onPath(name: string) {
  return (process.env.PATH ?? '').split(delimiter).map(folder => join(folder, name)).find(isProgram)
}

/** Installs packages of Debian, where this user may do that. */
function install(packages: string) {
  if (process.getuid?.() !== 0 || !isProgram('/usr/bin/apt-get')) return
  console.error(`Installing ${packages} …`)
  const command = `apt-get update -qq && apt-get install -qq -y --no-install-recommends ${packages}`
  spawnSync('sh', ['-c', command], { stdio: ['ignore', 2, 2], env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
}

/** The program that `CHROMIUM` names, else an installed browser of the Chromium family. */
const findChromium = () => process.env.CHROMIUM || names.map(onPath).find(Boolean) || usualPlaces.find(isProgram)

/** An installed Chromium; if there is none, Debian's is installed, with a Chinese typeface. */
export function ensureChromium(): string {
  if (!findChromium()) install('chromium fonts-noto-cjk')
  const found = findChromium()
  if (found) return found
  throw new UserError('Install Chromium (on Debian: apt-get install chromium), then start again.')
}

/** For pages that nobody looks at: Chromium without the browser around them, whose own bars cost as much as a page. Else the whole one. */
export function ensureHeadlessChromium(): string {
  const whole = ensureChromium()
  if (process.env.CHROMIUM) return whole
  if (!onPath(HEADLESS)) install(HEADLESS)
  return onPath(HEADLESS) ?? whole
}
