// The program that users start.
import { app, dialog } from 'electron'
import { ElectronHost } from './host/electron'
import { startShell } from './shell'
import { UserError } from './user-error'

// the shell sends the texts of later error boxes to its page; a failed start has none
const { showErrorBox } = dialog

startShell(new ElectronHost()).catch((error) => {
  console.error(error)
  showErrorBox(app.name, error instanceof UserError ? error.message : String(error))
  app.exit(1)
})
