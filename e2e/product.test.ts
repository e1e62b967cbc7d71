import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page, Request } from 'playwright-core'
import { addressCalls } from '../app/core/calls/addresses'
import { payOrderCalls } from '../app/core/calls/payOrders'
import type { ShippingAddressRecord } from '../app/core/types/address'
import { findGoods, findSource } from '../server/goods/store'
import { people } from '../server/people/people'
import { cartOf } from '../server/trade/carts'
import { currentDeals } from '../server/trade/find'
import { attend } from '../server/trade/shares'
import { callService } from './callService'
import { DEVICES } from './desk'
import { enterByPhone } from './login'
import { control, onScreen, openView, person, picture, routesOf, signedIn, toastShown, world } from './person'
import { back, placeOrder, tap, text } from './steps'

const BUYER = '13800000001'
/** ¥20 each; two pieces cost ¥10 to send, every further one ¥5. */
const ORANGES = 'E10001'
const SHOES = 'E10063'
/** Card goods, in one colour or another. */
const GIFT = 'E10016'

const buyer = (phone = BUYER) => [...people(world()).values()].find(one => one.phone === phone)!

/** The orders of the buyer that have come into being during the journey. */
const watchOrders = (phone = BUYER) => {
  const mine = () =>
    currentDeals(world())
      .map(({ order }) => order)
      .filter(({ user }) => user.id === buyer(phone).id)
  const before = new Set(mine().map(({ code }) => code))
  return () => mine().filter(({ code }) => !before.has(code))
}

/** A buyer on the page of goods. */
const visitor = async (eventCode: string, phone = BUYER, options = {}) => {
  const page = await signedIn(phone)
  await openView(page, 'MerchantProduct', { eventCode, ...options })
  await page.getByText('立即购买').waitFor()
  return page
}

const add = async (page: Page, times: number) => {
  for (let i = 0; i < times; i++) await page.getByLabel('增加').last().click()
}

/** Clicks twice at the same point. The page times the second click, so a busy machine cannot stretch the gap. */
const doubleTap = async (button: Locator, gap: number) => {
  await button.click({ trial: true })
  await button.evaluate(async (element, milliseconds) => {
    const { x, y, width, height } = element.getBoundingClientRect()
    for (const wait of [new Promise(done => setTimeout(done, milliseconds)), null]) {
      const target = document.elementFromPoint(x + width / 2, y + height / 2)
      target?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
      await wait
    }
  }, gap)
}

for (const { desk, where } of DEVICES)
  test(`a guest who buys three pieces signs in on the way and pays what he has seen, ${where}`, async () => {
    const newOrders = watchOrders()
    const page = await person({ desk })
    await openView(page, 'MerchantProduct', { eventCode: ORANGES })
    await picture(page, 'product')
    await tap(page, '立即购买')
    await add(page, 2)
    await page.getByText('¥60.00').last().waitFor()
    await tap(page, '提交订单')
    await onScreen(page, 'Login')
    await page.getByRole('button', { name: '手机登录', exact: true }).click()
    await enterByPhone(page, BUYER)
    await page.getByText('¥75.00').waitFor()
    await picture(page, 'product-order')
    await tap(page, '提交订单')
    await page.getByRole('dialog').getByText('¥75.00').waitFor()
    await tap(page, '支付')
    await onScreen(page, 'EventOrderPaySuccess')
    assert.deepEqual(
      newOrders().map(({ status, totalPrice }) => [status, totalPrice]),
      [[2, 7500]],
    )
    await page.goBack()
    await page.getByText('立即购买').waitFor()
    assert.equal((await routesOf(page)).at(-1), 'MerchantProduct')
    await tap(page, '加入购物车')
    const { productCode } = findGoods(world(), ORANGES)
    await page.getByText(`库存 ${findSource(world(), productCode).skus[0].stock} 件`).waitFor()
  })

for (const gap of [100, 300, 350]) {
  test(`a double tap on 立即购买, ${gap} ms apart, places no order; one on 返回 closes one screen`, async () => {
    const newOrders = watchOrders()
    const page = await visitor(ORANGES)
    await page.getByText('浙江发货 至 浙江 运费：¥10.00').waitFor()
    await doubleTap(page.getByRole('button', { name: '立即购买' }), gap)
    await page.getByText('确认订单').waitFor()
    await add(page, 1)
    assert.deepEqual(newOrders(), [])
    await doubleTap(page.getByRole('button', { name: '返回' }).last(), gap)
    assert.equal((await routesOf(page)).at(-1), 'MerchantProduct')
  })
}

test('what is tapped while goods still load happens as soon as they are there', async () => {
  const page = await person()
  await control('next', { path: '/order/event/info', delay: 1000 })
  await openView(page, 'MerchantProduct', { eventCode: ORANGES })
  await tap(page, '立即购买')
  await page.getByText('提交订单').waitFor()
})

