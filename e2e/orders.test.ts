import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import type { BatchOrder } from '../app/core/types/order'
import { messagesOf } from '../server/messages/store'
import { people, personByPhone } from '../server/people/people'
import { applyAfterSale, replyAfterSale, withdrawAfterSale } from '../server/trade/afterSale'
import { buyerOf, storeOf } from '../server/trade/deals'
import { ordersFor } from '../server/trade/orderQuery'
import { openPayment, settlePayment } from '../server/trade/paying'
import { openView, picture, signedIn, toastShown, top, world } from './person'
import { button, onCard, text } from './steps'

const PHONE = '13800000001'

const buyerId = () => personByPhone(world(), PHONE)!.id
const ownOrders = (): BatchOrder[] => ordersFor(world(), buyerOf(buyerId()))
const orderOf = (title: string): BatchOrder =>
  ownOrders().find(({ items }) => items.some(({ eventTitle }) => eventTitle.startsWith(title)))!

/** The buyer among his orders. */
const buyer = async (tabName?: string): Promise<Page> => {
  const page = await signedIn(PHONE)
  await openView(page, 'CustomerOrderManager', { tabName })
  await page.getByRole('tab', { name: '全部订单' }).waitFor()
  return page
}

/** What shows on the screen in front: the screens below keep their texts. */
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true })
const gone = (page: Page, text: string) => shown(page, text).waitFor({ state: 'detached' })

const confirm = (page: Page) => button(page, '确定').click()

test('unpaid orders are ticked and paid in one payment, to which nothing leads back', async () => {
  const page = await buyer('orderUserUnPayCount')
  const unpaid = ownOrders().filter(({ status }) => status === 1)
  const total = unpaid.reduce((sum, { totalPrice }) => sum + totalPrice, 0)
  const boxes = page.getByRole('checkbox', { name: '选择订单' })
  await boxes.nth(unpaid.length - 1).waitFor()
  for (const box of await boxes.all()) await box.click()
  await page.getByText(`已选${unpaid.length}笔`).waitFor()
  await picture(page, 'orders-ticked')
  await button(page, '立即支付').last().click()
  await button(page, '支付方式 微信支付').waitFor()
  await page.getByText('确认支付', { exact: true }).click()
  await page.getByText('模拟微信支付').waitFor()
  await page
    .getByText((total / 100).toFixed(2))
    .last()
    .waitFor()
  await button(page, '支付').click()
  await page.getByText('支付成功', { exact: true }).last().waitFor()
  await page.getByText('直播推荐', { exact: true }).waitFor()
  await picture(page, 'orders-paid')
  assert.equal(await button(page, '订单详情').count(), 0)
  await button(page, '返回').click()
  await page.getByText('订单数据空空如也').waitFor()
  assert.equal(await page.getByText('确认支付', { exact: true }).count(), 0)
  assert.deepEqual(new Set(unpaid.map(({ status }) => status)), new Set([2]))
})

test('an order paid in another window cannot be cancelled from the old list, and leaves it', async () => {
  const page = await buyer('orderUserUnPayCount')
  const order = orderOf('无锡水蜜桃')
  await shown(page, '无锡水蜜桃').waitFor()
  settlePayment(world(), openPayment(world(), buyerId(), order.code), '支付宝')
  await onCard(page, '无锡水蜜桃', '取消订单').click()
  await confirm(page)
  await toastShown(page, '取消失败，订单状态已改变')
  await gone(page, '无锡水蜜桃')
  assert.equal(order.status, 2)
})

test('a cancelled order leaves the list and the count of its tab', async () => {
  const page = await buyer('orderUserUnPayCount')
  const unpaid = page.getByRole('tab', { name: '待支付' })
  await unpaid.getByText('2', { exact: true }).waitFor()
  await onCard(page, '桂花酒酿拿铁', '取消订单').click()
  await confirm(page)
  await toastShown(page, '取消成功！')
  await unpaid.getByText('1', { exact: true }).waitFor()
  await gone(page, '桂花酒酿拿铁')
  await page.getByRole('tab', { name: '全部订单' }).click()
  await shown(page, '桂花酒酿拿铁').waitFor()
  await shown(page, '订单已取消').first().waitFor()
})

