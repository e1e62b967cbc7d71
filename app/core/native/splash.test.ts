import { hideSplash, keepSplash } from './splash'

jest.mock('./systemVersion', () => ({ systemVersion: '33' }))

/** `expo-splash-screen` on Android 13: the first time that the app is left, it drops what removes the picture. */
const mockPhone = { removes: true, shows: true }
jest.mock('expo-splash-screen', () => ({
  preventAutoHideAsync: async () => true,
  setOptions: () => {
    mockPhone.removes = true
  },
  hideAsync: async () => {
    mockPhone.shows = !mockPhone.removes
  },
}))

test('the start picture goes although somebody has left the app while it showed', () => {
  keepSplash()
  mockPhone.removes = false
  hideSplash()
  expect(mockPhone.shows).toBe(false)
})
