import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addressCalls } from '../app/core/calls/addresses'
import { cartCalls } from '../app/core/calls/cart'
import { payCalls } from '../app/core/calls/payCalls'
import { goodsStore } from '../server/goods/store'
import { people } from '../server/people/people'
import { carts } from '../server/trade/carts'
import { currentDeals } from '../server/trade/find'
import {
  control,
  onScreen,
  openView,
  picture,
  routesOf,
  signedIn,
  tapUntil,
  toastShown,
  top,
  world,
} from './person'
import { button, placeOrder, text } from './steps'
import { holdAnswer } from './waiting'

const BUYER = { id: '1001', phone: '13800000001' }
/** A member of the fruit shop with ¥50 of balance there; fruit is not sent to his second address. */
const MEMBER = { id: '1008', phone: '13800000008' }
const FAR_AWAY = '许知远（进藏）'
const FREIGHT = '/order/logistics/template/products'

/** What covered screens hold does not count. */
const box = (page: Page, name: string) => page.getByRole('checkbox', { name })
const line = (page: Page, title: string) => page.getByTestId('cart-line').filter({ hasText: title })

const latestOrders = ({ id }: { id: string }, titles: string[]) =>
  titles.map(title => {
    const found = [...currentDeals(world())].findLast(
      ({ order }) =>
        order.user.id === id && order.items.some(({ eventTitle }) => eventTitle.startsWith(title)),
    )
    return found?.order
  })

const goodsCalled = (title: string) =>
  [...goodsStore(world()).events.values()].find(one => one.title.startsWith(title))!

/** Puts goods into the cart from their own page. */
const addToCart = async (page: Page, title: string, referral: object = {}) => {
  await openView(page, 'MerchantProduct', { eventCode: goodsCalled(title).code, ...referral })
  await text(page, '加入购物车').click()
  await text(page, '购买数量').last().waitFor()
  const added = page.waitForResponse(response => response.url().includes('/order/cart/new'))
  await text(page, '加入购物车').last().click()
  await added
}

/** Ticks the whole cart and goes on to its checkout. */
const checkOut = async (page: Page) => {
  await openView(page, 'ShoppingCartList')
  await box(page, '全选').click()
  await text(page, '立即结算').click()
  await text(page, '提交订单').waitFor()
}

/** Submits the checkout, which asks for this many yuan, and so does the payment app. */
const submit = async (page: Page, yuan: string) => {
  await text(page, `¥${yuan}`).last().waitFor()
  await picture(page, `checkout-${yuan}`)
  await text(page, '提交订单').click()
}

const payInApp = async (page: Page, yuan: string, action = '支付') => {
  await page.getByText('模拟微信支付').waitFor()
  await text(page, `¥${yuan}`).last().waitFor()
  await button(page, action).click()
}

test('a cart over several stores is filled, changed and paid at once', async () => {
  carts(world()).clear()
  const page = await signedIn(BUYER.phone)
  await addToCart(page, '海南小菠萝')
  await addToCart(page, '中筒运动袜')
  await addToCart(page, '丹东九九草莓')
  await openView(page, 'ShoppingCartList')

  await box(page, '全选').waitFor()
  await picture(page, 'cart')
  const pineapple = line(page, '海南小菠萝')
  await pineapple.getByRole('button', { name: '增加' }).click()
  await pineapple.getByTestId('quantity').getByText('2').waitFor()
  await control('next', { path: '/order/cart/updateCount', status: 500, message: '服务繁忙' })
  await pineapple.getByRole('button', { name: '增加' }).click()
  await toastShown(page, '服务繁忙')
  await pineapple.getByTestId('quantity').getByText('2').waitFor()

  await checkOut(page)
  await text(page, '生鲜商品').waitFor()
  await text(page, '到店商品地址').click()
  await onScreen(page, 'ShoppingCartSubmitAddress')
  await top(page).getByText('丹东九九草莓').waitFor()
  await button(page, '返回').last().click()
  await submit(page, '198.00')
  await payInApp(page, '198.00')
  await text(page, '查看订单').click()
  for (const title of ['海南小菠萝', '中筒运动袜', '丹东九九草莓'])
    await top(page).getByText(title).first().waitFor()
  await picture(page, 'cart-orders')
  await button(page, '返回').last().click()
  await text(page, '查看订单').waitFor()
  await picture(page, 'cart-paid')
  await button(page, '返回').last().click()
  await text(page, '购物车数据空空如也').waitFor()
  const orders = latestOrders(BUYER, ['海南小菠萝', '中筒运动袜', '丹东九九草莓'])
  assert.deepEqual(
    orders.map(order => order?.status),
    [2, 2, 2],
  )
})

