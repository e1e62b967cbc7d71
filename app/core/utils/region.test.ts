import type { Region } from '../types/address'
import { NO_REGION, regionAtPlace, regionOfPath } from './region'

const region = (province = '', city = '', area = ''): Region => ({
  provinceName: province,
  provinceCode: province && `code of ${province}`,
  cityName: city,
  cityCode: city && `code of ${city}`,
  areaName: area,
  areaCode: area && `code of ${area}`,
})

/** What the map knows of a place: the other levels are missing. */
const found = (...names: Parameters<typeof region>): Partial<Region> =>
  Object.fromEntries(Object.entries(region(...names)).filter(([, text]) => text))

const here = region('浙江', '杭州', '西湖区')

test.each([
  ['a place that is known whole', found('广东', '广州', '天河区'), region('广东', '广州', '天河区')],
  ['another city, its district unknown', found('广东', '广州'), region('广东', '广州')],
  ['another province alone', found('广东'), region('广东')],
  ['the same city, the district unknown', found('浙江', '杭州'), here],
  ['another district of the same city', found('浙江', '杭州', '滨江区'), region('浙江', '杭州', '滨江区')],
  ['a place that nobody knows', found(), here],
])('%s', (_, place, expected) => {
  expect(regionAtPlace(here, place)).toEqual(expected)
})

test('a path of the picker fills the levels that it reaches', () => {
  const path = [{ label: '浙江', value: '01033' }]
  expect(regionOfPath(path)).toEqual({ ...NO_REGION, provinceName: '浙江', provinceCode: '01033' })
  expect(regionOfPath([])).toEqual(NO_REGION)
})
