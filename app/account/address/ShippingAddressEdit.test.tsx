import { act, fireEvent, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import type { ShippingAddressRecord } from '../../core/types/address'
import ShippingAddressEdit from './ShippingAddressEdit'

const address = {
  id: '5',
  linkman: '林晓岚',
  phone: '13800000001',
  address: '文三路1号',
  isDefault: 0,
  provinceName: '浙江省',
  provinceCode: '330000',
  cityName: '杭州市',
  cityCode: '330100',
  areaName: '西湖区',
  areaCode: '330106',
} as ShippingAddressRecord

test('a saved address loses none of its fields in the form', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([address], '', '') as never)
  const save = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  renderScreen(<ShippingAddressEdit address={address} />)
  await act(async () => fireEvent.press(screen.getByText('保存')))
  expect(save.mock.lastCall?.[1]).toEqual(address)
})

test.each([
  ['收货人', '林岚', { linkman: '林岚', address: '南京路2号', provinceCode: '310000' }],
  ['详细地址', '文三路9号', { linkman: '林小姐', address: '文三路9号', provinceCode: '330000' }],
])('a change of %s leaves what another phone has saved meanwhile', async (field, text, sent) => {
  const other = {
    ...address,
    linkman: '林小姐',
    address: '南京路2号',
    provinceCode: '310000',
    provinceName: '上海市',
  }
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([other], '', '') as never)
  const save = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  renderScreen(<ShippingAddressEdit address={address} />)
  fireEvent.changeText(screen.getByPlaceholderText(field), text)
  await act(async () => fireEvent.press(screen.getByText('保存')))
  expect(save.mock.lastCall?.[1]).toMatchObject(sent)
})
