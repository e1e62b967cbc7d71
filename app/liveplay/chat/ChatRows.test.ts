import type { Screen } from '../../core/hooks/useScreen'
import { ChatLine } from './ChatLine'
import { ChatRows } from './ChatRows'

test('whoever reads the oldest messages stays there when a pull finds no older ones', () => {
  const rows = new ChatRows({} as Screen, new ChatLine())
  const scrollToEnd = jest.fn()
  rows.scrolling.ref.current = { scrollToEnd } as never
  const scrollTo = (y: number) => {
    const places = { contentOffset: { y }, contentSize: { height: 2000 }, layoutMeasurement: { height: 500 } }
    rows.scrolling.onScroll?.({ nativeEvent: places } as never)
  }
  scrollTo(1500)
  scrollTo(0)
  rows.loadOlder([])
  rows.scrolling.onContentSizeChange()
  expect(scrollToEnd).not.toHaveBeenCalled()
})
