import { isIPv6 } from 'node:net'
import type { ProxySettings } from './bridge'

export function isProxySettings(value: unknown): value is ProxySettings {
  const fields: unknown[] = typeof value === 'object' && value
    ? ['protocol', 'host', 'port', 'username', 'password'].map(name => Reflect.get(value, name))
    : [undefined]
  return fields.every(field => typeof field === 'string')
}

/** Says why a proxy can't be used. */
export function findProxyFault({ protocol, host, port, username }: ProxySettings): string | undefined {
  if (protocol !== 'socks5' && protocol !== 'http') return '不支持该代理类型'
  if (!/^[\p{L}\p{N}._-]+$/u.test(host) && !isIPv6(host)) return '服务器地址无效'
  if (!/^\d+$/.test(port) || Number(port) < 1 || Number(port) > 65535) return '端口号须为 1 到 65535'
  // the browser engine can't log in there; it would stop all traffic
  if (protocol === 'socks5' && username) return 'SOCKS5 代理不支持用户名和密码，请清空用户名或改用 HTTP 代理'
}

/** The rule that the browser engine takes. It never holds the login, which would stop all traffic: the host answers the proxy's question. */
export const proxyRule = ({ protocol, host, port }: ProxySettings) =>
  `${protocol}://${isIPv6(host) ? `[${host}]` : host}:${port}`
