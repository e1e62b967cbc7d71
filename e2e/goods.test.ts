import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { freightCalls, shelfCalls } from '../app/goods/calls'
import { openAgenciesOf } from '../server/agency/store'
import { findEnterprise } from '../server/enterprises/enterprises'
import { findTemplate } from '../server/freight/templates'
import { sourcesFor } from '../server/goods/sourceQuery'
import { findGoods, goodsStore } from '../server/goods/store'
import { lastSourceSharerOf } from '../server/radar/sharers'
import { callService } from './callService'
import { choosePathway } from './goodsSteps'
import { enterByPhone } from './login'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, button, inDialog, tab, text } from './steps'

const OWNER = '1002'
const ORANGES = '赣南脐橙'

const row = (page: Page, title: string) => top(page).getByTestId('goodsRow').filter({ hasText: title })
const template = (page: Page, name: string) =>
  top(page).getByTestId('freightTemplate').filter({ hasText: name })
const badge = async (page: Page, name: string) =>
  Number((await tab(page, name).innerText()).replace(/\D/g, ''))
const sourceCode = (keyword: string) => sourcesFor(world(), { keyword })[0].code

const fromMenu = async (page: Page, title: string, entry: string) => {
  await row(page, title).getByRole('button', { name: '更多' }).click()
  await row(page, title).getByRole('menuitem', { name: entry }).click()
}

const search = async (page: Page, text: string) => {
  await top(page).getByPlaceholder('请输入商品标题').fill(text)
  await button(page, '搜索').click()
}

test('an owner takes goods off the shelf, puts them back and deletes them', async () => {
  const page = await signedIn(OWNER, { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  await top(page).getByText('商品管理').click()
  await row(page, '').nth(1).getByRole('button', { name: '更多' }).click()
  await picture(page, 'goods-self')
  const before = [await badge(page, '已发布'), await badge(page, '已下架')]

  await search(page, ORANGES)
  await fromMenu(page, ORANGES, '下架商品')
  await toastShown(page, '下架成功')
  await row(page, ORANGES).waitFor({ state: 'detached' })
  await until(async () => (await badge(page, '已发布')) === before[0] - 1, 'the badge of the goods on sale')
  assert.equal(await badge(page, '已下架'), before[1] + 1)

  await tab(page, '已下架').click()
  await row(page, ORANGES).getByText('已下架').waitFor()
  await fromMenu(page, ORANGES, '上架商品')
  await toastShown(page, '上架成功')
  await top(page).getByPlaceholder('请输入商品标题').fill('')
  await tab(page, '其他').click()
  await row(page, '野生蓝莓果干').getByText('下架原因：描述与实物不符').waitFor()
  await picture(page, 'goods-off')

  await tab(page, '已发布').click()
  await fromMenu(page, ORANGES, '删除商品')
  await button(page, '确定').click()
  await toastShown(page, '删除成功')
  assert.equal(findGoods(world(), 'E10001').status, -1)

  await button(page, '新建商品').click()
  await top(page).getByText('发布自卖类型').waitFor()
  await picture(page, 'goods-new')
})

test('the newest chip wins, and of 500 rows few are mounted', async () => {
  const { events } = goodsStore(world())
  const model = findGoods(world(), 'E10001')
  for (let copy = 0; copy < 500; copy++)
    events.set(`X${copy}`, { ...model, code: `X${copy}`, title: `橙子${copy}号`, modifiedTime: -copy })
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true })
  await row(page, '').first().waitFor()
  await control('next', { path: '/order/event/storePage', delay: 1500 })
  const late = page.waitForResponse(response => /event\/storePage.*M1001C2/.test(response.url()))
  await tab(page, '葡萄莓果').click()
  await tab(page, '柑橘').click()
  await row(page, '安岳黄柠檬').waitFor()
  await late
  assert.equal(await row(page, '阳光玫瑰葡萄').count(), 0)

  await row(page, '安岳黄柠檬').hover()
  await until(async () => {
    assert.ok((await page.getByTestId('goodsRow').count()) <= 30)
    await page.mouse.wheel(0, 20_000)
    return (await row(page, '橙子499号').count()) > 0
  }, 'the last row')
})

