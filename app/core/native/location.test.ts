import type { Locator } from './types'

const mockFound = { longitude: 120.1, latitude: 30.2 }
jest.mock('expo-location', () => ({
  PermissionStatus: {},
  getForegroundPermissionsAsync: async () => ({ status: 'granted' }),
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
