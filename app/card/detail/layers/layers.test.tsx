import '../../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emit } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import type { Screen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { BUSINESS_PARTNER, type ClerkCard } from '../../../core/types/card'
import type { GoodsEvent } from '../../../core/types/goods'
import { CardPage } from '../CardPage'
import { cardApi } from '../cardApi'
import { OwnCardChooser } from '../parts/OwnCardChooser'
import { CardLayers } from './CardLayers'
import { ExchangeCardSelect } from './ExchangeCardSelect'

const mockPages = [
  [{ id: '1', name: '旧名片', merchantCode: 'temporary', status: 1 }],
  [{ id: '2', name: '何小满', merchantCode: 'M1', status: 1 }],
  [],
]
jest.mock('../cardApi', () => ({
  ...jest.requireActual('../cardApi'),
  cardApi: { ListExchangeClerks: jest.fn(async ({ index }: { index: number }) => mockPages[index - 1]) },
}))

test('a card to exchange is found behind a page that has none', async () => {
  renderScreen(<ExchangeCardSelect onCancel={() => {}} />)
  await act(async () => {})
  expect(screen.getByText('何小满')).toBeTruthy()
  expect(screen.queryByText('旧名片')).toBeNull()
})

test('a platform that answers all cards to any page offers each of them once', async () => {
  jest.mocked(cardApi.ListExchangeClerks).mockResolvedValue(mockPages[1] as ClerkCard[])
  renderScreen(<ExchangeCardSelect onCancel={() => {}} />)
  await act(async () => {})
  await act(async () => screen.UNSAFE_getByType(OwnCardChooser).props.pager.more())
  expect(screen.getAllByText('何小满')).toHaveLength(1)
})

test('a card that is approved while the panel is open can be offered', async () => {
  jest.mocked(cardApi.ListExchangeClerks).mockResolvedValue([])
  const offered = jest.fn()
  renderScreen(<ExchangeCardSelect onSelect={offered} onCancel={() => {}} />)
  await act(async () => {})
  jest.mocked(cardApi.ListExchangeClerks).mockResolvedValue(mockPages[1] as ClerkCard[])
  await act(async () => emit('clerkApplyAgree'))
  fireEvent.press(screen.getByText('确定交换'))
  expect(offered).toHaveBeenCalledWith(mockPages[1][0])
})

test('a card that is approved meanwhile does not take the place of the one that was marked', async () => {
  const [first, second] = ['何小满', '何大满'].map((name, i) => ({
    ...mockPages[1][0],
    id: String(2 + i),
    name,
  }))
  jest.mocked(cardApi.ListExchangeClerks).mockResolvedValue([second] as ClerkCard[])
  const offered = jest.fn()
  renderScreen(<ExchangeCardSelect onSelect={offered} onCancel={() => {}} />)
  await act(async () => {})
  jest.mocked(cardApi.ListExchangeClerks).mockResolvedValue([first, second] as ClerkCard[])
  await act(async () => emit('clerkApplyAgree'))
  fireEvent.press(screen.getByText('确定交换'))
  expect(offered).toHaveBeenCalledWith(second)
})

test('a business partner reads both commissions before she shares goods of her card', async () => {
  d.user = { id: '1006' } as never
  const page = new CardPage({} as Screen, {}, {})
  page.set({
    card: { id: '7', userId: '1006', merchantCode: 'M1', role: BUSINESS_PARTNER } as ClerkCard,
    sharedGoods: {
      typeCode: 'inreward',
      inRewardEventProduct: [{ bonus: 300, managerBonus: 500 }],
    } as GoodsEvent,
  })
  renderScreen(<CardLayers page={page} sceneRouteName="WorkCard" />)
  await act(async () => {})
  expect(screen.getByText('分享成交提成3.00 + 5.00元')).toBeTruthy()
})
