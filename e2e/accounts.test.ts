import assert from 'node:assert/strict'
import { test } from 'node:test'
import { isDeepStrictEqual } from 'node:util'
import type { Page } from 'playwright-core'
import { agree, captchaOf, enterByPhone, enterCaptcha, register, signIn } from './login'
import {
  callAtOnce,
  control,
  openView,
  person,
  picture,
  restart,
  routesOf,
  signedIn,
  toastShown,
  until,
  userOf,
} from './person'

const LOGIN = '微信登录'
const loginShows = (page: Page) => page.getByText(LOGIN, { exact: true }).waitFor()
const loginHasGone = (page: Page) => page.getByText(LOGIN, { exact: true }).waitFor({ state: 'detached' })
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('a new person registers with a phone number and is signed in', async () => {
  const page = await person()
  await register(page, '13612345678', 'hello1')
  await toastShown(page, '注册成功')
  assert.equal((await userOf(page)).phone, '13612345678')
})

test('whoever goes back from the password to the phone number goes on with the same code', async () => {
  const page = await person()
  const phone = '13612345670'
  await openView(page, 'Register')
  await page.getByPlaceholder('请输入手机号').fill('13800000004')
  await press(page, '获取验证码')
  await toastShown(page, '该手机号已注册，请直接登录')
  await page.getByPlaceholder('请输入手机号').fill(phone)
  await enterCaptcha(page, phone)
  await agree(page)
  await press(page, '下一步')
  await page.getByText('设置登录密码').waitFor()
  await press(page, '返回')
  const seconds = /\d+/.exec((await page.getByText('重新获取').textContent())!)!
  await page.getByText(`重新获取(${Number(seconds) - 2})`).waitFor()
  await press(page, '下一步')
  await page.getByText('设置登录密码').waitFor()
  await page.evaluate(() => history.back())
  await page.getByText('用手机号注册，一分钟完成').waitFor()
})

test('a WeChat user binds a phone once, and later only allows the login', async () => {
  const enter = async (page: Page) => {
    await openView(page, 'Login')
    await agree(page)
    await page.getByText(LOGIN).click()
    await page.getByRole('radio', { name: '云朵' }).click()
    await press(page, '允许')
  }
  const refused = await person()
  await enter(refused)
  await refused.getByPlaceholder('请输入手机号').fill('13800000004')
  await enterCaptcha(refused, '13800000004')
  await press(refused, '绑定手机')
  await toastShown(refused, '微信登录失败！该手机号已绑定其他账号')

  const page = await person()
  await enter(page)
  await page.getByPlaceholder('请输入手机号').fill('13612340003')
  await enterCaptcha(page, '13612340003')
  await press(page, '绑定手机')
  await loginHasGone(page)
  assert.equal((await userOf(page)).phone, '13612340003')

  const other = await person()
  await enter(other)
  await loginHasGone(other)
  assert.equal((await userOf(other)).nickname, '云朵')
})

test('an answer of WeChat to another question signs nobody in', async () => {
  const page = await person()
  await openView(page, 'Login')
  await agree(page)
  await page.getByText(LOGIN).click()
  await page.getByText('以错误的 state 返回').click()
  await toastShown(page, '微信授权未完成，请重试')
  assert.equal(await userOf(page), null)
})

test('an Apple user binds a phone that has an account, and is in it', async () => {
  const page = await person()
  await openView(page, 'Login')
  await agree(page)
  await page.getByText('通过 Apple 登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000004')
  await enterCaptcha(page, '13800000004')
  await press(page, '绑定手机')
  await loginHasGone(page)
  assert.equal((await userOf(page)).nickname, '沈若溪')
})

test('a guest signs in by phone where a screen asks for it, and goes on there', async () => {
  const page = await person()
  await openView(page, 'MineProfile')
  await loginShows(page)
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await enterByPhone(page, '13800000001')
  await toastShown(page, '登录成功')
  await page.getByText('基本信息').waitFor()
  await loginHasGone(page)
  assert.deepEqual(await routesOf(page), ['Main', 'MineProfile'])
})

/** What the scanner leaves for the login of a guest. */
const scanInvitation = (page: Page, code: string) =>
  page.evaluate(async inviteCode => {
    const { d } = await (globalThis as any).globalData()
    d.inviteCode = inviteCode
  }, code)

test('a pending invitation code is bound by a login with the password, and only once', async () => {
  const page = await person()
  const scan = (code: string) => scanInvitation(page, code)
  const inviteCode = async () => (await userOf(page)).inviteCode

  await scan('U1002')
  await signIn(page, '13800000008')
  await toastShown(page, '设置邀请码成功！')
  await until(async () => (await inviteCode()) === 'U1002')

  await openView(page, 'Setting')
  await press(page, '退出登录')
  await loginShows(page)
  await scan('U1005')
  await signIn(page, '13800000008')
  await toastShown(page, '你已经填写过邀请码！')
  assert.equal(await inviteCode(), 'U1002')
})

test('a logout in business leads to the login, and behind it the shopping tabs wait', async () => {
  const page = await signedIn('13800000002', { business: true })
  await page.getByRole('tab', { name: /^消息.*[1-9]/ }).waitFor()
  await openView(page, 'Setting')
  await press(page, '退出登录')
  await loginShows(page)
  assert.equal(await userOf(page), null)
  await press(page, '返回')
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
  await page.getByRole('tab', { name: '消息', exact: true }).waitFor()
})

