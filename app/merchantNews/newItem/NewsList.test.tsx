import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { emit } from '../../core/events'
import type { NewsRecord } from '../../core/types/news'
import { getNewsItemViewHeight } from './NewsItem'
import { NewsList } from './NewsList'

jest.mock('../../component/shareModule/SharePanel', () => ({}))

const ACTIONS = ['', 'live', 'event', 'clerk', 'h5', 'merchant']
const post = (n: number) =>
  ({
    id: String(n),
    action: ACTIONS[n % 6],
    status: 1,
    fileUrls: Array(2 * (n % 3)).fill('a.png'),
  }) as NewsRecord
const shown = () => screen.queryAllByTestId(/^news-\d/).map(row => row.props.testID)

test('scrolling through 1,000 mixed posts measures no row and keeps at most 30 mounted', async () => {
  const rows = Array.from({ length: 1000 }, (_, n) => post(n))
  const height = rows.reduce((sum, row) => sum + getNewsItemViewHeight(row) + 10, 0)
  render(<NewsList fetchPage={async () => ({ rows, last: true })} />)
  await act(async () => {})
  const sizes = { contentSize: { height, width: 375 }, layoutMeasurement: { height: 812, width: 375 } }
  for (let step = 0; step <= 10; step++) {
    const contentOffset = { x: 0, y: ((height - 812) * step) / 10 }
    await act(async () =>
      fireEvent.scroll(screen.getByTestId('news-list'), { nativeEvent: { contentOffset, ...sizes } }),
    )
    expect(shown().length).toBeLessThanOrEqual(30)
  }
  expect(shown()).toContain('news-999')
  const list = screen.getByTestId('news-list')
  for (let view = screen.getByTestId('news-999'); view !== list; view = view.parent!)
    expect(view.props.onLayout).toBeUndefined()
})

test('a failed page is asked for again, and a deleted post leaves', async () => {
  const fetchPage = jest
    .fn()
    .mockResolvedValueOnce({ rows: [post(1)], last: false })
    .mockResolvedValueOnce({ failure: '网络错误' })
    .mockResolvedValue({ rows: [post(7)], last: true })
  let now = 0
  jest.spyOn(Date, 'now').mockImplementation(() => (now += 5000))
  render(<NewsList fetchPage={fetchPage} footer="text" />)
  await act(async () => {})
  while (screen.queryByText('点击加载更多'))
    await act(async () => fireEvent.press(screen.getByText('点击加载更多')))
  expect(fetchPage.mock.calls.map(([page]) => page)).toEqual([1, 2, 2])
  act(() => emit('merchantNewDel', '1'))
  expect(shown()).toEqual(['news-7'])
})

test('the posts come back when the loads after two pushes fail', async () => {
  const fetchPage = jest
    .fn()
    .mockResolvedValueOnce({ rows: [post(1)], last: true })
    .mockResolvedValue({ failure: '网络错误' })
  render(<NewsList fetchPage={fetchPage} />)
  await act(async () => {})
  await act(async () => {
    emit('merchantNewReLoad')
    emit('merchantNewReLoad')
  })
  expect(fetchPage.mock.calls.length).toBeGreaterThan(2)
  expect(shown()).toEqual(['news-1'])
})

test('the posts of another filter leave at once, also when those of the chosen one cannot be loaded', async () => {
  const fetchPage = jest
    .fn()
    .mockResolvedValueOnce({ rows: [post(1)], last: true })
    .mockResolvedValue({ failure: '网络错误' })
  const { rerender } = render(<NewsList filter="all" fetchPage={fetchPage} />)
  await act(async () => {})
  rerender(<NewsList filter="recruit" fetchPage={fetchPage} />)
  expect(shown()).toEqual([])
  await act(async () => {})
  expect(shown()).toEqual([])
  expect(screen.getByText('重新加载')).toBeTruthy()
})
