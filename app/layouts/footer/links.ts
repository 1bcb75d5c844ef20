import { mobileSite } from '@/core/settings'

/** The footer's columns: title, then text and address of each link. An entry without an address opens the feedback box. */
export const linkColumns: [title: string, links: [text: string, to?: string][]][] = [
  ['Marli支持', [['媒体入驻申请', '/apply_guide/'], ['项目收录提交', '/submit/coin/'], ['交易所收录提交', '/submit/exchange/']]],
  ['用户服务', [['常见问题', '/faq/'], ['意见反馈'], ['官方验证通道', '/verification/']]],
  ['联系我们', [['官方客服', '/contact/'], ['项目/交易所收录', '/contact/'], ['广告合作', '/contact/']]],
  ['更多内容', [['关于我们', '/aboutus/'], ['免责声明', '/declare/'], ['访问手机版', `${mobileSite}?browsemode=mobile`]]],
]

/** The clients that can be downloaded; those for phones show a code for the camera. */
export const clients = [
  { name: 'iOS下载', icon: 'ic_wallet_ios', forPhone: true },
  { name: '安卓下载', icon: 'ic_wallet_android', forPhone: true },
  { name: 'Windows', icon: 'ic_wallet_pc', forPhone: false },
  { name: 'Mac', icon: 'ic_apple', forPhone: false },
]
