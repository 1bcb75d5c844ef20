/*
 * Follows a draft from blank to sendable, then looks at what is made of it. The first test mends
 * one fault at a time and expects the next one, which pins the order of the checks in
 * submission.ts. The other two pin how texts fall back between languages and how typed lists are
 * split. No form or service takes part: the tests change plain drafts and call faultOf and
 * submissionOf.
 */
import { expect, it } from 'vitest'
import { emptyDraft, faultOf, submissionOf } from './submission'

const picture = (content: string) => `data:image/png;base64,${content}`
const paper = 'data:application/pdf;base64,AAAA'

it('tells one fault after the other, as a draft is filled in', () => {
  const draft = emptyDraft()
  // Both are the draft's own objects, so what is assigned to them below mends the draft itself.
  const { details, texts } = draft
  details.Code = 'My_dapp'
  // Each step holds the fault expected before its mend, in the order of the checks. A new check
  // needs its step at the same place.
  const steps: [fault: string, part: object, mend: object][] = [
    ['DAPP代码必须小写字母和-组合', details, { Code: '' }],
    ['请上传LOGO', draft, { logo: paper }],
    ['LOGO图片格式不正确', draft, { logo: picture('A') }],
    ['请输入DAPP名称', texts['zh-cn'], { Name: '猫' }],
    ['请输入DAPP描述', texts['en-us'], { Description: 'Cats' }],
    ['请输入DAPP详细描述', texts['zh-cn'], { Content: '养猫' }],
    ['请输入DAPP官网', details, { WebSite: 'cats.example' }],
    ['请选择区块链平台', details, { PlatformCode: 'eos' }],
    ['请选择DAPP类别', details, { CategoryCode: 'games' }],
    ['请选择DAPP状态', details, { Status: '0' }],
    ['请输入合约地址', details, { Contracts: '0x1' }],
    ['请填写团队邮箱', details, { TeamEmail: 'team@cats.example' }],
    ['请上传应用截图', draft, { screenshots: [paper, picture('B'), ''] }],
  ]
  for (const [fault, part, mend] of steps) {
    expect(faultOf(draft)).toBe(fault)
    Object.assign(part, mend)
  }
  // The last mend left a document, a picture and a gap. The gap is told first, although the
  // document is wrong too.
  expect(faultOf(draft)).toBe('请上传应用截图')
  expect(faultOf({ ...draft, screenshots: [picture('B'), picture(''), picture('D')] })).toBe('应用截图图片格式不正确')
  expect(faultOf({ ...draft, screenshots: ['B', 'C', 'D'].map(picture) })).toBeUndefined()
})

it('sends English texts where there are any, and only the languages that were used', () => {
  const draft = emptyDraft()
  const chinese = draft.texts['zh-cn'] = { Name: '猫', Description: '短', Content: '长' }
  expect(submissionOf(draft).Language).toStrictEqual({ 'zh-cn': chinese })
  draft.texts['en-us'].Name = 'Cats'
  // Name is now English while the other two main texts stay Chinese. Under Language, English goes
  // out whole, its unfilled texts included.
  expect(submissionOf(draft)).toMatchObject({ ...chinese, Name: 'Cats', Language: { 'zh-cn': chinese, 'en-us': { Name: 'Cats', Content: '' } } })
})

it('makes lists of tags, contracts and links', () => {
  const draft = { ...emptyDraft(), socials: { wechat: ' ', slack: '', twitter: 'cats' } }
  Object.assign(draft.details, { Tags: ' a , ,b', Contracts: ' 0x1 , 0x2,' })
  // The middle tag is blank and stays as typed, while the outer ones are trimmed. Twitter comes
  // before wechat as in networks, not as in the draft.
  expect(submissionOf(draft)).toMatchObject({
    Tags: ['a', ' ', 'b'], Contracts: ['0x1', '0x2', ''], Socials: [{ Name: 'twitter', Value: 'cats' }, { Name: 'wechat', Value: ' ' }],
  })
})
