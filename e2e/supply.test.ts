import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { orderCalls } from '../app/core/calls/orders'
import { supplyCalls } from '../app/goods/supply/calls'
import { openAgenciesOf } from '../server/agency/store'
import { demoWorld } from '../server/core/testing'
import { showSource } from '../server/goods/show'
import { sourcesFor } from '../server/goods/sourceQuery'
import { goodsStore } from '../server/goods/store'
import { lastSourceSharerOf } from '../server/radar/sharers'
import { describeGoods, inRow, row } from './goodsSteps'
import {
  control,
  onScreen,
  openView,
  picture,
  signedIn,
  tapUntil,
  timeLimit,
  toastShown,
  top,
  until,
  world,
} from './person'
import { scan, send } from './shareSteps'
import { back, backToTabs, button, field, fill, inDialog, tab, text } from './steps'

timeLimit(300_000)

const OWNER = '1002'
const BUYER = '1001'
const DELEGATE = '1006'

const flip = (page: Page, name: string) => top(page).getByTestId(name).getByRole('switch').click()
const sourceOf = (keyword: string) => sourcesFor(world(), { keyword })[0]
const goodsOf = (title: string, storeCode: string) =>
  [...goodsStore(world()).events.values()].find(
    one => one.storeCode === storeCode && one.title.includes(title),
  )!

const fromMenu = async (page: Page, title: string, entry: string) => {
  await inRow(page, title, '更多')
  await row(page, title).getByRole('menuitem', { name: entry }).click()
}

const search = async (page: Page, words: string) => {
  await top(page).getByPlaceholder('请输入商品标题').fill(words)
  await button(page, '搜索').click()
  await until(async () => (await top(page).getByTestId('goodsRow').count()) === 1, 'the one row found')
}

const inManagement = async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'MerchantsChannelSourceManagement')
  await row(page, '').waitFor()
  return page
}

const buy = async (page: Page, eventCode: string, count: number, yuan: string) => {
  await openView(page, 'MerchantProduct', { eventCode })
  await text(page, '立即购买').last().click()
  await text(page, '提交订单').waitFor()
  for (let more = 1; more < count; more++) await page.getByLabel('增加').last().click()
  await text(page, `¥${yuan}`).last().waitFor()
  await text(page, '提交订单').click()
  await page.getByText('支付', { exact: true }).last().click()
  await page.getByText('支付成功').filter({ visible: true }).first().waitFor()
}

const oneClickPublish = async (page: Page, title: string, play: string) => {
  await openView(page, 'PageAgentGoods', { showTitle: true })
  await tab(page, '待发布').click()
  await inRow(page, title, '一键发布')
  await button(page, new RegExp(`^${play}`)).click()
  await button(page, /^规格及库存/).click()
}

