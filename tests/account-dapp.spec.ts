/*
 * Fills in the DApp form as a user would and compares both the request it sends and the message it
 * shows. One form is carried through the whole test: refused for its logo, completed, accepted,
 * then sent again against a row of bad answers, so each step relies on what the earlier ones left
 * in it.
 */
import { expect, leaveAndReturn, open, test } from './fixtures'

/**
 * The content is just the name, so the Base64 text expected in the request can be worked out from
 * the name.
 */
const file = (name: string, mimeType: string) => ({ name, mimeType, buffer: Buffer.from(name) })

test('a DApp is checked and sent, and stays in the form whatever the answer', async ({ page, misbehave }) => {
  const form = page.locator('.dappsubmit')
  async function choose(zone: number, name: string, type = 'image/png') {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), form.locator('.my-dropzone').nth(zone).click()])
    await chooser.setFiles(file(name, type))
    await expect(form.getByAltText(name).or(form.getByText(name))).toBeVisible()
  }
  async function submit() {
    // A native dialog holds the page up until it is accepted, so the listener has to be set before
    // the click.
    const told = page.waitForEvent('dialog').then(async dialog => (await dialog.accept(), dialog.message()))
    await form.getByRole('button', { name: '提交' }).click()
    return told
  }

  await open(page, '/submit/dapp')
  expect(await submit()).toBe('请上传LOGO')
  await choose(0, 'logo.pdf', 'application/pdf')
  expect(await submit()).toBe('LOGO图片格式不正确')
  // Zone 0 takes the logo and replaces the refused PDF; zones 1 to 3 take the screenshots.
  for (const zone of [0, 1, 2, 3]) await choose(zone, `${zone}.png`)
  const typed = { DAPP名称: '猫', DAPP描述: '短', DAPP详细描述: '长', DAPP官网: ' cats.example', 标签: '猫，养 猫', 合约地址: ' 0x1，0x2 ', 团队邮箱: 'team@cats.example', github: 'cats' }
  for (const [label, text] of Object.entries(typed)) await form.getByLabel(label).fill(text)
  for (const [label, name] of Object.entries({ 区块链平台: 'EOS-柚子', DAPP类别: '游戏', DAPP状态: '已上线主网' })) {
    await form.locator('.el-form-item', { hasText: label }).locator('.el-select').click()
    await page.getByRole('option', { name }).click()
  }
  await form.getByRole('tab', { name: '英文' }).click()
  await form.getByLabel('DAPP名称').fill('Cats')

  const sent = page.waitForRequest(request => request.method() === 'POST' && request.url().endsWith('/dapp/submit'))
  expect(await submit()).toBe('提交成功')
  // The English name goes to the top level and the Chinese one under `Language`; the description,
  // not filled in in English, stays '短'. Lists are split at the full-width comma and not at
  // spaces, so '猫，养 猫' gives '猫' and '养 猫'.
  expect((await sent).postDataJSON()).toMatchObject({
    Name: 'Cats', Description: '短', PlatformCode: 'eos', CategoryCode: 'games', Status: 0, Socials: [{ Name: 'github', Value: 'cats' }],
    WebSite: 'cats.example', Tags: ['猫', '养 猫'], Contracts: ['0x1', '0x2'],
    LogoBase64: btoa('0.png'), ScreenshotsBase64: ['1.png', '2.png', '3.png'].map(btoa), Language: { 'zh-cn': { Name: '猫' } },
  })

  // An answer that reports an error is a failed submission; one without the expected form, such as
  // HTML or an empty list, counts as a network error.
  const answers = [[{ Error: -1 }, '提交失败'], [{ code: 403 }, '提交失败'], ['<html>', '网络错误'], [[], '网络错误']] as const
  for (const [value, told] of answers) {
    await misbehave({ match: 'second/', mode: 'body', value })
    expect(await submit()).toBe(told)
  }
  await misbehave({ match: 'second/', mode: 'dead' })
  expect(await submit()).toBe('网络错误')
  await expect(form.getByLabel('DAPP名称')).toHaveValue('Cats')

  // who leaves meanwhile can't send it twice
  await misbehave({ mode: 'normal' })
  await misbehave({ match: 'second/', mode: 'slow', value: 3000 })
  // Not awaited here: the page is left and entered again while the answer is still due.
  const told = submit()
  await leaveAndReturn(page)
  await expect(form.getByRole('button', { name: '提交' })).toBeDisabled()
  expect(await told).toBe('提交成功')
  await expect(form.getByLabel('DAPP名称')).toHaveValue('猫')
})
