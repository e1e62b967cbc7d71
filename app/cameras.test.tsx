/** On Android a camera view that goes stops every camera of the app, so two of them must never stand on one screen. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import CameraPicturesImageView from './card/detail/paper/CameraPicturesImageView'
import { renderScreen } from './core/hooks/renderScreen'
import { d } from './core/state'
import LogisticsCodeScan from './share/scan/LogisticsCodeScan'
import { ShortVideoRecorder } from './shortVideo/recorder/ShortVideoRecorder'

/** The views in the order in which they came, with the number of further ones that stood at that moment. */
const mockViews: { others: number; isGone: boolean; resumePreview: jest.Mock }[] = []
const oneStands = () => waitFor(() => expect(mockViews.filter(view => !view.isGone)).toHaveLength(1))
jest.mock('expo-camera', () => {
  const { Component, createElement } = require('react')
  const standing = () => mockViews.filter(view => !view.isGone).length
  return {
    CameraView: class extends Component {
      // React creates a new view before it removes the old one.
      others = standing()
      isGone = false
      resumePreview = jest.fn(async () => undefined)
      componentDidMount() {
        mockViews.push(this as any)
      }
      componentWillUnmount() {
        this.isGone = true
      }
      render() {
        return createElement('Camera')
      }
    },
  }
})
jest.mock('./share/scan/askForCamera', () => ({ askForCamera: async () => true }))
jest.mock('./core/permissionPrompt', () => ({ allowed: async () => true }))
jest.mock('./component/media/VideoSurface', () => ({ VideoSurface: 'VideoSurface' }))
jest.mock('./core/native/album', () => ({ album: { newestVideo: async () => null } }))

const listeners = new Set<(state: AppStateStatus) => void>()
const tell = (state: AppStateStatus) =>
  act(async () => {
    for (const hear of [...listeners]) hear(state)
  })

beforeEach(() => {
  mockViews.length = 0
  // The recorder looks from time to time whether another screen has come over it.
  d.scenes = []
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, hear) => {
    listeners.add(hear)
    return { remove: () => listeners.delete(hear) } as never
  })
})

const look = async () => {
  await tell('background')
  await tell('active')
}
const press = (label: string) => () => act(async () => fireEvent.press(screen.getByLabelText(label)))

test.each([
  ['the scanner after a look into another app', () => renderScreen(<LogisticsCodeScan />), look],
  ['the video recorder after a look into another app', () => render(<ShortVideoRecorder />), look],
  ['the video recorder with the other camera', () => render(<ShortVideoRecorder />), press('旋转')],
  [
    'the photo of a paper card with the other camera',
    () => renderScreen(<CameraPicturesImageView />),
    press('切换摄像头'),
  ],
])('%s', async (_, open, change) => {
  open()
  await oneStands()
  await change()
  await oneStands()
  expect(mockViews.filter(view => view.others)).toEqual([])
})

test('a camera starts again once that of a screen above it has gone', async () => {
  jest.useFakeTimers()
  renderScreen(<LogisticsCodeScan />)
  await act(async () => {})
  const above = renderScreen(<CameraPicturesImageView />)
  await act(async () => {})
  above.unmount()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(mockViews.map(view => view.resumePreview.mock.calls.length)).toEqual([1, 0])
})
