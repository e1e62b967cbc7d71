import type { Screen } from '../../core/hooks/useScreen'
import { recordingApi, storeApi } from '../api'
import { LivePage } from './LivePage'

jest.mock('../native/liveModule', () => ({ jsToJava() {} }))

const answer = (data: unknown) => ({ success: true, data }) as never

test('an announced broadcast that begins is no longer announced', async () => {
  jest.useFakeTimers({ now: new Date('2026-05-01T19:30:00') })
  const precast = { id: 'N1', title: '开仓', beginTime: new Date('2026-05-01T20:00:00').getTime() / 1000 }
  jest.spyOn(storeApi, 'merchantInfoEvent').mockResolvedValue(answer({ merchant: { chatroomId: '9001' } }))
  jest
    .spyOn(storeApi, 'merchantStatus')
    .mockImplementation(async () => answer({ live: Date.now() / 1000 >= precast.beginTime }))
  jest.spyOn(recordingApi, 'recordingHistoryPage').mockResolvedValue(answer(null))
  jest
    .spyOn(recordingApi, 'recordingPrecastNext')
    .mockImplementation(async () => answer(Date.now() / 1000 < precast.beginTime ? precast : null))
  const screen = {
    after: (wait: number, work: () => void) => {
      const timer = setTimeout(work, wait)
      return () => clearTimeout(timer)
    },
  }
  const page = new LivePage(screen as unknown as Screen, { code: 'M1001', userId: '1002' })
  await page.load()
  await jest.advanceTimersByTimeAsync(29 * 60_000)
  expect(page.state).toMatchObject({ precast, liveStatus: { live: false } })
  await jest.advanceTimersByTimeAsync(60_000)
  expect(page.state).toMatchObject({ precast: null, liveStatus: { live: true } })
  jest.useRealTimers()
})
