import type { NetworkState } from 'expo-network'
import { AppState } from 'react-native'
import { watchNetwork } from './network'

let mockReport = (_state: Partial<NetworkState>) => {}
const mockState = { type: 'WIFI', isInternetReachable: true } as NetworkState
jest.mock('expo-network', () => ({
  NetworkStateType: { NONE: 'NONE' },
  getNetworkStateAsync: async () => mockState,
  addNetworkStateListener: (listener: typeof mockReport) => {
    mockReport = listener
  },
}))

const returnToApp = jest.fn()
jest
  .spyOn(AppState, 'addEventListener')
  .mockImplementation((_, listener) => returnToApp.mockImplementation(() => listener('active')) as never)

test('a changing signal is told once a minute or after a return, and a loss that Android reports too late is found out', async () => {
  jest.useFakeTimers()
  const heard: boolean[] = []
  const stop = watchNetwork(connected => heard.push(connected))
  mockReport(mockState)
  mockReport({ ...mockState })
  expect(heard).toEqual([true])
  jest.advanceTimersByTime(60_000)
  mockReport({ ...mockState })
  expect(heard.splice(1)).toEqual([true])
  mockReport({ type: 'NONE', isInternetReachable: false } as NetworkState)
  expect(heard).toEqual([true, false])
  await jest.advanceTimersByTimeAsync(5000)
  expect(heard).toEqual([true, false, true])
  // Nothing is reported of the network that the app had lost behind a dark screen.
  returnToApp()
  await jest.advanceTimersByTimeAsync(1000)
  expect(heard.splice(3)).toEqual([true])
  stop()
  mockReport({ type: 'CELLULAR', isInternetReachable: true } as NetworkState)
  expect(heard).toHaveLength(3)
  jest.useRealTimers()
})
