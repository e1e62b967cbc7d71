import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { inboxOf } from '../server/messenger/inboxes'
import { redEnvelopes } from '../server/messenger/redEnvelopes'
import { DEVICES, isOnDesk } from './desk'
import { signIn } from './login'
import {
  control,
  onScreen,
  openView,
  PHONE,
  picture,
  pressEscape,
  restart,
  routesOf,
  signedIn,
  takesTaps,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back } from './steps'

const [BUYER, SELLER, NEWCOMER, PARTNER] = ['1001', '1002', '1004', '1006']
const GROUP = '100001'

const isConnected = (userId: string) => until(async () => (await control('messenger', { userId })) > 0)

const chatWith = async (userId: string, peer: string, desk = false) => {
  const page = await signedIn(userId, { desk })
  await openView(page, 'IMSingleChatPage', { data: { userId: peer, nickname: '对方' } })
  await onScreen(page, 'IMSingleChatPage')
  return page
}

const inGroup = async (userId: string) => {
  const page = await signedIn(userId)
  await openView(page, 'IMGroupChatPage', { data: { groupId: GROUP } })
  await top(page)
    .getByText(/^\(\d+\)$/)
    .waitFor()
  return page
}

const write = async (page: Page, text: string) => {
  await top(page).getByLabel('消息内容').fill(text)
  if (isOnDesk(page)) await page.keyboard.press('Enter')
  else await top(page).getByText('发送', { exact: true }).click()
}

const bubble = (page: Page, text: string) => top(page).getByText(text, { exact: true })
const messagesOf = (userId: string, conversation: string) =>
  inboxOf(world(), userId).get(conversation)?.messages ?? []
const openTab = (page: Page) => page.getByRole('tab', { name: /消息/ }).click()

const choose = async (page: Page, text: string, entry: string) => {
  await bubble(page, text).last().click({ delay: 700 })
  await bubble(page, entry).click()
}

for (const { desk, where } of DEVICES)
  test(`three texts raise the count, show in the list and the chat, and stay read, ${where}`, async () => {
    const seller = await signedIn(SELLER, { desk })
    const tab = seller.getByRole('tab', { name: /消息/ })
    const buyer = await chatWith(NEWCOMER, SELLER, desk)
    const count = async () => Number(/\d+/.exec(await tab.innerText())?.[0] ?? 0)
    const before = await count()
    for (const text of ['50%', '有优惠吗', '我想买两箱']) await write(buyer, text)
    await until(async () => (await count()) === before + 3)
    await tab.click()
    await seller.getByText('[3条未读]我想买两箱').waitFor()
    await picture(seller, 'chat-sessions')
    await seller.getByText('[3条未读]我想买两箱').click()
    await bubble(seller, '50%').waitFor()
    await top(seller).getByLabel('更多').click()
    await picture(seller, 'chat-more')
    await restart(seller)
    await openTab(seller)
    await seller.getByText('我想买两箱', { exact: true }).click()
    await bubble(seller, '50%').waitFor()
  })

test('whoever was offline gets what he missed once, without what was recalled', async () => {
  const page = await chatWith(NEWCOMER, SELLER)
  await control('messenger', { userId: NEWCOMER, offline: true })
  await write(page, '发不出去')
  await top(page).getByLabel('发送失败').waitFor()
  const ids = []
  for (const text of ['第一句', '第二句', '第三句'])
    ids.push(await control('say', { from: SELLER, to: NEWCOMER, text }))
  await control('recall', { from: SELLER, to: NEWCOMER, messageId: ids[1] })
  await control('messenger', { userId: NEWCOMER, offline: false })
  await bubble(page, '第三句').waitFor()
  await isConnected(NEWCOMER)
  assert.deepEqual(
    (
      await top(page)
        .getByText(/^第.句$/)
        .allInnerTexts()
    ).sort(),
    ['第一句', '第三句'].sort(),
  )
  await write(page, '现在好了')
  await until(() => messagesOf(SELLER, NEWCOMER).length === 3)
  assert.equal(await top(page).getByLabel('发送失败').count(), 1)

  await restart(page)
  await openTab(page)
  await page.getByText('现在好了', { exact: true }).click()
  await picture(page, 'chat-failed')
  await top(page).getByLabel('发送失败').click()
  await page.getByText('重新发送', { exact: true }).click()
  await until(() => messagesOf(SELLER, NEWCOMER).at(-1)?.envelope.text === '发不出去')
  await top(page).getByLabel('发送失败').waitFor({ state: 'detached' })
  await top(page).getByLabel('表情').click()
  await picture(page, 'chat-emoji')
  // The back key closes the panel and leaves the chat open.
  await pressEscape(page)
  await page.getByText('😬').waitFor({ state: 'detached' })
  await onScreen(page, 'IMSingleChatPage')
})

