import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { findEnterprise } from '../server/enterprises/enterprises'
import { isOnSale } from '../server/goods/query'
import { showGoods } from '../server/goods/show'
import { specCatalogue } from '../server/goods/specifications'
import { findSource, goodsStore } from '../server/goods/store'
import { mappedPlaces } from '../server/map/places'
import { carts } from '../server/trade/carts'
import { currentDeals } from '../server/trade/find'
import { DEVICES } from './desk'
import { addValue, batch, build, choosePathway, chooseTemplate, describeGoods, publish } from './goodsSteps'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  signedIn,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, button, choosePhoto, field, fill, inDialog, placeOrder, tab, text } from './steps'

const OWNER = '1002'
const BUYER = '1001'

const card = (page: Page, name: string) => top(page).getByTestId('skuCard').filter({ hasText: name })
const goodsCalled = (title: string, storeCode = 'M1001') =>
  [...goodsStore(world()).events.values()].find(
    one => one.storeCode === storeCode && one.title.startsWith(title),
  )!
const newestOrder = () =>
  currentDeals(world()).reduce((a, b) => (b.order.createdTime > a.order.createdTime ? b : a)).order

/** An owner in the form, reached from the list of goods. */
const inForm = async (family: string, play: string, title: string, desk = false) => {
  const page = await signedIn(OWNER, { business: true, desk })
  await openView(page, 'GroupGoodsManagement')
  await top(page).getByTestId('goodsRow').first().waitFor()
  await tapUntil(button(page, '新建商品'), page.getByText('发布自卖类型'))
  await page.getByRole('dialog').getByText(family).click()
  await button(page, new RegExp(`^${play}`)).click()
  await describeGoods(page, title)
  return page
}

const edit = async (page: Page, title: string) => {
  await top(page)
    .getByTestId('goodsRow')
    .filter({ hasText: title })
    .getByText('编辑', { exact: true })
    .click()
  await field(page, '标题').waitFor()
}

const buying = async (title: string, desk = false) => {
  const page = await signedIn(BUYER, { desk })
  await openView(page, 'MerchantProduct', { eventCode: goodsCalled(title).code })
  await text(page, '立即购买').last().click()
  await text(page, '提交订单').waitFor()
  return page
}

const pay = async (page: Page, yuan: string) => {
  await text(page, `¥${yuan}`).last().waitFor()
  await placeOrder(page)
  await page.getByRole('dialog').getByText(`¥${yuan}`).waitFor()
  await page.getByText('支付', { exact: true }).last().click()
  await page.getByText('支付成功').first().waitFor()
}

test('weighed goods cost the typed price and freight, and what is sold during an edit stays sold', async () => {
  const page = await inForm('实体商品', '原价商品', '山核桃')
  await choosePathway(page, '物流商品')
  await chooseTemplate(page, '按重量计费')
  await fill(page, { 零售价: '19.99', 库存: '5', 重量: '1.5' })
  await picture(page, 'publishing-physical')
  await publish(page, '山核桃')
  await toastShown(page, '新建成功')
  await edit(page, '山核桃')
  await text(page, '重量：1.5 kg/份').waitFor()

  carts(world()).clear()
  const buyer = await buying('山核桃')
  assert.equal(await top(buyer).getByRole('radio', { name: '默认' }).count(), 0)
  await buyer.getByLabel('增加').last().click()
  await pay(buyer, '55.98')

  await field(page, '标题').fill('山核桃 新货')
  await button(page, '保存').click()
  await text(page, '山核桃 新货').first().waitFor()
  await onScreen(page, 'GroupGoodsManagement')
  const { code, productCode } = goodsCalled('山核桃 新货')
  const [{ stock, weight }] = findSource(world(), productCode).skus
  assert.deepEqual([stock, weight], [3, 1500])

  await openView(buyer, 'MerchantProduct', { eventCode: code })
  await text(buyer, '加入购物车').click()
  await text(buyer, '购买数量').last().waitFor()
  await buyer.getByLabel('增加').last().click()
  const added = buyer.waitForResponse(response => response.url().includes('/order/cart/new'))
  await text(buyer, '加入购物车').last().click()
  await added
  await openView(buyer, 'ShoppingCartList')
  await buyer.getByRole('checkbox', { name: '全选' }).click()
  await text(buyer, '立即结算').click()
  await text(buyer, '¥55.98').last().waitFor()
})

