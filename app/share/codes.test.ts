import { failed, succeeded } from '../core/answer'
import { wxMerchantAppId, wxMinAppIdTLYJ } from '../core/appConstants'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import { goodsCode } from './poster/goodsCode'
import { liveRoomCode } from './poster/liveRoomCode'
import { cardCode } from './qrcode/cardCode'
import { shopCode, verificationCode } from './qrcode/enterpriseCode'

const TRANSFER = 'pages/transfer/index'
/** The mini program of an enterprise, as the platform knows it. */
let program: object | null = null
let canSave = true
const codes: Record<string, unknown>[] = []
const records: Record<string, unknown>[] = []

beforeEach(() => {
  d.user = { id: '7', code: 'U7', merchantCode: 'M7' } as any
  program = null
  canSave = true
  codes.length = 0
  records.length = 0
  jest.spyOn(httpClient, 'post').mockImplementation(async (_, record) => {
    records.push(record!)
    return canSave ? succeeded('B1', '', '') : failed(500, '', '')
  })
  jest.spyOn(httpClient, 'get').mockImplementation(async (url, params) => {
    if (!url.endsWith('/qrcode')) return succeeded(program, '', '')
    codes.push(params!)
    return succeeded('code.png', '', '')
  })
})
afterAll(() => {
  d.user = null
})

const own = (pages: object) => ({ mpId: 'gh', appId: 'wx-own', sameSubject: 1, json: JSON.stringify(pages) })
const goods = { code: 'E1', typeCode: 'original', merchant: { code: 'M1' } } as any
const room = { merchantCode: 'M1', channelCode: 'C1', roomId: 'R1' }

test('codes lead into the mini program of the enterprise where that has the page', async () => {
  program = own({ home: 'home', clerk: 'card', live: 'live', waitVerification: 'verify' })
  await shopCode()
  await verificationCode()
  await cardCode({ id: '3', merchantCode: 'M1' })
  await liveRoomCode({ ...room, clerk_code: 'U9' })
  expect(codes.map(({ appId, page }) => [appId, page])).toEqual([
    ['wx-own', 'home'],
    ['wx-own', 'verify'],
    ['wx-own', 'card'],
    ['wx-own', 'live'],
  ])
  expect(records.map(({ key }) => key)).toEqual([
    'index',
    'waitVerification',
    'businessCardDetail',
    'liveRoom',
  ])
})

test('without such a page the platform takes over; orders are written off in the mini program for enterprises', async () => {
  program = own({})
  await shopCode()
  await verificationCode()
  await liveRoomCode({ ...room, clerk_code: 'U9' })
  expect(codes).toMatchObject([
    { appId: wxMinAppIdTLYJ, page: TRANSFER, scene: 'batchId=B1', width: 600 },
    { appId: wxMerchantAppId, scene: 'M7', page: expect.stringContaining('waitVerification') },
    { appId: wxMinAppIdTLYJ, page: TRANSFER, scene: 'batchId=B1', width: 500 },
  ])
  expect(records.map(({ key }) => key)).toEqual(['merchantHome', 'liveRoom'])
})

test('a goods code credits the named sharer, or else the user, also when nothing could be saved', async () => {
  await goodsCode({ ...goods, storeCode: 'M2' }, 'U9')
  expect(records[0]).toMatchObject({ clerk_code: 'U9', clerkCode: 'U9', higherLevelCode: 'U7' })
  expect(codes[0]).toMatchObject({ merchantCode: 'M2', scene: 'batchId=B1' })
  canSave = false
  await goodsCode(goods)
  expect(records[1]).toMatchObject({ clerk_code: 'U7' })
  expect(codes[1]).toMatchObject({ merchantCode: 'M1', scene: 'U7$E1' })
})

test('the code of goods needs only the id of the mini program', async () => {
  program = { appId: 'wx-own' }
  await goodsCode(goods)
  expect(codes).toMatchObject([{ appId: 'wx-own' }])
})

test('nothing is asked for while it is not known what to open or whom to credit', async () => {
  await goodsCode({ ...goods, merchant: undefined })
  await liveRoomCode(room)
  await cardCode({ id: '3', merchantCode: '' })
  d.user = null
  await goodsCode(goods, 'U9')
  expect([codes, records]).toEqual([[], []])
})
