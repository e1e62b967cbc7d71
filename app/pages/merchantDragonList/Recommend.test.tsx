import { act, fireEvent, render, screen } from '@testing-library/react-native'
import Recommend from './Recommend'

const mockLookups: ((code: string) => void)[] = []

jest.mock('../../component/shareModule/SharePanel', () => ({}))
jest.mock('./recommendedStore', () => ({
  ...jest.requireActual('./recommendedStore'),
  fetchRecommendedCode: () => new Promise(answer => mockLookups.push(answer)),
}))
let mockFails = false

jest.mock('../../core/httpClient', () => ({
  httpClient: {
    get: async () => ({
      success: !mockFails,
      data: { index: 1, page: 1, list: [], typeList: [{ code: 'C1', name: '鲜果' }], otherCount: 0 },
    }),
  },
}))

test('no error shows while the enterprise is looked up, and what has failed can be tried again', async () => {
  render(<Recommend />)
  await act(async () => {})
  expect(screen.queryByText('重新加载')).toBeNull()

  await act(async () => mockLookups[0](''))
  await act(async () => fireEvent.press(screen.getByText('重新加载')))
  mockFails = true
  await act(async () => mockLookups[1]('M1'))
  expect(screen.queryByText('鲜果')).toBeNull()
  mockFails = false
  await act(async () => fireEvent.press(screen.getByText('重新加载')))

  expect(screen.getByText('鲜果')).toBeTruthy()
  expect(screen.queryByText('重新加载')).toBeNull()
}, 30_000)