test('a delegate publishes a draft, without the badges of his own', async () => {
  const page = await signedIn('1006', { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true, permissionCode: 'M1001' })
  await tab(page, '未发布').click()
  await fromMenu(page, '冬枣', '上架商品')
  await toastShown(page, '上架成功')
  assert.deepEqual([await badge(page, '已发布'), await button(page, '分类管理').count()], [0, 0])
  await button(page, '已结束').click()
  await row(page, '哈密瓜').getByTestId('unreadDot').waitFor()
  await row(page, '哈密瓜').getByRole('button', { name: '删除记录' }).click()
  await button(page, '确定').click()
  await top(page).getByText('努力加载完成，但列表空空如也').waitFor()
})

test('whoever deletes ended goods far down their list stays there', async () => {
  const { events } = goodsStore(world())
  const melon = [...events.values()].find(({ title }) => title.startsWith('哈密瓜'))!
  for (let copy = 1; copy <= 12; copy++)
    events.set(`X${copy}`, { ...melon, code: `X${copy}`, title: `甜瓜${copy}号`, modifiedTime: -copy })
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'EndedGoodsList', { showTitle: true })
  await row(page, '哈密瓜').hover()
  await until(async () => {
    await page.mouse.wheel(0, 20_000)
    return (await row(page, '甜瓜12号').count()) > 0
  }, 'the last row')
  await row(page, '甜瓜11号').getByRole('button', { name: '删除记录' }).click()
  await button(page, '确定').click()
  await row(page, '甜瓜11号').waitFor({ state: 'detached' })
  await row(page, '甜瓜12号').waitFor()
})

test('a delegate copies goods for the entrusted enterprise, whose address the form knows', async () => {
  const page = await signedIn('1006', { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true, permissionCode: 'M1001' })
  await fromMenu(page, ORANGES, '复制发布')
  await button(page, /^原价商品/).click()
  await choosePathway(page, '到店商品')
  await top(page).getByText(findEnterprise(world(), 'M1001')!.addr).waitFor()
  await choosePathway(page, '物流商品')
  await button(page, '发布商品').click()
  await onScreen(page, 'PageSelfGoods')
  const copies = [...goodsStore(world()).events.values()].filter(one => one.title.startsWith(ORANGES))
  assert.deepEqual(
    copies.map(one => one.storeCode),
    ['M1001', 'M1001'],
  )
})

test('a copy leads back to the list that it was made from, and its deadline can be chosen', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'PageSelfGoods', { showTitle: true })
  await button(page, '从已有货源新建').click()
  await onScreen(page, 'MerchantsChannelSourceManagement')
  await back(page)
  const rows = top(page).getByTestId('goodsRow')
  const highest = async () =>
    Math.min(...(await rows.evaluateAll(all => all.map(one => one.getBoundingClientRect().top))))
  await onScreen(page, 'PageSelfGoods')
  await takesTaps(page)
  await page.mouse.move(180, 500)
  await page.mouse.wheel(0, 200)
  await until(async () => (await highest()) < 100, 'the first row to leave the screen')
  await fromMenu(page, ORANGES, '复制发布')
  await button(page, /^原价商品/).click()
  await top(page).getByText('设置截止时间').waitFor()
  await button(page, '发布商品').click()
  await toastShown(page, '发布成功')
  await onScreen(page, 'PageSelfGoods')
  await until(async () => (await highest()) > 100, 'the copy in sight')
  await row(page, ORANGES).first().getByRole('button', { name: '编辑' }).click()
  await top(page).getByText('库存、运费等与另外1个在售商品共用').waitFor()
  await back(page)

  await button(page, '已结束').click()
  await row(page, '哈密瓜').getByRole('button', { name: '复制再发布' }).click()
  await button(page, /^原价商品/).click()
  await button(page, '发布商品').click()
  await onScreen(page, 'EndedGoodsList')

  await row(page, '哈密瓜').getByRole('button', { name: '复制再发布' }).click()
  await button(page, /^全民赚佣/).click()
  await button(page, '发布商品').click()
  await toastShown(page, '佣金金额未填写，请编辑商品规格及价格')
  const prices = button(page, /^规格及库存/)
  await until(async () => (await prices.boundingBox())!.y < 500, 'the form to go to the prices')
  await picture(page, 'goods-copy-refused')
})

