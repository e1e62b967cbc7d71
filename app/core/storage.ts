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

/**
 * Android reads no row above 2 MB back. So a text with more characters than this, which have up to three bytes each, lies
 * in pieces, each in a row of its own, and the row of its key tells how many they are. Where a shorter text takes its
 * place, rows stay behind until `removeWhere` takes the key.
 */
const LONGEST = 300_000

/** Stands before the number of the pieces, and in the keys of their rows. No other text begins with it. */
const MARK = '\u0001'

const rowOf = (key: string, piece: number) => key + MARK + piece

const piecesOf = (text: string) => {
  const pieces: string[] = []
  for (let from = 0, to = 0; from < text.length; from = to) {
    to = from + LONGEST
    // An emoji has two characters, and half of one cannot be stored.
    if (text.codePointAt(to - 1)! > 0xffff) to++
    pieces.push(text.slice(from, to))
  }
  return pieces
}

const setText = (key: string, text: string): Promise<void> => {
  if (text.length <= LONGEST) return AsyncStorage.setItem(key, text)
  const pieces = piecesOf(text)
  const rows = pieces.map((piece, i): [string, string] => [rowOf(key, i), piece])
  return AsyncStorage.multiSet([[key, MARK + pieces.length], ...rows])
}

const getText = async (key: string): Promise<string | null> => {
  const text = await afterPause(() => AsyncStorage.getItem(key))
  if (!text?.startsWith(MARK)) return text
  const rows = Array.from({ length: Number(text.slice(1)) }, (_, i) => rowOf(key, i))
  const pieces = await afterPause(() => AsyncStorage.multiGet(rows))
  // A browser whose store is full keeps some pieces of a text and refuses the others.
  return pieces.every(([, piece]) => piece) ? pieces.map(([, piece]) => piece).join('') : null
}

const read = async (key: string) => {
  if (!cache.has(key)) {
    const text = await getText(key)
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
  await withRoom(key, () => setText(key, text))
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
    const all = await afterPause(() => AsyncStorage.getAllKeys())
    const keys = all.filter(row => isChosen(row.split(MARK)[0]))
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
