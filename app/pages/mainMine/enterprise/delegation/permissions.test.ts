import { delegatedState, granted, knownRights, merchantPermissionCode } from './permissions'

test.each([
  [1, 0, '', ''],
  [1, 1, '授权企业被下架', '授权企业被下架！'],
  [2, 1, '授权企业被下架', '授权企业审核中！'],
  [3, 1, '授权企业已过期', '授权企业已过期！'],
  [4, 0, '', '授权企业已被拒绝！'],
  [-1, 0, '授权企业已注销', '授权企业已注销！'],
  [0, 0, '', '授权企业已失效！'],
] as const)('status %s, hidden %s shows "%s" and answers "%s"', (status, hidden, notice, refusal) => {
  expect(delegatedState({ status, hidden })).toEqual({ notice, refusal })
})

test('an unknown right is counted but unlocks nothing; withdrawn and empty ones are ignored', () => {
  const { news, orders, goods } = merchantPermissionCode
  const records = [news, 'other', orders, '', goods].map(permission => ({
    permission,
    permissionStr: '',
    status: permission === goods ? 0 : 1,
  }))
  expect(granted(records)).toHaveLength(3)
  expect(knownRights(records)).toEqual(['news', 'orders'])
})
