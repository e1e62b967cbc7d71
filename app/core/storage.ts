import AsyncStorage from '@react-native-async-storage/async-storage'

/** Texts by key, kept for good: nothing is evicted, because the session must survive a restart. */
type Done = (failed: boolean) => void
type Read<T> = (failed: boolean, value: T | null) => void

const cache = new Map<string, string>()
const local = new Map<string, unknown>()

const read = async (key: string) => {
  if (!cache.has(key)) {
    const text = await AsyncStorage.getItem(key)
    if (text !== null && !cache.has(key)) cache.set(key, text)
  }
  return cache.get(key) ?? null
}

const write = async (key: string, text: string) => {
  await AsyncStorage.setItem(key, text)
  cache.set(key, text)
}

/** Calls back outside of the promise, so that an exception in the callback does not count as a failure of the storage. */
const answer = <T>(work: Promise<T>, callback: Read<NonNullable<T>>) => {
  work.then(
    value => queueMicrotask(() => callback(false, value ?? null)),
    () => queueMicrotask(() => callback(true, null)),
  )
}

export const storage = {
  setItem(key: string, value: string, callback?: Done) {
    answer(write(key, value), failed => callback?.(failed))
  },

  /** One after another; the first failure ends it. */
  setItems(pairs: [string, string][], callback?: Done) {
    const all = async () => {
      for (const [key, value] of pairs) await write(key, value)
    }
    answer(all(), failed => callback?.(failed))
  },

  /** A missing key answers (false, null). */
  getItem(key: string, callback: Read<string>) {
    answer(read(key), callback)
  },

  /** The text of a key as a promise. Null when it is missing or cannot be read. */
  get: (key: string): Promise<string | null> => read(key).catch(() => null),
  getItems(keys: string[], callback: Read<[string, string | null][]>) {
    const all = async () => {
      const pairs: [string, string | null][] = []
      for (const key of keys) pairs.push([key, await read(key)])
      return pairs
    }
    answer(all(), callback)
  },

  removeItem(key: string, callback?: Done) {
    cache.delete(key)
    answer(AsyncStorage.removeItem(key), failed => callback?.(failed))
  },

  /** Removes every text whose key is chosen, and answers those keys. */
  async removeWhere(isChosen: (key: string) => boolean): Promise<string[]> {
    const keys = (await AsyncStorage.getAllKeys()).filter(isChosen)
    for (const key of keys) cache.delete(key)
    await AsyncStorage.multiRemove(keys)
    return keys
  },

  /** The side table lives in memory only. */
  getLocal: (key: string): any => local.get(key),
  setLocal: (key: string, value: unknown) => {
    local.set(key, value)
  },
}
