import { type Data, initialData } from './data'
import { emit } from './events'
import { vault } from './native/vault'
import { storage } from './storage'

/**
 * The global data record. Besides the typed fields it holds caches saved under keys made of a prefix
 * and an id.
 */
export const d: Data & Record<string, any> = initialData()

type Field = keyof Data
type ValueOf<K extends string> = K extends Field ? Data[K] : any
type Done = (failed: boolean) => void

/** The session's secret goes into the vault; everything else into the store, as JSON text. */
const SEALED = 'http'

const write = (key: string, value: unknown) =>
  new Promise<boolean>(done => {
    if (key !== SEALED) return storage.setItem(key, JSON.stringify(value ?? null), done)
    const kept = value ? vault.write(key, JSON.stringify(value)) : vault.remove(key)
    kept.then(
      () => done(false),
      () => done(true),
    )
  })

const read = (key: string) =>
  new Promise<[boolean, string | null]>(done => {
    if (key !== SEALED) return storage.getItem(key, (failed, text) => done([failed, text]))
    vault.read(key).then(
      text => done([false, text]),
      () => done([true, null]),
    )
  })

const parse = (text: string | null) => {
  try {
    return text === null ? null : JSON.parse(text)
  } catch {
    return null
  }
}

/**
 * Writes the fields one after another. Only when all are written does `d` change; a failure answers
 * true and leaves `d` as it was.
 */
export const saves = async (pairs: [string, unknown][], callback?: Done): Promise<boolean> => {
  let failed = false
  for (const [key, value] of pairs) {
    failed = await write(key, value)
    if (failed) break
  }
  if (!failed) {
    for (const [key, value] of pairs) d[key] = value
    if (pairs.some(([key]) => key === 'user')) {
      emit('user')
      emit('messageRefresh')
      emit('taskRefresh')
    }
  }
  callback?.(failed)
  return failed
}

export const save = <K extends string>(key: K, value: ValueOf<K>, callback?: Done): Promise<boolean> =>
  saves([[key, value]], callback)

/** Reads a kept field into `d`; a missing key leaves the field and answers null. */
export const load = async <K extends string>(
  key: K,
  callback?: (failed: boolean, value: ValueOf<K> | null) => void,
): Promise<ValueOf<K> | null> => {
  const [failed, text] = await read(key)
  const value = parse(text)
  if (text !== null) (d as Record<string, any>)[key] = value
  callback?.(failed, value)
  return value
}
