import type { ExchangeInfo } from '@/core/api/exchange'

type Build = NonNullable<ExchangeInfo['downloadjson']>[number]

const icons = new Map(Object.entries({
  android: 'ic_wallet_android', ios: 'ic_wallet_ios', iosent: 'ic_wallet_ios', macOS: 'ic_macos', win32: 'ic_wallet_pc', win64: 'ic_wallet_pc',
}))
const desktops = new Set(['macOS', 'win32', 'win64'])

/** One app of an exchange as it is offered: a code to scan serves only those for a phone. */
export const offerOf = ({ code, qrcode, ...build }: Build) => ({ ...build, icon: icons.get(code), qrcode: desktops.has(code) ? undefined : qrcode })
