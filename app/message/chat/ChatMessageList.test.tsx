import { act, render } from '@testing-library/react-native'
import { ChatMessageList } from './ChatMessageList'
import { Conversation } from './Conversation'

const mockScrollToEnd = jest.fn()
let mockList: any
jest.mock('../../large_list/MeasuredList', () => ({
  MeasuredList: (props: any) => {
    require('react').useImperativeHandle(props.ref, () => ({ scrollToEnd: mockScrollToEnd }))
    mockList = props
    return null
  },
}))

const SCREEN = 500
const scroll = (y: number, height: number) =>
  mockList.onScroll({
    nativeEvent: { contentOffset: { y }, contentSize: { height }, layoutMeasurement: { height: SCREEN } },
  })

test('rows that grow leave the newest message in sight, unless the reader has scrolled up', () => {
  jest.spyOn(global, 'requestAnimationFrame').mockImplementation(run => {
    run(0)
    return 0
  })
  const { messages } = new Conversation('peer', 0, [{ ext: { type: 'text', text: '你好' } }])
  render(<ChatMessageList messages={messages} older="allLoaded" onLoadOlder={() => {}} />)
  const followsAfter = (...at: [y: number, height: number]) => {
    mockScrollToEnd.mockClear()
    scroll(...at)
    mockList.onContentSizeChange()
    return mockScrollToEnd.mock.calls.length > 0
  }
  expect(followsAfter(1000, 1000 + SCREEN)).toBe(true)
  // The list reports a scroll event before it reports its new height.
  expect(followsAfter(1000, 1200 + SCREEN)).toBe(true)
  expect(followsAfter(900, 1200 + SCREEN)).toBe(false)
  expect(followsAfter(1000, 1200 + SCREEN)).toBe(false)
  expect(followsAfter(1190, 1200 + SCREEN)).toBe(true)
})

test("an open chat calls today's messages yesterday's after midnight", () => {
  jest.useFakeTimers({ now: new Date('2026-05-01T23:58:00') })
  const sent = { ext: { type: 'text', text: '晚安' }, timestamp: Date.now() }
  const { messages } = new Conversation('peer', 0, [sent])
  render(<ChatMessageList messages={messages} older="allLoaded" onLoadOlder={() => {}} />)
  expect(mockList.items[0].timeLabel).toBe('23:58')
  act(() => jest.advanceTimersByTime(180_000))
  expect(mockList.items[0].timeLabel).toBe('昨天 23:58')
  jest.useRealTimers()
})
