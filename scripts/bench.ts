// How quick the client is: medians of several runs, each beside what the same run measured for comparison.
import { runProgram } from '../shell/user-error'
import { benchPage } from './bench/page'
import { benchStart } from './bench/start'

await runProgram(async () => {
  await benchStart()
  await benchPage()
  process.exit()
})
