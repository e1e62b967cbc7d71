import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { livingCards } from '../server/cards/cards'
import { sharerOf } from '../server/radar/sharers'
import { visits } from '../server/radar/visits'
import { releaseCustomer } from '../server/team/customerLinks'
import { sales } from '../server/team/sales'
import { shares } from '../server/trade/shares'
import { enterByPhone } from './login'
import { onScreen, openView, person, picture, signedIn, top, until, world } from './person'
import { codeIn, scan, send } from './shareSteps'
import { back, backToTabs, button, placeOrder, sees, tab, tap, text } from './steps'

const [SHARER, FRIEND, GOODS] = ['1001', '1002', 'E10006']
/** He has an address. */
const BUYER = SHARER

/** Opens the link as a browser does, and answers the code that its page shows for the app's scanner. */
const codeBehind = async (page: Page, link: string) => {
  const browser = await page.context().newPage()
  await browser.goto(link)
  await browser.getByText(/扫一扫打开/).waitFor()
  await picture(browser, 'shared-goods-page')
  const address = browser.url()
  await browser.close()
  return address
}

test('whichever way goods are shared, the platform hears whose link led to them', async () => {
  const page = await signedIn(SHARER)
  const friend = await signedIn(FRIEND)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const share = async (channel: string) => {
    await backToTabs(page)
    await openView(page, 'MerchantProduct', { eventCode: GOODS })
    await sees(page, '加入购物车')
    await top(page).getByLabel('分享', { exact: true }).click()
    await button(page, channel).click()
  }
  const arrives = async (way: string) => {
    await onScreen(friend, 'MerchantProduct')
    const isHers = (one: { visitorId: string; kind: string }) =>
      one.visitorId === FRIEND && one.kind === 'goods'
    const visit = await until(() => visits(world()).find(isHers))
    assert.deepEqual([visit.thingId, sharerOf(world(), visit)], [GOODS, SHARER], way)
    await backToTabs(friend)
    visits(world()).length = 0
  }
  visits(world()).length = 0

  await share('链接')
  const link: string = (await send(page)).message.webpageUrl
  await scan(friend, await codeBehind(page, link))
  await arrives('链接')

  await share('微信')
  const { path } = (await send(page)).message
  // The mini program opens what the same record holds.
  await scan(friend, `${link.split('?')[0]}?${path.split('?')[1]}`)
  await arrives('微信')

  await share('短信')
  const message = await top(page)
    .getByText(/可点击http/)
    .innerText()
  await button(page, '取消').last().click()
  await scan(friend, await codeBehind(page, message.split('可点击')[1]))
  await arrives('短信')

  await share('海报')
  await sees(page, '商品海报')
  await page.getByTestId('loading').waitFor({ state: 'detached' })
  const download = page.waitForEvent('download')
  await button(page, '保存到本地').click()
  await scan(friend, (await codeIn(page, await download))!)
  await arrives('海报')
  await back(page)

  await share('企业群')
  await onScreen(page, 'shareIm')
  await text(page, '杭州青禾鲜果贸易有限公司').click()
  await button(page, '发送').click()
  await sees(page, '已发送')
  await openView(friend, 'IMSingleChatPage', { data: { userId: SHARER } })
  await top(friend).getByText('智利车厘子 JJJ级').last().click()
  await arrives('企业群')
})

test('shared goods that a guest scans open as soon as he has signed in', async () => {
  const page = await signedIn(SHARER)
  await openView(page, 'MerchantProduct', { eventCode: GOODS })
  await sees(page, '加入购物车')
  await top(page).getByLabel('分享', { exact: true }).click()
  await button(page, '链接').click()
  const guest = await person()
  await scan(guest, (await send(page)).message.webpageUrl)
  await button(guest, '手机登录').click()
  await enterByPhone(guest, '13800000002')
  await onScreen(guest, 'MerchantProduct')
})

