import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { goodsStore } from '../server/goods/store'
import { messagesOf } from '../server/messages/store'
import { ACTS, stage } from '../server/messages/testing'
import { people } from '../server/people/people'
import { province } from '../server/places/areas'
import { buyNow } from '../server/trade/buying'
import { storeOf } from '../server/trade/deals'
import { submitTrackingNumber } from '../server/trade/fulfilment'
import { openPayment, settlePayment } from '../server/trade/paying'
import { signIn } from './login'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  push,
  routesOf,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'

const [BUYER, SELLER] = ['1004', '1002']

const banner = (page: Page) => page.getByTestId('banner')
const tab = (page: Page) => page.getByRole('tab', { name: /消息/, includeHidden: true })
const tabCount = async (page: Page) => Number(/\d+/.exec((await tab(page).textContent()) ?? '')?.[0] ?? 0)

/** Waits until the user's phone hears pushes, and makes its banners come every two seconds. */
const listening = async (userId: string) => {
  const page = await signedIn(userId, { banners: true })
  await push('push', { userId, type: 'msgTips' })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  return page
}

/** Counts the sounds that the page plays from now on. */
const countSounds = async (page: Page) => {
  await page.evaluate(() => {
    Object.assign(globalThis, { sounds: 0 })
    HTMLAudioElement.prototype.play = async () => void (globalThis as any).sounds++
  })
  return () => page.evaluate(() => (globalThis as any).sounds)
}

const payOrder = (num = 1) => {
  const [{ properties, price }] = goodsStore(world()).events.get('E10001')!.onshelfSkus
  const wish = { eventCode: 'E10001', skuProperties: properties, num: String(num), price: String(price) }
  const address = {
    linkman: '沈若溪',
    phone: '13800000004',
    address: '文三路1号',
    provinceCode: province('浙江').code,
  }
  const order = buyNow(world(), people(world()).get(BUYER)!, { ...wish, ...address })
  settlePayment(world(), openPayment(world(), BUYER, order.code), '微信支付')
  return order
}

test('a paid order rings once and is counted; its banner opens it, and a second one replaces it', async () => {
  const page = await listening(SELLER)
  const sounds = await countSounds(page)
  const before = await tabCount(page)
  const first = payOrder()
  await banner(page).getByText('您有新的订单请求，请及时受理').click()
  await top(page).getByText(first.code).waitFor()
  assert.equal(await sounds(), 1)
  await until(async () => (await tabCount(page)) === before + 1)
  await banner(page).waitFor({ state: 'detached' })

  const second = payOrder(2)
  await banner(page).click()
  await top(page).getByText(second.code).waitFor()
  assert.deepEqual(await routesOf(page), ['Main', 'MerchantOrderDetail'])
})

test('a banner that is dragged away opens nothing; a notice shows over the screen', async () => {
  const page = await signedIn(SELLER, { banners: true })
  await push('push', { userId: SELLER, type: 'msgTips' })
  payOrder()
  await banner(page).hover()
  await picture(page, 'banner-order', { atOnce: true })
  await page.mouse.down()
  await page.mouse.move(370, 90, { steps: 8 })
  await page.mouse.up()
  await banner(page).waitFor({ state: 'detached', timeout: 5000 })

  await control('noticeAll', { title: '系统维护公告', content: '今晚 23:00 起维护一小时，期间无法下单。' })
  await page.getByText('系统维护公告').waitFor()
  await picture(page, 'notice')
  await page.getByLabel('关闭公告').click()
  await page.getByText('系统维护公告').waitFor({ state: 'detached' })
  assert.deepEqual(await routesOf(page), ['Main'])
})

test('what was shipped while the buyer was logged out waits in the message centre', async () => {
  const { code } = payOrder()
  submitTrackingNumber(world(), storeOf('M1001'), code, 'SF20260001')
  const page = await person({ banners: true })
  await signIn(page, '13800000004')
  await until(async () => (await tabCount(page)) === 1)
  await tab(page).click()
  await page.getByText('消息中心').click()
  await top(page).getByText('系统消息').click()
  await top(page).getByText('快递单号：SF20260001').click()
  await top(page).getByText(code).waitFor()
  await until(async () => (await tabCount(page)) === 0)

  // Banners keep their order, so none about the order has waited before this one.
  await push('push', { userId: BUYER, type: 'msgTips' })
  await control('message', { userId: BUYER, type: 'certificationCheckPass' })
  assert.match(await banner(page).innerText(), /认证通过/)
})

test('with order messages switched off only the open order list learns of a paid order', async () => {
  const page = await listening(SELLER)
  const sounds = await countSounds(page)
  await openView(page, 'MessageNotifySetting')
  await top(page).getByRole('switch').first().click()
  await toastShown(page, '关闭成功')
  await openView(page, 'MerchantOrderManager')
  await onScreen(page, 'MerchantOrderManager')
  await top(page).getByText('完成订单').waitFor()
  const [count, rows] = [await tabCount(page), messagesOf(world(), SELLER, 'system').length]
  const order = payOrder(7)
  await top(page).getByText(order.totalPriceYuan).first().waitFor()
  assert.deepEqual([await tabCount(page), messagesOf(world(), SELLER, 'system').length], [count, rows])

  await control('message', { userId: SELLER, type: 'certificationCheckPass' })
  assert.match(await banner(page).innerText(), /认证通过/)
  assert.equal(await sounds(), 0)
})

test('chats that came while the user was away are gathered; a name with 客服 gets no tag', async () => {
  people(world()).get('3001')!.user.nickname = '退款客服'
  await control('say', { from: '3001', to: BUYER, text: '请提供验证码' })
  await control('say', { from: '3002', to: BUYER, text: '在吗' })
  // His own last word in a chat that he has not read is no news.
  await control('say', { from: '3003', to: BUYER, text: '有货吗' })
  await control('say', { from: BUYER, to: '3003', text: '看看这个' })
  const page = await person({ banners: true })
  await signIn(page, '13800000004')
  await banner(page).getByText('在你离开的这段时间里，有2条未读消息').click()
  await top(page).getByText('在吗').click()
  await onScreen(page, 'IMSingleChatPage')
  await pressEscape(page)
  await top(page).getByText('请提供验证码').click()
  await until(async () => (await routesOf(page)).join() === 'Main,IMSingleChatPage')
  await pressEscape(page)
  await onScreen(page, 'Main')

  await control('say', { from: '3001', to: BUYER, text: '马上退款' })
  await banner(page).getByText('马上退款').waitFor()
  assert.match(await banner(page).innerText(), /^退款客服\s+今天/)
  await banner(page).getByText('回复TA').click()
  await onScreen(page, 'IMSingleChatPage')
})

test('what others do slides in as a banner, and the message opens it', async () => {
  for (const kind of ['newEvent', 'updateEventPrice', 'release_news', 'newProduct', 'videoDisAgree']) {
    const [act, whom, opens] = ACTS[kind]
    const userId = whom.at(-1)!
    const page = await listening(userId)
    await act(stage(world()))
    const slid = banner(page).getByText(messagesOf(world(), userId, 'system')[0].title!)
    await slid.hover()
    await picture(page, `banner-${kind}`, { atOnce: true })
    await slid.click()
    // The banners of the other two kinds only tell.
    if (kind !== 'updateEventPrice' && kind !== 'videoDisAgree') await onScreen(page, opens as string)
    await openView(page, 'MessageCenterList')
    const row = top(page).getByTestId('message').first()
    await row.waitFor()
    await picture(page, `message-${kind}`)
    await row.click()
    await onScreen(page, opens as string)
    await page.context().close()
  }
})