test('a changed password ends the session, and opens the account from then on', async () => {
  const page = await signedIn('13700000001')
  await openView(page, 'Setting')
  await page.getByText('密码修改').click()
  await page.getByPlaceholder('请输入原登录密码').fill('123456')
  await page.getByPlaceholder('请输入新登录密码（6-18位）').fill('654321x')
  await page.getByPlaceholder('请输入确认密码').fill('654321x')
  await press(page, '修改密码')
  await toastShown(page, '修改密码成功，请使用新密码登录！')
  await loginShows(page)
  assert.deepEqual(await routesOf(page), ['Main', 'Login'])
  await signIn(page, '13700000001', '654321x')
})

test('a guest sets a forgotten password anew, and goes on where he was, with his invitation', async () => {
  const page = await person()
  await scanInvitation(page, 'U1002')
  await openView(page, 'HelpVersion')
  await openView(page, 'MineResetPassword')
  await page.getByPlaceholder('请输入手机号').fill('13700000002')
  await enterCaptcha(page, '13700000002')
  await page.getByPlaceholder('请输入登录密码').fill('fresh-one')
  await page.getByPlaceholder('请输入确认密码').fill('fresh-one')
  await press(page, '重置密码')
  await loginShows(page)
  await signIn(page, '13700000002', 'fresh-one')
  await toastShown(page, '设置邀请码成功！')
  assert.deepEqual(await routesOf(page), ['Main', 'HelpVersion'])
})

test('an account with a running order stays; a removed one cannot be entered any more', async () => {
  const busy = await signedIn('13700000003')
  await openView(busy, 'MineRemoveAccount')
  await press(busy, '申请注销')
  await press(busy, '获取验证码')
  await toastShown(busy, '还有1笔订单未完成（青禾鲜果 100元代金券），处理后才能注销账户')
  await picture(busy, 'removal-refused', { atOnce: true })

  const page = await signedIn('13700000009')
  await openView(page, 'Help')
  await page.getByText('账户注销').click()
  await press(page, '申请注销')
  await enterCaptcha(page, '13700000009')
  await press(page, '提交并注销')
  await press(page, '确定')
  await toastShown(page, '账户已注销')
  await loginShows(page)
  assert.deepEqual(await routesOf(page), ['Main', 'Login'])
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await page.getByPlaceholder('请输入手机号').fill('13700000009')
  await page.getByPlaceholder('请输入登录密码').fill('123456')
  await agree(page)
  await press(page, '登录')
  await toastShown(page, '手机号或密码错误')
})

test('whoever starts with a session finds on the phone what a login leaves there', async () => {
  const keptOn = (page: Page) =>
    page.evaluate(() =>
      Object.entries(localStorage)
        // Sealed, or different on each phone.
        .filter(([key]) => !/^vault:|Time$|^ssdid$|^uniqueId$/.test(key))
        .sort(([a], [b]) => (a < b ? -1 : 1)),
    )
  const login = await person()
  await signIn(login, '13800000001')
  await restart(login)
  const session = await signedIn('13800000001')
  await until(
    async () => isDeepStrictEqual(await keptOn(login), await keptOn(session)),
    'the same on both phones',
  )
})

test('five calls that lose the session open one login, and the next session stays', async () => {
  const page = await signedIn('13800000006')
  await control('expire', { userId: '1006' })
  await control('next', { path: '/remote/logout', delay: 1000 })
  await callAtOnce(page, 5)
  await loginShows(page)
  assert.deepEqual(await routesOf(page), ['Main', 'Login'])
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await enterByPhone(page, '13800000006')
  await callAtOnce(page, 1)
  assert.equal((await userOf(page)).nickname, '程一诺')
  assert.deepEqual((await routesOf(page)).slice(0, 1), ['Main'])
})

test('no secret leaves the client or is kept by it in clear', async () => {
  const page = await person()
  const sent: string[] = []
  page.on('request', request => {
    sent.push(request.url(), request.postData() ?? '', JSON.stringify(request.headers()))
  })
  await register(page, '13612345679', 'my-secret')
  await openView(page, 'PayPasswordSet')
  for (const heading of ['设置新支付密码', '再次输入新密码']) {
    await page.getByText(heading).waitFor()
    await page.keyboard.type('739182')
  }
  await toastShown(page, '支付密码设置成功')
  const digestKey = await page.evaluate(async () => (await (globalThis as any).globalData()).d.http.digestKey)
  const kept = await page.context().storageState({ indexedDB: true })
  const received = JSON.stringify(await control('received'))
  assert.ok(!received.includes(await captchaOf('13612345679')))
  const log = JSON.stringify([sent, kept, received])
  assert.ok(log.includes('13612345679'))
  for (const secret of ['my-secret', '739182', digestKey]) assert.ok(!log.includes(secret))
})

test('a user changes the phone number, and unbinds it again', async () => {
  const page = await signedIn('13800000001')
  await openView(page, 'MineAuthc')
  await page.getByText('手机认证').click()
  await page.getByText('更换手机号码').click()
  await page.getByPlaceholder('请输入新手机号').fill('13612340001')
  await enterCaptcha(page, '13612340001')
  await press(page, '更换')
  await page.locator('input[type=password]').fill('123456')
  await page.getByText('136****0001').waitFor()
  await picture(page, 'phone-changed')

  await openView(page, 'MineAuthcPhoneUnbinding')
  await enterCaptcha(page, '13612340001')
  await press(page, '解绑')
  await page.getByText('下次登录需要绑定手机号').waitFor()
  await press(page, '确定')
  await toastShown(page, '手机号已解绑')
  assert.deepEqual(await routesOf(page), ['Main'])
  assert.equal((await userOf(page)).phone, '')
})
