import * as SecureStore from 'expo-secure-store'
import { vault } from './vault'

/** The keys that the phone has broken, by their name. The first one has none. */
const broken = new Set<string | undefined>()

const check = (key: SecureStore.SecureStoreOptions = {}) => {
  if (broken.has(key.keychainService)) throw new Error('the key cannot be used')
}

const { getItemAsync, setItemAsync } = SecureStore
jest.spyOn(SecureStore, 'getItemAsync').mockImplementation(async (name, key) => {
  check(key)
  return getItemAsync(name, key)
})
jest.spyOn(SecureStore, 'setItemAsync').mockImplementation(async (name, text, key) => {
  check(key)
  return setItemAsync(name, text, key)
})

test('a phone that breaks its keys loses what they protect, and keeps what is written from then on', async () => {
  await vault.write('http', 'first')
  broken.add(undefined)
  expect(await vault.read('http')).toBeNull()
  await vault.write('http', 'second')
  expect(await vault.read('http')).toBe('second')
  broken.add('second')
  await vault.write('http', 'third')
  expect(await vault.read('http')).toBe('third')
  // A key that works again does not bring back what is old.
  broken.clear()
  expect(await vault.read('http')).toBe('third')
  await vault.remove('http')
  expect(await vault.read('http')).toBeNull()
  for (const name of [undefined, 'second', 'third']) broken.add(name)
  await expect(vault.write('http', 'fourth')).rejects.toThrow()
})
