import { failed } from '../answer'
import { listen } from '../events'
import { httpClient } from '../httpClient'
import { d } from '../state'
import type { ShareOptions } from '../types/share'
import { creditedCode, referrerCode } from './creditedCode'

const said: string[] = []
listen('toast', ({ message }) => said.push(message))

/** Everybody is known but the user "unknown". */
beforeEach(() => {
  said.length = 0
  d.user = { id: '1', code: 'SHARER' } as any
  jest.spyOn(httpClient, 'get').mockImplementation(async (_url, params) => {
    const id = params?.userId
    return id && id !== 'unknown'
      ? { success: true, status: 200, resultCode: 'success', message: '', data: { code: `U${id}` } }
      : failed(400, 'request.refused', '用户不存在')
  })
})

afterEach(() => {
  jest.restoreAllMocks()
  d.user = null
})

const live = { type: 'pullLive', data: { merchantUserId: '3' } } as const

test.each<[string, ShareOptions, string | null]>([
  ['staff', { type: 'shopProduct', userId: '2', isStaff: 0 }, 'SHARER'],
  ['the owner of goods for others', { type: 'shopProduct', userId: '2', isStaff: -1 }, 'U2'],
  ['the sharer when the owner is not known', { type: 'shopProduct', userId: 'unknown' }, 'SHARER'],
  ['the owner of a live room', live, 'U3'],
  ['who shares a live room on from a chat', { ...live, relationSelectStore: {} }, 'SHARER'],
  ['nobody when the owner of a live room is not known', { type: 'pullLive', data: {} }, null],
])('a share credits %s', async (_, options, code) => {
  expect(await creditedCode(options)).toBe(code)
  expect(said).toEqual(code === null ? ['分享失败,请稍后再试！'] : [])
})

test.each([
  ['original', -1, 'SHARER'],
  ['inreward', 1, 'SHARER'],
  ['inreward', -1, 'U2'],
  ['inreward', 2, 'U2'],
])('a link to %s goods, shared in the role %p, carries %s', async (activityType, isStaff, code) => {
  expect(await referrerCode({ activityType, isStaff, userId: '2' })).toBe(code)
})
