import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderFor } from '../../core/hooks/renderScreen'
import { addr } from '../../core/mapKit'
import { d } from '../../core/state'
import type { PickupAddressRecord } from '../../core/types/address'
import MerchantAddressAdd from './MerchantAddressAdd'

jest.mock('../../core/mapKit', () => ({ addr: jest.fn() }))

const held: PickupAddressRecord = {
  linkman: '许愿',
  phone: '13700000099',
  provinceName: '广东',
  provinceCode: '01019',
  cityName: '广州',
  cityCode: '01019001',
  areaName: '天河区',
  areaCode: '01019001003',
  street: '体育西路88号',
  lat: 23.1,
  lng: 113.3,
}

const found = async () => ({ longitude: 113.4, latitude: 23.2, data: [] })

test.each([
  ['that only gets a floor keeps its point', '体育西路88号3楼', found, 113.3],
  ['that is another one gets its own point', '天河路1号', found, 113.4],
  ['that the map does not find has none', '天河路1号', () => Promise.reject(new Error('nothing found')), 0],
  ['is saved without one when the map does not answer', '天河路1号', () => new Promise<never>(() => {}), 0],
])('an address %s', async (_, street, ask, lng) => {
  jest.useFakeTimers()
  d.user = { id: '1' } as never
  jest.mocked(addr).mockImplementation(ask)
  const saved = renderFor('MerchantAddressAdd', MerchantAddressAdd, { editorData: held })
  fireEvent.changeText(screen.getByPlaceholderText('详细地址'), street)
  await act(async () => fireEvent.press(screen.getByText('确定')))
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(await saved).toMatchObject({ street, lng })
})
