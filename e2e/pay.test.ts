import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { payCalls } from '../app/core/calls/payCalls'
import { type BatchOrder, orderStatus } from '../app/core/types/order'
import { goodsStore } from '../server/goods/store'
import { people } from '../server/people/people'
import { currentDeals } from '../server/trade/find'
import { openPayment, settlePayment } from '../server/trade/paying'
import {
  control,
  openView,
  picture,
  pressEscape,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  world,
} from './person'
import { placeOrder } from './steps'

const BUYER = '13800000001'
/** Has ¥50 with a shop. */
const MEMBER = '13800000008'

const ordersOf = (phone: string): BatchOrder[] => {
  const { id } = [...people(world()).values()].find(one => one.phone === phone)!
  return currentDeals(world())
    .map(({ order }) => order)
    .filter(({ user }) => user.id === id)
}

/** A buyer before the unpaid orders of his. */
const payer = async (channel = '微信支付') => {
  const page = await signedIn(BUYER)
  const orders = ordersOf(BUYER).filter(({ status }) => status === orderStatus.unpaid)
  await openView(page, 'WalletPaymentOfOrders', { oderData: orders })
  await page.getByRole('button', { name: `支付方式 ${channel}` }).waitFor()
  return { page, codes: orders.map(({ code }) => code) }
}

const pay = (page: Page, next = page.getByText('模拟微信支付')) =>
  tapUntil(page.getByText('确认支付', { exact: true }), next)
const choose = (page: Page, action: string) => page.getByRole('button', { name: action, exact: true }).click()

const paid = (page: Page) => page.getByText('返回首页')

const statuses = (codes: string[]) =>
  ordersOf(BUYER)
    .filter(({ code }) => codes.includes(code))
    .map(({ status }) => status)

test('unpaid orders are paid together', async () => {
  const { page, codes } = await payer()
  assert.equal(codes.length, 2)
  await picture(page, 'pay-orders')
  await pay(page)
  await picture(page, 'pay-wechat')
  await choose(page, '支付')
  await paid(page).waitFor()
  assert.deepEqual(statuses(codes), [2, 2])
  await pressEscape(page)
  await paid(page).waitFor({ state: 'detached' })
  assert.equal(await page.getByText('确认支付').count(), 0)
})

test('a cancelled payment can be repeated, one without an answer too; the orders are paid once', async () => {
  const { page, codes } = await payer()
  await pay(page)
  await choose(page, '取消')
  await toastShown(page, '微信支付未完成')
  assert.deepEqual(statuses(codes), [1, 1])
  await pay(page)
  await choose(page, '无响应')
  await pay(page)
  await choose(page, '支付')
  await paid(page).waitFor()
  assert.deepEqual(statuses(codes), [2, 2])
})

test('a refused payment says why and leaves the orders unpaid', async () => {
  const { page, codes } = await payer()
  await pay(page)
  await choose(page, '拒绝')
  await toastShown(page, '余额不足，支付失败')
  assert.deepEqual(statuses(codes), [1, 1])
})

test('while late money is on its way, nobody can pay again', async () => {
  const { page, codes } = await payer()
  await pay(page)
  await choose(page, '延迟到账')
  await page.getByText('加载中').waitFor()
  await picture(page, 'pay-late')
  await control('clock', { milliseconds: 5000 })
  await paid(page).waitFor()
  assert.deepEqual(statuses(codes), [2, 2])
})

test('a buyer who leaves late money behind and pays again hears of it when it arrives', async () => {
  await control('payChannels', { codes: ['ALIPAY_H5'] })
  const { page, codes } = await payer('支付宝支付')
  const alipay = page.frameLocator('iframe')
  await pay(page, alipay.getByText('模拟支付宝'))
  await alipay.getByRole('button', { name: '延迟到账' }).click()
  await alipay.getByText('已提交').waitFor()
  await control('clock', { milliseconds: -60_000 })
  await page.getByRole('button', { name: '返回' }).last().click()
  await pay(page, page.getByText('支付结果确认中'))
  await control('clock', { milliseconds: 70_000 })
  await paid(page).waitFor()
  assert.deepEqual(statuses(codes), [2, 2])
})

test('an order reads as paid once late money has arrived, also for a buyer who did not wait for it', async () => {
  const page = await signedIn(BUYER)
  const order = ordersOf(BUYER).find(({ status }) => status === orderStatus.unpaid)!
  await openView(page, 'CustomerOrderDetail', { orderCode: order.code })
  await page.getByText('立即支付').click()
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  await pay(page)
  await choose(page, '延迟到账')
  await page.getByText('加载中').waitFor()
  await page.getByRole('button', { name: '返回' }).last().click()
  await top(page).getByText('您还未支付').waitFor()
  await control('clock', { milliseconds: 5000 })
  await top(page).getByText('您还未支付').waitFor({ state: 'detached' })
  await picture(page, 'pay-left')
})

test('an order stays on its page while the network is lost, and loads again once it is back', async () => {
  const page = await signedIn(BUYER)
  const order = ordersOf(BUYER).find(({ status }) => status === orderStatus.unpaid)!
  await openView(page, 'CustomerOrderDetail', { orderCode: order.code })
  await page.getByText('立即支付').click()
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  await page.context().setOffline(true)
  await page.getByText('确认支付', { exact: true }).click()
  await toastShown(page, '网络请求失败')
  await page.getByRole('button', { name: '返回' }).last().click()
  await top(page).getByText('您还未支付').waitFor()
  const loaded = page.waitForResponse(/batchOrder\/info/)
  await page.context().setOffline(false)
  await loaded
  await top(page).getByText('您还未支付').waitFor()
})

