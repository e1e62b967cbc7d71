import { act, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import type { CodeCameraProps } from '../../core/native/types'
import LogisticsCodeScan from './LogisticsCodeScan'

const mockStart = jest.fn()
let mockCamera: CodeCameraProps
jest.mock('../../core/native/codeCamera', () => ({
  CodeCamera: (props: CodeCameraProps) => {
    mockCamera = props
    require('react').useEffect(mockStart, [])
    return null
  },
}))
jest.mock('./askForCamera', () => ({ askForCamera: async () => true }))

test('the camera starts again when the user returns to the app, and of two codes only the first counts', async () => {
  let tell = (_state: AppStateStatus) => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener
    return { remove: () => {} } as never
  })
  const closed = jest.fn()
  listen('NavView', closed)
  renderScreen(<LogisticsCodeScan />)
  await act(async () => {})
  expect(mockStart).toHaveBeenCalledTimes(1)
  act(() => tell('active'))
  expect(mockStart).toHaveBeenCalledTimes(2)
  expect(screen.getByText('关闭手电筒')).toBeTruthy()
  for (const data of ['', 'SF1001', 'SF1002']) mockCamera.onCode({ data, type: 'CODE_128' })
  expect(closed).toHaveBeenCalledTimes(1)
})
