import assert from 'node:assert/strict'
import { test } from 'node:test'
import { openView, person, picture } from './person'

test('a new user sees the guide once', async () => {
  const page = await person({ guide: true })
  await page.getByText('好货就在身边').waitFor()
  await picture(page, 'guide')
  await page.getByText('跳过').click()
  await page.getByTestId('guide').waitFor({ state: 'detached' })
  await page.reload()
  await page.getByRole('tab', { name: '首页' }).waitFor()
  assert.equal(await page.getByTestId('guide').count(), 0)
})

test('a route without a screen says so and leaves the client usable', async () => {
  const page = await person()
  await openView(page, 'MerchantNewsDetail')
  await page.getByText('该功能暂未开放').first().waitFor()
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await picture(page, 'tabs')
})