for (const { desk, where } of DEVICES)
  test(`two specifications reach the buyer in the order in which they were built, ${where}`, async () => {
    const page = await inForm('实体商品', '全民赚佣', '果园围裙', desk)
    await choosePathway(page, '物流商品')
    await build(page, { 尺码: ['S', 'M'], 颜色: ['红', '黑&白'] })
    await field(page, '全民赚佣').fill('3')
    await batch(page, { 零售价: '10', 库存: '3' })
    await picture(page, 'publishing-editor')
    await page.mouse.move(180, 600)
    await page.mouse.wheel(0, 2000)
    await card(page, 'M-黑&白').getByLabel('零售价').fill('12.5')
    await text(page, '全民赚佣收益：¥9.50').waitFor()
    await button(page, '保存').click()
    await text(page, '展开查看').click()
    await text(page, '零售价：¥12.5').waitFor()
    await picture(page, 'publishing-summary')
    await publish(page, '果园围裙')
    await edit(page, '果园围裙')
    await text(page, '佣金金额：¥3.00').first().waitFor()

    const buyer = await buying('果园围裙', desk)
    const heightOf = async (name: string) => (await text(buyer, name).last().boundingBox())!.y
    assert.ok((await heightOf('尺码')) < (await heightOf('颜色')))
    for (const name of ['M', '黑&白'])
      await top(buyer).getByRole('radio', { name, exact: true }).last().click()
    await pay(buyer, '12.50')
  })

test('goods for the store ask for no weight, and typed figures survive a new value', async () => {
  const page = await inForm('实体商品', '原价商品', '采摘体验')
  await choosePathway(page, '物流商品')
  await chooseTemplate(page, '按重量计费')
  await choosePathway(page, '到店商品')
  await top(page).getByPlaceholder('核销时间').fill('7天')
  await picture(page, 'publishing-terms')
  await build(page, { 颜色: ['红', '蓝'] })
  await batch(page, { 零售价: '30', 库存: '4', 参考价: '50' })
  await addValue(page, '颜色', '绿')
  await button(page, '保存').click()
  await toastShown(page, '请填写零售价')
  await card(page, '绿').getByTestId('skuWarning').waitFor()
  await picture(page, 'publishing-marked')
  const figures = await card(page, '蓝')
    .locator('input')
    .evaluateAll(all => all.map(one => (one as HTMLInputElement).value))
  assert.deepEqual(figures, ['30', '4', '50'])
  await field(page, '删除绿').click()
  await tapUntil(button(page, '保存'), top(page).getByTestId('skuSummary').first())
  await publish(page, '采摘体验')

  const buyer = await buying('采摘体验')
  await placeOrder(buyer)
  await text(buyer, '支付成功7天后，自动核销').last().waitFor()
})

test('a form follows its freight template, which is changed and deleted where it was chosen', async () => {
  const page = await inForm('实体商品', '原价商品', '盆栽')
  await choosePathway(page, '物流商品')
  await chooseTemplate(page, '江浙沪包邮')
  const inTemplate = async (name: string) => {
    const template = top(page).getByTestId('freightTemplate').filter({ hasText: '江浙沪包邮' })
    await tapUntil(button(page, /^选择运费模板/), template)
    await template.getByRole('button', { name }).click()
  }
  await inTemplate('编辑')
  await tab(page, '按重量计费').click()
  await button(page, '保存').click()
  await toastShown(page, '更新成功')
  await onScreen(page, 'FreightList')
  await back(page)
  await field(page, '重量').waitFor()

  await inTemplate('删除')
  await button(page, '坚持删除').click()
  await text(page, '江浙沪包邮').waitFor({ state: 'detached' })
  await back(page)
  await text(page, '默认包邮').waitFor()
})

test('a deposit ends after 60 days, and carries its penalty, which may not pass the price', async () => {
  const page = await inForm('虚拟商品', '原价商品', '果树认养')
  await button(page, /^商品属性/).click()
  await page.getByRole('dialog').getByText('定金商品').click()
  await fill(page, { 零售价: '200', 库存: '9', 违约金: '250' })
  await button(page, '发布新建').click()
  await toastShown(page, '违约金不能超过零售价200.00')
  await field(page, '违约金').fill('20')
  await publish(page, '果树认养')
  await toastShown(page, '发布商品成功')
  assert.equal(Math.round((goodsCalled('果树认养').endTime - world().now()) / 86_400_000), 60)
  const buyer = await buying('果树认养')
  await placeOrder(buyer)
  await button(buyer, '确定').click()
  await buyer.getByRole('dialog').getByText('¥200.00').waitFor()
  assert.equal(newestOrder().items[0].damagePrice, 2000)
})

