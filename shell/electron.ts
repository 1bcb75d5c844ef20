// The program that users start.
import { app, dialog } from 'electron'
import { ElectronHost } from './host/electron'
import { REFUSED } from './outcomes'
import { startShell } from './shell'
import { UserError } from './user-error'

startShell(new ElectronHost()).catch((error) => {
  const reason = error instanceof UserError ? error.message : error
  console.error(reason)
  // later errors go to the page's console; a failed start has no page
  dialog.showErrorBox(app.name, String(reason))
  app.exit(error instanceof UserError ? REFUSED : 1)
})