test('orders that were paid in another window leave the payment and the list', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'CustomerOrderManager', { tabName: 'orderUserUnPayCount' })
  await page.getByText('立即支付').first().click()
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  for (const { code, status, user } of ordersOf(BUYER)) {
    if (status === orderStatus.unpaid) settlePayment(world(), openPayment(world(), user.id, code), '支付宝')
  }
  await page.getByText('确认支付', { exact: true }).click()
  await toastShown(page, '订单状态已改变')
  await page.getByText('订单数据空空如也').waitFor()
})

test('quick taps ask for one payment', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'MerchantProduct', { eventCode: 'E10001' })
  await page.getByText('立即购买').click()
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  await page.getByText('¥30.00').last().waitFor()
  await takesTaps(page)
  const { x, y } = (await page.getByText('提交订单').boundingBox())!
  for (let taps = 0; taps < 4; taps++) await page.touchscreen.tap(x, y)
  // The last tap may meet the button of the payment app already.
  await page
    .getByText(/模拟微信支付|支付成功/)
    .first()
    .waitFor()
  const calls: { path: string }[] = await control('received')
  assert.equal(calls.filter(({ path }) => path.includes('unipay')).length, 1)
})

for (const [code, label, app] of [
  ['WEIXIN_APP2', '微信支付', '模拟微信支付'],
  ['WEIXIN_APP3', '微信支付', '模拟微信支付'],
  ['ALIPAY_H5', '支付宝支付', '模拟支付宝'],
  ['ALIPAY_NATIVE', '支付宝支付', '模拟支付宝'],
  ['UNIONPAY_APP', '银联支付', '模拟云闪付'],
]) {
  test(`${code} pays`, async () => {
    await control('payChannels', { codes: [code] })
    const { page, codes } = await payer(label)
    const place = label === '支付宝支付' ? page.frameLocator('iframe') : page
    await pay(page, place.getByText(app))
    await picture(page, `pay-${code}`)
    await place.getByRole('button', { name: '支付', exact: true }).click()
    await paid(page).waitFor()
    assert.deepEqual(statuses(codes), [2, 2])
  })
}

test('a bank card pays with the code that the bank has sent', async () => {
  const { page, codes } = await payer()
  await page.getByRole('button', { name: '支付方式 微信支付' }).click()
  const card = page.getByRole('radio', { name: '中国工商银行(1234)' })
  await card.waitFor()
  await picture(page, 'pay-channels')
  await card.click()
  const field = page.getByPlaceholder('短信验证码')
  await pay(page, field)
  await field.fill('12a')
  assert.equal(await field.inputValue(), '12')
  await field.fill('000000')
  await page.getByText('提交支付').click()
  await page.getByText('短信验证码错误，请重新输入').waitFor()
  await picture(page, 'pay-bank')
  const [{ code }] = await control('texts', { phone: BUYER })
  await field.fill(code)
  await tapUntil(page.getByText('提交支付'), paid(page))
  assert.deepEqual(statuses(codes), [2, 2])
})

test('a fixed amount is charged for what another screen asks for, and the screen closes', async () => {
  const page = await signedIn(BUYER)
  const [{ code, totalPrice }] = ordersOf(BUYER)
  await openView(page, 'UserThirdPathPay', {
    data: { orderCodes: code },
    type: 'batchProduct',
    title: '增加代理上限',
    payPrice: totalPrice / 100,
  })
  await page.getByText(`¥${(totalPrice / 100).toFixed(2)}`, { exact: true }).waitFor()
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  await picture(page, 'pay-fixed')
  await pay(page)
  await choose(page, '支付')
  await page.getByText('增加代理上限').waitFor({ state: 'detached' })
  assert.deepEqual(statuses([code]), [2])
})

test('a balance that covers all pays with the right pay password only, and nothing is asked afterwards', async () => {
  const page = await signedIn(MEMBER)
  const fruit = [...goodsStore(world()).events.values()].find(one => one.title.startsWith('现切水果拼盘'))!
  await openView(page, 'MerchantProduct', { eventCode: fruit.code })
  await page.getByText('立即购买').click()
  await page.getByRole('switch').click()
  await page.getByText('¥0.00').last().waitFor()
  await page.getByText('提交订单').click()
  await page.getByText('确定', { exact: true }).click()
  const pin = page.locator('input[type=password]')
  await pin.fill('000000')
  await page.getByText('支付密码错误，请重试').waitFor()
  const bought = () => ordersOf(MEMBER).at(-1)!
  assert.deepEqual([bought().status, bought().payPrice], [orderStatus.unpaid, undefined])

  await page.getByText('重试', { exact: true }).click()
  await pin.fill('123456')
  await paid(page).waitFor()
  assert.deepEqual([bought().status, bought().payPrice], [orderStatus.paid, 0])
  const calls: { path: string }[] = await control('received')
  assert.equal(calls.filter(({ path }) => /(settlement|package)\/info/.test(path)).length, 0)
})

test('a purchase that the balance covers is paid, also when the answer to that was lost', async () => {
  const page = await signedIn(MEMBER)
  const oranges = [...goodsStore(world()).events.values()].find(one => one.title.startsWith('赣南脐橙'))!
  await openView(page, 'MerchantProduct', { eventCode: oranges.code })
  await page.getByText('立即购买').click()
  await page.getByRole('switch').click()
  await page.getByText('¥0.00').last().waitFor()
  await page.route(`**${payCalls.product.path}`, async route => {
    await route.fetch()
    await route.abort()
  })
  await placeOrder(page)
  await page.locator('input[type=password]').fill('123456')
  await paid(page).waitFor()
})
