import type { ShellBridge } from './bridge'
import type { CommandName } from './commands'

type Call = <Answer>(name: CommandName, argument?: unknown) => Promise<Answer>

/** Makes `window.shell` from what carries calls to the shell and its messages back. */
export const createBridge = (call: Call, on: ShellBridge['on']): ShellBridge => ({
  on,
  minimize: () => void call('minimize'),
  maximize: () => void call('maximize'),
  tray: () => void call('tray'),
  closeWindow: () => void call('closeWindow'),
  setProxy: proxy => call('setProxy', proxy),
  removeProxy: () => call('removeProxy'),
  readProxy: () => call('readProxy'),
  saveProxyPassword: password => call('saveProxyPassword', password),
  checkForUpdate: () => void call('checkForUpdate'),
  download: () => void call('download'),
  confirmUpdate: () => void call('confirmUpdate'),
  setConfig: config => void call('setConfig', config),
  setApiPath: path => void call('setApiPath', path),
  version: () => call('version'),
  openAddress: address => void call('openAddress', address),
})
