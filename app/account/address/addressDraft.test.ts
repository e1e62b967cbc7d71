import { cities, districts, provinces } from '../../../server/places/areas'
import { areaTree } from '../../core/utils/places'
import { type AddressDraft, addressFault, EMPTY_DRAFT, isMoved, placedDraft } from './addressDraft'

const { txMapAddress } = areaTree([...provinces, ...cities, ...districts])

const complete: AddressDraft = {
  linkman: '林晓岚',
  phone: '13800000001',
  provinceName: '四川',
  provinceCode: '01051',
  cityName: '成都',
  cityCode: '01051001',
  areaName: '武侯区',
  areaCode: '01051001007',
  street: '天府三街199号',
  lat: 30.5,
  lng: 104.1,
}

/** The platform's list does not hold this district. */
const newDistrict = {
  ad_info: { province: '浙江省', city: '杭州市', district: '钱塘区', adcode: 330114 },
  address: '浙江省杭州市钱塘区学源街1号',
  location: { lat: 30.3, lng: 120.3 },
}

test('a district that the platform does not know is left open, with the street of before', () => {
  const draft = placedDraft(complete, newDistrict, txMapAddress)
  expect(draft).toMatchObject({ provinceName: '浙江', cityName: '杭州', areaName: '', areaCode: '' })
  expect(draft.street).toBe(complete.street)
  expect(isMoved(complete, draft)).toBe(true)
  expect(addressFault(draft)).toBe('请选择区！')
})

test("a pick-up address takes the map's own district, and the point", () => {
  expect(placedDraft(complete, newDistrict, txMapAddress, true)).toMatchObject({
    cityName: '杭州',
    areaName: '钱塘区',
    areaCode: '330114',
    street: '学源街1号',
    lat: 30.3,
    lng: 120.3,
  })
})

test.each([
  [{}, null],
  [{ linkman: '林 晓岚' }, '请输入收货人姓名，且不能带有空格！'],
  [{ linkman: '岚'.repeat(20) }, null],
  [{ linkman: '岚'.repeat(21) }, '收货人姓名不能超过20个字符！'],
  [{ phone: '' }, '请输入11位手机号码！'],
  [{ phone: '12800000001' }, '请输入正确手机号码！'],
  [{ phone: '12800000001', street: '1 号' }, '详细地址不能为空或详细地址不能带有空格！'],
])('%j: %s', (change, fault) => {
  expect(addressFault({ ...complete, ...change })).toBe(fault)
})

test('an empty form asks for the receiver first', () => {
  expect(addressFault(EMPTY_DRAFT)).toMatch(/收货人/)
})
