import { groupMemberDatasCache } from './groupMembers'

test('another card of the same name brings its portrait, and whoever has left stays for his old messages', () => {
  const former = { userId: '1006', name: '程一诺', headimg: 'cheng.png' }
  const member = { userId: '1005', name: '陆小满', headimg: 'first.png' }
  const changed = { ...member, headimg: 'second.png' }
  const cache = groupMemberDatasCache(null, '1', [former, member])
  expect(groupMemberDatasCache(cache, '1', [changed])).toEqual({ 1005: changed, 1006: former })
})