test('a new source reaches a buyer through an agent, who hears of its new price', async () => {
  const brand = await inManagement()
  await tapUntil(button(brand, '新建货源'), inDialog(brand, '新增货源'))
  await inDialog(brand, '新增货源').click()
  await inDialog(brand, '实体货源').click()
  await describeGoods(brand, '山核桃')
  await button(brand, /^选择运费模板/).click()
  await text(brand, '按重量计费').click()
  await text(brand, '（删除）').waitFor()
  await fill(brand, { 出厂价: '30', 零售价: '50', 库存: '10', 重量: '1.5' })
  await button(brand, '发布新建').click()
  await toastShown(brand, '发布货源成功')

  await text(brand, '山核桃').click()
  await button(brand, '邀请代理').click()
  await button(brand, '链接').click()
  const agent = await signedIn('2003', { business: true })
  await scan(agent, (await send(brand)).message.webpageUrl)
  await tapUntil(button(agent, '申请代理'), inDialog(agent, '是否申请代理此货源'))
  await inDialog(agent, '确定').click()
  await inDialog(agent, '完成').click()

  await back(brand)
  await row(brand, '山核桃').getByTestId('unreadDot').waitFor()
  await inRow(brand, '山核桃', '代理申请')
  await text(brand, '接受代理').click()
  await inDialog(brand, '确定').click()
  await toastShown(brand, '接受代理成功')
  await button(brand, '返回').click()
  await row(brand, '山核桃').getByTestId('unreadDot').waitFor({ state: 'detached' })

  await oneClickPublish(agent, '山核桃', '全民赚佣')
  await fill(agent, { 零售价: '55', 全民赚佣: '25' })
  await button(agent, '确认修改').click()
  await toastShown(agent, '收益必须大于0')
  await fill(agent, { 全民赚佣: '24.99' })
  await tapUntil(button(agent, '确认修改'), text(agent, '全民赚佣：24.99'))
  await flip(agent, '分享优惠')
  await fill(agent, { 优惠金额: '1' })
  await picture(agent, 'supply-agent-form')
  const refused = agent.waitForResponse(response => response.url().includes('newSkuAgentEvent'))
  await button(agent, '发布商品').click()
  assert.match(await (await refused).text(), /收益必须大于0/)
  await flip(agent, '分享优惠')
  await tapUntil(button(agent, '发布商品'), tab(agent, '售卖中'))
  await row(agent, '山核桃').getByText('¥55.00').waitFor()

  const buyer = await signedIn(BUYER)
  const { code } = goodsOf('山核桃', 'M1003')
  await buy(buyer, code, 2, '126.00')
  assert.equal(sourceOf('山核桃').skus[0].stock, 8)
  const { ask } = demoWorld(world())
  for (const [storeCode, user] of [
    ['M1001', OWNER],
    ['M1003', '2003'],
  ])
    assert.match(JSON.stringify(await ask(orderCalls, 'storePage', { storeCode }, user)), /山核桃/)

  await search(brand, '山核桃')
  await fromMenu(brand, '山核桃', '编辑货源')
  await inDialog(brand, '确定').click()
  await text(brand, '库存：8').waitFor()
  // The number that was chosen before ends with the page of the goods.
  await backToTabs(buyer)
  await buy(buyer, code, 1, '65.00')
  await button(brand, /^规格及库存/).click()
  await fill(brand, { 出厂价: '32' })
  await button(brand, '确认修改').click()
  await button(brand, '保存').click()
  await toastShown(brand, '保存成功')
  assert.equal(sourceOf('山核桃').skus[0].stock, 7)
  await until(() => goodsOf('山核桃', 'M1003').status === 2, 'goods that earn nothing to leave the shelf')
  await inDialog(agent, '查看详情').click()
  await inRow(agent, '山核桃', '查看变化')
  await agent.getByText('出厂价：由¥30.00提升->¥32.00（加价¥2.00）').waitFor()
})

test('an owner sells an offered source himself, and it keeps its weight', async () => {
  const source = sourceOf('秋梨膏')
  source.logistictempCode = 'F1002'
  source.skus[0].weight = 1500
  const page = await inManagement()
  await search(page, '秋梨膏')
  await inRow(page, '秋梨膏', '更多')
  await picture(page, 'supply-menu')
  await inRow(page, '秋梨膏', '发布自卖')
  await button(page, /^原价商品/).click()
  await button(page, /^规格及库存/).click()
  await button(page, '确认修改').click()
  await button(page, '发布商品').click()
  await onScreen(page, 'MerchantsChannelSourceManagement')
  assert.deepEqual([source.logistictempCode, source.skus[0].weight], ['F1002', 1500])
  await openView(page, 'PageSelfGoods', { showTitle: true })
  await row(page, '秋梨膏').waitFor()
})

test('goods that are made of an own source without a change are delivered like it', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true })
  await button(page, '从已有货源新建').click()
  await onScreen(page, 'MerchantsChannelSourceManagement')
  await inRow(page, '秋梨膏', '选择发布')
  await button(page, /^原价商品/).click()
  await top(page).getByText('运费模板').waitFor()
  await button(page, '发布商品').click()
  await toastShown(page, '发布成功')
  const made = [...goodsStore(world()).events.values()].at(-1)!
  assert.deepEqual([made.title, made.addressType], ['秋梨膏 350g', 'user'])
})

