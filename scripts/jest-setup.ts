jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('expo-crypto', () => ({
  getRandomBytes: (count: number) => new Uint8Array(require('node:crypto').randomBytes(count)),
}))

jest.mock('expo-secure-store', () => {
  const kept = new Map<string, string>()
  const place = (key: string, { keychainService = '' } = {}) => `${keychainService}-${key}`
  return {
    getItemAsync: async (key: string, options?: object) => kept.get(place(key, options)) ?? null,
    setItemAsync: async (key: string, text: string, options?: object) =>
      void kept.set(place(key, options), text),
    deleteItemAsync: async (key: string, options?: object) => void kept.delete(place(key, options)),
  }
})

// A view that unmounts after `useRealTimers` clears its fake immediate with Node's function. Node then
// miscounts its immediates, and every later `act` in that worker process hangs.
const clearRealImmediate = globalThis.clearImmediate
globalThis.clearImmediate = (handle: any) => {
  if (handle?.constructor?.name === 'Immediate') clearRealImmediate(handle)
}

// The line that names the stand-ins comes after three seconds. Jest fails a run whose file has ended by then.
console.info = () => {}

// React asks the time for every component. React Native's mock of this clock keeps each call for ever.
performance.now = Date.now

// A busy machine may need longer than the default second until a screen shows what a test waits for.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 20_000 })
