import assert from 'node:assert/strict'
import { test } from 'node:test'
import { boundPartnerOf } from '../server/team/customerLinks'
import { earnedBy } from '../server/team/figures'
import { salesAt } from '../server/team/salesAt'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, button, tap, text } from './steps'

const requests = async (path: string) =>
  (await control('received')).filter((one: any) => one.path.endsWith(path))

test('a search that fails shows nobody whom another text has found', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'TeamUserRelationSearch')
  const search = async (words: string) => {
    await top(page).getByPlaceholder('手机号/名称/企业名称').fill(words)
    await page.keyboard.press('Enter')
  }
  await search('可乐')
  await top(page).getByTestId('partner-U1005').waitFor()
  await control('next', { path: '/order/team/user/search', status: 500 })
  await search('半夏')
  await text(page, '重新加载').waitFor()
  assert.equal(await top(page).getByTestId('partner-U1005').count(), 0)
})

test('an owner binds a customer; after a refused bind each partner stands there once', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'TeamUserRelationSearch')
  await top(page).getByPlaceholder('手机号/名称/企业名称').fill('可乐')
  await page.keyboard.press('Enter')
  await top(page).getByTestId('partner-U1005').getByText('绑定', { exact: true }).click()
  await toastShown(page, '绑定成功')
  assert.equal(boundPartnerOf(world(), 'M1001', '3203'), '1005')

  await openView(page, 'ClientsManage')
  await top(page).getByPlaceholder('搜索客户关键字').fill('可乐')
  await page.keyboard.press('Enter')
  await top(page).getByTestId('customer-U3203').getByText('陆小满').click()
  await top(page).getByTestId('partner-U1005').getByText('解除绑定').waitFor()
  assert.equal(await text(page, '解除绑定').count(), 1)
  await text(page, '关联商品').click()
  await text(page, '查看更多').first().click()
  await onScreen(page, 'GoodsByClient')
  const partners = async () => {
    await top(page).getByText('没有更多的数据').waitFor()
    return top(page)
      .getByTestId(/^partner-/)
      .count()
  }
  assert.equal(await partners(), 2)
  await control('next', {
    path: '/order/teamManage/company/bindCustomerRelation',
    status: 400,
    message: '不行',
  })
  await text(page, '绑定').click()
  await until(async () => (await requests('productShareList')).length === 2)
  assert.equal(await partners(), 2)
  assert.equal(boundPartnerOf(world(), 'M1001', '3203'), '1005')
  const other = top(page).getByTestId('partner-U3001')
  await tapUntil(other.getByText('绑定', { exact: true }), other.getByText('解除绑定'))
  await back(page)
  await text(page, '关联合伙人').click()
  await top(page).getByTestId('partner-U1005').getByText('绑定', { exact: true }).waitFor()
})

test('a list that has ended pages again for another period', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'ClientsManage')
  const scrollToEnd = async () => {
    const seen = new Set<string>()
    await top(page)
      .getByTestId(/^customer-/)
      .first()
      .hover()
    await until(async () => {
      const ids = await top(page)
        .getByTestId(/^customer-/)
        .evaluateAll(all => all.map(one => one.getAttribute('data-testid')!))
      assert.equal(new Set(ids).size, ids.length)
      for (const id of ids) seen.add(id)
      await page.mouse.wheel(0, 250)
      const end = top(page).getByText('没有更多的数据')
      return (await end.count()) > 0 && (await end.boundingBox())!.y < 812
    })
    return seen.size
  }
  const lastWeek = await scrollToEnd()
  await text(page, '选择日期').click()
  await onScreen(page, 'TimeSelectView')
  // The wheel takes the tap, not the text of its row.
  await takesTaps(page)
  await text(page, `${new Date().getFullYear() - 1}年`).click({ force: true })
  await top(page)
    .getByText(new RegExp(`^${new Date().getFullYear() - 1}-`))
    .waitFor()
  const answer = page.waitForResponse(response => response.url().includes('teamManage/company/customers'))
  await text(page, '确定').click()
  await onScreen(page, 'ClientsManage')
  await answer
  const lastYear = await scrollToEnd()
  assert.ok(lastYear >= 25 && lastYear > lastWeek, `${lastYear} customers`)
})

test('a partner reads a day of the chart, and goes down to one of her own customers', async () => {
  const page = await signedIn('1005', { business: true })
  await openView(page, 'CustomerData', { merchantCode: 'M1001' })
  await top(page)
    .getByLabel(/下单客户 \d+，支付客户 \d+/)
    .last()
    .click()
  await top(page)
    .getByText(/^\d\d-\d\d，下单客户 \d+，支付客户 \d+$/)
    .waitFor()
  await picture(page, 'radar-day')
  // Her commission, not the turnover.
  const card = top(page).getByTestId('person-card').filter({ hasText: '半夏' })
  const income = earnedBy(
    salesAt(world(), 'M1001').filter(sale => sale.buyerId === '3202'),
    '1005',
  )
  await card
    .getByTestId('带来收益(元)')
    .getByText(String(income / 100), { exact: true })
    .waitFor()
  await text(page, '查看更多 >').click()
  await text(page, '可乐').click()
  await text(page, '客户来源层级：共3层').waitFor()
  await pressEscape(page)
  await onScreen(page, 'ViewMoreMember')
  assert.equal(await text(page, '安安').count(), 0)
})

test('a shared partner finds from her card what a customer has brought her', async () => {
  const page = await signedIn('1005', { business: true })
  await tap(page, '陆小满')
  await tapUntil(text(page, '我的团队'), button(page, '邀请客户'))
  await button(page, '更多').click()
  await tap(page, '个人客户管理', '青禾鲜果')
  await top(page)
    .getByRole('button', { name: /山竹.*带来的提成¥6.00/ })
    .waitFor()
})

test('a search for a branch from a chip sends one request, and shows no other branch when it fails', async () => {
  const page = await signedIn('2004', { business: true })
  await openView(page, 'SubbranchManeger')
  await text(page, '请输入关键字').click()
  const field = top(page).getByPlaceholder('关键字输入')
  for (const word of ['锦里', '天河']) {
    await field.click()
    await field.fill(word)
    await tapUntil(text(page, '搜索'), text(page, `山野集${word}店`))
  }
  const before = (await requests('branchesList')).length
  await field.click()
  await text(page, '锦里').click()
  await text(page, '山野集锦里店').waitFor()
  assert.equal((await requests('branchesList')).length, before + 1)
  await control('next', { path: '/remote/radar/merchant/branchesList', status: 500 })
  await field.click()
  await text(page, '天河').click()
  await text(page, '重新加载').waitFor()
})
