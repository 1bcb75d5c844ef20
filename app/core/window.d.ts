import type { ShellBridge } from '../../shell/bridge'

declare global {
  interface Window {
    /** The desktop shell; a plain browser has none. */
    shell?: ShellBridge
  }
}
