import { location } from '../../core/mapKit'
import type { City } from '../../core/types/places'
import { PlacePicker } from './PlacePicker'

jest.mock('../../core/mapKit', () => ({ location: jest.fn() }))
jest.mock('./PlaceMap', () => ({ PlaceMap: () => null }))

test('the position of the phone does not replace the city that was chosen meanwhile', async () => {
  const position = Promise.resolve({ data: { longitude: 120, latitude: 30 } })
  jest.mocked(location).mockReturnValue(position as never)
  const picker = new PlacePicker()
  picker.start()
  picker.changeCity({ name: '成都', lng: 104, lat: 30 } as City)
  await position
  expect(picker.state.center.longitude).toBe(104)
})
