import assert from 'node:assert/strict'
import { test } from 'node:test'
import { type BatchOrder, orderStatus } from '../app/core/types/order'
import { replyOf } from '../app/order/afterSale/replies'
import { replyAfterSale, withdrawAfterSale } from '../server/trade/afterSale'
import { buyerOf, storeOf } from '../server/trade/deals'
import { currentDeals } from '../server/trade/find'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  push,
  signedIn,
  tapUntil,
  toastShown,
  top,
  world,
} from './person'
import { button, text } from './steps'

const OWNER = '1002'
const AGENT = '2003'
const SHOP = 'M1001'

const orderWhere = (test: (order: BatchOrder) => unknown) =>
  currentDeals(world()).find(({ order }) => test(order))!.order

test('a delegated manager ships from the detail of a card', async () => {
  const page = await signedIn('1006', { business: true })
  await openView(page, 'OrderManagerPayTab', { permissionCode: SHOP })
  await top(page).getByText('阳光玫瑰葡萄').click()
  await onScreen(page, 'MerchantOrderDetail')
  await button(page, '发货').click()
  await page.getByPlaceholder('请输入物流单号').fill('SF123456')
  await button(page, '扫描物流码').click()
  await top(page).getByText('扫一扫物流码').waitFor()
  await pressEscape(page)
  await button(page, '提交').click()
  await onScreen(page, 'MerchantOrderDetail')
  await top(page).getByText('等待买家收货').waitFor()
  assert.equal(await button(page, '发货').count(), 0)
})

test('a seller agrees to one return with his address, and takes another back', async () => {
  const page = await signedIn(OWNER, { business: true })
  const returnAt = (status: number) =>
    orderWhere(
      ({ storeCode, afterSale }) =>
        storeCode === SHOP && afterSale?.typeCode === 'return_order' && afterSale.status === status,
    )
  const [asked, sent] = [returnAt(1), returnAt(4)]
  await openView(page, 'MerchantOrderDetail', { orderCode: asked.code })
  await button(page, '同意').click()
  await button(page, '同意并发送退货地址').click()
  await toastShown(page, '已同意退货')
  assert.deepEqual(replyOf(asked.afterSale, 'store_agree'), {
    linkman: '周启明',
    phone: '13800000002',
    address: asked.store.addr,
  })
  await onScreen(page, 'MerchantOrderDetail')

  await openView(page, 'MerchantOrderDetail', { orderCode: sent.code })
  await button(page, '确认收到退货').click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await button(page, '删除订单').waitFor()
})

test('an agent signs for goods and writes the typed voucher off', async () => {
  const page = await signedIn(AGENT, { business: true })
  const order = orderWhere(
    one =>
      one.storeCode === 'M1002' && one.addressType === 'merchant' && one.trackingNumberExist && !one.isSigned,
  )
  await openView(page, 'MerchantOrderDetail', { orderCode: order.code })
  await button(page, '签收').click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await button(page, '扫码核销').waitFor()
  await picture(page, 'seller-agency')
  await button(page, '扫码核销').click()
  await top(page).getByText('手动输入').click()
  const field = page.getByPlaceholder('请输入核销券码')
  await field.fill('12a')
  await button(page, '提交确认').click()
  await toastShown(page, '请输入数字单号，且不包含其他非数字字符')
  await field.fill(order.code)
  await tapUntil(button(page, '提交确认'), button(page, '提交核销'))
  await tapUntil(button(page, '提交核销'), top(page).getByText('提交验证成功'))
  await tapUntil(top(page).getByText('返回', { exact: true }), button(page, '删除订单'))
  await onScreen(page, 'MerchantOrderDetail')
})

test('a delegate writes off the voucher of a brand that he also sells', async () => {
  const order = orderWhere(
    one => one.storeCode === 'M1002' && one.onshelfStoreCode === 'M1003' && one.status === orderStatus.paid,
  )
  order.addressType = 'merchant'
  for (const line of order.items) line.typeCode = 'service'
  await control('delegate', { userId: AGENT, merchantCode: 'M1002', rights: ['orders'] })
  const page = await signedIn(AGENT, { business: true })
  await openView(page, 'MerchantOrderDetail', { orderCode: order.code, permissionCode: 'M1002' })
  await button(page, '扫码核销').click()
  await top(page).getByText('手动输入').click()
  await page.getByPlaceholder('请输入核销券码').fill(order.code)
  await tapUntil(button(page, '提交确认'), button(page, '提交核销'))
  await tapUntil(button(page, '提交核销'), top(page).getByText('提交验证成功'))
})

test('an order that cannot be written off shows its state instead', async () => {
  const page = await signedIn(OWNER, { business: true })
  for (const [status, state] of [
    [orderStatus.unpaid, '待支付'],
    [orderStatus.paid, '待发货'],
    [orderStatus.refunded, '订单已取消'],
  ] as const) {
    const { code } = orderWhere(
      one => one.storeCode === SHOP && one.status === status && one.addressType === 'user',
    )
    await openView(page, 'OrderNumberSubmit', { type: 1, editorData: { data: code } })
    await text(page, state).waitFor()
    assert.equal(await button(page, '提交核销').count(), 0)
    await picture(page, `seller-write-off-${status}`)
    await pressEscape(page)
  }
})

test('a claim that the buyer withdraws can no longer be agreed to', async () => {
  const page = await signedIn(AGENT, { business: true })
  const order = orderWhere(({ toShop }) => toShop)
  const afterSaleCode = order.afterSale!.code
  await openView(page, 'MerchantOrderDetail', { orderCode: order.code })
  await button(page, '更多').click()
  await page.getByText('联系厂家').waitFor()
  await picture(page, 'seller-claim')
  await pressEscape(page)
  await push('push', { userId: AGENT, type: 'unknown' })
  withdrawAfterSale(world(), buyerOf(order.user.id), afterSaleCode)
  await button(page, '同意').waitFor({ state: 'detached' })
  const agree = { afterSaleCode, typeCode: 'store_agree', content: '{}' } as const
  assert.throws(() => replyAfterSale(world(), storeOf(order.onshelfStoreCode), agree), /订单状态已改变/)
})
