import assert from 'node:assert/strict'
import { test } from 'node:test'
import { findEnterprise } from '../server/enterprises/enterprises'
import { currentDeals } from '../server/trade/find'
import { control, onScreen, openView, picture, signedIn, toastShown, top, until, world } from './person'
import { text } from './steps'

const DELEGATE = '1006'
const SHOP = 'M1001'

const workbenchTab = async () => {
  const page = await signedIn(DELEGATE, { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  return page
}

const shippedAs = (number: string) =>
  currentDeals(world()).find(({ order }) => order.variables.some(({ value }) => value === number))?.order

test('a delegate ships an order of the enterprise, until the right is withdrawn', async () => {
  const page = await workbenchTab()
  await text(page, '该企业的分管权限').first().click()
  await onScreen(page, 'PermissionMerchantManager')
  await text(page, '待发货').first().click()
  await text(page, '发货').first().click()
  await top(page).getByPlaceholder('请输入物流单号').fill('SF1234567890')
  await text(page, '提交').first().click()
  const order = await until(() => shippedAs('SF1234567890'))
  await onScreen(page, 'OrderMerchantManagePage')

  await text(page, '发货').first().click()
  await top(page).getByPlaceholder('请输入物流单号').fill('SF1234567891')
  await control('delegate', { userId: DELEGATE, merchantCode: SHOP, rights: [] })
  const answer = page.waitForResponse(
    response => response.request().method() === 'POST' && response.url().includes('/order/'),
  )
  await text(page, '提交').first().click()
  assert.equal((await answer).status(), 400)
  await toastShown(page, '提交失败，订单不存在，或您已没有该企业的订单管理权限')
  assert.equal(shippedAs('SF1234567891'), undefined)

  const buyer = await signedIn(order.user.id)
  await openView(buyer, 'CustomerOrderManager', { tabName: 'orderManagerUnTakeTab' })
  await top(buyer).getByText(order.items[0].eventTitle).first().waitFor()
})

test('the delegated enterprises say why they do not open', async () => {
  const page = await workbenchTab()
  await top(page).getByRole('button', { name: '切换企业' }).click()
  await text(page, '管理企业').first().click()
  await top(page).getByText('共5个权限功能').waitFor()
  await picture(page, 'delegated-enterprises')
  await text(page, '授权企业已过期').first().click()
  await toastShown(page, '授权企业已过期！')
  await text(page, '授权企业被下架').first().click()
  await toastShown(page, '授权企业被下架！')
  await text(page, findEnterprise(world(), SHOP).name).first().click()
  await text(page, '邀请合伙人').first().click()
  await top(page).getByText('邀请事业合伙人').waitFor()
})
