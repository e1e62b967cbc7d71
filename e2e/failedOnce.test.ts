/** One service fails while a screen opens. What a person can do there then brings all that is missing. */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Request } from 'playwright-core'
import { demoWorld } from '../server/core/testing'
import { showSource } from '../server/goods/show'
import { sourcesFor } from '../server/goods/sourceQuery'
import { drag } from './finger'
import { onScreen, openView, signedIn, tapUntil, toastShown, top, until, world } from './person'
import { settle } from './routes/screenChecks'
import { allVisits, CALLBACK, describeVisitor, paramsOf, type Visit } from './routes/visits'
import { back, tab, text } from './steps'

/** Nothing that a pull needs is asked for twice. */
const pull = async (page: Page) => {
  const calls: string[] = []
  const note = (request: Request) => {
    if (!request.url().includes('/brightloom/')) return
    calls.push(`${request.method()} ${request.url()} ${request.postData() ?? ''}`)
  }
  page.on('request', note)
  await drag(page, [180, 300], [180, 700])
  await until(() => calls.length, 'the calls of the pull')
  await settle(page)
  page.off('request', note)
  assert.deepEqual(calls.sort(), [...new Set(calls)])
}

const tapRetry = (page: Page) => top(page).getByRole('button', { name: /重新/ }).first().click()

const openSpecifications = (page: Page) => top(page).getByText('货源规格', { exact: true }).click()

/** A route, the path of the service that fails, what shows only with its answer, and what brings it. */
const CASES: [string, string, string | RegExp, typeof pull][] = [
  ['RealEstate', '/order/estate/list', '查看项目', pull],
  ['PermissionMerchantManager', '/remote/biz/user/merchant/permission/list', '完成订单', tapRetry],
  ['MerchantTakedownDetail', '/remote/merchant/info', '*', tapRetry],
  ['JoinDetail', '/remote/biz/service/help/center/info', /^提交订单后进入收银台/, tapRetry],
  ['ShoppingCart', '/order/cart/list', '立即结算', tapRetry],
  ['CustomerOrderDetail', '/order/batchOrder/info', '实付金额', tapRetry],
  ['CategoryManager', '/order/eventType/list', /^柑橘/, tapRetry],
  ['GroupGoodsManagement', '/order/eventType/eventTypeList', /^柑橘$/, pull],
  ['WarehouseManage', '/order/eventType/productTypeList', /^柑橘$/, pull],
  ['GroupGoodsDetail', '/order/product/specList', '瓷罐', openSpecifications],
  ['CopartnerDetailByCompany', '/order/teamManage/team/partnerInfo', '累计销售额(元)', tapRetry],
  ['MineAgent', '/remote/biz/user/agent/partner/mine/status', /^拒绝理由/, tapRetry],
  ['TeamManageIndex', '/order/teamManage/team/sale', /^[1-9]\d*\.\d\d$/, pull],
  ['MineBankCardList', '/remote/banker/card/list', '6688', tapRetry],
  ['HomeMerchantNewsPage', '/remote/task/tag/list', '食品生鲜', pull],
  ['MemberBalanceRecharge', '/order/merchantMemberBalance/getByMerchantCode', '200.00', pull],
  ['WorkCard', '/remote/biz/merchant/config/value/get', /^商品$/, pull],
]

const heals = async (page: Page, visit: Visit, [name, path, words, act]: (typeof CASES)[number]) => {
  const params = await paramsOf(visit, demoWorld(world()), new URL(page.url()).origin, CALLBACK)
  // All calls of the path: a screen may send two at once, and nobody knows which of them arrives first.
  const fails = (url: URL) => url.pathname.endsWith(path)
  await page.route(fails, route => route.fulfill({ status: 500, json: {} }))
  await openView(page, name, params)
  await settle(page)
  await page.unroute(fails)
  assert.equal(await top(page).getByText(words).count(), 0, `${words} shows without ${path}`)
  await act(page)
  await top(page).getByText(words).first().waitFor()
  await openView(page, 'Main')
}

const visitOf = ([name]: (typeof CASES)[number]) => allVisits.find(one => one.name === name)!
const visitorOf = (one: (typeof CASES)[number]) => describeVisitor(visitOf(one))

for (const visitor of new Set(CASES.map(visitorOf)))
  test(`what a failed service has left out comes back, for ${visitor}`, async () => {
    const cases = CASES.filter(one => visitorOf(one) === visitor)
    const { user, mode } = visitOf(cases[0])
    const page = await signedIn(user!, { business: mode === 'BUSINESS' })
    for (const one of cases)
      await heals(page, visitOf(one), one).catch(error => {
        throw new Error(`${one[0]}: ${error.message}`)
      })
  })

/** Lets a service fail while something is done. */
const without = async (page: Page, path: string, act: () => Promise<unknown>) => {
  const fails = (url: URL) => url.pathname.endsWith(path)
  await page.route(fails, route => route.fulfill({ status: 500, json: {} }))
  await act()
  await settle(page)
  await page.unroute(fails)
}

test('a card holder pulls the card goods into a list that did not know him', async () => {
  const page = await signedIn('1005')
  const goods = top(page).getByText('水果月卡 每周一箱')
  await without(page, '/clerk/status', () => openView(page, 'MerchantEventList', { code: 'M1001' }))
  assert.equal(await goods.count(), 0)
  await pull(page)
  await goods.waitFor()
})

test('an agent who could not read how his sources have changed is asked again', async () => {
  const page = await signedIn('2003', { business: true })
  const isUnread = () =>
    page.evaluate(async () => (await (globalThis as any).globalData()).d.updateProductPriceNotRead)
  await page.evaluate(async () =>
    (await (globalThis as any).globalData()).save('updateProductPriceNotRead', true),
  )
  await without(page, '/order/event/storePage', () => openView(page, 'AgentPriceChangeList'))
  await back(page)
  await onScreen(page, 'Main')
  assert.equal(await isUnread(), true)
})

test('a source can be applied for although its record did not load at first', async () => {
  const page = await signedIn('2003', { business: true })
  const data = showSource(world(), sourcesFor(world(), { keyword: '茉莉毛尖' })[0])
  await without(page, '/order/product/info', () => openView(page, 'GroupGoodsDetail', { data }))
  await tapUntil(text(page, '申请代理'), top(page).getByText('是否申请代理此货源'))
})

test('whose chats did not load reads so, and a pull brings them', async () => {
  const page = await signedIn('1001')
  await without(page, '/messenger/conversations', async () => {
    await tab(page, '消息').click()
    await toastShown(page, '重新连接失败，请稍后刷新重试')
  })
  await drag(page, [180, 300], [180, 700])
  await top(page).getByText('杭州青禾鲜果贸易有限公司').waitFor()
})
