/*
 * Walks through the life of an account: registration, login by e-mail, phone or another provider,
 * a replaced password, logout, and what other windows notice of it. A login takes three steps in
 * this order: openLogin opens the dialog, the test fills in the address, and logIn adds the
 * password and sends the form with Enter. The picture that face looks for, with the name of the
 * demo user, is the sign that it worked. Several tests hold back an answer or a captcha to check
 * that a late result touches no login it doesn't belong to.
 */
import type { Page } from '@playwright/test'
import { demandCaptcha, serveCaptcha } from './captcha'
import { expect, open, test } from './fixtures'

test.use({ startsAt: '/' })

const dialog = (page: Page) => page.getByRole('dialog')
const face = (page: Page) => page.getByRole('img', { name: '演示用户' })

async function openLogin(page: Page, way = '邮箱') {
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await dialog(page).getByRole('tab', { name: way }).click()
}

/**
 * The address must be filled in before. Enter goes to the password field, which has the focus
 * after fill, so the same helper also sends the registration forms.
 */
async function logIn(page: Page, password = 'Demo-1234') {
  await page.getByPlaceholder('请输入密码').fill(password)
  await page.keyboard.press('Enter')
}

async function logOut(page: Page) {
  await page.locator('.account').hover()
  await page.getByRole('button', { name: '退出登录' }).click()
  // Waiting for the button of a guest makes sure that the logout has taken effect before the test
  // goes on.
  await expect(page.getByRole('button', { name: '注册', exact: true })).toBeVisible()
}

test('login by e-mail: refused in the words of the service, then kept over a restart, then ended', async ({ page }) => {
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
  await logIn(page, 'wrong-password')
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await expect(page.getByPlaceholder('请输入邮箱')).toHaveValue('demo@example.com')
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('wrong-password')

  await logIn(page)
  await expect(face(page)).toBeVisible()
  await expect(dialog(page)).toBeHidden()
  // A reload stands for the restart: the login has to come from what the browser has stored.
  await page.reload()
  await logOut(page)

  await openLogin(page)
  await expect(page.getByPlaceholder('请输入邮箱')).toHaveValue('demo@example.com')
})

test('login by phone, for which the number has to exist in its country', async ({ page }) => {
  await openLogin(page, '手机号')
  const number = page.getByPlaceholder('请输入手机号')
  await number.fill('+86 138 0013 8000')
  // The number carries the prefix 86 while the United States are selected, so it is refused. With
  // 中国(86) the same text passes, although it contains spaces and the prefix.
  await page.getByLabel('国家和地区代码').selectOption('美国(1)')
  await logIn(page)
  await expect(page.getByText('手机号码格式不正确')).toBeVisible()

  await page.getByLabel('国家和地区代码').selectOption('中国(86)')
  await logIn(page)
  await logOut(page)
})

test('the keys of an input method take no address that is offered', async ({ page, context }) => {
  await openLogin(page)
  const address = page.getByPlaceholder('请输入邮箱')
  await address.fill('trader')
  await page.keyboard.press('ArrowDown')
  const keyboard = await context.newCDPSession(page)
  await keyboard.send('Input.imeSetComposition', { text: 'wang', selectionStart: 4, selectionEnd: 4 })
  // a press would send its character too, which an input method keeps to itself
  await keyboard.send('Input.dispatchKeyEvent', { type: 'keyDown', key: 'Enter' })
  await page.keyboard.insertText('wang')
  await expect(address).toHaveValue('traderwang')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expect(address).toHaveValue('traderwang@gmail.com')
})