test('a template is changed and reopens with its figures; another is created, and one deleted', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'FreightList')
  const edit = () => template(page, '按重量计费').getByRole('button', { name: '编辑' }).click()
  await edit()
  const typed = { 浙江首重: '1.5', 浙江首费: '8', 浙江续重: '1', 浙江续费: '2.5' }
  for (const [label, text] of Object.entries(typed)) await top(page).getByLabel(label).fill(text)
  await picture(page, 'freight-rules')
  await button(page, '保存').click()
  await toastShown(page, '更新成功')
  await onScreen(page, 'FreightList')
  await edit()
  const shown = await Promise.all(Object.keys(typed).map(label => top(page).getByLabel(label).inputValue()))
  assert.deepEqual(shown, ['1.5', '8.00', '1', '2.50'])
  const zhejiang = findTemplate(world(), 'F1002').payAreaList.find(one => one.provinceName === '浙江')!
  assert.deepEqual([zhejiang.proBasicNum, zhejiang.increaseNum, zhejiang.increasePrice], [1500, 1000, 250])
  await button(page, '返回').click()

  await button(page, '新增模板').click()
  await top(page).getByPlaceholder('请输入模板名称').fill('同城')
  await top(page).getByPlaceholder('请输入详细地址').fill('文三路1号')
  await button(page, '发货地区').click()
  for (const area of ['浙江', '杭州', '西湖区'])
    await page.getByRole('dialog').getByText(area).first().click()
  for (const name of ['浙江', '江苏', '江苏']) await top(page).getByRole('checkbox', { name }).click()
  await button(page, '保存').click()
  await page.getByText('江苏没有设置运费，将会包邮，确定保存吗？').waitFor()
  await picture(page, 'freight-free')
  await inDialog(page, '保存').click()
  await template(page, '同城').getByText('包邮 2 省 · 买家付邮 0 省 · 不配送 32 省').waitFor()

  await template(page, '按件计费').getByRole('button', { name: '删除' }).click()
  await top(page).getByText('您要删除的运费模板正在被2个仓储使用，').waitFor()
  await button(page, '坚持删除').click()
  await template(page, '按件计费').waitFor({ state: 'detached' })

  await template(page, '按重量计费').getByRole('button', { name: '使用情况' }).click()
  await fromMenu(page, '无锡水蜜桃', '下架仓储')
  await button(page, '确定').click()
  await row(page, '无锡水蜜桃').getByText('货源已下架').waitFor()
})

