// `build` ends with a look at the settings, so that no installer goes out with made-up ones or with such as it refuses.
import { settings } from '../settings'
import { buildWarning, readPageSettings } from '../shell/page-settings'
import { readPorts } from '../shell/servers'
import { runProgram } from '../shell/user-error'

await runProgram(async () => {
  const warning = buildWarning(settings)
  if (warning) console.warn(warning)
  readPageSettings(readPorts().service)
})