test('registration: a code for the address, and no second one for 59 seconds', async ({ page }) => {
  const name = `trader-${Date.now()}`
  // The clock has to be replaced before the countdown starts, or its timers would run in real
  // time.
  await page.clock.install()
  await page.getByRole('button', { name: '注册', exact: true }).click()
  await page.getByPlaceholder('请输入邮箱').fill(name)
  await page.getByRole('option', { name: `${name}@qq.com` }).click()
  const sender = page.getByRole('button', { name: '发送验证码' })
  const asked = page.waitForRequest(/request_code/)
  await sender.click()
  // here the service knows the purpose by a text
  expect((await asked).postDataJSON()).toMatchObject({ scene: '11' })
  await expect(sender).toHaveText(/\(59\)/)
  await expect(sender).toBeDisabled()
  // the system's clock may be set back meanwhile
  await page.clock.setSystemTime(Date.now() - 3_600_000)
  // 58 seconds take the countdown from 59 to 1, and one more frees the button. A countdown worked
  // out from the time of day would be an hour off after the clock was set back.
  await page.clock.runFor(58_000)
  await expect(sender).toHaveText(/\(1\)/)
  await page.clock.runFor(1000)
  await expect(sender).toBeEnabled()

  await page.getByPlaceholder('请输入验证码').fill('000000')
  await page.getByPlaceholder('请输入密码').fill('Trader-1')
  await page.getByPlaceholder('请再次输入密码').fill('Trader-2')
  const register = dialog(page).getByRole('button', { name: '注册' })
  // Both the repeated password and the code are wrong here. The passwords are compared first, so
  // the message about the code appears only after they agree.
  await register.click()
  await expect(page.getByText('两次密码不一致')).toBeVisible()
  await page.getByPlaceholder('请输入密码').fill('Trader-2')
  // Correcting the password removes the message at once, before the form is sent again.
  await expect(page.getByText('两次密码不一致')).toHaveCount(0)
  await register.click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await register.click()
  // The new user is shown by the part of the address before the @.
  await expect(page.getByRole('img', { name })).toBeVisible()
})

test('without an answer the form says so and can be sent again', async ({ page, misbehave }) => {
  await misbehave({ match: 'v2/account/login', mode: 'status', value: 502, times: 1 })
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
  await logIn(page)
  await expect(page.getByText('网络错误')).toBeVisible()
  // The rule fails a single request, so a second Enter is enough. The form must have kept its
  // values and the focus.
  await page.keyboard.press('Enter')
  await expect(face(page)).toBeVisible()
})

test('only a reply with a token is a login', async ({ page, misbehave }) => {
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
  const answerWith = (value: object) => misbehave({ match: 'v2/account/login', mode: 'body', value, times: 1 })
  // The first answer gives its code as a string and data without a token, the second has no data
  // at all. Neither may log anybody in or break the form, and both messages are shown. The answer
  // after the loop has the string code too, but also a sign, and counts as a login.
  for (const answer of [{ code: '200', msg: '账号未激活', data: {} }, { code: 200, msg: '账号已冻结', data: null }]) {
    await answerWith(answer)
    await logIn(page)
    await expect(page.getByText(answer.msg)).toBeVisible()
    await expect(dialog(page)).toBeVisible()
  }
  await answerWith({ code: '200', data: { nickname: '演示用户', sign: 'token' } })
  await logIn(page)
  await expect(face(page)).toBeVisible()
})

test('Enter logs in from the tabs and from the tick too, once the agreement is ticked', async ({ page }) => {
  await openLogin(page, '手机号')
  // The tab was clicked last and holds the focus, so Enter has to send the form from there. After
  // the tick further down it is the checkbox that has the focus.
  await page.keyboard.press('Enter')
  await expect(page.getByText('请填写手机号')).toBeVisible()

  await page.getByPlaceholder('请输入手机号').fill('13800138000')
  await page.getByPlaceholder('请输入密码').fill('Demo-1234')
  await dialog(page).getByRole('checkbox').uncheck()
  await expect(dialog(page).getByRole('button', { name: '登录', exact: true })).toBeDisabled()
  await dialog(page).getByRole('checkbox').check()
  await page.keyboard.press('Enter')
  await expect(face(page)).toBeVisible()
})

