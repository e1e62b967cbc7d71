import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { fen2yuan } from '../app/core/utils/money'
import { sourcesFor } from '../server/goods/sourceQuery'
import { carts } from '../server/trade/carts'
import { currentDeals } from '../server/trade/find'
import { ledger, totalOf } from '../server/wallet/ledger'
import { chooseTemplate, describeGoods, inRow, row } from './goodsSteps'
import { control, onScreen, picture, signedIn, tapUntil, timeLimit, toastShown, top, world } from './person'
import { BUYER, OWNER } from './routes/demoRecords'
import { button, field, fill, fromMine, inDialog, payInApp, sees, tab, tap, text } from './steps'

const AGENT = '2002'
const NUTS = '山核桃'
/** The agent sells these for the same brand already. */
const PEACHES = '黄桃果干'

const skuOf = (keyword: string) => sourcesFor(world(), { keyword })[0].skus[0]

const offerSource = async (brand: Page) => {
  await fromMine(brand, '货源管理')
  await row(brand, '').waitFor()
  await tapUntil(button(brand, '新建货源'), inDialog(brand, '新增货源'))
  await inDialog(brand, '新增货源').click()
  await inDialog(brand, '实体货源').click()
  await describeGoods(brand, NUTS)
  await chooseTemplate(brand, '按重量计费')
  await fill(brand, { 出厂价: '30.15', 零售价: '50', 库存: '10', 重量: '1.5' })
  await button(brand, '发布新建').click()
  await toastShown(brand, '发布货源成功')
}

const becomeAgent = async (agent: Page, brand: Page) => {
  await fromMine(agent, '货源广场')
  await text(agent, NUTS).click()
  await tapUntil(button(agent, '申请代理'), inDialog(agent, '是否申请代理此货源'))
  await inDialog(agent, '确定').click()
  await inDialog(agent, '前往查看').click()
  await row(agent, NUTS).waitFor()
  await row(brand, NUTS).getByTestId('unreadDot').waitFor()
  await inRow(brand, NUTS, '代理申请')
  await tap(brand, '接受代理')
  await inDialog(brand, '确定').click()
  await toastShown(brand, '接受代理成功')
}

const publishAndGoOnAir = async (agent: Page) => {
  await fromMine(agent, '商品管理')
  await tab(agent, '代理').first().click()
  await tab(agent, '待发布').click()
  await inRow(agent, NUTS, '一键发布')
  await button(agent, /^名片商城/).click()
  await button(agent, /^规格及库存/).click()
  await fill(agent, { 零售价: '55.55', 共享合伙人: '1', 事业合伙人: '2' })
  await button(agent, '确认修改').click()
  await tapUntil(button(agent, '发布商品'), tab(agent, '售卖中').first())

  await fromMine(agent, '直播短视频')
  await onScreen(agent, 'ShortVideoManager')
  await tap(agent, '去直播')
  await onScreen(agent, 'LiveStartSet')
  await top(agent).getByPlaceholder('在这里输入新标题噢...').fill('新货上架')
  await button(agent, '开始直播').last().click()
  await onScreen(agent, 'LivePushRoomView')
  await button(agent, '开始直播').last().click()
  await toastShown(agent, '加载成功，直播开始')
}

const findAgent = async (buyer: Page) => {
  await button(buyer, '搜索').last().click()
  await top(buyer).getByPlaceholder('请输入搜索关键字...').fill('龙坞')
  await buyer.keyboard.press('Enter')
  await text(buyer, '杭州龙坞茶业有限公司').first().click()
  await onScreen(buyer, 'GuideRealEstate')
}

/** Puts the goods that are open into the cart, and leaves their page. */
const addToCart = async (buyer: Page, variant?: string) => {
  await onScreen(buyer, 'MerchantProduct')
  await tap(buyer, '加入购物车')
  await text(buyer, '购买数量').last().waitFor()
  if (variant) await top(buyer).getByRole('radio', { name: variant }).last().click()
  const added = buyer.waitForResponse(response => response.url().includes('/order/cart/new'))
  await tap(buyer, '加入购物车')
  await added
  await buyer.getByText('购买数量').waitFor({ state: 'hidden' })
  await field(buyer, '返回').last().click()
}

