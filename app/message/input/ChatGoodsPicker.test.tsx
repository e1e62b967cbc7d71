import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import ChatGoodsPicker from './ChatGoodsPicker'

const mockPage = jest.fn(async () => ({
  success: true,
  data: { list: [{ code: 'E1', title: '水蜜桃' }], index: 1, page: 1 },
}))
jest.mock('../../core/service', () => ({ service: () => ({ eventFastPage: () => mockPage() }) }))
jest.mock('../../component/goods/ChoosableGoods', () => ({
  TILE: { height: 100 },
  ChoosableGoods: ({ goods, onPress }: any) => {
    const { Text } = require('react-native')
    return <Text onPress={() => onPress(goods)}>{goods.title}</Text>
  },
}))

test('choosing goods does not load the list again', async () => {
  renderScreen(<ChatGoodsPicker merchantCode="M1" />)
  fireEvent.press(await screen.findByText('水蜜桃'))
  await act(async () => {})
  expect(screen.getByText('发送(1)')).toBeTruthy()
  expect(mockPage).toHaveBeenCalledTimes(1)
})
