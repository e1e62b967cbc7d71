import { typedAddressFault } from './typedAddress'

const complete = {
  linkman: '林晓岚',
  phone: '13800000001',
  provinceName: '浙江',
  provinceCode: 'p',
  cityName: '杭州',
  cityCode: 'c',
  areaName: '西湖区',
  areaCode: 'a',
  street: '文三路168号',
  lat: 0,
  lng: 0,
}

test('what is missing of a typed address is named one by one, the form of the phone last', () => {
  const gaps = { linkman: '', phone: '', provinceName: '', cityName: '', areaName: '', street: ' ' }
  const draft = { ...complete, ...gaps }
  const named = Object.keys(gaps).map(field => {
    const fault = typedAddressFault(draft)
    Object.assign(draft, { [field]: field === 'phone' ? '123' : complete[field as keyof typeof gaps] })
    return fault
  })
  expect(named).toEqual([
    '请输入收货人姓名！',
    '请输入11位手机号码！',
    '请选择省！',
    '请选择市！',
    '请选择区！',
    '请输入详细地址！',
  ])
  expect(typedAddressFault(draft)).toBe('请输入正确手机号码！')
  expect(typedAddressFault(complete)).toBeNull()
})
