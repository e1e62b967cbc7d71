import { locatedRecord, openingRecord, UNKNOWN, withDetail, withRegion } from './addressInput'

const areas = { province: '浙江省', city: '杭州市', district: '西湖区', adcode: '330106' }

test('a stored address is split by the areas at its point', () => {
  const stored = openingRecord({ lng: 120.1, lat: 30.2, addr: '浙江省杭州市西湖区文三路128号' })
  expect(withRegion(stored, { ad_info: areas })).toMatchObject({
    id: 0,
    city: '杭州市',
    addrDetail: '文三路128号',
  })
  const other = openingRecord({ lng: 120.1, lat: 30.2, addr: '文三路128号' })
  expect(withRegion(other, { ad_info: areas }).addrDetail).toBe('文三路128号')
})

test.each([null, undefined, { lng: 120.1, lat: null, addr: 'x' }, { lng: 0, lat: 0, addr: 'x' }])(
  '%p holds no point',
  stored => {
    expect(openingRecord(stored)).toMatchObject({ id: UNKNOWN, addr: '', lng: 0, lat: 0 })
  },
)

test('a picked place names a municipality once, also after its detail is changed', () => {
  const place = {
    ad_info: { province: '北京市', city: '北京市', district: '朝阳区', adcode: '110105' },
    location: { lng: 116.4, lat: 39.9 },
    address: '北京市朝阳区建国路8号',
  }
  const record = locatedRecord(place)
  expect(record).toMatchObject({
    id: 0,
    province: '',
    city: '北京市',
    addr: '北京市朝阳区建国路8号',
    lng: 116.4,
  })
  for (const typed of ['建国路9号', '北京市朝阳区建国路9号'])
    expect(withDetail(record, typed)).toMatchObject({
      addrDetail: '建国路9号',
      addr: '北京市朝阳区建国路9号',
    })
})
