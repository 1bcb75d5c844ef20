/*
 * Takes accounts through their pages in a browser: avatar and nickname, login, changes of e-mail
 * address and password, the receiving address and the check of a contact. Most tests get a fresh
 * account from `logIn` and later use its address and password in the dialogs. The helpers above
 * the tests find fields in the last dialog, while the two face locators tell the account bar from
 * the page. Where a test bends an answer with `misbehave` or a route, it does so before the action
 * that sends the request.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { loseAnswer } from './requests'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * More than one dialog can be in the document, and the last one is taken.
 */
const dialog = (page: Page) => page.getByRole('dialog').last()
/**
 * Without `exact`, '密码' would also match '旧密码', '新密码' and '确认密码'.
 */
const field = (page: Page, label: string) => dialog(page).getByLabel(label, { exact: true })
const barFace = (page: Page) => page.locator('.account .face img')
const pageFace = (page: Page) => page.getByRole('img', { name: '头像' })

/** Chooses a real picture of that size as the avatar. */
async function choose(page: Page, { width = 90, height = 90, name = 'me.png', padding = 0 } = {}) {
  // A canvas of the wanted size, left blank, gives a real PNG as a data URL.
  const address = await page.evaluate(size => Object.assign(document.createElement('canvas'), size).toDataURL(), { width, height })
  // Only the part behind the comma is Base64. The zeros follow the end of the PNG, so they add to
  // the file's size and leave the picture readable.
  const buffer = Buffer.concat([Buffer.from(address.split(',')[1] ?? '', 'base64'), Buffer.alloc(padding)])
  // The wait starts before the click, or the event could pass unheard.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '上传头像').click()
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer })
}

/**
 * Logs in through the dialog and returns once the face in the account bar is visible, so a caller
 * can go on as a logged-in user.
 */
async function enter(page: Page, way: '邮箱' | '手机号', address: string, password: string) {
  await dialog(page).getByRole('tab', { name: way }).click()
  await dialog(page).getByPlaceholder(`请输入${way}`).fill(address)
  await dialog(page).getByPlaceholder('请输入密码').fill(password)
  await page.keyboard.press('Enter')
  await expect(barFace(page)).toBeVisible()
}

