import type { AudienceRoom } from './audienceRoom'
import { Playback } from './Playback'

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
