import { act, renderHook } from '@testing-library/react-native'
import { useVoiceRecorder } from './useVoiceRecorder'

const mockRecorder = {
  prepareToRecordAsync: async () => {},
  record: jest.fn(),
  stop: async () => {},
  uri: 'a',
}
let mockAnswer: (answer: { granted: boolean }) => void
jest.mock('expo-audio', () => ({
  RecordingPresets: {},
  useAudioRecorder: () => mockRecorder,
  requestRecordingPermissionsAsync: () =>
    new Promise(done => {
      mockAnswer = done
    }),
}))

test.each([
  ['is still held', false, true, 1],
  ['has ended', true, true, 0],
  ['is still held, but the microphone is refused', false, false, 0],
])('a press before the microphone is allowed that %s', async (_, hasEnded, granted, recordings) => {
  mockRecorder.record.mockClear()
  const { result } = renderHook(() => useVoiceRecorder())
  expect(result.current.start()).toBe(true)
  const ended = hasEnded && result.current.stop()
  await act(async () => mockAnswer({ granted }))
  await ended
  expect(mockRecorder.record).toHaveBeenCalledTimes(recordings)
})
