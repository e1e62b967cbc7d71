import '../../../../e2e/routes/nativeFakes'
import { act, cleanup } from '@testing-library/react-native'
import { emit, listen } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { d } from '../../../core/state'
import GreetingCard from './GreetingCard'

const mockGoods = jest.fn()
const mockCard = jest.fn()
jest.mock('../../../core/service', () => {
  const calls: Record<string, unknown> = {
    internalRewardEventPage: (query: object) => mockGoods(query),
    clerk_info: () => mockCard(),
  }
  const fail = async () => ({ success: false })
  return { service: () => new Proxy(calls, { get: (_, name: string) => calls[name] ?? fail }) }
})

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  cleanup()
  jest.useRealTimers()
})

test.each([
  ['M1', [[{ storeCode: 'M1', pageIndex: 1, pageLimit: 1 }]]],
  ['temporary', []],
])('a card asks for the first goods only if it has an enterprise: %s', async (merchantCode, asked) => {
  d.user = { id: '1001' } as never
  mockGoods.mockReset().mockResolvedValue({ success: false })
  renderScreen(<GreetingCard isPreLook data={{ merchantCode }} />)
  await act(() => jest.advanceTimersByTimeAsync(0))
  expect(mockGoods.mock.calls).toEqual(asked)
})

test("the user's own card stays open when it fails to load again, and closes when she is dismissed", async () => {
  d.user = { id: '1001' } as never
  mockGoods.mockResolvedValue({ success: false })
  const requests: string[] = []
  const stop = listen('NavView', ({ func }) => requests.push(func))
  const closesAfter = async (event: 'pushesMissed' | 'clerkApplyDisagree', answer: object) => {
    mockCard.mockResolvedValue(answer)
    act(() => emit(event))
    await act(() => jest.advanceTimersByTimeAsync(0))
    return requests.includes('pop')
  }
  mockCard.mockResolvedValue({
    success: true,
    data: { id: '7', userId: '1001', merchantCode: 'M1', status: 1 },
  })
  renderScreen(<GreetingCard id="7" />)
  await act(() => jest.advanceTimersByTimeAsync(0))
  expect(await closesAfter('pushesMissed', { success: false, message: '' })).toBe(false)
  expect(await closesAfter('clerkApplyDisagree', { success: true, data: '-1' })).toBe(true)
  stop()
})