test('an after-sale from the claim to its withdrawal', async () => {
  const page = await buyer('orderManagerUnTakeTab')
  const order = orderOf('龙坞龙井')
  await shown(page, '龙坞龙井').click()
  await button(page, '发起售后').click()
  await page.getByText('退货退款', { exact: true }).click()
  await button(page, '提交申请').click()
  await toastShown(page, '请选择理由')
  await page.getByTestId('toast').waitFor({ state: 'detached' })
  await page.getByRole('radio', { name: '其它' }).click()
  await button(page, '提交申请').click()
  await page.getByText('售后申请中').waitFor()
  await picture(page, 'orders-claimed')
  assert.deepEqual([order.status, order.items[0].afterSale?.typeCode], [5, 'return_order'])

  await button(page, '取消申请').click()
  await confirm(page)
  await toastShown(page, '取消申请成功')
  await button(page, '发起售后').waitFor()
  assert.equal(order.status, 2)
})

test('a refunded line says so to buyer and seller, and only the rest is to be shipped', async () => {
  const order = orderOf('冷吃兔')
  const [rabbit, beef] = order.items
  const [buying, selling] = [buyerOf(buyerId()), storeOf(order.storeCode)]
  const claim = (orderCode: string) => {
    applyAfterSale(world(), buying, { orderCode, typeCode: 'refund_order', title: '其它' })
    return order.items.find(({ code }) => code === orderCode)!.afterSale!.code
  }
  withdrawAfterSale(world(), buying, claim(rabbit.code))
  const afterSaleCode = claim(beef.code)
  replyAfterSale(world(), selling, { afterSaleCode, typeCode: 'store_agree', content: '{}' })
  assert.equal(order.status, 2)
  assert.match(messagesOf(world(), buyerId(), 'system')[0].json!, /灯影牛肉丝/)

  const page = await buyer()
  await shown(page, '灯影牛肉丝').first().scrollIntoViewIfNeeded()
  await picture(page, 'orders-line-refunded-card')
  assert.equal(await shown(page, '已退款').count(), 1)
  await openView(page, 'CustomerOrderDetail', { orderCode: order.code })
  await text(page, '售后信息').waitFor()
  await text(page, '售后商品').locator('..').getByText('灯影牛肉丝').waitFor()
  await picture(page, 'orders-line-refunded')

  const seller = await signedIn(order.store.userId, { business: true })
  await openView(seller, 'MerchantOrderDetail', { orderCode: order.code })
  await text(seller, '部分商品已退款，请尽快为其余商品发货').waitFor()
  await picture(seller, 'seller-line-refunded')
  await button(seller, '发货').click()
  await text(seller, '待发商品').waitFor()
  await top(seller).getByText('冷吃兔').waitFor()
  assert.equal(await top(seller).getByText('灯影牛肉丝').count(), 0)
  await picture(seller, 'seller-ships-rest')
})

test('received goods end an order, which can then be deleted', async () => {
  const page = await buyer('orderManagerUnTakeTab')
  const order = orderOf('声野 One')
  await onCard(page, '声野 One', '确认收货').click()
  await confirm(page)
  await toastShown(page, '确认收货成功')
  await gone(page, '声野 One')
  assert.equal(order.status, 3)

  await openView(page, 'CustomerOrderDetail', { orderCode: order.code })
  await button(page, '删除订单').click()
  await confirm(page)
  await toastShown(page, '删除成功！')
  await page.getByText('订单详情').waitFor({ state: 'detached' })
  assert.ok(!ownOrders().includes(order))
})

test('a search shows what it found, and everything again when the word is gone', async () => {
  const page = await buyer()
  await page.getByText('搜索我的订单').click()
  const field = page.getByPlaceholder('搜索')
  const other = shown(page, '草莓奶油蛋糕')
  await other.first().waitFor()
  await field.fill('龙井')
  await field.press('Enter')
  await other.waitFor({ state: 'detached' })
  await shown(page, '龙坞龙井').waitFor()
  await field.fill('')
  await other.first().waitFor()
})

test('what the seller does shows at once: the parcel is on its way', async () => {
  const page = await buyer('orderManagerPayTab')
  const order = orderOf('高腰直筒牛仔裤')
  await shown(page, '高腰直筒牛仔裤').click()
  await page.getByText('等待商家发货').waitFor()
  const seller = await signedIn(people(world()).get(order.store.userId)!.phone)
  await seller.evaluate(
    async ([code]) => (await (globalThis as any).globalData()).customer_order_tracking_number(code, 'SF7'),
    [order.code],
  )
  await page.getByText('商家已发货，等待快递员揽收').click()
  await page.getByText('物流单号').waitFor()
  await shown(page, 'SF7').waitFor()
  await picture(page, 'orders-parcel')
})
