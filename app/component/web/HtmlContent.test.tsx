import { act } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { payOrders } from '../../core/payOrders'
import { d } from '../../core/state'
import type { Scene } from '../../core/types/navigation'
import HtmlContent from './HtmlContent'

jest.mock('../../core/native/webPage', () => ({ WebPage: () => null }))
jest.mock('../../core/payOrders', () => ({ payOrders: { biz_user_settlement_info: jest.fn() } }))

const asked = payOrders.biz_user_settlement_info as unknown as jest.Mock
const answers: ((answer: object) => void)[] = []
const answer = (call: number, status: number) =>
  act(async () => answers[call]({ success: true, data: { orderNo: 'A1', status, amount: 100 } }))

const scene = (key: string): Scene => ({
  key,
  routeName: 'HtmlContent',
  route: { key, routeName: 'HtmlContent' },
})

const open = (orderNum?: string) => {
  const onClosed = jest.fn()
  const params = { content: { url: 'https://pay.example.com/', orderNum }, onClosed }
  const page = renderScreen(<HtmlContent {...params} />)
  return { ...page, onClosed }
}

const closings = jest.fn()
let stop: () => void

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  answers.length = 0
  asked.mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  d.scenes = [scene('page')]
  stop = listen('NavView', closings)
})
afterEach(() => {
  stop()
  jest.useRealTimers()
})

test('a pay page closes once, on the first answer that ends its order', async () => {
  const { unmount, onClosed } = open('A1')
  act(() => jest.advanceTimersByTime(1500))
  expect(asked).toHaveBeenCalledTimes(3)
  await answer(0, 1)
  expect(closings).not.toHaveBeenCalled()
  await answer(1, 4)
  await answer(2, 4)
  act(() => jest.advanceTimersByTime(2000))
  expect(closings.mock.calls).toEqual([[{ func: 'pop' }]])
  expect(asked).toHaveBeenCalledTimes(3)
  unmount()
  expect(onClosed).toHaveBeenCalledTimes(1)
})

test('while another page of the same route covers it, it asks nothing and closes nothing', async () => {
  open('A1')
  act(() => jest.advanceTimersByTime(500))
  d.scenes = [scene('page'), scene('other')]
  act(() => jest.advanceTimersByTime(2000))
  expect(asked).toHaveBeenCalledTimes(1)
  await answer(0, 4)
  expect(closings).not.toHaveBeenCalled()
  d.scenes = [scene('page')]
  act(() => jest.advanceTimersByTime(500))
  await answer(1, 4)
  expect(closings).toHaveBeenCalledTimes(1)
})

test('a page without an order asks nothing', () => {
  open()
  act(() => jest.advanceTimersByTime(2000))
  expect(asked).not.toHaveBeenCalled()
})
