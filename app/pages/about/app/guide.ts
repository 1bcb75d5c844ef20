// The two ways of installing the app on an iPhone.
import { $logoUrl } from '@/core/images'
import { pageSettings } from '@/core/settings'
import type { StoreAccounts } from '../../../../settings'
import { phoneScreen, type Screen } from './phone-screen'
import { servedScreens } from './served-screens'

interface Way {
  heading: string
  /** The `spare` picture stands in for one that can't be had. */
  steps: { text: string, picture: string, spare?: string }[]
}

/**
 * The markup is full of colours such as `#fff`. Encoding matters here because a bare `#` would
 * start a fragment and cut the picture off.
 */
const drawn = (screen: Screen) => `data:image/svg+xml,${encodeURIComponent(phoneScreen(screen))}`

/**
 * Spread into a step, this fills `picture` and `spare` together: the file on the static server,
 * and the same screen drawn here. The key type admits only files that have a screen to draw.
 */
const served = (file: keyof typeof servedScreens) => ({ picture: `${$logoUrl}app/setup/${file}`, spare: drawn(servedScreens[file]) })

/**
 * The no-break spaces keep the name on one line. The same constant serves as row and as `press`,
 * which have to match to the letter for the red frame to find its row.
 */
const STORE = 'iTunes\u00a0Store与APP\u00a0Store'
const APP_ID = 'APP\u00a0ID'

export const ways: Way[] = [
  {
    heading: '方式一：本地下载',
    steps: [
      {
        text: `打开手机“Safari”网页浏览器，输入网址：${pageSettings.service.website}/app/ ，便可进入以下的页面，点击“iOS企业版”`,
        picture: drawn({ title: 'Safari', buttons: ['iOS下载', 'Android下载', 'iOS企业版'], press: 'iOS企业版' }),
      },
      { text: '点击iOS下载，下载最新安装包', picture: drawn({ title: 'iOS企业版', buttons: ['iOS下载'], press: 'iOS下载' }) },
      { text: '点击安装即可', picture: drawn({ title: 'iOS企业版', question: '要安装“Marlitovex”吗？', answers: ['取消', '安装'], press: '安装' }) },
      { text: '安装完成后，到手机【设置】中，点击【通用】', picture: drawn({ title: '设置', rows: ['通知', '通用', '控制中心', '显示与亮度'], press: '通用' }) },
      { text: '点击【设备管理】', picture: drawn({ title: '通用', back: '设置', rows: ['日期与时间', '语言与地区', '设备管理', '还原'], press: '设备管理' }) },
      { text: '点击红色框里的设备', ...served('Step6.png') },
      { text: '点击信任', ...served('Step7.png') },
    ],
  },
  {
    heading: '方式二：香港、美国苹果商店下载',
    steps: [
      { text: `在设置中找到“${STORE}”并打开`, picture: drawn({ title: '设置', rows: ['隐私', STORE, '密码与账户', '邮件'], press: STORE }) },
      { text: `找到“${APP_ID}”选择退出登陆`, picture: drawn({ title: STORE, back: '设置', caption: APP_ID, rows: ['查看账户', '退出登陆'], press: '退出登陆' }) },
      {
        text: '退出后用香港ID或者美国ID登陆即可去苹果商店下载最新版MarlitovexAPP',
        picture: drawn({ title: 'APP Store', back: '搜索', buttons: ['获取'], press: '获取' }),
      },
    ],
  },
]

/** The lines of a region: a password that all its accounts share is told once. */
export function accountLines({ heading, accounts }: StoreAccounts): string[] {
  // A Set drops duplicates and keeps the order, so `others` holds just the passwords that differ
  // from the first: one, one leaves it empty, one, two leaves it with two.
  const [password, ...others] = new Set(accounts.map(account => account.password))
  // Without the check of the length, a single account would also get the wording meant for
  // several.
  if (accounts.length > 1 && !others.length) return [heading, ...accounts.map(({ address }) => address), `密码均为：${password}`]
  // Without accounts the heading stands alone.
  return [heading, ...accounts.flatMap(account => [account.address, `密码：${account.password}`])]
}
