import { act } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { RequestPermission } from '../../core/native/requestPermission'
import CitySelect from './CitySelect'

jest.mock('../../core/appTasks', () => ({ appTasks: { location: async () => {} } }))
jest.mock('../../core/places', () => ({ places: new Proxy({}, { get: () => () => new Promise(() => {}) }) }))

test('the city picker has the host application check the permission for the location', async () => {
  const check = jest.spyOn(RequestPermission, 'checkLocationPermissions')
  renderScreen(<CitySelect />)
  await act(async () => {})
  expect(check).toHaveBeenCalledTimes(1)
})