test('a refused publish keeps every entry, and a draft is not on sale', async () => {
  const page = await inForm('虚拟商品', '名片商城', '品鉴课')
  await button(page, /^商品分类/).click()
  await top(page).getByText('当季推荐').click()
  await button(page, '选择加入').click()
  await fill(page, { 零售价: '100', 库存: '9', 共享合伙人: '10', 事业合伙人: '5' })
  await text(page, '名片商城收益 85.00').waitFor()
  await field(page, '标题').fill('')
  const titleTop = async () => (await field(page, '标题').boundingBox())!.y
  await page.mouse.move(180, 400)
  await page.mouse.wheel(0, 2000)
  await until(async () => (await titleTop()) < 0, 'the title to leave the screen')
  await button(page, '发布新建').click()
  await until(async () => (await titleTop()) > 100, 'the title in sight')
  await picture(page, 'publishing-refused')
  await field(page, '标题').fill('品鉴课')
  await control('next', {
    path: '/order/internalrewardevent/newSkuEvent',
    status: 400,
    message: '今日发布已达上限',
  })
  await button(page, '发布新建').click()
  await toastShown(page, '今日发布已达上限')
  await button(page, '保存草稿箱').click()
  await toastShown(page, '草稿已存入“未发布”，点“更多”可上架')
  await onScreen(page, 'GroupGoodsManagement')
  await top(page).getByRole('tab', { name: '未发布' }).click()
  await text(page, '品鉴课').waitFor()
  const draft = goodsCalled('品鉴课')
  assert.deepEqual([isOnSale(world(), draft), draft.categoryCodes[0].name], [false, '当季推荐'])
})

test('a form with unsaved entries asks before it is left, an untouched one does not', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true })
  // The row also counts down to its deadline.
  const firstRow = async () =>
    (await top(page).getByTestId('goodsRow').first().innerText()).replace(/\d+ : \d+ : \d+/, '')
  const before = await firstRow()
  await edit(page, '赣南脐橙')
  await back(page)
  await onScreen(page, 'PageSelfGoods')

  await edit(page, '赣南脐橙')
  await fill(page, { 标题: '新的标题' })
  await back(page)
  await inDialog(page, '取消').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  assert.equal(await field(page, '标题').inputValue(), '新的标题')
  await pressEscape(page)
  await picture(page, 'publishing-leave')
  await inDialog(page, '离开').click()
  await onScreen(page, 'PageSelfGoods')
  assert.equal(await firstRow(), before)
})

test('an agent reads how the stock of a source fell, and edits from there', async () => {
  // The demo orders take their pieces from the stock when they are first read.
  currentDeals(world())
  findSource(world(), goodsCalled('桂花龙井', 'M1002').productCode).skus[0].stock = 260
  const agent = await signedIn(findEnterprise(world(), 'M1003').userId, { business: true })
  await openView(agent, 'GroupGoodsManagement', { jumpTabName: 'PageAgentGoods' })
  await text(agent, '桂花龙井 冷泡茶包 15枚').waitFor()
  const brand = await signedIn(findEnterprise(world(), 'M1002').userId, { business: true })
  await openView(brand, 'ActivityEdit', { data: { code: goodsCalled('桂花龙井', 'M1002').code } })
  await button(brand, /^规格及库存/).click()
  await field(brand, '库存数').fill('200')
  await button(brand, '确认修改').click()
  await button(brand, '保存').click()
  await toastShown(brand, '保存成功')

  await agent.getByText('查看详情').click()
  await top(agent).getByTestId('goodsRow').filter({ hasText: '桂花龙井' }).getByText('查看变化').click()
  const line = agent.getByText('库存：由260减少->200（减少60）')
  assert.equal(await line.evaluate(one => getComputedStyle(one).color), 'rgb(94, 223, 129)')
  await picture(agent, 'publishing-changes')
  await agent.getByRole('dialog').getByText('编辑商品').click()
  await text(agent, '恢复货源图片').waitFor()
  await button(agent, /^规格及库存/).click()
  await text(agent, /^收益：¥/).waitFor()
  await field(agent, '零售价').fill('20')
  assert.equal(await field(agent, '库存数').count(), 0)
  await button(agent, '确认修改').click()
  await button(agent, '保存').click()
  await toastShown(agent, '收益必须大于0')
  await top(agent).getByTestId('skuWarning').waitFor()
  await field(agent, '零售价').fill('58')
  await button(agent, '确认修改').click()
  await tapUntil(button(agent, '保存'), text(agent, '代理价格变化商品'))
  const goods = goodsCalled('桂花龙井', 'M1003')
  assert.equal(goods.onshelfSkus[0].price, 5800)
  await button(agent, '更多').first().click()
  await top(agent).getByRole('menuitem', { name: '下架商品' }).click()
  await toastShown(agent, '下架成功')
  await button(agent, '返回').click()
  await until(() => goods.priceChanged === 0, 'the goods marked as read')
  await text(agent, goods.title).waitFor({ state: 'detached' })
})