test('every line keeps its own attached choice, in the cart and in the order', async () => {
  carts(world()).clear()
  const page = await signedIn(BUYER.phone)
  await addToCart(page, '桂花酒酿拿铁')
  await addToCart(page, '杨枝甘露')
  await openView(page, 'ShoppingCartList')
  await line(page, '桂花酒酿拿铁').getByText('中杯,热').waitFor()
  await line(page, '杨枝甘露').getByText('全糖').waitFor()
  await checkOut(page)
  await submit(page, '41.00')
  await payInApp(page, '41.00')
  await text(page, '查看订单').click()
  await top(page).getByRole('tab', { name: '待核销', selected: true }).waitFor()
  await top(page).getByText('杨枝甘露').first().waitFor()
  const [order] = latestOrders(BUYER, ['杨枝甘露'])
  await openView(page, 'CustomerOrderDetail', { orderCode: order!.code })
  await top(page)
    .getByText(/中杯,热$/)
    .waitFor()
  await top(page)
    .getByText(/^[^热]*,全糖$/)
    .waitFor()
  assert.ok(!order!.variables.some(({ keyName }) => keyName === 'event_title'))
})

/** Lets the order go to another address of the buyer's. */
const moveTo = async (page: Page, name: string) => {
  await button(page, /^收货地址/).click()
  await page.getByTestId('address').filter({ hasText: name }).getByText(name).click()
  await text(page, '提交订单').waitFor()
}

test('what does not reach the address stays behind, and a late answer for the former one changes nothing', async () => {
  const page = await signedIn(MEMBER.phone)
  await control('next', { path: FREIGHT, delay: 3000 })
  const first = page.waitForRequest(request => request.url().includes(FREIGHT))
  await checkOut(page)
  await moveTo(page, FAR_AWAY)
  await text(page, '有2个商品无法配送至收货地址所在区域').waitFor()
  await (await first).response()
  await submit(page, '978.00')
  await page.getByText('有2个商品无法配送至收货地址所在区域，本次不会购买').waitFor()
  await picture(page, 'checkout-notice')
  await button(page, '继续支付').click()
  await payInApp(page, '978.00')
  await text(page, '查看订单').waitFor()
  const [peaches, headphones] = latestOrders(MEMBER, ['无锡水蜜桃', '声野 One'])
  assert.deepEqual([peaches?.status, headphones?.status], [undefined, 2])
})

test('an address that a buyer adds is that of his order, and the first one also of the next', async () => {
  carts(world()).clear()
  const page = await signedIn('3004')
  await addToCart(page, '海南小菠萝')
  await checkOut(page)
  await text(page, '填写地址后计算').first().waitFor()
  await picture(page, 'checkout-no-address')
  const addAddress = async (street: string) => {
    await button(page, /^收货地址/).click()
    await text(page, '新增收货地址').click()
    await page.getByPlaceholder('收货人').fill('许愿')
    await page.getByPlaceholder('手机号码').fill('13700000099')
    await button(page, '所在地区').click()
    for (const area of ['浙江', '杭州', '西湖区']) await button(page, area).click()
    await page.getByPlaceholder('详细地址').fill(street)
    await text(page, '保存').click()
  }
  const isKnown = async (street: string) => {
    await text(page, '提交订单').waitFor()
    await top(page).getByText(street).waitFor()
    await text(page, '填写地址后计算').first().waitFor({ state: 'detached' })
  }
  await addAddress('文三路1号')
  await isKnown('文三路1号')
  await button(page, '返回').click()
  await checkOut(page)
  await isKnown('文三路1号')

  await addAddress('文三路2号')
  await isKnown('文三路2号')
})