test('a long chat opens at its end, shows every kind, and pages back with few rows mounted', async () => {
  const page = await signedIn(BUYER)
  await openTab(page)
  await page.getByText(/\[3条未读\]/).click()
  await bubble(page, '收到后记得先通风，别急着放冰箱').hover()
  await picture(page, 'chat-end')
  await top(page).getByLabel('语音 3秒').click()
  await top(page).getByLabel('语音 3秒 播放中').waitFor()
  for (const step of [1, 2, 3]) {
    await page.mouse.wheel(0, -640)
    await picture(page, `chat-kinds-${step}`)
  }
  await until(async () => {
    await page.mouse.wheel(0, -3000)
    return bubble(page, '没有更多了').isVisible()
  })
  assert.ok((await top(page).getByTestId('chat-row').count()) <= 60)
})

test('a group opens at its newest message, and stays there when its names come late', async () => {
  const senders = [PARTNER, '3001', '3002', '3003']
  for (let i = 1; i <= 40; i++)
    await control('say', { from: senders[i % senders.length], to: GROUP, text: `第${i}条` })
  await control('next', { path: '/im/group/info', delay: 1500 })
  const page = await signedIn(SELLER)
  await openTab(page)
  await page.getByText(/第40条/).click()
  await onScreen(page, 'IMGroupChatPage')
  await bubble(page, '第40条').waitFor()
  await page.getByText('白鹭', { exact: true }).last().waitFor()
  const fromEnd = () =>
    top(page)
      .getByTestId('chat-list')
      .evaluate(({ scrollHeight, scrollTop, clientHeight }) => scrollHeight - scrollTop - clientHeight)
  await until(async () => Math.abs(await fromEnd()) < 2, 'the newest message')
  await picture(page, 'chat-late-names')
  assert.ok(Math.abs(await fromEnd()) < 2)
})

test('a chat keeps its place behind another screen, also when a message comes meanwhile', async () => {
  for (let i = 1; i <= 40; i++) await control('say', { from: SELLER, to: BUYER, text: `第${i}条` })
  const page = await chatWith(BUYER, SELLER)
  await bubble(page, '第40条').hover()
  const row = bubble(page, '第28条')
  await row.hover()
  const isInView = async () => {
    const y = (await row.boundingBox())?.y ?? -1
    return y > 0 && y < PHONE.height
  }
  await until(isInView)
  const height = () => page.getByTestId('chat-list').evaluate(list => list.scrollHeight)
  const before = await height()
  await openView(page, 'Setting')
  await onScreen(page, 'Setting')
  await control('say', { from: SELLER, to: BUYER, text: '第41条' })
  await until(async () => (await height()) !== before, 'the new message')
  await back(page)
  await onScreen(page, 'IMSingleChatPage')
  await picture(page, 'chat-place')
  await until(isInView, 'the row that was in view')
})

test('what is written and taken back in a chat also changes the same chat below it', async () => {
  const page = await chatWith(NEWCOMER, SELLER)
  await write(page, '桃子熟了吗')
  await until(() => messagesOf(SELLER, NEWCOMER).length === 1)
  await top(page).getByLabel('消息内容').fill('还有货吗')
  await openView(page, 'IMSingleChatPage', { data: { userId: SELLER, nickname: '上面' } })
  await bubble(page, '上面').first().waitFor()
  await write(page, '还有货吗')
  await until(() => messagesOf(SELLER, NEWCOMER).length === 2)
  await choose(page, '桃子熟了吗', '撤回')
  await bubble(page, '桃子熟了吗').waitFor({ state: 'detached' })
  await back(page)
  await bubble(page, '对方').first().waitFor()
  await bubble(page, '还有货吗').waitFor()
  assert.equal(await bubble(page, '桃子熟了吗').count(), 0)
  assert.equal(await top(page).getByLabel('消息内容').inputValue(), '')
})