test('in a low window the dialog scrolls, and the page behind it stays where it is', async ({ page }) => {
  await page.setViewportSize({ width: 1366, height: 600 })
  const list = page.locator('.PageLeftSide')
  // The horizontal place is kept for comparison: the list must not jump sideways when the page
  // stops scrolling behind the dialog.
  const { x } = await list.boundingBox() ?? {}
  await page.getByRole('button', { name: '注册', exact: true }).click()
  await expect(dialog(page).getByRole('button', { name: '关闭' })).toBeInViewport({ ratio: 1 })
  // The pointer rests near the left edge of the window while the wheel turns. The dialog has to
  // scroll down to its last buttons, and the page behind it not at all.
  await page.mouse.move(100, 300)
  await page.mouse.wheel(0, 1000)
  await expect(dialog(page).getByRole('button', { name: 'Apple登录' })).toBeInViewport()
  await expect(page.locator('.app_container')).toHaveJSProperty('scrollTop', 0)
  expect(await list.boundingBox()).toMatchObject({ x })
})

test('Esc leaves the login open, which another page closes; it closes another dialog also while its button is busy', async ({ page, misbehave }) => {
  await openLogin(page)
  await page.keyboard.press('Escape')
  await expect(dialog(page)).toContainText('账号密码登录')
  await open(page, '/exchange/')
  await expect(dialog(page)).toBeHidden()

  // Without an answer the button stays busy and loses the focus. Esc then reaches no element
  // inside the dialog, and has to close it even so.
  await misbehave({ match: 'v2/member/feedback', mode: 'silent' })
  await page.getByRole('button', { name: '意见反馈' }).first().click()
  const feedback = page.getByRole('dialog', { name: '意见反馈' })
  await feedback.locator('textarea').fill('登录不了')
  await feedback.getByRole('button', { name: '确认' }).click()
  await expect(feedback.locator(':focus')).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(feedback).toBeHidden()
})