test('a checkout follows what the buyer does in his address book: a change, another default one, a deletion', async () => {
  const page = await signedIn(BUYER.phone)
  await checkOut(page)
  await top(page).getByText('翠庭花园').waitFor()
  const edit = async (street: string) => {
    await button(page, /^收货地址/).click()
    await tapUntil(
      page.getByTestId('address').filter({ hasText: street }).getByText('编辑'),
      text(page, '删除收货地址'),
    )
  }
  const goBack = async () => {
    await text(page, '新增收货地址').waitFor()
    await button(page, '返回').click()
    await text(page, '提交订单').waitFor()
  }
  await edit('文三路')
  await page.getByPlaceholder('详细地址').fill('文三路200号')
  await text(page, '保存').click()
  await goBack()
  await top(page).getByText('文三路200号').waitFor()

  await edit('望江路')
  await page.getByRole('switch').click()
  await text(page, '保存').click()
  await goBack()
  await top(page).getByText('望江路').waitFor()

  await edit('望江路')
  await text(page, '删除收货地址').click()
  await button(page, '删除').click()
  await goBack()
  await text(page, '请添加收货地址').waitFor()
  await text(page, '填写地址后计算').first().waitFor()
  await picture(page, 'checkout-address-deleted')
  await text(page, '提交订单').click()
  await toastShown(page, '请选择收货地址！')
})

test('whoever leaves the cart before its numbers are saved gets no checkout later', async () => {
  const page = await signedIn(BUYER.phone)
  await openView(page, 'ShoppingCartList')
  await box(page, '全选').click()
  const answer = await holdAnswer(page, cartCalls.cart_update_count.path)
  const saved = page.waitForResponse(`**${cartCalls.cart_update_count.path}`)
  await line(page, '阳光玫瑰葡萄').getByRole('button', { name: '减少' }).click()
  await text(page, '立即结算').click()
  await button(page, '返回').last().click()
  answer()
  await saved
  await openView(page, 'Setting')
  assert.deepEqual(await routesOf(page), ['Main', 'Setting'])
})

test('whoever leaves the checkout while his address is being checked orders nothing', async () => {
  carts(world()).clear()
  const page = await signedIn(BUYER.phone)
  await addToCart(page, '海南小菠萝')
  await checkOut(page)
  await top(page).getByText('翠庭花园').waitFor()
  const orders: string[] = []
  page.on('request', request => {
    if (request.url().endsWith(payCalls.shopping.path)) orders.push(request.url())
  })
  const answer = await holdAnswer(page, `${addressCalls.addressList.path}*`)
  const checked = page.waitForResponse(`**${addressCalls.addressList.path}*`)
  await placeOrder(page)
  await button(page, '返回').last().click()
  await onScreen(page, 'ShoppingCartList')
  answer()
  await checked
  await openView(page, 'ShoppingCartList')
  await line(page, '海南小菠萝').last().waitFor()
  assert.deepEqual(orders, [])
})

test('whoever leaves the checkout while his order is being placed finds it gone from the cart', async () => {
  const page = await signedIn(BUYER.phone)
  await checkOut(page)
  const answer = await holdAnswer(page, payCalls.shopping.path)
  await submit(page, '1634.80')
  const placed = page.waitForRequest(`**${payCalls.shopping.path}`)
  await button(page, '继续支付').click()
  await placed
  await button(page, '返回').last().click()
  await line(page, '阳光玫瑰葡萄').waitFor()
  answer()
  await line(page, '阳光玫瑰葡萄').waitFor({ state: 'detached' })
  await toastShown(page, '订单已保留在“待支付”')
})

