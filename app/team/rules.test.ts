import type { PlaySku } from '../core/types/goods'
import { invitationRefusal } from './home/invitePartner'
import { commissionText, scoreOf } from './partner/memberFacts'

test.each([
  [{ status: null }, '企业数据获取中！'],
  [{}, '企业数据获取失败！'],
  [{ status: 3, hidden: 1 }, '企业已过期'],
  [{ status: 1, hidden: 1 }, '企业已被客服下架，不能够进行分享'],
  [{ status: 1, hidden: 0 }, ''],
])('an invitation by %j', (user, refusal) => {
  expect(invitationRefusal(user)).toBe(refusal)
})

test.each([
  ['inreward', [250, 100], '1.00-2.50'],
  ['inreward', [100, 100], '1.00'],
  ['inreward', [0], ''],
  ['universalRebate', [100], ''],
] as const)('the commission of %s goods with %j', (typeCode, bonuses, text) => {
  const inRewardEventProduct = bonuses.map(bonus => ({ bonus }) as PlaySku)
  expect(commissionText({ typeCode, inRewardEventProduct })).toBe(text)
})

test('a score is the whole part of the percentage', () => {
  expect([85.7, '12.5', undefined].map(percentage => scoreOf({ percentage }))).toEqual([85, 12, 0])
})
