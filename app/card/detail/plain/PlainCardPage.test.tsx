import { act, screen } from '@testing-library/react-native'
import { emit } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { d } from '../../../core/state'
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

test('a card that its owner has edited does not stay as it was when it cannot be loaded', async () => {
  d.user = { id: 'me' } as never
  const card = { id: '7', status: 1, merchantCode: 'temporary', userId: 'me', phone: '13800000001' }
  jest.mocked(cardService.clerk_info).mockResolvedValueOnce({ success: true, data: card } as never)
  renderScreen(<Card />)
  await act(async () => {})
  jest.mocked(cardService.clerk_info).mockResolvedValue({ success: false, message: '' } as never)
  await act(async () => emit('clerkApplyAgree'))
  expect(screen.getByText('13800000001')).toBeTruthy()
  await act(async () => emit('MerchantClerkEdit'))
  expect(screen.queryByText('13800000001')).toBeNull()
  expect(screen.getByLabelText('重新加载')).toBeTruthy()
})
