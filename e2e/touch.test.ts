import assert from 'node:assert/strict'
import { test } from 'node:test'
import { openView, signedIn, takesTaps, top } from './person'
import { button } from './steps'

test('a tap into the field of a dialog keeps the keyboard, a tap beside it closes it', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'GroupGoodsManagement')
  await button(page, '分类管理').tap()
  await button(page, '新建分类').tap()
  await button(page, '商品分类').tap()
  const field = top(page).getByPlaceholder('请输入分类名称')
  await field.tap()
  await page.keyboard.type('进口水果')
  assert.equal(await field.inputValue(), '进口水果')
  await page.getByText('新建商品分类').tap()
  await page.keyboard.type('更多')
  assert.equal(await field.inputValue(), '进口水果')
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
