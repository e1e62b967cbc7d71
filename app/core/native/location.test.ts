import type { Locator } from './types'

const mockFound = { longitude: 120.1, latitude: 30.2 }
let mockStatus = 'granted'
const mockAsk = jest.fn(async () => {
  mockStatus = 'denied'
})
jest.mock('expo-location', () => ({
  PermissionStatus: { UNDETERMINED: 'undetermined' },
  getForegroundPermissionsAsync: async () => ({ status: mockStatus, granted: mockStatus === 'granted' }),
  requestForegroundPermissionsAsync: () => mockAsk(),
  getLastKnownPositionAsync: async () => ({ coords: mockFound }),
}))

const hostFound = { longitude: 121.4, latitude: 31.2 }

test.each([
  [
    'a host that finds it',
    { getPosition: (success: (point: object) => void) => success(hostFound) },
    hostFound,
  ],
  ['no host', undefined, mockFound],
])('the position of the phone with %s', async (_, module, expected) => {
  let locator: Locator
  jest.isolateModules(() => {
    require('react-native').NativeModules.PhoneLocation = module
    locator = require('./location').locator
  })
  expect(await locator!.position()).toEqual(expected)
})

test('a phone that does not find its position says so', async () => {
  jest.useFakeTimers()
  let locator: Locator
  jest.isolateModules(() => {
    require('react-native').NativeModules.PhoneLocation = { getPosition: () => undefined }
    locator = require('./location').locator
  })
  const position = expect(locator!.position()).rejects.toThrow()
  await jest.advanceTimersByTimeAsync(15_000)
  await position
  jest.useRealTimers()
})

test('a map that is drawn again while the question waits asks once', async () => {
  mockStatus = 'undetermined'
  require('react-native').NativeModules.PhoneLocation = undefined
  const { locator } = require('./location')
  const answers = Promise.all([locator.position(), locator.position(), locator.allowed()])
  expect((await answers).at(-1)).toBe(false)
  expect(mockAsk).toHaveBeenCalledTimes(1)
})
