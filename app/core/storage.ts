import AsyncStorage from '@react-native-async-storage/async-storage'

/** Texts by key, kept for good, because the session must survive a restart. Only what is `RELOADABLE` makes room. */
type Done = (failed: boolean) => void
type Read<T> = (failed: boolean, value: T | null) => void

const cache = new Map<string, string>()
const local = new Map<string, unknown>()

/** Milliseconds after which a client that was to start anew has been replaced, or never will be. */
const RESTART = 5000

/** Set while the client is about to start anew. */
let pause: Promise<void> | null = null

/** Whatever uses the phone's store waits while the client is about to start anew. */
const afterPause = <T>(work: () => Promise<T>): Promise<T> => (pause ? pause.then(work) : work())

const read = async (key: string) => {
  if (!cache.has(key)) {
    const text = await afterPause(() => AsyncStorage.getItem(key))
    if (text !== null && !cache.has(key)) cache.set(key, text)
  }
  return cache.get(key) ?? null
}

/** Beginnings of the keys of copies that the platform can answer again. They are most of what a phone keeps. */
const RELOADABLE =
  /^(managerClerkListMerchantCode|groupId|groupMember|groupUserInGroupList|sessionDataList|file:|merchantTagBankList|merchant[A-Z]*\d|名片|智控地图)/

/** Why something could not be saved, although everything has made room. */
export const NO_ROOM = '手机存储空间不足，请清理后重试'

/** Writes to the phone's store. When that fails, most likely because it is full, the reloadable copies make room. */
export const withRoom = async (key: string, write: () => Promise<void>): Promise<void> => {
  try {
    await afterPause(write)
  } catch (error) {
    // A copy that does not fit is loaded again next time. It is not worth the others.
    if (RELOADABLE.test(key)) throw error
    await storage.removeWhere(one => RELOADABLE.test(one))
    await afterPause(write)
  }
}

const write = async (key: string, text: string) => {
  await withRoom(key, () => AsyncStorage.setItem(key, text))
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
    answer(
      afterPause(() => AsyncStorage.removeItem(key)),
      failed => callback?.(failed),
    )
  },

  /** Removes every text whose key is chosen, and answers those keys. */
  async removeWhere(isChosen: (key: string) => boolean): Promise<string[]> {
    const keys = (await afterPause(() => AsyncStorage.getAllKeys())).filter(isChosen)
    for (const key of keys) cache.delete(key)
    await afterPause(() => AsyncStorage.multiRemove(keys))
    return keys
  },

  /**
   * Before the client starts anew: ends when the phone's store is at rest, and keeps it so. React Native closes it
   * then. In the middle of a write AsyncStorage would find it locked, and delete all of it.
   */
  async rest(): Promise<void> {
    pause = new Promise<void>(done => setTimeout(done, RESTART)).then(() => {
      pause = null
    })
    // AsyncStorage does one thing after another, so this one ends last.
    await AsyncStorage.getAllKeys().catch(() => undefined)
  },

  /** The side table lives in memory only. */
  getLocal: (key: string): any => local.get(key),
  setLocal: (key: string, value: unknown) => {
    local.set(key, value)
  },
}
