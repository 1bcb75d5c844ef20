/*
 * Turns the page's calls into actions on the window, proxy, updates and settings file, through a
 * table with one handler per command name. Arguments arrive untyped, so the proxy and address
 * handlers test them before use. The proxy handlers share the protocol in use, held only in
 * memory.
 */
import type { ProxySettings, ShellBridge } from './bridge'
import type { Host } from './host'
import type { MainWindow } from './main-window'
import { isWebAddress } from './navigation'
import { findProxyFault, isProxySettings } from './proxy'
import { SettingsFile } from './settings-file'
import type { Updates } from './updates'

/**
 * `on` only subscribes to messages; any other method added to the bridge fails to compile until
 * the table below handles it.
 */
export type CommandName = Exclude<keyof ShellBridge, 'on'>

/** What the page can ask for. What it sends along is looked at here. */
export function createCommands(host: Host, window: MainWindow, updates: Updates): Record<CommandName, (argument: unknown) => unknown> {
  const settingsStore = new SettingsFile(host)
  /** Every start begins with a direct connection. */
  let protocol = 'disabled'
  function connect(proxy?: ProxySettings) {
    protocol = proxy?.protocol ?? 'disabled'
    return host.setProxy(proxy)
  }
  return {
    minimize: () => window.currentWindow?.minimize(),
    tray: () => window.currentWindow?.minimize(),
    maximize: () => window.currentWindow?.toggleMaximized(),
    closeWindow: () => window.currentWindow?.close(),
    async setProxy(proxy) {
      if (!isProxySettings(proxy)) return '代理设置无效'
      // A fault's sentence goes back to the page and leaves the current connection alone;
      // `connect` resolves with nothing, which means success.
      return findProxyFault(proxy) ?? connect(proxy)
    },
    removeProxy: () => connect(),
    readProxy: async () => ({ protocol, password: await settingsStore.readProxyPassword() }),
    saveProxyPassword: password => settingsStore.saveProxyPassword(String(password)),
    checkForUpdate: () => updates.check(),
    download: () => updates.download(),
    confirmUpdate: () => updates.confirm(),
    setConfig(config) {
      window.log('保存域名配置')
      return settingsStore.setConfig(config)
    },
    setApiPath: () => window.log('收到接口路径'),
    version: () => host.version,
    openAddress: address => isWebAddress(address) && host.openAddress(address),
  }
}
