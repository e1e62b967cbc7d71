import { fireEvent, render, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { places } from '../../core/places'
import { d } from '../../core/state'
import type { City } from '../../core/types/places'
import { CityProvinceListView } from './CityProvinceListView'

test('a city that is chosen by its province brings its position along', async () => {
  const area = (id: number, name: string) => ({ id, name, code: String(id), pcodeStr: '', txCode: '' })
  const areas: Record<string, object[]> = { '01': [area(51, '四川')], 51: [area(5101, '成都')] }
  jest
    .spyOn(places, 'provinceList')
    .mockImplementation(async code => ({ success: true, data: areas[code] }) as never)
  d.cityList = [{ ...area(5101, '成都'), lng: 104.06, lat: 30.57 }] as City[]
  const chosen = jest.fn()
  const stop = listen('cityOnSelect', chosen)
  render(<CityProvinceListView isShown />)
  fireEvent.press(await screen.findByText('成都'))
  stop()
  expect(chosen.mock.calls[0][0].city).toMatchObject({ province: '四川', lng: 104.06, lat: 30.57 })
})
