import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { enterCaptcha, openView, person, picture } from './person'

const agree = (page: Page) => page.getByRole('checkbox', { name: '同意用户协议' }).last().click()
const userOf = (page: Page) => page.evaluate(async () => (await (globalThis as any).globalData()).d.user)

test('a new person registers with a phone number and is signed in', async () => {
  const page = await person()
  await openView(page, 'Login')
  await page.getByText('手机登录', { exact: true }).click()
  await page.getByText('注册账号').click()
  await page.getByText('下一步').waitFor()
  await page.getByPlaceholder('请输入手机号').last().fill('13612345678')
  await enterCaptcha(page, '13612345678')
  await agree(page)
  await page.getByText('下一步').click()
  await page.getByPlaceholder('请输入登录密码（6-18位）').fill('hello1')
  await page.getByPlaceholder('请再次输入登录密码').fill('hello1')
  await picture(page, 'register')
  await page.getByRole('button', { name: '注册', exact: true }).click()
  await page.getByText('微信登录').waitFor({ state: 'detached' })
  assert.equal((await userOf(page)).phone, '13612345678')
})

test('a WeChat user binds a phone once, and later only allows the login', async () => {
  const enter = async (page: Page) => {
    await openView(page, 'Login')
    await agree(page)
    await page.getByText('微信登录').click()
    await page.getByText('云朵').click()
    await page.getByRole('button', { name: '允许' }).click()
  }
  const page = await person()
  await enter(page)
  await page.getByPlaceholder('请输入手机号').fill('13612340003')
  await enterCaptcha(page, '13612340003')
  await page.getByRole('button', { name: '绑定手机' }).click()
  await page.getByText('微信登录').waitFor({ state: 'detached' })
  assert.equal((await userOf(page)).phone, '13612340003')

  const other = await person()
  await enter(other)
  await other.getByText('微信登录').waitFor({ state: 'detached' })
  assert.equal((await userOf(other)).nickname, '云朵')
})

test('an answer of WeChat to another question signs nobody in', async () => {
  const page = await person()
  await openView(page, 'Login')
  await agree(page)
  await page.getByText('微信登录').click()
  await page.getByText('以错误的 state 返回').click()
  await page.getByText('微信授权未完成，请重试').waitFor()
  assert.equal(await userOf(page), null)
})

test('an Apple user binds a phone that has an account, and is in it', async () => {
  const page = await person()
  await openView(page, 'Login')
  await agree(page)
  await page.getByText('通过 Apple 登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000004')
  await enterCaptcha(page, '13800000004')
  await page.getByRole('button', { name: '绑定手机' }).click()
  await page.getByText('微信登录').waitFor({ state: 'detached' })
  assert.equal((await userOf(page)).nickname, '沈若溪')
})