test('a category is added and one deleted, whose goods then stand under the others', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'GroupGoodsManagement')
  await tab(page, '柑橘').click()
  await button(page, '分类管理').click()
  await button(page, '新建分类').click()
  await button(page, '商品分类').click()
  await top(page).getByPlaceholder('请输入分类名称').fill('进口水果')
  await button(page, '确定').click()
  await top(page).getByText('进口水果').waitFor()
  await page.getByPlaceholder('请输入分类名称').waitFor({ state: 'detached' })
  // The same name within a minute would count as the same request, whose answer was lost.
  await control('clock', { milliseconds: 60_000 })
  await button(page, '新建分类').click()
  await button(page, '商品分类').click()
  await top(page).getByPlaceholder('请输入分类名称').fill('进口水果')
  await button(page, '确定').click()
  await toastShown(page, '添加分类失败，分类名称已存在')
  await page.getByPlaceholder('请输入分类名称').waitFor({ state: 'detached' })
  const others = () =>
    top(page)
      .getByText(/^其他（/)
      .last()
      .innerText()
  const before = await others()
  await button(page, '删除柑橘').click()
  await button(page, '确定').click()
  await toastShown(page, '删除成功')
  await until(async () => (await others()) !== before, 'the goods of 柑橘 among the others')
  await button(page, '返回').click()
  await row(page, '阳光玫瑰葡萄').waitFor()

  await button(page, '全部分类').click()
  await top(page).getByRole('button', { name: /^其他/ }).click()
  await row(page, '阳光玫瑰葡萄').waitFor({ state: 'detached' })
  await row(page, ORANGES).waitFor()
  await row(page, '安岳黄柠檬').waitFor()

  const eventTypeParams = { storeCode: 'M1001', excludeEmpty: 0 }
  await openView(page, 'MerchantCardCategorySelectPage', {
    merchantCode: 'M1001',
    bSelects: true,
    eventTypeParams,
  })
  await top(page).getByRole('checkbox', { name: '进口水果' }).click()
  await top(page).getByText('已选1个').waitFor()
})

test('an agent at its cap pays for a higher one, and applies', async () => {
  await control('hold', { kind: 'agency' })
  const page = await signedIn('2018', { business: true })
  const productCode = sourceCode('茉莉毛尖')
  await openView(page, 'GroupGoodsDetail', { productCode })
  await button(page, '货源规格').click()
  await top(page).getByText('¥78.00 - 108.00').waitFor()
  await top(page).getByRole('radio', { name: '瓷罐' }).click()
  await top(page).getByText('¥108.00').waitFor()
  await picture(page, 'source-specs')
  await until(async () => {
    await page.mouse.click(20, 200)
    return !(await page.getByText('货源规格详情').count())
  }, 'a tap beside the sheet to close it')

  const apply = async () => {
    await button(page, '申请代理').click()
    await button(page, '确定').click()
  }
  await apply()
  await button(page, '支付增加上限').click()
  await top(page).getByText('¥99.00').first().waitFor()
  await top(page).getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  await tapUntil(page.getByText('确认支付', { exact: true }), page.getByText('模拟微信支付'))
  await page.getByRole('button', { name: '支付', exact: true }).click()
  await onScreen(page, 'GroupGoodsDetail')
  await apply()
  await top(page).getByText('申请成功').waitFor()
  await button(page, '完成').click()
  await onScreen(page, 'Main')
  await openView(page, 'GroupGoodsDetail', { productCode })
  await button(page, '申请代理').click()
  await toastShown(page, '已申请代理')
})

test('a guest signs in to apply for a source, and whoever shared it is noted', async () => {
  const page = await person()
  const productCode = sourceCode('茉莉毛尖')
  await openView(page, 'GroupGoodsDetail', { productCode, userCode: 'U1005' })
  await button(page, '申请代理').click()
  await button(page, '手机登录').click()
  await enterByPhone(page, '13900000003')
  await button(page, /^购物环境/).click()
  await tapUntil(button(page, '申请代理'), top(page).getByText('是否申请代理此货源'))
  const visit = { productCode, buyerId: '2003', before: Number.POSITIVE_INFINITY }
  assert.equal(await until(() => lastSourceSharerOf(world(), visit)), '1005')
})

