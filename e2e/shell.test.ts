import assert from 'node:assert/strict'
import { test } from 'node:test'
import {
  callAtOnce,
  control,
  enterBusiness,
  openView,
  person,
  picture,
  push,
  routesOf,
  signedIn,
  toastShown,
} from './person'

test('a new user sees the guide once', async () => {
  const page = await person({ guide: true })
  await page.getByText('好货就在身边').waitFor()
  await picture(page, 'guide')
  await page.getByText('跳过').click()
  await page.getByTestId('guide').waitFor({ state: 'detached' })
  await page.reload()
  await page.getByRole('tab', { name: '首页' }).waitFor()
  assert.equal(await page.getByTestId('guide').count(), 0)
})

test('a route without a screen says so and leaves the client usable', async () => {
  const page = await person()
  await openView(page, 'MerchantNewsDetail')
  await page.getByText('该功能暂未开放').first().waitFor()
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await picture(page, 'tabs')
})

test('a screen whose code cannot be had says so, and opens at the next try', async () => {
  const page = await person()
  await page.route(/KitGallery/, route => route.abort())
  await openView(page, 'KitGallery')
  await toastShown(page, '页面加载失败，请检查网络后重试')
  await page.unroute(/KitGallery/)
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
})

test('the main tabs are there when the platform does not answer the start-up', async () => {
  await control('next', { path: '/remote/init/data', status: 503, times: 5 })
  const page = await person()
  await page.getByRole('tab', { name: '首页' }).waitFor()
  assert.equal(await page.getByText('网络状态异常').count(), 0)
})

test('the mode button leads into business and back to its first tab', async () => {
  const page = await signedIn('13800000002')
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await page.getByText('正在进入经营环境').waitFor()
  await picture(page, 'mode-cover')
  await page.getByText('正在进入经营环境').waitFor({ state: 'detached' })
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), ['名片', '消息', '工作台'])
  assert.equal(await page.getByRole('tab', { selected: true }).innerText(), '名片')
})

test('somebody without an enterprise is led to the check-in', async () => {
  const page = await signedIn('13800000001')
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await toastShown(page, '该功能暂未开放')
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('a login on another device signs this one out and says why', async () => {
  const page = await signedIn('13800000001')
  await push('loginElsewhere', { userId: '1001' })
  await page.getByText('您的账号已在其他设备登录').waitFor()
  await page.getByRole('button', { name: '知道了' }).click()
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('手机登录').waitFor()
})

test('a guest who opens the messages is led to the login, and back to the home tab', async () => {
  const page = await person()
  await page.getByRole('tab', { name: '消息' }).click()
  await page.getByText('手机登录').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('a lost session in business opens one login, and nothing closes it again', async () => {
  const page = await signedIn('13800000002')
  await enterBusiness(page)
  await control('expire', { userId: '1002' })
  await callAtOnce(page, 3)
  await page.getByText('手机登录').waitFor()
  // What might close it comes late.
  await page.waitForTimeout(2000)
  assert.deepEqual(await routesOf(page), ['Main', 'Login'])
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('the shortcut 首页 leads from a screen over 我的 to the home feed itself', async () => {
  const page = await signedIn('13800000001')
  await page.getByRole('tab', { name: '我的' }).click()
  await openView(page, 'KitGallery')
  await page.getByText('功能直达', { exact: true }).click()
  await page.getByText('RENEW', { exact: true }).click()
  await page.getByRole('dialog').getByText('企业搜索').waitFor()
  await picture(page, 'quick-functions')
  await page.getByRole('dialog').getByText('首页').click()
  await page.getByText('特价', { exact: true }).waitFor()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})
