import { act, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { permissions } from '../../core/native/permissions'
import type { CodeCameraProps } from '../../core/native/types'
import { askForCamera } from './askForCamera'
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
jest.mock('./askForCamera', () => ({ askForCamera: jest.fn(async () => true) }))

const listeners = new Set<(state: AppStateStatus) => void>()
const tell = (state: AppStateStatus) => {
  for (const hear of [...listeners]) hear(state)
}
beforeEach(() => {
  mockStart.mockClear()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener)
    return { remove: () => listeners.delete(listener) } as never
  })
})

test('the camera starts again when the user returns to the app, and of two codes only the first counts', async () => {
  const closed = jest.fn()
  listen('NavView', closed)
  renderScreen(<LogisticsCodeScan />)
  await act(async () => {})
  expect(mockStart).toHaveBeenCalledTimes(1)
  await act(async () => tell('background'))
  await act(async () => tell('active'))
  expect(mockStart).toHaveBeenCalledTimes(2)
  expect(screen.getByText('关闭手电筒')).toBeTruthy()
  for (const data of ['', 'SF1001', 'SF1002']) mockCamera.onCode({ data, type: 'CODE_128' })
  expect(closed).toHaveBeenCalledTimes(1)
})

test('a refused camera starts once the user returns from the settings, where he has allowed it', async () => {
  jest.mocked(askForCamera).mockResolvedValueOnce(false)
  const mayUse = jest.spyOn(permissions, 'mayUseCamera').mockResolvedValue(false)
  renderScreen(<LogisticsCodeScan />)
  await act(async () => {})
  await act(async () => tell('active'))
  expect(screen.getByText('无法打开相机')).toBeTruthy()
  expect(mockStart).not.toHaveBeenCalled()
  mayUse.mockResolvedValue(true)
  await act(async () => tell('active'))
  expect(screen.queryByText('无法打开相机')).toBeNull()
  expect(mockStart).toHaveBeenCalledTimes(1)
})
