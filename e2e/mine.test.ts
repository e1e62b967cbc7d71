import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { customerFigures } from '../server/customers/figures'
import { scopeOf } from '../server/customers/scope'
import { enterBusiness } from './login'
import {
  callAtOnce,
  control,
  onScreen,
  openView,
  picture,
  restart,
  routesOf,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'

const openMine = async (page: Page) => {
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('我的订单').waitFor()
}

const openWorkbench = async (page: Page) => {
  await enterBusiness(page)
  await page.getByRole('tab', { name: '工作台' }).click()
  await page.getByText('我的订单').waitFor()
}

/** The number that stands over a label, and comes after it in the document. */
const figure = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).locator('xpath=following-sibling::*[1]')

test('a buyer reaches what is his by taps, and comes back', async () => {
  const page = await signedIn('13800000001')
  await openMine(page)
  await page.getByRole('button', { name: '待收货' }).getByText('2').waitFor()
  await picture(page, 'mine')

  const visit = async (name: string, title: string, route: string) => {
    await page.getByRole('button', { name }).click()
    await onScreen(page, route)
    await page.getByText(title, { exact: true }).last().waitFor()
    assert.deepEqual(await routesOf(page), ['Main', route])
    await page.getByRole('button', { name: '返回' }).last().click()
    await page.getByRole('tab', { name: '我的', selected: true }).waitFor()
  }
  await visit('待收货', '确认收货', 'CustomerOrderManager')
  await visit('优惠券', '我的券', 'MineCouponManager')
  await visit('收货地址', '收货地址', 'MineAddress')
  await visit('认证中心', '认证中心', 'MineAuthc')
  await visit('设置', '退出登录', 'Setting')
})

test('我的 and 消息 stand behind the home before they are tapped, and ask for nothing until then', async () => {
  const page = await signedIn('13800000001')
  const calls = async (end: string) =>
    (await control('received')).filter(({ path }: { path: string }) => path.endsWith(end)).length
  for (const [name, text, call] of [
    ['我的', '我的订单', '/personal/info/counts'],
    ['消息', '我的群聊', '/messenger/history'],
  ]) {
    await page.getByText(text).waitFor()
    assert.equal(await top(page).getByText(text).count(), 0)
    assert.equal(await calls(call), 0)
    await page.getByRole('tab', { name }).click()
    await until(async () => (await calls(call)) > 0, call)
  }
})

test('an owner sees the numbers of his enterprise, and those of another where he works', async () => {
  const page = await signedIn('13800000002')
  await openWorkbench(page)
  const { customerCount_7, views } = customerFigures(world(), scopeOf(world(), 'M1001'))
  await page.getByText(String(views), { exact: true }).waitFor()
  assert.equal(await figure(page, '近七日新增客户(人)').innerText(), String(customerCount_7))
  await figure(page, '事业合伙人').getByText('5').waitFor()
  await picture(page, 'workbench')

  await page.getByRole('button', { name: '切换企业' }).click()
  await page.getByRole('tab', { name: '普通管理' }).click()
  await picture(page, 'workbench-switch')
  await top(page)
    .getByRole('button', { name: /^杭州龙坞茶业有限公司/ })
    .click()
  await page.getByText(String(views), { exact: true }).waitFor({ state: 'detached' })
  // A partner does not count the other partners of an enterprise.
  await top(page).getByText('事业合伙人', { exact: true }).waitFor({ state: 'detached' })
  await page.getByRole('button', { name: '切换企业' }).getByText('杭州龙坞茶业有限公司').waitFor()
})

test('a function that the enterprise may not use says why', async () => {
  const page = await signedIn('13900000022')
  await openWorkbench(page)
  await page.getByRole('button', { name: '企业续费' }).getByText('续费', { exact: true }).waitFor()
  await page.getByRole('button', { name: '直播短视频' }).click()
  await toastShown(page, '您的企业入驻时间已到期，暂时不能使用该功能')
  assert.deepEqual(await routesOf(page), ['Main'])
})

test('without the platform the workbench shows what it knew', async () => {
  const page = await signedIn('13800000002')
  await openWorkbench(page)
  await page.getByText('我的店铺').waitFor()
  await control('next', { path: '/remote/personal/info/detail', status: 503, times: 100 })
  await restart(page)
  await page.getByRole('tab', { name: '工作台' }).click()
  await page.getByText('我的店铺').waitFor()
  await page.getByRole('button', { name: '切换企业' }).getByText('杭州青禾鲜果贸易有限公司').waitFor()
  await picture(page, 'workbench-cached')
})

test('figures that did not load are unknown, not zero', async () => {
  for (const path of ['/remote/settlement/sum', '/remote/personal/info/counts', '/order/cart/count'])
    await control('next', { path, status: 503, times: 100 })
  const page = await signedIn('13800000002')
  await openMine(page)
  for (const label of ['我的收藏', '会员卡', '可提现金额', '银行卡'])
    await figure(page, label).getByText(/^--/).waitFor()
  await picture(page, 'mine-unknown')
  await openView(page, 'MineWallet')
  await top(page).getByText('可提现金额（元）').waitFor()
  assert.equal(await top(page).getByText('0.00').count(), 0)
  await picture(page, 'wallet-unknown')
})

test('a session that ends on the tab leaves a usable client', async () => {
  const page = await signedIn('13800000002')
  await openWorkbench(page)
  await control('expire', { userId: '1002' })
  await callAtOnce(page, 1)
  await top(page).getByText('手机登录').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})