/** Buys the goods on the screen; answers who sold them, and who earns what. */
const buy = async (buyer: Page) => {
  const before = sales(world()).length
  await onScreen(buyer, 'MerchantProduct')
  await tap(buyer, '立即购买')
  await placeOrder(buyer)
  await buyer.getByText('模拟微信支付').waitFor()
  await buyer.getByRole('button', { name: '支付', exact: true }).last().click()
  const { merchantCode, commissions } = await until(() => sales(world())[before])
  await backToTabs(buyer)
  return [merchantCode, ...commissions.map(({ userId, amount }) => `${userId} ${amount}`)]
}

test('a partner is paid for card goods that she shares from a list, also when the friend returns without her link', async () => {
  const partner = await signedIn('1005', { business: true })
  const friend = await signedIn(BUYER)
  releaseCustomer(world(), 'M1001', BUYER)
  await openView(partner, 'MerchantEventList', { code: 'M1001' })
  const goods = top(partner).getByTestId('goods-cell').filter({ hasText: '水果月卡 每周一箱' })
  await goods.getByLabel('分享').click()
  await button(partner, '链接').click()
  const link: string = (await send(partner)).message.webpageUrl
  await scan(friend, link)
  await onScreen(friend, 'MerchantProduct')
  const { eventCode } = await until(
    () => visits(world()).findLast(one => one.visitorId === BUYER && one.kind === 'goods')?.record,
  )
  await backToTabs(friend)
  await openView(friend, 'MerchantProduct', { eventCode })
  assert.deepEqual(await buy(friend), ['M1001', '1005 600', '1006 1000'])
})

test('a partner is paid for card goods that he shares from the card of a colleague', async () => {
  const partner = await signedIn('3001', { business: true })
  const friend = await signedIn(BUYER)
  releaseCustomer(world(), 'M1001', BUYER)
  const { id } = livingCards(world()).find(card => card.userId === '1005' && card.merchantCode === 'M1001')!
  await openView(partner, 'WorkCard', { id })
  await top(partner).getByLabel('分享商品').first().click()
  await button(partner, '链接').click()
  await scan(friend, (await send(partner)).message.webpageUrl)
  assert.deepEqual(await buy(friend), ['M1001', '3001 600', '3001 1000'])
})

test('goods that are shared from a list or as a favourite bring the discount that the panel names', async () => {
  const page = await signedIn(BUYER)
  const sent = async (eventCode: string) => {
    await sees(page, /^分享优惠\d+元$/)
    await button(page, '微信').click()
    await send(page)
    await until(() => shares(world()).some(one => one.userId === BUYER && one.eventCode === eventCode))
  }
  await openView(page, 'MerchantEventList', { code: 'M1001' })
  await top(page).getByTestId('goods-cell').filter({ hasText: '烟台红富士苹果' }).getByLabel('分享').click()
  await sent('E10004')

  await openView(page, 'MyFavorite')
  await tab(page, '商品').click()
  const jeans = top(page).getByTestId('favorite-row').filter({ hasText: '高腰直筒牛仔裤' })
  await jeans.getByLabel('更多操作').click()
  await button(page, '分享').last().click()
  await sent('E10076')
})

test('an agent who sends the live room of her brand into a chat sells the goods of her own shop there', async () => {
  const agent = await signedIn('2003', { business: true })
  const friend = await signedIn(BUYER)
  await openView(agent, 'LivePalyRoomView', { userId: '2002', code: 'M1002' })
  await button(agent, '分享').last().click()
  await sees(agent, '分享杭州一盏餐饮管理有限公司的直播间')
  await button(agent, '企业群').click()
  await onScreen(agent, 'shareIm')
  const shareData = await agent.evaluate(
    async () => (await (globalThis as any).globalData()).d.scenes.at(-1).route.params.data,
  )
  await openView(agent, 'IMSingleChatPage', { data: { userId: BUYER }, shareData })
  await sees(agent, '已发送')
  await openView(friend, 'IMSingleChatPage', { data: { userId: '2003' } })
  await top(friend).getByText(/直播/).last().click()
  await onScreen(friend, 'LivePalyRoomView')
  await button(friend, '商品').click()
  await text(friend, /龙井/).first().click()
  assert.deepEqual(await buy(friend), ['M1003', '2003 1000'])
})
