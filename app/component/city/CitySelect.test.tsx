import { act } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { RequestPermission } from '../../core/native/requestPermission'
import CitySelect from './CitySelect'

let mockLocated: () => void
jest.mock('../../core/appTasks', () => ({
  appTasks: {
    location: () =>
      new Promise<void>(done => {
        mockLocated = done
      }),
  },
}))
jest.mock('../../core/places', () => ({ places: new Proxy({}, { get: () => () => new Promise(() => {}) }) }))

test.each([
  ['that still stands', false, 1],
  ['that was left meanwhile', true, 0],
])(
  'the host application asks for the location after the client, in a city picker %s',
  async (_, isLeft, times) => {
    const check = jest.spyOn(RequestPermission, 'checkLocationPermissions').mockClear()
    const { unmount } = await renderScreen(<CitySelect />)
    await act(async () => {})
    expect(check).not.toHaveBeenCalled()
    if (isLeft) await unmount()
    await act(async () => mockLocated())
    expect(check).toHaveBeenCalledTimes(times)
  },
)
