import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openView, picture, signedIn, tapUntil, toastShown, top } from './person'

const WITH_ADDRESSES = '13800000001'
const HANGZHOU = { latitude: 30.2741, longitude: 120.1551 }

/** The map names no district in a city that has none. */
const IN_DONGGUAN = {
  title: '鸿福大厦',
  address: '广东省东莞市鸿福路200号',
  location: { lat: 23.02, lng: 113.75 },
  ad_info: { province: '广东省', city: '东莞市', district: '', adcode: '441900' },
}

/** A row of the address book by the name of its receiver. */
const row = (page: Page, name: string) => page.getByTestId('address').filter({ hasText: name })

const addressBook = async () => {
  const page = await signedIn(WITH_ADDRESSES)
  await openView(page, 'MineAddress')
  await row(page, '林建国').waitFor()
  return page
}

test('a new address begins where the phone is, and takes a place on the map', async () => {
  const page = await addressBook()
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation(HANGZHOU)
  await picture(page, 'address-list')

  await page.getByText('新增收货地址').click()
  await toastShown(page, '已经自动帮您定位到当前地区！')
  await page.getByText('浙江杭州拱墅区').waitFor()
  await page.getByPlaceholder('收货人').fill('许愿')
  await page.getByPlaceholder('手机号码').fill('137 0000 0099')

  await page.getByText('定位', { exact: true }).click()
  await page.getByText('武林广场地铁站').waitFor()
  await page.getByPlaceholder('搜索地点').fill('滨江创意谷')
  const place = page.getByRole('button', { name: '滨江创意谷' })
  await place.click()
  await page.getByPlaceholder('搜索地点').and(page.locator('[value=""]')).waitFor()
  await place.click()
  await toastShown(page, '记得修改您的详细门牌号哟！')
  await page.getByText('浙江杭州滨江区', { exact: true }).waitFor()
  const street = page.getByPlaceholder('详细地址').and(page.locator(':focus'))
  await street.fill(`${await street.inputValue()}3幢`)
  await picture(page, 'address-new')
  await page.getByText('保存', { exact: true }).click()
  await row(page, '许愿')
    .getByText(/^浙江杭州滨江区.+号3幢$/)
    .waitFor()
})

test('an address may lie in a city without districts, found on the map or chosen by hand', async () => {
  const page = await addressBook()
  await page.route('**/ws/place/v1/search*', route =>
    route.fulfill({ json: { status: 0, data: [IN_DONGGUAN] } }),
  )
  await page.getByText('新增收货地址').click()
  await page.getByPlaceholder('收货人').fill('许愿')
  await page.getByPlaceholder('手机号码').fill('13700000099')
  await page.getByText('定位', { exact: true }).click()
  await page.getByRole('button', { name: '鸿福大厦' }).click()
  await page.getByText('广东东莞东莞', { exact: true }).waitFor()
  await page.getByText('保存', { exact: true }).click()
  await row(page, '许愿').getByText('广东东莞东莞鸿福路200号').waitFor()

  await row(page, '许愿').getByText('编辑').click()
  await top(page).getByText('广东东莞东莞').click()
  for (const area of ['海南', '儋州']) await page.getByRole('button', { name: area, exact: true }).click()
  await page.getByText('请选择所在地区').waitFor({ state: 'detached' })
  await page.getByText('保存', { exact: true }).click()
  await row(page, '许愿').getByText('海南儋州儋州鸿福路200号').waitFor()
})

test('a region is chosen by hand, another address becomes the default one, and one is deleted', async () => {
  const page = await addressBook()
  await row(page, '林建国').getByText('编辑').click()
  await page.getByText('删除收货地址').waitFor()
  await top(page).getByText('浙江杭州上城区').click()
  await picture(page, 'address-region')
  for (const area of ['广东', '广州', '天河区'])
    await page.getByRole('button', { name: area, exact: true }).click()
  await page.getByText('请选择所在地区').waitFor({ state: 'detached' })
  await page.getByRole('switch').click()
  await page.getByRole('switch', { checked: true }).waitFor()
  await page.getByText('保存', { exact: true }).click()
  await row(page, '林建国').getByText('广东广州天河区').waitFor()
  await row(page, '林建国').getByText('默认').waitFor()
  assert.equal(await page.getByText('默认', { exact: true }).count(), 1)

  const remove = page.getByText('删除收货地址')
  await tapUntil(row(page, '林建国').getByText('编辑'), remove)
  await remove.click()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await row(page, '林建国').waitFor({ state: 'detached' })
  assert.equal(await page.getByTestId('address').count(), 2)
})
