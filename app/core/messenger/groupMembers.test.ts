import { failed, succeeded } from '../answer'
import { groupCalls } from '../calls/groups'
import { httpClient } from '../httpClient'
import { groupMemberDatasCache, loadGroupMembers } from './groupMembers'

test('another card of the same name brings its portrait, and whoever has left stays for his old messages', () => {
  const former = { userId: '1006', name: '程一诺', headimg: 'cheng.png' }
  const member = { userId: '1005', name: '陆小满', headimg: 'first.png' }
  const changed = { ...member, headimg: 'second.png' }
  const cache = groupMemberDatasCache(null, '1', [former, member])
  expect(groupMemberDatasCache(cache, '1', [changed])).toEqual({ 1005: changed, 1006: former })
})

test('members whose names could not be loaded are not shown without them', async () => {
  const hasIds = (url: string) => url.endsWith(groupCalls.HuanXinImGroupMembers.path)
  const answer = async (url: string) =>
    hasIds(url) ? succeeded(['1005'], '', '') : failed(500, 'http.error', '')
  jest.spyOn(httpClient, 'get').mockImplementation(answer)
  jest.spyOn(httpClient, 'post').mockImplementation(answer)
  expect(await loadGroupMembers({ groupId: 'G1', name: '', type: 2 })).toBeNull()
})