test('of two applications the agent withdraws one, and the brand accepts the other', async () => {
  const agent = await signedIn('2003', { business: true })
  await openView(agent, 'GroupGoodsManagement', { jumpTabName: 'PageAgentGoods' })
  await row(agent, '狮峰龙井').waitFor()
  await tab(agent, '待审核').click()
  await row(agent, '鲜榨橙汁').waitFor()
  await picture(agent, 'goods-applications')
  await row(agent, '鲜榨橙汁').getByRole('button', { name: '取消申请' }).click()
  await button(agent, '确定').click()
  await toastShown(agent, '取消申请成功')
  await row(agent, '鲜榨橙汁').waitFor({ state: 'detached' })

  const brand = await signedIn(OWNER, { business: true })
  await openView(brand, 'AgencyApplyManage', { agentCode: 'M1003' })
  await row(brand, '冻干草莓脆').waitFor()
  await button(brand, '编辑').click()
  await top(brand).getByRole('checkbox', { name: '全选' }).click()
  await row(brand, '冻干草莓脆').click()
  await onScreen(brand, 'GroupGoodsDetail')
  await brand.evaluate(async () => void (await (globalThis as any).globalData()).personalIntro('你好'))
  await back(brand)
  await picture(brand, 'agency-bulk')
  await button(brand, '接受代理').click()
  await top(brand).getByText('是否接受代理(1)').waitFor()
  await button(brand, '确定').click()
  await toastShown(brand, '新增代理成功')

  await until(async () => (await badge(agent, '待发布')) === 1, 'the pushed counter')
  await tab(agent, '待发布').click()
  await row(agent, '冻干草莓脆').getByRole('button', { name: '一键发布' }).waitFor()
  assert.equal(await row(agent, '').count(), 1)
  await until(async () => (await badge(agent, '待发布')) === 0, 'the counter once it is seen')

  await openView(agent, 'GroupApplicationForAgency')
  await row(agent, '青禾鲜果').getByRole('button', { name: '取消代理' }).click()
  await button(agent, '确定').click()
  await row(agent, '青禾鲜果').waitFor({ state: 'detached' })
  assert.ok(openAgenciesOf(world(), 'M1003').every(one => one.storeCode !== 'M1001'))
})

test('a buyer feels the shelf and the templates at once', async () => {
  const owner = await signedIn(OWNER)
  const buyer = await signedIn('1008')
  const look = async (route: string, params: object, expected: string | RegExp, count = 1) => {
    await openView(buyer, route, params)
    await top(buyer).getByText(expected).first().waitFor()
    assert.equal(await top(buyer).getByText(expected).count(), count)
    await button(buyer, '返回').click()
    await onScreen(buyer, 'Main')
  }
  await callService(owner, shelfCalls.eventUpdateStatus, 'E10001', 2)
  await look('ShoppingCart', {}, '已下架')
  await callService(owner, shelfCalls.eventUpdateStatus, 'E10001', 1)
  await callService(owner, freightCalls.logisics_delete, 'F1001')
  await look('MerchantProduct', { eventCode: 'E10001' }, /包邮$/)
})

test('a visitor goes from a source to the brand, its news and its goods by category', async () => {
  const page = await signedIn('2009', { business: true })
  await openView(page, 'GroupGoodsDetail', { productCode: sourceCode('茉莉毛尖') })
  await top(page).getByText('杭州龙坞茶业有限公司').first().click()
  await tab(page, '红茶').click()
  await text(page, '陈皮普洱 小青柑 12粒').waitFor()
  assert.equal(await text(page, '龙井茶酥 12枚').count(), 0)
  await button(page, '返回').click()
  await button(page, '点击查看商品').scrollIntoViewIfNeeded()
  await picture(page, 'source-news')
  await button(page, '点击查看商品').click()
  await tab(page, '茶器').click()
  await button(page, '分享').first().click()
  await top(page).getByText('朋友圈').waitFor()
  await button(page, '取消').click()
  await page.getByText('朋友圈').waitFor({ state: 'detached' })

  await openView(page, 'MerchantHomeCategorySelectPage', { merchantCode: 'M1002' })
  await top(page).getByRole('button', { name: /^绿茶/ }).click()
  await top(page).getByText('狮峰龙井').waitFor()
  await tab(page, '玩法').click()
  await picture(page, 'goods-play-types')
  assert.equal(await button(page, '名片商城').count(), 0)
  await button(page, '全民赚佣').click()
  await top(page).getByText('狮峰龙井').waitFor({ state: 'detached' })
  await top(page).getByText('龙坞龙井').waitFor()
})
