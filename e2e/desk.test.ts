import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import {
  onScreen,
  openView,
  PHONE,
  person,
  picture,
  signedIn,
  takesTaps,
  toastShown,
  top,
  until,
} from './person'
import { button, gallery, onCard } from './steps'

/** Drags with the left button of the mouse, from the middle of what it grabs. */
const drag = async (page: Page, grabbed: Locator, across: number, down = 0) => {
  await grabbed.hover()
  await takesTaps(page)
  const { x, y, width, height } = (await grabbed.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(x + width / 2 + across, y + height / 2 + down, { steps: 8 })
  await page.mouse.up()
}

test('a drag with the mouse presses nothing that it has grabbed, and the next click does', async () => {
  const page = await signedIn('13800000001', { desk: true })
  await openView(page, 'CustomerOrderManager')
  const cancel = onCard(page, '无锡水蜜桃', '取消订单')
  const question = page.getByText('是否取消该订单？')
  await drag(page, cancel, -120)
  await page.getByRole('tab', { name: '待支付', selected: true }).waitFor()
  await page.getByRole('tab', { name: '全部订单' }).click()
  // Let go outside of the window, from where the browser reports no click.
  await drag(page, cancel, 0, -PHONE.height)
  assert.equal(await question.count(), 0)
  await cancel.click()
  await question.waitFor()
})

test('the handle of the modes can be dragged away, and changes the mode only with a click', async () => {
  const page = await signedIn('1002', { desk: true })
  const handle = button(page, '切换到经营环境')
  await drag(page, handle, 0, -80)
  await handle.click()
  await button(page, '切换到购物环境').waitFor()
})

test('a row without pages follows the mouse each time', async () => {
  const page = await signedIn('13800000001', { desk: true })
  const entry = top(page).getByText('发现企业').first()
  const place = async () => (await entry.boundingBox())!.x
  const start = await place()
  for (const across of [-80, -80]) await drag(page, entry, across)
  await drag(page, entry, 160)
  await until(async () => Math.abs((await place()) - start) < 2, 'the row to come back')
})

test('a mouse turns the pages of a row and picks from the last one, and the row snaps to its pages again', async () => {
  const page = await signedIn('1001', { desk: true })
  // Not every browser has this event.
  await page.evaluate(() => addEventListener('scrollend', event => event.stopImmediatePropagation(), true))
  await openView(page, 'IMSingleChatPage', { data: { userId: '1002', nickname: '对方' } })
  await top(page).getByLabel('表情').click()
  for (const emoji of ['😂', '😎']) await drag(page, button(page, emoji), -150)
  await page.locator('[style*="scroll-snap-type: none"]').waitFor({ state: 'detached' })
  await button(page, '😴').click()
  const field = top(page).getByLabel('消息内容')
  await until(async () => (await field.inputValue()) === '😴')
  // The panel closes, and the field goes down from under the mouse.
  await field.click()
  await button(page, '😴').waitFor({ state: 'detached' })
  await page.keyboard.type('zzz')
  await until(async () => (await field.inputValue()) === '😴zzz')
})

test('one notch of the mouse wheel turns a picker by one row, as do small steps of a trackpad', async () => {
  const page = await gallery('选择器', await person({ desk: true }))
  await page.getByText('1996-02-29').click()
  const year = page.getByRole('slider').first()
  const turned = (to: string) => until(async () => (await year.getAttribute('aria-valuetext')) === to)
  await year.hover()
  // On a screen with small pixels the browser reports half of the distance.
  for (const [notch, to] of [
    [200, '1997年'],
    [240, '1998年'],
    [-240, '1997年'],
  ] as const) {
    await page.mouse.wheel(0, notch)
    await turned(to)
  }
  for (let step = 0; step < 11; step++) {
    await page.mouse.wheel(0, 20)
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }
  await turned('1999年')
})

test('the keyboard presses a check box and a switch once, and scrolls nothing', async () => {
  const page = await gallery('小组件', await person({ desk: true }))
  const box = page.getByRole('checkbox').first()
  await box.focus()
  const place = await box.boundingBox()
  await page.keyboard.press('Space')
  await page.getByRole('checkbox', { checked: true }).nth(1).waitFor()
  assert.deepEqual(await box.boundingBox(), place)

  const control = page.getByRole('switch').first()
  assert.equal(await control.getAttribute('aria-checked'), 'true')
  await control.focus()
  await page.keyboard.press('Space')
  await until(async () => (await control.getAttribute('aria-checked')) === 'false')
  // A drag of a few points turns it too, and no click turns it back.
  await drag(page, control, 7)
  await until(async () => (await control.getAttribute('aria-checked')) === 'true')
})

test('Enter answers a question with its main button, and closes nothing that has none', async () => {
  const page = await gallery('弹窗', await person({ desk: true }))
  const question = page.getByText('是否确认删除订单')
  await button(page, '确认').focus()
  await page.keyboard.down('Enter')
  await question.waitFor()
  // A key that is held down repeats itself.
  await page.keyboard.down('Enter')
  await page.keyboard.up('Enter')
  assert.ok(await question.isVisible())
  // The focus comes once the dialog has faded in: until then Enter is taken for the second half of a double press.
  await until(() => button(page, '确定').evaluate(one => one === document.activeElement))
  await page.keyboard.press('Enter')
  await toastShown(page, '已删除')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByText('ActionSheet').click()
  await page.getByRole('dialog').waitFor()
  await page.keyboard.press('Enter')
  await button(page, '取消').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByText('CaptchaDialog').click()
  await until(() => page.getByPlaceholder('请填写验证码').evaluate(field => field === document.activeElement))
})

test('the Tab key does not lead into a main tab that is drawn behind the present one', async () => {
  const page = await signedIn('13800000001', { desk: true })
  await page.getByText('我的订单').waitFor()
  await page.getByRole('tab', { name: '首页' }).focus()
  await page.keyboard.press('Shift+Tab')
  assert.equal(await page.locator('[aria-hidden=true] :focus').count(), 0)
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByRole('button', { name: '全部订单' }).focus()
  assert.equal(await page.locator(':focus').innerText(), '全部订单')
})

test('Enter opens what a message leads to', async () => {
  const page = await signedIn('1001', { desk: true })
  await openView(page, 'IMSingleChatPage', { data: { userId: '1002', nickname: '对方' } })
  await top(page).getByRole('link', { name: '名片二维码' }).first().focus()
  await page.keyboard.press('Enter')
  await onScreen(page, 'MerchantClerkQrcode')
})

test('a narrow window may be made wide: the client keeps its measures and its place', async () => {
  const phone = await person()
  const desk = await phone
    .context()
    .browser()!
    .newContext({ viewport: { width: 520, height: 800 }, screen: { width: 1440, height: 900 } })
  const page = await desk.newPage()
  await page.goto(phone.url())
  const client = page.frameLocator('iframe')
  await client.getByText('跳过').click()
  await client.getByRole('tab', { name: '我的' }).click()
  const login = client.getByRole('button', { name: '手机登录', exact: true })
  const before = (await login.boundingBox())!
  await page.setViewportSize({ width: 1280, height: 800 })
  await until(async () => (await login.boundingBox())!.x !== before.x)
  assert.deepEqual(await login.boundingBox(), { ...before, x: before.x + (1280 - 520) / 2 })
  await picture(page, 'desk-widened')
})

test('on a desk a live room in full screen lies across, and not on its side', async () => {
  const page = await signedIn('13800000001', { desk: true })
  await page.setViewportSize({ width: 1280, height: 800 })
  await page.reload()
  const client = page.frameLocator('iframe')
  await client.getByText('直播', { exact: true }).click()
  await client.getByText('跑鞋实测 踩水看排水').click()
  await client.getByRole('button', { name: '全屏', exact: true }).click()
  await client.getByRole('button', { name: '退出全屏' }).waitFor()
  const words = (await client.getByText('聊点啥吧…').boundingBox())!
  assert.ok(words.width > words.height)
  await picture(page, 'desk-across')
  await client.getByRole('button', { name: '关闭直播间' }).click()
  const frame = page.locator('iframe')
  await until(async () => (await frame.boundingBox())!.width === 390)
})

test('next to a mouse no scrollbar takes its width from a list', async () => {
  const page = await person({ desk: true })
  const taken = await page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('body *')]
      .filter(one => one.scrollHeight > one.clientHeight && getComputedStyle(one).overflowY === 'auto')
      .map(one => one.offsetWidth - one.clientWidth),
  )
  assert.ok(taken.length)
  assert.deepEqual(new Set(taken), new Set([0]))
})