test('an agent sells a new source in his live room, one line is refunded, and all books agree', async () => {
  timeLimit(600_000)
  carts(world()).clear()
  currentDeals(world())
  const peachesBefore = skuOf(PEACHES).stock
  const [brand, agent, buyer] = await Promise.all([
    signedIn(OWNER, { business: true }),
    signedIn(AGENT, { business: true }),
    signedIn(BUYER),
  ])
  await offerSource(brand)
  await becomeAgent(agent, brand)
  await publishAndGoOnAir(agent)

  await findAgent(buyer)
  await tap(buyer, new RegExp(`^${PEACHES}`))
  await addToCart(buyer, '1袋')
  await onScreen(buyer, 'GuideRealEstate')
  await tap(buyer, '正在直播中，快来看看吧')
  await onScreen(buyer, 'LivePalyRoomView')
  await sees(buyer, /人观看/)
  await button(buyer, '商品').click()
  await tap(buyer, NUTS)
  await addToCart(buyer)
  await onScreen(buyer, 'LivePalyRoomView')
  await field(buyer, '购物车').last().click()
  await top(buyer).getByRole('checkbox', { name: '全选' }).click()
  await tap(buyer, '立即结算')
  await sees(buyer, '¥89.55')
  await tap(buyer, '提交订单')
  await payInApp(buyer, '89.55')
  await sees(buyer, '支付成功')
  const { order } = currentDeals(world()).find(({ order }) =>
    order.items.some(one => one.eventTitle === NUTS),
  )!
  assert.equal(order.items.length, 2)
  assert.deepEqual([skuOf(NUTS).stock, skuOf(PEACHES).stock], [9, peachesBefore - 1])
  await button(agent, '关闭直播间').click()
  await button(agent, '确定关闭').click()
  await onScreen(agent, 'LiveStartSet')

  await fromMine(buyer, '全部订单')
  await top(buyer).getByText(NUTS).first().click()
  await onScreen(buyer, 'CustomerOrderDetail')
  await button(buyer, '发起售后')
    .nth(order.items.findIndex(one => one.eventTitle !== NUTS))
    .click()
  await top(buyer).getByRole('radio', { name: '其它' }).click()
  await button(buyer, '提交申请').click()
  await sees(buyer, '售后申请中')

  await fromMine(brand, '订单管理')
  await top(brand).getByText(NUTS).first().click()
  await button(brand, '同意').click()
  await inDialog(brand, '确定').click()
  await toastShown(brand, '已同意退款')
  await button(brand, '发货').click()
  await brand.getByPlaceholder('请输入物流单号').fill('SF123456')
  await button(brand, '提交').click()
  await sees(brand, '等待买家收货')
  await button(buyer, '确认收货').click()
  await inDialog(buyer, '确定').click()
  await toastShown(buyer, '确认收货成功')
  await control('clock', { milliseconds: 30_000 })

  assert.deepEqual([skuOf(NUTS).stock, skuOf(PEACHES).stock], [9, peachesBefore])
  const bills = ledger(world()).filter(({ relationCode }) => relationCode === order.code)
  const booked = (id: string, kind: string) =>
    totalOf(bills.filter(({ userId, type }) => userId === id && type === kind))
  // The brand has its price and the freight, the agent the rest of the line that was kept.
  assert.deepEqual(
    [
      booked(BUYER, 'type_pay'),
      booked(BUYER, 'type_refund'),
      booked(OWNER, 'type_income'),
      booked(AGENT, 'type_income'),
    ],
    [8955, 2400, 4015, 2540],
  )
  for (const [page, id] of [
    [brand, OWNER],
    [agent, AGENT],
  ] as const) {
    await fromMine(page, '订单管理')
    await top(page).getByText(NUTS).first().click()
    await sees(page, order.code)
    await sees(page, '89.55')
    await picture(page, `road-supply-order-${id}`)
    await fromMine(page, '进入收益')
    // The wallet's notice is for those with a passed identity card.
    if (id === OWNER) await page.getByText('我知道了').click()
    await tap(page, '账单')
    for (const { amount } of bills.filter(({ userId }) => userId === id)) await sees(page, fen2yuan(amount))
    await picture(page, `road-supply-bill-${id}`)
  }
})
