import { httpClient } from './httpClient'
import { interfaceGlobals } from './interfaceGlobals'
import { radarCollect } from './radar'
import { d } from './state'

const sent: { path: string; record: any }[] = []

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(httpClient, 'post').mockImplementation(async (url, record) => {
    sent.push({ path: url.split('/').pop()!, record: { ...record } })
    return {} as any
  })
  d.user = { id: '7' } as any
  sent.length = 0
})

afterEach(() => {
  radarCollect.cancelRadarCollect()
  jest.useRealTimers()
  jest.restoreAllMocks()
  d.user = null
})

const paths = () => sent.map(one => one.path)

test('a page open for 12 seconds reports three times, with the time of its opening', () => {
  radarCollect.getOfCurrentRadar('clerk', { clerkId: '42' }, 1000)
  jest.advanceTimersByTime(12_000)
  radarCollect.cancelRadarCollect()
  jest.advanceTimersByTime(12_000)
  expect(paths()).toEqual(['clerk', 'clerk', 'clerk'])
  expect(sent.every(({ record }) => record.h5Once === 1000 && record.stayTime === 5000)).toBe(true)
})

test('a second page replaces the first; a comment ends the reports of its room', () => {
  radarCollect.getOfCurrentRadar('goods', {}, 1)
  radarCollect.getOfCurrentRadar('live', {}, 2)
  jest.advanceTimersByTime(5000)
  radarCollect.getOfCurrentRadar('liveSpeak', { channelCode: '9' })
  jest.advanceTimersByTime(10_000)
  expect(paths()).toEqual(['goods', 'live', 'live', 'liveSpeak'])
})

test('guests are not followed until they log in', () => {
  d.user = null
  radarCollect.getOfCurrentRadar('merchant', {}, 1)
  expect(sent).toEqual([])
  d.user = { id: '8' } as any
  jest.advanceTimersByTime(5000)
  expect(paths()).toEqual(['merchant'])
})

test('the card through which a visitor came is noted and forgotten', () => {
  radarCollect.routingRecord('clerk', '42')
  expect(interfaceGlobals.RadarJumpRoutingRecordCuId).toBe('42')
  radarCollect.routingRecordRemove()
  expect(interfaceGlobals.RadarJumpRoutingRecord).toBe('')
})