test('neither a branch nor its delegate can type what the head store has locked', async () => {
  const page = await signedIn('2005', { business: true })
  await oneClickPublish(page, '招牌辣酱', '名片商城')
  await text(page, '价格和库存').waitFor()
  for (const label of ['零售价', '共享合伙人', '事业合伙人'])
    assert.equal(await field(page, label).isEditable(), false)
  await button(page, '确认修改').click()
  await button(page, '发布商品').click()
  await onScreen(page, 'PageAgentGoods')
  const { code, playSkus } = goodsOf('招牌辣酱', 'M1005')
  assert.deepEqual([playSkus[0].bonus, playSkus[0].managerBonus], [400, 600])

  await control('delegate', { userId: DELEGATE, merchantCode: 'M1005', rights: ['goods'] })
  const delegate = await signedIn(DELEGATE, { business: true })
  await openView(delegate, 'ActivityEdit', { data: { code }, editeType: '代理商品' })
  await text(delegate, '修改价格和规格').click()
  await text(delegate, '价格和库存').waitFor()
  assert.equal(await field(delegate, '共享合伙人').isEditable(), false)
})

test("an agent's goods follow their source off the shelf, and stay off without the agency", async () => {
  const buyer = await signedIn(BUYER)
  const source = sourceOf('黄桃果干')
  await openView(buyer, 'MerchantProduct', { eventCode: goodsOf('黄桃果干', 'M1002').code })
  await text(buyer, '加入购物车').click()
  await text(buyer, '购买数量').last().waitFor()
  await top(buyer).getByRole('radio', { name: '1袋' }).last().click()
  const added = buyer.waitForResponse(response => response.url().includes('/order/cart/new'))
  await text(buyer, '加入购物车').last().click()
  await added

  const agent = await signedIn('2002', { business: true })
  await openView(agent, 'PageAgentGoods', { showTitle: true })
  await row(agent, '黄桃果干').waitFor()

  const brand = await inManagement()
  await search(brand, '黄桃果干')
  await fromMenu(brand, '黄桃果干', '下架货源')
  await brand.getByText(/现在已经有2人代理了该商品/).waitFor()
  await inDialog(brand, '确定').click()
  await toastShown(brand, '下架成功')
  await openView(buyer, 'ShoppingCartList')
  await text(buyer, '已下架').first().waitFor()
  await row(agent, '黄桃果干').getByText('货源已下架').waitFor()

  await tab(brand, '已下架').click()
  await inRow(brand, '黄桃果干', '上架')
  await toastShown(brand, '上架成功')
  await row(agent, '黄桃果干').getByText('货源已下架').waitFor({ state: 'detached' })
  await openView(brand, 'MerchantsChannelSourceAgentManagent', { data: showSource(world(), source) })
  await top(brand).getByTestId('sourceAgent').filter({ hasText: '龙坞' }).getByText('取消代理权').click()
  await inDialog(brand, '确认').click()
  await toastShown(brand, '取消代理成功')
  await row(agent, '黄桃果干').waitFor({ state: 'detached' })
  await tab(agent, '已下架').click()
  await fromMenu(agent, '黄桃果干', '上架商品')
  await toastShown(agent, '上架失败，未获得该货源的代理权')
})

test('a warehouse record is offered above its price, and a one-click agent applies for it', async () => {
  const agent = await signedIn('2002', { business: true })
  await openView(agent, 'MerchantsChannelCooperator')
  await fromMenu(agent, '青禾鲜果', '开启一键代理')
  await inDialog(agent, '确定开启').click()
  await text(agent, '已开启一键代理').waitFor()

  const brand = await inManagement()
  await button(brand, '仓储').click()
  await button(brand, '新建仓储').click()
  await inDialog(brand, '虚拟货源').click()
  await describeGoods(brand, '采摘券')
  await fill(brand, { 出厂价: '20', 库存: '5' })
  await button(brand, '发布新建').click()
  await button(brand, '回到仓储管理').click()
  await row(brand, '采摘券').waitFor()
  await button(brand, '返回').click()

  await tapUntil(button(brand, '新建货源'), inDialog(brand, '从仓储选择'))
  await inDialog(brand, '从仓储选择').click()
  await inRow(brand, '采摘券', '选择该仓储')
  await flip(brand, '是否允许企业一键代理')
  await fill(brand, { 建议零售价: '20' })
  await button(brand, '发布货源').click()
  await toastShown(brand, '建议零售价必须大于出厂价')
  await fill(brand, { 建议零售价: '20.01' })
  await tapUntil(button(brand, '发布货源'), text(brand, '货源管理'))
  await row(brand, '采摘券').waitFor()
  assert.equal(openAgenciesOf(world(), 'M1002').filter(one => one.status === 1).length, 1)

  await fromMenu(agent, '青禾鲜果', '退出代理')
  await agent.getByText(/所有代理？相关的\d+件在售商品将会下架/).waitFor()
  await inDialog(agent, '确认').click()
  await toastShown(agent, '退出代理权成功')
  await openView(agent, 'GroupCommanderSourcePlaza')
  await text(agent, '采摘券').waitFor()
})

