// `build` ends with a look at the settings, so that no installer goes out with made-up ones or with such as it refuses.
import { settings } from '../settings'
import { madeUpSettings, readPageSettings } from '../shell/page-settings'
import { isStandIn, readPorts } from '../shell/servers'
import { runProgram } from '../shell/user-error'

await runProgram(async () => {
  const names = isStandIn ? [] : madeUpSettings(settings)
  if (names.length > 0) console.warn(['These in settings.ts still hold a made-up value:', ...names].join('\n  '))
  readPageSettings(readPorts().service)
})