test('nothing is ordered while the freight is unknown; it is asked again for the next try', async () => {
  const newOrders = watchOrders()
  const page = await visitor(ORANGES)
  await page.getByText('浙江发货 至 浙江 运费：¥10.00').waitFor()
  await control('next', { path: '/order/logistics/template/product', status: 500 })
  await tap(page, '立即购买')
  await page.getByText('获取不到运费情况，请稍后再试！').waitFor()
  await tap(page, '提交订单')
  await page.getByText('¥30.00').last().waitFor()
  assert.deepEqual(newOrders(), [])
  await tap(page, '提交订单')
  await page.getByRole('dialog').getByText('¥30.00').waitFor()
})

test('the balance of a member pays its part, without the coupon that he leaves for later', async () => {
  const page = await visitor(ORANGES, '13800000008')
  await tap(page, '立即购买')
  await add(page, 2)
  await page.getByText(/^-¥/).click()
  await page.getByRole('checkbox', { checked: true }).click()
  await page.getByText('已选0张券').waitFor()
  await tap(page, '确定')
  await page.getByText('¥75.00').waitFor()
  await page.getByRole('switch').click()
  await tap(page, '提交订单')
  await page.locator('input[type=password]').fill('123456')
  await page.getByRole('dialog').getByText('¥25.00').waitFor()
  await page.getByText('¥25.00').first().waitFor()
  await picture(page, 'product-member')
})

test('back and Escape close the sheet of the pay password, and nothing else', async () => {
  const page = await visitor(ORANGES, '13800000008')
  await tap(page, '立即购买')
  await page.getByRole('switch').click()
  const field = page.locator('input[type=password]')
  for (const close of [() => page.evaluate(() => history.back()), () => field.press('Escape')]) {
    await placeOrder(page)
    await field.waitFor({ state: 'attached' })
    await close()
    await field.waitFor({ state: 'detached' })
    assert.equal((await routesOf(page)).at(-1), 'ProductOrderInputView')
  }
  await back(page)
  await toastShown(page, '如未完成支付，订单已保留在“待支付”')
})

test('channels and an address that failed to load are asked for again, and seen before the order is made', async () => {
  const newOrders = watchOrders()
  const page = await visitor(ORANGES)
  await page.getByText('浙江发货 至 浙江 运费：¥10.00').waitFor()
  await control('next', { path: addressCalls.customer_address_default.path, status: 500 })
  await control('next', { path: payOrderCalls.settlement_pre_codes.path, status: 500 })
  await tap(page, '立即购买')
  await page.getByText('地址加载失败，点击重试').waitFor()
  await picture(page, 'product-address-failed')
  await tap(page, '提交订单')
  await toastShown(page, '收货地址或价格已更新，请确认后再提交')
  assert.deepEqual(newOrders(), [])
  await tap(page, '提交订单')
  await page.getByRole('dialog').getByText('¥30.00').waitFor()
})

test('when the answer to an order is lost, the next tap pays that order, with its coupon', async () => {
  const phone = '13800000008'
  const newOrders = watchOrders(phone)
  const page = await visitor(ORANGES, phone)
  await tap(page, '立即购买')
  await page.getByText('-¥10.00').waitFor()
  const isOrder = (request: Request) => Boolean(request.postData()?.includes('productName='))
  await page.route('**/brightloom/order/**', async route => {
    if (!isOrder(route.request()) || newOrders().length) return route.continue()
    await route.fetch()
    await route.abort()
  })
  await placeOrder(page)
  await toastShown(page, '网络请求失败，请稍后再试')
  await tap(page, '提交订单')
  await page.getByRole('dialog').getByText('¥20.00').waitFor()
  assert.equal(newOrders().length, 1)
})

test('a payment that was cancelled is taken up again for the same order', async () => {
  const newOrders = watchOrders()
  const page = await visitor(ORANGES)
  await tap(page, '立即购买')
  await placeOrder(page)
  await tap(page, '取消')
  await toastShown(page, '微信支付未完成')
  await tap(page, '提交订单')
  await tap(page, '支付')
  await page.getByText('支付成功').first().waitFor()
  assert.deepEqual(
    newOrders().map(({ status }) => status),
    [2],
  )
})

