import assert from 'node:assert/strict'
import { test } from 'node:test'
import { isDeepStrictEqual } from 'node:util'
import type { Page } from 'playwright-core'
import { goodsStore } from '../server/goods/store'
import { inboxOf } from '../server/messenger/inboxes'
import { DEVICES } from './desk'
import { enterRoom } from './liveRooms'
import { onScreen, openView, signedIn, tapUntil, top, until, world } from './person'
import { button, field, text } from './steps'

const [BUYER, OWNER] = ['1001', '1002']
/** Has ¥50 with a shop. */
const MEMBER = '13800000008'

/**
 * From now on layers fade as slowly as on a busy machine, so that the next field is there before the last one has gone.
 * The present layer, which holds `shown`, has to be there first: Chromium never reports the end of a fade that is slowed.
 */
const slowFades = async (page: Page, shown: string) => {
  await page.getByRole('dialog').getByText(shown, { exact: true }).waitFor()
  const browser = await page.context().newCDPSession(page)
  await browser.send('Animation.enable')
  await browser.send('Animation.setPlaybackRate', { playbackRate: 0.2 })
}

/** A layer that has faded out used to take the focus back. */
const layersGone = (page: Page) => page.locator('[aria-modal="true"]').waitFor({ state: 'detached' })

test('the pay password that follows a question can be typed at once', async () => {
  const page = await signedIn(MEMBER)
  const fruit = [...goodsStore(world()).events.values()].find(one => one.title.startsWith('现切水果拼盘'))!
  await openView(page, 'MerchantProduct', { eventCode: fruit.code })
  await text(page, '立即购买').click()
  await top(page).getByRole('switch').click()
  await text(page, '¥0.00').last().waitFor()
  await text(page, '提交订单').click()
  await slowFades(page, '确定')
  await button(page, '确定').click()
  await text(page, '输入支付密码').waitFor()
  await layersGone(page)
  await page.locator('input[type=password]:focus').waitFor()
  await page.keyboard.type('123456')
  await text(page, '返回首页').waitFor()
})

test('a field that is tapped while a sheet closes keeps the focus', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'GroupGoodsManagement')
  await tapUntil(button(page, '新建商品'), page.getByText('发布自卖类型'))
  await page.getByRole('dialog').getByText('虚拟商品').click()
  await button(page, /^原价商品/).click()
  await button(page, /^商品属性/).click()
  await slowFades(page, '定金商品')
  await page.getByRole('dialog').getByText('定金商品').click()
  await field(page, '零售价').click()
  await layersGone(page)
  await page.keyboard.type('200')
  assert.equal(await field(page, '零售价').inputValue(), '200')
})

const inChat = async (desk: boolean) => {
  const page = await signedIn(BUYER, { desk })
  await openView(page, 'IMSingleChatPage', { data: { userId: OWNER, nickname: '对方' } })
  await onScreen(page, 'IMSingleChatPage')
  await field(page, '消息内容').click()
  return page
}

const sent = (...texts: string[]) =>
  until(() => {
    const messages = inboxOf(world(), BUYER).get(OWNER)?.messages ?? []
    const last = messages.slice(-texts.length).map(({ envelope }) => envelope.text)
    return isDeepStrictEqual(last, texts)
  }, `the messages ${texts}`)

for (const { desk, where } of DEVICES)
  test(`after 发送 the next message is typed at once, ${where}`, async () => {
    const page = await inChat(desk)
    for (const message of ['还有枇杷吗', '要 两箱']) {
      await page.keyboard.type(message)
      await text(page, '发送').click()
    }
    await sent('还有枇杷吗', '要 两箱')
  })

test('Enter sends on a desk, but neither with Shift nor while a word is composed', async () => {
  const page = await inChat(true)
  await page.keyboard.type('你好')
  await page.keyboard.press('Enter')
  const browser = await page.context().newCDPSession(page)
  await browser.send('Input.imeSetComposition', { text: 'pipa', selectionStart: 4, selectionEnd: 4 })
  await browser.send('Input.dispatchKeyEvent', {
    type: 'rawKeyDown',
    key: 'Enter',
    windowsVirtualKeyCode: 229,
  })
  await browser.send('Input.insertText', { text: '枇杷' })
  await page.keyboard.press('Shift+Enter')
  await page.keyboard.type('两箱')
  await page.keyboard.press('Enter')
  await sent('你好', '枇杷\n两箱')
})

test('Escape that only ends a composition leaves the dialog open, with its text', async () => {
  const page = await signedIn(BUYER, { desk: true })
  await openView(page, 'TemporaryEdite', { routerKey: 'TemporaryClerkAdd' })
  await text(page, '请填写详细地址').click()
  const detail = page.getByPlaceholder('请输入详细地址')
  await detail.fill('文三路')
  const browser = await page.context().newCDPSession(page)
  const key = (type: 'rawKeyDown' | 'keyUp', windowsVirtualKeyCode: number) =>
    browser.send('Input.dispatchKeyEvent', { type, key: 'Escape', windowsVirtualKeyCode })
  await browser.send('Input.imeSetComposition', { text: 'yi', selectionStart: 2, selectionEnd: 2 })
  await key('rawKeyDown', 229)
  await browser.send('Input.imeSetComposition', { text: '', selectionStart: 0, selectionEnd: 0 })
  await key('keyUp', 27)
  await page.keyboard.type('1号')
  assert.equal(await detail.inputValue(), '文三路1号')
})

test('a text is measured when its letters have become characters', async () => {
  const page = await signedIn('2004', { business: true })
  await openView(page, 'SearchViewController')
  const input = top(page).getByPlaceholder('关键字输入')
  await input.click()
  const browser = await page.context().newCDPSession(page)
  const compose = async (letters: string, characters: string) => {
    for (let end = 1; end <= letters.length; end++)
      await browser.send('Input.imeSetComposition', {
        text: letters.slice(0, end),
        selectionStart: end,
        selectionEnd: end,
      })
    await browser.send('Input.insertText', { text: characters })
  }
  await compose('hangzhouxihu', '杭州西湖')
  assert.equal(await input.inputValue(), '杭州西湖')
  await compose('qijiandian', '旗舰店旗舰店旗舰店')
  await text(page, /不能超过十个字/).waitFor()
  assert.equal(await input.inputValue(), '杭州西湖旗舰店旗舰店')
})

test('Enter adds a line on a phone', async () => {
  const page = await inChat(false)
  await page.keyboard.type('枇杷')
  await page.keyboard.press('Enter')
  await page.keyboard.type('两箱')
  assert.equal(await field(page, '消息内容').inputValue(), '枇杷\n两箱')
})

test('a viewer on a desk types on after each message', async () => {
  const page = await signedIn(BUYER, { desk: true })
  await enterRoom(page, '2002', 'M1002')
  await button(page, '聊天室').click()
  const input = top(page).getByPlaceholder('请输入消息')
  await input.click()
  await page.keyboard.type('第一句')
  await button(page, '发送').click()
  await page.keyboard.type('第二句')
  // The room refuses a message that comes too soon after the last.
  await until(async () => {
    await page.keyboard.press('Enter')
    return !(await input.inputValue())
  }, 'the second message to be sent')
  await page.keyboard.type('第三句')
  assert.equal(await input.inputValue(), '第三句')
})