test('a save waits for its upload; avatar and nickname are there after a reload and the next login', async ({ page, logIn, misbehave }) => {
  const { email, password } = await logIn()
  // A new account is called by the first 12 characters of its address. One more in front makes 13,
  // which is still short enough to be accepted.
  const name = `改${email.slice(0, 12)}`
  await open(page, '/user/setting/')
  await expect(page.getByLabel('昵称')).toHaveValue(email.slice(0, 12))
  await page.getByLabel('昵称').fill(name)
  // The slow upload leaves time to press the save button while the avatar field is still busy.
  await misbehave({ match: 'v2/member/upload', mode: 'slow', value: 1500 })
  await choose(page, { width: 1080, height: 1080 })
  await expect(page.locator('.avatar-field')).toHaveAttribute('aria-busy', 'true')
  await button(page, '保存').click()
  await expect(page.getByText('修改成功')).toBeVisible()

  async function expectSaved() {
    await expect(barFace(page)).toHaveAttribute('alt', name)
    await expect(page.getByLabel('昵称')).toHaveValue(name)
    // The width of 1080 shows that the uploaded picture itself has been loaded, in the bar as well
    // as on the page.
    for (const face of [barFace(page), pageFace(page)]) await expect(face).toHaveJSProperty('naturalWidth', 1080)
  }
  await expectSaved()
  await page.reload()
  await expectSaved()
  await barFace(page).hover()
  await button(page, '退出登录').click()
  await expect(page).toHaveURL(/#\/$/)
  await open(page, '/user/setting/')
  await enter(page, '邮箱', email, password)
  await expectSaved()
})

test('pictures and nicknames that are refused change nothing', async ({ page, logIn, misbehave }) => {
  const { email } = await logIn()
  await open(page, '/user/setting/')
  // Each entry breaks a single rule. The first is still sent as `image/png`, so its name alone
  // gets it refused; the padding is 5 MiB on top of the picture's own bytes; 1081 is one pixel
  // over the limit.
  for (const [picture, fault] of [
    [{ name: 'me.gif' }, '图片格式不正确'],
    [{ padding: 5 * 1024 * 1024 }, '图片大于5M'],
    [{ width: 1081 }, '图片宽度不能大于1080'],
    [{ height: 1081 }, '图片长度不能大于1080'],
  ] as const) {
    await choose(page, picture)
    await expect(page.getByText(fault)).toBeVisible()
  }
  // An error code within the answer and a failed HTTP status give different messages. `times: 1`
  // lets the next upload go through normally.
  for (const [mode, fault] of [['code', '服务暂时不可用'], ['status', '网络错误']] as const) {
    await misbehave({ match: 'v2/member/upload', mode, times: 1 })
    await choose(page)
    await expect(page.getByText(fault)).toBeVisible()
  }
  // After six refusals the page still shows the picture it began with.
  await expect(pageFace(page)).toHaveAttribute('src', /static\/avatar/)

  await choose(page)
  await expect(pageFace(page)).toHaveAttribute('src', /static\/upload/)
  // An upload changes the picture on the page only; the bar follows when the form is saved.
  await expect(barFace(page)).toHaveAttribute('src', /static\/avatar/)
  // Blank, 16 characters long, and already taken: three names, each with its own message.
  for (const [name, fault] of [[' ', '请填写昵称'], ['名'.repeat(16), '昵称长度超过最大限度'], ['演示用户', '该昵称已被使用']] as const) {
    await page.getByLabel('昵称').fill(name)
    await button(page, '保存').click()
    await expect(page.getByText(fault)).toBeVisible()
  }
  // the avatar was saved before the name was refused
  await expect(barFace(page)).toHaveAttribute('src', /static\/upload/)
  await expect(barFace(page)).toHaveAttribute('alt', email.slice(0, 12))
})

test('without a login that holds, the pages lead to the login page', async ({ page, logIn, misbehave }) => {
  await logIn()
  // The login exists, but the service answers the question for its user with code 13, and the page
  // has to drop it.
  await misbehave({ match: 'v2/member/userinfo', mode: 'code', value: 13 })
  await open(page, '/user/setting/')
  await expect(page).toHaveURL(/user\/login/)
  await expect(barFace(page)).toBeHidden()
  for (const [path, request] of [['/user/security/', '请先登录'], ['/user/userinviteOld', '请重新登录']] as const) {
    await open(page, path)
    await expect(page.getByText(request)).toBeVisible()
    await expect(page).toHaveURL(/user\/login/)
  }
})

test('a changed e-mail address and a changed password make the next login', async ({ page, logIn, misbehave }) => {
  const { email, password } = await logIn()
  await open(page, '/user/security/')
  await button(page, '修改邮箱').click()
  await field(page, '新邮箱').fill(`new.${email}`)
  await field(page, '验证码').fill('123456')
  // The password is still missing, so this click only brings the request for it.
  await button(page, '发送验证码').click()
  await expect(page.getByText('请输入密码')).toBeVisible()
  await field(page, '密码').fill(password)
  // A typed code is not enough: the button stays disabled until a code has been sent for.
  await expect(button(page, '修改')).toBeDisabled()
  await button(page, '发送验证码').click()
  await loseAnswer(page, /update_email$/)
  await button(page, '修改').click()
  await expect(page.getByText('邮箱修改成功')).toBeVisible()
  await page.keyboard.press('Escape')

  // Opened again, the dialog starts from the new address, and the countdown of the sending button
  // has outlasted the closing.
  await button(page, '修改邮箱').click()
  await expect(field(page, '邮箱')).toHaveValue(`new.${email}`)
  await expect(dialog(page).getByText(/发送验证码\(\d+\)/)).toBeVisible()
  await dialog(page).getByRole('button', { name: '关闭' }).click()

  await button(page, '修改密码').click()
  await field(page, '旧密码').fill(password)
  for (const label of ['新密码', '确认密码']) await field(page, label).fill('sixsix')
  // Only the first attempt fails. The second press uses what is still in the fields, so a failure
  // must not clear them.
  await misbehave({ match: 'v2/account/update_password', mode: 'status', times: 1 })
  await page.keyboard.press('Enter')
  await expect(page.getByText('网络错误')).toBeVisible()
  await dialog(page).getByRole('button', { name: '修改密码' }).click()
  await dialog(page).getByRole('button', { name: '登录' }).click()
  await expect(page.locator('main').getByLabel('邮箱', { exact: true })).toHaveValue('')
  // This login succeeds only if both changes have reached the service.
  await enter(page, '邮箱', `new.${email}`, 'sixsix')
  await expect(page.getByLabel('邮箱', { exact: true })).toHaveValue(`new.${email}`)
})

test('who closes the window hears that his password was changed all the same', async ({ page, logIn }) => {
  const { password } = await logIn()
  await open(page, '/user/security/')
  await button(page, '修改密码').click()
  await field(page, '旧密码').fill(password)
  for (const label of ['新密码', '确认密码']) await field(page, label).fill('sixsix')
  // The request is held until the dialog is gone, so its answer is bound to arrive after the
  // closing.
  await page.route(/update_password/, async (route) => {
    await page.keyboard.press('Escape')
    await expect(dialog(page)).toBeHidden()
    await route.continue()
  })
  await page.keyboard.press('Enter')
  await expect(page.getByText('账号密码修改成功，马上去登录')).toBeVisible()
  // The changed password has also ended the login on this page.
  await expect(barFace(page)).toBeHidden()
})

test('an account with just a phone number binds an e-mail address', async ({ page }) => {
  await open(page, '/user/setting/')
  // Nobody is logged in here, so the settings page brings up the login dialog first.
  await enter(page, '手机号', '13900139000', 'Demo-1234')
  await expect(page.getByText('139****9000')).toBeVisible()
  await page.locator('main').getByRole('link', { name: '账号安全' }).click()
  await button(page, '绑定邮箱').click()
  // An address without a top-level domain is refused before a code is sent.
  await field(page, '新邮箱').fill('bound@example')
  await button(page, '发送验证码').click()
  await expect(page.getByText('请输入正确的邮箱')).toBeVisible()
  await field(page, '新邮箱').fill('bound@example.com')
  await button(page, '发送验证码').click()
  await expect(page.getByText('验证码已发送至邮箱')).toBeVisible()
  await field(page, '验证码').fill('123456')
  for (const label of ['密码', '确认密码']) await field(page, label).fill('Demo-1234')
  await button(page, '绑定').click()
  await expect(page.getByText('邮箱绑定成功')).toBeVisible()
  await page.reload()
  await expect(page.getByLabel('邮箱', { exact: true })).toHaveValue('bound@example.com')
})

test('an account without a password sets one, if it has a phone number or an address', async ({ page, logIn, misbehave }) => {
  // Replaces the account data for the requests that follow, so it has to be called before the page
  // is opened or loaded again.
  const holds = (phone: string) => misbehave({ match: 'v2/account/info', mode: 'body', value: { code: 200, data: { phone, email: '', password_status: 0 } } })
  await logIn()
  await holds('')
  await open(page, '/user/security/')
  await button(page, '修改密码').click()
  await expect(page.getByText('请先绑定邮箱或手机号，才能修改密码')).toBeVisible()
  await holds('12345')
  await page.reload()
  // The first three digits stay readable: '12345' becomes '123**'. A full number of eleven digits
  // keeps its last four as well, as in '139****9000'.
  await expect(page.getByLabel('手机号码')).toHaveValue('123**')
  await button(page, '修改密码').click()
  // Two inputs, where the dialog for changing a password has three: there is no old one to ask
  // for.
  await expect(page.getByRole('dialog', { name: '设置密码' }).locator('input')).toHaveCount(2)
})

test('the receiving address is checked, saved and there after a reload', async ({ page, logIn }) => {
  // Twenty times 'a1' makes the 40 hexadecimal digits that follow `0x` in such an address.
  const address = `0x${'a1'.repeat(20)}`
  await logIn()
  await open(page, '/user/userinviteOld')
  // `replace` changes the first match only. '0X…' already fails the check of the form, while
  // '0xz1…' keeps prefix and length and fails for a digit that is not hexadecimal.
  for (const [typed, fault] of [[address.replace('x', 'X'), '地址格式不正确'], [address.replace('a', 'z'), '不是有效的ETH地址']] as const) {
    await page.getByPlaceholder('请输入地址').fill(typed)
    await button(page, '保存').click()
    await expect(page.getByText(fault)).toBeVisible()
  }
  await page.getByPlaceholder('请输入地址').fill(address)
  // A reload could cut off a request under way, so the answer is awaited first.
  await Promise.all([page.waitForResponse(/userassetseditinfo/), button(page, '保存').click()])
  await page.reload()
  await expect(page.getByPlaceholder('请输入地址')).toHaveValue(address)
  await expect(button(page, '保存')).toBeDisabled()
})

test('a verdict names the contact that was sent, and a failure is no verdict', async ({ page, misbehave }) => {
  const query = page.getByPlaceholder('请输入查询信息')
  await open(page, '/verification/')
  await expect(page.locator('.ver_footer a')).toHaveCount(3)
  // Spaces are dropped inside the text as well as around it, so '-kf' joins the word before it in
  // the verdict.
  await query.fill(' marlitovex -kf')
  await misbehave({ match: 'v3/service/check_contact', mode: 'slow', times: 1 })
  await button(page, '查询').click()
  // Typed while the answer is due; the verdict must still name what was sent.
  await query.fill('somebody-else')
  await expect(dialog(page)).toContainText('您查询的 “marlitovex-kf” 是Marlitovex官方渠道')
  await dialog(page).getByRole('button', { name: '知道了' }).click()
  await expect(query).toHaveValue('')

  // The input is cut to 30 characters, and the verdict below names those 30 of the 35 typed.
  await query.fill('1'.repeat(35))
  await expect(page.getByText('输入的长度不能超过30')).toBeVisible()
  // A 404 must not be read as "not an official contact". It is given once, so the next click gets
  // a real verdict.
  await misbehave({ match: 'v3/service/check_contact', mode: 'status', value: 404, times: 1 })
  await button(page, '查询').click()
  await expect(page.getByText('网络错误')).toBeVisible()
  await button(page, '查询').click()
  await expect(dialog(page)).toContainText(`“${'1'.repeat(30)}” 不是Marlitovex官方渠道`)
})