test('after a cancelled payment another choice takes the place of the order, with its coupon', async () => {
  const phone = '13800000008'
  const newOrders = watchOrders(phone)
  const page = await visitor(ORANGES, phone)
  await tap(page, '立即购买')
  await page.getByText('-¥10.00').waitFor()
  await placeOrder(page)
  await tap(page, '取消')
  await toastShown(page, '微信支付未完成')
  await add(page, 1)
  await page.getByText('¥40.00').last().waitFor()
  await tap(page, '提交订单')
  await page.getByRole('dialog').getByText('¥40.00').waitFor()
  await tap(page, '支付')
  await page.getByText('支付成功').first().waitFor()
  assert.deepEqual(
    newOrders().map(({ status, totalPrice }) => [status, totalPrice]),
    [
      [0, 2000],
      [2, 4000],
    ],
  )
})

test('the chosen value tapped again leaves its stock as the limit', async () => {
  const page = await visitor(SHOES)
  await tap(page, '立即购买')
  const size = page.getByRole('radio', { name: '41' }).last()
  await size.click()
  await page.getByRole('radio', { name: '41', checked: true }).waitFor()
  await size.click()
  await add(page, 2)
  await page.getByText('库存不足').waitFor()
  assert.equal(await page.getByTestId('quantity').last().innerText(), '2')
})

test('nothing is ordered for a province that the goods do not reach', async () => {
  const phone = '13800000004'
  const newOrders = watchOrders(phone)
  const page = await visitor(ORANGES, phone)
  await tap(page, '立即购买')
  await tap(page, '提交订单')
  await toastShown(page, '请选择省！')
  await page.getByLabel('所在地区').click()
  for (const area of ['新疆', '乌鲁木齐', '其它区']) await tap(page, area)
  await page.getByPlaceholder('详细地址').fill('解放北路1号')
  await page.getByText('该商品不支持 新疆 地区').waitFor()
  await picture(page, 'product-undelivered')
  await tap(page, '提交订单')
  await toastShown(page, '该商品不支持 新疆 地区')
  assert.deepEqual(newOrders(), [])
})

test('an address typed for an order is saved once, also when it cannot be read back at first', async () => {
  const phone = '13800000004'
  const newOrders = watchOrders(phone)
  const page = await visitor(ORANGES, phone)
  await tap(page, '立即购买')
  await page.getByLabel('所在地区').click()
  for (const area of ['浙江', '杭州', '西湖区']) await tap(page, area)
  await page.getByPlaceholder('详细地址').fill('文三路1号')
  await back(page)
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await tap(page, '取消')
  await control('next', { path: addressCalls.customer_address_default.path, status: 500 })
  await tap(page, '提交订单')
  await page.getByText('地址加载失败，点击重试').waitFor()
  await tap(page, '提交订单')
  await page.getByRole('dialog').getByText('支付', { exact: true }).waitFor()
  const saved = await callService(page, addressCalls.addressList)
  assert.deepEqual(
    saved.data.map(({ address }: ShippingAddressRecord) => address),
    ['文三路1号'],
  )
  assert.equal(newOrders().length, 1)
  await tap(page, '取消')
  await toastShown(page, '微信支付未完成')
  await page.goBack()
  await page.getByText('浙江发货 至 浙江 运费：¥10.00').waitFor()
})

test('card goods credit the card through which the buyer came', async () => {
  const newOrders = watchOrders()
  const page = await visitor(GIFT, BUYER, { clerk_node: 'U1005' })
  await tap(page, '加入购物车')
  await picture(page, 'product-choice')
  await tap(page, '加入购物车')
  await toastShown(page, '购物车提交成功！')
  const line = cartOf(world(), buyer()).find(({ eventCode }) => eventCode === GIFT)
  assert.deepEqual(line?.vars, [{ keyName: 'ref_user_code', value: 'U1005' }])

  await tap(page, '立即购买')
  await placeOrder(page)
  await page.getByText('模拟微信支付').waitFor()
  assert.deepEqual(
    newOrders().map(({ refUserCode }) => refUserCode),
    ['U1005'],
  )
})

test('whoever has shared goods before orders them with the discount', async () => {
  const newOrders = watchOrders()
  attend(world(), buyer().id, findGoods(world(), SHOES))
  const page = await signedIn(BUYER)
  await openView(page, 'CustomerOrderManager')
  await openView(page, 'MerchantProduct', { eventCode: SHOES })
  await text(page, '立即购买').waitFor()
  await page.getByLabel('分享').last().click()
  await tap(page, '微信')
  await tap(page, '发送')
  await page.getByText('确认订单').waitFor()
  await page.getByText('-¥20.00').waitFor()
  await picture(page, 'product-event-order')
  await placeOrder(page)
  await toastShown(page, '订单提交成功！')
  assert.deepEqual(
    newOrders().map(({ totalPrice }) => totalPrice),
    [34900],
  )
  await text(page, '订单详情').waitFor()
  await back(page)
  await text(page, '立即购买').waitFor()
  await back(page)
  await text(page, '步云轻跑 4 缓震跑鞋').waitFor()
})
