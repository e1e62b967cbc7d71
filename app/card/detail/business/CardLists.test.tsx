import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Animated, View } from 'react-native'
import type { ClerkCard } from '../../../core/types/card'
import { LongList } from '../../../large_list/LongList'
import { DEFAULT_MENU_NAMES } from '../cardDetailHelpers'
import { CardLists } from './CardLists'
import { NEWS_ONLY } from './cardLayout'

let mockCount = 0
let mockTypes: { code: string; name: string }[] = []
const mockGoods = jest.fn(async (_: { categoryCode?: string }) => ({
  list: Array.from({ length: 20 }, () => ({ code: `${++mockCount}`, title: '青蟹' })),
}))
jest.mock('./newsMenus', () => ({ loadNewsMenus: () => {} }))
jest.mock('../goods/cardGoods', () => ({
  loadEventTypeList: async () => mockTypes,
  withAllGoods: (types: object[]) => [{ code: null, name: '全部商品' }, ...types],
}))
jest.mock('../cardApi', () => ({
  cardApi: { listInrewardPage: (query: object) => mockGoods(query) },
}))

const show = async (header = <View />) => {
  const card = { id: '1', merchantCode: 'M1', status: 1 } as ClerkCard
  const layout = { ...NEWS_ONLY, hasProduct: true, menusSort: '0', numColumns: 2 }
  render(
    <CardLists
      isReady
      scrolls
      card={card}
      layout={layout}
      names={DEFAULT_MENU_NAMES}
      header={header}
      intro={<View />}
      bannerHeight={500}
      introHeight={0}
      scrolled={new Animated.Value(0)}
      onBannerHeight={jest.fn()}
      onRefresh={jest.fn()}
      onShareGoods={jest.fn()}
    />,
  )
  await act(async () => {})
}

test("scrolling through 200 goods does not draw the card's header again", async () => {
  const Header = jest.fn(() => null)
  await show(<Header />)
  for (let page = 1; page < 10; page++) {
    const { onScroll, onEndNear } = screen.UNSAFE_getByType(LongList).props
    await act(async () => {
      onScroll({ nativeEvent: { contentOffset: { x: 0, y: page * 2400 } } })
      onEndNear()
    })
  }
  expect(screen.UNSAFE_getByType(LongList).props.items.length).toBeGreaterThanOrEqual(200)
  expect(Header).toHaveBeenCalledTimes(1)
})

test('goods of one category leave with the next choice, and a category that is gone gives way to all', async () => {
  const goods = () => screen.UNSAFE_getByType(LongList).props.items.length
  mockTypes = [{ code: 'C1', name: '柑橘' }]
  await show()
  mockGoods.mockRejectedValueOnce('网络异常')
  await act(async () => fireEvent.press(screen.getByText('柑橘')))
  expect(goods()).toBe(0)
  mockTypes = []
  await act(async () => screen.UNSAFE_getByType(LongList).props.onRefresh())
  expect(mockGoods.mock.lastCall?.[0].categoryCode).toBeFalsy()
  expect(goods()).toBe(20)
})
