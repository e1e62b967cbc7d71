import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OverlayHost } from '../../component/dialogs/Overlay'
import { VoiceRecordButton } from './VoiceRecordButton'

jest.mock('../../core/native/microphone', () => ({ askForMicrophone: async () => mockGranted }))
let mockGranted = true
jest.mock('expo-audio', () => ({
  RecordingPresets: {},
  useAudioRecorder: () => ({
    prepareToRecordAsync: async () => {},
    record() {},
    stop: async () => ({ url: 'a' }),
  }),
}))

test.each([
  ['reads that it was too short', true, 1],
  ['does not, where the microphone is refused', false, 0],
])('whoever only taps the button for voices %s', async (_, granted, notices) => {
  mockGranted = granted
  render(
    <>
      <VoiceRecordButton onRecorded={() => {}} />
      <OverlayHost />
    </>,
  )
  const label = screen.getByText('按下 说话')
  const touch = { nativeEvent: { pageY: 0 } }
  await act(async () => void fireEvent(label, 'responderGrant', touch))
  await act(async () => void fireEvent(label, 'responderRelease', touch))
  expect(screen.queryAllByText('说话时间太短')).toHaveLength(notices)
})