test('pictures picked together and a voice message arrive; a short tap sends nothing', async () => {
  const receiver = await chatWith(SELLER, NEWCOMER)
  const page = await chatWith(NEWCOMER, SELLER)
  await top(page).getByLabel('更多').click()
  const chooser = page.waitForEvent('filechooser')
  await bubble(page, '图片').click()
  await (await chooser).setFiles(['cake', 'tea', 'shoes'].map(name => `server/assets/demo/${name}.jpg`))
  await until(async () => (await top(receiver).getByTestId('chat-image').count()) === 3)
  assert.equal(new Set(messagesOf(SELLER, NEWCOMER).map(({ envelope }) => envelope.text)).size, 3)

  await top(page).getByLabel('语音', { exact: true }).click()
  await takesTaps(page)
  // The notice is gone after half a second.
  const notice = () => document.body.textContent!.includes('说话时间太短')
  const seen = page.waitForFunction(notice, undefined, { polling: 50 })
  await bubble(page, '按下 说话').click({ delay: 100 })
  await seen
  await bubble(page, '按下 说话').click({ delay: 3600 })
  await top(receiver)
    .getByLabel(/^语音 \d秒$/)
    .click()
  await top(receiver)
    .getByLabel(/播放中/)
    .waitFor()
  assert.equal(messagesOf(SELLER, NEWCOMER).length, 4)
  await picture(receiver, 'chat-media')
})

test('a voice message arrives, even if holding its button is the first thing done since the start', async () => {
  const page = await chatWith(NEWCOMER, SELLER)
  await top(page).getByLabel('语音', { exact: true }).click()
  await takesTaps(page)
  await bubble(page, '按下 说话').click({ delay: 3600 })
  await until(() => messagesOf(SELLER, NEWCOMER).length === 1)
})

test('a group message forwarded to one person is a copy of its own', async () => {
  const page = await inGroup(SELLER)
  await control('say', { from: PARTNER, to: GROUP, text: '周五开会' })
  await choose(page, '周五开会', '转发')
  await bubble(page, '林晓岚').click()
  await picture(page, 'chat-forward')
  await bubble(page, '发送').click()
  await toastShown(page, '转发成功')
  const copy = messagesOf(BUYER, SELLER).at(-1)!
  assert.deepEqual([copy.envelope.text, copy.envelope.groupId], ['周五开会', undefined])
  await onScreen(page, 'IMGroupChatPage')
  await openView(page, 'IMSingleChatPage', { data: { userId: BUYER } })
  await onScreen(page, 'IMSingleChatPage')
  await choose(page, '周五开会', '撤回')
  await until(() => !messagesOf(BUYER, SELLER).includes(copy))
  assert.equal(messagesOf(SELLER, GROUP).at(-1)!.envelope.text, '周五开会')
})

test('a share goes into a group with its note, and the way leads back', async () => {
  const page = await signedIn(SELLER)
  await openView(page, 'shareIm', {
    data: {
      type: 'merchant',
      titleString: '青禾鲜果',
      imgUrl: '/pictures/goods/peach/0.png',
      data: { code: 'M1001', name: '青禾鲜果' },
    },
  })
  await bubble(page, '我的群聊').click()
  await onScreen(page, 'groupList')
  await bubble(page, '青禾鲜果大家庭').click()
  await top(page).getByPlaceholder('你想说什么').fill('欢迎光临')
  await picture(page, 'chat-share')
  await bubble(page, '发送').click()
  await bubble(page, '已发送').waitFor()
  assert.equal(JSON.parse(messagesOf(PARTNER, GROUP).at(-1)!.envelope.text).shareTextMessage, '欢迎光临')
  await bubble(page, '返回分享页').click()
  await onScreen(page, 'Main')
})

