import { act, screen } from '@testing-library/react-native'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { cardService } from '../cardApi'
import { EnterpriseKindBadge } from '../parts/marks'
import { PlainCardPage } from './PlainCardPage'
import { usePlainCard } from './usePlainCard'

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

function Card() {
  return <PlainCardPage title="" plain={usePlainCard({})} actions={[]} sceneRouteName="MerchantClertDetail" />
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
  renderScreen(<Card />)
  await act(async () => {})
  await act(async () => {})
  expect(screen.UNSAFE_getByType(EnterpriseKindBadge).props.merchantType).toBe(badge)
})
