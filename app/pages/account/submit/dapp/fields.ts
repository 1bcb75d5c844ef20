// What the form asks for.
import type { Choice } from '@/components/controls/choice'
import { choices, platforms } from '@/components/dapps/choices'
import type { DappTexts } from '@/core/api/dapp-submission'
import { meantText } from '@/core/input'

/**
 * Key ties a list of fields to the record that they fill: the texts of one language, or the
 * details that belong to no language.
 */
export interface Field<Key extends string> {
  key: Key
  label: string
  hint?: string
  /**
   * faultOf doesn't read this mark. What a draft is refused for stands in the checks of
   * submission.ts, so the two have to change together.
   */
  isRequired?: boolean
  /** Makes it a menu. */
  choices?: readonly Choice[]
  /** Makes it a box of so many lines. */
  lines?: number
  /** Makes of what is typed what counts; without it every character does. */
  read?: (typed: string) => string
}

/**
 * A name added here needs a start value in emptyDraft, and submissionOf then sends it along by
 * itself.
 */
export type Detail = 'Code' | 'WebSite' | 'PlatformCode' | 'CategoryCode' | 'Status' | 'Tags' | 'Contracts' | 'TeamName' | 'TeamEmail' | 'TeamOtherInfo'
export type Language = 'zh-cn' | 'en-us'

const categories = choices(['games', '游戏'], ['dex', 'DEX'], ['finance', '金融'], ['social', '社交'], ['art', '艺术'], ['tools', '工具'], ['others', '其他'])
/**
 * The values are texts because a draft holds texts. '0' is truthy and so counts as chosen, where
 * the number 0 would be refused; submissionOf makes the number.
 */
const stages = choices(['0', '已上线主网'], ['1', '已上线测试网络'], ['2', '正在开发中'])

export const languages: Choice<Language>[] = [{ value: 'zh-cn', text: '中文' }, { value: 'en-us', text: '英文' }]

/**
 * These are typed once per language, but a required one is satisfied by either language.
 */
export const textFields: Field<keyof DappTexts>[] = [
  { key: 'Name', label: 'DAPP名称', isRequired: true },
  { key: 'Description', label: 'DAPP描述', hint: '用一句话介绍', isRequired: true },
  { key: 'Content', label: 'DAPP详细描述', lines: 5, isRequired: true },
]

/**
 * Tags turns full-width commas into plain ones because submissionOf splits at ',' alone: 'a，b'
 * becomes 'a,b' and is sent as two tags.
 */
export const projectFields: Field<Detail>[] = [
  { key: 'WebSite', label: 'DAPP官网', hint: 'https://', isRequired: true, read: meantText },
  { key: 'Code', label: 'DAPP代码', hint: '小写字母和-组合' },
  { key: 'PlatformCode', label: '区块链平台', choices: platforms, isRequired: true },
  { key: 'CategoryCode', label: 'DAPP类别', choices: categories, isRequired: true },
  { key: 'Status', label: 'DAPP状态', choices: stages, isRequired: true },
  { key: 'Tags', label: '标签', hint: '多个标签用英文逗号分隔', read: typed => typed.replaceAll('，', ',') },
  { key: 'Contracts', label: '合约地址', hint: '多个地址用英文逗号分隔', isRequired: true, read: meantText },
]

export const teamFields: Field<Detail>[] = [
  { key: 'TeamEmail', label: '团队邮箱', isRequired: true, read: meantText },
  { key: 'TeamName', label: '团队名称' },
  { key: 'TeamOtherInfo', label: '其他信息', lines: 2 },
]

/**
 * The order here is the order in which links are sent, and a link under a name that isn't listed
 * is left out.
 */
export const networks = ['facebook', 'twitter', 'medium', 'reddit', 'discord', 'telegram', 'instagram', 'youtube', 'github', 'slack', 'linkedin', 'wechat']
