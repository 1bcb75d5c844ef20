// The program that users start.
import { app, dialog } from 'electron'
import { ElectronHost } from './host/electron'
import { REFUSED } from './outcomes'
import { startShell } from './shell'
import { UserError } from './user-error'

startShell(new ElectronHost()).catch(async (error) => {
  const isMendable = error instanceof UserError
  console.error(isMendable ? error.message : error)
  // later errors go to the page's console; a failed start has no page
  await app.whenReady()
  dialog.showErrorBox(app.name, isMendable ? error.inChinese : String(error))
  app.exit(isMendable ? REFUSED : 1)
})
