// Runs before the page in Electron's window: gives it `window.shell` and nothing else of the shell.
import { contextBridge, ipcRenderer, type IpcRendererEvent } from 'electron'
import { createBridge } from './page-bridge'
import { makeLinkClicksPlain } from './plain-clicks'

contextBridge.exposeInMainWorld('shell', createBridge(
  (name, argument) => ipcRenderer.invoke('call', name, argument),
  (name, listener) => {
    const handle = (_event: IpcRendererEvent, payload: Parameters<typeof listener>[0]) => listener(payload)
    ipcRenderer.on(name, handle)
    return () => void ipcRenderer.off(name, handle)
  },
))
makeLinkClicksPlain()