test('the registration page refuses a taken address, and leads home with a new one', async ({ page }) => {
  async function register(email: string) {
    await page.goto('/#/user/signin')
    // Going to an address that differs only after the # doesn't load the page again. The reload
    // gives the second registration an empty form.
    await page.reload()
    await page.getByPlaceholder('请输入邮箱').fill(email)
    await page.getByRole('button', { name: '发送验证码' }).click()
    await expect(page.getByText('验证码已发送至邮箱')).toBeVisible()
    await page.getByPlaceholder('请输入验证码').fill('123456')
    // The repeated password comes first, because logIn fills in the other one and sends the form
    // straight away.
    await page.getByPlaceholder('请再次输入密码').fill('Trader-1')
    await logIn(page, 'Trader-1')
  }
  await register('demo@example.com')
  await expect(page.getByText('该邮箱已被注册')).toBeVisible()

  const name = `newcomer-${Date.now()}`
  await register(`${name}@example.com`)
  await expect(page.getByRole('img', { name })).toBeVisible()
  await expect(page).toHaveURL(/#\/$/)
})

const recoveries = [
  { way: '邮箱', address: 'demo@example.com', action: '确定', success: '账号密码重置成功，马上去登录' },
  { way: '手机号', address: '13800138000', action: '修改密码', success: '密码修改成功' },
]
// The two ways differ in the label of the button and in the message of success, so each row of the
// table brings its own.
for (const { way, address, action, success } of recoveries) {
  test(`a forgotten password is replaced by way of ${way}`, async ({ page }) => {
    await openLogin(page, way)
    await page.getByRole('link', { name: '忘记密码' }).click()
    await expect(dialog(page)).toBeHidden()
    await page.getByPlaceholder(`请输入${way}`, { exact: true }).fill(address)
    await page.getByRole('button', { name: '发送验证码' }).click()
    await expect(page.getByRole('button', { name: '发送验证码' })).toHaveText(/\(\d+\)/)
    await page.getByLabel('验证码', { exact: true }).fill('123456')
    // The new password equals the one that logIn uses by default, so the demo account still works
    // for the other tests.
    await page.getByLabel('新密码').fill('Demo-1234')
    await page.getByLabel('确认密码').fill('Demo-1234')
    await page.getByRole('button', { name: action }).click()
    await expect(page.getByText(success)).toBeVisible()
  })
}

test('a sign-in that is confirmed in the browser completes here', async ({ page, context }) => {
  await openLogin(page)
  // The window is awaited before the click that opens it, or it could be there before anyone
  // listens.
  const opened = context.waitForEvent('page')
  await dialog(page).getByRole('button', { name: 'Google登录' }).click()
  const browser = await opened
  await browser.getByRole('button', { name: '同意并登录' }).click()
  await expect(face(page)).toBeVisible()
  await expect(dialog(page)).toBeHidden()
})

test('a sign-in that is confirmed after its page was left logs nobody in', async ({ page, context }) => {
  await open(page, '/user/login/')
  const opened = context.waitForEvent('page')
  await page.getByRole('button', { name: 'Google登录' }).click()
  const browser = await opened
  await open(page, '/joinus/')
  await browser.getByRole('button', { name: '同意并登录' }).click()
  // The old sign-in is confirmed while a new login dialog opens, which it may neither close nor
  // complete.
  await openLogin(page)
  // That nothing happens can't be awaited, so the test gives the confirmation three seconds to do
  // harm.
  await page.waitForTimeout(3000)
  await expect(dialog(page)).toBeVisible()
  await expect(face(page)).toBeHidden()
})

test('a login holds in every window, and so does its end, which waits for no answer and takes only what is the user\'s', async ({ page, context, misbehave }) => {
  const other = await context.newPage()
  await open(other, '/user/setting/')
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
  await logIn(page)
  await expect(other.getByLabel('昵称')).toHaveValue('演示用户')
  // The search text belongs to the window and not to the user, so it has to outlive the logout.
  await other.getByPlaceholder('搜索币种').fill('doge')

  // The logout gets no answer, and both windows must still show a guest. The settings need a
  // login, so the other window goes to the home page.
  await misbehave({ match: 'v2/member/logout', mode: 'silent' })
  await logOut(page)
  await expect(other.getByRole('button', { name: '注册', exact: true })).toBeVisible()
  await expect(other.getByPlaceholder('搜索币种')).toHaveValue('doge')
  await expect(other).toHaveURL(/#\/$/)
})

test('what a user leaves unsent in another window is gone with his login', async ({ page, context }) => {
  const other = await context.newPage()
  const opinion = other.getByPlaceholder('请输入您的观点')
  await open(other, '/currencies/ethereum/longShort')
  await opinion.waitFor()
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
  await logIn(page)
  // The opinion is typed only after this window knows of the login. Text entered as a guest would
  // test something else.
  await expect(face(other)).toBeVisible()
  await opinion.fill('继续看涨')
  await logOut(page)
  await expect(face(other)).toBeHidden()
  await expect(opinion).toHaveValue('')
})

/** Holds back such a request until the next user is logged in, whom its answer must not touch. */
async function delay(page: Page, path: RegExp) {
  let release = () => {}
  // The function passed to Promise runs at once, so release is the real one before a request can
  // be held. A pattern that also matched the login would block the next user, as every matching
  // request waits for the same release.
  const held = new Promise<void>((go) => { release = go })
  await page.route(path, route => held.then(() => route.continue()))
  return async () => {
    await openLogin(page)
    await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
    await logIn(page)
    await expect(face(page)).toBeVisible()
    // The wait begins before the release and ends with the whole answer. The pause after it gives
    // the page time to act on it, and the login must still be there.
    const answer = page.waitForResponse(path)
    release()
    await (await answer).finished()
    await page.waitForTimeout(500)
    await expect(face(page)).toBeVisible()
  }
}

test('a late refusal ends no other login', async ({ page, servers, logIn: enter }) => {
  const { token } = await enter()
  // The wallet has to be followed first, or the page would have no button to end that.
  await page.request.post(`${servers.service}/api/v1/wallet/focus`, { headers: { Authorization: token }, data: { id: 101, type: 1 } })
  await open(page, '/wallet/focus/')
  const letNextUserIn = await delay(page, /v1\/wallet\/focus/)
  // This request leaves with the login of the first user and is held. When it goes on, that login
  // has ended, and its refusal may not be taken for one of the next user.
  await page.getByLabel('取消关注').click()
  await logOut(page)
  await open(page, '/')
  await letNextUserIn()
  await expect(page.getByText('登录超时')).toHaveCount(0)
})

test('a late registration replaces no other login', async ({ page }) => {
  await page.getByRole('button', { name: '注册', exact: true }).click()
  await page.getByPlaceholder('请输入邮箱').fill(`late-${Date.now()}@example.com`)
  await page.getByRole('button', { name: '发送验证码' }).click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByPlaceholder('请再次输入密码').fill('Trader-1')
  const letNextUserIn = await delay(page, /account\/reg/)
  // The registration is sent but held, and the dialog is closed over it. Its answer comes when the
  // demo user is logged in, and the new account may not take his place.
  await logIn(page, 'Trader-1')
  await dialog(page).getByRole('button', { name: '关闭' }).click()
  await letNextUserIn()
})

test('a login needs a passed captcha', async ({ page }) => {
  await demandCaptcha(page)
  await page.reload()
  let logins = 0
  page.on('request', request => request.url().includes('account/login') && logins++)
  await openLogin(page)
  await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')

  // With the script of the captcha blocked, the attempt ends in an error before a login is sent.
  await page.route('https://js.hcaptcha.com/**', route => route.abort())
  await logIn(page)
  await expect(page.getByText('网络错误')).toBeVisible()

  // Each attempt takes the next result from the list: first a rejection, then a token that the
  // service refuses, then one that it accepts. The list lives as long as the page, so there must
  // be no reload between the attempts.
  await serveCaptcha(page, '(tokens => () => tokens.shift())([Promise.reject("challenge-closed"), "forged", "stand-in"])')
  // The page shows no message that could be awaited for a closed challenge, so the console tells
  // when the first attempt is over. Only then does a count of 0 mean anything.
  const closed = page.waitForEvent('console', message => message.text().includes('challenge-closed'))
  await page.keyboard.press('Enter')
  await closed
  expect(logins).toBe(0)
  await page.keyboard.press('Enter')
  await expect(page.getByText('人机验证未通过，请重试')).toBeVisible()
  await page.keyboard.press('Enter')
  await expect(face(page)).toBeVisible()
})

for (const [way, token] of [['关闭', 'stand-in'], ['注册', '']] as const) {
  test(`who leaves the login by ${way} while the captcha runs is not logged in, and hears nothing of it`, async ({ page }) => {
    await demandCaptcha(page)
    // The captcha stays open until the test calls window.pass, which lets it finish after the
    // dialog was left.
    await serveCaptcha(page, '() => new Promise(pass => { window.pass = pass })')
    await page.reload()
    let logins = 0
    page.on('request', request => request.url().includes('account/login') && logins++)
    await openLogin(page)
    await page.getByPlaceholder('请输入邮箱').fill('demo@example.com')
    await logIn(page)
    await page.waitForFunction('window.pass')
    await dialog(page).getByRole('button', { name: way }).click()
    // The registration form has a field with the same placeholder, so autocomplete tells the
    // password of the login from it.
    await expect(page.getByPlaceholder('请输入密码').and(page.locator('[autocomplete=current-password]'))).toBeHidden()
    await page.evaluate(`window.pass("${token}")`)
    // A login or a message caused by the late result would have shown up by then.
    await page.waitForTimeout(500)
    expect(logins).toBe(0)
    await expect(page.getByText('请完成验证')).toHaveCount(0)
  })
}