test('a member chooses his coupon, and his balance pays its part', async () => {
  const page = await signedIn(MEMBER.phone)
  await checkOut(page)
  await page.getByText('-¥27.15').click()
  await box(page, '鲜果满减').click()
  await page.getByText('已选1张券').waitFor()
  await button(page, '确定').click()
  await page.getByText('-¥20.00').waitFor()
  await text(page, '¥187.00').waitFor()
  await box(page, '使用会员卡预充值抵扣').click()
  await page.getByText('抵用50.00元').waitFor()
  await submit(page, '1080.00')
  await page.getByRole('textbox').and(page.locator(':focus')).fill('123456')
  await payInApp(page, '1080.00')
  await text(page, '查看订单').waitFor()
})

test('goods that a partner recommended credit that partner through the cart too', async () => {
  const page = await signedIn(BUYER.phone)
  const partner = people(world()).get('1005')!.user.code
  carts(world()).clear()
  await addToCart(page, '水果月卡', { clerk_code: partner })
  await checkOut(page)
  await submit(page, '268.00')
  await payInApp(page, '268.00')
  await text(page, '查看订单').click()
  await top(page).getByRole('tab', { name: '待发货', selected: true }).waitFor()
  await top(page).getByText('水果月卡').first().waitFor()
  await picture(page, 'cart-orders-to-send')
  assert.equal(latestOrders(BUYER, ['水果月卡'])[0]?.refUserCode, partner)
})

test('a cart whose payment is cancelled waits among the unpaid orders, and cannot be ordered again', async () => {
  const page = await signedIn(BUYER.phone)
  await checkOut(page)
  await submit(page, '1634.80')
  await button(page, '继续支付').click()
  await payInApp(page, '1634.80', '取消')
  await page.getByRole('tab', { name: '待支付', selected: true }).waitFor()
  await text(page, '阳光玫瑰葡萄 果香浓郁').waitFor()
  await picture(page, 'cart-unpaid')
  await button(page, '返回').click()
  await line(page, '陕西徐香猕猴桃').waitFor()
  assert.equal(await line(page, '阳光玫瑰葡萄').count(), 0)
})

test('when the answer to a payment is lost, the checkout leads to the orders that it has placed', async () => {
  const page = await signedIn(BUYER.phone)
  await checkOut(page)
  await page.route(`**${payCalls.shopping.path}`, async route => {
    await route.fetch()
    await route.abort()
  })
  await submit(page, '1634.80')
  await button(page, '继续支付').click()
  await page.getByRole('tab', { name: '待支付', selected: true }).waitFor()
  await text(page, '阳光玫瑰葡萄 果香浓郁').waitFor()
})

test('a price that has changed meanwhile is not paid: the cart shows the new one', async () => {
  const page = await signedIn(MEMBER.phone)
  await checkOut(page)
  const { onshelfSkus } = goodsCalled('桂花酒酿拿铁')
  for (const sku of onshelfSkus) sku.price += 300
  await submit(page, '1122.85')
  await toastShown(page, '支付金额有变动')
  await line(page, '桂花酒酿拿铁').getByText('¥25.00').waitFor()
})

test('lines are removed in a mode with ticks of its own; what is sold out can be removed, not bought', async () => {
  const page = await signedIn(BUYER.phone)
  await openView(page, 'ShoppingCartList')
  await box(page, '阳光玫瑰葡萄').click()
  await box(page, '陕西徐香猕猴桃').click()
  await toastShown(page, '该购物商品已失效！')
  await text(page, '编辑').click()
  await text(page, '移除购物车').click()
  await toastShown(page, '请选择要移除的商品！')
  await box(page, '陕西徐香猕猴桃').click()
  await text(page, '完成').click()
  await text(page, '¥99.80').waitFor()
  await text(page, '编辑').click()
  await text(page, '移除购物车').click()
  await toastShown(page, '移除购物车成功！')
  await line(page, '陕西徐香猕猴桃').waitFor({ state: 'detached' })
  await line(page, '阳光玫瑰葡萄').waitFor()
})
