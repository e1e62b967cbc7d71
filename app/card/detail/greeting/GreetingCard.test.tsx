import '../../../../e2e/routes/nativeFakes'
import { act, cleanup } from '@testing-library/react-native'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { d } from '../../../core/state'
import GreetingCard from './GreetingCard'

const mockGoods = jest.fn()
jest.mock('../../../core/service', () => ({
  service: () => ({ internalRewardEventPage: (query: object) => mockGoods(query) }),
}))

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
