import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { goodsStore } from '../server/goods/store'
import { people } from '../server/people/people'
import { calculateCart } from '../server/trade/calculation'
import { addToCart, cartOf } from '../server/trade/carts'
import { heldCoupons } from '../server/trade/coupons'
import { deals } from '../server/trade/deals'
import { onScreen, openView, picture, signedIn, toastShown, top, world } from './person'
import { placeOrder, sees, tap, text } from './steps'

/** Holds a coupon of every type with the shop. */
const MEMBER = '13800000008'
const SHOP = 'M1001'

const member = async () => {
  const page = await signedIn(MEMBER)
  return page
}

const coupon = (page: Page, name: string) => page.getByRole('checkbox', { name })

test('a member sees his coupons by state and clears the used ones', async () => {
  const page = await member()
  await openView(page, 'MineCouponManager', { storeCode: SHOP })
  await page.getByText('会员日 85 折').waitFor()
  await page.getByText('使用规则').first().click()
  await page.getByText('1、仅限青禾鲜果使用').waitFor()
  await picture(page, 'coupons')
  await page.getByRole('tab', { name: '失效券' }).click()
  await page.getByText('夏日鲜果 9 折').waitFor()
  await picture(page, 'coupons-invalid')

  await page.getByRole('tab', { name: '已使用' }).click()
  await page.getByText('第一单立减').waitFor()
  await page.getByRole('button', { name: '全部删除' }).click()
  await page.getByRole('button', { name: '确认删除' }).click()
  await page.getByText('没有已使用的券').waitFor()
  await page.getByRole('tab', { name: '可用券' }).click()
  await page.getByText('会员日 85 折').waitFor()

  // Among the coupons of all enterprises, he is told where to clear them.
  await openView(page, 'MineCouponManager')
  await top(page).getByRole('tab', { name: '失效券' }).click()
  await top(page).getByText('夏日鲜果 9 折').waitFor()
  await top(page).getByRole('button', { name: '全部删除' }).click()
  await page.getByRole('button', { name: '确认删除' }).click()
  await toastShown(page, '请在企业会员卡的“我的券”中删除')
})

test('a coupon that was spent on a charge has left the list to which its member comes back', async () => {
  const page = await member()
  await openView(page, 'MineCouponManager', { storeCode: SHOP })
  await sees(page, '充值加赠')
  await text(page, '去使用').last().click()
  await tap(page, '100元')
  await sees(page, '+¥12')
  await tap(page, '充值')
  await tap(page, '下一步')
  await page.getByRole('button', { name: '支付', exact: true }).click()
  await onScreen(page, 'MineCouponManager')
  await text(page, '充值加赠').waitFor({ state: 'detached' })
  await sees(page, '会员日 85 折')
})

test('coupons for one order are weighed against each other, and their saving is shown', async () => {
  const page = await member()
  const grapes = [...goodsStore(world()).events.values()].find(
    one => one.storeCode === SHOP && one.title.startsWith('阳光玫瑰葡萄'),
  )!
  await openView(page, 'MerchantProductCouponSelect', {
    storeCode: SHOP,
    eventCode: grapes.code,
    onshelfCode: grapes.onshelfCode,
    productCode: grapes.productCode,
    properties: grapes.onshelfSkus[0].properties,
    number: 3,
    priceYuan: 200,
  })
  await coupon(page, '会员日 85 折').click()
  await coupon(page, '新会员礼金').click()
  await toastShown(page, '该券不可与其他类型券叠加使用')
  await coupon(page, '鲜果满减').click()
  await page.getByText('已选2张券').waitFor()
  await picture(page, 'coupons-choice')
  await coupon(page, '会员日 85 折').click()
  await page.getByText('已选1张券').waitFor()
  assert.equal(await coupon(page, '鲜果满减').getAttribute('aria-checked'), 'true')
})

test('a cart uses one coupon of each shop', async () => {
  const page = await member()
  const buyer = [...people(world()).values()].find(({ phone }) => phone === MEMBER)!
  const { eventCode, skuProperties } = [...deals(world()).values()].find(
    ({ order }) => order.user.id === buyer.id,
  )!.bought[0]
  addToCart(world(), buyer, { eventCode, skuProperties, num: 6 })
  const store = { storeCode: SHOP, carts: [{ cartId: cartOf(world(), buyer).at(-1)!.id, couponIds: [] }] }
  const [calculation] = calculateCart(world(), buyer, [store], false)
  await openView(page, 'ShoppingCartCouponSelect', {
    storeCode: SHOP,
    couponCalculationMap: { [SHOP]: { ...store, couponCodes: [] } },
    storeCouponSelectMap: { [SHOP]: calculation },
  })
  const saving = (yuan: string) => page.getByText(yuan).last().waitFor()
  await saving('¥10.00')
  await coupon(page, '新会员礼金').click()
  await page.getByText('已选0张券').waitFor()
  await saving('¥0.00')
  await coupon(page, '会员日 85 折').click()
  await page.getByText('已选1张券').waitFor()
  await coupon(page, '新会员礼金').click()
  await saving('¥10.00')
  assert.equal(await page.locator('[aria-checked=true]').count(), 1)
})

for (const [place, open] of [
  [
    'bought at once',
    async (page: Page) => {
      await openView(page, 'MerchantProduct', { eventCode: 'E10001' })
      await page.getByText('立即购买').click()
    },
  ],
  [
    'from the cart',
    async (page: Page) => {
      await openView(page, 'ShoppingCartList')
      await coupon(page, '全选').click()
      await page.getByText('立即结算').click()
    },
  ],
] as const) {
  test(`goods ${place} cost their price when the coupon was used in another window meanwhile`, async () => {
    const page = await member()
    await open(page)
    const saving = page.getByText(/^-¥/).first()
    await saving.waitFor()
    for (const { record } of heldCoupons(world())) record.status = 2
    await placeOrder(page)
    await toastShown(page, '优惠券已失效，请重新选择')
    await saving.waitFor({ state: 'detached' })
    await placeOrder(page)
    await page.getByText('模拟微信支付').waitFor()
  })
}
