import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { orderCalls } from '../app/core/calls/orders'
import { currentDeals } from '../server/trade/find'
import { control, openView, picture, signedIn, tapUntil, toastShown, world } from './person'
import { button, onCard, sees } from './steps'

const OWNER = '13800000002'
const SHOP = 'M1001'

const orderOf = (title: string) =>
  currentDeals(world()).find(
    ({ order }) =>
      order.storeCode === SHOP && order.status === 2 && order.items[0].eventTitle.startsWith(title),
  )!.order

const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true })

test('an owner finds the orders of the shop in the workbench, and sends one off', async () => {
  const page = await signedIn(OWNER, { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  await page.getByText('订单管理').click()
  await shown(page, '阳光玫瑰葡萄').waitFor()
  await picture(page, 'seller-orders')

  await page.getByRole('tab', { name: /^待发货 \d+$/ }).click()
  await onCard(page, '阳光玫瑰葡萄', '发货').click()
  await sees(page, orderOf('阳光玫瑰葡萄').phone!)
  await page.getByPlaceholder('请输入物流单号').fill('SF1234567890')
  await button(page, '提交').click()
  await shown(page, '阳光玫瑰葡萄').waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '待收货' }).click()
  await shown(page, '阳光玫瑰葡萄').waitFor()
})

test('virtual goods are handed over by their code, after the order was searched for', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'SearchListInOrder', { type: 'merchant' })
  await shown(page, '阳光玫瑰葡萄').waitFor()
  await page.getByPlaceholder('搜索').fill('代金券')
  await page.keyboard.press('Enter')
  await shown(page, '阳光玫瑰葡萄').waitFor({ state: 'detached' })
  const order = orderOf('青禾鲜果')
  await button(page, '输入串码').click()
  const code = page.getByPlaceholder('请输入串码')
  await code.fill('88886666')
  await picture(page, 'seller-serial-code')
  await control('next', { path: orderCalls.trackingNumber.path, status: 500 })
  await button(page, '确定').click()
  await toastShown(page, '输入串码失败')
  await code.waitFor({ state: 'detached' })
  await tapUntil(button(page, '输入串码'), code)
  assert.equal(await code.inputValue(), '88886666')
  await button(page, '确定').click()
  await toastShown(page, '输入串码成功')
  assert.equal(order.trackingNumberExist, true)
  await shown(page, '待核销').first().waitFor()
  await code.waitFor({ state: 'detached' })
  await tapUntil(button(page, '输入串码'), code)
  assert.equal(await code.inputValue(), '88886666')
})
