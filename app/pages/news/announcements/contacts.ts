import type { ContactEntry } from '@/core/api/site'

/** The first word that a name holds decides. */
const icons = [
  ['商务', 'ic_contact_business'], ['微信', 'ic_share_wechat'], ['QQ', 'ic_contact_qq'], ['微博', 'ic_share_weibo'],
  ['Twitter', 'ic_platform_twitter'], ['Telegram', 'ic_platform_telegram'], ['邮箱', 'ic_contact_mail'],
] as const

/** The ways to reach the service, each with an icon where there is one for its kind. */
export const shownContacts = (entries: ContactEntry[]) => entries
  .filter(({ name }) => !name?.includes('官方'))
  .map(entry => ({ ...entry, icon: icons.find(([word]) => entry.name?.includes(word))?.[1] }))
