import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import type { HomeRecord } from '../../core/calls/merchantHome'
import { EstateHome } from './estate/EstateHome'
import { MerchantShopHome } from './shop/MerchantShopHome'

const mockRow = jest.fn()
const mockLength = { goods: 600, posts: 300 }

function MockRow() {
  const { View } = require('react-native')
  mockRow()
  return <View testID="row" />
}
const mockRowView = MockRow

jest.mock('../../component/shareModule/SharePanel', () => ({}))
jest.mock('../../component/media/MediaSlider', () => ({}))
jest.mock('../../core/native/album', () => ({}))
jest.mock('../../component/places/LocationMapView', () => ({}))
jest.mock('../../message/redEnvelope/RedEnvelopeHost', () => ({ RedEnvelopeHost: () => null }))
jest.mock('../../home/ProductItemCard', () => ({
  get ProductItemCard() {
    return mockRowView
  },
}))
jest.mock('../../merchantNews/newItem/NewsItem', () => ({
  get NewsItem() {
    return mockRowView
  },
  getNewsItemViewHeight: () => 200,
}))
jest.mock('../estateApi', () => ({ estateApi: { getProjectList: async () => ({ success: false }) } }))
jest.mock('./merchantHomeApi', () => {
  const page = (length: number, row: object) => ({
    index: 1,
    page: 1,
    list: Array.from({ length }, (_, id) => ({ id, ...row })),
  })
  const answers: Record<string, () => unknown> = {
    getMerchantStatus: () => ({ event: true }),
    getMerchantConfig: () => [{ type: 'merchantIndexCard', value: '0' }],
    eventFastHomePageAsync: () => page(mockLength.goods, { onshelfCode: 'O', title: '桃' }),
    merchantNewsPageAsync: () => page(mockLength.posts, {}),
  }
  const member = (_: object, name: string) => async () => ({
    success: name in answers,
    data: answers[name]?.(),
  })
  return { merchantHomeApi: new Proxy({}, { get: member }), hasVipSystem: async () => false }
})

const merchantInfo = { merchant: { code: 'M1', name: '店' }, role: -1 } as HomeRecord

test.each([
  ['shop with 600 goods', MerchantShopHome],
  ['developer with 300 posts', EstateHome],
])(
  'the home of a %s mounts at most 30, and its fading bar redraws none',
  async (_, Home) => {
    render(
      <Home
        code="M1"
        merchantInfo={merchantInfo}
        reloadRecord={async () => {}}
        setRecord={() => {}}
        returnToTheStudio={() => {}}
      />,
    )
    await screen.findAllByTestId('row', {}, { timeout: 20_000 })
    const sizes = {
      contentSize: { height: 60_000, width: 375 },
      layoutMeasurement: { height: 812, width: 375 },
    }
    const scrollTo = (y: number) =>
      act(async () =>
        fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[0], {
          nativeEvent: { contentOffset: { x: 0, y }, ...sizes },
        }),
      )
    const mounted = () => screen.getAllByTestId('row').length

    await scrollTo(1)
    const before = mounted()
    mockRow.mockClear()
    for (const y of [50, 100, 150]) await scrollTo(y)
    expect(screen.getByTestId('home-header')).not.toHaveStyle({ backgroundColor: '#ffffff00' })
    expect(mockRow).toHaveBeenCalledTimes(mounted() - before)

    for (const y of [5000, 30_000, 59_000]) {
      await scrollTo(y)
      expect(mounted()).toBeLessThanOrEqual(30)
    }
  },
  60_000,
)
