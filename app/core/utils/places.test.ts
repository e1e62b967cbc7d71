import { childrenOf, cities, districts, provinces } from '../../../server/places/areas'
import { addressSortOut, areaTree, distance, km, regionText, txMapCheck } from './places'

const degreesNorth = (kilometres: number) => 30 + kilometres / 111.195

test.each([
  ['a quarter of a kilometre in metres', [120, degreesNorth(0.25), 120, 30], '250m'],
  ['a short way in kilometres', [120, degreesNorth(1.5), 120, 30], '1.5km'],
  ['whole kilometres above ten', [120, degreesNorth(12.7), 120, 30], '12km'],
  ['a far way', [120, degreesNorth(600), 120, 30], '>500km'],
  ['coordinates that came as text', ['120', String(degreesNorth(0.25)), '120', '30'], '250m'],
  ['latitude 0 of the phone', [120, 30, 120, 0], '未定位'],
  ['a phone without a position', [120, 30, null, null], '未定位'],
  ['the longitude that stands for no position', [120, 30, 5e-324, 30], '未定位'],
] as const)('distance: %s', (_, [lng, lat, phoneLng, phoneLat], text) => {
  expect(distance(lng, lat, phoneLng, phoneLat)).toBe(text)
})

test('distance keeps prefix and suffix off the fallback', () => {
  expect(distance(120, 30, 120, degreesNorth(600), '', '距您', '内')).toBe('距您>500km内')
  expect(distance(0, 0, 120, 30, '未知', '距您')).toBe('未知')
})

test('km knows the way from 杭州 to 广州', () => {
  expect(km(120.1551, 30.2741, 113.2644, 23.1291)).toBeCloseTo(1044, -1)
})

test.each([
  ['all three', { province: '浙江省', city: '杭州市', district: '西湖区' }, '浙江省杭州市西湖区'],
  ['a municipality', { province: '北京市', city: '北京市', district: '朝阳区' }, '北京市朝阳区'],
  ['no district', { province: '浙江省', city: '杭州市' }, '浙江省杭州市'],
  ['a municipality without district', { province: '北京市', city: '北京市' }, '北京市'],
  ['no province', { city: '杭州市', district: '西湖区' }, ''],
  ['only a province', { province: '浙江省', district: '西湖区' }, '浙江省'],
])('region text: %s', (_, names, text) => {
  expect(regionText(names)).toBe(text)
})

const office = {
  ad_info: { province: '北京市', city: '北京市', district: '朝阳区', adcode: '110105' },
  location: { lat: 39.92, lng: 116.44 },
  address: '北京市朝阳区建国路8号',
}

test('a map place is taken apart, with the codes of its three levels', () => {
  expect(addressSortOut(office)).toEqual({
    provinceName: '北京市',
    cityName: '北京市',
    areaName: '朝阳区',
    provinceCode: '110000',
    cityCode: '110100',
    areaCode: '110105',
    PCityArea: '北京市朝阳区',
    XXAddress: '建国路8号',
    lat: 39.92,
    lng: 116.44,
  })
  const { ad_info, ...rest } = office
  expect(addressSortOut({ ...ad_info, ...rest })).toEqual(addressSortOut(office))
  expect(addressSortOut({ ...rest, province: '北京市' })).toEqual({})
})

const everyArea = [...districts, ...cities, ...provinces]

test('the area tree stands whatever the order of the list, and translates a place', () => {
  const { shipAddress, txMapAddress } = areaTree(everyArea)
  expect(shipAddress.map(node => node.label)).toEqual(childrenOf('01').map(area => area.name))
  const zhejiang = shipAddress.find(node => node.label === '浙江')!
  expect(zhejiang.children![0].children!.map(node => node.label)).toContain('西湖区')
  expect(txMapCheck(txMapAddress, addressSortOut(office))).toEqual({
    provinceName: '北京',
    provinceCode: '01011',
    cityName: '北京',
    cityCode: '01011001',
    areaName: '朝阳区',
    areaCode: '01011001005',
    PCityArea: '北京北京朝阳区',
    XXAddress: '建国路8号',
  })
})

test('a place without a district is not taken for one that is called like its city', () => {
  const ad_info = { province: '浙江省', city: '宁波市', district: '', adcode: '330200' }
  const place = { ...office, ad_info, address: '浙江省宁波市中山路212号' }
  expect(txMapCheck(areaTree(everyArea).txMapAddress, addressSortOut(place))).toEqual({
    provinceName: '浙江',
    provinceCode: '01033',
    cityName: '宁波',
    cityCode: '01033002',
    PCityArea: '浙江宁波',
    XXAddress: '中山路212号',
  })
})

test('a city without districts is its own district', () => {
  const ad_info = { province: '广东省', city: '东莞市', district: '', adcode: '441900' }
  const place = { ...office, ad_info, address: '广东省东莞市鸿福路200号' }
  expect(txMapCheck(areaTree(everyArea).txMapAddress, addressSortOut(place))).toEqual({
    provinceName: '广东',
    provinceCode: '01044',
    cityName: '东莞',
    cityCode: '01044019',
    areaName: '东莞',
    areaCode: '01044019',
    PCityArea: '广东东莞东莞',
    XXAddress: '鸿福路200号',
  })
})

test('a district that the platform lacks leaves the address incomplete', () => {
  const place = {
    ...office,
    ad_info: { province: '浙江省', city: '杭州市', district: '钱塘区', adcode: '330114' },
  }
  const found = txMapCheck(areaTree(everyArea).txMapAddress, addressSortOut(place))
  expect(found).toEqual({
    provinceName: '浙江',
    provinceCode: '01033',
    cityName: '杭州',
    cityCode: '01033001',
  })
  expect(txMapCheck(null, addressSortOut(place))).toEqual({})
})