test('a picture reaches its SKU, although another value was added while it uploaded', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'ActivityAndProductNew', { activityType: 'original' })
  await build(page, { 颜色: ['红', '蓝'], 尺码: ['S'] })
  await control('next', { path: '/remote/storage/picture/check', delay: 4000 })
  await card(page, '蓝-S').getByRole('button', { name: '添加' }).click()
  await choosePhoto(page)
  await addValue(page, '尺码', 'M')
  await card(page, '蓝-S').getByRole('button', { name: '更换' }).waitFor()
})

test('the form with a pick-up address publishes goods for the store', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'AddGood', { activityType: 'original' })
  await describeGoods(page, '门店果切')
  await fill(page, { 零售价: '15', 库存: '20' })
  await choosePathway(page, '到店商品')
  await top(page).getByPlaceholder('核销时间').fill('3')
  await text(page, '到店导航定位').scrollIntoViewIfNeeded()
  await picture(page, 'publishing-pickup')
  await button(page, '发布新建').click()
  await onScreen(page, 'Main')
  const { address } = showGoods(world(), goodsCalled('门店果切'), null)
  assert.equal(address, findEnterprise(world(), 'M1001').addr)
})

/** Searches the map that is open for a place far from its centre, and picks it: one nearby is already in the list below. */
const pickPlace = async (page: Page, name: string) => {
  const search = top(page).getByPlaceholder('搜索地点')
  await search.fill(name)
  await top(page).getByRole('button', { name }).last().click()
  await search.and(page.locator('[value=""]')).waitFor()
  await top(page).getByRole('button', { name }).last().click()
}

test('buyers are led to the place that was marked last, and the form names it', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'AddGood', { activityType: 'original' })
  await describeGoods(page, '自提果切')
  await fill(page, { 零售价: '15', 库存: '20' })
  await choosePathway(page, '到店商品')
  await top(page).getByPlaceholder('核销时间').fill('3')
  const destination = button(page, /^到店导航定位/)
  await destination.click()
  await pickPlace(page, '下沙大学城')
  await destination.getByText('朝晖路417号').waitFor()

  await text(page, '请添加收货地址').click()
  await top(page).getByPlaceholder('发货人').fill('许愿')
  await top(page).getByPlaceholder('手机号码').fill('13700000099')
  await text(page, '定位').click()
  await pickPlace(page, '滨江创意谷')
  await toastShown(page, '记得修改您的详细门牌号哟！')
  await top(page).getByPlaceholder('详细地址').fill('创意谷3幢')
  await text(page, '确定').click()
  await destination.getByText('浙江杭州滨江区创意谷3幢').waitFor()
  await picture(page, 'publishing-place')
  await button(page, '发布新建').click()
  await onScreen(page, 'Main')
  const { lng, lat } = showGoods(world(), goodsCalled('自提果切'), null)
  const marked = mappedPlaces(world()).find(({ title }) => title === '滨江创意谷')!
  assert.deepEqual({ lng, lat }, marked.location)
})

test('of 219 SKUs few are mounted, and the one that fails is scrolled into view', async () => {
  const values = Array.from({ length: 219 }, (_, i) => `色${i}`)
  const [{ code: specCode, name }] = specCatalogue
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'ProductNewSpecification', {
    speType: 'onSelf-original',
    skuArrData: {
      specList: specCatalogue,
      specificationArr: [{ index: 0, code: specCode, name, textArr: values.map(value => ({ text: value })) }],
      skuArr: values.map((value, i) => ({
        productSpecs: [{ specCode, value }],
        price: '5',
        stock: i === 200 ? '' : '1',
      })),
    },
  })
  await button(page, '保存').click()
  await toastShown(page, '请填写库存数量')
  const stock = card(page, '色200').getByLabel('库存')
  await until(() => stock.evaluate(one => one === document.activeElement), 'the focus in the empty stock')
  const { y } = (await stock.boundingBox())!
  assert.ok(y > 44 && y < 770, `at ${y}`)
  assert.ok((await top(page).getByTestId('skuCard').count()) <= 30)
})
