import { act, renderHook } from '@testing-library/react-native'
import { useVoiceRecorder } from './useVoiceRecorder'

/** As on Android, where a recorder is prepared once, and then has to be stopped. */
const mockRecorder = {
  isPrepared: false,
  async prepareToRecordAsync() {
    if (this.isPrepared) throw new Error('already prepared')
    this.isPrepared = true
  },
  record: jest.fn(),
  async stop(): Promise<unknown> {
    this.isPrepared = false
    return { url: 'a' }
  },
  uri: 'a',
}
let mockAnswer: (isAllowed: boolean) => void
jest.mock('../../core/native/microphone', () => ({
  askForMicrophone: () =>
    new Promise(done => {
      mockAnswer = done
    }),
}))
jest.mock('expo-audio', () => ({
  RecordingPresets: {},
  useAudioRecorder: () => mockRecorder,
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
  await act(async () => mockAnswer(granted))
  await ended
  expect(mockRecorder.record).toHaveBeenCalledTimes(recordings)
})

test('a microphone that is allowed in the settings later records at the next press', async () => {
  mockRecorder.isPrepared = false
  mockRecorder.record.mockClear()
  const { result } = renderHook(() => useVoiceRecorder())
  await act(async () => mockAnswer(false))
  expect(result.current.start()).toBe(true)
  await act(async () => mockAnswer(true))
  expect(mockRecorder.record).toHaveBeenCalledTimes(1)
})

const holdAndRelease = async (seconds = 0) => {
  const { result } = renderHook(() => useVoiceRecorder({ asksFirst: false }))
  result.current.start()
  await new Promise(setImmediate)
  const now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 1000 * seconds)
  const recording = await result.current.stop()
  clock.mockRestore()
  return recording
}

describe('a press', () => {
  beforeEach(() => {
    mockRecorder.isPrepared = false
  })

  test('records after one that has found the microphone busy', async () => {
    mockRecorder.record.mockImplementationOnce(() => {
      throw new Error('busy')
    })
    // The caller tells a failure from a press that was too short by its length.
    expect(await holdAndRelease(2.5)).toEqual({ uri: null, seconds: 2 })
    expect((await holdAndRelease()).uri).toBe('a')
  })

  test('gives no file when the microphone has given nothing', async () => {
    jest.spyOn(mockRecorder, 'stop').mockResolvedValueOnce({ durationMillis: 1500 })
    expect((await holdAndRelease()).uri).toBeNull()
  })
})