test('a red envelope is paid, shows once, and is claimed; a task envelope leads to its goods', async () => {
  const claimer = await inGroup(PARTNER)
  const page = await inGroup(SELLER)
  await picture(page, 'chat-group')
  await top(page).getByLabel('更多').click()
  await bubble(page, '红包').click()
  await top(page).getByLabel('总金额').fill('10')
  await top(page).getByLabel('红包个数').fill('3')
  await top(page).getByLabel('祝福语').fill('新年快乐')
  await picture(page, 'chat-envelope-form')
  await bubble(page, '塞钱进红包').click()
  await page.getByText('支付', { exact: true }).click()
  await onScreen(page, 'IMGroupChatPage')
  await bubble(page, '新年快乐').waitFor()

  await bubble(claimer, '新年快乐').click()
  await top(claimer).getByLabel('开红包').waitFor()
  await picture(claimer, 'chat-envelope')
  await top(claimer).getByLabel('开红包').click()
  await top(claimer).getByText('您已领取 周启明 的红包').waitFor()
  await picture(claimer, 'chat-envelope-won')
  await top(claimer).getByText('看看大家的手气').click()
  await bubble(claimer, '已领取1/3个').waitFor()
  await picture(claimer, 'chat-claims')
  assert.equal([...redEnvelopes(world()).values()].at(-1)!.claims.size, 1)
  assert.equal(await bubble(page, '新年快乐').count(), 1)

  // The first touch only closes the panel from which the envelope was sent.
  await bubble(page, '新年快乐').click()
  await bubble(page, '看看新品再领').click()
  await onScreen(page, 'MerchantProduct')
  await top(page).getByLabel('开红包').waitFor()
})

test('a long press on the customer service neither deletes it nor opens its chat', async () => {
  const page = await signedIn(NEWCOMER)
  await openTab(page)
  await page.getByText('有问题可以咨询我哦！').click({ delay: 900 })
  assert.deepEqual(await routesOf(page), ['Main'])
  assert.equal(await page.getByText('删除聊天').count(), 0)
})

test('a long press offers to delete the chat that was touched, though a message moves it meanwhile', async () => {
  const page = await signedIn(SELLER)
  await openTab(page)
  await control('say', { from: BUYER, to: SELLER, text: '发货了吗' })
  const row = page.getByTestId('session-row').filter({ hasText: '发货了吗' })
  await row.waitFor()
  const touch = page.evaluate(() => new Promise(done => addEventListener('touchstart', () => done(null))))
  const press = row.click({ delay: 1000 })
  await touch
  await control('say', { from: NEWCOMER, to: SELLER, text: '有优惠吗' })
  await press
  await picture(page, 'chat-delete')
  await page.getByText('删除聊天').click()
  await page.getByText('聊天记录将全部删除，不能恢复。').waitFor()
  assert.ok(messagesOf(SELLER, BUYER).length)
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await until(() => !messagesOf(SELLER, BUYER).length)
  assert.ok(messagesOf(SELLER, NEWCOMER).length)
})

test('the customer service answers, and a new quick reply can be sent to it', async () => {
  const page = await signedIn(NEWCOMER)
  await openTab(page)
  await page.getByText('有问题可以咨询我哦！').click()
  await top(page).getByLabel('更多').click()
  await bubble(page, '快捷回复').click()
  await bubble(page, '添加快捷回复').click()
  await top(page).getByPlaceholder('请输入快捷回复内容').fill('怎么退货？')
  await top(page).getByLabel('返回').click()
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await page.getByText('取消', { exact: true }).last().click()
  await bubble(page, '保存').click()
  await onScreen(page, 'QuickReplyPage')
  await bubble(page, '发送').click()
  await top(page).getByText('客服会尽快回复您').waitFor()
  await bubble(page, '怎么退货？').waitFor()
})

test('a chat of 2,000 messages mounts few rows', async () => {
  const page = await signedIn(NEWCOMER)
  const messageHistory = Array.from({ length: 2000 }, (_, i) => ({
    messageId: `${i + 1}`,
    ext: i % 3 ? { type: 'text', text: `第${i + 1}条` } : { type: 'audio', duration: 2 },
  }))
  await openView(page, 'IMSingleChatPage', { data: { userId: SELLER }, messageHistory })
  await bubble(page, '第2000条').hover()
  assert.ok((await top(page).getByTestId('chat-row').count()) <= 60)
})

test('the next user of a phone sees nothing of the last one, and no count rises for him', async () => {
  const page = await signedIn(BUYER)
  await openTab(page)
  await page.getByText(/\[3条未读\]/).waitFor()
  await page.evaluate(async () => (await (globalThis as any).globalData()).logout())
  await until(async () => (await control('messenger', { userId: BUYER })) === 0)
  await signIn(page, '13800000004')
  await isConnected(NEWCOMER)
  await control('say', { from: SELLER, to: BUYER, text: '给上一位' })
  await control('say', { from: PARTNER, to: NEWCOMER, text: '给这一位' })
  await openTab(page)
  await page.getByText('[1条未读]给这一位').waitFor()
  assert.equal(
    await page.getByTestId('session-row').filter({ visible: true }).filter({ hasText: '青禾鲜果' }).count(),
    0,
  )
})
