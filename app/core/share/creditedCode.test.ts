import { failed, succeeded } from '../answer'
import { listen } from '../events'
import { httpClient } from '../httpClient'
import { d } from '../state'
import type { ShareOptions } from '../types/share'
import { creditedCode, referrerCode } from './creditedCode'

/** What the platform says of the sharer's role; null when it does not answer. */
let role: number | null = -1
const said: string[] = []
listen('toast', ({ message }) => said.push(message))

/** Everybody is known but the user "unknown". */
beforeEach(() => {
  said.length = 0
  role = -1
  d.user = { id: '1', code: 'SHARER' } as any
  jest.spyOn(httpClient, 'get').mockImplementation(async (_url, params) => {
    const id = params?.merchantCode && role === null ? 'unknown' : params?.userId
    if (params?.merchantCode && role !== null) return succeeded(role, '', '')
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
  expect(said).toEqual(code === null ? ['分享失败，请稍后再试！'] : [])
})

const cardGoods = { type: 'shopProduct', activityType: 'inreward', merchantCode: 'M1', userId: '2' } as const
const room = { ...live, merchantCode: 'M1' } as const

test.each<[string, ShareOptions, number | null, string]>([
  ['card goods by a partner', cardGoods, 0, 'SHARER'],
  ['card goods by a stranger', cardGoods, -1, 'U2'],
  ['card goods while the platform does not answer', cardGoods, null, 'SHARER'],
  ['other goods', { ...cardGoods, activityType: 'original' }, 0, 'U2'],
  ['a live room by a partner', room, 1, 'SHARER'],
  ['a live room by a stranger', room, -1, 'U3'],
])('a list that does not know the role of its sharer shares %s', async (_, options, answered, code) => {
  role = answered
  expect(await creditedCode(options)).toBe(code)
})

test.each([
  ['original', -1, 'SHARER'],
  ['inreward', 1, 'SHARER'],
  ['inreward', -1, 'U2'],
  ['inreward', 2, 'U2'],
])('a link to %s goods, shared in the role %p, carries %s', async (activityType, isStaff, code) => {
  expect(await referrerCode({ activityType, isStaff, userId: '2' })).toBe(code)
})
