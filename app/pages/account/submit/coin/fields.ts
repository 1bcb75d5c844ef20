/*
 * Describes the form for submitting a coin as data: which entry each field edits, its texts in two
 * languages, its rules and how typed text is read. Small helpers build the parts that recur, such
 * as hints and links. The fields are grouped in titled sections, apart from the one for the post,
 * and a flat list joins them all. Keys are tied to the form's entries by type, so a misspelt one
 * doesn't compile.
 */
import { meantText } from '@/core/input'
import { pageSettings } from '@/core/settings'
import type { Bilingual } from '../language'
import type { TextKey } from './entries'
import { address, atMost, decimal, filled, mailAddress, noRepeat, symbolFirst, type Rule } from './rules'

/**
 * What every field may have, whatever its control. `postField` has no label, so `filled` gives it
 * no star to show.
 */
interface Described {
  label?: Bilingual
  hint?: Bilingual
  /** In their order. With `filled` among them the label has a star. */
  rules?: Rule[]
  /** Makes of what is typed what counts; without it every character does. */
  read?: (typed: string) => string
  /** Takes a whole line, not half of one. */
  wide?: boolean
}

/**
 * Ties the control to the entry: `fileBase` goes only with `logo`, `onlinetime` only with `day`,
 * and a text has either `lines` or no control at all.
 */
export type Field = Described & (
  | { key: TextKey, control?: 'lines' }
  | { key: 'fileBase', control: 'logo' }
  | { key: 'onlinetime', control: 'day' }
)

/**
 * Read once when the module loads; the hints below are built from them then and don't follow later
 * changes.
 */
const { exampleExplorer, messengerChannel } = pageSettings.presentation

/**
 * Chinese first, then English, as in every pair here.
 */
const URL_HINT: Bilingual = ['URL', 'URL']
/**
 * `example('ETH')` gives "范例 ETH" and "e.g. ETH".
 */
const example = (text: string): Bilingual => [`范例 ${text}`, `e.g. ${text}`]
/**
 * An optional address: `filled` isn't among its rules, so the label has no star.
 */
const link = (key: TextKey, label: Bilingual): Field => ({ key, label, hint: URL_HINT, rules: [address, atMost(255)] })

/**
 * One list shared by the post and the website, so a change here reaches both.
 */
const newAddress = [filled, atMost(255), address, noRepeat]
/**
 * Without `filled`, either supply may stay empty; `submissionOf` then sends 0.
 */
const supply = [atMost(18), decimal]

/** Stands in the box of tasks. */
export const postField: Field = {
  key: 'officialpost', hint: ['请输入您已发布内容的推特链接', 'Please enter a tweet link to your posted content'], rules: newAddress,
}

/**
 * The order here is the order of `allFields` too. The entries `isinfinitysupply` and `icon` have
 * no field in these lists, so no rule can be attached to them here.
 */
export const sections: { title: Bilingual, fields: Field[] }[] = [{
  title: ['基础信息', 'basic information'],
  fields: [
    { key: 'fileBase', control: 'logo', label: ['项目LOGO', 'project Logo'], rules: [filled], wide: true },
    { key: 'symbol', label: ['简称', 'Name'], hint: example('ETH'), rules: [filled, atMost(50)] },
    { key: 'name', label: ['全称', 'Full Name'], hint: example('Ethereum'), rules: [symbolFirst, filled, atMost(50)] },
    { key: 'name_cn', label: ['中文名', 'Chinese Name'], hint: example('以太坊') },
    { key: 'onlinetime', control: 'day', label: ['上市时间', 'Issue Date'] },
    { key: 'totalsupply', label: ['发行总量', 'Total Supply'], rules: supply, read: meantText },
    { key: 'circulatingsupply', label: ['流通量', 'Circulating Supply'], rules: supply, read: meantText },
    { key: 'sitelink', label: ['官网地址', 'Website'], hint: URL_HINT, rules: newAddress },
    { key: 'whitepaperlink', label: ['白皮书', 'Whitepaper URL'], hint: URL_HINT, rules: [address] },
    {
      key: 'blockchainurl', control: 'lines', wide: true, label: ['区块链浏览器地址', 'Block Explorer Links'],
      hint: ['多个地址用英文“，”分隔或换行', `Eg：${exampleExplorer}\nCould be more than one，line separated`],
      rules: [atMost(765, ['最多为765个字', '最多为765个字'])],
    },
    {
      key: 'description', control: 'lines', wide: true, label: ['详细介绍', 'Full Description'],
      hint: ['填写更多的语言对你的项目推广更有帮助', 'Fill in more Languages to help promote your project.'],
    },
  ],
}, {
  title: ['社交媒体', 'Community Information'],
  fields: [
    link('codeurl', ['Github源码链接', 'Github Source link']),
    link('twitterurl', ['Twitter链接', 'Twitter Profile Link']),
    link('telegramurl', ['Telegram社群链接', 'Telegram Channel Link']),
    link('redditurl', ['Reddit链接', 'Reddit Url']),
    link('discordurl', ['Discord链接', 'Discord Invitation Url']),
    link('mediumurl', ['Medium链接', 'Medium Url']),
  ],
}, {
  title: ['联系方式', 'contact Information'],
  fields: [
    {
      key: 'submitteremail', label: ['您的联系邮箱', 'Your contact email address'],
      hint: ['请输入联系您的邮箱地址', 'Please enter the email address to contact you'], rules: [filled, atMost(50), mailAddress],
      read: meantText,
    },
    { key: 'submittertelegram', label: ['您的个人Telegram', 'Your personal Telegram'], hint: [`范例 ${messengerChannel}`, `Eg：${messengerChannel}`] },
  ],
}]

/**
 * The post comes first, then the sections' fields: 1 + 11 + 6 + 2 = 20. Whatever must cover the
 * whole form has to use this list, as `sections` lacks the post.
 */
export const allFields = [postField, ...sections.flatMap(({ fields }) => fields)]
