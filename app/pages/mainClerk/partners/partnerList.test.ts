import { succeeded } from '../../../core/answer'
import { httpClient } from '../../../core/httpClient'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { completeGroup } from './partnerList'

test.each([
  ['who has left the group stays out, and who was never in it comes in', 0, ['["new"]']],
  ['nobody is added while card holders have to ask', 1, []],
])('%s', async (_, verify, added) => {
  d.user = { id: 'owner' } as never
  jest.spyOn(httpClient, 'get').mockImplementation(async (url, params) => {
    if (url.endsWith('/info')) return succeeded({ verify }, '', '') as never
    if (url.endsWith('/memberIds')) return succeeded(['owner', 'member'], '', '') as never
    const list = params?.condition === 'never' ? [{ userId: 'new' }] : []
    return succeeded({ list, index: 1, page: 1 }, '', '') as never
  })
  const send = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  send.mockClear()
  const partners = ['owner', 'member', 'left', 'new'].map(userId => ({
    userId,
    groupId: 'G',
    merchantCode: 'M',
    status: 1,
  }))
  await completeGroup(partners as ClerkCard[])
  expect(send.mock.calls.map(([, params]) => params?.ids)).toEqual(added)
})
