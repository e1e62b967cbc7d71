import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { renderScreen } from '../../core/hooks/renderScreen'
import { AddressLocationInput, type AddressLocationInputHandle } from './AddressLocationInput'

jest.mock('react-native-webview', () => ({ WebView: () => null }))
jest.mock('../../core/mapService', () => ({ locationArea: () => Promise.reject(new Error('offline')) }))

test('a new house number keeps the city, also while the map has not named it', async () => {
  const input = createRef<AddressLocationInputHandle>()
  const stored = { lng: 120.1, lat: 30.2, addr: '浙江省杭州市西湖区文三路128号' }
  renderScreen(<AddressLocationInput ref={input} data={stored} />)
  fireEvent.press(screen.getByText(stored.addr))
  const field = await screen.findByPlaceholderText('请输入详细地址')
  fireEvent.changeText(field, field.props.value.replace('128', '130'))
  await act(async () => fireEvent.press(screen.getByText('确定')))
  expect(input.current?.getData().addr).toBe('浙江省杭州市西湖区文三路130号')
})
