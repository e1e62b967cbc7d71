import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { drag } from './finger'
import { openView, picture, signedIn, takesTaps, top, until } from './person'
import { gallery } from './steps'

const middleOf = async (target: Locator): Promise<[number, number]> => {
  const { x, y, width, height } = (await target.boundingBox())!
  return [x + width / 2, y + height / 2]
}

test('a tap into the field of a dialog keeps the keyboard, a tap beside it closes it', async () => {
  const page = await gallery('弹窗')
  await page.getByText('InputAlert').tap()
  const field = page.getByPlaceholder('请输入')
  await field.fill('小红')
  await page.getByText('修改昵称').tap()
  await until(() => field.evaluate(element => element !== document.activeElement), 'the keyboard to close')
})

test('a field that is tapped while its layer takes the focus has it in the end', async () => {
  const page = await gallery('弹窗')
  await page.getByText('InputAlert').tap()
  const field = page.getByPlaceholder('请输入')
  await field.evaluate(element => {
    const layer = element.closest<HTMLElement>('[role=presentation]')!
    layer.focus()
    layer.addEventListener('focusout', () => layer.focus(), { once: true })
  })
  await field.fill('小红')
  assert.equal(await field.inputValue(), '小红')
})

test('the touch that closes a share panel presses nothing below it', async () => {
  const page = await signedIn('13800000001')
  await openView(page, 'MerchantProduct', { eventCode: 'E10006' })
  await takesTaps(page)
  await page.getByText('加入购物车').last().waitFor()
  await page.getByLabel('分享', { exact: true }).last().tap()
  await page.getByRole('button', { name: '取消', exact: true }).tap()
  await page.getByRole('button', { name: '取消', exact: true }).waitFor({ state: 'detached' })
  assert.equal(await page.getByRole('dialog').count(), 0)
})

test('a touch on a layer that goes away meanwhile presses nothing below it', async () => {
  const page = await signedIn('1001')
  await takesTaps(page)
  const tab = page.getByRole('tab', { name: '消息' })
  const place = await middleOf(tab)
  await page.evaluate(() => {
    const layer = document.body.appendChild(document.createElement('div'))
    layer.style.cssText = 'position: fixed; inset: 0; z-index: 9'
    layer.ontouchstart = () => layer.remove()
  })
  await page.touchscreen.tap(...place)
  await page.evaluate(() => new Promise(done => requestAnimationFrame(() => setTimeout(done))))
  assert.equal(await tab.getAttribute('aria-selected'), 'false')
  await page.touchscreen.tap(...place)
  await page.getByRole('tab', { name: '消息', selected: true }).waitFor()
})

test('a touch on a control that moves away meanwhile presses it, and nothing below it', async () => {
  const page = await signedIn('1001')
  await takesTaps(page)
  const tab = page.getByRole('tab', { name: '消息' })
  await page.evaluate(() => {
    const control = document.body.appendChild(document.createElement('div'))
    control.tabIndex = 0
    control.style.cssText = 'position: fixed; inset: 0; z-index: 9'
    control.ontouchstart = () => control.style.setProperty('top', '100%')
    control.onclick = () => control.append('已按')
  })
  await page.touchscreen.tap(...(await middleOf(tab)))
  await page.getByText('已按', { exact: true }).waitFor({ state: 'attached' })
  assert.equal(await tab.getAttribute('aria-selected'), 'false')
})

/** Answers a dialog or a sheet, and taps at once on what lies below. */
const answerAndGoOn = async (page: Page, answer: Locator, below: Locator) => {
  await takesTaps(page)
  // A sheet still rises.
  await answer.tap({ trial: true })
  const [first, second] = await Promise.all([middleOf(answer), middleOf(below)])
  await page.touchscreen.tap(...first)
  await page.touchscreen.tap(...second)
}

test('a tap right after a dialog has been answered reaches the screen below', async () => {
  const page = await signedIn('13800000001')
  await openView(page, 'CustomerOrderManager')
  await page.getByText('取消订单').first().tap()
  await page.getByText('是否取消该订单？').waitFor()
  const no = page.getByRole('dialog').getByText('再想想', { exact: true })
  await answerAndGoOn(page, no, page.getByRole('tab', { name: '待发货' }))
  await page.getByRole('tab', { name: '待发货', selected: true }).waitFor()
})

test('a tap right after a sheet of wheels has closed turns no wheel', async () => {
  const page = await gallery('选择器')
  await page.getByText('浙江省 杭州市').tap()
  await picture(page, 'wheels')
  const category = page.getByText('合作伙伴')
  const colour = () => category.evaluate(element => getComputedStyle(element).color)
  const before = await colour()
  await answerAndGoOn(page, page.getByText('确认', { exact: true }), category)
  await until(async () => (await colour()) !== before, 'the category to be chosen')
})

test('while a chat has a panel open, a touch on its messages only closes the panel', async () => {
  const page = await signedIn('1001')
  await openView(page, 'IMSingleChatPage', { data: { userId: '1002', nickname: '对方' } })
  const voice = top(page).getByLabel('语音 3秒')
  await voice.hover()
  const { x, y } = (await voice.boundingBox())!
  const smile = top(page).getByLabel('😀').first()
  await top(page).getByLabel('表情').tap()
  await smile.waitFor()
  // The voice message comes back to here when the panel closes.
  await page.touchscreen.tap(x + 20, y + 10)
  await smile.waitFor({ state: 'detached' })
  const playing = top(page).getByLabel('语音 3秒 播放中')
  assert.equal(await playing.count(), 0)
  await page.touchscreen.tap(x + 20, y + 10)
  await playing.waitFor()
})

test('a quick slide turns a switch its way', async () => {
  const page = await gallery('小组件')
  const control = page.getByRole('switch').first()
  await control.scrollIntoViewIfNeeded()
  const { x, y, width, height } = (await control.boundingBox())!
  const middle = [x + width / 2, y + height / 2] as const
  for (const [across, turned] of [
    [-30, 'false'],
    [30, 'true'],
    [30, 'true'],
    [-30, 'false'],
  ] as const) {
    await drag(page, [...middle], [middle[0] + across, middle[1]], 3)
    await until(async () => (await control.getAttribute('aria-checked')) === turned)
  }
})
