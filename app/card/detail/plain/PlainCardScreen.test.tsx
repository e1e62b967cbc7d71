import { act, render, screen } from '@testing-library/react-native'
import { cardService } from '../cardApi'
import { EnterpriseKindBadge } from '../parts/marks'
import { PlainCardScreen } from './PlainCardScreen'

jest.mock('../cardApi', () => ({
  cardService: { clerk_info: jest.fn(), clerk_brow_records: async () => ({}), merchantInfo: jest.fn() },
}))
jest.mock('../contacts/saveContact', () => ({}))
jest.mock('../goods/cardGoods', () => ({ useCardGoods() {} }))
jest.mock('../goods/CardGoodsList', () => ({
  CardGoodsList: ({ header }: { header: unknown }) => header,
  CategoryStrip: () => null,
}))
jest.mock('../layers/CardLayers', () => ({ CardLayers: () => null }))

class Card extends PlainCardScreen {
  protected title = ''
  protected get actions() {
    return []
  }
  protected opened() {}
}

test.each([
  ['M1', 'channel'],
  ['temporary', 'merchant'],
])('a card of the enterprise %s wears the badge %s', async (merchantCode, badge) => {
  const card = { id: '7', status: 1, merchantCode, merchantType: 'merchant', merchantBgUrls: [] }
  jest.mocked(cardService.clerk_info).mockResolvedValue({ success: true, data: card } as never)
  jest
    .mocked(cardService.merchantInfo)
    .mockResolvedValue({ success: true, data: { merchantType: 'channel' } } as never)
  render(<Card navigation={{ addListener: () => () => {}, isFocused: () => true } as never} />)
  await act(async () => {})
  await act(async () => {})
  expect(screen.UNSAFE_getByType(EnterpriseKindBadge).props.merchantType).toBe(badge)
})
