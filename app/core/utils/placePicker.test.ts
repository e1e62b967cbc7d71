import type { PlaceResult } from '../types/places'
import { nearbyKeyword, withPinned } from './placePicker'

test.each([
  ['杭州市', '', '杭州'],
  ['杭州市', '面馆', '杭州&面馆'],
  ['沙市', '面馆', '沙市&面馆'],
  ['', '面馆', '面馆'],
])('in "%s" the words "%s" are looked for as "%s"', (city, text, keyword) => {
  expect(nearbyKeyword(city, text)).toBe(keyword)
})

const place = (name: string, lng: number): PlaceResult => ({
  uid: name,
  name,
  address: `${name}路1号`,
  addr: `${name}路1号`,
  location: { lng, lat: 30 },
  province: '',
  city: '',
  district: '',
})

test('a pinned place stays first, and once, while the map is near it', () => {
  const [pinned, other] = [place('云集大厦', 120), place('面馆', 120.001)]
  const near = { longitude: 120.004, latitude: 30 }
  expect(withPinned([other, pinned], pinned, near)).toEqual([pinned, other])
  expect(withPinned([other], pinned, { longitude: 120.01, latitude: 30 })).toEqual([other])
})
