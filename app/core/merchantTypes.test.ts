import {
  getMerchantTypeName,
  hasGroupApplyPermission,
  hasIMPermission,
  hasiNavStaticeAuth,
  hasNavMainStoreMap,
  hasPersisionMemberRecharge,
  hasPersisionShortVideo,
  hasRaderPermission,
  isMerchantCheckIn,
} from './merchantTypes'
import { d } from './state'

const user = (merchantType: string, merchantTypeStatus: number) =>
  ({ merchantType, merchantTypeStatus }) as any

test.each([
  // type           IM     radar  static map    member video
  ['365', false, false, true, false, true, false],
  ['365store', false, false, false, false, false, true],
  ['official', false, false, false, false, true, true],
  ['merchant', true, false, false, false, true, true],
  ['channel', true, false, false, false, true, true],
  ['channelPro', true, false, false, false, true, true],
  ['ultimate', true, true, true, false, true, true],
  ['mainStore', true, true, true, true, true, true],
  ['branchStore', true, true, true, true, true, true],
])('%s may use the functions that belong to it', (type, ...expected) => {
  const tests = [
    hasIMPermission,
    hasRaderPermission,
    hasiNavStaticeAuth,
    hasNavMainStoreMap,
    hasPersisionMemberRecharge,
    hasPersisionShortVideo,
  ]
  expect(tests.map(may => may(type))).toEqual(expected)
})

test('an unpaid or cancelled enterprise is not checked in', () => {
  const states = [-1, 0, 1, 2, 3, 4].filter(status => {
    d.user = user('merchant', status)
    return isMerchantCheckIn()
  })
  expect(states).toEqual([1, 2, 3, 4])
  d.user = null
  expect([isMerchantCheckIn(), hasGroupApplyPermission()]).toEqual([false, false])
  expect(getMerchantTypeName('toString')).toBe('企业')
})
