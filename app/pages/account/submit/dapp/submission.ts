// From what was typed to what is sent.
import { pickBy } from 'es-toolkit'
import { reactive } from 'vue'
import { keepDrafts } from '@/components/account/drafts'
import type { DappSubmission, DappTexts } from '@/core/api/dapp-submission'
import { networks, type Detail, type Language } from './fields'

/** The form as it is filled in. Pictures are data addresses, empty until one is chosen. */
interface Draft {
  details: Record<Detail, string>
  /**
   * Both languages are there from the start, so a form can bind to either before anything is
   * typed.
   */
  texts: Record<Language, DappTexts>
  logo: string
  /**
   * The number of places set in emptyDraft is the number of pictures demanded, since the check
   * wants every place filled.
   */
  screenshots: string[]
  /** Network → link. */
  socials: Record<string, string>
}

/**
 * A function, so that the languages don't share one object: with a shared one, a name typed in
 * Chinese would appear in English too.
 */
const noTexts = (): DappTexts => ({ Name: '', Description: '', Content: '' })

export const emptyDraft = (): Draft => ({
  details: { Code: '', WebSite: '', PlatformCode: '', CategoryCode: '', Status: '', Tags: '', Contracts: '', TeamName: '', TeamEmail: '', TeamOtherInfo: '' },
  texts: { 'en-us': noTexts(), 'zh-cn': noTexts() },
  logo: '',
  screenshots: ['', '', ''],
  socials: {},
})

/**
 * The busy mark lives beside the draft and isn't sent, because submissionOf names the parts that
 * it takes.
 */
export const useDraft = keepDrafts(() => reactive({ ...emptyDraft(), busy: false }))

/** Empty for a file that is no picture. */
export const base64Of = (address: string) => /^data:image\/.+?;base64,(.+)/.exec(address)?.[1] ?? ''

/**
 * The choice is made for each text by itself, so an English name can go with a Chinese
 * description.
 */
const mainText = ({ texts }: Draft, key: keyof DappTexts) => texts['en-us'][key] || texts['zh-cn'][key]

/**
 * The order counts, as faultOf stops at the first check that doesn't hold. Presence comes before
 * format: base64Of also gives an empty text for a picture that wasn't chosen, which would then be
 * called a wrong format.
 */
const checks: [holds: (draft: Draft) => unknown, otherwise: string][] = [
  [({ details }) => /^[a-z-]*$/.test(details.Code), 'DAPP代码必须小写字母和-组合'],
  [({ logo }) => logo, '请上传LOGO'],
  [({ logo }) => base64Of(logo), 'LOGO图片格式不正确'],
  [draft => mainText(draft, 'Name'), '请输入DAPP名称'],
  [draft => mainText(draft, 'Description'), '请输入DAPP描述'],
  [draft => mainText(draft, 'Content'), '请输入DAPP详细描述'],
  [({ details }) => details.WebSite, '请输入DAPP官网'],
  [({ details }) => details.PlatformCode, '请选择区块链平台'],
  [({ details }) => details.CategoryCode, '请选择DAPP类别'],
  [({ details }) => details.Status, '请选择DAPP状态'],
  [({ details }) => details.Contracts, '请输入合约地址'],
  [({ details }) => details.TeamEmail, '请填写团队邮箱'],
  [({ screenshots }) => screenshots.every(Boolean), '请上传应用截图'],
  [({ screenshots }) => screenshots.every(base64Of), '应用截图图片格式不正确'],
]

/** The first thing that is wrong with a draft, in words for the user. */
export const faultOf = (draft: Draft) => checks.find(([holds]) => !holds(draft))?.[1]

/**
 * Call it only once faultOf finds nothing. It checks nothing itself, and a Status that wasn't
 * chosen would become 0, the same number as the first stage in the menu.
 */
export function submissionOf(draft: Draft): DappSubmission {
  const { details, texts, logo, screenshots, socials } = draft
  // The details are spread first so that the converted Status, Tags and Contracts below replace
  // their typed forms.
  return {
    ...details,
    Name: mainText(draft, 'Name'),
    Description: mainText(draft, 'Description'),
    Content: mainText(draft, 'Content'),
    Status: Number(details.Status),
    Tags: details.Tags.split(',').map(tag => tag.trim() || tag),
    Contracts: details.Contracts.split(',').map(address => address.trim()),
    LogoBase64: base64Of(logo),
    ScreenshotsBase64: screenshots.map(base64Of),
    Socials: networks.map(Name => ({ Name, Value: socials[Name] ?? '' })).filter(({ Value }) => Value),
    Language: pickBy(texts, own => Object.values(own).some(Boolean)),
  }
}
