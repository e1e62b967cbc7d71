import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Request } from 'playwright-core'
import { control, onScreen, openView, picture, signedIn, toastShown, top, until } from './person'
import { bindCard, sees, tap } from './steps'

const MEMBER = '1008'

test('a member charges his balance with a coupon that follows the amount', async () => {
  const page = await signedIn(MEMBER)
  await page.getByText('我的', { exact: true }).last().click()
  await tap(page, '会员卡')
  await top(page).getByText('青禾').click()
  await sees(page, '升级VIP3还需')
  await picture(page, 'member-card')
  await tap(page, '去充值')
  for (const [amount, coupon] of [
    ['100元', '+¥12'],
    ['50元', '不使用优惠'],
    ['100元', '+¥12'],
  ]) {
    await tap(page, amount)
    await sees(page, coupon)
  }
  const bonusOf = (request: Request) => request.url().includes('checkPreChangeReturnCouponPrice')
  await tap(page, '我的券')
  await sees(page, '已选1张券')
  await top(page).getByText('¥12.00').waitFor()
  const coupon = top(page).getByRole('checkbox').first()
  await coupon.click()
  await top(page).getByText('¥0.00').waitFor()
  const asked = page.waitForRequest(bonusOf)
  await coupon.click()
  await asked
  await top(page).getByText('¥12.00').waitFor()
  await picture(page, 'recharge-coupon')
  await tap(page, '确定')
  await onScreen(page, 'MemberBalanceRecharge')
  await sees(page, '+¥12')
  await tap(page, '充值')
  await tap(page, '下一步')
  await page.getByRole('button', { name: '支付', exact: true }).click()
  await toastShown(page, '预充值成功')
  await onScreen(page, 'MemberCardDetail')
  await tap(page, '162.00')
  await tap(page, '+¥112.00')
  await sees(page, '充值加赠')
})

test('without WeChat, a card that is bound from the panel pays, and Alipay stays closed', async () => {
  await control('payChannels', { codes: ['BANK', 'ALIPAY_H5'] })
  const page = await signedIn('1006')
  await openView(page, 'MemberBalanceRecharge', { merchantCode: 'M1001' })
  await tap(page, '添加银行卡')
  await bindCard(page, '程一诺', '13800000006')
  await sees(page, '中国建设银行(0001)')
  await sees(page, '青禾鲜果')
  await tap(page, '充值')
  await tap(page, '下一步')
  await page.getByPlaceholder('短信验证码').waitFor()
  await onScreen(page, 'MemberBalanceRecharge')
  await until(async () => (await control('texts', { phone: '13800000006' })).length > 0)
})

test('records page on to the oldest one, and an expired enterprise takes no charge', async () => {
  const page = await signedIn(MEMBER)
  await openView(page, 'BalanceRecord', { merchantCode: 'M1016' })
  await sees(page, '-¥118.00')
  await until(async () => {
    await page.mouse.move(180, 500)
    await page.mouse.wheel(0, 2000)
    return top(page).getByText('没有更多了~').isVisible()
  })
  await page.getByRole('button', { name: '筛选 全部' }).click()
  await page.getByRole('button', { name: '充值', exact: true }).click()
  await sees(page, '+¥500.00')
  assert.equal(await top(page).getByText('-¥118.00').count(), 0)

  await openView(page, 'MemberCardList')
  await top(page).getByText('旧巷').click()
  await tap(page, '去充值')
  await toastShown(page, '企业已过期')
})
