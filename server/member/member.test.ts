/*
 * Tests the member calls through `ask`, so that endpoints, seeds and calculations are covered
 * together. Each test builds its own demo world, and where days matter it advances the clock of
 * that world.
 */
import { DAY } from '../../app/core/utils/dates'
import { memberCalls } from '../../app/member/calls'
import { demoWorld } from '../core/testing'
import { noteChange } from '../trade/memberLog'

const MEMBER = '1008'
const SHOP = { storeCode: 'M1001' }

test('signing in earns points once a day, and begins a membership', async () => {
  const { world, ask } = demoWorld()
  const status = () => ask(memberCalls, 'memberSigninCheckStatus', SHOP, '1001')
  // Gives one number per card, so an empty list also shows that there is no membership yet.
  const points = async () =>
    (await ask(memberCalls, 'vip_store_card_user_list', {}, '1001')).list.map(({ integral }) => integral)
  expect([await status(), await points()]).toEqual(['1', []])
  await ask(memberCalls, 'memberSignin', SHOP, '1001')
  expect([await status(), await points()]).toEqual(['0', [5]])
  await expect(ask(memberCalls, 'memberSignin', SHOP, '1001')).rejects.toThrow('今天已经签到过了')
  // One day in milliseconds, after which signing in is open again.
  world.clock.advance(86_400_000)
  expect(await status()).toBe('1')
})

test('the changes of a balance stand by month, with their sums', async () => {
  const { world, ask } = demoWorld()
  const change = { userId: MEMBER, ...SHOP, value: 'balance' as const, remark: '' }
  noteChange(world, { ...change, amount: -300 })
  noteChange(world, { ...change, amount: 1000 })
  // This change must leave no record. As the newest it would otherwise head the page of two as a
  // recharge of 0 and push out the 300.
  noteChange(world, { ...change, amount: 0 })
  // The page of two shows the latest changes, while its totals are checked against the month as
  // read with a limit of 100.
  const asked = { merchantCode: 'M1001', limit: 2 }
  const [month] = await ask(memberCalls, 'getBalanceRecordListByMonth', asked, MEMBER)
  const [whole] = await ask(memberCalls, 'getBalanceRecordListByMonth', { ...asked, limit: 100 }, MEMBER)
  const expenses = whole.value!.filter(({ type }) => type === 'consume')
  expect(month).toMatchObject({
    recharge: 1000,
    expend: expenses.reduce((all, { amount }) => all + amount, 0),
  })
  expect(month.value!.map(({ type, amount }) => `${type} ${amount}`)).toEqual([
    'recharge 1000',
    'consume 300',
  ])
  const spent = { merchantCode: 'M1001', type: 'consume' }
  const records = await ask(memberCalls, 'memberBalanceOperationRecord', spent, MEMBER)
  expect(new Set(records.map(({ type }) => type))).toEqual(new Set(['consume']))
})

// Without an amount the coupon is listed but not recommended. At ¥99 it would add nothing and
// drops out, and at ¥100 it comes first and carries the recommendation.
test.each([
  [0, ['充值加赠 0']],
  [99, []],
  [100, ['充值加赠 1']],
])('for a charge of ¥%d the coupons are %j', async (price, expected) => {
  const { ask } = demoWorld()
  const coupons = await ask(memberCalls, 'checkPreChangeReturnCouponList', { ...SHOP, price }, MEMBER)
  expect(coupons.map(({ couponName, recommendUse }) => `${couponName} ${recommendUse}`)).toEqual(expected)
})

test('an unused coupon can be used until the end of its last day', async () => {
  const { world, ask } = demoWorld()
  const names = async (status: number[]) =>
    (
      await ask(memberCalls, 'vip_coupon_couponPageList', { ...SHOP, status: status.map(String) }, MEMBER)
    ).list.map(({ couponName }) => couponName)
  expect(await names([1])).toContain('鲜果满减')
  // Its last day is in ten days.
  world.clock.advance(10 * DAY)
  expect(await names([1])).toContain('鲜果满减')
  // Ten days on, the clock stood on the last day itself and the coupon still counted. One day more
  // moves it from state 1 to one of the invalid states, 3 or 4.
  world.clock.advance(DAY)
  expect(await names([1])).not.toContain('鲜果满减')
  expect(await names([3, 4])).toContain('鲜果满减')
})
