import assert from 'node:assert/strict'
import { test } from 'node:test'
import { picture, takesTaps } from './person'
import { gallery } from './steps'

test('a swipe turns to the next tab, and a page stays scrolled as it was left', async () => {
  const page = await gallery('标签页')
  const tab = (name: string, selected?: boolean) => page.getByRole('tab', { name, selected })
  const last = page.getByText('待付款订单 12')
  await last.scrollIntoViewIfNeeded()
  const left = await last.boundingBox()
  assert.equal(await page.getByText('待发货订单 12').count(), 0)

  await takesTaps(page)
  const { y, height } = (await page.getByTestId('tabPages').boundingBox())!
  await page.mouse.move(300, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(120, y + height / 2, { steps: 8 })
  await page.getByText('待发货订单 12').waitFor()
  await page.mouse.up()
  await tab('待发货', true).waitFor()
  await last.waitFor({ state: 'hidden' })
  await picture(page, 'kit-tabs')

  await tab('待付款').click()
  await last.waitFor()
  assert.deepEqual(await last.boundingBox(), left)
})

test('the foot of a page shows with the content only, and a failed page is asked for again', async () => {
  const page = await gallery('页面框架')
  const save = page.getByRole('button', { name: '保存' })
  await save.waitFor()
  await picture(page, 'kit-page')
  await page.getByRole('tab', { name: '失败' }).click()
  await save.waitFor({ state: 'detached' })
  await picture(page, 'kit-page-error')
  await page.getByRole('button', { name: '重新加载' }).click()
  await save.waitFor()
})
