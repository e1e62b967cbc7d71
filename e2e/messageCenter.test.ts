import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addMessage, messagesOf } from '../server/messages/store'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  push,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'
import { tap } from './steps'

const [BUYER, OWNER, NEWCOMER] = ['1001', '1002', '1004']

/** Scrolls the list to its end; answers the texts of all rows that were passed. */
const scrollThrough = async (page: Page, last: string) => {
  const seen = new Set<string>()
  await page.mouse.move(180, 500)
  await until(async () => {
    const texts = await top(page).getByTestId('message').allInnerTexts()
    assert.equal(new Set(texts).size, texts.length)
    for (const text of texts) seen.add(text)
    await page.mouse.wheel(0, 500)
    return texts.some(text => text.includes(last))
  }, last)
  return [...seen]
}

test('after two deletions all other messages are listed; deleting all of nothing deletes nothing', async () => {
  for (let i = 1; i <= 45; i++) {
    const message = { msgType: 'msg.type.other', title: '通知', content: `第${i}号`, isRead: 1 }
    addMessage(world(), {
      ...message,
      userId: NEWCOMER,
      box: 'system',
      role: 'customer',
      createdTime: Date.now() - i * 1000,
    })
  }
  const page = await signedIn(NEWCOMER)
  await openView(page, 'MessageCenterList')
  for (const text of ['第1号', '第3号']) {
    await top(page).getByText(text).click({ delay: 700 })
    await page.getByRole('button', { name: '确定' }).click()
    await page.getByText(text).waitFor({ state: 'detached' })
    await page.getByText('确定删除这条消息吗？').waitFor({ state: 'detached' })
  }
  assert.equal((await scrollThrough(page, '第45号')).length, 43)

  await page.getByLabel('筛选 全部消息').click()
  await tap(page, '订单消息')
  await picture(page, 'messages-filter')
  await tap(page, '完成')
  await page.getByText('暂无消息').waitFor()
  await page.getByLabel('全部删除').click()
  await page.getByRole('button', { name: '确定' }).click()
  await until(async () => (await control('received')).some((one: any) => one.params?.ids === '[]'))
  assert.equal(messagesOf(world(), NEWCOMER, 'system').length, 43)
})

test('reading all leaves the dots; a fee coupon leads to the renewal; rows of every look are drawn', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'MessageCenterList')
  await tap(page, '全部已读')
  await until(() => messagesOf(world(), OWNER, 'system').every(one => one.isRead))
  await until(async () => (await page.getByTestId('unread').count()) === 3)
  await tap(page, '年费优惠券')
  await onScreen(page, 'MerchantRenew')
  await pressEscape(page)
  await top(page).getByText('查看更多打赏记录').first().click()
  await onScreen(page, 'WalletBillList')
  await pressEscape(page)
  await onScreen(page, 'MessageCenterList')
  await picture(page, 'messages-rows')
  await scrollThrough(page, '入驻费已到账')
})

test("a look at goods becomes a visitor message of their owner's, which leads back to them", async () => {
  const buyer = await signedIn(BUYER)
  await openView(buyer, 'MerchantProduct', { eventCode: 'E10001' })
  await until(() => messagesOf(world(), OWNER, 'visitor').length === 26)
  const page = await signedIn(OWNER, { business: true })
  await page.getByRole('tab', { name: /消息/ }).click()
  await tap(page, '访客消息')
  const row = page.getByTestId('visitor-message').filter({ hasText: '林晓岚' })
  assert.match(await row.innerText(), /客户来源app阅览[\s\S]*13\*{6}001/)
  await until(() => messagesOf(world(), OWNER, 'visitor').every(one => one.isRead))
  await row.getByText('查看了你的商品').click()
  await onScreen(page, 'MerchantProduct')
})

const openQuestion = async (page: Page) => {
  await openView(page, 'ServiceIndex')
  await tap(page, '我是"普通用户"')
  await tap(page, '订单怎么付款？')
  await top(page).getByText('提交订单后进入收银台').waitFor()
}

test('an unsolved question leads to feedback, which is answered; the verdict stays', async () => {
  await control('hold', { kind: 'feedback' })
  const page = await signedIn(NEWCOMER)
  await openQuestion(page)
  await tap(page, '没解决')
  await tap(page, '找不到解决方法？意见反馈')
  await page.getByPlaceholder('不能愉快地使用现有功能').fill('收银台打不开')
  await tap(page, '提交')
  await onScreen(page, 'JoinDetail')
  await pressEscape(page)
  await tap(page, '我的反馈')
  await top(page).getByText('等待客服解答').waitFor()
  await control('feedbackReply', { id: 4, text: '请更新后重试' })
  await tap(page, '有新回复')
  await page.getByText('客服回复：请更新后重试').waitFor()

  const again = await signedIn(NEWCOMER)
  await openQuestion(again)
  await tap(again, '解决了')
  await toastShown(again, '不能重复选择')

  const other = await signedIn(BUYER)
  await openQuestion(other)
  await tap(other, '没解决')
  await other.getByText('找不到解决方法？意见反馈').waitFor()
})

test('an owner switches roles, finds his after-sales, pages through questions and shares an answer', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'ServiceCore', { type: 1 })
  await tap(page, '订单售后')
  await top(page)
    .getByRole('tab', { name: /退款售后/, selected: true })
    .waitFor()
  await pressEscape(page)
  await tap(page, '切换身份')
  await tap(page, '怎么挑选商品并下单？')
  await page.locator('video').waitFor()
  await picture(page, 'help-video', { atOnce: true })
  await page.getByLabel('分享').click()
  await page.getByText('朋友圈').waitFor()
  await picture(page, 'help-share', { atOnce: true })
  const shared = await page.evaluate(async () => (await fetch('/share/answer?pageId=9001')).text())
  assert.match(shared, /订单怎么付款？/)
  await tap(page, '取消')

  await openView(page, 'HelpCenterHome')
  await tap(page, '配送售后')
  await tap(page, '各地配送')
  await onScreen(page, 'JoinDetailList')
  await top(page).getByText('在北京可以到店自提吗？').hover()
  await until(async () => {
    await page.mouse.wheel(0, 1500)
    return top(page).getByText('在石家庄可以到店自提吗？').isVisible()
  })
})

test('an open list takes in a message that arrives', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'MessageCenterList')
  await top(page).getByTestId('message').first().waitFor()
  addMessage(world(), {
    userId: BUYER,
    box: 'system',
    role: 'customer',
    msgType: 'msg.type.other',
    title: '通知',
    content: '刚刚到达',
    isRead: 0,
    createdTime: Date.now(),
  })
  await push('push', { userId: BUYER, type: 'msgTips' })
  await top(page).getByTestId('message').first().getByText('刚刚到达').waitFor()
})
