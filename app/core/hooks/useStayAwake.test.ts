import { act, renderHook } from '@testing-library/react-native'
import { fakeNavigation, screenAround } from './renderScreen'
import { useStayAwake } from './useStayAwake'

/** As on Android, where `expo-keep-awake` marks the activity with the first tag and needs one to take a tag back. */
const mockTags = new Set<string>()
let mockActivity: { isAwake: boolean } | null
jest.mock('expo-keep-awake', () => ({
  async activateKeepAwakeAsync(tag: string) {
    if (!mockActivity) throw new Error('no activity')
    if (!mockTags.size) mockActivity.isAwake = true
    mockTags.add(tag)
  },
  async deactivateKeepAwake(tag: string) {
    if (!mockActivity) throw new Error('no activity')
    if (mockTags.size === 1 && mockTags.has(tag)) mockActivity.isAwake = false
    mockTags.delete(tag)
  },
}))

test('a room stays awake also after Android has closed the activity under an earlier one', async () => {
  mockActivity = { isAwake: false }
  const earlier = renderHook(useStayAwake)
  await act(async () => {})
  mockActivity = null
  earlier.unmount()
  await act(async () => {})

  const activity = { isAwake: false }
  mockActivity = activity
  const room = renderHook(useStayAwake)
  await act(async () => {})
  expect(activity.isAwake).toBe(true)
  room.unmount()
  await act(async () => {})
  expect(activity.isAwake).toBe(false)
})

test('the phone may sleep while another screen covers the room, and while its video is paused', async () => {
  const activity = { isAwake: false }
  mockActivity = activity
  const navigation = fakeNavigation(true)
  const room = renderHook(useStayAwake, { wrapper: screenAround(navigation), initialProps: true })
  const isAwake = async () => {
    await act(async () => {})
    return activity.isAwake
  }
  // The room's data may come after the user has opened another screen.
  expect(await isAwake()).toBe(false)
  navigation.cover(false)
  expect(await isAwake()).toBe(true)
  navigation.cover(true)
  expect(await isAwake()).toBe(false)
  room.rerender(false)
  navigation.cover(false)
  expect(await isAwake()).toBe(false)
  room.rerender(true)
  expect(await isAwake()).toBe(true)
  room.unmount()
  expect(await isAwake()).toBe(false)
})
