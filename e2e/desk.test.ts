import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { openView, PHONE, signedIn, takesTaps, top, until } from './person'
import { button, onCard } from './steps'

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
  const page = await signedIn('13800000001')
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
  const page = await signedIn('1002')
  const handle = button(page, '切换到经营环境')
  await drag(page, handle, 0, -80)
  await handle.click()
  await button(page, '切换到购物环境').waitFor()
})

test('a mouse turns the pages of a row and picks from the last one', async () => {
  const page = await signedIn('1001')
  await openView(page, 'IMSingleChatPage', { data: { userId: '1002', nickname: '对方' } })
  await top(page).getByLabel('表情').click()
  for (const emoji of ['😂', '😎']) await drag(page, button(page, emoji), -150)
  await button(page, '😴').click()
  await until(async () => (await top(page).getByLabel('消息内容').inputValue()) === '😴')
})