test('a main store locks a source, and clears its warehouse', async () => {
  const page = await signedIn('2004', { business: true })
  const source = sourceOf('藤椒油')
  await openView(page, 'WarehouseManage')
  await row(page, '').waitFor()
  await openView(page, 'ProductEdit', { productData: showSource(world(), source) })
  await flip(page, '锁定分佣金额')
  await inDialog(page, '确定').click()
  await button(page, /^规格及库存/).click()
  await fill(page, { 共享合伙人: '1', 事业合伙人: '2' })
  await button(page, '确认修改').click()
  await text(page, '事业合伙人佣金：¥2.00').waitFor()
  await picture(page, 'supply-locks')
  await button(page, '保存').click()
  await toastShown(page, '保存成功')
  assert.deepEqual([source.isLockSku, source.skus[0].sharePartnerBonus], [1, 100])

  await button(page, '管理').click()
  await top(page).getByRole('checkbox', { name: '全选' }).click()
  await picture(page, 'supply-batch')
  await button(page, '删除').click()
  await page.getByText(/^是否删除仓储\(\d+\)$/).waitFor()
  await inDialog(page, '确定').click()
  await toastShown(page, '删除仓储成功')
})

test('an agent leaves one agency and applies again; a source with a commission is shared, and its brand hears by whom', async () => {
  const page = await signedIn('2002', { business: true })
  await openView(page, 'MerchantsChannelCooperator')
  await button(page, '我的代理申请').click()
  await tab(page, '申请记录').click()
  await inRow(page, '黄桃果干', '退出代理')
  await inDialog(page, '确定').click()
  await tapUntil(button(page, '再次申请'), inDialog(page, '是否再次申请此货源'))
  await inDialog(page, '确定').click()
  await row(page, '黄桃果干').getByText('等待品牌厂家通过申请').waitFor()
  // A dialog keeps the focus until it has faded out.
  await page.locator('[aria-modal="true"]').waitFor({ state: 'detached' })
  await picture(page, 'supply-records')

  await openView(page, 'GroupCommanderSourcePlaza')
  await top(page).getByPlaceholder('搜索想找货源...').fill('秋梨膏')
  await top(page).getByPlaceholder('搜索想找货源...').press('Enter')
  await text(page, '秋梨膏 350g').click()
  await button(page, '分享佣金').click()
  await inDialog(page, '确定').click()
  await button(page, '链接').click()
  const friend = await signedIn(BUYER)
  await scan(friend, (await send(page)).message.webpageUrl)
  await onScreen(friend, 'GroupGoodsDetail')
  const { code: productCode } = sourceOf('秋梨膏')
  const visit = { productCode, buyerId: BUYER, before: Number.POSITIVE_INFINITY }
  assert.equal(await until(() => lastSourceSharerOf(world(), visit)), '2002')
})

test('a source that was offered to agents although the answer was lost leads back to the list', async () => {
  const page = await signedIn(OWNER, { business: true })
  const source = sourceOf('赣南脐橙')
  assert.equal(source.sourceType, 'self_sell')
  await openView(page, 'ProductUpdateSellToAgent', { productCode: source.code })
  await top(page).getByPlaceholder('建议零售价').fill('99')
  await page.route(`**${supplyCalls.updateProductSelfToAgent.path}`, async route => {
    await route.fetch()
    await route.abort()
  })
  await button(page, '发布货源').click()
  await toastShown(page, '发布成功')
  await onScreen(page, 'Main')
})
