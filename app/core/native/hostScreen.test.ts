import AsyncStorage from '@react-native-async-storage/async-storage'
import { reloadAppAsync } from 'expo'
import { storage } from '../storage'
import { restartClient } from './hostScreen'

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }))

/** How much the phone's store has still to do. It does one thing after another, each in a moment of its own. */
let waiting = 0
let last = Promise.resolve()

for (const name of ['setItem', 'getItem', 'getAllKeys'] as const) {
  const fake = AsyncStorage[name] as jest.Mock
  const act = fake.getMockImplementation()!
  fake.mockImplementation((...given: unknown[]) => {
    waiting++
    const done = last.then(() => new Promise(end => setTimeout(end, 5))).then(() => act(...given))
    last = done.then(() => void waiting--)
    return done
  })
}

test("the client starts anew while the phone's store is at rest, or the store would be emptied", async () => {
  const seen: number[] = []
  jest.mocked(reloadAppAsync).mockImplementation(async () => {
    seen.push(waiting)
    storage.setItem('draft', 'more')
    seen.push(waiting)
  })
  storage.setItem('user', '{}')
  const restarted = restartClient()
  storage.setItem('draft', 'text')
  storage.getItem('city', () => undefined)
  await restarted
  expect(seen).toEqual([0, 0])
})
