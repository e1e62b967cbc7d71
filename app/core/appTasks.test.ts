import AsyncStorage from '@react-native-async-storage/async-storage'
import { appTasks } from './appTasks'
import { closeDialog, dialogs } from './dialog'
import { listen } from './events'
import { location } from './mapKit'
import { locator } from './native/location'
import { places } from './places'
import { d } from './state'
import type { City } from './types/places'

jest.mock('./native/location', () => ({ locator: { allowed: jest.fn(async () => true) } }))
jest.mock('./mapKit', () => ({ location: jest.fn() }))
jest.mock('./places', () => ({ places: { city: jest.fn(), personalSetLocation: jest.fn() } }))

const city = (id: number, name: string) => ({ id, name }) as City
const found = (data: City | null) => ({ success: true, status: 200, resultCode: '', message: '', data })

const standIn = (name: string, record: City | null) => {
  jest.mocked(location).mockResolvedValue({
    result: true,
    data: { longitude: 108.37, latitude: 22.82, city: name, district: '青秀区' },
  })
  jest.mocked(places.city).mockResolvedValue(found(record) as any)
}

const moved = jest.fn()

beforeEach(() => {
  jest.clearAllMocks()
  Object.assign(d, { user: null, city: null, locationCity: null, lng: null, lat: null })
})
listen('locationCityChange', moved)

test('the first position sets the chosen city too; a later one only the city of the phone', async () => {
  const callback = jest.fn()
  standIn('南宁市', city(1, '南宁'))
  await appTasks.location(callback)
  expect(places.city).toHaveBeenCalledWith('南宁')
  expect(d).toMatchObject({ lng: 108.37, lat: 22.82, city: { id: 1 }, locationCity: { id: 1 } })
  expect(moved).not.toHaveBeenCalled()

  d.user = { id: '7' } as typeof d.user
  standIn('柳州市', city(2, '柳州'))
  await appTasks.location(callback)
  expect(d).toMatchObject({ city: { id: 1 }, locationCity: { id: 2 } })
  expect(places.personalSetLocation).toHaveBeenCalledWith(2, 108.37, 22.82, '柳州市', '青秀区')
  expect(callback.mock.calls).toEqual([[city(1, '南宁')], [city(2, '柳州')]])
  expect(moved).toHaveBeenCalledTimes(1)
})

test('a phone without room still knows its city', async () => {
  const write = jest.mocked(AsyncStorage.setItem)
  const writes = write.getMockImplementation()
  write.mockRejectedValue(new Error('full'))
  standIn('南宁市', city(1, '南宁'))
  await appTasks.location()
  expect(d).toMatchObject({ city: { id: 1 }, locationCity: { id: 1 } })
  write.mockImplementation(writes)
})

test('a city that the platform does not know answers nothing', async () => {
  const callback = jest.fn()
  standIn('未知市', null)
  await appTasks.location(callback)
  expect(callback.mock.calls).toEqual([[]])
  expect(d.locationCity).toBeNull()
})

test('a refused position leads to the settings, once where nobody waits; declining answers nothing', async () => {
  const callback = jest.fn()
  jest.mocked(locator.allowed).mockResolvedValueOnce(false).mockResolvedValueOnce(false)
  await appTasks.location(callback)
  const [dialog] = dialogs()
  expect(dialog.title).toBe('定位权限被禁止')
  closeDialog(dialog)
  dialog.buttons[0].onPress!()
  expect(callback.mock.calls).toEqual([[]])
  await appTasks.location()
  expect(dialogs()).toEqual([])
  expect(location).not.toHaveBeenCalled()
})
