import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import * as mapKit from '../../core/mapKit'
import type { PlaceResult } from '../../core/types/places'
import LocationSelect from './LocationSelect'

jest.mock('../../core/mapKit', () => ({
  addr: jest.fn(),
  geocode: jest.fn(),
  location: jest.fn(),
  poi: jest.fn(),
}))
jest.mock('./PlaceMap', () => ({ PlaceMap: () => null }))

const tower = {
  uid: '1',
  name: '云集大厦',
  address: '凤起路344号',
  location: { lng: 120, lat: 30 },
} as PlaceResult

test('the places of a text that was taken back never show', async () => {
  jest.mocked(mapKit.location).mockRejectedValue(new Error('refused'))
  let answer!: (found: any) => void
  jest.mocked(mapKit.addr).mockReturnValue(new Promise(done => (answer = done)))
  renderScreen(<LocationSelect />)
  await act(async () => undefined)

  const field = screen.getByPlaceholderText('搜索地点')
  fireEvent.changeText(field, '大厦')
  fireEvent.changeText(field, '')
  await act(async () => answer({ data: [tower] }))
  expect(screen.queryByText('云集大厦')).toBeNull()

  fireEvent.changeText(field, '大厦')
  await act(async () => undefined)
  expect(screen.getByText('云集大厦')).toBeTruthy()
})

test('a search that did not reach the map offers another try', async () => {
  jest.mocked(mapKit.location).mockRejectedValue(new Error('refused'))
  jest.mocked(mapKit.addr).mockRejectedValueOnce(new TypeError('Network request failed'))
  renderScreen(<LocationSelect />)
  await act(async () => undefined)

  fireEvent.changeText(screen.getByPlaceholderText('搜索地点'), '大厦')
  await act(async () => undefined)
  jest.mocked(mapKit.addr).mockResolvedValue({ longitude: 120, latitude: 30, data: [tower] })
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  await act(async () => undefined)
  expect(screen.getByText('云集大厦')).toBeTruthy()
})
