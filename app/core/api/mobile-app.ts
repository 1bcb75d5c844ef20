// The service's app for phones.
import type { List } from './envelope'

export interface AppDownloadItem {
  /** Kind of the build: "ios", "android", "ios_ent" (enterprise build) or "android_google". */
  name: string
  /** Label of its button. */
  value: string
  /** May be empty. */
  url: string
}

export interface MobileApp {
  appDownload: { data: { list?: List<AppDownloadItem> } }
}
