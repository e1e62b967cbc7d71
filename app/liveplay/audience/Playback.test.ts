import { failed, succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { liveApi } from '../api'
import type { AudienceRoom } from './audienceRoom'
import { Playback } from './Playback'

test.each([
  ['is lost', [null, 'https://a.com/live.flv'], { url: 'https://a.com/live.flv' }],
  ['is lost twice', [null, null], 'ended'],
])('whoever comes back to a stream whose answer %s', async (_, addresses, showing) => {
  jest.useFakeTimers()
  for (const url of addresses)
    jest
      .spyOn(liveApi, 'ImGetPullUrl')
      .mockResolvedValueOnce(url ? succeeded(url, '', '') : failed(0, 'http.timeout', ''))
  const state: Record<string, unknown> = { chatroom: { id: '9001' }, showing: 'resting' }
  const viewer = {
    state,
    screen: new Screen(),
    update: (change: object) => void Object.assign(state, change),
    ofThisRoom: (request: Promise<unknown>) => request,
    settle() {},
  }
  new Playback(viewer as unknown as AudienceRoom).coverChanged(false)
  await jest.runAllTimersAsync()
  expect(state.showing).toEqual(showing)
  jest.useRealTimers()
})

test('a recording that has lost the network plays on where it was once there is one', async () => {
  const recording = { id: '9001', recordingUrl: 'https://a.com/peaches.mp4' }
  const state: Record<string, unknown> = { chatroom: recording }
  const viewer = {
    state,
    update: (change: object) => void Object.assign(state, change),
    ofThisRoom: (request: Promise<unknown>) => request,
    settle() {},
  }
  const playback = new Playback(viewer as unknown as AudienceRoom)
  await playback.choose(recording as never)
  playback.onProgress(42)
  playback.breakOff()
  expect(state.showing).toBe('ended')
  playback.onNetworkBack()
  await new Promise(setImmediate)
  expect(state.showing).toEqual({ recordingUrl: recording.recordingUrl, startAt: 42 })
})
